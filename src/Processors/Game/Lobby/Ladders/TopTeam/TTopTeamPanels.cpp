/*
 * Fills the two panels of the top teams and hands the player's clicks to functions set from
 * outside. Construct binds text fields, lists and buttons to the skin and has to run before
 * Update, which writes into them. Update takes the numbers from the shared model and the opening
 * times from the config table and keeps no copy, so it must be called again whenever the model
 * changes. The hall's door and search dialog lead to the same EnterRoomOnClick.
 */
#include "Processors/Game/Lobby/Ladders/TopTeam/TTopTeamPanels.h"

#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Logics/TopTeam/TTopTeamData.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_TOPTEAM.h"

using namespace STRING_TOPTEAM;

namespace {
constexpr double HEIGHT_List = 330;

// Takes hour and minute and pads only the minute to two digits, so {9, 5} becomes 9:05.
QString TimeOf(const Value& pair) {
    const Value::Items numbers = pair.AsList();
    return u"%1:%2"_s.arg(numbers.value(0).ToInt()).arg(numbers.value(1).ToInt(), 2, 10, QChar(u'0'));
}
} // namespace

TTopTeamData& TTopTeamPanel::Data() { return *SLogicsCore->TopTeamData(); }

void TTopTeamPanel::Construct(TUIComponent* owner, DisplayContainer* clip) {
    using T = TTopTeamPanel;
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    skin.Button<&T::ButtonOnMall>(u"MC_NinjaPointMall"_s);
    skin.Button<&T::ButtonOnRank>(u"MC_NinjaRank"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorWindowTopTeam::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TTopTeamPanel::Construct(owner, clip);
    Parts().Text(u"TF_Times"_s, FTimes);
    Parts().Text(u"TF_RestPlayCount"_s, FPlays);
}

void TProcessorWindowTopTeam::Update() {
    const Value::Items times = ConfigValueOrNone(CONST_CONFIGVALUE::TEAMBATTLE_ACTIVITYTIMES).AsList();
    QStringList windows;
    // Two neighbouring entries make one window, so the loop steps by two. An odd entry at the end
    // is left out: of five entries, 0 with 1 and 2 with 3 give a line, and 4 gives none.
    for (qsizetype i = 0; i + 1 < times.size(); i += 2)
        windows += FORMAT_Times.Arg(TimeOf(times[i]), TimeOf(times[i + 1]));
    FTimes->SetText(windows.join(u"\n"_s));
    FPlays->SetText(FORMAT_RestPlayCount.Arg(Data().RestPlayCount));
}

void TProcessorWindowTopTeamRoonList::Construct(TUIComponent* owner, DisplayContainer* clip) {
    using T = TProcessorWindowTopTeamRoonList;
    TTopTeamPanel::Construct(owner, clip);
    const Skin skin = Parts();
    FRooms = Create<TUIList>(this, skin.Clip(u"MC_Rooms"_s), u"MC_TopTeamRoom"_s, HEIGHT_List);
    FPlayers = Create<TUIList>(this, skin.Clip(u"MC_Players"_s), u"MC_TopTeamPlayer"_s, HEIGHT_List);
    skin.Text(u"TF_RestPlayCount"_s, FPlays);
    skin.Button<&T::ButtonOnCreate>(u"BTN_Create"_s);
    skin.Button<&T::ButtonOnSeek>(u"BTN_Seek"_s);

    FDoor = Create<TRoomDoor>(owner);
    // EnterRoomOnClick is looked up at the click, not here, so it may be set after Construct. It
    // must be set before the first click, since calling an empty std::function throws.
    FDoor->OnEnter = [this](quint32 room, const QString& password) { EnterRoomOnClick(room, password); };
    FSeek = Create<TUIWindowSeekRoom>(owner);
    // The room number is typed as text; toUInt turns what isn't a number into 0.
    FSeek->OnOK = [this](auto* dialog) { EnterRoomOnClick(dialog->RoomID().toUInt(), dialog->Password()); };
    TUtilityUIWindow::SetupWindowSeekRoom(FSeek);
    FSeek->Centre();
    Reset();
}

void TProcessorWindowTopTeamRoonList::Reset() {
    FDoor->SetVisible(false);
    FSeek->SetVisible(false);
}

void TProcessorWindowTopTeamRoonList::Update() {
    FPlays->SetText(FORMAT_RestPlayCount.Arg(Data().RestPlayCount));
    FRooms->Show(Data().TopTeamRooms.Rooms, [this](const TUIList::Row& row, qsizetype, const TTopTeamRoom& room) {
        row.Show(u"TF_Room"_s, FORMAT_RoomID.Arg(room.RoomID));
        row.Show(u"TF_Captain"_s, room.CaptainName);
        row.Show(u"TF_Server"_s, room.ServerName);
        row.Show(u"TF_Power"_s, FORMAT_Power.Arg(room.FightPower));
        row.Show(u"TF_Population"_s, FORMAT_Population.Arg(room.Population));
        row.Clip(u"MC_Lock"_s)->SetVisible(room.HasPassword);
        // The condition fails once Population reaches CAPACITY. The room is captured by value, so
        // the handler doesn't depend on the list's entry, which a later change of the model may
        // replace.
        row.Button(u"BTN_Enter"_s, room.Population < TRoomPlayers::CAPACITY,
                   [this, room] { FDoor->Enter(room.RoomID, room.HasPassword); });
    });
    FPlayers->Show(Data().HallPlayers.Entries, [](const TUIList::Row& row, qsizetype, const THallPlayer& player) {
        row.Show(u"TF_Name"_s, FORMAT_HallPlayer.Arg(player.Name, THero::GetLevelStrByLevel(player.Level)));
    });
}
