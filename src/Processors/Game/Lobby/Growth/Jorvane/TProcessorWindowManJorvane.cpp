/*
 * Runs a window with two panels, a map of gates with their nodes and a training panel with chests,
 * one showing at a time. The server's answers are kept in the shared TJorvaneLogicData: the
 * handlers write to it first and then call the Update methods, which redraw from it. A click on a
 * gate changes just the view, while nodes, training and claims go to the server. Opening a node or
 * claiming chests brings a short answer first, upon which the new state is asked for.
 */
#include "Processors/Game/Lobby/Growth/Jorvane/TProcessorWindowManJorvane.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/JorvaneRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Resources/Constants/CONST_JORVANE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_JORVANE.h"

using namespace CONST_JORVANE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_JORVANE;

namespace {
// The claim buttons count from 0 and these kinds from 1, so button 0 sends 1, button 1 sends 2 and
// button 2 sends 3.
enum : quint32 { CLAIM_Plain = 1, CLAIM_Double = 2 }; // and the guaranteed double
constexpr quint32 CURRENCY_Silver = 0;
// The values are the frames of a node's clip, so their order has to match its timeline.
enum TNodeFrame { NODE_Closed = 1, NODE_Next, NODE_Open };
constexpr Exchange<quint32> JorvaneBuy{PACKETID_C2S_Jorvane_Buy_Tms, PACKETID_S2C_Jorvane_Buy_Tms};
constexpr Exchange<quint32, TJorvaneChestsPacket> JorvaneTrain{PACKETID_C2S_Jorvane_Blast_Cliffs,
                                                               PACKETID_S2C_Jorvane_Blast_Cliffs};

// The cap keeps a configured type beyond the table from reading past its end; such a type gets the
// last name.
QString CurrencyOf(int kind) { return str6[std::min<quint32>(Configured(COSTTYPES[kind]), std::size(str6) - 1)]; }
// A last node of 0 means that none is open yet. Otherwise the numbers run on without gaps: after 7
// comes 8.
quint32 NextNode(quint32 last) { return last ? last + 1 : NODE_First; }
// Each pair holds the attribute's type and its value. An entry without exactly two values is left
// out.
QString AttributesOf(const QList<Value>& pairs) {
    QString text;
    for (const Value& pair : pairs)
        if (const auto& values = pair.AsList(); values.size() == 2)
            text += str14.Arg(STRING_COMMON::GetBaseAttributeNameByType(values[0].ToInt()), values[1].ToInt());
    return text;
}
} // namespace

TJorvaneLogicData& TProcessorWindowManJorvane::Data() { return *SLogicsCore->JorvaneLogicData(); }

void TProcessorWindowManJorvane::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Jorvane);
    SetLooks(ResourceId, MainPanelName);
}

void TProcessorWindowManJorvane::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorWindowManJorvane;
    FPacketRoutines.Register<&T::PacketPerform_Mission>(PACKETID_S2C_Jorvane_Mission, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenGates>(PACKETID_S2C_Jorvane_Open_Gates, this);
    FPacketRoutines.Register<&T::PacketPerform_BlastDouble>(PACKETID_S2C_Jorvane_Blast_Double, this);
    FPacketRoutines.Register<&T::PacketPerform_BlastAward>(PACKETID_S2C_Jorvane_Blast_Award, this);
    FPacketRoutines.Register<&T::PacketPerform_HeroTalent>(PACKETID_S2C_Jorvane_Hero_Talent, this);
}

// Parts are found by name and position: MC_Gate with eight parts gives MC_Gate0 to MC_Gate7. The
// roll-out that ends a hint is bound here for all kinds of parts; clicks and roll-overs differ, so
// the caller binds them.
template <size_t N>
void TProcessorWindowManJorvane::BindParts(const Skin& skin, const QString& name, std::array<TPart, N>& parts) {
    for (size_t i = 0; i < N; ++i) {
        skin.Clip(name + QString::number(i), parts[i].Clip);
        skin.In(name, int(i)).Text(u"TF_Name"_s, parts[i].Name);
        parts[i].Clip->SetChildrenTakePointer(false);
        parts[i].Clip->template On<&TProcessorWindowManJorvane::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    }
}

// Tells which part an event belongs to by comparing its clip or button with CurrentTarget, the
// object that the handler was bound to. It takes arrays of TPart as well as arrays of buttons, and
// throws if the target is in neither form there, so callers may use the result as an index without
// a check.
template <class Parts> qint32 TProcessorWindowManJorvane::IndexOf(const Parts& parts, const Event& event) {
    for (size_t i = 0; i < parts.size(); ++i) {
        if constexpr (requires { parts[i].Clip; }) {
            if (parts[i].Clip.Get() == event.CurrentTarget) return qint32(i);
        } else if (parts[i].Get() == event.CurrentTarget) return qint32(i);
    }
    throw Failure(u"No such part"_s);
}

void TProcessorWindowManJorvane::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowManJorvane;
    skin.Button<&T::Close>(u"MC_Close/BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"MC_Close/BTN_Help"_s).Get(), HELPTIPS_70170087);
    skin.Clip(u"MC_OnePanel"_s, FMap);
    skin.Clip(u"MC_TwoPanel"_s, FTraining);
    const Skin map = skin.In(u"MC_OnePanel"_s), training = skin.In(u"MC_TwoPanel"_s);
    map.Button<&T::ButtonOnTraining>(u"BTN_AutoChallengeCopy"_s);
    map.Text(u"TF_Points"_s, FPoints);
    BindParts(map, u"MC_Gate"_s, FGates);
    for (const TPart& gate : FGates) {
        gate.Clip->On<&T::GateOnClick>(Pointer::Click, this);
        gate.Clip->On<&T::GateOnOver>(Pointer::RollOver, this);
    }
    BindParts(map, u"MC_Node"_s, FNodes);
    for (const TPart& node : FNodes) {
        node.Clip->On<&T::NodeOnClick>(Pointer::Click, this);
        node.Clip->On<&T::NodeOnOver>(Pointer::RollOver, this);
    }

    training.Button<&T::ButtonOnMap>(u"BTN_AutoChallenge"_s);
    training.Button<&T::ButtonOnBuy>(u"Btn_Buy"_s);
    training.Text(u"TF_Attempts"_s, FAttempts);
    BindParts(training, u"MC_Chest"_s, FChests);
    for (int i = 0; i < CHESTS; ++i) {
        FChests[i].Clip->On<&T::ChestOnOver>(Pointer::RollOver, this);
        training.In(u"MC_Chest"_s, i).Clip(u"MC_Effect"_s, FEffects[i]);
        Overlayers().HintOn(training.Clip(u"MC_Place%1"_s.arg(i)), str19.Arg(QString(str18[i])));
    }
    FMoney = Create<TUIMoney>(this, training);
    for (int i = 0; i < KINDS; ++i) {
        FTrain[i] = training.Button(u"Btn_Train%1"_s.arg(i));
        FTrain[i]->On<&T::ButtonOnTrain>(Pointer::Click, this);
        training.Text(u"TF_Cost%1"_s.arg(i), FCosts[i]);
        FClaim[i] = training.Button(u"Btn_Claim%1"_s.arg(i));
        FClaim[i]->On<&T::ButtonOnClaim>(Pointer::Click, this);
    }
}

void TProcessorWindowManJorvane::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // With no remembered node, the next mission packet turns the map to the current gate, even if
    // no node was opened since the last visit.
    FTurnedFor.reset();
    OpenPanel(false);
}

// The chests are asked for only while the training panel shows, so the panel must be switched
// before this is called.
void TProcessorWindowManJorvane::AskServer() {
    SNetworkCore->PacketSend(PACKETID_C2S_Jorvane_Mission);
    if (FTraining->Visible()) SNetworkCore->PacketSend(PACKETID_C2S_Jorvane_Blast_Award);
}

// Both panels are redrawn at once from the data at hand; the server's answer redraws them later.
void TProcessorWindowManJorvane::OpenPanel(bool training) {
    FMap->SetVisible(!training);
    FTraining->SetVisible(training);
    UpdateMap();
    UpdateTraining();
}
void TProcessorWindowManJorvane::ButtonOnMap() {
    OpenPanel(false);
    AskServer();
}

void TProcessorWindowManJorvane::UpdateIcon() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_Jorvane,
                               Data().CheckStatus());
}

void TProcessorWindowManJorvane::UpdateMap() {
    // Packets can call this before the skin has bound the clips, and then there is nothing to draw
    // on.
    if (!FMap) return;
    // There is no such row once the last node is open, and the text then leaves out the next cost.
    const auto next = FindRow<TJorvane_Attr>(NextNode(Data().Mission.OpenedLastId));
    FPoints->SetText(STRING_Points.Arg(Data().Mission.GodStoreCount) +
                     (next ? STRING_NextCosts.Arg(next->Consumption) : QString()));
    // Hidden first, so that a gate without a row in the table stays hidden.
    for (TPart& gate : FGates) gate.Clip->SetVisible(false);
    for (const TJorvane_Mission* row : AllRows<TJorvane_Mission>()) {
        // The last digit of a row's number is its gate, counted from 1: a number ending in 3 fills
        // FGates[2]. Endings of 0 and 9 have no clip and are skipped.
        const auto digit = row->Identifier() % 10;
        if (digit < 1 || digit > EIGHT) continue;
        TPart& gate = FGates[digit - 1];
        gate.Identifier = row->Identifier();
        gate.Name->SetText(row->Name);
        gate.Clip->SetVisible(true);
        // Frame 2 marks the chosen gate.
        gate.Clip->GoToAndStop(qint32(digit) - 1 == FGate ? 2 : 1);
    }
    // Labels count from 1 and FPage from 0, so page 0 gathers the rows with label 1. The nodes
    // take them in the table's order, and rows beyond the twelfth have no clip to show in.
    QList<const TJorvane_Attr*> rows;
    for (const TJorvane_Attr* row : AllRows<TJorvane_Attr>())
        if (row->Label == FPage + 1) rows += row;
    const quint32 last = Data().Mission.OpenedLastId;
    for (int i = 0; i < NODES; ++i) {
        TPart& node = FNodes[i];
        node.Clip->SetVisible(i < rows.size());
        if (i >= rows.size()) continue;
        node.Identifier = rows[i]->Identifier();
        node.Name->SetText(rows[i]->Name);
        // With 5 as the last open node, nodes up to 5 are open, 6 is next and those from 7 on are
        // closed. With 0, none is open and NODE_First is next.
        node.Clip->GoToAndStop(node.Identifier <= last             ? NODE_Open
                               : node.Identifier == NextNode(last) ? NODE_Next
                                                                   : NODE_Closed);
    }
}

void TProcessorWindowManJorvane::UpdateTraining() {
    if (!FTraining) return;
    const TJorvaneLogicData& data = Data();
    FAttempts->SetText(STRING_Attempts.Arg(data.AttemptsLeft()));
    for (int i = 0; i < KINDS; ++i) {
        // The price depends on how many trainings were done, which is why the count has to be
        // raised before this redraws.
        FCosts[i]->SetText(u"%1 %2"_s.arg(Configured(COSTS[i], data.Mission.PiShanCount)).arg(CurrencyOf(i)));
        // Training is possible only when no chests wait. Waiting chests can be claimed in all
        // three ways, but once they were doubled only the plain claim, button 0, remains.
        FTrain[i].SetEnabled(data.CurState == TJorvaneLogicData::STATE_None);
        FClaim[i].SetEnabled(data.CurState == TJorvaneLogicData::STATE_Chests ||
                             (i == 0 && data.CurState == TJorvaneLogicData::STATE_ChestsDoubled));
    }
    for (int i = 0; i < CHESTS; ++i) {
        FChests[i].Clip->SetVisible(i < data.Chests.size());
        // The size is checked before the chest is read, as fewer than four may wait. A chest
        // without a row gets an empty name.
        const auto row = i < data.Chests.size() ? FindRow<TJorvane_Obtain>(data.Chests[i].Identifier) : nullptr;
        FChests[i].Name->SetText(row ? row->Name : QString());
    }
}

void TProcessorWindowManJorvane::PlayerEffect() {
    // Starts the effect for as many chests as wait, four at most. The test of FTraining covers a
    // call before the skin is bound.
    for (qsizetype i = 0; FTraining && i < std::min<qsizetype>(CHESTS, Data().Chests.size()); ++i)
        FEffects[size_t(i)]->GoToAndPlay(2);
}

void TProcessorWindowManJorvane::GateOnClick(const Event& event) {
    FGate = IndexOf(FGates, event);
    // The page follows from the first node row that belongs to the gate. If no row does, the page
    // stays as it was.
    for (const TJorvane_Attr* row : AllRows<TJorvane_Attr>())
        if (quint32(row->MajorType) == FGates[FGate].Identifier) {
            FPage = row->Label - 1;
            break;
        }
    UpdateMap();
}

void TProcessorWindowManJorvane::GateOnOver(const Event& event) {
    const qint32 index = IndexOf(FGates, event);
    // The row is used without a check, as UpdateMap shows a gate only after giving it the number
    // of an existing row.
    const auto gate = FindRow<TJorvane_Mission>(FGates[index].Identifier);
    const QString level = THero::GetOnlyLevelStrByLevel(quint32(gate->Level));
    const auto hero = SLogicsCore->Character()->MainHero();
    // The talent depends on the main hero's profession. Without a main hero, or without a row for
    // the talent, the hint leaves that part out.
    const auto talent = hero ? FindRow<THeroTalent>(quint32(gate->MainHeroTalent(qint32(hero->Profession)))) : nullptr;
    THint hint;
    // The first gate needs just a level. The others also name the gate before them, read from the
    // text that UpdateMap wrote into its clip.
    hint.SetContent((index == 0 ? str4.Arg(level) : str3.Arg(level, FGates[index - 1].Name->Text())) + STRING_AllRunes +
                    AttributesOf(gate->AddAttrArr) +
                    (talent ? STRING_Talent.Arg(talent->TalentName, talent->TalentDesc) : QString()));
    UIHelpTipsHintOnOver(hint);
}

// Whether it can be opened now, the server knows.
void TProcessorWindowManJorvane::NodeOnClick(const Event& event) {
    const auto row = FindRow<TJorvane_Attr>(FNodes[IndexOf(FNodes, event)].Identifier);
    // Nodes that are open already send nothing. What goes out is the number of the gate, not that
    // of the node, so a click on any closed node of a gate sends the same request.
    if (quint32(row->Identifier()) > Data().Mission.OpenedLastId)
        SNetworkCore->PacketSendOnce(PACKETID_C2S_Jorvane_Open_Gates, quint32(row->MajorType));
}

void TProcessorWindowManJorvane::NodeOnOver(const Event& event) {
    const auto row = FindRow<TJorvane_Attr>(FNodes[IndexOf(FNodes, event)].Identifier);
    THint hint;
    hint.SetContent(str15.Arg(row->Name) + AttributesOf(row->AddAttrArr));
    UIHelpTipsHintOnOver(hint);
}

void TProcessorWindowManJorvane::ChestOnOver(const Event& event) {
    // The position of the clip is the position in the list. UpdateTraining hides the clips beyond
    // the list's end, so a clip under the pointer has its chest.
    const TJorvaneChest& chest = Data().Chests.at(IndexOf(FChests, event));
    const auto row = FindRow<TJorvane_Obtain>(chest.Identifier);
    QString text = str12.Arg(row ? row->Name : QString());
    for (const auto& [type, identifier, count] : chest.Rewards)
        text += str13.Arg(STRING_COMMON::GetItemNameByType(type, qint32(identifier)), count);
    THint hint;
    hint.SetContent(text);
    UIHelpTipsHintOnOver(hint);
}

void TProcessorWindowManJorvane::ButtonOnBuy() {
    if (FQuestions.Waits(JorvaneBuy)) return; // for the next price
    const quint32 bought = Data().Mission.PiShanBuyCount;
    const auto vip = FindRow<TVipConfig>(SLogicsCore->Character()->VipLevel());
    // The price goes by the number of purchases so far, which Bought raises by one.
    const auto price = Configured(JorvaneBuyCountGoldCount, bought);
    // The question also tells how many purchases are left: if the VIP level allows 5 and 2 were
    // made, 3. A level without a row allows none.
    const QString question =
        TUtilityString::Format(ConsumerConfirm_Eight1, price, (vip ? vip->AddJorvaneTimes : 0) - qint32(bought));
    // The request stands in the callback given to Pay, not beside it, so that it goes out as part
    // of paying.
    Pay({.Cost = qint32(price), .Text = question},
        [this] { FQuestions.Once(JorvaneBuy, 1, Bind<&TProcessorWindowManJorvane::Bought>(this)); });
}

void TProcessorWindowManJorvane::ButtonOnTrain(const Event& event) {
    const qint32 kind = IndexOf(FTrain, event);
    // Until the last training is answered, PiShanCount is still the old one and the question would
    // name an outdated price.
    if (!FTrain[kind].Enabled() || FQuestions.Waits(JorvaneTrain)) return; // for the next price
    const auto price = Configured(COSTS[kind], Data().Mission.PiShanCount);
    const QString question =
        TUtilityString::Format(ConsumerConfirm_Eight0, price, CurrencyOf(kind), QString(str5[kind]));
    const bool gold = Configured(COSTTYPES[kind]) != CURRENCY_Silver; // for which it asks, too
    // For silver the cost is handed over as 0, while the question still names the real price. The
    // kind is copied into the callback, since the event need not outlive this call.
    Pay({.Cost = gold ? qint32(price) : 0, .Text = question}, [this, kind] {
        // Kinds count from 0 in the arrays here and from 1 in the request.
        FQuestions.Once(JorvaneTrain, quint32(kind) + 1, Bind<&TProcessorWindowManJorvane::Trained>(this));
    });
}

void TProcessorWindowManJorvane::ButtonOnClaim(const Event& event) {
    const qint32 index = IndexOf(FClaim, event);
    if (!FClaim[index].Enabled()) return;
    // The plain claim costs nothing and so goes out without a question.
    if (index == 0) return SNetworkCore->PacketSendOnce(PACKETID_C2S_Jorvane_Blast_Double, quint32(CLAIM_Plain));
    // Buttons 1 and 2 have a price and a text each. The texts start with button 1, hence the index
    // less one.
    const quint32 price = Configured(index == 1 ? JorvanePuTongFanBeiGoldCount : JorvaneBiDingFanBeiGoldCount);
    Pay({.Cost = qint32(price),
         .Text = TUtilityString::Format(ConsumerConfirm_Eight2, price, QString(str7[index - 1]))},
        [index] { SNetworkCore->PacketSendOnce(PACKETID_C2S_Jorvane_Blast_Double, quint32(index) + 1); });
}

void TProcessorWindowManJorvane::PacketPerform_Mission(TPacket& packet) {
    Data().Mission = packet.Read<TJorvaneMissionPacket>();
    const quint32 last = Data().Mission.OpenedLastId;
    // Stores the new node and compares it with the one before in a single step. A packet that
    // brings no newly opened node leaves gate and page alone.
    if (std::exchange(FTurnedFor, last) != last) { // else he may look at another gate by now
        // The map turns to the node to be opened next, so opening the last node of a gate moves on
        // to the following gate.
        auto focus = FindRow<TJorvane_Attr>(last + 1);
        if (!focus) focus = FindRow<TJorvane_Attr>(last); // there is no further one
        if (last == 0) FPage = 0;
        else if (focus) {
            // Turns numbers counted from 1 into indices: a gate number ending in 3 with label 5
            // gives gate 2 and page 4.
            FGate = focus->MajorType % 10 - 1;
            FPage = focus->Label - 1;
        }
    }
    UpdateMap();
    UpdateTraining();
    UpdateIcon();
}

void TProcessorWindowManJorvane::PacketPerform_OpenGates(TPacket& packet) {
    // The answer tells no more than success. The mission packet asked for here brings the new node
    // and points, and turns the map.
    if (Succeeded(packet)) SNetworkCore->PacketSend(PACKETID_C2S_Jorvane_Mission);
}

// Takes over the chests and raises the count itself, without asking for the mission again. State
// and count must be set before UpdateTraining, which derives buttons and prices from them.
void TProcessorWindowManJorvane::Trained(const TJorvaneChestsPacket& chests) {
    EffectGenerateText(str9);
    Data().Chests = chests.Chests;
    ++Data().Mission.PiShanCount;
    Data().CurState = TJorvaneLogicData::STATE_Chests;
    PlayerEffect();
    UpdateTraining();
    UpdateIcon();
}

void TProcessorWindowManJorvane::Bought() {
    EffectGenerateText(str8);
    // Counted here so that the next question names the next price without a new mission packet.
    ++Data().Mission.PiShanBuyCount;
    UpdateTraining();
    UpdateIcon();
}

void TProcessorWindowManJorvane::PacketPerform_BlastDouble(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto [doubled, kind] = packet.Read<TJorvaneDoublePacket>();
    // Only kinds 2 and 3 asked for a double, so only these report whether it came; a plain claim
    // gets the general text.
    const bool asked = kind == CLAIM_Double || kind == CLAIM_Double + 1;
    EffectGenerateText(!asked ? STRING_BASEACTIVITY::FORMAT_GET : doubled ? str10 : str11);
    // What is left of the chests comes with the award packet, which also sets the state of the
    // buttons.
    SNetworkCore->PacketSend(PACKETID_C2S_Jorvane_Blast_Award);
}

void TProcessorWindowManJorvane::PacketPerform_BlastAward(TPacket& packet) {
    const auto award = packet.Read<TJorvaneAwardPacket>();
    TJorvaneLogicData& data = Data();
    data.Chests = award.Waiting.Chests;
    // An empty list wins over the flag: without chests, training is free again whatever the flag
    // says.
    data.CurState = data.Chests.isEmpty() ? TJorvaneLogicData::STATE_None
                    : award.Flag          ? TJorvaneLogicData::STATE_ChestsDoubled
                                          : TJorvaneLogicData::STATE_Chests;
    // Of the mission only the points are renewed here. The map shows them, so it is redrawn along
    // with the training panel.
    data.Mission.GodStoreCount = award.GodStoreCount;
    PlayerEffect();
    UpdateMap();
    UpdateTraining();
    UpdateIcon();
}

void TProcessorWindowManJorvane::PacketPerform_HeroTalent(TPacket& packet) {
    const auto [identifier, talent] = packet.Read<TJorvaneTalentPacket>();
    const auto hero = SLogicsCore->Character()->Heros.GetHeroByIdentifier(identifier);
    // The hero changes only if both he and the talent's row are found; otherwise his old talent
    // stays.
    if (const auto row = FindRow<THeroTalent>(talent); row && hero) {
        hero->TalentName = row->TalentName;
        hero->TalentDesc = row->TalentDesc;
    }
    UpdateIcon();
}
