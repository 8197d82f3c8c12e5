/*
 * Shows one hero per page with five element cards, spread over an activation tab and a practice
 * tab. The server's list fills FHeros, the page index picks the hero in it, and UpdateInterface
 * redraws every card from that hero. A click sends a request and changes nothing here; the answer
 * brings the whole hero back, which replaces the old one in the list and is drawn again. Levels
 * are not sent but worked out from experience by the upgrade table. Hovering a practice card shows
 * what its level and the next one do.
 */
#include "Processors/Game/Lobby/Growth/Wuxing/TProcessorWuxing.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Strings/STRING_WUXING.h"
#include "Utilities/UI/TUtilityUIOverlayer.h"

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_WUXING;

namespace {
constexpr quint32 RESOURCESID = 0x07007C30;

// Null when the table has no such row, as for a level past the highest, so callers test the
// result.
Ptr<TWuxingConfig> LevelRow(quint32 element, quint32 level) {
    for (TWuxingConfig* row : AllRows<TWuxingConfig>())
        if (row->Type == element && row->Level == level) return row;
    return nullptr;
}
// Type counts from 1 and the names from 0, hence the minus one. A positive value gets its plus
// here, while a negative one brings its own sign. The text ends in a line break, which the hint
// trims off.
QString Describe(const TWuxingConfig& row) {
    QString text = FORMAT_Tip.Arg(QString(STRING_Elements[row.Type - 1]), row.Level);
    for (const auto& [caption, attributes] :
         {std::pair(STRING_Beats, &row.XiangkeArr), std::pair(STRING_Loses, &row.FanxiangkeArr),
          std::pair(STRING_Helps, &row.XiangshengArr)})
        for (const TWuxingAttribute& each : *attributes)
            text += caption + each.Name() + u' ' + (each.Value > 0 ? u"+"_s : QString()) + Numbers::ToText(each.Value) +
                    u'\n';
    return text;
}
} // namespace

void TProcessorWuxing::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID, u"MC_Wuxing"_s);
}

void TProcessorWuxing::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorWuxing;
    FPacketRoutines.Register<&T::PacketPerform_Info>(PACKETID_SC_Elements_Info_Ret, this);
    // These three answers have one form, a result and then the changed hero, so one handler serves
    // them.
    for (const quint32 changed :
         {PACKETID_SC_Elements_AddPoint_Ret, PACKETID_SC_Elements_LevelUp_Ret, PACKETID_SC_Elements_Active_Ret})
        FPacketRoutines.Register<&T::UpdateHero>(changed, this);
}

void TProcessorWuxing::SkinDispatch(const Skin& skin) {
    using T = TProcessorWuxing;
    skin.Clip(u"MC_WuxingActivation"_s, FActivation);
    skin.Clip(u"MC_WuxingPractice"_s, FPractice);
    for (int i = 0; i < TWuXingHero::ELEMENTS; ++i) {
        TCard& card = FCards[i];
        const Skin activation = skin.In(u"MC_WuxingActivation/MC_Element"_s, i);
        activation.Clip(u"MC_Active"_s, card.Mark);
        activation.Text(u"TF_Points"_s, card.Points);
        activation.Button<&T::ButtonOnClick>(u"BTN_Add"_s, card.Add);
        activation.Button<&T::ButtonOnClick>(u"BTN_Activate"_s, card.Activate);
        const Skin practice = skin.In(u"MC_WuxingPractice/MC_Element"_s, i);
        skin.Clip(u"MC_WuxingPractice/MC_Element"_s + QString::number(i), card.Practice);
        practice.Text(u"TF_Level"_s, card.Level);
        practice.Text(u"TF_Exp"_s, card.Exp);
        practice.Button<&T::ButtonOnClick>(u"BTN_LevelUp"_s, card.LevelUp);
        // The whole practice card takes the pointer, not just its button; LevelOnMove later finds
        // the element by comparing this clip.
        card.Practice->On<&T::LevelOnMove>(Pointer::Move, this);
        card.Practice->On<&T::LevelOnOut>(Pointer::RollOut, this);
    }
    for (auto* tip : {&FNow, &FNext}) {
        *tip = Create<TOverlayerHint>(Parent());
        TUtilityUIOverlayer::ResourcesDispatch(*tip);
    }
    TimelineClip* const icons = skin.Clip(u"MC_Icons"_s); // they lie on the cards of both tabs
    // Otherwise the icons would catch the pointer above the cards, and hovering there would not
    // reach LevelOnMove.
    icons->SetTakesPointer(false);
    icons->SetChildrenTakePointer(false);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Points"_s, FPoints);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"BTN_Left"_s), skin.Button(u"BTN_Right"_s));
    // With one hero to a page, the page index is also the index in FHeros, which Hero() relies on.
    FPage->SetPageSize(1);
    FPage->OnChangePage = [this](qint32) { UpdateInterface(); };
    FTab = Create<TUITab>(this);
    for (int i = 0; i < 2; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_"_s + QString::number(i)), i);
    FTab->OnSwitch = Bind<&T::OnTabChange>(this);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_Wuxing);
}

void TProcessorWuxing::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FTab->SwithTagManual(0);
    UpdateInterface();
}

void TProcessorWuxing::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_Elements_Info_Req); }

void TProcessorWuxing::Unmount() {
    // LevelOnOut uses both hints unchecked, and they exist only once SkinDispatch has run.
    if (FNow) LevelOnOut();
    TProcessorLobbyWindows::Unmount();
}

void TProcessorWuxing::OnTabChange(qint32 index) {
    FPractice->SetVisible(index == 1);
    FActivation->SetVisible(index != 1);
}

// The highest level whose total experience is reached, whatever the order of the rows; 0 when none
// is. If level 1 takes 100 and level 2 takes 300, then 250 gives 1 and 300 gives 2.
quint32 TProcessorWuxing::LevelOf(quint32 experience) {
    quint32 level = 0;
    for (const TWuxingUpgrade* row : AllRows<TWuxingUpgrade>())
        if (row->AllExp <= experience) level = std::max(level, row->Level);
    return level;
}

// Null while the list is empty or the page lies past its end. The pointer leads into FHeros, so
// don't keep it across a packet that replaces the list.
const TWuXingHero* TProcessorWuxing::Hero() const {
    const qint32 index = FPage->PageIndex();
    return index < FHeros.size() ? &FHeros[index] : nullptr;
}

void TProcessorWuxing::UpdateInterface() {
    const TWuXingHero* const hero = Hero();
    const auto known = hero ? SLogicsCore->Character()->Heros.GetHeroByIdentifier(hero->HeroId) : nullptr;
    FName->SetText(known ? known->Name : QString());
    FPoints->SetText(QString::number(hero ? hero->Points : 0));
    for (qsizetype i = 0; i < TWuXingHero::ELEMENTS; ++i) {
        // A missing hero or a list shorter than five gives an empty element, so the card falls
        // back to zeros instead of keeping the last hero's numbers.
        const TElement element = hero ? hero->Elements.value(i) : TElement();
        TCard& card = FCards[i];
        const quint32 level = LevelOf(element.Exp);
        // Stays null at the highest level; then the card says so in place of the experience, and
        // the level button is off.
        Ptr<TWuxingUpgrade> next;
        for (TWuxingUpgrade* row : AllRows<TWuxingUpgrade>())
            if (row->Level == level + 1) next = row;
        card.Points->SetText(QString::number(element.Points));
        card.Mark->SetVisible(element.Active);
        card.Add.SetEnabled(hero && hero->Points > 0 && element.Points == 0); // one is enough
        card.Activate.SetEnabled(element.Points > 0 && !element.Active);
        card.Level->SetText(FORMAT_ShortLevel.Arg(level));
        // Both numbers are totals from the start, not the part gained since the last level.
        card.Exp->SetText(next ? FORMAT_Exp.Arg(element.Exp, next->AllExp) : QString(STRING_Highest));
        card.LevelUp.SetEnabled(hero && next);
    }
}

// Serves all the buttons of all the cards and tells them apart by the clicked target. The element
// is sent counting from 1, so a button on the third card, where i is 2, sends 3.
void TProcessorWuxing::ButtonOnClick(Event& event) {
    const TWuXingHero* const hero = Hero();
    if (!hero) return;
    for (quint32 i = 0; i < TWuXingHero::ELEMENTS; ++i)
        for (const auto& [button, request] : {std::pair(&FCards[i].Add, PACKETID_CS_Elements_AddPoint_Req),
                                              std::pair(&FCards[i].LevelUp, PACKETID_CS_Elements_LevelUp_Req),
                                              std::pair(&FCards[i].Activate, PACKETID_CS_Elements_Active_Req)})
            if (button->Get() == event.CurrentTarget)
                SNetworkCore->PacketSendOnce(request, TWuXingRequest{hero->HeroId, i + 1});
}

// What the level does, and beside it the next one.
void TProcessorWuxing::LevelOnMove(Event& event) {
    const auto card =
        std::ranges::find_if(FCards, [&](const TCard& each) { return each.Practice.Get() == event.CurrentTarget; });
    const TWuXingHero* const hero = Hero();
    if (!hero || card == std::end(FCards)) return;
    // The place in FCards counts from 0, as Elements does; the config table counts from 1, so the
    // rows below are looked up with one more.
    const auto element = quint32(card - std::begin(FCards));
    const quint32 level = LevelOf(hero->Elements.value(element).Exp);
    const auto now = LevelRow(element + 1, level), next = LevelRow(element + 1, level + 1);
    // Either hint may have no text this time, and would otherwise stay on screen with that of the
    // card before.
    LevelOnOut();
    const QPointF pointer = GetStage()->PointerPoint();
    const auto show = [&](TOverlayerHint& tip, const QString& text) {
        THint hint;
        hint.SetCaption(text.trimmed());
        tip.SetContext(hint);
        tip.Render({Numbers::ToInt(pointer.x()), Numbers::ToInt(pointer.y())});
        tip.Show();
    };
    // A level without a row, such as 0 if the table starts at 1, leaves this hint hidden, and the
    // next level's hint then stays at the pointer.
    if (now) show(*FNow, Describe(*now));
    if (!next) return;
    show(*FNext, STRING_Next + Describe(*next));
    if (!now) return;
    // The bounds are read after both hints are rendered, since their size depends on the text.
    const TBounds &first = FNow->BoundsSubstrate(), &second = FNext->BoundsSubstrate();
    // The second hint goes to the right of the first if it fits on the stage, else to its left. On
    // a stage 1000 wide, with the first from 700 to 900, a second of 100 goes to 900, but one of
    // 200 would end at 1100 and goes to 500.
    const bool fits = first.XEnd() + second.Width() <= CONST_COMMON::STAGE_Width;
    FNext->Move(fits ? first.XEnd() : first.X() - second.Width(), first.Y());
}

void TProcessorWuxing::LevelOnOut() {
    FNow->Hide();
    FNext->Hide();
}

void TProcessorWuxing::PacketPerform_Info(TPacket& packet) {
    // The list is kept even when the window has no clip yet; MountPerform draws from it later.
    FHeros = packet.Read<QList<TWuXingHero>>();
    if (!FClip) return;
    // The page must know the new count before the redraw, which asks it for the hero.
    FPage->SetTotalQuantity(qint32(FHeros.size()));
    UpdateInterface();
}

void TProcessorWuxing::UpdateHero(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto changed = packet.Read<TWuXingHero>();
    // Replaced in place, the hero keeps its page. One that is not in the list is ignored, not
    // added.
    const auto hero = std::ranges::find(FHeros, changed.HeroId, &TWuXingHero::HeroId);
    if (hero == FHeros.end()) return;
    *hero = changed;
    if (FClip) UpdateInterface();
}
