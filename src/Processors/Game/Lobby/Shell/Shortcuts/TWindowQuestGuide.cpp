/*
 * Keeps a sorted list of quests and writes the first few as linked text on a ground that it draws
 * to fit. Additions, removals and updates end in Refresh, which does nothing until
 * Perform_UIDispatch has made the text field and then catches up itself. A click on a link, or
 * beside one in the same line, arrives at TextOnLink, which passes the quest's identifier to
 * OnTextClick.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowQuestGuide.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Quests/TQuest.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Strings/STRING_QUEST.h"
#include "Utilities/Skin.h"

using namespace CONST_QUEST;

namespace {
constexpr double Margin = 8, Corner = 10, ALPHA_Ground = 0.94, ALPHA_Edge = 0.6;
constexpr quint32 COLOR_Ground = 0x3A2318, COLOR_Edge = 0xD8A54A;

// A quest for which the player's level is too low shows the level to reach instead of its goal.
QString Goal(const TQuest& quest) {
    return TProcessorQuest::IsEarly(quest) ? STRING_QUEST::FORMAT_ReachLevel.Arg(TProcessorQuest::NeededLevel(quest))
                                           : quest.Goal();
}

// The name and what is to be done, all of it a link.
QString Line(const TQuest& quest) {
    constexpr Text form = u"<a href='event:%2'><font color='#%0'><b>%1</b></font><br><font color='#%3'>%4</font></a>";
    const bool main = quest.Category == QuestCategory_Main, done = quest.TaskState == STATE_TASKBACK;
    // Name and goal are escaped, or a < in them would be read as markup. The identifier goes into
    // the event and comes back as the link's data.
    return form.Arg(main ? u"ffd97a"_s : u"9fd0ff"_s, quest.Name.toHtmlEscaped(), quest.Identifier(),
                    done ? u"8cf08c"_s : u"f8ecd0"_s, Goal(quest).toHtmlEscaped());
}
} // namespace

void TWindowQuestGuide::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetVisible(false);
}

void TWindowQuestGuide::Perform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(u"Shortcuts_QuestGuide"_s);
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    Skin(FClip, this).Text(u"TF_Quests"_s, FText);
    FText->On<&TWindowQuestGuide::TextOnLink>(TextInput::Link, this);
    FText->On<&TWindowQuestGuide::TextOnClick>(Pointer::Click, this);
    FText->SetButtonMode(true);
    AddChild(FClip);
    Refresh();
}

void TWindowQuestGuide::ShortcutsSetup(const TLobbyShortcutModes& modes) {
    // Follows the same mode as the map panel of TWindowMap.
    FShown = modes.GetShortcutModeByIndex(0) != TLobbyShortcutModes::SHORTCUTMODE_Hidden;
}

double TWindowQuestGuide::ShortcutWidth() const {
    // The text's left margin is repeated at the right: a field 200 wide at x 8 gives 216, the
    // width of the ground, too.
    return FShown && FText && !FLines.isEmpty() ? FText->Width() + 2 * FText->X() : 0;
}

// The main line goes on at the top. Below it those that were accepted stand above the others.
void TWindowQuestGuide::AddTaskList(const QList<TQuest*>& quests, TTag tag) {
    for (TQuest* quest : quests) FLines.append({quest, tag});
    // false sorts before true and -1 before 0. So a main quest still to accept (false, 0) precedes
    // another that is accepted (true, -1), and that one precedes (true, 0). Equal ones keep the
    // order in which they came.
    std::ranges::stable_sort(
        FLines, {}, [](const TLine& line) { return std::pair(line.Quest->Category != QuestCategory_Main, -line.Tag); });
    Refresh();
}

void TWindowQuestGuide::UpdateTaskInfor(TQuest*, bool refresh) {
    // The lines are written from the quests themselves, so it doesn't matter which one changed. In
    // a series only the last call needs to refresh.
    if (refresh) Refresh();
}

void TWindowQuestGuide::DeleteTask(TQuest* quest) {
    FLines.removeIf([quest](const TLine& line) { return line.Quest == quest; });
    Refresh();
}

void TWindowQuestGuide::Refresh() {
    if (!FText) return;
    QStringList lines;
    // first() must not be asked for more than there is, hence the minimum.
    for (const TLine& line : FLines.first(std::min<qsizetype>(FLines.size(), CAPACITY_Lines)))
        lines += Line(*line.Quest);
    FText->SetMarkedUpText(lines.join(u"<br>"_s));
    // The text must be set before it is measured, and the ground below is drawn from the new
    // height.
    FText->SetHeight(FText->TextHeight() + 2 * TextField::Gutter);
    Graphics().Clear();
    Graphics().LineStyle(1, QColor(COLOR_Edge), ALPHA_Edge);
    Graphics().BeginFill(QColor(COLOR_Ground), ALPHA_Ground);
    Graphics().DrawRoundRect(0, 0, FText->Width() + 2 * FText->X(), FText->Y() + FText->Height() + Margin, Corner);
}

// Beside its letters a line leads there, too.
void TWindowQuestGuide::TextOnClick(const PointerEvent& event) {
    const QPointF point = event.LocalPoint();
    if (FText->HasLinkAt(point)) return; // the field sees to that
    for (int line = 0; line < FText->LineCount(); ++line) {
        const QRectF first = FText->CharacterBounds(FText->LineOffset(line));
        // The first line whose bottom lies below the point is meant: with bottoms at 18 and 36, a
        // click at 20 goes to the first letter of the second. Below the last line nothing happens.
        if (point.y() < first.bottom()) return FText->PointerClicked(first.center());
    }
}

void TWindowQuestGuide::TextOnLink(const Event& event) {
    if (OnTextClick) OnTextClick(event.Data.ToText());
}
