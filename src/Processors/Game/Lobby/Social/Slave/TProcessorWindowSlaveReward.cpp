/*
 * Shows the four amounts of experience that a disciple brings. Update keeps the disciple and
 * mounts the window, and MountPerform then fills in the name and the amounts from what was kept,
 * so the disciple must be set before Mount.
 */
#include "Processors/Game/Lobby/Social/Slave/TProcessorWindowSlaveReward.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Processors/Game/Lobby/Social/Slave/TProcessorSlave.h"

namespace {
constexpr quint32 ITEM_Experience = 14100025;
constexpr qint32 CAPACITY_Rewards = 4;
} // namespace

void TProcessorWindowSlaveReward::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(TProcessorSlave::RESOURCESID_Swf_Slave, u"MC_SlaveReward"_s);
}

void TProcessorWindowSlaveReward::SkinDispatch(const Skin& skin) {
    FRewards = MakeShowItems(skin.Clip(u"MC_ShowItems"_s), CAPACITY_Rewards);
    skin.Text(u"TF_Name"_s, FName);
    skin.Button<&TProcessorWindowSlaveReward::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorWindowSlaveReward::Update(const TDisciple& disciple) {
    FDisciple = disciple;
    Mount();
}

void TProcessorWindowSlaveReward::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    FName->SetText(FDisciple.DiscipleName);
    const auto gain = FindRow<TSlaveGainExp>(FDisciple.DiscipleLevel);
    // A level without a row still shows what has been added up, with 0 for the other three.
    QList<quint32> amounts{FDisciple.AddUpExp, 0, 0, 0};
    if (gain) amounts = {FDisciple.AddUpExp, gain->Extractable, gain->Pressible, gain->Operation};
    // The same item four times, each with its own amount: both lists must be CAPACITY_Rewards long
    // and in the same order.
    FRewards->UpdateUI(RowItems::Make(QList<quint32>(CAPACITY_Rewards, ITEM_Experience), amounts));
}
