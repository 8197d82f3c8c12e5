/*
 * Shows one ranking at a time and starts sparring fights from its rows. Switching a tab leads to
 * AskServer, which asks for that tab's ranking; ShowRank then fills the list and keeps the count
 * of today's fights. Fight takes its price from that count, and the answer to a fight renews it.
 */
#include "Processors/Game/Lobby/Social/Rank/TProcessorRank.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_RANK.h"
#include "Utilities/HeroFace.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_RANK;

namespace {
constexpr quint32 RESOURCEID_RANK = 0x070000A6;
constexpr qint32 TAB_Level = 0;
constexpr qint32 RANK_Last = 500; // further down a place doesn't count
} // namespace

void TProcessorRank::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCEID_RANK, u"MC_Rank"_s);
}

void TProcessorRank::SkinDispatch(const Skin& skin) {
    FTab = Create<TUITab>(this);
    for (int i = 0; i < CAPACITY_MC_Tabs; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
        skin.Clip(u"wheel%1"_s.arg(i), FWheels[i]);
    }
    // FPlayers is made further down, so no tab may be switched before this method has got that
    // far.
    FTab->OnSwitch = [this](qint32) {
        FPlayers->ToTop();
        AskServer();
    };
    FPlayers = Create<TUIList>(this, skin, u"MC_INFO"_s, u"MC_ChangePage"_s);
    skin.Text(u"TF_Rank"_s, FOwnRank);
    skin.Button<&TProcessorRank::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_70170115);
}

void TProcessorRank::AskServer() {
    // Just the wheel of the chosen tab turns.
    for (int i = 0; i < CAPACITY_MC_Tabs; ++i)
        if (i == FTab->TabIndex()) FWheels[i]->Play();
        else FWheels[i]->Stop();
    // The server counts the rankings from 1: tab 0 asks for 1, tab 4 for 5.
    FQuestions.Ask(CrossRanks, FTab->TabIndex() + 1, [this](const TCrossRanks& ranks) { ShowRank(ranks); });
}

void TProcessorRank::ShowRank(const TCrossRanks& ranks) {
    FQiecuoTms = ranks.QiecuoTms;
    // Place 500 is still shown as a number; 501 becomes the text for what lies beyond 500.
    FOwnRank->SetText(ranks.OwnRank > RANK_Last ? FORMAT_Beyond.Arg(RANK_Last) : QString::number(ranks.OwnRank));
    const bool byLevel = FTab->TabIndex() == TAB_Level;
    FPlayers->Show(ranks.Players, [=, this](const TUIList::Row& row, qsizetype, const UserRankInfo& player) {
        // The buttons keep a copy, since they are pressed long after the answer has been dealt
        // with.
        const TCrossPlayer who{player.agent, player.serverid, player.uid};
        row.Show(u"TF_Rank"_s, player.rank);
        row.Show(u"TF_Name"_s, player.name);
        HeroFace::Show(row.Part<DisplayContainer>(u"MC_Face"_s), quint32(player.heroId));
        row.Show(u"TF_Server"_s, STRING_RANK::FORMAT_Server.Arg(player.serverid));
        // A level fits into Low; the other rankings need both halves of the value.
        row.Show(u"TF_Value"_s, byLevel ? THero::GetOnlyLevelStrByLevel(player.Low) : QString::number(player.Value()));
        const TCharacter& own = *SLogicsCore->Character();
        // Names can repeat between servers, so a row is his own only if both name and server
        // match. His own row gets neither button.
        const bool other = player.name != own.NickName || player.serverid != qint32(own.ServerId);
        row.Button(u"BTN_Show"_s, other, [who] { SNetworkCore->PacketSend(PACKETID_CS_CrossUser_Req, who); });
        row.Button(u"BTN_Qiecuo"_s, other, [this, who] { Fight(who); });
    });
}

void TProcessorRank::Fight(const TCrossPlayer& player) {
    // While an answer to a fight is awaited, a further press must not lead to a second payment.
    if (FQuestions.Waits(CrossFight)) return;
    const auto costs = ConfigValueOrNone(RANK_SparringCosts).AsList(); // of each fight of a day
    // The count is the index of the next price. With the prices 10, 20 and 30 and two fights
    // behind him, the third costs 30; after it the count is 3 and he is turned away. An empty list
    // allows no fight.
    if (FQiecuoTms < 0 || FQiecuoTms >= costs.size()) return EffectGenerateText(STRING_NoMoreToday);
    const quint32 cost = costs[FQiecuoTms].ToUInt();
    const QString question = TUtilityString::Format(ConsumeFrameCopy(RANK_Sparring).DescribeString(), cost);
    Pay({.Cost = qint32(cost), .Text = question}, [this, player] {
        FQuestions.Once(CrossFight, player, [this](const TCrossFight& fight) {
            // The server's count replaces the old one, so the next fight gets its right price
            // without the ranking being loaded again.
            FQiecuoTms = fight.QiecuoTms;
            BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_Qiecuo)});
        });
    });
}
