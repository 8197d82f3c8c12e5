/*
 * Runs the star plate between its windows and the server. Clicks become questions, and updates
 * from the server are written into the shared character, from which the windows draw themselves
 * again. The point and exchange windows exist from Construct on, but the main one only once the
 * skin is there, so packet routines must reckon with an empty FMain. Two flags remember whether
 * the heroes have stars at all and whether these must be asked for again.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorNijiaStar.h"

#include "Processors/Game/Lobby/Growth/NijiaStar/NijiaStarPackets.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_NIJIASTAR.h"

using namespace CONST_NETWORK;
using namespace STRING_NIJIASTAR;

namespace {
// Replaces all stars of the hero. Negative values become 0, which means no lit point: -1 gives 0
// and 7 stays 7. An empty THeroNijiaStars therefore clears him.
void SetStars(THero& hero, const THeroNijiaStars& stars) {
    for (qint32 i = 0; i < CONST_NIJIASTAR::CAPACITY_NijiaStar; ++i)
        hero.NijiaStars.SetNijiaStarByIndex(i, Create<TNijiaStar>(quint32(std::max(0, stars.Stars[size_t(i)]))));
}
} // namespace

void TProcessorNijiaStar::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_NijiaStar);
    SetLooks(CONST_NIJIASTAR::RESOURCESID_Swf_NjiaStar, u"MC_NijiaStar"_s);
    // Must exist before SkinDispatch, which binds the clicks on a star to it.
    FMainPoint = Create<TProcessorWindowMainPoint>(this, parameters);
    FMainPoint->OnClick = Bind<&TProcessorNijiaStar::SubPointOnClick>(this);
    FExchange = Create<TProcessorWindowNijiaStarExchange>(this, parameters);
    FExchange->ExchangeOnClick = Bind<&TProcessorNijiaStar::ExchangeHeros>(this);
}

void TProcessorNijiaStar::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorNijiaStar;
    // These two can arrive at any time and so have standing routines. The answers to a level-up or
    // an exchange are awaited through FQuestions instead.
    FPacketRoutines.Register<&T::PacketPerform_NijiaSoulUpdate>(PACKETID_SC_NijiaStar_NijiaSoulUpdate, this);
    FPacketRoutines.Register<&T::PacketPerform_NijiaStarUpdate>(PACKETID_SC_NijiaStar_NijiaStarUpdate, this);
}

void TProcessorNijiaStar::SkinDispatch(const Skin& skin) {
    using T = TProcessorNijiaStar;
    FMain = Create<TProcessorWindowNijiaStar>(this, skin, Overlayers(), ModuleID());
    // A click on a star goes straight to the point window, which opens itself for that hero and
    // star.
    FMain->MainPointOnClick = Bind<&TProcessorWindowMainPoint::UpdateSubPoint>(FMainPoint.Get());
    skin.Button<&T::ButtonOnExchange>(u"BTN_Exchange"_s);
    skin.Button<&T::ButtonOnGetKingSoul>(u"BTN_GetKingSoul"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_NijiaStar);
}

void TProcessorNijiaStar::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // Runs on the first mount, and then only if no update has come before. Without the flag,
    // opening the plate would wipe stars that the server has already sent.
    if (!std::exchange(FHasStars, true)) {
        THeros& heros = SLogicsCore->Character()->Heros;
        heros.Sort();
        for (THero* hero : heros) SetStars(*hero, {});
    }
    FMain->UpdateUI();
    // The plate opens without the point window, whichever star was shown last.
    FMainPoint->Unmount();
}

// Soul counts are asked for at each call, the stars only after an update that could not be read to
// its end. Sending clears the flag, and another unknown hero sets it again.
void TProcessorNijiaStar::AskServer() {
    SNetworkCore->PacketSend(NijiaSoulUpdate.Asks, 0u);
    if (std::exchange(FIsNeedRequest, false)) SNetworkCore->PacketSend(NijiaStarUpdate.Asks, 0u);
}

// Both windows go with the plate; they would otherwise stay open without it.
void TProcessorNijiaStar::Unmount() {
    TProcessorLobbyPlate::Unmount();
    FMainPoint->Unmount();
    FExchange->Unmount();
}

// ---- what the server says

void TProcessorNijiaStar::PacketPerform_NijiaStarUpdate(TPacket& packet) {
    THeros& heros = SLogicsCore->Character()->Heros;
    const auto count = packet.Read<qint16>();
    heros.Sort();
    for (qint16 i = 0; i < count; ++i) {
        const auto stars = packet.Read<THeroNijiaStars>();
        const auto hero = heros.GetHeroByIdentifier(stars.Hero);
        // Stops at a hero whom the character doesn't have. Heroes before him keep their new stars,
        // the ones after him are not read, and the flag makes the next AskServer fetch everything
        // anew.
        if (!hero) {
            FIsNeedRequest = true;
            break;
        }
        SetStars(*hero, stars);
    }
    FHasStars = true;
    // The stars are stored even while there is no window to show them.
    if (!FMain) return;
    // With a request pending the hero list is renewed too, otherwise just the view of the chosen
    // hero.
    if (FIsNeedRequest) FMain->UpdateUI();
    else FMain->UpdateUIMainPoint();
}

void TProcessorNijiaStar::PacketPerform_NijiaSoulUpdate(TPacket& packet) {
    // The numbers are totals that replace the old ones, not gains to be added.
    const auto souls = packet.Read<TKingSoulCounts>();
    for (qint32 i = 0; i < CONST_COMMON::CAPACITY_KingSouls; ++i)
        SLogicsCore->Character()->SetKingSoulByIndex(i, souls.Counts[size_t(i)]);
    // A hidden plate is left alone, since MountPerform draws the counts anyway.
    if (FMain && Visible()) FMain->UpdateSoulCount();
}

// ---- what the player does

void TProcessorNijiaStar::SubPointOnClick(const TNijiaStarAtom& point) {
    if (point.IsActivate) return EffectGenerateText(STRING_NijiaStarActivated);
    // The window hands on only points of a hero who is still there, so he needs no check here.
    const auto hero = FMainPoint->Hero();
    const quint32 reached = TNijiaStarAtom::Reached(*hero, FMainPoint->Star());
    // Points are lit one after the other: with 12 reached, 13 may be asked for and 14 is refused.
    // With 0 there is no last point to compare with, and the question goes out.
    if (reached != 0 && reached + 1 < point.Identifier()) return EffectGenerateText(STRING_NijiaStarCannotActivated);
    FQuestions.Once(NijiaStarLevelUp, {hero->Identifier(), point.Identifier()}, [this] { LeveledUp(); });
}

// Writes no star itself: it redraws from the character, whose stars come with NijiaStarUpdate. The
// hint is closed first because it still tells of the point as it was.
void TProcessorNijiaStar::LeveledUp() {
    EffectGenerateText(STRING_LelvelUp);
    FMainPoint->UIHelpTipsHintOnOut();
    FMainPoint->UpdateUI();
    if (FMain) FMain->UpdateUIMainPoint();
    HerosAreStronger();
}

void TProcessorNijiaStar::ExchangeHeros(Ptr<THero> first, Ptr<THero> second) {
    if (!first || !second) return;
    FQuestions.Once(NijiaStarExchange, {first->Identifier(), second->Identifier()}, [this] { Exchanged(); });
}

void TProcessorNijiaStar::Exchanged() {
    // Sets the heroes anew in both lists, for their point counts may have changed. The message is
    // kept back if the player has closed the window meanwhile.
    FExchange->Update();
    if (FExchange->Visible()) EffectGenerateText(STRING_Exchange);
    HerosAreStronger();
}

// Stars add to the attributes, so the heroes feature is told to ask for these again. Nothing
// happens if that feature is absent.
void TProcessorNijiaStar::HerosAreStronger() {
    if (const auto heros = Feature<TProcessorHeros>()) heros->UpdateHerosBaseAttributeReq();
}

void TProcessorNijiaStar::ButtonOnGetKingSoul() {
    GotoShortcut(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_SevenKing);
}
