/*
 * Fills the window of the ranked couples and lets the player take the reward for his place.
 * AskServer asks for the list, RanksCame keeps it, SetPage picks a page, and UpdateUI draws from
 * FRanks and the homeland model's SelfHome. Whether the reward is taken comes with SelfHome and
 * not with the ranking, so UpdateUI also runs when that model reports a change. RewardCame marks
 * the reward as taken and names the gifts.
 */
#include "Processors/Game/Lobby/Social/MarryRank/TProcessorMarryRank.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Processors/Game/Lobby/Social/Homeland/THomelandModel.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_MARRYRANK.h"

using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_MARRYRANK;

namespace {
constexpr quint32 RESOURCEID_Module = 0xF1000004;

// The experience is one partner's and the ring the couple's, so the two can show different levels.
// An experience without a level gives an empty text.
QString RingLevel(const TMarryRank& couple, qint32 experience) {
    const auto ring = THomelandModel::RingLevel(couple.Ring, experience);
    return ring ? QString::number(ring->BuildLevel) : QString();
}
// RankGift is JSON text, a list of objects with code and amount; ShowRewards and RewardCame both
// read it through here.
Value::Items GiftsOf(const TMarryRankgift& band) { return Value::FromJsonOrNone(band.RankGift).AsList(); }
} // namespace

void TProcessorMarryRank::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_MarryRank);
    SetLooks(RESOURCEID_Module, u"MC_MarryRank"_s);
    SHomelandModel->UpdateUI.Hear<&TProcessorMarryRank::UpdateUI>(this); // has he taken his reward?
}

void TProcessorMarryRank::SkinDispatch(const Skin& skin) {
    using T = TProcessorMarryRank;
    for (int i = 0; i < COUNT_Exhibit; ++i) {
        const QString name = u"MC_ExhibitList_%1"_s.arg(i);
        FExhibits[i] = {skin.Clip(name), skin.Text(name + u"/Text_Host"_s), skin.Text(name + u"/Text_Hostess"_s)};
    }
    for (int i = 0; i < COUNT_Page; ++i) FRows[i] = MakeRow(skin, u"MC_RankList_%1"_s.arg(i));
    FMyRank = MakeRow(skin, u"MC_MyRank"_s);
    skin.Part(u"MC_NoRank"_s, FNoRank);
    skin.Clip(u"MC_Rewards"_s, FRewards);
    FRewardList = Create<TUIList>(this, skin.In(u"MC_Rewards"_s), u"MC_Reward_"_s, u"MC_Page"_s);
    FRewardList->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FRewardList->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    // The rewards come from a table and not from the server's answer, so they are filled here and
    // UpdateUI leaves them alone.
    ShowRewards();
    skin.Text(u"TF_Page"_s, FPageText);
    skin.Button<&T::ButtonOnPageLeft>(u"MC_PageLeft"_s, FPageLeft);
    skin.Button<&T::ButtonOnPageRight>(u"MC_PageRight"_s, FPageRight);
    skin.Button<&T::ButtonOnReceive>(u"BTN_Receive"_s, FReceive);
    skin.Button<&T::ButtonOnRewards>(u"BTN_Rewards"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), HELPTIPS_70170112);
    UpdateUI();
}

TProcessorMarryRank::TRow TProcessorMarryRank::MakeRow(const Skin& skin, const QString& name) {
    const Skin row = skin.In(name);
    TRow made{skin.Clip(name),
              row.Text(u"Text_Rank"_s),
              row.Text(u"Text_Host"_s),
              row.Text(u"Text_Hostess"_s),
              row.Text(u"Text_Host_Ring"_s),
              row.Text(u"Text_Hostess_Ring"_s),
              row.Text(u"Text_MarryName"_s),
              row.Text(u"Text_MarryLevel"_s),
              {}};
    // A row whose skin lacks this text keeps a null Server, and Show tells the two layouts apart
    // by that.
    if (row.Has(u"Text_Server"_s)) row.Text(u"Text_Server"_s, made.Server);
    return made;
}

void TProcessorMarryRank::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FRewards->SetVisible(false);
}

void TProcessorMarryRank::AskServer() {
    FQuestions.Ask(MarryRanking, {}, [this](const TMarryRanks& ranks) { RanksCame(ranks); });
    // Asked for only while it isn't known; until it comes, UpdateUI keeps the receive button off.
    if (!SHomelandModel->SelfHome) THomelandModel::PerformPacket_CS_InfoReq();
}

// How many pages there are is settled by the first answer.
void TProcessorMarryRank::RanksCame(const TMarryRanks& ranks) {
    FRanks = ranks;
    if (FMaxPage < 0) {
        // Rounds up: 13 couples on pages of 6 give (13 + 5) / 6 = 3 pages, and an empty list gives
        // 0.
        FMaxPage = qint32(FRanks.MarryRanks.size() + COUNT_Page - 1) / COUNT_Page;
        FPage = 1;
    }
    SetPage(FPage);
}

void TProcessorMarryRank::SetPage(qint32 page) {
    // The upper bound is applied last, so with no pages FPage becomes 0, which UpdateUI takes as
    // nothing to show. With 3 pages, 0 becomes 1 and 4 becomes 3.
    FPage = std::min(std::max(page, 1), FMaxPage);
    FPageText->SetText(u"%1/%2"_s.arg(FPage).arg(FMaxPage));
    UpdateUI();
}

void TProcessorMarryRank::UpdateUI() {
    if (!FClip) return;
    const QList<TMarryRank>& couples = FRanks.MarryRanks;
    for (qsizetype i = 0; i < COUNT_Exhibit; ++i) {
        FExhibits[i].Clip->SetVisible(i < couples.size());
        if (i >= couples.size()) continue;
        FExhibits[i].Host->SetText(couples[i].Host);
        FExhibits[i].Hostess->SetText(couples[i].Hostess);
    }
    // Page 2 begins at index 6. A page of 0 or -1 would give a negative start, which is raised to
    // 0.
    const qsizetype first = std::max(0, (FPage - 1) * COUNT_Page);
    for (qsizetype i = 0; i < COUNT_Page; ++i) {
        const bool shown = FPage > 0 && first + i < couples.size();
        FRows[i].Clip->SetVisible(shown);
        if (shown) Show(FRows[i], couples[first + i]);
    }
    FPageLeft.SetEnabled(FPage > 1);
    FPageRight.SetEnabled(FPage < FMaxPage);

    // MyRank counts from 1 and serves as a place in the list, so it is held against the list's
    // length before couples[MyRank - 1] is read.
    const bool ranked = FRanks.MyRank > 0 && FRanks.MyRank <= couples.size();
    FMyRank.Clip->SetVisible(ranked);
    FNoRank->SetVisible(!ranked);
    if (ranked) Show(FMyRank, couples[FRanks.MyRank - 1]);
    // A rank beyond the end of the list has no row to show but still allows the reward, so this
    // asks for MyRank > 0 and not for ranked.
    FReceive.SetEnabled(FRanks.MyRank > 0 && SHomelandModel->SelfHome && SHomelandModel->SelfHome->Receive == 0);
}

void TProcessorMarryRank::Show(const TRow& row, const TMarryRank& couple) {
    const auto level = THomelandModel::getMarryVOByExp(couple.Charm);
    row.Rank->SetText(QString::number(couple.Rank));
    row.Host->SetText(couple.Host);
    row.Hostess->SetText(couple.Hostess);
    row.HostRing->SetText(RingLevel(couple, couple.HostRingExp));
    row.HostessRing->SetText(RingLevel(couple, couple.HostessRingExp));
    if (row.Server) { // in the list
        row.MarryName->SetText(level ? FORMAT_Class.Arg(level->Name, level->Stars) : QString());
        row.MarryLevel->SetText(TUtilityString::Format(MarryRank_Charm, couple.Charm));
        row.Server->SetText(FORMAT_Server.Arg(couple.Server));
    } else {
        row.MarryName->SetText(level ? level->Name : QString());
        row.MarryLevel->SetText(level ? FORMAT_Stars.Arg(level->Stars) : QString());
    }
}

void TProcessorMarryRank::ShowRewards() {
    FRewardList->Show(AllRows<TMarryRankgift>(), [](const TUIList::Row& row, qsizetype, const TMarryRankgift* band) {
        QList<quint32> codes, amounts;
        for (const Value& gift : GiftsOf(*band)) {
            codes += gift[u"code"].ToUInt();
            amounts += gift[u"amount"].ToUInt();
        }
        row.Show(u"TF_Rank"_s, band->Rankmin == band->Rankmax ? FORMAT_Place.Arg(band->Rankmin)
                                                              : FORMAT_Places.Arg(band->Rankmin, band->Rankmax));
        row.Items(u"MC_Items"_s, RowItems::Make(codes, amounts));
    });
}

void TProcessorMarryRank::ButtonOnReceive() {
    FQuestions.Ask(MarryReward, {}, [this] { RewardCame(); }).Rests(FReceive);
}

void TProcessorMarryRank::RewardCame() {
    // Set here so that UpdateUI turns the button off without asking for the home again.
    if (SHomelandModel->SelfHome) SHomelandModel->SelfHome->Receive = 1;
    UpdateUI();
    const auto bands = AllRows<TMarryRankgift>();
    const auto band = std::ranges::find_if(bands, [&](const TMarryRankgift* each) {
        return each->Rankmin <= FRanks.MyRank && FRanks.MyRank <= each->Rankmax;
    });
    // Both ends belong to a band; a place in none of them ends here without a message.
    if (band == bands.end()) return;
    QString text;
    for (const Value& gift : GiftsOf(**band))
        if (const auto article = FindRow<TArticle>(gift[u"code"].ToUInt()))
            text += TUtilityString::Format(CONST_SYSTEMLANGUAGE::BACKPACK_FORMAT_02, article->Name, gift[u"amount"]);
    // The text may hold a backslash and an n as two characters, which become a real line break
    // here.
    EffectGenerateText(text.replace(u"\\n"_s, u"\n"_s));
}
