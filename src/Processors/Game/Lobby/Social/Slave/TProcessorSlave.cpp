/*
 * Fits the mentorship window to the contest between servers and adds a ranking, a purchase and a
 * window of rewards. The base does the common work and learns what differs through Kind, Packet
 * and Model. The two added windows are made once in Construct, opened by their buttons and closed
 * along with this one in Unmount.
 */
#include "Processors/Game/Lobby/Social/Slave/TProcessorSlave.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Social/Slave/SlavePackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_Mentorship.h"

using namespace STRING_Mentorship;

void TProcessorSlave::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorMentorship::Construct(parent, parameters);
    // Set after the base's Construct, so that this module and these looks have the last word.
    SetUIModuleID(CONST_MODULES::MODULE_Slave);
    SetLooks(RESOURCESID_Swf_Slave, u"MC_Slave"_s);
    FRank = Create<TProcessorLadderRank>(this, parameters);
    FReward = Create<TProcessorWindowSlaveReward>(this, parameters);
}

TProcessorMentorship::TKind TProcessorSlave::Kind() const {
    return {quint32(CONST_BATTLE::BattleType_CrossSlave), CONST_SYSTEMLANGUAGE::HELPTIPS_Slave, u"MC_SlavePlayer"_s,
            false};
}

quint32 TProcessorSlave::Packet(quint32 mentorship) const { return SlavePacket(mentorship); }

void TProcessorSlave::SkinDispatch(const Skin& skin) {
    TProcessorMentorship::SkinDispatch(skin);
    const Skin main = skin.In(u"MC_Main"_s);
    main.Button<&TProcessorSlave::ButtonOnRank>(u"Btn_Rank"_s);
    main.Button<&TProcessorSlave::ButtonOnBuy>(u"Btn_Buy"_s);
    // The cards share one handler, which finds the disciple by the button that was pressed.
    for (int i = 0; i < TMentorship::CAPACITY_Disciples; ++i)
        main.In(u"MC_Disciple"_s, i).Button<&TProcessorSlave::ButtonOnReward>(u"Btn_Reward"_s);
}

void TProcessorSlave::Unmount() {
    TProcessorMentorship::Unmount();
    FRank->Unmount();
    FReward->Unmount();
}

void TProcessorSlave::AskServer() {
    TProcessorMentorship::AskServer();
    // A ranking that is closed isn't asked for, as its answer would open it.
    if (FRank->Visible()) ButtonOnRank(); // it is the day's
}

void TProcessorSlave::ButtonOnRank() {
    FQuestions.Ask(SlaveRank, TSlaveRanks::RANK_Today, [this](const TSlaveRanks& ranks) {
        TLadderRanking ranking{.Title = TITLE_Ranking, .Value = STRING_Caught};
        for (const TSlaveRank& rank : ranks.Ranks)
            ranking.Places += {rank.Rank, rank.UserName, rank.Server, QString::number(rank.Count)};
        // The answer can come after the window was closed; the ranking must not appear without it.
        if (Visible()) FRank->Open(ranking);
    });
}

void TProcessorSlave::ButtonOnBuy() {
    // Read once, so that the question names the very sum that is paid.
    const quint32 cost = Configured(CONST_CONFIGVALUE::Slave_ArrestCost);
    Pay({.Cost = qint32(cost), .Text = FORMAT_AskArrest.Arg(cost)}, [this] {
        FQuestions.Once(SlaveBuy, {}, [this] {
            EffectGenerateText(STRING_BASEACTIVITY::FORMAT_BUY_SUCCESSED);
            // The answer to the purchase hands over no data, so the base data are asked for to
            // bring the window up to date.
            SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_Slave_LoadBaseDataReq, 0u);
        });
    });
}
