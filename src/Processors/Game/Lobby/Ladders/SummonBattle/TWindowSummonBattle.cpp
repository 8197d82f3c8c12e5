/*
 * Shows a single field in a window and lets the player take it or give it up. SetDate keeps a copy
 * of the field and mounts the window, and MountPerform writes the texts from that copy, so news on
 * the board shows here only after another SetDate. Just the time held goes on by itself, through
 * UpdateTime. The decisions are left to the board, which sets the three functions.
 */
#include "Processors/Game/Lobby/Ladders/SummonBattle/TWindowSummonBattle.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/THero.h"
#include "Resources/Strings/STRING_SUMMONBATTLE.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_SUMMONBATTLE;

void TWindowSummonBattle::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_SummonBattle, u"MC_SummonField"_s);
}

void TWindowSummonBattle::SkinDispatch(const Skin& skin) {
    FHolder = Create<TUIHero>(this);
    skin.Clip(u"MC_Holder"_s)->AddChild(FHolder);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Server"_s, FServer);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Power"_s, FPower);
    skin.Text(u"TF_Time"_s, FTime);
    skin.Text(u"TF_Gain"_s, FGain);
    skin.Text(u"TF_Allies"_s, FAllies);
    skin.Button<&TWindowSummonBattle::ButtonOnOccupy>(u"BTN_Occupy"_s, FOccupy);
    skin.Button<&TWindowSummonBattle::ProcessorClose>(u"BTN_Close"_s);
}

void TWindowSummonBattle::SetDate(const TSummonBattleData& data, qint32 page, qint32 field) {
    FData = data;
    FPage = page;
    FField = field;
    // Comes last, because MountPerform reads the three members above.
    Mount();
}

void TWindowSummonBattle::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    const bool held = FData.Holder != 0;
    const auto told = [held](const QString& text) { return held ? text : QString(STRING_None); };
    FHolder->SetContext(FData.HeroId);
    FName->SetText(held ? FData.PlayerNick : QString(STRING_Free));
    FServer->SetText(told(FData.ServerName));
    FLevel->SetText(told(THero::GetOnlyLevelStrByLevel(FData.PlayerLevel)));
    FPower->SetText(told(QString::number(FData.FightPower)));
    FOccupy.SetCaption(FData.IsMine ? STRING_Finish : held ? STRING_Attack : STRING_Occupy);

    // Once the field is his, the player is one of the allies himself, and who held it is none any more.
    const auto agent = qint32(SParametersCore->AgentID());
    const qint32 there = OncalcAgentNumFunc ? OncalcAgentNumFunc(agent) : 0;
    // A list of just this field gives 1 if an ally holds it, else 0. With three allied fields on
    // the page, taking a stranger's makes 3 + 1 - 0 = 4, and taking an ally's leaves 3 + 1 - 1 =
    // 3.
    const qint32 allies = FData.IsMine ? there : there + 1 - Gain.Allies({FData}, agent);
    // QString::number writes a decimal point, the window a comma: 5.5 becomes 5,5.
    FGain->SetText(FORMAT_Gain.Arg(QString::number(Gain.PerMinute(FPage, allies)).replace(u'.', u',')));
    FAllies->SetText(FORMAT_Allies.Arg(allies, Gain.Rate(allies)));
    UpdateTime();
}

void TWindowSummonBattle::UpdateTime() {
    // The board calls this on each frame, even before the window has a skin and FTime a text
    // field.
    if (!FClip || !Visible()) return;
    const quint32 now = STimingCore->GetServerTick();
    // The subtraction has no sign and would wrap round if Since lay ahead of the clock. With now
    // at 100 and Since at 103, the minimum makes it 0.
    FTime->SetText(FData.Holder != 0 ? TGameUtil::fomatTime_NoDay(now - std::min(now, FData.Since))
                                     : QString(STRING_None));
}

void TWindowSummonBattle::ButtonOnOccupy() {
    // His own field isn't given up at once: the board asks for a confirmation first.
    if (FData.IsMine && OnOpenInforWindon) OnOpenInforWindon();
    if (!FData.IsMine && OnClickFun) OnClickFun(FPage, FField, qint32(FData.Holder));
}
