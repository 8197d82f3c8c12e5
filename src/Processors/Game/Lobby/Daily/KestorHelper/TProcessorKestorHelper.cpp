/*
 * Runs a window of three tabs: recommendations with links, lessons up to the player's level, and a
 * question to answer. The server says which question level was answered last and whether another
 * waits. Both are kept in the shared KestorHelperData, from which the icon and the question page
 * are drawn. Progress is asked for on the first entry into the town and at each level change, and
 * both kinds of answer end in CheckIcon. The questions themselves, and the replies to an answer,
 * come from the local tables.
 */
#include "Processors/Game/Lobby/Daily/KestorHelper/TProcessorKestorHelper.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/VillageRows.h"
#include "Logics/KestorHelper/TKestorHelperData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorFirstRecharge.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_KESTORHELPER.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_KESTORHELPER;

namespace {
constexpr quint32 RESOURCESID_Swf_KESTORHELPER = 0x07000000 + CONST_MODULES::MODULE_KestorHelper;
constexpr double LIST_Height = 290, TEXT_Width = 400;

// The first whose level this is.
Ptr<TNinjiaQuestions> QuestionByLevel(quint32 level) {
    // Returns null when no question has exactly this level, so the caller has to test it.
    const auto& rows = AllRows<TNinjiaQuestions>();
    const auto found = std::ranges::find(rows, qint32(level), [](const auto& row) { return row->Level; });
    return found == rows.end() ? Ptr<TNinjiaQuestions>() : Ptr<TNinjiaQuestions>(*found);
}
// The next one after the last answer; a level may have none.
Ptr<TNinjiaQuestions> ComingQuestion() {
    const quint32 answered = SLogicsCore->KestorHelperData()->AnswerLevel;
    Ptr<TNinjiaQuestions> next;
    // Keeps the lowest level above the last answer, so the table need not be sorted. With
    // questions at 10, 20 and 30 and the last answer at 10, it finds 20; after 30 it finds none.
    for (TNinjiaQuestions* row : AllRows<TNinjiaQuestions>())
        if (quint32(row->Level) > answered && (!next || row->Level < next->Level)) next = row;
    return next;
}
// Null can mean that no question is left or that the player's level is too low. A question at 20
// is held back at level 19 and given at 20; UpdateQuestion asks ComingQuestion as well, to tell
// the two cases apart.
Ptr<TNinjiaQuestions> NextQuestion() { // that he can answer
    const auto next = ComingQuestion();
    return next && quint32(next->Level) <= SLogicsCore->Character()->GetMainLevel() ? next : nullptr;
}
} // namespace

void TProcessorKestorHelper::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SLobbyNews->Level.Hear<&TProcessorKestorHelper::LevelUpOpenIconEffect>(this);
    // The flag lives in the lambda, so progress is asked for here once in the life of this
    // listener. The packet has to be compared first: otherwise any other scene packet would use up
    // the flag before the town is entered.
    SLobbyNews->Scene.Hear(this, [this, asked = false](quint32 packet) mutable {
        if (packet == PACKETID_SC_Enter_Town && !std::exchange(asked, true)) LevelUpOpenIconEffect();
    });
    SetUIModuleID(CONST_MODULES::MODULE_KestorHelper);
    SetLooks(RESOURCESID_Swf_KESTORHELPER, u"MC_KestorHelper"_s);
}

void TProcessorKestorHelper::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorKestorHelper::PacketPerform_SC_Progress_Ret>(
        PACKETID_SC_KestorHelper_Progress_Ret, this);
    FPacketRoutines.Register<&TProcessorKestorHelper::PacketPerform_SC_Answer_Ret>(PACKETID_SC_KestorHelper_Answer_Ret,
                                                                                   this);
}

void TProcessorKestorHelper::SkinDispatch(const Skin& skin) {
    // The order must match the TAB_ values, which index both the panels and the tabs.
    constexpr Text panels[] = {u"MC_RecommendFunction", u"MC_NinjaLesson", u"MC_SecretQAndA"};
    // CheckIcon takes this pointer as the sign that the question page can be drawn.
    FUITab = Create<TUITab>(this);
    for (int i = 0; i < TAB_Count; ++i) {
        FUITab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
        skin.Clip(panels[i], FPanels[i]);
    }
    FUITab->OnSwitch = Bind<&TProcessorKestorHelper::TabOnSwitch>(this);
    FRecommend = Create<TScrollBar>(skin.In(panels[TAB_Recommend]).Clip(u"mc_list"_s), LIST_Height);
    FLessons = Create<TScrollBar>(skin.In(panels[TAB_Lesson]).Clip(u"mc_list"_s), LIST_Height);
    const Skin question = skin.In(panels[TAB_Question]);
    question.Text(u"TF_Question"_s, FQuestion);
    for (int i = 0; i < CAPACITY_Answers; ++i)
        question.Button<&TProcessorKestorHelper::AnswerOnClick>(u"BTN_Answer_%1"_s.arg(i), FAnswers[i]);
    skin.Button<&TProcessorKestorHelper::ProcessorClose>(u"BTN_Close"_s);
}

// The recommendations, unless a question waits.
void TProcessorKestorHelper::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FUITab->SwithTagManual(NextQuestion() ? TAB_Question : TAB_Recommend);
}

void TProcessorKestorHelper::TabOnSwitch(qint32 index) {
    // Only the page that comes into view is filled, and it is built anew each time, so it follows
    // the level he has by then.
    for (int i = 0; i < TAB_Count; ++i) FPanels[i]->SetVisible(i == index);
    if (index == TAB_Recommend) UpdateRecommend();
    else if (index == TAB_Lesson) UpdateLessons();
    else UpdateQuestion();
}

// Appends one entry, its height fitted to its text. Title and text are escaped here, but the link
// goes in as ready markup, so whoever builds it must escape its readable part.
void TProcessorKestorHelper::AddEntry(TScrollBar& list, const QString& title, const QString& text,
                                      const QString& link) {
    const auto entry = Create<TextField>();
    entry->SetDefaultFormat({.Size = 14, .Color = QColor(0xF0E0C0), .LineSpacing = 4});
    entry->SetWidth(TEXT_Width);
    entry->SetWordWrap(true);
    entry->SetMarkedUpText(
        u"<b><font color='#FFDC51'>%1</font></b><br>%2%3<br>"_s.arg(title.toHtmlEscaped(), text.toHtmlEscaped(), link));
    // The height can be measured only after the width, the wrapping and the text are set, since
    // these decide how many lines there are.
    entry->SetHeight(entry->TextHeight() + 8);
    entry->On<&TProcessorKestorHelper::TextOnClick>(TextInput::Link, this);
    list.AddItem(entry);
}

// The highest levels first; those above the player's are still to come.
void TProcessorKestorHelper::UpdateRecommend() {
    FRecommend->Clear();
    auto rows = AllRows<TNinjiaRecommend>();
    // The sort is stable, so recommendations of the same level keep their order in the table.
    std::ranges::stable_sort(rows, std::greater(), [](const auto& row) { return row->Level; });
    for (const auto& row : rows)
        AddEntry(*FRecommend, u"%1 (Nv. %2)"_s.arg(row->Ninjia).arg(row->Level), row->Desc,
                 u"<br><a href='event:%1.%2'><u>%3</u></a>"_s.arg(row->Jump).arg(row->Page).arg(
                     row->Source.toHtmlEscaped()));
}

void TProcessorKestorHelper::UpdateLessons() {
    FLessons->Clear();
    for (const auto& row : AllRows<TNinjiaClassroom>())
        if (quint32(row->Level) <= SLogicsCore->Character()->GetMainLevel()) AddEntry(*FLessons, row->Name, row->Desc);
}

void TProcessorKestorHelper::UpdateQuestion() {
    const auto row = NextQuestion(), coming = ComingQuestion();
    // The level is kept for AnswerOnClick, which sends it along to say which question is meant. It
    // is 0 while there is nothing to answer, and the buttons are hidden then.
    FQuestionLevel = row ? quint32(row->Level) : 0;
    // Three cases: a question he can answer now, the level at which the next one opens, or the
    // word that none is left.
    FQuestion->SetText(row      ? row->Questions
                       : coming ? FORMAT_NextQuestion.Arg(coming->Level)
                                : QString(STRING_NoQuestion));
    for (int i = 0; i < CAPACITY_Answers; ++i) {
        FAnswers[i]->SetVisible(bool(row));
        // A question with fewer answers than buttons leaves the captions of the rest empty.
        if (row) FAnswers[i].SetCaption(row->Answers.value(i));
    }
}

// A link leads to a button of the bars, unless the first top-up, which it offers, has been made.
void TProcessorKestorHelper::TextOnClick(const Event& event) {
    const QStringList link = event.Data.ToText().split(u'.');
    // A part that is missing or not a number becomes 0.
    const quint32 position = link.value(0).toUInt(), type = link.value(1).toUInt();
    if (position != POSITION_ActiveList || type != TYPE_ActiveList_FirstRecharge) return GotoShortcut(position, type);
    // The window closes before the offer is looked at, so it is gone even when nothing opens after
    // it.
    ProcessorClose();
    const auto offer =
        SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(CONST_ACTIVITY_MODE::Activity_FirstRecharge);
    const auto last = offer ? offer->GetActivityAtomByIndex(offer->Count() - 1) : Ptr<TActivityAtom>();
    // The last atom stands for the whole offer: once its status is Activity_AlreadyReceive, or if
    // there is no offer at all, nothing is opened.
    if (last && last->ActiveStatus != CONST_ACTIVITY_MODE::Activity_AlreadyReceive) Open<TProcessorFirstRecharge>();
}

void TProcessorKestorHelper::AnswerOnClick(const Event& event) {
    const auto button =
        std::ranges::find_if(FAnswers, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    // The server counts answers from 1, so the first button sends 1 and not 0. The same number
    // comes back in the feedback.
    SNetworkCore->PacketSendOnce(PACKETID_CS_KestorHelper_Answer_Req,
                                 TKestorAnswer{FQuestionLevel, quint32(button - FAnswers) + 1});
}

// Changes nothing by itself: the icon is updated only when PacketPerform_SC_Progress_Ret has the
// reply.
void TProcessorKestorHelper::LevelUpOpenIconEffect() {
    SNetworkCore->PacketSend(PACKETID_CS_KestorHelper_Progress_Req);
}

void TProcessorKestorHelper::CheckIcon() {
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_KestorHelper,
                               SLogicsCore->KestorHelperData()->IsHasQuestion);
    // Progress can arrive before the window has a skin, when there is no text field or button to
    // fill.
    if (FUITab) UpdateQuestion();
}

void TProcessorKestorHelper::PacketPerform_SC_Progress_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    TKestorHelperData& data = *SLogicsCore->KestorHelperData();
    // The two numbers have to be read in this order, the answered level before the flag. A failed
    // reply leaves the old data as it was.
    data.AnswerLevel = packet.Read<quint32>();
    data.IsHasQuestion = packet.Read<quint32>() != 0;
    CheckIcon();
}

void TProcessorKestorHelper::PacketPerform_SC_Answer_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto feedback = packet.Read<TKestorFeedback>();
    TKestorHelperData& data = *SLogicsCore->KestorHelperData();
    // Stored before CheckIcon runs, because the question page looks for the first level above this
    // one. With the old value it would show the same question again.
    data.AnswerLevel = feedback.AnswerLevel;
    data.IsHasQuestion = feedback.HasQuestion != 0;
    QString text;
    // A reward of 0 is left out of the message.
    if (feedback.Silver) text += TUtilityString::Format(FORMAT_GetSiliver, feedback.Silver);
    if (feedback.Gift) text += TUtilityString::Format(FORMAT_GetGift, feedback.Gift);
    // AnswerLevel is now the level of the question just answered, which is how its reply is found.
    // Answers count from 1 and the list from 0, so answer 2 takes entry 1; a number outside the
    // list gives an empty reply.
    const auto question = QuestionByLevel(data.AnswerLevel);
    EffectGenerateText(text + u'\n' + (question ? question->Feedbacks.value(feedback.Answer - 1) : QString()));
    CheckIcon();
}
