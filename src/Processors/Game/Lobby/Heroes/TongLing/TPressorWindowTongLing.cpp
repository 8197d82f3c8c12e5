/*
 * Runs the window where beasts are put into formation, trained, evolved, washed and devoured. The
 * beasts live in a list shared through SLogicsCore, and their wash attributes in a second one,
 * matched by identifier. The panels ask for things through FActions; the answers change the shared
 * data, and Update redraws the visible page and the strip of cells. Panels exist once SkinDispatch
 * has run, yet packets may come earlier, so handlers that can run by then test for a panel or go
 * through Update.
 */
#include "Processors/Game/Lobby/Heroes/TongLing/TPressorWindowTongLing.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/OwnedItems.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/VO/BeastRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TONGLING.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_TONGLING;

namespace {
constexpr quint32 TONGLING_ID = 0x0700001A, LEVEL_First = 32;
constexpr QPointF ICON_Offset{56, 85}; // of what is dragged, from the pointer

// The wash attributes are kept apart from the records, so they are looked up by both halves of the
// identifier. The callers expect null when there is no entry.
Ptr<TTongLingData> WashedOf(const TBeastKey& beast) {
    return SLogicsCore->TongLingDatas()->GetTongLingDataById64(beast.Identifier0, beast.Identifier1);
}
QString CurrencyOf(qint32 type) { return type == 0 ? STRING_COMMON::ITEMNAME_Coin : STRING_COMMON::ITEMNAME_Gold; }
// Copies the contract into the shared data, from which the panels draw. Both the full list and the
// answer to an upgrade come through here.
void Keep(const TContract& contract) {
    TTongLingDatas& data = *SLogicsCore->TongLingDatas();
    data.ContractID = qint32(contract.Level);
    data.CurExp = qint32(contract.Experience);
    data.ContractCount = qint32(contract.Count);
}
} // namespace

// A reference to the shared list itself, not a copy. Adding, removing or sorting moves its
// entries, so a pointer into it must not be kept across an answer from the server; look the beast
// up again by its key.
QList<TTongLingRecord>& TPressorWindowTongLing::Records() { return *SLogicsCore->TongLingData(); }

void TPressorWindowTongLing::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_TongLing);
    SetLooks(TONGLING_ID, u"MC_TongLing"_s);
    SLobbyNews->Level.Hear<&TPressorWindowTongLing::LevelUp>(this);
    SetActions();
}

void TPressorWindowTongLing::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FQuestions.Hear(Beasts::List, [this](const TBeastList& list) { Listed(list); });
    FQuestions.Hear(Beasts::Change, [this](const TTongLingRecord& beast) { Changed(beast); });
    FQuestions.Hear(Beasts::Opened, [] {});
    FQuestions.Hear(Beasts::LittlePet, [](quint32 pet) { SLobbyNews->LittlePet.Tell(pet); });
    FQuestions.Hear(Beasts::Others, [this](const TOthersBeasts& others) {
        if (const auto inspector = Feature<TProcessorInspector>()) inspector->UpdataWindowHeroInfor(others);
    });
    FQuestions.Hear(Beasts::Positions, [this](const TBeastNumbers& open) {
        FPositions = open.Numbers;
        Update();
    });
    FQuestions.Hear(Beasts::Cells, [this](const TBeastNumbers& open) {
        SLogicsCore->TongLingOpened() = open.Numbers;
        Update();
    });
    FQuestions.Hear(Beasts::OpenLast, [this] { // the start and each new level ask as well
        // The answer carries no cell number, so the last cell's is added here. OpenLastCell, which
        // knows what it asked for, adds its own number.
        SLogicsCore->TongLingOpened() += TPressorTongLingCultivate::CAPACITY_Cells;
        Update();
    });
    FQuestions.Hear(Beasts::Totals, [this](const TBeastTotals& totals) {
        // Copies as many values as came, so TongLingAtt must have room for them.
        std::ranges::copy(totals.Values, SLogicsCore->TongLingDatas()->TongLingAtt.begin());
        if (FBattle) FBattle->UpdateAttUI();
    });
    FQuestions.Hear(Beasts::Points, [this](quint32 points) {
        FEvolutionPoint = points;
        if (FEvolve) FEvolve->SetPoint(points);
    });
}

// Fills the functions that the panels reach through the pointer to FActions, so that a panel needs
// to know neither this window nor the network. No record changes when a question goes out: the
// handler of the answer changes it and then redraws, and a refused question leaves the beasts as
// they were.
void TPressorWindowTongLing::SetActions() {
    TTongLingActions& does = FActions;
    does.TraceMsg = [this](const QString& text) { EffectGenerateText(text); };
    does.Pay = [this](const TPurchase& purchase, std::function<void()> paid) { Pay(purchase, std::move(paid)); };
    does.Ask = [this](const QString& question, std::function<void()> agreed) { Ask(question, std::move(agreed)); };
    does.ShowPanelByType = Bind<&TPressorWindowTongLing::ShowPanelByType>(this);
    does.Goto = [this](int page) {
        // OpensAt gives 0 for a page without a limit, so such a page passes at any level, and
        // ClosedText is used here just for the two that have one.
        if (SLogicsCore->Character()->GetMainLevel() < OpensAt(page)) return EffectGenerateText(ClosedText(page));
        FTab->SwithTagManual(page);
    };
    does.OpenShop = [this] { GotoPanel(CONST_POPTIPS::POPTIP_Goto_Mall); };
    does.Release = [this](const TBeastKey& beast) {
        FQuestions.Ask(Beasts::Drop, beast, [this](const TBeastReleased& released) { Released(released); });
    };
    // This answer changes nothing. The beast's new position is taken over when Beasts::Change
    // brings the record.
    does.TakeOut = [this](const TBeastKey& beast) { FQuestions.Ask(Beasts::Take, beast, [](quint32) {}); };
    does.Train = [this](const TBeastTrain& train) {
        FQuestions.Once(Beasts::Train, train, [this, train](quint32 end) {
            const auto beast =
                std::ranges::find_if(Records(), [&](const auto& each) { return TBeastKey(each) == train; });
            if (beast == Records().end()) return;
            beast->PosPeiYang = qint32(train.Cell);
            beast->ModPeiYang = qint32(train.Mode);
            beast->TypePeiYang = qint32(train.Option);
            beast->TimeOver = qint32(end);
            Skin(FMain, this).Clip(u"MC_02/MC_Mode"_s)->SetVisible(false);
            Update();
        });
    };
    does.Hurry = [this](const TBeastKey& beast) {
        // Without the item nothing is asked of the server; the player is offered the way to the
        // shop instead.
        if (OwnedItems(Configured(TongLing_PropId)) == 0)
            return Ask(STRING_NoWhistles, [this] { FActions.OpenShop(); });
        FQuestions.Once(Beasts::Hurry, beast, [this, beast](quint32) {
            for (TTongLingRecord& each : Records())
                if (TBeastKey(each) == beast) each.TimeOver -= ConfigValueOrNone(TongLing_Time).ToInt();
            EffectGenerateText(TONGLING_60);
            Update();
        });
    };
    does.Finish = [this](const TBeastKey& beast) {
        FQuestions.Once(Beasts::Finish, beast, [this, beast](const TBeastFaster& faster) {
            for (TTongLingRecord& each : Records())
                if (TBeastKey(each) == beast) each.TimeOver = qint32(faster.EndTime);
            EffectGenerateText(TONGLING_60);
            Update();
        });
    };
    does.Collect = [this](const TBeastKey& beast) {
        FQuestions.Ask(Beasts::Collect, beast, [this, beast](const TBeastCollected& collected) {
            for (TTongLingRecord& each : Records()) {
                if (TBeastKey(each) != beast) continue;
                const auto kind = FindRow<TBB_Status>(quint32(each.Id));
                EffectBetween((kind ? kind->Name : QString()) + TONGLING_19, collected.Experience);
                // Clears the cell number that the answer to Train had set. This comes before
                // Update, so that the pages are drawn with him out of his cell.
                each.PosPeiYang = 0;
            }
            Update();
        });
    };
    does.OpenLastCell = [this](quint32 cell) {
        FQuestions.Once(Beasts::OpenLast, cell, [this, cell] {
            SLogicsCore->TongLingOpened() += cell;
            Update();
        });
    };
    does.Wash = [this](const TBeastWash& wash) {
        FQuestions
            .Once(Beasts::Wash, wash,
                  [this](const TBeastWashed& washed) {
                      // The new attributes are merely a proposal at this point. They wait in
                      // WashingAttribute until KeepWash takes them over or throws them away.
                      if (const auto data = WashedOf(washed)) data->WashingAttribute = washed.Attributes;
                      FPractice->Updata();
                  })
            .Refused([this](quint32) { FPractice->Updata(); });
    };
    does.KeepWash = [this](const TBeastWash& choice) {
        FQuestions.Ask(Beasts::KeepWash, choice, [this](const TBeastWash& answer) {
            const auto data = WashedOf(answer);
            // A Way other than 0 in the answer makes the proposed attributes the beast's own; 0
            // discards them. It is the server's answer that counts here, not the choice that was
            // sent.
            if (data && answer.Way != 0) {
                data->UpdateWashingDateToWashData();
                EffectGenerateText(TONGLING_69);
            } else if (data) {
                data->ClearWashingAttribute();
            }
            FPractice->Updata();
        });
    };
    does.Devour = [this](const TBeastDevour& devour) {
        FQuestions.Once(Beasts::Devour, devour, [this](const TBeastDevoured& devoured) { Devoured(devoured); });
    };
    does.Evolve = [this](const TBeastEvolve& evolve) {
        FQuestions.Once(Beasts::Evolve, evolve, [this](quint32 points) {
            EffectBetween(TONGLING_17, points);
            Update();
        });
    };
    does.BuyBeast = [this](quint32 offer) {
        FQuestions.Once(Beasts::BuyBeast, offer, [this, offer] {
            if (const auto row = FindRow<TBB_EvoShope>(offer)) EffectBetween(TONGLING_16, quint32(row->Cost));
        });
    };
    does.Feed = [this](const TBeastFeed& feed) {
        FQuestions.Once(Beasts::Feed, feed, [this] { FRapid->UpdateView(); });
    };
    does.BuyStones = [this](quint32 offer) {
        FQuestions.Once(Beasts::BuyStones, {offer, 1}, [this] {
            EffectGenerateText(TONGLING_90);
            FRapid->UpdateView();
        });
    };
    does.UpgradeContract = [this] {
        FQuestions.Once(Beasts::Contract, {},
                        [this](const TContractAnswer& answer) { PacketPerform_SC_Contract(answer); });
    };
}

void TPressorWindowTongLing::SkinDispatch(const Skin& skin) {
    using T = TPressorWindowTongLing;
    skin.Clip(u"MC_Main"_s, FMain);
    const Skin main = skin.In(u"MC_Main"_s);
    // The page number picks both the clip and the place in FPanels: page 2 takes MC_02 and
    // FPanels[2]. The type of the panel is deduced from the member passed in, so that member has
    // to be declared with the exact class. Update walks through FPanels without testing for null,
    // so a new page needs its line below.
    const auto panel = [&]<class P>(P*& made, TPage page) {
        made = Create<P>(this, main.Clip(u"MC_0%1"_s.arg(page)), &FActions).Get();
        FPanels[page] = made;
    };
    panel(FBattle, PAGE_Battle);
    panel(FAnimal, PAGE_Animal);
    panel(FCultivate, PAGE_Cultivate);
    panel(FEvolve, PAGE_Evolve);
    panel(FPractice, PAGE_Practice);
    panel(FDevour, PAGE_Devour);
    FRapid = Create<TProcessorTuFeiPeiYang>(this, skin.Clip(u"MC_Rapid"_s), &FActions).Get();
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; i < PAGE_Count; ++i) {
        FTab->SetTabByIndex(main.Clip(u"MC_Tab_%1"_s.arg(i)), i);
        FTab->SetTabCaptionByIndex(STRINGS_Tabs[i], i);
    }
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    FTab->OnOver = Bind<&T::TabOnOver>(this);
    FTab->OnOut = [this](qint32, bool) { ProcessorTipOnOut(); };
    for (int i = 0; i < UINTCOUNT; ++i) {
        TimelineClip* cell = main.Clip(u"MC_Slot_%1"_s.arg(i));
        cell->On<&T::CellOnClick>(Pointer::Click, this);
        cell->On<&T::CellOnDown>(Pointer::Down, this);
        cell->On<&T::CellOnOver>(Pointer::RollOver, this);
        cell->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
    }
    main.Button<&T::ButtonOnLeft>(u"Btn_Left"_s);
    main.Button<&T::ButtonOnRight>(u"Btn_Right"_s);
    main.Button<&T::extendSend>(u"Btn_Extend"_s);
    main.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(main.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::TongLingAnimal);
    skin.Clip(u"MC_Drag"_s, FMouseIcon);
    // The icon lies under the pointer while a beast is dragged, and would otherwise take the
    // pointer events meant for what is beneath it.
    FMouseIcon->SetTakesPointer(false);
    FMouseIcon->SetChildrenTakePointer(false);
    FMouseIcon->SetVisible(false);
    // Heard on the stage and not on a cell, because the button may be let go anywhere, even
    // outside this window.
    Stage::Main().On<&T::UpEvent>(Pointer::Up, this);
}

// The first ones come with this level.
void TPressorWindowTongLing::LevelUp() {
    // The level is tested first, so the flag is set just when the list is really asked for. At
    // level 31 nothing happens, at 32 the question goes out, and at 33 the flag holds it back.
    if (SLogicsCore->Character()->GetMainLevel() >= LEVEL_First && !std::exchange(FAsksAtLevel, true))
        PacketPerform_CS_TongLingReq();
}

void TPressorWindowTongLing::PacketPerform_CS_TongLingReq() {
    FQuestions.Ask(Beasts::List, {}, [this](const TBeastList& list) { Listed(list); });
}

void TPressorWindowTongLing::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    const quint32 level = SLogicsCore->Character()->GetMainLevel();
    const bool has = ConfigValueOrNone(TongLing_HasPractice).ToIntOrZero() != 0;
    // These two pages open at levels from the configuration, so their tabs are set anew at each
    // mount. Without TongLing_HasPractice they are hidden whatever the level.
    for (const TPage page : {PAGE_Practice, PAGE_Devour}) {
        FTab->SetTabEnabledByIndex(page, level >= OpensAt(page));
        if (!has) FTab->SetTabHideByIndex(page);
    }
    FTab->SetTabIndex(FAllIndexSelect);
    FEvolve->SetPoint(FEvolutionPoint);
    // Sorted before Update, because the strip and the choice both go by the place in the list.
    PaiXu();
    Update();
    ShowPanelByType(VIEW_Main);
}

void TPressorWindowTongLing::AskServer() { PacketPerform_CS_TongLingReq(); }

void TPressorWindowTongLing::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Done before the test for visibility, since the icon in the lobby has to light up while this
    // window is closed. FTrained holds the last result, so the icon is told when it changes and
    // not at each call.
    const bool trained =
        std::ranges::any_of(Records(), [now = qint64(STimingCore->GetServerTick())](const auto& beast) {
            return beast.isPeiYang() && beast.TimeOver <= now;
        });
    if (std::exchange(FTrained, trained) != trained)
        ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Function, CONST_SHORTCUTS::TYPE_Function_TongLing,
                                   trained);
    if (!FClip || !Visible()) return;
    FCultivate->UpdateTimes();
    if (FDragging) {
        // The pointer is turned from stage into window coordinates, then the offset is taken off:
        // a pointer at (200, 150) puts the icon at (144, 65).
        const QPointF at = FClip->FromStage(Stage::Main().PointerPoint()) - ICON_Offset;
        FMouseIcon->Move(at.x(), at.y());
    }
}

void TPressorWindowTongLing::ShowPanelByType(int view) {
    FMain->SetVisible(view == VIEW_Main);
    FRapid->SetVisible(view != VIEW_Main);
    // The kind of view is set before UpdateView, which is to draw it. FRapid serves for both views
    // beside the main one.
    FRapid->SetStoneShop(view == VIEW_Stones);
    if (view != VIEW_Main) FRapid->UpdateView();
}

// --- What the server tells

void TPressorWindowTongLing::Listed(const TBeastList& list) {
    // The packet is the whole truth, so both lists are emptied and filled together. The
    // identifiers are copied into the wash entry because WashedOf finds it by them. Sorting comes
    // before Update, as the chosen beast is known by his place.
    TTongLingDatas& data = *SLogicsCore->TongLingDatas();
    Records().clear();
    data.TongLingData.clear();
    for (const TBeast& beast : list.Beasts) {
        Records() += beast;
        TTongLingData washed = beast.Washed;
        washed.Id0 = beast.Identifier0;
        washed.Id1 = beast.Identifier1;
        data.AddTongLingData(washed);
    }
    FOpenCells = list.OpenCells;
    FEvolutionPoint = list.EvolutionPoints;
    SLogicsCore->TongLingOpened() = list.TrainingCells;
    FPositions = list.FormationPositions;
    Keep(list.Contract);
    if (FEvolve) FEvolve->SetPoint(FEvolutionPoint);
    PaiXu();
    Update();
}

void TPressorWindowTongLing::Changed(const TTongLingRecord& beast) {
    const auto known =
        std::ranges::find_if(Records(), [&](const auto& each) { return TBeastKey(each) == TBeastKey(beast); });
    if (known == Records().end()) {
        Records() += beast;
        // A new beast gets an empty wash entry of his own, so that later answers about washing
        // find one to fill.
        TTongLingData washed;
        washed.Id0 = beast.Identifier0;
        washed.Id1 = beast.Identifier1;
        SLogicsCore->TongLingDatas()->AddTongLingData(washed);
        PaiXu();
    } else {
        // The old position has to be read before the record is overwritten. The order depends on
        // nothing else, so the list is sorted again just when it differs.
        const bool moves = known->Position != beast.Position;
        *known = beast;
        if (moves) PaiXu();
    }
    Update();
    const auto heros = Feature<TProcessorHeros>();
    if (FClip && heros) heros->UpdateHerosBaseAttributeReq(); // the beasts help them
}

void TPressorWindowTongLing::Released(const TBeastReleased& released) {
    Records().removeIf([&](const TTongLingRecord& each) { return TBeastKey(each) == TBeastKey(released); });
    // An amount of 0 means there is nothing to report, and the beast goes without a message.
    if (released.Amount != 0) EffectBetween(TONGLING_18, released.Amount);
    Update();
}

void TPressorWindowTongLing::Devoured(const TBeastDevoured& devoured) {
    if (const auto washed = WashedOf(devoured)) washed->WashAttribute = devoured.Attributes;
    // The eater's level and experience are taken over at once. The eaten beast isn't named here,
    // so the whole list is asked for at the end, and its answer drops him.
    for (TTongLingRecord& each : Records()) {
        if (TBeastKey(each) != TBeastKey(devoured)) continue;
        each.CurExp = qint32(devoured.CurExp);
        each.Level = qint32(devoured.Level);
        break;
    }
    EffectGenerateText(TONGLING_72);
    FDevour->Reset();
    PacketPerform_CS_TongLingReq(); // one is gone
}

void TPressorWindowTongLing::PacketPerform_SC_Contract(const TContractAnswer& answer) {
    // A result other than 0 is an error code: it is shown, and the contract stays as it was.
    if (answer.Result != 0) return EffectGenerateTextByErrorCode(answer.Result);
    Keep(answer.Contract);
    EffectGenerateText(STRING_ContractUp);
    FBattle->UpdateContract();
}

void TPressorWindowTongLing::EffectBetween(const QString& text, quint32 number) {
    // Puts the number wherever the text has '&': "+&" with 25 becomes "+25". It works on a copy,
    // since replace changes the string it is called on.
    EffectGenerateText(QString(text).replace(u'&', QString::number(number)));
}

// --- Pages

quint32 TPressorWindowTongLing::OpensAt(int page) {
    return page == PAGE_Practice ? Configured(TongLing_PracticeOpenLimit)
           : page == PAGE_Devour ? Configured(TongLing_DevourOpenLimit)
                                 : 0;
}

QString TPressorWindowTongLing::ClosedText(int page) {
    // Has words for two pages: whatever isn't PAGE_Practice gets the text for PAGE_Devour. Ask for
    // it after making sure that the page is one of them.
    return TUtilityString::Format(page == PAGE_Practice ? TONGLING_74 : TONGLING_75, OpensAt(page));
}

void TPressorWindowTongLing::TabOnSwitch(qint32 page) {
    FAllIndexSelect = page;
    // The strip goes back to its first page before Choose(0), which counts from FPage; otherwise
    // the choice would fall on the first beast of a later page.
    FPage = 0;
    if (page == PAGE_Devour) FDevour->Reset();
    Update();
    Choose(0);
}

void TPressorWindowTongLing::TabOnOver(qint32 page, bool enabled) {
    // Open tabs need no hint, and the pages before PAGE_Practice have no level limit to tell of.
    if (enabled || page < PAGE_Practice) return;
    THint hint;
    hint.SetCaption(ClosedText(page));
    ProcessorTipOnOver(hint);
}

void TPressorWindowTongLing::PaiXu() {
    // Position 1 ranks 3, a higher position 2, and no position 1; the highest rank comes first.
    // Positions 0, 2, 1, 0 rank 1, 2, 3, 1, so the third beast leads, then the second, the first
    // and the fourth. The stable sort keeps beasts of equal rank in the order they had.
    for (TTongLingRecord& beast : Records()) beast.index = beast.Position == 1 ? 3 : beast.Position > 1 ? 2 : 1;
    std::ranges::stable_sort(Records(), std::greater(), &TTongLingRecord::index);
}

void TPressorWindowTongLing::Update() {
    // Panels and clips don't exist before the resources are in. Handlers may call this at any
    // time: the data is kept, and MountPerform draws it later.
    if (!IsResourcesLoadCompleted()) return;
    for (qint32 i = 0; i < PAGE_Count; ++i) FPanels[i]->SetVisible(i == FAllIndexSelect);
    // The texts are found by adding the page number to TongLing1, so their rows must follow one
    // another in the order of the pages.
    Skin(FMain, this).Text(u"TX_gold"_s)->SetText(TUtilityString::GetText(qint32(TongLing1) + FAllIndexSelect));
    FBattle->Refresh(FPositions);
    FBattle->UpdateAttUI();
    FBattle->UpdateContract();
    FCultivate->Refresh();
    setPerTure();
    if (FRapid->Visible()) FRapid->UpdateView();
}

// --- The strip

TTongLingRecord* TPressorWindowTongLing::RecordAt(int cell) const {
    // Counts over the whole list: with 6 cells to a page, cell 2 of page 1 is beast 8. Null for a
    // cell without a beast, and for the -1 that CellOf gives when no cell matches.
    const qsizetype at = FPage * UINTCOUNT + cell;
    return cell >= 0 && at < Records().size() ? &Records()[at] : nullptr;
}

int TPressorWindowTongLing::CellOf(const Event& event) const {
    for (int i = 0; i < UINTCOUNT; ++i)
        if (Skin(FMain, const_cast<TPressorWindowTongLing*>(this)).Clip(u"MC_Slot_%1"_s.arg(i)) == event.CurrentTarget)
            return i;
    return -1;
}

void TPressorWindowTongLing::valuation() {
    const Skin main(FMain, this);
    // There is one price per cell, so their count is the number of cells there can be. Pages are
    // rounded up: 13 cells at 6 to a page make (13 + 5) / 6 = 3. At least one page remains when
    // there are no prices, which keeps the range for clamp valid.
    const qint32 cells = ConfigValueOrNone(TongLing_Buy).Count(),
                 pages = std::max(1, (cells + UINTCOUNT - 1) / UINTCOUNT);
    FPage = std::clamp(FPage, 0, pages - 1);
    for (int i = 0; i < UINTCOUNT; ++i) {
        const Skin cell = main.In(u"MC_Slot_"_s, i);
        const TTongLingRecord* beast = RecordAt(i);
        const auto kind = beast ? FindRow<TBB_Status>(quint32(beast->Id)) : nullptr;
        TTongLingPanel::ShowCell(cell, beast, quint32(FPage * UINTCOUNT + i) < FOpenCells);
        cell.Text(u"TF_Name"_s)->SetText(kind ? kind->Name : QString());
        cell.Clip(u"MC_Chosen"_s)->SetVisible(beast && beast->isSelect);
    }
    main.Text(u"TF_Page"_s)->SetText(u"%1/%2"_s.arg(FOpenCells).arg(cells));
    main.Button(u"Btn_Left"_s).SetEnabled(FPage > 0);
    main.Button(u"Btn_Right"_s).SetEnabled(FPage + 1 < pages);
}

// Nothing is chosen on the pages that beasts are dragged to.
void TPressorWindowTongLing::setPerTure() {
    const bool chooses =
        FAllIndexSelect == PAGE_Animal || FAllIndexSelect == PAGE_Evolve || FAllIndexSelect == PAGE_Practice;
    // The choice is a place in the list, which may have become shorter since; then it falls back
    // to the first beast.
    if (FSelected >= Records().size()) FSelected = 0;
    TTongLingRecord* beast = chooses && !Records().isEmpty() ? &Records()[FSelected] : nullptr;
    // Marks the chosen beast by address and clears the mark on the others. On a page that doesn't
    // choose, beast is null and all marks go. The panels below get null as well when the list is
    // empty.
    for (TTongLingRecord& each : Records()) each.isSelect = &each == beast;
    valuation();
    if (FAllIndexSelect == PAGE_Animal) FAnimal->SetMsg(beast);
    if (FAllIndexSelect == PAGE_Evolve) FEvolve->SetMsg(beast);
    if (FAllIndexSelect == PAGE_Practice) FPractice->SetMsg(beast);
}

void TPressorWindowTongLing::Choose(int cell) {
    FSelected = FPage * UINTCOUNT + cell;
    const TTongLingRecord* beast = RecordAt(cell);
    if (FAllIndexSelect == PAGE_Practice && beast && beast->isPeiYang()) EffectGenerateText(TONGLING_71);
    setPerTure();
}

void TPressorWindowTongLing::ButtonOnPage(int pages) {
    // Not checked here: valuation brings FPage back into range. The choice stays where it was,
    // even if its cell is no longer in view.
    FPage += pages;
    valuation();
}

void TPressorWindowTongLing::CellOnClick(const Event& event) {
    const int cell = CellOf(event);
    const TTongLingRecord* beast = RecordAt(cell);
    if (!beast) {
        // An empty cell counts as locked from FOpenCells on: with 8 open, cells 0 to 7 do nothing
        // and cell 8 starts a purchase.
        if (quint32(FPage * UINTCOUNT + cell) >= FOpenCells) extendSend();
        return;
    }
    Choose(cell);
}

void TPressorWindowTongLing::CellOnOver(const Event& event) {
    const TTongLingRecord* beast = RecordAt(CellOf(event));
    const auto kind = beast ? FindRow<TBB_Status>(quint32(beast->Id)) : nullptr;
    if (!kind) return;
    THint hint;
    hint.SetCaption(kind->Name + u" · "_s + TUtilityString::Format(FORMAT_Level, beast->Level) + u"%n"_s + kind->Desc);
    ProcessorTipOnOver(hint);
}

void TPressorWindowTongLing::extendSend() {
    // Until the answer comes, FOpenCells is still the old count, and a second question would show
    // the price just paid.
    if (FQuestions.Waits(Beasts::BuyCell)) return;        // for the next price
    const Value prices = ConfigValueOrNone(TongLing_Buy); // of each cell: [currency, amount]
    if (qint64(FOpenCells) >= prices.Count()) return EffectGenerateText(TONGLING_K);
    // The number of open cells is also the place of the next price: with 8 open, prices[8] belongs
    // to the ninth cell.
    const Value price = prices[qint32(FOpenCells)];
    const QString text = ConsumeFrameCopy(CONST_SYSTEMLANGUAGE::ConsumerConfirm_TongLing_Expend).DescribeString();
    Ask(TUtilityString::Format(text, price[1].ToInt(), CurrencyOf(price[0].ToInt())), [this] {
        FQuestions.Once(Beasts::BuyCell, {}, [this](quint32 open) {
            FOpenCells = open;
            Update();
        });
    });
}

// --- Dragging

void TPressorWindowTongLing::CellOnDown(const Event& event) {
    const TTongLingRecord* beast = RecordAt(CellOf(event));
    const auto kind = beast ? FindRow<TBB_Status>(quint32(beast->Id)) : nullptr;
    if (!kind) return;
    // Each page has its own rule for who may be dragged, and some refusals say why. The pages
    // under default choose beasts by clicking, so nothing is dragged there.
    switch (FAllIndexSelect) {
    case PAGE_Battle:
        if (beast->isTongLingZhen()) return;
        break;
    case PAGE_Cultivate:
        if (beast->isPeiYang()) return;
        if (beast->isCanEvolve) return EffectGenerateText(TONGLING_o);
        break;
    case PAGE_Devour:
        if (beast->isPeiYang()) return EffectGenerateText(TONGLING_65);
        if (beast->isTongLingZhen()) return EffectGenerateText(TONGLING_66);
        break;
    default:
        return;
    }
    FDragging = true;
    // Kept apart from the list, whose entries may move or vanish before the button is let go.
    FDragged = *beast;
    // Frames count from 1, so a picture number of 0 falls back to the first.
    FMouseIcon->GoToAndStop(std::max(1, kind->SmPic));
    FMouseIcon->SetVisible(true);
}

void TPressorWindowTongLing::DragEnd() {
    FDragging = false;
    FMouseIcon->SetVisible(false);
}

void TPressorWindowTongLing::UpEvent(PointerEvent& event) {
    if (!FDragging) return;
    // The drag ends before the beast is looked up or dropped, so the icon goes away however that
    // turns out. A beast who has left the list in the meantime isn't dropped.
    DragEnd();
    if (const auto beast = TTongLingPanel::Find(FDragged); beast != Records().end()) Drop(*beast, event.StagePoint);
}

void TPressorWindowTongLing::Drop(const TTongLingRecord& beast, QPointF point) {
    const Skin main(FMain, this);
    // The target is found by the bounds of the clips on the stage, so it doesn't matter which of
    // them got the event.
    const auto under = [&](const QString& part) { return main.Clip(part)->BoundsIn(&Stage::Main()).contains(point); };
    if (FAllIndexSelect == PAGE_Devour)
        for (int i = 0; i < 2; ++i)
            if (under(u"MC_05/MC_Slot_%1"_s.arg(i))) return FDevour->SetMsg(beast, i);
    if (FAllIndexSelect == PAGE_Cultivate)
        for (int i = 0; i < TPressorTongLingCultivate::CAPACITY_Cells; ++i)
            if (under(u"MC_02/train%1"_s.arg(i)) && FCultivate->CanTake(i)) return FCultivate->ChooseMode(beast, i);
    if (FAllIndexSelect != PAGE_Battle) return;
    for (int i = 0; i < TPressorTongLingBattle::CAPACITY_Cells; ++i) {
        if (!under(u"MC_00/rabbit%1"_s.arg(i))) continue;
        // Cells count from 0 and positions from 1, as position 0 means he isn't placed: cell 0 is
        // position 1.
        const auto there = std::ranges::find(Records(), i + 1, &TTongLingRecord::Position);
        // Whoever stands there is asked out before the new one is put in. An empty position has to
        // be among the open ones; otherwise the drop ends here without a question.
        if (there != Records().end()) FActions.TakeOut(*there);
        else if (!FPositions.contains(quint32(i + 1))) return;
        TBeastPut put;
        // Copies just the key part of the beast; the position is set separately to where he was
        // dropped.
        static_cast<TBeastKey&>(put) = beast;
        put.Position = quint32(i + 1);
        return void(FQuestions.Ask(Beasts::Put, put, [](quint32) {}));
    }
}
