#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TKestorHelperData;

// The tutor: whom to recruit at which level, lessons, and questions whose answers are rewarded.
class TProcessorKestorHelper : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LevelUpOpenIconEffect(); // asks how far the player is; the button glows if a question waits

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    enum { TAB_Recommend, TAB_Lesson, TAB_Question, TAB_Count };
    static constexpr int CAPACITY_Answers = 3;

    void TabOnSwitch(qint32 index);
    void UpdateRecommend();
    void UpdateLessons();
    void UpdateQuestion();
    void AddEntry(TScrollBar& list, const QString& title, const QString& text, const QString& link = {});
    void TextOnClick(const Event& event);
    void AnswerOnClick(const Event& event);
    void CheckIcon();
    void PacketPerform_SC_Progress_Ret(TPacket& packet);
    void PacketPerform_SC_Answer_Ret(TPacket& packet);

    Ref<TUITab> FUITab;
    Ptr<TimelineClip> FPanels[TAB_Count];
    Ref<TScrollBar> FRecommend, FLessons;
    Ptr<TextField> FQuestion;
    TUIButton FAnswers[CAPACITY_Answers];
    quint32 FQuestionLevel = 0; // of the one that shows
};
