/*
 * Draws the pages of the wings' window from the character's TWing and the configuration tables,
 * and turns clicks into OnGetBox, OnBuyBox or OnGoto calls. Nothing here changes the wings
 * themselves, so a page shows a new state only when its UpdateUI runs again. Strengthening has a
 * page of its own; looks, chapters and stages share TUIWingCards, which asks Cards() for the
 * content and hands clicks back as an index into that same list. Perform_UIDispatch has to come
 * before UpdateUI, because it creates and binds what UpdateUI fills.
 */
#include "Processors/Game/Lobby/Items/Wing/WingPanels.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/OwnedItems.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/WingRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Items/Wing/WingPackets.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_WING.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_WING;

namespace {
constexpr qint32 SECONDS_Hour = 3600;

// `[[11,5]]`: attributes, and how much of each.
QString Attributes(const QString& added) {
    // Each inner pair gives one line, so `[[11,5],[12,3]]` becomes two lines with +5 and +3, and
    // no line break at the end.
    QStringList lines;
    const Value attributes = Value::FromJsonOrNone(added);
    for (const Value& attribute : attributes.AsList())
        lines +=
            u"%1 +%2"_s.arg(STRING_COMMON::GetBaseAttributeNameByType(attribute[0].ToInt()), attribute[1].ToText());
    return lines.join(u'\n');
}

// The result points into the table instead of copying rows, and keeps the table's order, which the
// card indices depend on.
template <class Row> QList<const Row*> RowsWhere(const auto& matches) {
    QList<const Row*> rows;
    for (const Row* row : AllRows<Row>())
        if (matches(*row)) rows += row;
    return rows;
}
QList<const TWingBattleConfig*> StagesOf(quint32 chapter) {
    return RowsWhere<TWingBattleConfig>([=](const auto& stage) { return stage.Location == chapter; });
}
} // namespace

// Needs a character that already has wings; the pages call this without a check.
TWing& TUIWingPanel::Wing() { return *SLogicsCore->Character()->Wing(); }

void TWingPicture::SetResource(DisplayContainer* holder) {
    FBitmap = Create<BitmapNode>();
    holder->AddChild(FBitmap);
}
// SetTexture only stores the number, so a new picture appears with the next call of this.
// SetResource has to come first, since it creates the bitmap.
void TWingPicture::Update() const {
    TGameUtil::ShowAnimationByID(TGameUtil::Type_Wing, FBitmap.Get(), CONST_MODULES::MODULE_Wing, FTexture);
}

// ---- strengthening

void TUIWingStrengthen::Perform_UIDispatch(TimelineClip* clip) {
    TUIBaseWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FPicture.SetResource(&skin.Part<DisplayContainer>(u"MC_Picture"_s));
    FBar.SetResource(&skin.Part<DisplayNode>(u"MC_Exp/MC_ProgressBar"_s));
    for (size_t i = 0; i < FButtons.size(); ++i)
        skin.Button<&TUIWingStrengthen::ButtonOnStrengthen>(u"BTN_Way_%1"_s.arg(i), FButtons[i]);
}

void TUIWingStrengthen::UpdateUI() {
    const TWing& wing = Wing();
    const Skin skin(Clip(), this);
    // An empty row stands in when WingID has no row, so the reads below need no check. It is
    // declared before the reference that may bind to it.
    const TWingUpgrade none;
    const auto found = FindRow<TWingUpgrade>(wing.WingID);
    const TWingUpgrade& level = found ? *found : none;
    FPicture.SetTexture(quint32(level.textureID));
    skin.Text(u"TF_Name"_s)->SetText(level.name);
    // The stars are one character repeated: showStarNum 3 gives ★★★.
    skin.Text(u"TF_Level"_s)->SetText(FORMAT_Level.Arg(level.level) + u' ' + QString(level.showStarNum, u'★'));
    // The next level is the row with the next number, so the highest level is the one with no row
    // at WingID + 1.
    const bool highest = !FindRow<TWingUpgrade>(wing.WingID + 1);
    skin.Text(u"MC_Exp/TF_Value"_s)
        ->SetText(highest ? QString(STRING_Highest) : u"%1/%2"_s.arg(wing.CurExp).arg(level.needExp));
    FBar.Show(wing.CurExp, level.needExp);
    skin.Text(u"TF_Attributes"_s)->SetText(Attributes(level.addAttribute));
    skin.Text(u"TF_Feather"_s)->SetText(FORMAT_Feathers.Arg(wing.ColorfulFeather));
    skin.Text(u"TF_Stone"_s)->SetText(FORMAT_Stones.Arg(wing.Stone));
    // The order has to match FButtons, FORMATS_Price and the clips MC_Way_0 to MC_Way_2, which are
    // all read with the same index.
    const TWingStrengthen ways[] = {wing.Coin, wing.Gold, wing.Auto};
    for (int i = 0; i < int(FButtons.size()); ++i) {
        const Skin way = skin.In(u"MC_Way_"_s, i);
        way.Text(u"TF_Gain"_s)->SetText(FORMAT_Gain.Arg(ways[i].Exp));
        way.Text(u"TF_Price"_s)->SetText(FORMATS_Price[i].Arg(ways[i].Price));
        way.Text(u"TF_Count"_s)->SetText(FORMAT_Count.Arg(ways[i].Count));
        // A way is closed when its Count is used up, and all three are closed at the highest
        // level.
        FButtons[size_t(i)].SetEnabled(ways[i].Count > 0 && !highest);
    }
}

void TUIWingStrengthen::ButtonOnStrengthen(const Event& event) {
    const TWing& wing = Wing();
    // Coins go out at once, while the other two ways pass through OnBuyBox with their price.
    if (FButtons[0].Get() == event.CurrentTarget) return OnGetBox(COIN_STRENGTHEN, 0, 0);
    const bool gold = FButtons[1].Get() == event.CurrentTarget;
    TPurchase purchase;
    purchase.ActivityType = gold ? GOLD_STRENGTHEN : AUTO_STRENGTHEN;
    purchase.Cost = qint32((gold ? wing.Gold : wing.Auto).Price);
    OnBuyBox(purchase);
}

// ---- cards

void TUIWingCards::Perform_UIDispatch(TimelineClip* clip) {
    TUIBaseWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    // The clip decides how many cards a page has: counting stops at the first missing number, so
    // the names must run from 0 without a gap.
    for (int i = 0; skin.Has(u"MC_Card_%1"_s.arg(i)); ++i) {
        // The reference holds only until the next emplace_back, which may move the places; that is
        // why the callbacks below capture the panel and not the place.
        TPlace& place = FPlaces.emplace_back();
        skin.Part(u"MC_Card_%1"_s.arg(i), place.Clip);
        const Skin card = skin.In(u"MC_Card_"_s, i);
        card.Text(u"TF_Name"_s, place.Name);
        card.Text(u"TF_Text"_s, place.Text);
        place.Picture.SetResource(&card.Part<DisplayContainer>(u"MC_Picture"_s));
        if (card.Has(u"MC_Boss"_s)) {
            place.Boss = Create<TUIHero>(this);
            card.Clip(u"MC_Boss"_s)->AddChild(place.Boss);
        }
        place.Items = Create<TUIShowItem>(this, CAPACITY_Items, CONST_MODULES::MODULE_Wing);
        place.Items->OnOverlay = [this](TInventory& item, TUISlot*) { OnItemOver(item); };
        place.Items->OnOut = [this](TInventory& item, TUISlot*) { OnItemOut(item); };
        card.Part(u"MC_ShowItems"_s, place.Row);
        place.Items->Perform_UIDispatch(place.Row.Get());
        // The text on a slot comes from the virtual Subscript, so a derived page can show
        // something other than the plain quantity.
        for (qint32 slot = 0; slot < CAPACITY_Items; ++slot)
            place.Items->SlotByIndex(slot)->OnQuerySubscript = [this](const TInventory& item) {
                return Subscript(item);
            };
        // Taken before UpdateUI first shifts the row, so later shifts start from the designed
        // position and don't add up.
        place.RowLeft = place.Row->X();
        // The x of slot 1 serves as the distance between slots. At 60 with a row scale of 0.5,
        // slots are 30 apart on screen and half of that is 15.
        place.HalfSlot = card.Clip(u"MC_ShowItems/MC_Slot_1"_s)->X() * place.Row->ScaleX() / 2;
        for (size_t action = 0; action < place.Buttons.size(); ++action)
            card.Button<&TUIWingCards::ButtonOnClick>(u"BTN_%1"_s.arg(action), place.Buttons[action]);
        place.Left = place.Buttons[0]->X();
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/BTN_Left"_s), skin.Button(u"MC_Page/BTN_Right"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(qint32(FPlaces.size()));
    FPage->OnChangePage = [this](qint32) { UpdateUI(); };
}

void TUIWingCards::UpdateUI() {
    const QList<TCard> cards = Cards();
    FPage->SetTotalQuantity(qint32(cards.size()));
    qint32 index = FPage->First();
    for (TPlace& place : FPlaces) {
        // Cards run out on the last page: with 7 cards and 3 places it starts at 6, so the first
        // place is shown and the other two are hidden. value() gives those an empty card, which
        // clears their old content.
        place.Clip->SetVisible(index < cards.size());
        const TCard card = cards.value(index++);
        place.Name->SetText(card.Name);
        place.Text->SetText(card.Text);
        place.Picture.SetTexture(card.Texture);
        if (place.Boss) place.Boss->SetContext(card.Boss);
        place.Items->UpdateUI(card.Items);
        // Centres a row that isn't full. With 2 of 4 items and a HalfSlot of 15, it moves 30 to
        // the right; more items than slots count as no free slot.
        const qint32 free = std::max(CAPACITY_Items - card.Items.Count(), 0);
        place.Row->SetX(place.RowLeft + free * place.HalfSlot);
        for (qint32 action = 0; action < qint32(place.Buttons.size()); ++action) {
            TUIButton& button = place.Buttons[size_t(action)];
            // A card without actions shows no button, and one with a single action shows only the
            // first.
            button->SetVisible(action < card.Actions.size());
            button.SetCaption(card.Actions.value(action));
            button.SetEnabled(card.Enabled);
        }
        const bool alone = card.Actions.size() == 1; // then it stands in the middle
        // With Left at 20 and the second button at 100, a lone button stands at 60. The second one
        // never moves, so it can serve as the measure, and the first goes back to Left when both
        // are needed.
        place.Buttons[0]->SetX(alone ? (place.Left + place.Buttons[1]->X()) / 2 : place.Left);
    }
}

// Builds the cards anew but writes only texts that differ, so a countdown doesn't redraw pictures,
// items and buttons.
void TUIWingCards::UpdateTexts() {
    const QList<TCard> cards = Cards();
    for (size_t i = 0; i < FPlaces.size(); ++i)
        if (const QString text = cards.value(FPage->First() + qint32(i)).Text; FPlaces[i].Text->Text() != text)
            FPlaces[i].Text->SetText(text);
}

void TUIWingCards::LogicsPerform() {
    for (const TPlace& place : FPlaces) place.Picture.Update();
}

// Finds the button by comparing it with the target, then adds the first index of the page: place 1
// on a page that starts at 6 is card 7.
void TUIWingCards::ButtonOnClick(const Event& event) {
    for (qint32 i = 0; i < qint32(FPlaces.size()); ++i)
        for (qint32 action = 0; action < 2; ++action)
            if (FPlaces[size_t(i)].Buttons[size_t(action)].Get() == event.CurrentTarget)
                return CardOnClick(FPage->First() + i, action);
}

// ---- looks

void TUIWingTransform::Perform_UIDispatch(TimelineClip* clip) {
    TUIWingCards::Perform_UIDispatch(clip);
    Skin(clip, this).Button<&TUIWingTransform::ButtonOnHide>(u"BTN_Hide"_s, FHide);
}

void TUIWingTransform::UpdateUI() {
    TUIWingCards::UpdateUI();
    // The caption names what a click will do, so it offers hiding while the wings are shown.
    FHide.SetCaption(Wing().HideWing == TWing::HIDEWING_Shown ? STRING_Hide : STRING_Show);
}

void TUIWingTransform::LogicsPerform() {
    TUIWingCards::LogicsPerform();
    // exchange stores the new tick and returns the old one, so the texts are refreshed only when
    // the tick changes, not in each frame.
    if (const quint32 now = STimingCore->GetServerTick(); std::exchange(FSecond, now) != now) UpdateTexts();
}

QList<TUIWingCards::TCard> TUIWingTransform::Cards() {
    QList<TCard> cards;
    const TWing& wing = Wing();
    const auto level = FindRow<TWingUpgrade>(wing.WingID);
    const quint32 now = STimingCore->GetServerTick();
    for (const TWingAdvanced* look : AllRows<TWingAdvanced>()) {
        // The row's number goes into Texture and serves below as the look's identity too, compared
        // with wing.Looks and TransformID.
        TCard card{look->name, look->description, quint32(look->Identifier())};
        card.Items = look->ExpendItems();
        const auto had = std::ranges::find(wing.Looks, card.Texture, &TWingLook::ID);
        // The duration is in seconds: 86400 gives 24 hours.
        card.Text += u'\n' + FORMAT_Lasts.Arg(look->duration / SECONDS_Hour);
        if (had != wing.Looks.end()) card.Text += FORMAT_Activated.Arg(had->Count);
        card.Text += u'\n';
        // The first case that fits decides the last line of the text, and only the final one adds
        // a button. The look in use shows its remaining time and can't be chosen again until
        // TransformTime is reached.
        if (wing.TransformID == card.Texture && wing.TransformTime > now) {
            card.Text += FORMAT_OwnLook.Arg(TGameUtil::fomatTime_NoDay(wing.TransformTime - now));
        } else if (!level || level->level < look->needStage) {
            // A missing level row ends up here too, as if the stage were not reached.
            card.Text += FORMAT_NeedsStage.Arg(look->needStage);
        } else if (qint32(SLogicsCore->Character()->VipLevel()) < look->vipLimit) {
            card.Text += FORMAT_NeedsVip.Arg(look->vipLimit);
        } else {
            card.Actions = {STRING_Use};
            // Enabled if no item is short: owning 3 of 5 disables the button, while a look that
            // costs nothing is enabled.
            card.Enabled =
                !card.Items.First([](const TInventory& item) { return OwnedItems(item.IDTemplate) < item.Quantity; });
        }
        cards += card;
    }
    return cards;
}

QString TUIWingTransform::Subscript(const TInventory& item) const {
    return u"%1/%2"_s.arg(OwnedItems(item.IDTemplate)).arg(item.Quantity);
}

// It takes the items at once.
void TUIWingTransform::CardOnClick(qint32 index, qint32) {
    // Cards() adds one card for each row and skips none, so the card's index is also the row's
    // index.
    const TWingAdvanced& look = *AllRows<TWingAdvanced>().at(index);
    TPurchase purchase;
    purchase.ActivityType = TRANSFORM_WING;
    purchase.BoxIndex1 = look.Identifier();
    QStringList costs;
    for (const TInventory* item : look.ExpendItems()) costs += u"%1 x%2"_s.arg(item->Name).arg(item->Quantity);
    // Without items the purchase is marked as free; otherwise the text lists them in the form
    // "name x3, name x2".
    if (costs.isEmpty()) purchase.CostType = SWEET_TYPE_FREE;
    else purchase.Text = FORMAT_Transform.Arg(look.name, costs.join(u", "_s));
    OnBuyBox(purchase);
}

void TUIWingTransform::ButtonOnHide() {
    // The opposite of the present state is sent; HideWing itself isn't touched here.
    const bool shown = Wing().HideWing == TWing::HIDEWING_Shown;
    OnGetBox(HIDE_WING, 0, shown ? TWing::HIDEWING_Hidden : TWing::HIDEWING_Shown);
}

// ---- the trial

QList<TUIWingCards::TCard> TUIWingCampaign::Cards() {
    QList<TCard> cards;
    const quint32 level = SLogicsCore->Character()->GetMainLevel();
    for (const TWingConfig* chapter : AllRows<TWingConfig>()) {
        const bool open = level >= chapter->OpenLevel;
        const auto own = Wing().GetTrialCampaignByCampaignId(quint32(chapter->Identifier()));
        // Stage numbers run on across chapters, so the start is subtracted: a chapter from 101
        // with CurStageId 103 has 3 stages done. No record, or a CurStageId of 0, means none.
        const quint32 done = own && own->CurStageId ? own->CurStageId + 1 - chapter->StageStartId : 0;
        // A chapter that is still closed gets a card as well, with its button disabled, so that
        // indices stay equal to those of the table.
        cards += TCard{chapter->CampaignName,
                       open ? FORMAT_Stages.Arg(done, StagesOf(quint32(chapter->Identifier())).size())
                            : FORMAT_OpensAt.Arg(chapter->OpenLevel),
                       0,
                       {STRING_Enter},
                       open};
    }
    return cards;
}

// 3 is TAB_STAGE of the window, and the second argument is the chapter to show there.
void TUIWingCampaign::CardOnClick(qint32 index, qint32) { OnGoto(3, AllRows<TWingConfig>().at(index)->Identifier()); }

void TUIWingBattleStage::Perform_UIDispatch(TimelineClip* clip) {
    TUIWingCards::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Button<&TUIWingBattleStage::ButtonOnReset>(u"BTN_Reset"_s, FReset);
    skin.Button<&TUIWingBattleStage::ButtonOnBack>(u"BTN_Back"_s);
}

// Looked up anew by FChapter at each call, and empty while the character has no record of the
// chapter. SetData only stores the number, so UpdateUI has to follow it.
Ptr<TWingChapter> TUIWingBattleStage::Chapter() const { return Wing().GetTrialCampaignByCampaignId(FChapter); }

// The stage after the last one done: 103 gives 104. Without progress it is the chapter's first
// stage, and 0 if the chapter has no row.
quint32 TUIWingBattleStage::NextStage() const {
    const auto chapter = Chapter();
    if (chapter && chapter->CurStageId) return chapter->CurStageId + 1;
    const auto row = FindRow<TWingConfig>(FChapter);
    return row ? row->StageStartId : 0;
}

QList<TUIWingCards::TCard> TUIWingBattleStage::Cards() {
    QList<TCard> cards;
    const quint32 next = NextStage(), highest = Chapter() ? Chapter()->HighestStageId : 0;
    for (const TWingBattleConfig* stage : StagesOf(FChapter)) {
        const auto identifier = quint32(stage->Identifier());
        QList<TFixedAward> rewards;
        for (const Value& reward : stage->BaseAwardItem)
            rewards += {reward[u"type"].ToUInt(), reward[u"code"].ToUInt(), reward[u"amount"].ToUInt()};
        // With next 103 and highest 105, stage 102 shows Done, 103 to 105 show Fight and Sweep,
        // and 106 shows Fight alone. Only 103 is enabled, which keeps the stages in order even
        // after a reset.
        cards += TCard{stage->Name,
                       FORMAT_Boss.Arg(stage->BossName),
                       0,
                       identifier < next       ? QStringList{STRING_Done}
                       : identifier <= highest ? QStringList{STRING_Fight, STRING_Sweep}
                                               : QStringList{STRING_Fight},
                       identifier == next,
                       RowItems::Make(rewards),
                       stage->Image};
    }
    return cards;
}

void TUIWingBattleStage::CardOnClick(qint32 index, qint32 action) {
    // Action 0 is Fight on the one enabled card, and action 1 is Sweep. The index fits because
    // Cards() walks the same StagesOf list.
    OnGetBox(action == 0 ? FIGHT : AUTO_FIGHT, 0, StagesOf(FChapter).at(index)->Identifier());
}

// Each reset of a day costs more, and there are only so many.
void TUIWingBattleStage::UpdateUI() {
    TUIWingCards::UpdateUI();
    const auto row = FindRow<TWingConfig>(FChapter);
    const auto chapter = Chapter();
    const quint32 resets = chapter ? chapter->TodayResetTimes : 0;
    // The resets already used pick the price: with costs 10, 20, 50 and one reset used, the next
    // costs 20; after three there is none left.
    const bool possible = row && resets < quint32(row->ReplayCostVect.size());
    FReset.SetCaption(possible ? FORMAT_Reset.Arg(row->ReplayCostVect[resets].ToInt()) : QString(STRING_NoReset));
    // A chapter without progress has nothing to reset, so CurStageId must not be 0.
    FReset.SetEnabled(possible && chapter && chapter->CurStageId);
}

void TUIWingBattleStage::ButtonOnReset() {
    TPurchase purchase;
    purchase.ActivityType = RESET;
    // Reads the row, the record and the price without checks, relying on UpdateUI to enable the
    // button only when all three exist.
    purchase.Cost = FindRow<TWingConfig>(FChapter)->ReplayCostVect.at(Chapter()->TodayResetTimes).ToInt();
    purchase.BoxIndex1 = qint32(FChapter);
    OnBuyBox(purchase);
}

// 2 is TAB_CAMPAIGN, the list of chapters, which needs no chapter number.
void TUIWingBattleStage::ButtonOnBack() { OnGoto(2, 0); }
