/*
 * Runs the boss challenge window: it asks the server for the state of the event, copies the answer
 * into the shared TChallenge, and draws everything from there. The player's wishes go out through
 * CommonReq, and CommonRet writes the answers into the same TChallenge before redrawing.
 * LogicsPerform repeats the parts that change by themselves, namely pictures, money, time and the
 * end of the folding movie. The skin must be dispatched before anything is drawn, hence the checks
 * of FClip.
 */
#include "Processors/Game/Lobby/Trials/Challenge/TProcessorChallenge.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Challenge/TChallenge.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_CHALLENGE.h"
#include "Resources/Strings/STRING_COPYCLASSROOM.h"
#include "Utilities/Rewards.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace STRING_BASEACTIVITY;
namespace {
// Overwrites the whole model with the server's answer, turning the plain packet structs into the
// objects that the windows use.
void Fill(TChallenge& challenge, const TChallengeInfo& info) {
    challenge.CurBoss = info.CurBoss;
    challenge.Point = info.Point;
    challenge.BeginTime = info.BeginTime;
    challenge.EndTime = info.EndTime;
    challenge.ChallengeMax = info.ChallengeMax;
    challenge.CurCount = info.CurCount;
    challenge.TotalCount = info.TotalCount;
    challenge.LimitCount = info.LimitCount;
    challenge.CurPrice = info.CurPrice;
    challenge.FrontList = info.FrontList;
    challenge.MiddleList = info.MiddleList;
    challenge.BackList = info.BackList;
    challenge.CurRank = info.CurRank;
    challenge.CurHurt = info.CurHurt;
    // The list is emptied first because Fill runs for every info answer; otherwise the places
    // would pile up.
    challenge.RankList.clear();
    for (const TChallengeInfo::TPlace& place : info.RankList) {
        const auto player = Create<TConsumeRankInfo>();
        player->Rank = place.Rank;
        player->UserName = place.UserName;
        player->ServerID = place.ServerID;
        player->Level = place.Level;
        player->FightPower = place.FightPower;
        player->Desc = place.Desc;
        challenge.RankList += player;
    }
    challenge.DailyReward.clear();
    for (const TChallengeInfo::TBox& each : info.DailyReward) {
        const auto box = Create<TBaseBox>();
        box->Identify = each.Identify;
        box->Status = each.Status;
        box->Count = each.Count;
        challenge.DailyReward += box;
    }
    // Comes last, when the times, the counts and the boxes are all in place.
    challenge.ChangeStatus();
}

// Narrowed to qint32 so that it compares directly with BeginTime and EndTime.
qint32 ServerTime() { return qint32(STimingCore->GetServerTick()); }
} // namespace

void TProcessorChallenge::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    // The model belongs to the logics and is only borrowed here; the reward panels fetch the same
    // one, so a change made by this window shows in them at their next update.
    FChallenge = SLogicsCore->Challenge();
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Challenge);
    SetLooks(RESOURCESID_Challenge, u"MC_Challenge"_s);
    FDailyReward = Create<TUIDailyReward>(this, parameters);
    FDailyReward->OnGetBox = [this](qint32 box) {
        CommonReq(TChallengeWish::REQ_TYPE_GER_DAILY_REWARD, {quint32(box)});
    };
    FRankReward = Create<TUIRankReward>(this, parameters);
    FMall = Create<TProcessorPointMall>(this, parameters);
    FFormation = Create<TUIFormation>(this, parameters);
}

// Whoever is in the formation is told to the windows that own it; they have heard of it before this.
void TProcessorChallenge::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    // Any of these answers may change who stands in the formation. The packet is not read here;
    // the formation window just draws itself again.
    for (const quint32 packet : {PACKETID_SC_TacticalDeploymentChangePositonRet,
                                 PACKETID_SC_TacticalDeploymentChangeSkillRet, HostelMove.Answers, HostelHero.Answers})
        FPacketRoutines.Register(packet, [this](TPacket&) { UpdateChallengeFormation(); });
}

// --- Its parts

void TProcessorChallenge::SkinDispatch(const Skin& skin) {
    using T = TProcessorChallenge;
    RowsDispatch(skin);
    FRank = Create<TUIList>(this, skin, u"MC_Info"_s, u"MC_ChangePage"_s);
    FBoss = Create<TUIHero>(this);
    skin.Clip(u"MC_Boss"_s)->AddChild(FBoss);
    skin.Text(u"TF_Time"_s, FTime);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Text(u"TF_Count"_s, FCount);
    skin.Text(u"TF_Rank"_s, FOwnRank);
    skin.Text(u"TF_Hurt"_s, FHurt);
    skin.Text(u"TF_Coin"_s, FCoin);
    skin.Text(u"TF_Gold"_s, FGold);
    skin.Text(u"TF_Vouchers"_s, FVouchers);
    skin.Text(u"TF_Point"_s, FPoint);
    skin.Part(u"MC_TimeEnd"_s, FTimeEnd);
    skin.Button<&T::ButtonOnAdd>(u"BTN_Add"_s, FAdd);
    // Leaving the button and leaving a hero's place share HelpOnOut, which takes the hint away.
    FAdd->On<&T::AddOnOver>(Pointer::RollOver, this);
    FAdd->On<&T::HelpOnOut>(Pointer::RollOut, this);
    skin.Button<&T::ButtonOnFight>(u"BTN_Fight"_s, FFight);
    skin.Button<&T::ButtonOnDailyReward>(u"BTN_DailyReward"_s);
    skin.Button<&T::ButtonOnRankReward>(u"BTN_RankReward"_s);
    skin.Button<&T::ButtonOnShop>(u"BTN_Shop"_s);
    skin.Button<&T::ButtonOnFormation>(u"BTN_TacticalDeployment"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_70170101);
}

// The panel with the heroes has two states with the same places; one turns its pages in the unfolded one.
void TProcessorChallenge::RowsDispatch(const Skin& skin) {
    using T = TProcessorChallenge;
    skin.Clip(u"MC_In"_s, FIn);
    skin.Clip(u"MC_Out"_s, FOut);
    skin.Button<&T::PlayMovie>(u"MC_In/BTN_Out"_s);
    skin.Button<&T::PlayMovie>(u"MC_Out/BTN_In"_s);
    // Both states hold parts with the same names, so each is searched from its own root.
    const Skin in = skin.In(u"MC_In/MC_Heros"_s), out = skin.In(u"MC_Out/MC_Heros"_s);
    const struct {
        QList<quint32> TChallenge::*Heros;
        QString Head;
        qint32 Count;
    } rows[] = {{&TChallenge::FrontList, u"MC_FrontHead"_s, FRONT_COUNT},
                {&TChallenge::MiddleList, u"MC_MiddleHead"_s, MIDDLE_COUNT},
                {&TChallenge::BackList, u"MC_BackHead"_s, BACK_COUNT}};
    for (int i = 0; i < 3; ++i) {
        TRow& row = FRows[i];
        // A pointer to the member, not to a list: the row follows whatever FChallenge holds after
        // the next answer.
        row.Heros = rows[i].Heros;
        row.Head = rows[i].Head;
        row.Page = Create<TUIPage>(this);
        // The page buttons count from 1 in the skin, while the places below count from 0: the
        // first row has MC_PageLeft1 but begins at MC_FrontHead0.
        row.Page->SetButtons(out.Button(u"MC_PageLeft%1"_s.arg(i + 1)), out.Button(u"MC_PageRight%1"_s.arg(i + 1)));
        // The page size equals the number of places, so a page fills the row exactly.
        row.Page->SetPageSize(rows[i].Count);
        for (const bool folded : {true, false})
            for (qint32 place = 0; place < rows[i].Count; ++place) {
                // HeroOnOver takes this name apart again to find the row and the place, so the two
                // must agree on head plus number. Pictures are appended in the order of the
                // places, which makes the index in In and Out the place itself.
                auto& holder = (folded ? in : out).Part<DisplayContainer>(row.Head + QString::number(place));
                const auto picture = Create<BitmapNode>();
                holder.AddChild(picture);
                (folded ? row.In : row.Out).push_back(picture);
                holder.On<&T::HeroOnOver>(Pointer::Move, this);
                holder.On<&T::HelpOnOut>(Pointer::RollOut, this);
            }
    }
}

void TProcessorChallenge::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    UpdateUI();
}

void TProcessorChallenge::Unmount() {
    TProcessorLobbyPlate::Unmount();
    // The four panels have different classes; the casts give the list one element type. They are
    // unmounted with the window, opened or not, so that none outlives it on the screen.
    for (TProcessorSubWindow* panel :
         {(TProcessorSubWindow*)FDailyReward.Get(), (TProcessorSubWindow*)FRankReward.Get(),
          (TProcessorSubWindow*)FMall.Get(), (TProcessorSubWindow*)FFormation.Get()})
        panel->Unmount();
    FAskWatch.Hide();
}

void TProcessorChallenge::AskServer() {
    // A refusal sends the player back to the main scene, unless he has left the window before the
    // answer came.
    FQuestions.Ask(ChallengeInfo, {}, Bind<&TProcessorChallenge::InfoRet>(this)).Refused([this](quint32) {
        if (Visible()) ButtonOnClose();
    });
}

void TProcessorChallenge::InfoRet(const TChallengeInfo& info) {
    // The model is updated even when the window is hidden; just the drawing waits until it can be
    // seen.
    Fill(*FChallenge, info);
    if (FClip && Visible()) UpdateUI();
}

// --- What it shows

void TProcessorChallenge::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    if (!FClip || !Visible()) return;
    UpdateBitmap();
    UpdateText();
    UpdateTime();
    // FIsIn flips in MovieEnd, so until then it still names the clip that is playing.
    const auto movie = FIsIn ? FIn : FOut;
    if (FIsPlaying && movie->CurrentFrame() == movie->TotalFrames()) MovieEnd();
}

void TProcessorChallenge::UpdateUI() {
    UpdateHeros();
    UpdateBoss();
    UpdateRank();
    UpdateText();
    FDailyReward->UpdateWindow();
    FRankReward->UpdateWindow();
    FMall->UpdateNinjaPointUI();
    FFormation->UpdateWindow();
}

void TProcessorChallenge::UpdateHeros() {
    // An answer that arrives during the movie must not rewind the clips or swap them.
    if (FIsPlaying) return;
    FIn->SetVisible(FIsIn);
    FOut->SetVisible(!FIsIn);
    FIn->GoToAndStop(1);
    FOut->GoToAndStop(1);
}

bool TProcessorChallenge::IsOpenTime() const {
    // The beginning is excluded and the end included: with 100 and 200 the event is open from 101
    // to 200.
    return FChallenge->BeginTime < ServerTime() && ServerTime() <= FChallenge->EndTime;
}

void TProcessorChallenge::UpdateBoss() {
    const auto boss = FindRow<TChallengeMonster>(quint32(FChallenge->CurBoss));
    FName->SetText(boss ? boss->Name : QString());
    FDesc->SetText(boss ? boss->Description : QString());
    // 0 stands for no boss when the table has no row for CurBoss.
    FBoss->SetContext(boss ? quint32(boss->EnemyId) : 0);
    FCount->SetText(u"%1/%2"_s.arg(FChallenge->CurCount).arg(FChallenge->ChallengeMax));
    // More fights can be bought once the last is used up and while the limit leaves some: CurCount
    // 0 with LimitCount 2 enables the button, CurCount 1 does not.
    FAdd.SetEnabled(FChallenge->CurCount == 0 && FChallenge->LimitCount > 0);
    // The two time checks differ at the very end: with EndTime 200, at 200 IsOpenTime still holds
    // but no time is left, so FIsFightTime is false and the button is off.
    FFight.SetEnabled(IsOpenTime() && FIsFightTime && FChallenge->CurCount > 0);
}

void TProcessorChallenge::UpdateTime() {
    const qint32 left = FChallenge->EndTime - ServerTime();
    FTime->SetText(TGameUtil::FomatDayAndTime(left));
    FTimeEnd->SetVisible(!IsOpenTime());
    // Runs with every LogicsPerform, so the boss is redrawn just when the flag turns. The flag
    // starts as false; the first pass with time left sets it and lets UpdateBoss enable the fight.
    if (FIsFightTime == (left > 0)) return;
    FIsFightTime = left > 0;
    UpdateBoss();
}

void TProcessorChallenge::UpdateRank() {
    FOwnRank->SetText(FChallenge->CurRank > 0 ? QString::number(FChallenge->CurRank) : QString(FORMAT_NEVER_IN_RANK));
    FHurt->SetText(FChallenge->CurHurt);
    // The player's harm to the boss travels in Desc, which is why it fills the harm column.
    FRank->Show(FChallenge->RankList, [](const TUIList::Row& row, qsizetype, const auto& player) {
        row.Show(u"TF_Rank"_s, player->Rank);
        row.Show(u"TF_Name"_s, player->UserName);
        row.Show(u"TF_Server"_s, player->ServerID);
        row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(quint32(player->Level)));
        row.Show(u"TF_Power"_s, player->FightPower.ToString());
        row.Show(u"TF_Hurt"_s, player->Desc);
    });
}

// Called from LogicsPerform as well, so money spent or earned elsewhere shows without a message to
// this window.
void TProcessorChallenge::UpdateText() {
    const TCharacter& player = *SLogicsCore->Character();
    FCoin->SetText(player.CreditSilverCoin.ToString());
    FGold->SetText(QString::number(player.CreditGold()));
    FVouchers->SetText(QString::number(player.CreditGiftCertificate()));
    FPoint->SetText(QString::number(FChallenge->Point));
}

// Their pictures come when they have been loaded.
void TProcessorChallenge::UpdateBitmap() {
    for (const TRow& row : FRows) {
        // Set on each pass, since a new answer may bring a list of another length.
        row.Page->SetTotalQuantity(qint32((FChallenge->*row.Heros).size()));
        // In and Out are filled in pairs by RowsDispatch and have the same size, so one index
        // serves both. Both get the picture, and the panel shows the same heroes whichever state
        // it is in.
        for (size_t place = 0; place < row.In.size(); ++place) {
            const auto looks = FindRow<TRoleModel>(HeroAt(row, qsizetype(place)));
            for (BitmapNode* picture : {row.In[place], row.Out[place]})
                TGameUtil::ShowImageByID(TGameUtil::Type_SmallIcon, picture, ModuleID(), looks ? looks->RoleHead : 0);
        }
    }
}

quint32 TProcessorChallenge::HeroAt(const TRow& row, qsizetype place) const {
    // value() gives 0 beyond the end of the list, so a page that is not full needs no check. With
    // First() at 5, place 2 reads entry 7.
    return (FChallenge->*row.Heros).value(row.Page->First() + place);
}

void TProcessorChallenge::HeroOnOver(const Event& event) {
    // CurrentTarget is the holder that the handler was attached to, whose name carries the place:
    // MC_MiddleHead3 leads to the second row and place 3.
    const QString name = dynamic_cast<const DisplayNode&>(*event.CurrentTarget).Name();
    const auto row = std::ranges::find_if(FRows, [&](const TRow& each) { return name.startsWith(each.Head); });
    // The row is used without a check, because the handler is attached solely to holders whose
    // names begin with one of the three heads.
    const auto hero = FindRow<TBaseHero>(HeroAt(*row, name.mid(row->Head.size()).toInt()));
    if (hero) ProcessorOnShowHtmlText(hero->Name + u"<br>"_s + hero->Desc);
}

// --- The panel with the heroes folds and unfolds

void TProcessorChallenge::PlayMovie() {
    // Pressing again while it plays starts the same movie from its first frame, as FIsIn has not
    // changed yet.
    FIsPlaying = true;
    (FIsIn ? FIn : FOut)->GoToAndPlay(1);
}

void TProcessorChallenge::MovieEnd() {
    // Must be cleared before UpdateHeros, which returns at once while a movie plays. FIsIn is
    // flipped before it too, so that the other clip is the one shown.
    FIsPlaying = false;
    FIsIn = !FIsIn;
    UpdateHeros();
}

// --- What the player does

void TProcessorChallenge::ButtonOnFight() {
    // The wish is sent from the callback, not by the press itself.
    FAskWatch.Ask(Parent(), CONST_BATTLE::BattleType_Challenge, [this] { CommonReq(TChallengeWish::REQ_TYPE_FIGHT); });
}

void TProcessorChallenge::ButtonOnAdd() {
    // The price is the one last told by the server; the answer to the purchase brings the next.
    Pay({.Cost = FChallenge->CurPrice}, [this] { CommonReq(TChallengeWish::REQ_TYPE_BUY_FIGHT_COUNT); });
}

void TProcessorChallenge::AddOnOver() {
    ProcessorOnShowHtmlText(
        TUtilityString::Format(STRING_COPYCLASSROOM::FORMAT_BuyCountWithoutMoreVip, FChallenge->LimitCount) + u" ,"_s +
        TUtilityString::Format(FORMAT_BAR_TEXT2, FChallenge->CurPrice));
}

void TProcessorChallenge::ButtonOnShop() {
    // Points are held at 0 or above before the cast, since -1 as a quint32 would become a huge
    // balance.
    TPointMallGoods goods{.Title = STRING_CHALLENGE::TITLE_Mall,
                          .Points = STRING_CHALLENGE::STRING_Points,
                          .Offers = {},
                          .OnQueryPoints = [this] { return quint32(std::max(0, FChallenge->Point)); },
                          .OnMallBuy =
                              [this](quint32 offer, quint32 count) {
                                  // The order matters: the offer first, then how many.
                                  CommonReq(TChallengeWish::REQ_TYPE_EXCHANGE_ITEM, {offer, count});
                              }};
    auto rows = AllRows<TChallengeMall>();
    // Stable, so offers of the same page keep the order of the table.
    std::ranges::stable_sort(rows, {}, &TChallengeMall::Page);
    for (const TChallengeMall* row : rows)
        goods.Offers += TPointMallGoods::TOffer{quint32(row->Identifier()), quint32(row->Itemid), quint32(row->Amount),
                                                quint32(row->Integration)};
    FMall->Open(goods);
}

// --- Wishes

void TProcessorChallenge::CommonReq(quint32 type, const QList<quint32>& values) {
    // Fights, purchases, exchanges and boxes all pass through here and are answered in CommonRet;
    // Text stays empty for each of them.
    FQuestions.Once(ChallengeCommon, {type, values, {}}, Bind<&TProcessorChallenge::CommonRet>(this));
}

void TProcessorChallenge::CommonRet(const TChallengeReply& reply) {
    switch (reply.Type) {
    case TChallengeWish::REQ_TYPE_FIGHT:
        // Leaves without the redraw below: FightRet changes no value of the model itself.
        return FightRet(reply.Refused);
    case TChallengeWish::REQ_TYPE_BUY_FIGHT_COUNT:
        FChallenge->ChallengeMax = qint32(reply.ChallengeMax);
        FChallenge->CurCount = qint32(reply.CurCount);
        FChallenge->LimitCount = qint32(reply.LimitCount);
        FChallenge->CurPrice = qint32(reply.CurPrice);
        break;
    case TChallengeWish::REQ_TYPE_EXCHANGE_ITEM:
        // The server sends the new total, not the difference, so it is assigned.
        FChallenge->Point = qint32(reply.Point);
        EffectGenerateText(FORMAT_EXCHANGE);
        break;
    case TChallengeWish::REQ_TYPE_GER_DAILY_REWARD: {
        FChallenge->Point = qint32(reply.Point);
        // The reply names the box but not its new status; the model is told by id and the box list
        // is redrawn below.
        FChallenge->ChangeRewardById(qint32(reply.Identify));
        QString text = FORMAT_GET_SUCCESSED;
        for (const TFixedAward& reward : reply.Rewards) text += Rewards::Text(reward) + u'\n';
        EffectGenerateText(text);
        break;
    }
    default:
        // For an unknown type the reply carries no further values, so there is nothing to store or
        // draw.
        return;
    }
    // Redraws the panels too, so the mall's points and the boxes follow the new values.
    if (FClip) UpdateUI();
}

void TProcessorChallenge::FightRet(const QList<quint32>& refused) {
    // An empty list means that the server accepts the formation; otherwise it names the heroes
    // that stand in the way.
    if (refused.isEmpty()) {
        BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_Challenge)});
        return AskServer(); // for when he comes back
    }
    QStringList names;
    // Heroes without a row in the table are left out of the text; two that are found are joined as
    // "A, B".
    for (const quint32 hero : refused)
        if (const auto row = FindRow<TBaseHero>(hero)) names += row->Name;
    EffectGenerateText(TUtilityString::Format(STRING_CHALLENGE::STRING_005, names.join(u", "_s)));
}
