/*
 * Shows a list of guests page by page on the cards that the skin provides. The setters change the
 * list, the page, the words or the enabled flag and then call Update, which fills in texts and
 * buttons; the faces are set in each frame instead. A card doesn't store its guest: GuestAt works
 * it out from the page that is open. SetGuests and SetPage use the pager, so Construct has to come
 * first.
 */
#include "Processors/Game/Lobby/Tavern/TTavernGuests.h"

#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TavernRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_TAVERN.h"
#include "Utilities/TGameUtil.h"

void TTavernGuests::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    // The skin decides how many cards there are: MC_Guest_0, MC_Guest_1 and so on up to the first
    // gap.
    for (int i = 0; skin.Has(u"MC_Guest_%1"_s.arg(i)); ++i) {
        const Skin part = skin.In(u"MC_Guest_"_s, i);
        // The vector may move its cards as it grows, so this reference holds just for the present
        // turn of the loop.
        TCard& card = FCards.emplace_back();
        skin.Part(u"MC_Guest_%1"_s.arg(i), card.Clip);
        part.Text(u"TF_Name"_s, card.Name);
        part.Text(u"TF_Award"_s, card.Award);
        part.Text(u"TF_Words"_s, card.Words);
        part.Button<&TTavernGuests::ButtonOnClick>(u"Btn_Choose"_s, card.Button);
        const auto face = Create<BitmapNode>();
        part.Part<DisplayContainer>(u"MC_Face"_s).AddChild(face);
        card.Face = face;
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"Left"_s), skin.Button(u"Right"_s));
    FPage->SetLabelPage(skin.Text(u"Page"_s));
    // One page is one full set of cards, so the pager is set up after the loop has counted them.
    FPage->SetPageSize(qint32(FCards.size()));
    FPage->OnChangePage = Bind<&TTavernGuests::Update>(this);
    On<&TTavernGuests::FrameOnEnter>(Frame::Enter, this);
    SetVisible(false);
}

void TTavernGuests::SetGuests(const QList<quint32>& guests) {
    FGuests = guests;
    // A guest who has words can't be chosen, so words kept from an earlier list would block him if
    // he came again.
    FWords.clear();
    FPage->SetTotalQuantity(qint32(guests.size()));
    Update();
}

void TTavernGuests::SetPage(qint32 page) {
    FPage->SetPageIndex(page);
    Update();
}
void TTavernGuests::ShowGuest(quint32 guest) {
    // With 3 cards to a page, the guest at index 7 is on page 7 / 3 = 2, counted from 0. For a
    // guest who isn't on the list the page stays as it is.
    if (const auto at = FGuests.indexOf(guest); at >= 0) SetPage(qint32(at) / FPage->PageSize());
}
void TTavernGuests::ShowResult(quint32 guest, const QString& words) {
    // Kept by guest and not by card, so the words are still there when the page is turned and
    // turned back.
    FWords[guest] = words;
    Update();
}
void TTavernGuests::EnableBtn(bool on) {
    FEnabled = on;
    Update();
}

// The centre of his card in stage coordinates. A guest on another page, or a view that is not on
// the stage, gives the point (0, 0).
QPointF TTavernGuests::PlaceOf(quint32 guest) const {
    for (size_t i = 0; i < FCards.size(); ++i)
        if (GuestAt(i) == guest && FClip->GetStage()) return FCards[i].Clip->BoundsIn(FClip->GetStage()).center();
    return {};
}

void TTavernGuests::Update() {
    for (size_t i = 0; i < FCards.size(); ++i) {
        TCard& card = FCards[i];
        // Past the end of the list GuestAt gives 0. A card for which no row is found is hidden, so
        // the last page may show fewer.
        const auto guest = FindRow<TTavernWarrior>(GuestAt(i));
        card.Clip->SetVisible(bool(guest));
        if (!guest) continue;
        card.Name->SetText(guest->RecruitName);
        card.Award->SetText(u"%1 %2"_s.arg(QString::number(guest->Awardsouls.Value),
                                           QString(STRING_TAVERN::ColorDescription[guest->Awardsouls.Type])));
        card.Words->SetText(FWords.value(GuestAt(i)));
        // A guest who has had his say stays disabled even after EnableBtn(true), until SetGuests
        // clears the words.
        card.Button.SetEnabled(FEnabled && !FWords.contains(GuestAt(i)));
    }
}

void TTavernGuests::FrameOnEnter() {
    if (!BacktrackedVisible()) return;
    for (size_t i = 0; i < FCards.size(); ++i) {
        const auto guest = FindRow<TTavernWarrior>(GuestAt(i));
        // The face takes two steps: the guest's AwardId leads to a role model, and that to the
        // head.
        const auto looks = guest ? FindRow<TRoleModel>(quint32(guest->AwardId)) : nullptr;
        // A card without a guest or a model is not skipped but passes 0.
        TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, FCards[i].Face, CONST_MODULES::MODULE_Tavern,
                                 looks ? looks->RoleHead : 0);
    }
}

void TTavernGuests::ButtonOnClick(const Event& event) {
    // All the cards share this handler, so the button that was clicked tells which card it was,
    // and the open page tells which guest.
    for (size_t i = 0; i < FCards.size(); ++i)
        if (FCards[i].Button.Get() == event.CurrentTarget) OnChoose(GuestAt(i));
}
