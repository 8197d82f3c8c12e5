/*
 * Runs the window in which a player takes disciples and draws experience from their work, or, as a
 * disciple, tries to get free of his master. Orders to the server go through Command, some of them
 * after a payment, and the clicks themselves change nothing in the model. The PacketPerform_
 * methods write the answers into the TMentorship that Model returns, and UpdateUI draws from it.
 * Cards and disciples, like choice buttons and message rows, are matched by position alone, so
 * their orders must agree. LogicsPerform keeps the waiting times running in between.
 */
#include "Processors/Game/Lobby/Social/Mentorship/TProcessorMentorship.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_Mentorship.h"
#include "Utilities/HeroFace.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_MENTORSHIP;
using namespace CONST_NETWORK;
using namespace STRING_Mentorship;

namespace {
constexpr quint32 RESOURCESID_Swf_Mentorship = 0x07000000 + CONST_MODULES::MODULE_Mentorship;
constexpr double HEIGHT_List = 370;

// "2/3"; no limit: "2".
QString OfToday(quint32 count, quint32 limit, quint32 bought = 0) {
    // limit is the key of a configured value, not the number itself. With 3 configured and 1
    // bought, a count of 2 gives "2/4"; a configured 0 drops the limit, and what was bought with
    // it.
    const QString text = QString::number(count);
    return Configured(limit) == 0 ? text : text + u'/' + QString::number(Configured(limit) + bought);
}

quint32 Bleeding(bool all) { // what it costs to have more of a disciple
    // Squeezing costs what the first row says and drawing all what the last row says, so the order
    // of the rows matters. An empty table gives 0.
    const auto rows = AllRows<TSlaveBleed>();
    return rows.empty() ? 0 : (all ? *rows.rbegin() : *rows.begin())->Cost;
}
} // namespace

void TProcessorMentorship::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SLobbyNews->Level.Hear<&TProcessorMentorship::UpdateUI>(this);
    SetUIModuleID(CONST_MODULES::MODULE_Mentorship);
    SetLooks(RESOURCESID_Swf_Mentorship, u"MC_Mentorship"_s);
}

// A reference to the object that SLogicsCore holds, so what the packet handlers write here is seen
// by others who read it there.
TMentorship& TProcessorMentorship::Model() { return *SLogicsCore->Mentorship(); }
// The battle, the help and the look of a player's row are gathered here, and the other methods ask
// Kind for them. GuildHelps isn't given, so it takes its default.
TProcessorMentorship::TKind TProcessorMentorship::Kind() const {
    return {quint32(CONST_BATTLE::BattleType_Slave), CONST_SYSTEMLANGUAGE::HELPTIPS_Mentorship,
            u"MC_MentorshipPlayer"_s};
}
void TProcessorMentorship::StartBattle() { BattleStart({.BattleType = Kind().BattleType}); }

void TProcessorMentorship::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorMentorship;
    FPacketRoutines.Register<&T::PacketPerform_LoadBaseData>(Packet(PACKETID_SC_Mentorship_LoadBaseDataRet), this);
    FPacketRoutines.Register<&T::PacketPerform_InteractionLog>(Packet(PACKETID_SC_Mentorship_InteractionLogRet), this);
    FPacketRoutines.Register<&T::PacketPerform_ArrestDisciple>(Packet(PACKETID_SC_Mentorship_ArrestDiscipleRet), this);
    FPacketRoutines.Register<&T::PacketPerform_Intercation>(Packet(PACKETID_SC_Mentorship_IntercationRet), this);
    FPacketRoutines.Register<&T::PacketPerform_Rescue>(Packet(PACKETID_SC_Mentorship_RescueRet), this);
    FPacketRoutines.Register<&T::PacketPerform_GetExp>(Packet(PACKETID_SC_Mentorship_GetExpRet), this);
    FPacketRoutines.Register<&T::PacketPerform_Release>(Packet(PACKETID_SC_Mentorship_ReleaseRet), this);
    FPacketRoutines.Register<&T::PacketPerform_Redeem>(Packet(PACKETID_SC_Mentorship_RedeemRet), this);
    FPacketRoutines.Register<&T::PacketPerform_Command>(Packet(PACKETID_SC_Mentorship_CommandRet), this);
    FPacketRoutines.Register<&T::PacketPerform_Resist>(Packet(PACKETID_SC_Mentorship_ResistRet), this);
    FPacketRoutines.Register<&T::PacketPerform_SOS>(Packet(PACKETID_SC_Mentorship_SOSRet), this);
}

// --- Its views

void TProcessorMentorship::SkinDispatch(const Skin& skin) {
    using T = TProcessorMentorship;
    // Indexed by TView, so the names must stand in the order of its values.
    constexpr Text views[] = {u"MC_Main", u"MC_Arrest", u"MC_Interaction", u"MC_Rescue"};
    for (int i = 0; i < VIEW_Count; ++i) {
        skin.Part(views[i], FViews[i]);
        if (i == VIEW_Main) continue;
        const Skin view = skin.In(views[i]);
        view.Button<&T::BackToMain>(u"Btn_Close"_s);
        // Only the arrest and rescue views get a list of players, so OpenPlayers may be called
        // only for those two.
        if (i != VIEW_Interaction)
            FLists[i] = Create<TUIList>(this, view.Clip(u"mc_list"_s), Kind().PlayerLooks, HEIGHT_List);
    }
    const Skin choices = skin.In(views[VIEW_Interaction]);
    // Button i stands for row i of TSlaveMessage: OpenInteraction labels it so and ButtonOnChoose
    // reads it so.
    for (int i = 0; i < CAPACITY_Interactions; ++i)
        choices.Button<&T::ButtonOnChoose>(u"Btn_Choice%1"_s.arg(i), FChoices[i]);

    const Skin main = skin.In(views[VIEW_Main]);
    main.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(main.Button(u"Btn_Help"_s).Get(), Kind().HelpTips);
    main.Text(u"TF_Standing"_s, FStanding);
    main.Text(u"TF_Today"_s, FToday);
    main.Text(u"TF_Log"_s, FLogText);
    main.Button<&T::ButtonOnMaster>(u"Btn_Master"_s, FWatchMaster);
    main.Button<&T::ButtonOnTalk>(u"Btn_Talk"_s, FTalk);
    main.Button<&T::ButtonOnArrest>(u"Btn_Arrest"_s, FArrest);
    main.Button<&T::ButtonOnRescue>(u"Btn_Rescue"_s);
    main.Button<&T::ButtonOnSOS>(u"Btn_SOS"_s, FSOS);
    main.Button<&T::ButtonOnResist>(u"Btn_Resist"_s, FResist);
    main.Button<&T::ButtonOnRedeem>(u"Btn_Redeem"_s, FRedeem);
    // Card i shows disciple i; DiscipleOf counts on this to get from a button to its disciple.
    FCards.resize(TMentorship::CAPACITY_Disciples);
    for (int i = 0; i < TMentorship::CAPACITY_Disciples; ++i) {
        TCard& card = FCards[size_t(i)];
        main.Part(u"MC_Disciple%1"_s.arg(i), card.Clip);
        const Skin part = main.In(u"MC_Disciple"_s, i);
        part.Part(u"MC_Face"_s, card.Face);
        part.Text(u"TF_Name"_s, card.Name);
        part.Text(u"TF_Level"_s, card.Level);
        part.Text(u"TF_Exp"_s, card.Exp);
        part.Text(u"TF_Work"_s, card.Work);
        part.Button<&T::ButtonOnWatch>(u"Btn_Watch"_s);
        part.Button<&T::ButtonOnDraw>(u"Btn_Draw"_s, card.Draw);
        part.Button<&T::ButtonOnSqueeze>(u"Btn_Squeeze"_s);
        part.Button<&T::ButtonOnDrawAll>(u"Btn_DrawAll"_s);
        part.Button<&T::ButtonOnInteraction>(u"Btn_Interaction"_s, card.Interaction);
        part.Button<&T::ButtonOnRelease>(u"Btn_Release"_s);
    }
}

void TProcessorMentorship::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    BackToMain();
    UpdateLog();
}

void TProcessorMentorship::AskServer() { SNetworkCore->PacketSend(Packet(PACKETID_CS_Mentorship_LoadBaseDataReq), 0u); }

void TProcessorMentorship::ShowView(TView view) {
    for (int i = 0; i < VIEW_Count; ++i) FViews[i]->SetVisible(i == view);
}

void TProcessorMentorship::BackToMain() {
    ShowView(VIEW_Main);
    UpdateUI();
}

void TProcessorMentorship::UpdateUI() {
    // Packets and the level news can call this before there is a skin to draw on.
    if (!FClip) return;
    const TMentorship& model = Model();
    const bool disciple = model.Identity == IDENTITY_Disciple;
    FStanding->SetText(disciple ? FORMAT_Disciple.Arg(model.MasterName, THero::GetLevelStrByLevel(model.MasterLevel))
                       : model.Identity == IDENTITY_Master ? FORMAT_Master.Arg(model.DiscipleList.size())
                                                           : QString(STRING_IsFree));
    // Arrests alone can be bought on top of the limit, so only they pass a third count.
    FToday->SetText(FORMAT_Today.Arg(OfToday(model.TodayArrestCount, Slave_ArrestCount, model.BoughtArrestCount),
                                     OfToday(model.TodayRescueCount, Slave_RescueCount),
                                     OfToday(model.TodayInteractionCount, Slave_InteractionCount),
                                     OfToday(model.TodaySOSCount, Slave_SOSCount),
                                     OfToday(model.TodayResistCount, Slave_ResistCount), model.TodayGetExp));
    // These five act on a master or against him, so they show for a disciple only. Arresting is
    // for the free and for masters.
    for (const TUIButton* button : {&FWatchMaster, &FTalk, &FSOS, &FResist, &FRedeem}) (*button)->SetVisible(disciple);
    FArrest->SetVisible(!disciple);
    for (qsizetype i = 0; i < TMentorship::CAPACITY_Disciples; ++i) {
        const TCard& card = FCards[size_t(i)];
        card.Clip->SetVisible(i < model.DiscipleList.size());
        if (i >= model.DiscipleList.size()) continue;
        const TDisciple& each = model.DiscipleList[i];
        HeroFace::Show(*card.Face, each.DiscipleHeroID, ModuleID());
        card.Name->SetText(each.DiscipleName);
        card.Level->SetText(THero::GetLevelStrByLevel(each.DiscipleLevel));
        card.Exp->SetText(FORMAT_AddUp.Arg(each.AddUpExp));
    }
    UpdateTimes();
}

void TProcessorMentorship::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    const quint32 now = STimingCore->GetServerTick();
    // Redraws the times once per server tick at most: std::exchange stores now and gives back the
    // former value. While the window is hidden it isn't reached, so the times are brought up to
    // date once it is seen again.
    if (FClip && Visible() && std::exchange(FShownTime, now) != now) UpdateTimes();
}

// How long it is until he can do something again, and how long the disciples have worked.
void TProcessorMentorship::UpdateTimes() {
    const quint32 now = STimingCore->GetServerTick();
    const auto talk = [&](TUIButton button, quint32 rested) {
        // rested is the tick from which the button works again. With rested 1000 and now 970 it is
        // off and shows the time for 30. The subtraction is reached only when now is smaller, so
        // it can't wrap below 0.
        button.SetEnabled(now >= rested);
        button.SetCaption(now >= rested ? QString(STRING_Interact) : TGameUtil::fomatSmallTime(rested - now));
    };
    talk(FTalk, Model().InteractionCDTime);
    // This also runs between two calls of UpdateUI, so it keeps to the list as it is now and to
    // the number of cards.
    for (qsizetype i = 0; i < std::min(Model().DiscipleList.size(), qsizetype(FCards.size())); ++i) {
        TCard& card = FCards[size_t(i)];
        const TDisciple& each = Model().DiscipleList[i];
        talk(card.Interaction, each.InteractionCDTime);
        // With a DrawTime of 5000 and 600 configured, he can draw again from 5600 on.
        card.Draw.SetEnabled(now >= each.DrawTime + Configured(Slave_GetExpCDTime));
        // Work is counted from its start or from the last drawing, whichever is later; if both are
        // 0, no time is shown.
        const quint32 since = std::max(each.StartWorkTime, each.DrawTime);
        card.Work->SetText(since == 0 ? QString() : FORMAT_Work.Arg(TGameUtil::fomatTime(now - std::min(now, since))));
    }
}

void TProcessorMentorship::UpdateLog() {
    if (!FClip) return;
    QString text;
    for (const auto& entry : FLog.Entries) {
        const auto message = FindRow<TSlaveMessage>(entry.Message);
        const auto time = STimingCore->ClientDate(STimingCore->GetClientShowTime(entry.Time));
        text += FORMAT_Log.Arg(TUtilityDate::FormatTime(time), entry.Who, entry.Whom,
                               message ? message->EventName : QString());
    }
    FLogText->SetText(text.isEmpty() ? QString(STRING_NoLog) : text);
}

void TProcessorMentorship::OpenPlayers(TView view, const TList& list) {
    FLists[view]->Show(QList<TMentorshipPlayer>(), [](auto&&...) {}); // those of another purpose
    FListCommand = list.Command;
    ShowView(view);
    const Exchange<quint32, TMentorshipPlayers> players{Packet(list.Asks), Packet(list.Answers)};
    FQuestions.Ask(players, 0u, [=, this](const TMentorshipPlayers& found) {
        // Rescue and SOS share a view. If he opens one and then the other before the first answer
        // is in, that answer carries the old command and is dropped.
        if (FListCommand != list.Command) return;
        FLists[view]->ToTop();
        // The callers pass list as a temporary, and the row buttons outlive this call, so it is
        // captured by copy down to the innermost lambda.
        FLists[view]->Show(found.Players, [=, this](const TUIList::Row& row, qsizetype, const TMentorshipPlayer& each) {
            HeroFace::Show(row.Part<DisplayContainer>(u"MC_Face"_s), each.HeroID, ModuleID());
            row.Show(u"TF_Name"_s, each.Name);
            row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(each.Level));
            row.Show(u"TF_Guild"_s, each.MasterName.isEmpty() ? each.GuildName : FORMAT_Owned.Arg(each.MasterName));
            row.Button(
                u"Btn_Choose"_s, true, [=, this] { Command(list.Command, each.ID0, each.ID1); }, list.Caption);
        });
    });
}

// --- What the player does

void TProcessorMentorship::Command(quint32 command, quint32 id0, quint32 id1, quint32 detail) {
    // Command and detail travel as one byte each, so keep their values within 255. PacketSendOnce
    // goes together with the Answered call in PacketPerform.
    SNetworkCore->PacketSendOnce(Packet(PACKETID_CS_Mentorship_CommandReq),
                                 TMentorshipCommand{quint8(command), quint8(detail), id0, id1});
}

void TProcessorMentorship::PayFor(quint32 command, quint32 question, quint32 cost, const TDisciple& disciple) {
    const QString text = TUtilityString::Format(question, cost);
    // The ids are copied because the payment may be confirmed later: by then a packet can have
    // changed DiscipleList, and the reference would no longer hold.
    const quint32 id0 = disciple.DiscipleID0, id1 = disciple.DiscipleID1;
    Pay({.Cost = qint32(cost), .Text = text}, [=, this] { Command(command, id0, id1); });
}

// Finds the card that contains the clicked button and takes the disciple at the same place. The
// event must come from a button inside a shown card. The pointer reaches into DiscipleList, so use
// it at once and don't keep it past the next packet.
TDisciple* TProcessorMentorship::DiscipleOf(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto card = std::ranges::find_if(FCards, [&](const auto& each) { return each.Clip->Contains(button); });
    return &Model().DiscipleList[card - FCards.begin()];
}

void TProcessorMentorship::ButtonOnArrest() {
    OpenPlayers(VIEW_Arrest, {COMMAND_Arrest, PACKETID_CS_Mentorship_CatchListReq, PACKETID_SC_Mentorship_CatchListRet,
                              STRING_Arrest});
}

void TProcessorMentorship::OpenRescue(const TList& list) {
    // Where the guild has to help, a player without one gets a message and no list is asked for.
    // An OrgId of 0 counts as no guild.
    if (Kind().GuildHelps && (!SLogicsCore->Organization() || SLogicsCore->Organization()->OrgId == 0))
        return EffectGenerateText(STRING_NoOrganization);
    OpenPlayers(VIEW_Rescue, list);
}

void TProcessorMentorship::ButtonOnRescue() {
    OpenRescue({COMMAND_Rescue, PACKETID_CS_Mentorship_RescueMembersListReq,
                PACKETID_SC_Mentorship_RescueMembersListRet, STRING_RescueHim});
}
void TProcessorMentorship::ButtonOnSOS() {
    OpenRescue({COMMAND_SOS, PACKETID_CS_Mentorship_SOSListReq, PACKETID_SC_Mentorship_SOSListRet, STRING_CallHim});
}
void TProcessorMentorship::ButtonOnResist() { Command(COMMAND_Resist, Model().MasterID0, Model().MasterID1); }
void TProcessorMentorship::ButtonOnRedeem() {
    PayFor(COMMAND_Redeem, CONST_SYSTEMLANGUAGE::ConsumerConfirm_Mentorship_Ransom, Configured(Slave_RansomCost));
}
void TProcessorMentorship::ButtonOnMaster() { RequestShowHero(Model().MasterID0, Model().MasterID1); }

void TProcessorMentorship::ButtonOnWatch(const Event& event) {
    const TDisciple* disciple = DiscipleOf(event);
    RequestShowHero(disciple->DiscipleID0, disciple->DiscipleID1);
}

void TProcessorMentorship::ButtonOnDraw(const Event& event) {
    const TDisciple* disciple = DiscipleOf(event);
    Command(COMMAND_Draw, disciple->DiscipleID0, disciple->DiscipleID1);
}

void TProcessorMentorship::ButtonOnSqueeze(const Event& event) {
    PayFor(COMMAND_Squeeze, CONST_SYSTEMLANGUAGE::ConsumerConfirm_Mentorship_Press, Bleeding(false),
           *DiscipleOf(event));
}

void TProcessorMentorship::ButtonOnDrawAll(const Event& event) {
    PayFor(COMMAND_DrawAll, CONST_SYSTEMLANGUAGE::ConsumerConfirm_Mentorship_Drained, Bleeding(true),
           *DiscipleOf(event));
}

void TProcessorMentorship::ButtonOnRelease(const Event& event) {
    const TDisciple* disciple = DiscipleOf(event);
    Command(COMMAND_Release, disciple->DiscipleID0, disciple->DiscipleID1);
}

void TProcessorMentorship::ButtonOnInteraction(const Event& event) {
    const TDisciple* disciple = DiscipleOf(event);
    OpenInteraction(disciple->DiscipleID0, disciple->DiscipleID1);
}
void TProcessorMentorship::ButtonOnTalk() { OpenInteraction(Model().MasterID0, Model().MasterID1); }

void TProcessorMentorship::OpenInteraction(quint32 id0, quint32 id1) {
    // Kept for ButtonOnChoose, since the choice is a later click that knows only its button. The
    // target is a disciple or, from ButtonOnTalk, the master.
    FTarget.ID0 = id0;
    FTarget.ID1 = id1;
    const auto rows = AllRows<TSlaveMessage>();
    for (qsizetype i = 0; i < CAPACITY_Interactions; ++i) {
        // Buttons without a row are hidden, so ButtonOnChoose gets no index past the rows; rows
        // beyond CAPACITY_Interactions aren't offered.
        FChoices[i]->SetVisible(i < rows.size());
        if (i < rows.size()) TGameUtil::ChangeBtnContent(FChoices[i].Get(), rows[i]->EventName);
    }
    ShowView(VIEW_Interaction);
}

void TProcessorMentorship::ButtonOnChoose(const Event& event) {
    const auto choice =
        std::ranges::find_if(FChoices, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    // The button's place in FChoices is the index of the row: the third button gives row 2, whose
    // Type goes out as the detail.
    Command(COMMAND_Interaction, FTarget.ID0, FTarget.ID1, AllRows<TSlaveMessage>()[choice - FChoices]->Type);
    BackToMain();
}

// --- What the server says

// Each command has an answer of its own, and one for refusals.
void TProcessorMentorship::PacketPerform(TPacket& packet) {
    // The result of a command may come as RescueRet, GetExpRet or another packet instead of
    // CommandRet, so whatever gets here reports CommandRet as answered.
    SNetworkCore->Answered(Packet(PACKETID_SC_Mentorship_CommandRet));
    TProcessorLobbyWindows::PacketPerform(packet);
}

void TProcessorMentorship::PacketPerform_LoadBaseData(TPacket& packet) {
    Model() = packet.Read<TMentorship>();
    UpdateUI();
}

void TProcessorMentorship::PacketPerform_InteractionLog(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FLog = packet.Read<TInteractionLog>();
    UpdateLog();
}

void TProcessorMentorship::PacketPerform_ArrestDisciple(TPacket& packet) {
    if (!Succeeded(packet)) return;
    StartBattle();
    // The reads must keep the packet's order: the outcome, the count, then the disciple, who is
    // there only after a win. A defeat updates the day's count too.
    const bool won = packet.Read<quint8>() != 0;
    Model().TodayArrestCount = packet.Read<quint32>();
    if (won) Model().DiscipleList += packet.Read<TDisciple>();
    UpdateUI();
}

void TProcessorMentorship::PacketPerform_Intercation(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto id0 = packet.Read<quint32>(), id1 = packet.Read<quint32>(), cooldown = packet.Read<quint32>();
    // A master keeps the cooldown with the disciple concerned, a disciple keeps it for himself;
    // UpdateTimes shows it on the card or on the talk button.
    if (Model().Identity == IDENTITY_Master) {
        if (const auto disciple = Model().GetDiscipleByID(id0, id1)) {
            disciple->InteractionCDTime = cooldown;
            if (const auto gain = FindRow<TSlaveGainExp>(disciple->DiscipleLevel))
                EffectGenerateText(
                    TUtilityString::Format(FORMAT_GetInteractionExp, disciple->DiscipleName, gain->Operation));
        }
    } else if (Model().Identity == IDENTITY_Disciple) {
        Model().InteractionCDTime = cooldown;
    }
    Model().TodayInteractionCount = packet.Read<quint32>();
    UpdateUI();
}

void TProcessorMentorship::PacketPerform_Rescue(TPacket& packet) {
    if (!Succeeded(packet)) return;
    StartBattle();
    const auto id0 = packet.Read<quint32>(), id1 = packet.Read<quint32>();
    // The count comes last and takes 4 bytes. If 8 are left after the two ids, they are a cooldown
    // and the count; if 4 are left, the count alone.
    const bool hasCooldown = packet.Data().BytesAvailable() > qsizetype(sizeof(quint32)); // not for everybody's
    const quint32 cooldown = hasCooldown ? packet.Read<quint32>() : 0;
    if (const auto disciple = Model().GetDiscipleByID(id0, id1); disciple && hasCooldown)
        disciple->InteractionCDTime = cooldown;
    Model().TodayRescueCount = packet.Read<quint32>();
}

// On a new day the total begins anew.
quint32 TProcessorMentorship::TakeExp(quint32 total) {
    // Stores the new total and returns the gain, so call it once for each packet. From 500 to 620
    // gives 120; from 500 to 30 gives 30.
    const quint32 before = std::exchange(Model().TodayGetExp, total);
    return total < before ? total : total - before;
}

void TProcessorMentorship::PacketPerform_GetExp(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto exp = packet.Read<TMentorshipExp>();
    // Taken before the disciple is looked up, so the day's total is right even if he isn't in the
    // list any more.
    const quint32 gained = TakeExp(exp.TodayGetExp);
    if (const auto disciple = Model().GetDiscipleByID(exp.ID0, exp.ID1)) {
        disciple->StartWorkTime = exp.StartWorkTime;
        disciple->DrawTime = exp.DrawTime;
        disciple->AddUpExp = exp.AddUpExp;
        // A plain draw changes the figures without a message; these three commands also announce
        // what was gained.
        if (exp.Command == COMMAND_Squeeze || exp.Command == COMMAND_DrawAll || exp.Command == COMMAND_Release)
            EffectGenerateText(TUtilityString::Format(FORMAT_GetExp, disciple->DiscipleName, gained));
    }
    UpdateUI();
}

void TProcessorMentorship::PacketPerform_Release(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto id0 = packet.Read<quint32>(), id1 = packet.Read<quint32>();
    // The new identity comes from the server and isn't worked out from the number of disciples
    // left.
    Model().Identity = packet.Read<quint32>();
    const quint32 gained = TakeExp(packet.Read<quint32>());
    // The message needs his name, so it comes before DeleteDiscipleByID takes him out of the list.
    if (const auto disciple = Model().GetDiscipleByID(id0, id1))
        EffectGenerateText(TUtilityString::Format(FORMAT_Release, disciple->DiscipleName, gained));
    Model().DeleteDiscipleByID(id0, id1);
    UpdateUI();
}

void TProcessorMentorship::PacketPerform_Redeem(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto id0 = packet.Read<quint32>(), id1 = packet.Read<quint32>();
    Model().DeleteDiscipleByID(id0, id1);
    Model().Identity = IDENTITY_Freedom;
    UpdateUI();
}

void TProcessorMentorship::PacketPerform_Resist(TPacket& packet) {
    if (!Succeeded(packet)) return;
    StartBattle();
    const bool won = packet.Read<quint8>() != 0;
    Model().TodayResistCount = packet.Read<quint32>();
    // A win frees him without asking for the base data again. The master's name stays in the
    // model, but UpdateUI shows it only to a disciple.
    if (won) Model().Identity = IDENTITY_Freedom;
    UpdateUI();
}

void TProcessorMentorship::PacketPerform_SOS(TPacket& packet) {
    if (!Succeeded(packet)) return;
    StartBattle();
    const bool won = packet.Read<quint8>() != 0;
    // These two ids aren't used, but they must be read to get to the count behind them.
    packet.Read<quint32>(); // who has helped
    packet.Read<quint32>();
    Model().TodaySOSCount = packet.Read<quint32>();
    if (won) Model().Identity = IDENTITY_Freedom;
    UpdateUI();
}
