/*
 * Shows a page of heroes in the rows that a clip provides, and reports which one is pointed at or
 * chosen. Rows hold no hero of their own: HeroAt works him out from the page's first index and the
 * row's number. Changes to the heroes, the choice, the page or the pointer go through Update,
 * which writes the texts and frames. The faces are drawn apart from it, on each shown frame.
 */
#include "Components/Standard/TUIHeroList.h"

#include "Foundation/UI/TShownFrames.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

namespace {
// Over is 2; frame 3 is passed over.
enum : int { FRAME_Normal = 1, FRAME_Over, FRAME_Chosen = 4 };
}

void TUIHeroList::Construct(TUIComponent* owner, DisplayContainer* clip, quint32 module) {
    TUIComponent::Construct(owner);
    FModule = module;
    const Skin skin(clip, this);
    // The first gap ends the search: with rows 0, 1 and 3 in the clip, two are used.
    for (int i = 0; skin.Has(u"MC_Hero_%1"_s.arg(i)); ++i) {
        const Skin part = skin.In(u"MC_Hero_"_s, i);
        // Good only for this turn of the loop, since the next emplace_back may move the rows.
        TRow& row = FRows.emplace_back();
        skin.Clip(u"MC_Hero_%1"_s.arg(i), row.Clip);
        part.Clip(u"Row"_s, row.Back);
        part.Text(u"TF_Name"_s, row.Name);
        part.Text(u"TF_Level"_s, row.Level);
        const auto face = Create<BitmapNode>();
        part.Part<DisplayContainer>(u"MC_Face"_s).AddChild(face);
        row.Face = face;
        row.Clip->SetChildrenTakePointer(false);
        row.Clip->SetButtonMode(true);
        row.Clip->On<&TUIHeroList::RowOnClick>(Pointer::Click, this);
        row.Clip->On<&TUIHeroList::RowOnOver>(Pointer::RollOver, this);
        row.Clip->On<&TUIHeroList::RowOnOut>(Pointer::RollOut, this);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"Left"_s), skin.Button(u"Right"_s));
    FPage->SetLabelPage(skin.Text(u"Page"_s));
    // The page holds as many heroes as rows were found, so this has to follow the loop.
    FPage->SetPageSize(qint32(FRows.size()));
    FPage->OnChangePage = Bind<&TUIHeroList::Update>(this);
    SShownFrames->Hear<&TUIHeroList::FrameOnEnter>(this);
    Update();
}

void TUIHeroList::SetHeros(const THeros& heros) {
    FHeros = heros;
    // The page must know the new count before Update asks it for the first index.
    FPage->SetTotalQuantity(FHeros.Count());
    Update();
}

void TUIHeroList::Choose(quint32 identifier) {
    FChosen = identifier;
    Update();
}

void TUIHeroList::Update() {
    for (size_t i = 0; i < FRows.size(); ++i) {
        const TRow& row = FRows[i];
        const auto hero = HeroAt(i);
        row.Clip->SetVisible(bool(hero));
        // A row without a hero is hidden and keeps its old texts.
        if (!hero) continue;
        row.Name->SetText(hero->Name);
        row.Name->SetColor(QColor::fromRgb(CONST_COMMON::QUALITYCOLOR_INDEX[hero->Quality]));
        row.Level->SetText(OnQueryLevel ? OnQueryLevel(*hero) : THero::GetLevelStrByLevel(hero->Level));
        // Chosen goes before over, so the pointer does not change the look of the chosen row.
        row.Back->GoToAndStop(hero->Identifier() == FChosen ? FRAME_Chosen : row.Over ? FRAME_Over : FRAME_Normal);
    }
}

void TUIHeroList::RowOnClick(Event& event) {
    // A row is known by its clip. Update hides rows without a hero, which is why the hero is not
    // checked here.
    for (size_t i = 0; i < FRows.size(); ++i)
        if (FRows[i].Clip.Get() == event.CurrentTarget) Choose(HeroAt(i)->Identifier());
    // Called after Choose, so Chosen() already gives the new hero. It is also called when the same
    // one is picked again.
    if (OnChoose) OnChoose();
}

void TUIHeroList::RowOnOver(Event& event) {
    for (size_t i = 0; i < FRows.size(); ++i) {
        // Written for each row, so that no earlier one stays marked if its roll-out did not come.
        FRows[i].Over = FRows[i].Clip.Get() == event.CurrentTarget;
        if (const auto hero = HeroAt(i); OnOver && hero && FRows[i].Over) OnOver(*hero);
    }
    Update();
}
void TUIHeroList::RowOnOut() {
    for (TRow& row : FRows) row.Over = false;
    Update();
    if (OnOut) OnOut();
}

void TUIHeroList::FrameOnEnter() {
    for (size_t i = 0; i < FRows.size(); ++i) {
        const auto hero = HeroAt(i);
        // Repeated on each shown frame, as a face may not be there at the first call. A row
        // without a hero asks for image 0.
        TGameUtil::ShowImageByID(TGameUtil::Type_SmallIcon, FRows[i].Face, FModule, hero ? hero->SmallID : 0);
    }
}
