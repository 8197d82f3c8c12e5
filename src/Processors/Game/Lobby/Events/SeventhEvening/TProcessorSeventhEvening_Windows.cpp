// What opens beside the feast: ranking, shop, rules and log.
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/Exercise/SeventhEvening/TSeventhEvening.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningPackets.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningWindows.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/TProcessorSeventhEvening.h"
#include "Resources/Strings/STRING_SEVENTHEVENING.h"

using namespace CONST_NETWORK;
using namespace STRING_SEVENTHEVENING;

// Called from SkinDispatch. The handlers of the shop are set here, before it can be opened,
// because its hero button calls OnShowRecruit without testing it.
void TProcessorSeventhEvening::MakeWindows() {
    FRank = Create<TProcessorSeventhEveningRank>(this, FParameters);
    FExchange = Create<TProcessorWindowSeventhEveningExchange>(this, FParameters);
    FDesc = Create<TProcessorWindowSeventhEveningDesc>(this, FParameters);
    FLog = Create<TProcessorWindowSeventhEveningLog>(this, FParameters);
    FExchange->OnExchange = Bind<&TProcessorSeventhEvening::PerformPacket_CS_ExchangeReq>(this);
    // Closing the shop also draws the feast again, since exchanges change the shared data while
    // the shop is open.
    FExchange->OnClose = [this](auto*) {
        FExchange->Unmount();
        UpdateUI();
    };
    FExchange->OnShowRecruit = Bind<&TProcessorSeventhEvening::ProcessorOnShowRecruit>(this);
}

// Needs MakeWindows to have run, as no reference is tested here. Callers test the tooltip or FClip
// first.
void TProcessorSeventhEvening::CloseWindows() {
    FRank->Unmount();
    FExchange->Unmount();
    FDesc->Unmount();
    FLog->Unmount();
}

void TProcessorSeventhEvening::OpenWindow(TSeventhEveningWindow& window) {
    // The answers that lead here come some time after the click, and the player may have closed
    // the feast by then. The others are unmounted first, so the new window takes their place.
    if (!FClip || !Visible()) return;
    CloseWindows();
    window.Mount();
}

void TProcessorSeventhEvening::ProcessorOnShowRecruit() {
    // The copied reference keeps the box alive through this call. A box that is neither hero nor
    // pet opens no preview.
    const Ref<TBaseBox> hero = Feast().Hero;
    if (!hero) return;
    if (hero->Type == TBaseBox::TYPE_IS_HERO) FPreviews.ShowHero(FExchange->Parent(), quint32(hero->Identify));
    if (hero->Type == TBaseBox::TYPE_IS_PET) FPreviews.ShowPet(FExchange->Parent(), quint32(hero->Identify));
}

// --- The shop

void TProcessorSeventhEvening::ProcessorOnExchangeUp() {
    // Both questions end in ShowShop; the first is asked until the shop has been loaded once,
    // because ShowShop clears NeedExchangeConfig. A refusal closes the whole feast, not just the
    // shop.
    const auto show = [this](const TSeventhEveningShop& shop) { ShowShop(shop); };
    (Feast().NeedExchangeConfig ? FQuestions.Ask(SeventhEveningLoadFirstShop, 1, show)
                                : FQuestions.Ask(SeventhEveningLoadShop, 0, show))
        .Refused([this](quint32) { ProcessorClose(); });
}

void TProcessorSeventhEvening::ShowShop(const TSeventhEveningShop& shop) {
    TSeventhEvening& feast = Feast();
    // A reply without items leaves those of an earlier reply in place, while the magpies and the
    // entries are replaced each time.
    if (shop.WithItems) feast.ExchangeInventories = shop.Items;
    feast.NeedExchangeConfig = false;
    feast.Magpie = shop.Magpie;
    feast.ExchangeItemList = shop.Entries;
    OpenWindow(*FExchange);
}

// If there are other things when the reply comes, they are as the server has told already.
void TProcessorSeventhEvening::PerformPacket_CS_ExchangeReq(const Ref<TExchangeItem>& goods) {
    FQuestions
        .Once(SeventhEveningExchange, goods->Identify,
              [this, goods] {
                  // The captured reference keeps the goods alive until the answer, even if
                  // ShowShop has put a new list in place. The list is searched for this very
                  // reference, so goods of an older list are not counted again. For goods still
                  // listed, 120 magpies less a cost of 30 leave 90.
                  TSeventhEvening& feast = Feast();
                  EffectGenerateText(FORMAT_EXCHANGE_STRING);
                  if (feast.ExchangeItemList.contains(goods)) {
                      ++goods->BuyCount;
                      feast.Magpie -= goods->CostPoint;
                  }
                  // TSeventhEveningWindow::UpdateUI tests for itself whether the shop is still
                  // visible, so an answer after closing draws nothing.
                  FExchange->UpdateUI();
              })
        .Refused([this](quint32) { FExchange->UpdateUI(); });
}

// --- Ranking and log

void TProcessorSeventhEvening::ProcessorOnRankUp() {
    FQuestions
        .Ask(SeventhEveningLoadRank, 1,
             [this](const TSeventhEveningRanking& ranking) {
                 Feast().RankPlayerList = ranking.Players;
                 // Emptied before it is filled, otherwise each opening would add the same gifts
                 // again. The window is opened last because it shows the data as it is at that
                 // moment.
                 Feast().RankGiftList.clear();
                 for (const TSeventhEveningGift& gift : ranking.Gifts) {
                     const auto box = Create<TBaseBox>();
                     box->Min = gift.Min;
                     box->Max = gift.Max;
                     box->TitleID = gift.TitleID;
                     // The server names one item for each range of places, shown here as a stack
                     // of one.
                     box->Inventories = RowItems::Make({gift.Item}, {1});
                     Feast().RankGiftList += box;
                 }
                 OpenWindow(*FRank);
             })
        .Refused([this](quint32) { ProcessorClose(); });
}

void TProcessorSeventhEvening::ProcessorOnLogUp() {
    FQuestions
        .Ask(SeventhEveningLoadLog, {},
             [this](const TSeventhEveningLog& log) {
                 // The same order as for the ranking: empty the shared list, fill it from the
                 // reply, then open the window that reads it.
                 Feast().LogList.clear();
                 for (const TSeventhEveningFound& found : log.Lines) {
                     const auto line = Create<TLotteryNews>();
                     line->GetTime = found.Time;
                     line->Inventories = RowItems::Make({found.Item}, {found.Count});
                     Feast().LogList += line;
                 }
                 OpenWindow(*FLog);
             })
        .Refused([this](quint32) { ProcessorClose(); });
}
