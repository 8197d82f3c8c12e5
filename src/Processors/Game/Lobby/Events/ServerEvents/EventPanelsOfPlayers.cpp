/*
 * Shows the ranking and the news of other players, whose names lead to their profiles through the
 * window. The ranking is filled in one pass by Update. The news keep a set of pooled lines
 * instead, which ShowLines fits to the current page, both on Update and when the page is turned.
 */
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/ServerEvents/EventPanels.h"
#include "Resources/Strings/STRING_EVENTPARTS.h"

using namespace STRING_EVENTPARTS;

// Parts that tell of other players.

// --- The ranking

void TEventLadder::SkinDispatch(const Skin& skin) {
    FPlaces = MakeList(skin, u"MC_Row_"_s);
    skin.Text(u"TF_Own"_s, FOwn);
    skin.Part(u"MC_Empty"_s, FEmpty);
}

void TEventLadder::Update() {
    FEmpty->SetVisible(FPart->Players->isEmpty());
    FOwn->SetVisible(FPart->Tab() != TEventPart::TAB_Friends); // which has no places
    FOwn->SetText(*FPart->OwnRank > 0 ? FORMAT_OwnRank.Arg(*FPart->OwnRank) : QString(STRING_NoRank));
    FPlaces->Show(*FPart->Players, [this](const TUIList::Row& row, qsizetype index, const Ref<TConsumeRankInfo>& each) {
        row.Show(u"TF_Rank"_s, each->Rank);
        row.Show(u"TF_Name"_s, each->UserName);
        row.Show(u"TF_Server"_s, each->ServerName);
        row.Show(u"TF_Score"_s, each->Score);
        // Rewards go by the row's place in the list. Places beyond the last box have none and show
        // an empty inventory.
        const auto reward = FPart->Boxes().value(index);
        row.Items(u"MC_ShowItems"_s, reward ? reward->Inventories : TInventories());
        row.Button(u"BTN_See"_s, true, [this, each] { FWindow->ShowPlayer(each->Identify0, each->Identify1); });
    });
}

// --- News

namespace {
constexpr qint32 LINES = 14;
constexpr double HEIGHT_Line = 24;
} // namespace

void TEventNews::SkinDispatch(const Skin& skin) {
    skin.Clip(u"MC_Lines"_s, FPlace);
    skin.Part(u"MC_Empty"_s, FEmpty);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/MC_PageLeft"_s), skin.Button(u"MC_Page/MC_PageRight"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(LINES);
    FPage->OnChangePage = [this](qint32) { ShowLines(); };
}

void TEventNews::Update() {
    FEmpty->SetVisible(FPart->Lines->isEmpty());
    // The page has to know the total before ShowLines asks it for the first and last entry.
    FPage->SetTotalQuantity(qint32(FPart->Lines->size()));
    ShowLines();
}

// Matches the number of lines to the page first and fills them afterwards. Surplus lines go back
// to the pool from the end, so those that stay keep their heights.
void TEventNews::ShowLines() {
    const size_t count = size_t(FPage->Last() - FPage->First());
    while (FLines.size() > count) {
        FLines.back()->Release();
        FLines.pop_back();
    }
    while (FLines.size() < count) {
        const Held<TUIBaseNews> line = SLogicsCore->PoolUINews()->AcquireUITaskItem(this);
        FPlace->AddChild(line.Get());
        // The line isn't in FLines yet, so the size is its own index: the third one lies at 2 * 24
        // = 48.
        line->SetY(HEIGHT_Line * double(FLines.size()));
        line->OnItemOver = [this](auto*, TInventory* item) {
            if (item) FWindow->UIComponentsHintOnOver(*item);
        };
        line->OnItemOut = [this](auto*, auto*) { FWindow->UIComponentsHintOnOut(); };
        line->OnNameUp = Bind<&TProcessorBaseActivity::ShowPlayer>(FWindow);
        FLines.push_back(line);
    }
    for (size_t i = 0; i < count; ++i) {
        // The index is into the whole list, not the page: if the page starts at 14, the line with
        // i = 3 shows entry 17.
        FLines[i]->Index = FPage->First() + qint32(i);
        FLines[i]->NewsData = (*FPart->Lines)[FLines[i]->Index];
        FLines[i]->Update();
    }
}
