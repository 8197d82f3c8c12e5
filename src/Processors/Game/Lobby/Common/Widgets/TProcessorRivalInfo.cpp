/*
 * Shows one opponent's data in a sub window and offers nothing to change. Update stores a copy of
 * the rival and mounts the window; MountPerform then writes that copy into the text fields and the
 * hero list that SkinDispatch has bound. Opening it for another rival goes the same way, so what
 * is shown follows from FRival alone.
 */
#include "Processors/Game/Lobby/Common/Widgets/TProcessorRivalInfo.h"

#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Processors/Game/Lobby/Common/Previews/HeroText.h"
#include "Processors/Game/Lobby/Common/Widgets/LadderLooks.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_LADDERS.h"

void TProcessorRivalInfo::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Ladders, u"MC_RivalInfo"_s);
}

void TProcessorRivalInfo::SkinDispatch(const Skin& skin) {
    FHeros = Create<TUIHeroList>(this, skin.Clip(u"MC_Heros"_s), CONST_MODULES::MODULE_Heros);
    // All that is known of them is who they are.
    FHeros->OnQueryLevel = [](const THero& hero) { return QString(STRING_COMMON::TYPE_PROFESSIONS[hero.Profession]); };
    // The hint gets its content only if the hero's origin has a row in the hero table. Without one
    // it is passed on with no content set.
    FHeros->OnOver = [this](const THero& hero) {
        THint hint;
        if (const auto row = FindRow<TBaseHero>(hero.OrigionId)) hint.SetContent(HeroText::Abilities(*row));
        UIHelpTipsHintOnOver(hint);
    };
    FHeros->OnOut = [this] { UIHelpTipsHintOnOut(); };
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Server"_s, FServer);
    skin.Text(u"TF_Rank"_s, FRank);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Power"_s, FPower);
    skin.Text(u"TF_Pet"_s, FPet);
    skin.Button<&TProcessorRivalInfo::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorRivalInfo::Update(const TRival& rival) {
    // Must come before Mount(): MountPerform takes the rival from this member, not from its
    // arguments.
    FRival = rival;
    Mount();
}

void TProcessorRivalInfo::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    FName->SetText(FRival.PlayerName);
    FServer->SetText(FRival.ServerName);
    FRank->SetText(STRING_LADDERS::FORMAT_OwnRank.Arg(FRival.TargetRank));
    FLevel->SetText(THero::GetOnlyLevelStrByLevel(FRival.PlayerLevel));
    FPower->SetText(QString::number(FRival.FightPower));
    FPet->SetText(FRival.TargetPetLevel);
    FHeros->Reset();
    FHeros->SetHeros(FRival.TargetHeros);
}
