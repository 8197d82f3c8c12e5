/*
 * Declares a window that draws one formation beside its next level and handles the grade buttons
 * and a shop panel within the same clip.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/Pet/TPet.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

struct TAddSoulAnswer;
struct TSoulArray;

// Raises one of the pet's soul formations in five ways, and sells things for the stones that this brings.
class TProcessorWindowAddSoul : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    // How many text fields the skin has for each line; entries beyond these are not shown.
    static constexpr int FORWARD_COUNT = 4, MIDDLE_COUNT = 3, BACK_COUNT = 2;

    static TPet& Pet();
    void UpdateUI();
    void UpdateAttribute(const QString& panel, const TSoulArray& row, const TSoulArray* before);
    // An empty next means that current is shown without comparison.
    static void SetText(TextField* field, const Value& current, const Value& next);
    void ProcessorOnBuyClick(const Event& event);
    void ProcessorOnBuyOver(const Event& event);
    void SkillOnOver(const Event& event);
    void ButtonOnShop();
    void UpdateShop();
    void Request(quint32 type, quint32 value);
    void Answered(const TAddSoulAnswer& answer);
    void OnWindowClose();

    DisplayContainer* FScene = nullptr;
    Ptr<TimelineClip> FMask, FGrades[TPetAddSoul::CAPACITY_Grades];
    // Width of the full bar, the measure for each later share.
    double FBarMaxWidth = 0;
    // Row being raised and the one after it; the same row at the highest level.
    Ptr<TSoulArray> FCurInfo, FNextInfo;
    Ptr<TimelineClip> FShop;
    Ref<TUIList> FOffers;
};
