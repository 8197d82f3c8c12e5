/*
 * Lists the league's places and lets the player pick a mission in normal or hard mode.
 * SkinDispatch creates the list, so it has to run before MountPerform fills it from the shared
 * data. A click hands the mission and its mode to ConfirmOnClick, which the owner must have set,
 * and does not close the window.
 */
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorWindowBattleChoose.h"

#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"

using namespace CONST_GROUPBATTLE;
using namespace STRING_GROUPBATTLE;

namespace {
constexpr double HEIGHT_Missions = 330;
}

void TProcessorWindowBattleChoose::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Swf_GroupBattle, RESOURCE_ClassName_MC_BattleChoose);
}

void TProcessorWindowBattleChoose::SkinDispatch(const Skin& skin) {
    FMissions = Create<TUIList>(this, skin.Clip(u"MC_Missions"_s), u"MC_BattleChooseRow"_s, HEIGHT_Missions);
    FMissions->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FMissions->OnItemOut = [this] { UIComponentsHintOnOut(); };
    skin.Button<&TProcessorWindowBattleChoose::ProcessorClose>(u"BTN_Close"_s);
}

// A row for each place, with a button for each of its missions.
void TProcessorWindowBattleChoose::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    const TGroupBattleLevels& levels = SLogicsCore->GroupBattleData()->GroupBattleLevels;
    QList<Ref<TGroupBattleLevel>> places = levels.Levels;
    // Works on a copy of the list, so the hard missions stay in levels, where the row looks them
    // up by NextHard.
    places.removeIf([](const auto& mission) { return mission->PreLevel != 0; });
    FMissions->Show(places, [=, this](const TUIList::Row& row, qsizetype, const Ref<TGroupBattleLevel>& normal) {
        const auto hard = levels.GetGroupBattleLevelByID(normal->NextHard);
        row.Show(u"TF_Name"_s, normal->LevelName);
        row.Show(u"TF_Desc"_s, normal->Desc);
        row.Items(u"MC_ShowItems"_s, normal->AwardInventories);
        // A place without a hard mission passes null, and the condition is false before IsOpen is
        // read. The handler holds a Ref, so the mission lives as long as the button can call it.
        const auto button = [&](const QString& part, Ptr<TGroupBattleLevel> mission, TMode mode) {
            row.Button(part, mission && mission->IsOpen,
                       [this, mission = Ref(mission.Get()), mode] { ConfirmOnClick(*mission, mode); });
        };
        button(u"BTN_Normal"_s, normal.Get(), MODE_Normal);
        button(u"BTN_Hard"_s, hard, MODE_Hard);
    });
}
