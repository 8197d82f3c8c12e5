/*
 * Draws the ranking, the shop, the rules and the log of the feast, each in a window of its own.
 * All four read the one TSeventhEvening that the logics core holds and keep no copy of its values.
 * The shared base sets the looks, binds the close button and, on mounting, hands the feast to the
 * window's Show. The lists are made in SkinDispatch, which therefore has to run before Show fills
 * them.
 */
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningWindows.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Exercise/SeventhEvening/TSeventhEvening.h"
#include "Logics/Streamization/Title/TUnstreamizerTitle.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTitle.h"
#include "Resources/Strings/STRING_SEVENTHEVENING.h"

using namespace STRING_SEVENTHEVENING;

void TSeventhEveningWindow::Construct(TUIComponent* owner, TLobbyParameters* parameters, const QString& looks) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_SWF_SEVENTHEVENING, looks);
}

TSeventhEvening& TSeventhEveningWindow::Feast() { return *SLogicsCore->SeventhEvening(); }

void TSeventhEveningWindow::SkinDispatch(const Skin& skin) {
    skin.Button<&TSeventhEveningWindow::ProcessorClose>(u"BTN_Close"_s);
}

void TSeventhEveningWindow::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    // Filled on every mounting, so a window that was closed shows what the feast holds now.
    Show(Feast());
}

Ref<TUIList> TSeventhEveningWindow::MakeList(const Skin& skin, const QString& part, const QString& row) {
    TimelineClip* const clip = skin.Clip(part);
    // The clip is both the place and the measure of the list: its height is read before the list
    // is made in it.
    const auto list = Create<TUIList>(this, clip, row, clip->Height());
    list->OnItemOver = Bind<&TSeventhEveningWindow::UIComponentsHintOnOver>(this);
    list->OnItemOut = Bind<&TSeventhEveningWindow::UIComponentsHintOnOut>(this);
    return list;
}

// --- The ranking

void TProcessorSeventhEveningRank::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TSeventhEveningWindow::Construct(owner, parameters, u"MC_SeventhEveningRank"_s);
}

void TProcessorSeventhEveningRank::SkinDispatch(const Skin& skin) {
    TSeventhEveningWindow::SkinDispatch(skin);
    FPlayers = MakeList(skin, u"mc_list"_s, u"MC_SeventhEveningPlayer"_s);
    FGifts = MakeList(skin, u"mc_rewards"_s, u"MC_SeventhEveningGift"_s);
}

void TProcessorSeventhEveningRank::Show(const TSeventhEvening& feast) {
    FPlayers->Show(feast.RankPlayerList, [](const TUIList::Row& row, qsizetype, const Ref<TConsumeRankInfo>& player) {
        row.Show(u"TF_Rank"_s, player->Rank);
        row.Show(u"TF_Name"_s, player->UserName);
        row.Show(u"TF_Server"_s, player->ServerName);
        row.Show(u"TF_Score"_s, player->Score);
    });
    // The keys are clips of rows, which may be gone or serve another gift once the list is shown
    // again, so the old pairs are dropped first.
    FTitles.clear();
    FGifts->Show(feast.RankGiftList, [this](const TUIList::Row& row, qsizetype, const Ref<TBaseBox>& gift) {
        // Places 1 to 1 are written as one place, 4 to 10 as a range.
        row.Show(u"TF_Rank"_s,
                 gift->Min == gift->Max ? FORMAT_Place.Arg(gift->Min) : FORMAT_Places.Arg(gift->Min, gift->Max));
        row.Items(u"MC_ShowItems"_s, gift->Inventories);
        // May be null: then the caption is blank and the hover handler finds nothing to tell.
        const auto title = TUnstreamizerTitle::UnstreamizeGenerateTitle(gift->TitleID);
        row.Show(u"MC_Title/TF_Title"_s, title ? title->TitleName : QString());
        TimelineClip* const area = row.Clip(u"MC_Title"_s);
        FTitles[area] = title;
        area->On<&TProcessorSeventhEveningRank::TitleHintOnOver>(Pointer::Over, this);
        area->On<&TProcessorSeventhEveningRank::UIHelpTipsHintOnOut>(Pointer::Out, this);
    });
}

void TProcessorSeventhEveningRank::TitleHintOnOver(const Event& event) {
    // CurrentTarget is the clip that listens, not the text inside it that the pointer may be on,
    // so it matches the key in FTitles.
    const auto title = FTitles.value(event.CurrentTarget);
    if (!title) return;
    THint hint;
    hint.SetContent(TProcessorWindowTitle::Describe(*title));
    UIHelpTipsHintOnOver(hint);
}

// --- The shop

void TProcessorWindowSeventhEveningExchange::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TSeventhEveningWindow::Construct(owner, parameters, u"MC_SeventhEveningExchange"_s);
}

void TProcessorWindowSeventhEveningExchange::SkinDispatch(const Skin& skin) {
    TSeventhEveningWindow::SkinDispatch(skin);
    FGoods = MakeList(skin, u"mc_list"_s, u"MC_SeventhEveningGoods"_s);
    skin.Text(u"TF_Magpie"_s, FMagpie);
    skin.Button<&TProcessorWindowSeventhEveningExchange::ButtonOnHero>(u"BTN_Hero"_s, FHero);
}

void TProcessorWindowSeventhEveningExchange::Show(const TSeventhEvening& feast) {
    FMagpie->SetText(QString::number(feast.Magpie));
    FHero->SetVisible(feast.Hero && feast.Hero->Identify != 0 && feast.Hero->Type <= TBaseBox::TYPE_IS_PET);
    FGoods->Show(
        feast.ExchangeItemList, [this](const TUIList::Row& row, qsizetype index, const Ref<TExchangeItem>& goods) {
            // Goods and items are two lists that run side by side: row 3 takes its price and limit
            // from one and its picture and name from the other, so both must keep the same order.
            // Without an item the row still shows its price.
            const auto item = Feast().ExchangeInventories.GetInventoryByIndex(qint32(index));
            TInventories shown;
            if (item) shown.Add(item);
            row.Items(u"MC_ShowItems"_s, shown);
            row.Show(u"TF_Name"_s, item ? item->Name : QString());
            row.Show(u"TF_Price"_s, FORMAT_Cost.Arg(goods->CostPoint));
            row.Show(u"TF_Count"_s, FORMAT_Bought.Arg(goods->BuyCount, goods->LimitCount));
            // With a limit of 5 and a price of 20, a player who has bought 4 and holds exactly 20
            // can buy; once he has bought 5 the button is off. The closure copies the reference,
            // so the goods live on even if the list is replaced.
            row.Button(u"Btn_Exchange"_s, goods->BuyCount < goods->LimitCount && Feast().Magpie >= goods->CostPoint,
                       [this, goods] { OnExchange(goods); });
        });
}

// --- The rules

void TProcessorWindowSeventhEveningDesc::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TSeventhEveningWindow::Construct(owner, parameters, u"MC_SeventhEveningDesc"_s);
}

void TProcessorWindowSeventhEveningDesc::Show(const TSeventhEvening& feast) {
    Skin(FClip, this).Text(u"TF_Desc"_s)->SetMarkedUpText(feast.ActivityDesc);
}

// --- The log

void TProcessorWindowSeventhEveningLog::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TSeventhEveningWindow::Construct(owner, parameters, u"MC_SeventhEveningLog"_s);
}

void TProcessorWindowSeventhEveningLog::SkinDispatch(const Skin& skin) {
    TSeventhEveningWindow::SkinDispatch(skin);
    FLines = MakeList(skin, u"mc_list"_s, u"MC_SeventhEveningLine"_s);
}

void TProcessorWindowSeventhEveningLog::Show(const TSeventhEvening& feast) {
    Skin(FClip, this).Part<DisplayNode>(u"MC_Empty"_s).SetVisible(feast.LogList.isEmpty());
    FLines->Show(feast.LogList, [](const TUIList::Row& row, qsizetype, const Ref<TLotteryNews>& line) {
        // The log holds server time. It is turned into the client's time before a date is made of
        // it, so the line agrees with the player's own clock.
        const quint32 time = STimingCore->GetClientShowTime(quint32(line->GetTime));
        row.Show(u"TF_Time"_s, TUtilityDate::ShortDate(STimingCore->ClientDate(time)));
        row.Items(u"MC_ShowItems"_s, line->Inventories);
        // A line is named after its first item; one without items has a blank name.
        row.Show(u"TF_Name"_s, line->Inventories.Count() ? line->Inventories.At(0)->Name : QString());
    });
}
