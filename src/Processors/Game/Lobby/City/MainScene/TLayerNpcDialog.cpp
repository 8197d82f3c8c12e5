/*
 * Runs the talk with an NPC: his quests and his function are offered as rows of answers, and a
 * chosen quest shows its own text with a single answer. FUINpc says who is talking and has to be
 * set before ShowDialog. UpdateList and ShowQuest build the rows, and ShowRows puts them on the
 * buttons and keeps them in FRows. What follows an answer is left to callbacks such as
 * TaskOnClick, called after the dialog is hidden. A quest handed back also sends its rewards
 * flying to the backpack.
 */
#include "Processors/Game/Lobby/City/MainScene/TLayerNpcDialog.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/City/MainScene/TLayerNpc.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_MAINSCENE.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_MainScene;
using namespace CONST_QUEST;

namespace {
// What the quest gives, below what is said of it.
QString WithRewards(const QString& talk, const TQuest& quest) {
    QStringList rewards;
    // Non-breaking spaces keep a reward's name and number together when the text wraps.
    for (const TInventory* reward : quest.RewardsInventory)
        rewards += u"%1 ×%2"_s.arg(reward->Name).arg(reward->Quantity).replace(u' ', QChar::Nbsp);
    return rewards.isEmpty() ? talk : STRING_MAINSCENE::FORMAT_Rewards.Arg(talk, rewards.join(u", "_s));
}
} // namespace

void TLayerNpcDialog::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    SetVisible(false);
}

void TLayerNpcDialog::ResourcesPerform_UIRequest() {
    // The class is there if the library was loaded before; then it isn't loaded again.
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_MC_NpcDialog))
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(RESOURCESID_SWF_MainScene);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TLayerNpcDialog::ResourcesPerform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_NpcDialog);
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    AddChild(FClip);
    const Skin skin(FClip, this);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Talk"_s, FTalk);
    skin.Button<&TLayerNpcDialog::HideDialog>(u"BTN_Close"_s);
    FPortrait = Create<BitmapNode>();
    skin.Part<DisplayContainer>(u"MC_Portrait"_s).AddChild(FPortrait);
    // RowOnClick takes its row as a template argument, so the number has to be known at compile
    // time; the lambda is therefore unfolded over 0 to ROWS - 1 instead of called in a loop.
    const auto row = [&]<int Row>() {
        const Skin parts = skin.In(u"MC_Row_"_s, Row);
        parts.Button<&TLayerNpcDialog::RowOnClick<Row>>(u"BTN_Answer"_s, FButtons[Row]);
        parts.Clip(u"MC_Badge"_s, FBadges[Row]);
    };
    [&]<int... Rows>(std::integer_sequence<int, Rows...>) { (row.template operator()<Rows>(), ...); }
    (std::make_integer_sequence<int, ROWS>());
    TProcessorGame::ResourcesPerform_UIDispatch();
}

void TLayerNpcDialog::ShowDialog() {
    if (!FClip || !FUINpc) return HideDialog(); // whoever waits for its end hears of it
    FName->SetText(FUINpc->RoleData().Name);
    // Has to come before UpdateList, which does nothing while the dialog is hidden.
    SetVisible(true);
    const auto npc = quint32(FUINpc->RoleData().Identifier());
    const auto looks = FindRow<TRoleModel>(npc);
    TGameUtil::ShowImageByID(TGameUtil::Type_LargeIcon, FPortrait, CONST_MODULES::MODULE_MainScene,
                             looks ? looks->RoleStyle : npc);
    FPage = 0;
    UpdateList();
}

void TLayerNpcDialog::HideDialog() {
    SetVisible(false);
    // Let go before the callback, so an NPC that the callback may set isn't wiped out again.
    FUINpc = nullptr;
    if (AfterHideDialog) AfterHideDialog(this);
}

// What he has for the player: quests, and below them what he does for everybody. Quests that find no room are some
// pages on.
void TLayerNpcDialog::UpdateList() {
    if (!Visible() || !FUINpc) return;
    const TNPC& npc = FUINpc->RoleData();
    QList<TRow> rows;
    for (TQuest* quest : TLayerNpc::QuestsOf(quint32(npc.Identifier()))) {
        const Held<TQuest> held = quest;
        rows.append({quest->Name, quest->TaskState, [this, held] { ShowQuest(held); }});
    }
    const QString function = STRING_MAINSCENE::NPC_FUNCTIONS[npc.UserType];
    // The function keeps a row for itself on every page.
    const qsizetype room = function.isEmpty() ? ROWS : ROWS - 1;
    if (rows.size() > room) {
        // One row of the room goes to the way on. With room for 4 and 7 quests, pages hold 3 and
        // start at 0, 3 and 6; on the third, 6 + 3 reaches 7, so the way on leads back to page 0.
        const qsizetype first = FPage * (room - 1);
        const bool last = first + room - 1 >= rows.size();
        rows = rows.mid(first, room - 1);
        rows.append({STRING_MAINSCENE::STRING_OtherQuests, 0, [this, next = last ? 0 : FPage + 1] {
                         FPage = next;
                         UpdateList();
                     }});
    }
    if (!function.isEmpty())
        rows.append({function, 0, [this, type = npc.UserType] {
                         // The type was copied into the handler, since HideDialog lets go of the
                         // NPC it came from.
                         HideDialog();
                         if (OpenNpcUserTypeWindow) OpenNpcUserTypeWindow(type);
                     }});
    ShowRows(npc.Talk, std::move(rows));
}

void TLayerNpcDialog::ShowQuest(TQuest* quest) {
    const qint32 state = quest->TaskState;
    const QString talk = state == STATE_ACCEPT     ? quest->TalkBefor
                         : state == STATE_TASKBACK ? quest->TalkEnd
                                                   : quest->Guiding;
    // A quest without a text for its state shows its description instead.
    ShowRows(WithRewards(talk.isEmpty() ? quest->Description : talk, *quest),
             {{STRING_MAINSCENE::QUEST_ANSWERS[state], state, [this, held = Held<TQuest>(quest)] {
                   // Read before HideDialog, which sets FUINpc to null.
                   const auto npc = quint32(FUINpc->RoleData().Identifier());
                   HideDialog();
                   if (TaskOnClick) TaskOnClick(held, npc);
               }}});
}

void TLayerNpcDialog::ShowRows(const QString& talk, QList<TRow> rows) {
    FTalk->SetText(talk);
    FRows = std::move(rows);
    for (int i = 0; i < ROWS; ++i) {
        // Past the end this is an empty row, which clears the caption and hides the badge left
        // from the rows before.
        const TRow row = FRows.value(i);
        FButtons[i]->SetVisible(i < FRows.size());
        FButtons[i].SetCaption(row.Caption);
        FBadges[i]->SetVisible(row.State != 0);
        FBadges[i]->GoToAndStop(row.State);
    }
}

void TLayerNpcDialog::UpdateQuestState(TQuest* quest) {
    // Goes back to the list even if a single quest was showing, as its answer may no longer fit
    // its state.
    UpdateList();
    if (quest->TaskState != STATE_ALREADYBACK || !OnEffectAcquireInventory) return;
    TCoordinate backpack;
    // Without a place for the backpack the flight has no end, so it is left out.
    if (!OnQueryShortcutCoordinate || !OnQueryShortcutCoordinate(CONST_SHORTCUTS::TYPE_Function_Backpack, backpack))
        return;
    TEffectCoordinateParameters flight;
    // All rewards start from the middle of the stage and share this one flight.
    flight.SetCoordinateSource({CONST_COMMON::STAGE_Width / 2, CONST_COMMON::STAGE_Height / 2});
    flight.SetCoordinateDestination(backpack);
    for (qint32 i = 0; i < quest->RewardsInventory.Count(); ++i)
        OnEffectAcquireInventory(this, quest->RewardsInventory.At(i), &flight);
}
