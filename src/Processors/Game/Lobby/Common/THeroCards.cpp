/*
 * Spreads a list of heroes over a fixed set of cards found in the clip, one page at a time.
 * Construct binds the parts once; after that a change of list or page ends in Update, which fills
 * each card with the entry that At gives for its place. The faces are set in FrameOnEnter instead,
 * and a click is traced from the button back to its entry's Identifier for OnChoose.
 */
#include "Processors/Game/Lobby/Common/THeroCards.h"

#include "Foundation/UI/TShownFrames.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Utilities/TGameUtil.h"

void THeroCards::Construct(TUIComponent* owner, DisplayContainer* clip, quint32 module) {
    TLobbyView::Construct(owner, clip);
    FModule = module;
    const Skin skin = Parts();
    // The clip decides how many cards there are: counting stops at the first number that is
    // missing, and the result becomes the page size below.
    for (int i = 0; skin.Has(u"MC_Card_%1"_s.arg(i)); ++i) {
        const Skin card = skin.In(u"MC_Card_"_s, i);
        TPart& part = FParts.emplace_back();
        skin.Part(u"MC_Card_%1"_s.arg(i), part.Clip);
        card.Clip(u"MC_Rays"_s, part.Rays);
        card.Clip(u"MC_Souls"_s, part.Souls);
        card.Text(u"TF_Name"_s, part.Name);
        card.Text(u"TF_Note"_s, part.Note);
        card.Text(u"TF_Words"_s, part.Words);
        card.Button<&THeroCards::ButtonOnClick>(u"Btn_Choose"_s, part.Button);
        const auto face = Create<BitmapNode>();
        card.Part<DisplayContainer>(u"MC_Face"_s).AddChild(face);
        part.Face = face;
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"Left"_s), skin.Button(u"Right"_s));
    FPage->SetLabelPage(skin.Text(u"Page"_s));
    FPage->SetPageSize(qint32(FParts.size()));
    FPage->OnChangePage = Bind<&THeroCards::Update>(this);
    SShownFrames->Hear<&THeroCards::FrameOnEnter>(this);
    // The list is still empty here, so At yields default entries whose Hero is 0, and this hides
    // all cards.
    Update();
}

void THeroCards::SetCards(const QList<THeroCard>& cards) {
    FCards = cards;
    FPage->SetTotalQuantity(qint32(cards.size()));
    Update();
}

void THeroCards::SetPage(qint32 page) {
    FPage->SetPageIndex(page);
    Update();
}
void THeroCards::ShowCard(quint32 identifier) {
    // With five cards to a page, entry 7 is on page 7 / 5 = 1, counted from 0. An unknown
    // identifier leaves the page as it is.
    for (qint32 i = 0; i < FCards.size(); ++i)
        if (FCards[i].Identifier == identifier) return SetPage(i / FPage->PageSize());
}

TCoordinate THeroCards::FaceOnStage(quint32 identifier) const {
    for (size_t i = 0; i < FParts.size(); ++i) {
        if (At(i).Identifier != identifier) continue;
        const QPointF middle = FParts[i].Face->BoundsIn(&Stage::Main()).center();
        return {qint32(middle.x()), qint32(middle.y())};
    }
    return {};
}

void THeroCards::Update() {
    for (size_t i = 0; i < FParts.size(); ++i) {
        TPart& part = FParts[i];
        const THeroCard card = At(i);
        part.Clip->SetVisible(card.Hero != 0);
        const auto hero = FindRow<TBaseHero>(card.Hero);
        // Frame 1 is the one without a hero's row, so quality 0 is frame 2. Souls is shifted
        // likewise, with 0 on frame 1.
        part.Rays->GoToAndStop(hero ? hero->Quality + 1 : 1);
        part.Souls->GoToAndStop(int(card.Souls) + 1);
        part.Name->SetText(card.Name);
        part.Note->SetText(card.Note);
        part.Words->SetText(card.Words);
        part.Button->SetVisible(!card.Button.isEmpty());
        part.Button.SetCaption(card.Button);
        part.Button.SetEnabled(card.Enabled);
    }
}

void THeroCards::FrameOnEnter() {
    for (size_t i = 0; i < FParts.size(); ++i) {
        const auto looks = FindRow<TRoleModel>(At(i).Hero);
        TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, FParts[i].Face, FModule, looks ? looks->RoleHead : 0);
    }
}

void THeroCards::ButtonOnClick(const Event& event) {
    // The entry is looked up at the click, so the buttons needn't be bound again when the page
    // turns.
    for (size_t i = 0; i < FParts.size(); ++i)
        if (FParts[i].Button.Get() == event.CurrentTarget) return OnChoose(At(i).Identifier);
}
