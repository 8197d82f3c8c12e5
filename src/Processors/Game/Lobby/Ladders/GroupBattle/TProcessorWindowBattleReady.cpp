/*
 * Fills a window with two sets of faces, the room's members and the leaders of the monsters, out
 * of the shared group battle data. SkinDispatch binds the parts, and MountPerform then calls
 * Update, which redraws everything and may run again whenever the data has changed. Clicks change
 * nothing here: they go out through callbacks, so a swap shows only after the data has changed and
 * Update has run.
 */
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorWindowBattleReady.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_GROUPBATTLE;

void TProcessorWindowBattleReady::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Swf_GroupBattle, RESOURCE_ClassName_MC_BattleReady);
}

void TProcessorWindowBattleReady::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowBattleReady;
    for (int i = 0; i < TRoomPlayers::CAPACITY; ++i) BindFace(skin, u"MC_Member_%1"_s.arg(i), FMembers[i]);
    for (int i = 0; i < CAPACITY_Armies; ++i) BindFace(skin, u"MC_Army_%1"_s.arg(i), FArmies[i]);
    for (size_t i = 0; i < std::size(FSwaps); ++i) skin.Button<&T::ButtonOnSwap>(u"BTN_Swap_%1"_s.arg(i), FSwaps[i]);
    skin.Text(u"TF_Note"_s, FNote);
    skin.Button<&T::ButtonOnStart>(u"BTN_Start"_s, FStart);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWindowBattleReady::BindFace(const Skin& skin, const QString& part, TFace& face) {
    skin.Part(part, face.Clip);
    skin.In(part).Text(u"TF_Name"_s, face.Name);
    const auto picture = Create<BitmapNode>();
    skin.In(part).Part<DisplayContainer>(u"MC_Face"_s).AddChild(picture);
    // Picture is a plain pointer and doesn't keep the node alive; it counts on the node staying in
    // MC_Face.
    face.Picture = picture;
}

void TProcessorWindowBattleReady::Show(TFace& face, const QString& name, quint32 head) {
    // An empty name means an empty place, and the whole clip disappears.
    face.Clip->SetVisible(!name.isEmpty());
    face.Name->SetText(name);
    TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, face.Picture, CONST_MODULES::MODULE_GroupBattle, head);
}

void TProcessorWindowBattleReady::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    Update();
}

void TProcessorWindowBattleReady::Update() {
    // Update can be called from outside at any time, and without a clip the faces aren't bound
    // yet.
    if (!FClip || !Visible()) return;
    const TGroupBattleData& data = *SLogicsCore->GroupBattleData();
    const TRoomDetailInfo& room = data.RoomDetailInfo;
    for (int i = 0; i < TRoomPlayers::CAPACITY; ++i) {
        const auto player = room.RoomPlayers.GetRoomPlayerByIndex(i);
        Show(FMembers[i], player ? player->PlayerName : QString(), player ? player->PlayerHeadID : 0);
    }
    for (int i = 0; i < CAPACITY_Armies; ++i) {
        // Past the last leader value() gives a default one, whose empty name hides the place. With
        // four leaders, places 4 and 5 vanish.
        const TMonsterInfo::TLeader leader = data.MonsterInfo.Leaders.value(i);
        Show(FArmies[i], leader.Name, leader.HeadID);
    }
    const bool captain = room.SelfIndex == room.HostIndex;
    for (const TUIButton& swap : FSwaps) swap->SetVisible(captain);
    FStart->SetVisible(captain);
    FNote->SetText(captain ? QString() : STRING_GROUPBATTLE::STRING_Host);
}

void TProcessorWindowBattleReady::ButtonOnSwap(const Event& event) {
    // Button i stands for the seats i and i + 1, which is why there is one button less than seats:
    // button 2 exchanges seats 2 and 3.
    for (quint32 i = 0; i < std::size(FSwaps); ++i)
        if (FSwaps[i].Get() == event.CurrentTarget) ExchangePosition(RoomOperateReq_ChangePosition, i, i + 1);
}
