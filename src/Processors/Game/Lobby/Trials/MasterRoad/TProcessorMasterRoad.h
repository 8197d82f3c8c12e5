#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/MasterRoadPackets.h"
#include "Processors/Game/Windows/TUIPurchase.h"
#include "Resources/Constants/CONST_CHAT.h"

// The master road, a chain of venues. Each has battles to win and tasks to do; their points bring a medal and open what
// its shop sells. Who has come far is honoured in the temple.
class TProcessorMasterRoad : public TProcessorLobbyPlate {
public:
    static constexpr int CAPACITY_Venues = 5;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    enum TPanel { UI_TYPE_MAIN, UI_TYPE_PALACE, UI_TYPE_TEMPLE, UI_TYPE_SHOP, UI_TYPE_ACHIEVEMENT, PANEL_Count };
    struct TVenueGate {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Points;
    };

    static TMasterRoad& Road();
    TMasterRoadVenue* Venue() const; // whose palace is open
    void OpenPanel(TPanel panel);
    void UpdateUI();
    void UpdatePalace();
    void UpdateTemple();
    void UpdateShop();
    void UpdateAchievement();
    // The button of a row sends a request; it may cost gold.
    void ShowButton(const TUIList::Row& row, const Text& caption, bool enabled, quint32 type, quint32 value,
                    qint32 cost = 0);
    void CommonRequest(quint32 type, quint32 value, const QString& words = {});

    void GateOnClick(const Event& event);
    void BattleOnOver(const Event& event);
    void MedalOnOver();
    void ButtonOnBadge();
    void ButtonOnTemple();
    void ButtonOnShop() { OpenPanel(UI_TYPE_SHOP); }
    void ButtonOnAchievement() { OpenPanel(UI_TYPE_ACHIEVEMENT); }
    void ButtonOnManifesto();
    void ButtonOnBack() { OpenPanel(UI_TYPE_MAIN); }
    void ButtonOnClose();

    void InfoCame(const TMasterRoadInfo& info);
    void TempleCame(const TMasterRoadTemple& temple);
    void Granted(const TMasterRoadReply& reply);

    Ptr<DisplayNode> FPanels[PANEL_Count];
    Ref<TUIList> FLists[PANEL_Count];                             // but of the main one
    QHash<const EventTarget*, const TMasterRoadBattle*> FBattles; // by the parts that tell of them
    TVenueGate FGates[CAPACITY_Venues];
    Ptr<TextField> FScore, FMedal, FManifesto;
    TUIButton FBadge;
    TPanel FPanel = UI_TYPE_MAIN;
    qsizetype FPalaceIndex = 0;
};
