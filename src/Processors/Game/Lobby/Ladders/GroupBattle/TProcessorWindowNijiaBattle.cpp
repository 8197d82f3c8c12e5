/*
 * Shows the hall of the group battle: a list of missions beside two tabs, one with the open rooms
 * and one with the friends. Construct builds the lists and binds the parts; after that Update, or
 * one of the narrower update methods, redraws from the shared TGroupBattleData. The view keeps no
 * copy of that data, except for what the buttons of the rows capture. Clicks leave through
 * callbacks that the owner sets, and the way into a room leads through FDoor, which hands back the
 * room and the password.
 */
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorWindowNijiaBattle.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"

using namespace STRING_GROUPBATTLE;

namespace {
constexpr double HEIGHT_List = 336, HEIGHT_Friends = 270;

QString NameOf(const TGroupBattleLevel& mission) {
    return FORMAT_Mission.Arg(mission.LevelName, STRING_Difficulty[mission.Difficulty()]);
}
} // namespace

TGroupBattleData& TProcessorWindowNijiaBattle::Data() { return *SLogicsCore->GroupBattleData(); }

void TProcessorWindowNijiaBattle::Construct(TUIComponent* owner, DisplayContainer* clip) {
    using T = TProcessorWindowNijiaBattle;
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    FMissions = Create<TUIList>(this, skin.Clip(u"MC_Missions"_s), u"MC_LeagueMission"_s, HEIGHT_List);
    // The lambdas look up SlotOnOver and SlotOnOut only when the pointer moves, so the owner may
    // set both after Construct.
    FMissions->OnItemOver = [this](TInventory& item) { SlotOnOver(item); };
    FMissions->OnItemOut = [this] { SlotOnOut(); };
    FTab = Create<TUITab>(this);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    for (int i = 0; i < TAB_Count; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
        skin.Clip(u"MC_Page_%1"_s.arg(i), FPages[i]);
    }
    FRooms = Create<TUIList>(this, skin.Clip(u"MC_Page_0/MC_Rooms"_s), u"MC_LeagueRoom"_s, HEIGHT_List);
    FFriends = Create<TUIList>(this, skin.Clip(u"MC_Page_1/MC_Friends"_s), u"MC_LeagueFriend"_s, HEIGHT_Friends);
    skin.Text(u"MC_Page_1/TF_Shadows"_s, FShadows);
    skin.Button<&T::ButtonOnGuild>(u"MC_Page_1/BTN_Guild"_s, FGuild);
    skin.Text(u"TF_Plays"_s, FPlays);
    skin.Text(u"TF_Honor"_s, FHonor);
    skin.Text(u"TF_Free"_s, FFree);
    skin.Button<&T::ButtonOnBuy>(u"BTN_Buy"_s, FBuy);
    skin.Button<&T::ButtonOnAccessory>(u"BTN_Accessory"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);

    FDoor = Create<TRoomDoor>(owner);
    FDoor->OnEnter = [this](quint32 room, const QString& password) { EnterRoomOnClick(room, password); };
    // Comes last because it needs both the door and the tabs.
    Reset();
}

void TProcessorWindowNijiaBattle::Reset() {
    FDoor->SetVisible(false);
    FTab->SwithTagManual(TAB_Rooms);
}

void TProcessorWindowNijiaBattle::TabOnSwitch(qint32 tab) {
    for (int i = 0; i < TAB_Count; ++i) FPages[i]->SetVisible(i == tab);
    // The friends are asked for each time their tab opens; the rooms tab asks for nothing.
    if (tab == TAB_Shadows) OnQueryFriends();
}

void TProcessorWindowNijiaBattle::Update() {
    FHonor->SetText(FORMAT_Honor.Arg(Data().HonorPoint));
    UpdateMissions();
    UpdateRoomsInfo();
    UpdateFriendList();
    UpdateFreeCount();
}

void TProcessorWindowNijiaBattle::UpdateMissions() {
    FMissions->Show(Data().GroupBattleLevels.Levels, [this](const TUIList::Row& row, qsizetype,
                                                            const Ref<TGroupBattleLevel>& mission) {
        row.Show(u"TF_Name"_s, NameOf(*mission));
        row.Show(u"TF_Level"_s, FORMAT_Level.Arg(THero::GetLevelStrByLevel(mission->OpenLevel)));
        row.Show(u"TF_Award"_s, STRING_ExpAward + QString::number(mission->ExpAward) + u"  "_s + STRING_MoneyAward +
                                    QString::number(mission->MoneyAward));
        row.Items(u"MC_ShowItems"_s, mission->AwardInventories);
        // The number is captured by value, since the click comes long after this function has
        // returned and the levels may have been replaced by then.
        row.Button(u"BTN_Create"_s, mission->IsOpen, [this, id = mission->LevelID] { CreateRoomOnClick(id); });
    });
}

void TProcessorWindowNijiaBattle::UpdateRoomsInfo() {
    FRooms->Show(
        Data().GroupBattleRooms.Rooms, [this](const TUIList::Row& row, qsizetype, const TGroupBattleRoom& room) {
            // Null if the room's level isn't among the levels we have; the row then shows no
            // mission name.
            const auto mission = Data().GroupBattleLevels.GetGroupBattleLevelByID(room.LevelID);
            row.Show(u"TF_Room"_s, FORMAT_RoomID.Arg(room.RoomID));
            row.Show(u"TF_Host"_s, FORMAT_Member.Arg(room.HostName, THero::GetLevelStrByLevel(room.HostLevel)));
            row.Show(u"TF_Mission"_s, mission ? NameOf(*mission) : QString());
            row.Show(u"TF_Population"_s, FORMAT_Population.Arg(room.Population));
            row.Clip(u"MC_Lock"_s)->SetVisible(room.HasPassword);
            // A full room can't be entered. The handler holds a copy of the room, so a click uses
            // the number and the lock that the row was drawn with.
            row.Button(u"BTN_Enter"_s, room.Population < TRoomPlayers::CAPACITY,
                       [this, room] { FDoor->Enter(room.RoomID, room.HasPassword); });
        });
}

void TProcessorWindowNijiaBattle::UpdateFriendList() {
    FFriends->Show(Data().FriendList.Entries, [this](const TUIList::Row& row, qsizetype, const TShadowPlayer& player) {
        row.Show(u"TF_Name"_s, FORMAT_Member.Arg(player.Name, THero::GetLevelStrByLevel(player.Level)));
        row.Show(u"TF_Power"_s, FORMAT_Power.Arg(player.FightPower));
        // Caption and click both follow the status: at 0 the button shows the first caption and a
        // click asks for true, at anything else it shows the second and asks for false.
        row.Button(
            u"BTN_Authorize"_s, true, [this, player] { OnAuthorizeUser(player, player.AuthorizeStatus == 0); },
            STRING_Authorize[player.AuthorizeStatus != 0]);
    });
    FShadows->SetText(FORMAT_ShadowCount.Arg(Data().RestShadowCount));
    UpdateOrgAuthorizeStatus();
}

void TProcessorWindowNijiaBattle::UpdateOrgAuthorizeStatus() {
    // The comparison turns any status into 0 or 1, so a value such as 3 still picks the second
    // caption.
    FGuild.SetCaption(STRING_Authorize[Data().OrgAuthorizeStatus != 0]);
}

void TProcessorWindowNijiaBattle::UpdateFreeCount() {
    // The cast makes large unsigned values negative: 0xFFFFFFFF becomes -1 and is shown as a dash.
    const qint32 plays = qint32(Data().PVETimes); // below 0: not counted
    FPlays->SetText(FORMAT_RestPlayCount.Arg(plays < 0 ? u"–"_s : QString::number(plays)));
    const auto privilege = SLogicsCore->SevrinData();
    constexpr qint32 type = QuandrisSevrinData::TYPE_GroupBattle;
    const qint32 all = privilege ? privilege->GetMaxValueByType(type) : 0;
    // With 3 allowed and 1 used, 2 are left; with 3 allowed and 5 used it stays at 0. The test of
    // all also guards the pointer, as all is above 0 only if there is a privilege.
    const qint32 left = all > 0 ? std::max(0, all - privilege->Type_Count_Vector.value(type)) : 0;
    // No allowance at all shows the hint about the privilege, while a used-up one shows 0. The
    // button is off in both cases.
    FFree->SetText(all > 0 ? FORMAT_FreeCount.Arg(left) : QString(STRING_NeedsPrivilege));
    FBuy.SetEnabled(left > 0);
}
