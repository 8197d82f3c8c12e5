/*
 * Fills two views of a room member from a TRoomPlayer: a portrait with a menu of commands, and a
 * standing figure with its marks. Both begin empty and hidden, since their Construct ends with
 * SetContext(nullptr), and the same method refills them whenever the member changes. A command
 * chosen in the menu goes out through HeroInforOnClick together with the player who shows at that
 * moment.
 */
#include "Processors/Game/Lobby/Ladders/Rooms/TUIRoomPlayers.h"

#include "Logics/Characters/THero.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Resources/Strings/STRING_ROOM.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_ROOM;

void TUIRoomPlayerInfo::Construct(TUIComponent* owner, DisplayContainer* clip, quint32 module,
                                  const QList<Text>& commands) {
    using T = TUIRoomPlayerInfo;
    TLobbyView::Construct(owner, clip);
    FModule = module;
    FKeys = commands;
    const Skin skin = Parts();
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Power"_s, FPower);
    for (const auto& text : {FName, FPower}) text->SetTakesPointer(false); // they stand on the button
    skin.Button<&T::ButtonOnMenu>(u"BTN_Menu"_s, FOpen);
    skin.Part(u"MC_Menu"_s, FMenu);
    // The skin decides how many buttons there are: counting stops at the first number it lacks. It
    // must have at least one for each command, since SetContext reaches FCommands by the index of
    // FKeys. With five commands and six buttons, button 5 stays hidden.
    for (int i = 0; skin.Has(u"MC_Menu/BTN_Command_%1"_s.arg(i)); ++i) {
        skin.Button<&T::CommandOnClick>(u"MC_Menu/BTN_Command_%1"_s.arg(i), FCommands.emplace_back());
        FCommands.back()->SetVisible(i < commands.size());
        if (i < commands.size()) FCommands.back().SetCaption(commands[i]);
    }
    const auto face = Create<BitmapNode>();
    skin.Part<DisplayContainer>(u"MC_Face"_s).AddChild(face);
    FFace = face;
    SetContext(nullptr, false);
}

void TUIRoomPlayerInfo::SetContext(TRoomPlayer* player, bool isSelf, const QList<Text>& forbidden) {
    // An open menu belongs to the player it was opened for, so it closes when another takes the
    // place. A mere refresh of the same player leaves it open.
    if (FPlayer.Get() != player) FMenu->SetVisible(false);
    FPlayer = player;
    SetVisible(player);
    if (!player) return;
    FName->SetText(FORMAT_Member.Arg(player->PlayerName, THero::GetLevelStrByLevel(player->PlayerLevel)));
    FPower->SetText(FORMAT_Power.Arg(player->FightPower.ToString()));
    FOpen->SetVisible(!isSelf);
    // A forbidden command stays in the menu but can't be pressed, so the others keep their places.
    for (qsizetype i = 0; i < FKeys.size(); ++i) FCommands[size_t(i)].SetEnabled(!forbidden.contains(FKeys[i]));
    TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, FFace, FModule, player->PlayerHeadID);
}

void TUIRoomPlayerInfo::ButtonOnMenu() {
    Stage::Main().Toggle(*FMenu);
    FClip->Parent()->AddChild(FClip); // above its neighbours
}

void TUIRoomPlayerInfo::CommandOnClick(const Event& event) {
    FMenu->SetVisible(false);
    // The event only tells which button was pressed; its place in FCommands is the place of its
    // command in FKeys.
    for (size_t i = 0; i < FCommands.size(); ++i)
        if (FCommands[i].Get() == event.CurrentTarget && FPlayer && HeroInforOnClick)
            return HeroInforOnClick(FKeys[qsizetype(i)], *FPlayer);
}

void TUIHeroStatusInfo::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    FFigure = Create<TUIHero>(this);
    skin.Part<DisplayContainer>(u"MC_Figure"_s).AddChild(FFigure);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Power"_s, FPower);
    skin.Text(u"TF_State"_s, FState);
    skin.Part(u"MC_Ready"_s, FReady);
    skin.Part(u"MC_Captain"_s, FCaptain);
    skin.Part(u"MC_FriendBuff"_s, FFriendBuff);
    skin.Part(u"MC_OrganizationBuff"_s, FOrganizationBuff);
    SetContext(nullptr, false);
}

void TUIHeroStatusInfo::SetContext(TRoomPlayer* player, bool isCaptain) {
    SetVisible(player);
    // Set before the early return, so that an empty place gets model 0 and doesn't keep the last
    // member's figure.
    FFigure->SetContext(player ? player->PlayerModelID : 0);
    if (!player) return;
    FName->SetText(FORMAT_Member.Arg(player->PlayerName, THero::GetLevelStrByLevel(player->PlayerLevel)));
    FPower->SetText(FORMAT_Power.Arg(player->FightPower.ToString()));
    // Being captain goes before being ready in the text, while MC_Ready follows IsReady for the
    // captain too.
    FState->SetText(isCaptain ? STRING_Captain : player->IsReady ? STRING_Ready : STRING_NotReady);
    FReady->SetVisible(player->IsReady != 0);
    FCaptain->SetVisible(isCaptain);
    FFriendBuff->SetVisible(player->FriendBuff);
    FOrganizationBuff->SetVisible(player->OrganizationBuff);
}
