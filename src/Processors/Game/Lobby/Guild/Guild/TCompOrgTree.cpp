/*
 * Draws the guild's tree from the player's guild record and turns its buttons into requests. The
 * skin has to be bound first, because UpdateUI writes straight into the bound clips, texts and
 * buttons. From then on a frame handler redraws the page whenever the server tick has moved, so
 * countdowns and enabled buttons keep up. No click changes the record here: a request goes out,
 * and a later redraw shows whatever the record then says. Paid actions go through Buy and send
 * their packet from the callback given to OnPay, and picking is left to PickFruitOnClick.
 */
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgTree.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

namespace {
// The comparison comes before the subtraction because both are unsigned: time 90 at now 100 gives
// an empty string, where 90 - 100 would wrap to over four billion.
QString TimeLeft(quint32 time, quint32 now) { return time > now ? TGameUtil::fomatTime(time - now) : QString(); }
} // namespace

void TCompOrgTree::Perform_UIDispatch(TimelineClip* clip) {
    using T = TCompOrgTree;
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    for (int i = 0; i < CAPACITY_Fruits; ++i) {
        const Skin part = skin.In(u"MC_Fruit"_s, i);
        part.Clip(u"MC_Picture"_s, FFruits[i].Picture);
        part.Text(u"TF_Name"_s, FFruits[i].Name);
        part.Text(u"TF_Time"_s, FFruits[i].Time);
        part.Button<&T::ButtonPickOnClick>(u"Btn_Pick"_s, FFruits[i].Pick);
        part.Button<&T::ButtonFastOnClick>(u"Btn_Fast"_s, FFruits[i].Fast);
    }
    FWaters = Create<TUIList>(this, skin.In(u"MC_Waters"_s), u"MC_Row_"_s, u"MC_Page"_s);
    FExperience.SetResource(&skin.Part<DisplayNode>(u"MC_Experience/MC_ProgressBar"_s));
    skin.Text(u"MC_Experience/TF_Value"_s, FExperienceText);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Counts"_s, FCounts);
    skin.Text(u"TF_Shows"_s, FShows);
    skin.Button<&T::ButtonKeyWatersOnClick>(u"Btn_KeyWaters"_s, FKeyWaters);
    skin.Button<&T::ButtonPushOnClick>(u"Btn_Push"_s, FPush);
    skin.Button<&T::ButtonAddTimesOnClick>(u"Btn_AddTimes"_s, FAddTimes);
    skin.Button<&T::ButtonClearOnClick>(u"Btn_Clear"_s, FClear);
    On<&T::FrameOnEnter>(Frame::Enter, this);
}

// The times run down.
void TCompOrgTree::FrameOnEnter() {
    // Frames come faster than the tick changes, so comparing with FShownAt saves redraws that
    // would show the same. A page that is hidden, itself or through a parent, is skipped.
    if (Visible() && BacktrackedVisible() && STimingCore->GetServerTick() != FShownAt) UpdateUI();
}

void TCompOrgTree::UpdateUI() {
    // FShownAt is set before the rows are filled, since ShowWater reads it; fruits, waterings and
    // buttons are thus all judged at the same moment.
    const quint32 now = FShownAt = STimingCore->GetServerTick();
    for (qint32 i = 0; i < CAPACITY_Fruits; ++i) ShowFruit(i, now);
    FWaters->Show(Treasure().UserWaterInfos,
                  [this](const TUIList::Row& row, qsizetype, const auto& water) { ShowWater(row, water); });
    FLevel->SetText(FORMAT_ShortLevel.Arg(Treasure().TreeLevel));
    // A level-up cost of 0 marks the highest level. The bar then gets 1 of 1 and shows full,
    // instead of being given a maximum of 0.
    const bool top = Treasure().TreeLevelupExp == 0;
    FExperience.Show(top ? 1 : Treasure().TreeCurrentExp, top ? 1 : Treasure().TreeLevelupExp);
    FExperienceText->SetText(top ? QString(STRING_TreeTop)
                                 : FORMAT_Members.Arg(Treasure().TreeCurrentExp, Treasure().TreeLevelupExp));
    FCounts->SetText(
        FORMAT_TreeCounts.Arg(Treasure().UserFruitPickCount, Treasure().UserWaterCount, Treasure().PushChakaraCount));
    FKeyWaters.SetEnabled(Treasure().UserWaterCount > 0);
    // Pushing needs both a push left and a pause that is over. At the very tick the pause ends
    // this button turns on and FClear turns off, so a running pause is the only time it can be
    // bought off.
    FPush.SetEnabled(Treasure().PushChakaraCount > 0 && Treasure().PushChakaraCDTime <= now);
    FAddTimes.SetEnabled(Treasure().AddPushChakaraRestCount > 0);
    FClear.SetEnabled(Treasure().PushChakaraCDTime > now);

    QStringList shows;
    // QList::first(n) requires n to be no larger than the list, hence the minimum: 2 entries give
    // 2 lines, 9 give the first 4.
    for (const TOperatingShowInfo& show :
         Treasure().OperatingShowInfos.first(std::min<qsizetype>(CAPACITY_Shows, Treasure().OperatingShowInfos.size())))
        shows += show.RewardCount > 0
                     ? FORMAT_Rewarded.Arg(show.UserName, show.RewardName, QString::number(show.RewardCount))
                     : FORMAT_Pushed.Arg(show.UserName, QString::number(show.AddExp));
    FShows->SetText(shows.join(u'\n'));
}

void TCompOrgTree::ShowFruit(qint32 index, quint32 now) {
    // QList::value returns a default entry when the list is shorter than the slots, so a missing
    // fruit needs no range check here and is drawn as an empty slot.
    const TUserFruitInfo fruit = Treasure().UserFruitInfos.value(index);
    TFruit& shown = FFruits[index];
    const bool there = fruit.FruitID != 0, ripe = there && fruit.FruitMatureTime <= now;
    const bool own = index != TBasicTreasureTree::INDEX_OrgFruit;
    // The player's own fruit must be ripe and a pick must be left. The guild's fruit keeps its
    // button while it grows, as that waters it, and once ripe only until IsPickOrgFruit is set.
    const bool pickable =
        own ? ripe && Treasure().UserFruitPickCount > 0 : there && !(ripe && Treasure().IsPickOrgFruit);
    shown.Picture->SetVisible(there);
    shown.Picture->GoToAndStop(int(fruit.FruitID)); // each kind has a look
    shown.Name->SetText(there ? fruit.FruitName : QString(STRING_NoFruit));
    shown.Time->SetText(ripe ? QString(STRING_Mature) : TimeLeft(fruit.FruitMatureTime, now));
    shown.Pick.SetCaption(own || ripe ? STRING_Pick : STRING_Water);
    shown.Pick.SetEnabled(pickable);
    shown.Fast.SetCaption(ripe ? STRING_Evolve : STRING_Ripen);
    // A ripe fruit can evolve only if a row for the next FruitID exists: with ID 7 the button
    // stays when TKamiTree has a row 8. The guild's fruit never shows this button.
    shown.Fast->SetVisible(there && own && (!ripe || FindRow<TKamiTree>(fruit.FruitID + 1))); // the best stays as it is
}

void TCompOrgTree::ShowWater(const TUIList::Row& row, const TUserWaterInfo& water) {
    // Both halves of the identifier have to match. If the member isn't in the list, the name stays
    // blank but the row keeps its time and button.
    const auto member = std::ranges::find_if(Lists().Members, [&](const auto& each) {
        return each.Identifier0 == water.Identifier0 && each.Identifier1 == water.Identifier1;
    });
    row.Show(u"TF_Name"_s, member == Lists().Members.end() ? QString() : member->PlayerName);
    row.Show(u"TF_Time"_s, TimeLeft(water.NextWaterTime, FShownAt));
    // The key is captured by value, so the click doesn't depend on the water entry, a reference
    // into a list that may have changed by then.
    row.Button(u"Btn_Water"_s, Treasure().UserWaterCount > 0 && water.NextWaterTime <= FShownAt, [key = KeyOf(water)] {
        SNetworkCore->PacketSendOnce(PACKETID_CS_Organization_WateringUserFruitReq, key);
    });
}

qint32 TCompOrgTree::IndexOf(const Event& event) const {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    // The distance from the start of the array is the slot: the buttons of the third fruit give 2.
    // A node that belongs to no slot gives CAPACITY_Fruits, one past the last.
    return qint32(
        std::ranges::find_if(
            FFruits, [=](const TFruit& fruit) { return fruit.Pick.Get() == button || fruit.Fast.Get() == button; }) -
        FFruits);
}

void TCompOrgTree::ButtonFastOnClick(const Event& event) {
    const qint32 index = IndexOf(event);
    // Ripeness is settled once, at the click, and copied into the callback. Price, question and
    // packet therefore agree even if the fruit ripens while the player is still deciding.
    const bool ripe = Treasure().UserFruitInfos.value(index).FruitMatureTime <= STimingCore->GetServerTick();
    Buy(
        ripe ? TBasicTreasureTree::PRICE_Evolve : TBasicTreasureTree::PRICE_Ripen,
        [=] {
            SNetworkCore->PacketSendOnce(ripe ? PACKETID_CS_Organization_EvolvingUserFruitReq
                                              : PACKETID_CS_Organization_RipeningUserFruitReq,
                                         quint32(index));
        },
        ripe ? FORMAT_AskEvolve : Text());
}

void TCompOrgTree::Buy(TBasicTreasureTree::TPrice what, std::function<void()> paid, Text question) {
    // The price is looked up in the BUY_PRICE configuration by the kind of purchase. Without a
    // question the text stays empty; with one, the cost is put into it.
    const qint32 cost = ConfigValueOrNone(CONST_CONFIGVALUE::BUY_PRICE)[what].ToIntOrZero();
    OnPay({.Cost = cost, .Text = question.Length() > 0 ? question.Arg(cost) : QString()}, std::move(paid));
}

void TCompOrgTree::ButtonKeyWatersOnClick() { SNetworkCore->PacketSendOnce(PACKETID_CS_AutoWatering_User_Fruit_Req); }
void TCompOrgTree::ButtonPushOnClick() { SNetworkCore->PacketSendOnce(PACKETID_CS_Organization_AddExpReq); }
void TCompOrgTree::ButtonAddTimesOnClick() {
    Buy(TBasicTreasureTree::PRICE_Push, [] { SNetworkCore->PacketSendOnce(PACKETID_CS_Organization_BuyAddExpCntReq); });
}
void TCompOrgTree::ButtonClearOnClick() {
    Buy(TBasicTreasureTree::PRICE_Pause,
        [] { SNetworkCore->PacketSendOnce(PACKETID_CS_Organization_ReduceAddExpCDReq); });
}
