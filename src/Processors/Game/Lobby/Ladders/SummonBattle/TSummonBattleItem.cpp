/*
 * Draws one field of the board into a named button of the skin. UpData keeps the data and rewrites
 * each part from it, so nothing of the last holder stays behind. Construct calls it with empty
 * data, and so an item is a free field until the first page arrives.
 */
#include "Processors/Game/Lobby/Ladders/SummonBattle/TSummonBattleItem.h"

#include "Logics/Characters/THero.h"
#include "Resources/Strings/STRING_SUMMONBATTLE.h"

using namespace STRING_SUMMONBATTLE;

void TSummonBattleItem::Construct(TUIComponent* owner, const Skin& board, const QString& name) {
    TUIComponent::Construct(owner);
    board.Button(name)->OnPress<&TSummonBattleItem::ClipOnClick>(this);
    const Skin clip = board.In(name);
    FHolder = Create<TUIHero>(this);
    clip.Clip(u"MC_Holder"_s)->AddChild(FHolder);
    clip.Text(u"TF_Name"_s, FName);
    clip.Text(u"TF_Note"_s, FNote);
    clip.Clip(u"MC_Free"_s, FFree);
    clip.Clip(u"MC_Mine"_s, FMine);
    UpData({});
}

void TSummonBattleItem::UpData(const TSummonBattleData& data) {
    FSummonBattleData = data;
    // The holder's number alone decides whether the field is taken; an empty name doesn't make it
    // free.
    const bool held = data.Holder != 0;
    FHolder->SetContext(data.HeroId);
    FName->SetText(held ? data.PlayerNick : QString(STRING_Free));
    FNote->SetText(held ? FORMAT_Holder.Arg(THero::GetLevelStrByLevel(data.PlayerLevel), data.ServerName) : QString());
    FFree->SetVisible(!held);
    FMine->SetVisible(data.IsMine);
}

void TSummonBattleItem::ClipOnClick() {
    if (OnClickOccupy) OnClickOccupy(*this);
}
