/*
 * Runs the plate where masters are called for relics, and where these are kept, sold, worn, moved,
 * devoured or traded for. The relics live in TBloodFeteData and on the heroes, not in the plate;
 * packets change them through Put and Remove, and Update then draws the open panel from the data.
 * FChosen holds the id of the chosen relic and is shared by the panels, so changing the panel
 * clears it. Automatic calls form a chain: AutomationStep sends a call, Called takes the answer
 * and sets the clock for the next step.
 */
#include "Processors/Game/Lobby/Growth/BloodFete/TProcessorWindowBloodFeteMainManageClass.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/BloodRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Vip/TVip.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_FETEBLOODMAINMANAGE.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_FETEBLOODMAINMANAGE;
using TPlate = TProcessorWindowBloodFeteMainManageClass;

namespace {
constexpr quint32 RESOURCE_BloodFete = 0x0700000B + 0x100; // the star map has the plate's own number
constexpr qint32 TYPE_OnlySold = 2;
constexpr quint32 QUALITY_Valuable = 5;

template <class... Args> QString Format(const QString& pattern, const Args&... args) {
    return TUtilityString::Format(pattern, args...);
}
QList<quint32> ListOf(quint32 key) {
    QList<quint32> numbers;
    // The list is held in the head of the loop, so that it lives as long as AsList is walked
    // through.
    for (const Value list = ConfigValueOrNone(key); const Value& each : list.AsList()) numbers += each.ToUInt();
    return numbers;
}
THeros& Team() { return SLogicsCore->Character()->Heros; }
} // namespace

// The data belongs to the logics and not to the plate, so it can be filled while the plate has no
// clip.
TBloodFeteData& TPlate::Data() { return *SLogicsCore->BloodFeteDatas(); }

void TPlate::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_BloodFete);
    SetLooks(RESOURCE_BloodFete, u"MC_BloodFete"_s);
}

// These packets can come at any time, also before the resources are loaded. The data is changed in
// any case; Update draws only when it can.
void TPlate::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    FQuestions.Hear(Relics::Load, [this](const TRelicState& state) { Loaded(state); });
    FQuestions.Hear(Relics::Added, [this](const TRelicsAdded& added) { Added(added); });
    FQuestions.Hear(Relics::Deleted, [this](const TRelicIds& deleted) {
        for (const UInt64& id : deleted.Ids) Remove(id);
        Update();
    });
    FQuestions.Hear(Relics::Others, [this](const TOthersRelics& others) {
        if (const auto inspector = Feature<TProcessorInspector>()) inspector->UpdateOtheroPanel(others);
    });
}

void TPlate::SkinDispatch(const Skin& skin) {
    TBloodFeteData& data = Data();
    data.CallCast = ConfigValueOrNone(FollowBloodBound_SummonExpend).ToInt();
    data.BodyLevel_OpenCount = ListOf(FollowBloodBound_RoleHole_Openlevel);
    data.BagCost_ByCount = ListOf(FollowBloodBound_Depot_OpenExpend);
    data.BagCellOpened = ConfigValueOrNone(FollowBloodBound_DefaultNum).ToInt();
    // Emptied first, because the prices are appended: a second run would otherwise leave ten of
    // them. The order of the keys is the order of the masters.
    data.CallCostPri.clear();
    for (const quint32 key : {FollowBloodBound_FirstMaster_Expend, FollowBloodBound_SecondMaster_Expend,
                              FollowBloodBound_ThirdMaster_Expend, FollowBloodBound_FourthMaster_Expend,
                              FollowBloodBound_FifthMaster_Expend})
        data.CallCostPri += ConfigValueOrNone(key).ToInt();

    for (int i = 0; i < TBloodFeteData::CONST_FIVE; ++i)
        skin.Button(u"MC_Master_%1/Btn_Call"_s.arg(i))->OnPress<&TPlate::MasterOnClick>(this);
    for (int i = 0; i < NUMEN; ++i) skin.Clip(u"MC_Numen_%1"_s.arg(i))->On<&TPlate::NumenOnClick>(Pointer::Click, this);
    for (int i = 0; i < DEPOT; ++i)
        skin.Clip(u"MC_Bag/MC_Cell_%1"_s.arg(i))->On<&TPlate::CellOnClick>(Pointer::Click, this);
    for (int i = 0; i < BODY; ++i)
        skin.Clip(u"MC_Bag/MC_Body_%1"_s.arg(i))->On<&TPlate::CellOnClick>(Pointer::Click, this);
    skin.Button<&TPlate::OnSureCallHero>(u"Btn_Summon"_s);
    skin.Button<&TPlate::ButtonOnAutomatic>(u"Btn_Automatic"_s);
    skin.Button<&TPlate::ButtonOnAutoSell>(u"Btn_AutoSell"_s);
    skin.Button<&TPlate::ButtonOnAutoCompound>(u"Btn_AutoCompound"_s);
    skin.Button<&TPlate::ButtonOnKeep>(u"Btn_Keep"_s);
    skin.Button<&TPlate::ButtonOnSell>(u"Btn_Sell"_s);
    skin.Button<&TPlate::ButtonOnKeepAll>(u"Btn_KeepAll"_s);
    skin.Button<&TPlate::ButtonOnSellAll>(u"Btn_SellAll"_s);
    skin.Button<&TPlate::ButtonOnBag>(u"Btn_Bag"_s);
    skin.Button<&TPlate::ButtonOnExchange>(u"Btn_Exchange"_s);
    skin.Button<&TPlate::Close>(u"MC_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"MC_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_BloodFete);

    FConfirm = Create<TUIConfirmOnce>(Parent());
    FConfirm->Perform_UIDispatch();

    const Skin bag = skin.In(u"MC_Bag"_s);
    bag.Button<&TPlate::ButtonOnWear>(u"Btn_Wear"_s);
    bag.Button<&TPlate::OneKeyHeChengFunction_C>(u"Btn_Compound"_s);
    bag.Button<&TPlate::ButtonOnOpenCell>(u"Btn_Open"_s);
    bag.Button<&TPlate::ButtonOnPanelClose>(u"Btn_Close"_s);
    FHeroPage = Create<TUIPage>(this);
    FHeroPage->SetButtons(bag.Button(u"MC_Page/Left"_s), bag.Button(u"MC_Page/Right"_s));
    FHeroPage->SetLabelPage(bag.Text(u"MC_Page/Page"_s));
    // Turning the page keeps FChosen, so a relic chosen in the depot can go to a hero on another
    // page.
    FHeroPage->OnChangePage = [this](qint32) { UpdateBag(); };
    FFigure = Create<TUIHero>(this);
    bag.Clip(u"MC_Figure"_s)->AddChild(FFigure);
    FOffers = Create<TUIList>(this, skin.In(u"MC_Exchange"_s), u"MC_Row_"_s, u"MC_Page"_s);
    skin.Button<&TPlate::ButtonOnPanelClose>(u"MC_Exchange/Btn_Close"_s);
}

void TPlate::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    BackMainPanelWindow(PANEL_Main);
}

// The automatic calls rest, and go on being switched on.
void TPlate::Unmount() {
    // The handle is set to 0 along with the cancelling, so nothing cancels the same clock again
    // later.
    Clock::Cancel(std::exchange(FNextCall, 0));
    // The question was created on the parent and not on the plate, so it is hidden separately.
    // Without a skin so far there is none.
    if (FConfirm) FConfirm->SetVisible(false);
    TProcessorLobbyPlate::Unmount();
}

// --- What the server tells

void TPlate::Put(const TRelic& relic) {
    // Taken out everywhere first, so that a relic that has moved, or is told twice, doesn't stand
    // in two places. If its hero isn't in the team, it is then in no list.
    Remove(relic.Id);
    const auto item = relic.Item();
    if (relic.Place == TRelic::PLACE_Table) Data().addNumenBagBloodFete(item);
    else if (relic.Place == TRelic::PLACE_Depot) Data().addRealBagBloodFete(item);
    else if (const auto hero = Team().GetHeroByIdentifier(relic.Hero)) hero->AddBloodFete(item);
}

void TPlate::Remove(const UInt64& id) {
    // Whoever deletes has only the id and not the place, so the table, the depot and each hero are
    // asked in turn.
    Data().deleteNumenBagBloodFete(id.High(), id.Low());
    Data().deleteRealBagBloodFete(id.High(), id.Low());
    for (THero* hero : Team()) hero->DeleteBloodFete(id.High(), id.Low());
}

void TPlate::Loaded(const TRelicState& state) {
    TBloodFeteData& data = Data();
    for (const TRelic& relic : state.Relics) Put(relic);
    data.FiveState = state.Masters;
    data.CallBloodFeteCountFree = state.FreeCalls;
    data.CallBtnCountFree = state.HalfPrice;
    data.DebrisId = state.Debris;
    data.DebrisNum = state.DebrisNum;
    data.SetBagFieldLocked(state.Locked);
    Update();
    ShowFreeCalls();
}

// Its button glows as long as there are some.
void TPlate::ShowFreeCalls() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_BloodFete,
                               Data().CheckStatus());
}

void TPlate::Called(const TRelicCalled& called) {
    TBloodFeteData& data = Data();
    for (const TRelic& relic : called.Relics) Put(relic);
    data.FiveState = called.Masters;
    data.CallBloodFeteCountFree = called.FreeCalls;
    data.NewName = called.NewName;
    data.NewIndex = called.NewIndex;
    data.DebrisNum = called.DebrisNum;
    // A state of 0 means that a master can be called, and the last one is the best. This has to
    // come before the next test, which reads the flags that StopAutomation clears.
    if (data.FiveState.back() == 0) StopAutomation(); // the player decides about the best master
    if (data.IsAutoClick && data.IsOneKeyBloodState) {
        // An earlier clock is cancelled, so that there is never more than one step waiting.
        Clock::Cancel(FNextCall);
        FNextCall = Clock::After<&TPlate::AutomationStep>(TIME_NextCall, this);
    }
    Update();
    // The test also guards the index into the names: only 1 to 4 get the longer text, 0 and
    // anything else the short one.
    const bool promoted = data.NewIndex > 0 && data.NewIndex < TBloodFeteData::CONST_FIVE;
    EffectGenerateText(promoted ? Format(Tip_2, data.NewName, QString(STRING_NameVec[data.NewIndex]))
                                : Format(Tip_1, data.NewName));
    ShowFreeCalls();
}

void TPlate::Added(const TRelicsAdded& added) {
    for (const TRelic& relic : added.Relics) Put(relic);
    // An empty name means that no summon brought them; the relics are then added without a
    // message.
    if (!added.Summoned.isEmpty()) {
        Data().NewName = added.Summoned;
        EffectGenerateText(Format(Tip_1, added.Summoned));
    }
    Update();
}

// --- The panels

void TPlate::BackMainPanelWindow(int panel) {
    FPanel = panel;
    // The choice goes, since a relic chosen on the table means nothing in the bag.
    FChosen = {};
    Update();
}

void TPlate::Update() {
    // Packets may come before there is a clip. Nothing is lost, as MountPerform draws everything
    // from the data.
    if (!IsResourcesLoadCompleted()) return;
    const Skin skin(FClip, this);
    skin.Clip(u"MC_Bag"_s)->SetVisible(FPanel == PANEL_Bag);
    skin.Clip(u"MC_Exchange"_s)->SetVisible(FPanel == PANEL_Exchange);
    UpdateMain();
    if (FPanel == PANEL_Bag) UpdateBag();
    if (FPanel == PANEL_Exchange) UpdateExchange();
}

// Fills one cell, of the table or of the bag. The const_cast is there because Skin is given a
// plate that isn't const, while the method itself changes no field.
void TPlate::ShowCell(const QString& path, const TItem* item, bool chosen, bool closed) const {
    const Skin cell = Skin(FClip, const_cast<TPlate*>(this)).In(path);
    TimelineClip* picture = cell.Clip(u"MC_Pic"_s);
    picture->SetVisible(item);
    // Frames count from 1, so an EffectId of 0 shows the first picture.
    if (item) picture->GoToAndStop(int(std::max(1u, item->EffectId)));
    cell.Text(u"TF_Level"_s)->SetText(item && item->Type != TYPE_OnlySold ? QString::number(item->Level) : QString());
    cell.Clip(u"MC_Chosen"_s)->SetVisible(chosen);
    cell.Clip(u"MC_Lock"_s)->SetVisible(closed);
}

void TPlate::ShowInfo(const QString& part, const TItem* item) const {
    QStringList lines;
    if (!item) {
        lines += STRING_Choose;
    } else {
        lines += Format(FORMAT_Item, item->Name, item->Level);
        if (item->Type == TYPE_OnlySold) lines += STRING_OnlySold;
        // Each entry is a pair of attribute type and value, and makes a line of its own.
        for (const Value& each : item->AddAttrArr)
            lines +=
                Format(FORMAT_Attribute, STRING_COMMON::GetBaseAttributeNameByType(each[0].ToInt()), each[1].ToInt());
        if (item->NeedExp > 0) lines += Format(FORMAT_Experience, item->Exp, item->NeedExp);
    }
    Skin(FClip, const_cast<TPlate*>(this)).Text(part)->SetText(lines.join(u'\n'));
}

void TPlate::UpdateMain() {
    const Skin skin(FClip, this);
    const TBloodFeteData& data = Data();
    for (int i = 0; i < TBloodFeteData::CONST_FIVE; ++i) {
        const Skin master = skin.In(u"MC_Master_"_s, i);
        // Here too 0 means open; a closed master is drawn faint and can't be called.
        const bool open = data.FiveState[size_t(i)] == 0;
        master.Text(u"TF_Name"_s)->SetText(STRINGS_Masters[i]);
        // Free calls count for the first master only; the others always show their price.
        const bool free = i == 0 && data.CallBloodFeteCountFree > 0;
        const qint32 price = data.CallCostPri.value(i);
        master.Text(u"TF_Price"_s)
            ->SetText(free ? Format(FORMAT_Free, data.CallBloodFeteCountFree, price) : Format(FORMAT_Price, price));
        master.Clip(u"MC_Figure"_s)->SetAlpha(open ? 1 : 0.35);
        // During the automatic calls the player can't call by hand, so that the two don't mix.
        master.Button(u"Btn_Call"_s).SetEnabled(open && !data.IsAutoClick);
    }
    const auto& table = data.NumenBagBloodFete();
    const TItem* chosen = nullptr;
    for (int i = 0; i < NUMEN; ++i) {
        // The table is shown in the order of its list, unlike the depot, where PositionIndex
        // decides. Places past the end give null and are drawn empty.
        const TItem* item = table.value(i).Get();
        const bool is = item && item->IdentifierUInt64 == FChosen;
        // The choice is an id and is looked up at each drawing. If the relic has gone meanwhile,
        // chosen stays null and the buttons for keeping and selling go off.
        if (is) chosen = item;
        ShowCell(u"MC_Numen_%1"_s.arg(i), item, is);
    }
    ShowInfo(u"TF_Info"_s, chosen);
    skin.Text(u"TF_Gold"_s)->SetText(Format(FORMAT_SummonPrice, SummonPrice()));
    skin.Button(u"Btn_Keep"_s).SetEnabled(chosen && chosen->Type != TYPE_OnlySold);
    skin.Button(u"Btn_Sell"_s).SetEnabled(chosen);
    skin.Button(u"Btn_Automatic"_s).SetCaption(data.IsAutoClick ? STRING_Stop : STRING_Automatic);
    skin.Button(u"Btn_AutoSell"_s).SetCaption(STRINGS_AutoSell[data.MC_AutoSell_TaskIndex != 0]);
    skin.Button(u"Btn_AutoCompound"_s).SetCaption(STRINGS_AutoCompound[data.MC_AutoCompound_Task != 0]);
}

// One page is one hero: the index of the page is the index in the team. The result can be null,
// and the callers test for it.
THero* TPlate::Hero() const { return Team().GetHeroByIndex(FHeroPage->PageIndex()).Get(); }

void TPlate::UpdateBag() {
    const Skin bag = Skin(FClip, this).In(u"MC_Bag"_s);
    const TBloodFeteData& data = Data();
    // The quantity is set before Hero() is asked, since the page it reads depends on how many
    // heroes there are.
    FHeroPage->SetTotalQuantity(Team().Count());
    const THero* hero = Hero();
    FFigure->SetContext(hero ? hero->Identifier() : 0);
    bag.Text(u"TF_Hero"_s)->SetText(hero ? hero->Name : QString());
    const TItem* chosen = nullptr;
    const auto show = [&](const QString& path, const TItem* item, bool open) {
        const bool is = item && item->IdentifierUInt64 == FChosen;
        if (is) chosen = item;
        // The lock appears only on a cell that is closed and empty; a relic in a closed one is
        // shown without it.
        ShowCell(u"MC_Bag/"_s + path, item, is, !item && !open);
    };
    for (int i = 0; i < BODY; ++i) {
        const TItem* worn = nullptr;
        if (hero)
            for (const auto& item : hero->BloodFeteMounted())
                if (item->PositionIndex == i) worn = item.Get();
        const bool open = hero && IsOpen(*hero, i);
        show(u"MC_Body_%1"_s.arg(i), worn, open);
        // This has to follow show, because ShowCell writes the same text field and would wipe out
        // the level at which the place opens.
        if (!worn && !open)
            bag.Text(u"MC_Body_%1/TF_Level"_s.arg(i))
                ->SetText(Format(FORMAT_PlaceOpens, data.BodyLevel_OpenCount.value(i)));
    }
    for (int i = 0; i < DEPOT; ++i) {
        const TItem* there = nullptr;
        for (const auto& item : data.RealBagBloodFete())
            if (item->PositionIndex == i) there = item.Get();
        // Contrary to its name, BagFieldLocked is the number of open cells: with 12, the cells 0
        // to 11 are open and 12 shows the lock.
        show(u"MC_Cell_%1"_s.arg(i), there, quint32(i) < data.BagFieldLocked());
    }
    ShowInfo(u"MC_Bag/TF_Info"_s, chosen);
    bag.Button(u"Btn_Wear"_s).SetEnabled(chosen && hero);
    bag.Button(u"Btn_Open"_s).SetEnabled(data.BagFieldLocked() < quint32(DEPOT));
}

void TPlate::UpdateExchange() {
    const TBloodFeteData& data = Data();
    Skin(FClip, this).Text(u"MC_Exchange/TF_Debris"_s)->SetText(Format(FORMAT_Debris, data.DebrisNum));
    QList<TFollowBloodBoundExchange*> offers = AllRows<TFollowBloodBoundExchange>();
    // Offers without a relic row are dropped here, which is why the rows below use relic without a
    // test.
    offers.removeIf(
        [](const auto* offer) { return !offer->IsExchange || !FindRow<TFollowBloodBound>(offer->Identifier()); });
    FOffers->Show(offers, [this](const TUIList::Row& row, qsizetype, const TFollowBloodBoundExchange* offer) {
        const quint32 id = offer->Identifier();
        const auto relic = FindRow<TFollowBloodBound>(id);
        row.Clip(u"MC_Pic"_s)->GoToAndStop(std::max(1, relic->IconID));
        row.Show(u"TF_Name"_s, relic->Name);
        row.Show(u"TF_Price"_s, Format(FORMAT_Cost, offer->Cost));
        row.Button(
            u"Btn_Do"_s, Data().DebrisNum >= quint32(offer->Cost),
            [this, id] {
                FQuestions.Once(Relics::Trade, id, [this](const TRelicDebris& debris) {
                    // The answer gives the new amount, so nothing is subtracted here.
                    Data().DebrisId = debris.Row;
                    Data().DebrisNum = debris.Count;
                    EffectGenerateText(STRING_ExchangeSuss);
                    Update();
                });
            },
            STRING_Exchange);
    });
}

// --- The masters

void TPlate::StopAutomation() { Data().IsAutoClick = Data().IsOneKeyBloodState = false; }
void TPlate::Refused(quint32) {
    // Only Called sets the clock for the next step. After a refusal the chain would end with the
    // flags still on, and the masters would stay disabled.
    StopAutomation();
    UpdateMain();
}

// More than a question: when the table is full it also stops the automatic calls and tells the
// player.
bool TPlate::TableIsFull() {
    if (Data().NumenBagBloodFete().size() < NUMEN) return false;
    StopAutomation();
    EffectGenerateText(STRING_OverTwenty);
    UpdateMain();
    return true;
}

void TPlate::CallMaster(quint32 mode, quint32 master) {
    if (TableIsFull()) return;
    const TRelicChoices choices{quint32(Data().MC_AutoSell_TaskIndex), quint32(Data().MC_AutoCompound_Task)};
    FQuestions.Once(Relics::Call, {mode, master, choices}, [this](const TRelicCalled& called) { Called(called); })
        .Refused(Bind<&TPlate::Refused>(this));
}

void TPlate::MasterOnClick(const Event& event) {
    // The buttons share one handler, so the master is found by comparing the button that was hit
    // with each of the five.
    for (quint32 i = 0; i < TBloodFeteData::CONST_FIVE; ++i)
        if (Skin(FClip, this).Clip(u"MC_Master_%1"_s.arg(i))->Part(u"Btn_Call"_s).Get() == event.CurrentTarget)
            return CallMaster(0, i);
}

void TPlate::ButtonOnAutomatic() {
    const qint32 opens = SLogicsCore->Character()->VipData.VipOpenLevel_FollowBloodBoundAutoSynthesis;
    TBloodFeteData& data = Data();
    if (opens == 0) return EffectGenerateText(Format(Tip_3, opens));
    // The same button stops. The waiting step has to be cancelled too, or it would still make one
    // more call.
    if (data.IsAutoClick) {
        StopAutomation();
        Clock::Cancel(std::exchange(FNextCall, 0));
        return UpdateMain();
    }
    data.IsAutoClick = data.IsOneKeyBloodState = true;
    UpdateMain();
    // The first call goes out at once; only the later ones wait for the clock.
    AutomationStep();
}

// At the best master who can be called.
void TPlate::AutomationStep() {
    // The clock has run out, so its handle is no longer worth cancelling.
    FNextCall = 0;
    // On a hidden plate the chain ends here, without a call.
    if (!Visible()) return;
    // Searches from the best down and stops at 0 at the latest, whatever its state. States 0, 0,
    // 1, 1, 1 give master 1.
    quint32 master = TBloodFeteData::CONST_FIVE - 1;
    while (master > 0 && Data().FiveState[master] != 0) --master;
    CallMaster(1, master);
}

void TPlate::ButtonOnAutoSell() {
    // Flips between 0 and 1. UpdateMain shows the state on the button, and the next request
    // carries it along.
    Data().MC_AutoSell_TaskIndex ^= 1;
    Stage::Main().ClickCounts();
    UpdateMain();
}
void TPlate::ButtonOnAutoCompound() {
    Data().MC_AutoCompound_Task ^= 1;
    Stage::Main().ClickCounts();
    UpdateMain();
}

// The half is rounded down: a price of 25 becomes 12.
qint32 TPlate::SummonPrice() { return Data().CallBtnCountFree == 0 ? Data().CallCast / 2 : Data().CallCast; }

void TPlate::OnSureCallHero() {
    if (FQuestions.Waits(Relics::Summon)) return; // for the next price
    const qint32 price = SummonPrice();
    TPurchase purchase{.Cost = price};
    purchase.Text = Format(STRING_Function_SureCalll, price);
    Pay(purchase, [this] {
        // Tested when the purchase goes ahead and not at the click, as the table may have filled
        // while the player was being asked.
        if (TableIsFull()) return;
        const TRelicChoices choices{quint32(Data().MC_AutoSell_TaskIndex), quint32(Data().MC_AutoCompound_Task)};
        FQuestions.Once(Relics::Summon, choices, [] {}).Refused(Bind<&TPlate::Refused>(this));
    });
}

// --- The table

void TPlate::NumenOnClick(const Event& event) {
    // A click on an empty place keeps the earlier choice.
    for (int i = 0; i < NUMEN; ++i)
        if (Skin(FClip, this).Clip(u"MC_Numen_%1"_s.arg(i)) == event.CurrentTarget)
            if (const auto item = Data().GetBloodFeteByNumenIndex(i)) FChosen = item->IdentifierUInt64;
    UpdateMain();
}

void TPlate::Keep(QList<UInt64> items) {
    // Only a depot without a free cell is refused here. With 2 cells free and 5 relics, all 5 are
    // sent.
    if (Data().RealBagBloodFete().size() >= qsizetype(Data().BagFieldLocked()))
        return EffectGenerateText(STRING_BagFull);
    if (items.isEmpty()) return;
    FQuestions.Ask(Relics::Keep, {quint32(Data().MC_AutoCompound_Task), items}, [] {})
        .Refused(Bind<&TPlate::Refused>(this));
}

void TPlate::Sell(QList<UInt64> items) {
    if (items.isEmpty()) return;
    FQuestions.Ask(Relics::Sell, {items}, [this](const TRelicIds& sold) {
        // Only what the answer names is removed, which need not be all that was asked for.
        for (const UInt64& id : sold.Ids) Remove(id);
        Update();
    });
}

void TPlate::ButtonOnKeep() { Keep({FChosen}); }

// What is valuable isn't sold without a question.
void TPlate::ButtonOnSell() {
    // The choice may be of a relic that has left the table since; then nothing happens.
    const auto item = Data().GetBloodFeteById64Numen(FChosen.High(), FChosen.Low());
    if (!item) return;
    // Only type 1 from quality 5 upwards leads to the question; the rest is sold at once.
    if (item->Type != 1 || item->Quality < QUALITY_Valuable) return Sell({FChosen});
    const QString colour = CONST_COMMON::QUALITYCOLOR_INDEX_1[item->Quality];
    // The id is copied, because FChosen may change while the question is open.
    Ask(
        Format(STRING_SellBloodFete, colour, item->Name), [this, id = FChosen] { Sell({id}); }, true);
}

void TPlate::ButtonOnKeepAll() {
    QList<UInt64> items;
    // Takes just those that ButtonOnSellAll leaves, so each relic of the table belongs to one of
    // the two buttons.
    for (const auto& item : Data().NumenBagBloodFete())
        if (item->Type != TYPE_OnlySold) items += item->IdentifierUInt64;
    Keep(items);
}

void TPlate::ButtonOnSellAll() {
    QList<UInt64> items;
    for (const auto& item : Data().NumenBagBloodFete())
        if (item->Type == TYPE_OnlySold) items.prepend(item->IdentifierUInt64);
    Sell(items);
}

// --- The depot and the heroes

// The first click chooses a relic; the next one moves it to a free cell, or lets it devour what is there.
void TPlate::CellOnClick(const Event& event) {
    THero* hero = Hero();
    const TItem* there = nullptr;
    quint32 position = 0;
    bool body = false;
    const Skin bag = Skin(FClip, this).In(u"MC_Bag"_s);
    // One loop goes over both groups: below BODY the index is a place on the hero, from there on a
    // cell of the depot, counted from 0 again.
    for (int i = 0; i < BODY + DEPOT; ++i) {
        const bool worn = i < BODY;
        const int at = worn ? i : i - BODY;
        if (bag.Clip((worn ? u"MC_Body_%1"_s : u"MC_Cell_%1"_s).arg(at)) != event.CurrentTarget) continue;
        body = worn;
        position = quint32(at);
        for (const auto& item : worn&& hero ? hero->BloodFeteMounted()
                                : worn      ? TBloodFeteData::TItems()
                                            : Data().RealBagBloodFete())
            if (item->PositionIndex == at) there = item.Get();
    }
    // What was clicked becomes the new choice, or none if the cell is empty, while the former
    // choice is kept aside for the steps below.
    const UInt64 chosen = std::exchange(FChosen, there ? there->IdentifierUInt64 : UInt64());
    // It is a second click only if another relic was chosen before. Clicking the same one again
    // leaves it chosen and does nothing else.
    const bool second = chosen.Whole() != 0 && !(chosen == FChosen);
    const quint32 owner = body && hero ? hero->Identifier() : 0;
    if (second && !there && body && hero && !IsOpen(*hero, int(position))) {
        EffectGenerateText(Format(FORMAT_StillClosed, Data().BodyLevel_OpenCount.value(position)));
    } else if (second && !there) {
        // The answer says where the relic now is, and Put takes it from its old place. Owner is 0
        // for a cell of the depot.
        FQuestions.Ask(Relics::Move, {owner, position, chosen}, [this](const TRelic& moved) {
            Put(moved);
            Update();
        });
    } else if (second) {
        // The relic chosen first is the one that eats, and the one clicked now is eaten. The first
        // may lie in the depot or be worn by the hero of this page, so both are searched for its
        // name.
        const auto eater = Data().GetBloodFeteById64Real(chosen.High(), chosen.Low());
        const auto worn = hero ? hero->GetBloodFeteById64(chosen.High(), chosen.Low()) : nullptr;
        const QString name = eater ? eater->Name : worn ? worn->Name : QString();
        const TRelicDevour devour{worn && hero ? hero->Identifier() : 0, chosen, there->IdentifierUInt64};
        Ask(Format(FORMAT_Devour, name, there->Name),
            [this, devour] { FQuestions.Once(Relics::Devour, devour, [] {}).Refused(Bind<&TPlate::Refused>(this)); });
        // The clicked relic had become the choice above, but it may be about to vanish.
        FChosen = {};
    }
    UpdateBag();
}

bool TPlate::IsOpen(const THero& hero, int place) {
    const auto& levels = Data().BodyLevel_OpenCount;
    // With levels 10, 20 and 30, a hero of level 25 has places 0 and 1 open. A place past the end
    // of the list is closed.
    return place < levels.size() && hero.Level >= levels[place];
}

// Whatever comes of it, the choice ends.
void TPlate::ButtonOnWear() {
    THero* hero = Hero();
    if (!hero) return;
    // Kept in a local, because the requests below still need the id after the choice is cleared.
    const UInt64 chosen = std::exchange(FChosen, {});
    UpdateBag();
    const auto ask = [&](const Exchange<TRelicPlace>& exchange, int place) {
        FQuestions.Ask(exchange, {hero->Identifier(), quint32(place), chosen}, [] {})
            .Refused(Bind<&TPlate::Refused>(this));
    };
    // One button does both: what this hero wears is taken off, anything else is put on.
    if (const auto worn = hero->GetBloodFeteById64(chosen.High(), chosen.Low()))
        return ask(Relics::TakeOff, worn->PositionIndex);
    for (int place = 0; place < BODY; ++place) {
        // The search ends at the first closed place, which relies on the levels rising from place
        // to place. With places 0 and 1 taken and 2 closed, the player reads the level for 2.
        if (!IsOpen(*hero, place))
            return EffectGenerateText(Format(FORMAT_NextPlace, Data().BodyLevel_OpenCount.value(place)));
        const auto taken = [place](const auto& item) { return item->PositionIndex == place; };
        if (std::ranges::none_of(hero->BloodFeteMounted(), taken)) return ask(Relics::PutOn, place);
    }
    EffectGenerateText(STRING_AllTaken);
}

void TPlate::OneKeyHeChengFunction_C() {
    // The request goes out with its default values, all 0, which asks for the loose relics to be
    // merged and not for a particular pair.
    FConfirm->Ask(0, STRING_Function_OnekeyHeCheng,
                  [this] { FQuestions.Once(Relics::Devour, {}, [] {}).Refused(Bind<&TPlate::Refused>(this)); });
}

void TPlate::ButtonOnOpenCell() {
    if (FQuestions.Waits(Relics::OpenCells)) return; // for the next price
    const TBloodFeteData& data = Data();
    const auto& prices = data.BagCost_ByCount;
    if (prices.isEmpty()) return;
    // The price depends on the cells bought so far. With 10 open from the start and 12 open now, 2
    // are bought, so index 2, the third price, applies. Fewer than at the start count as none
    // bought.
    const qsizetype bought = std::max<qsizetype>(0, qsizetype(data.BagFieldLocked()) - data.BagCellOpened);
    TPurchase purchase{.Cost = qint32(AtOrLast(prices, bought)), .AskAlways = true};
    purchase.Text = Format(FORMAT_OpenCell, purchase.Cost);
    Pay(purchase, [this] {
        FQuestions.Once(Relics::OpenCells, 1, [this](quint32 locked) {
            // The answer is the new number of open cells as a whole, not an increase.
            Data().SetBagFieldLocked(locked);
            UpdateBag();
        });
    });
}
