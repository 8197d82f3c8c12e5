/*
 * Runs the tavern, where the player plays games against guests for souls and pays souls to recruit
 * them. Two boxes take turns: the guests of the chosen room, and the games in FMoras while there
 * are any. A request turns the mode buttons off, and its reply either opens the games or fills
 * FResults, which LogicsPerform empties one by one after a delay. The soul counts on screen are
 * kept in FSouls, apart from the character's own, so that they can rise along with the results
 * shown. ShowRoom and UpdateGuests rebuild the view from this state and can be called again after
 * any change to it.
 */
#include "Processors/Game/Lobby/Heroes/Tavern/TProcessorTavern.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/Streamization/Tavern/TUnstreamizerTavern.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Heroes/Tavern/TavernRequests.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_PREVIEWS.h"
#include "Resources/Strings/STRING_TAVERN.h"

using namespace CONST_NETWORK;
using namespace STRING_TAVERN;

namespace {
constexpr quint32 RESOURCESID_TAVERN = 0x07000000 + CONST_MODULES::MODULE_Tavern;
constexpr quint32 TUTORIAL_Open = 1401, TUTORIAL_Close = 1402, TUTORIAL_Accompanied = 1403;
// LogicsPerform waits this long before it shows a queued result: the first where one result is
// expected, the second otherwise. Ten results thus take at least 10 * 500 = 5000 ticks.
constexpr qint32 EffectSingle_DelayTicks = 1000, EffectMulti_DelayTicks = 500;
constexpr double ALPHA_Shade = 0.6;    // as below the other two windows
constexpr quint32 PAY_Silver = 0;      // of Tavern_PayConfig; 1 is gold
constexpr quint32 SOULTYPE_NoSoul = 7; // from there on a guest's souls are of no kind that the tavern counts

// Decides both the label on a guest's card and whether the recruit window lets the player pay, so
// the two agree.
bool IsKnown(quint32 hero) { return SLogicsCore->NinjaHostelData()->HasHero(hero); }

// Identifier is the guest's row in the table and Hero the hero he becomes; the two numbers aren't
// interchangeable. Button, words and whether the card is enabled are left to UpdateGuests, as they
// differ between the two lists.
THeroCard CardOf(const TTavernWarrior& guest, const QString& note) {
    return {.Identifier = quint32(guest.Identifier()),
            .Hero = quint32(guest.AwardId),
            .Name = guest.RecruitName,
            .Note = note,
            .Souls = quint32(guest.Awardsouls.Type)};
}
} // namespace

void TProcessorTavern::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Tavern);
    SetLooks(RESOURCESID_TAVERN, u"MC_Tavern"_s);
    SLobbyNews->Money.Hear<&TProcessorTavern::SoulsOnTold>(this);
}

void TProcessorTavern::ChatOptionsSetup(TChatOptions& options) { options.ChatStatus = CONST_CHAT::MODE_Hidden; }

void TProcessorTavern::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorTavern;
    FPacketRoutines.Register<&T::PacketPerform_SC_TavernMora>(PACKETID_SC_TavernMoraRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TavernNormalMora>(PACKETID_SC_TavernNormalMoraRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_OneKeyViolentRet>(PACKETID_SC_TavernOneKeyViolentRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ReportListRet>(PACKETID_SC_TavernReportListRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TavernRecruit>(PACKETID_SC_TavernRecruitRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ChangeSoul>(PACKETID_SC_Common_TavernChangeSoul_Ret, this);
}

void TProcessorTavern::SkinDispatch(const Skin& skin) {
    using T = TProcessorTavern;
    FHeroList = Create<THeroCards>(this, skin.Clip(u"mc_generalBox/MC_Guests"_s), ModuleID());
    FHeroList->OnChoose = Bind<&T::GuestOnRecruit>(this);
    FMora = Create<THeroCards>(this, skin.Clip(u"mc_moraBox/MC_Guests"_s), ModuleID());
    FMora->OnChoose = Bind<&T::GuestOnPlay>(this);
    skin.Part(u"mc_generalBox"_s, FGeneralBox);
    skin.Part(u"mc_moraBox"_s, FMoraBox);
    skin.Button<&T::ButtonOnBack>(u"mc_moraBox/Btn_Back"_s);
    for (int i = 0; i < MoraMode_Count; ++i) {
        skin.Button<&T::ButtonOnMode>(u"mc_generalBox/Btn_Mode_%1"_s.arg(i), FModes[i]);
        FModes[i].SetCaption(MoraModes[i]);
        skin.Text(u"mc_generalBox/TF_Price_%1"_s.arg(i), FPrices[i]);
    }
    FRoom = Create<TUITab>(this);
    // The tab's number is the count of rooms taken so far, so a skipped row leaves no gap: if the
    // second of three rows is no tavern, the third gets tab 1. FRooms and the tabs therefore share
    // their indices.
    for (TTavernGrade* room : AllRows<TTavernGrade>()) {
        const QString tab = u"mc_generalBox/Btn_Room_%1"_s.arg(FRooms.size());
        if (room->IsTavern == 0 || !skin.Has(tab)) continue;
        FRoom->SetTabByIndex(skin.Clip(tab), qint32(FRooms.size()));
        FRoom->SetTabCaptionByIndex(FORMAT_Room.Arg(room->Page), qint32(FRooms.size()));
        FRooms += room;
    }
    // Tabs that the skin has beyond the last room would lead nowhere, so they are hidden.
    for (int i = int(FRooms.size()); skin.Has(u"mc_generalBox/Btn_Room_%1"_s.arg(i)); ++i)
        skin.Clip(u"mc_generalBox/Btn_Room_%1"_s.arg(i))->SetVisible(false);
    FRoom->OnSwitch = Bind<&T::RoomOnSwitch>(this);
    skin.Text(u"mc_generalBox/TF_Tip"_s, FTip);
    for (int i = 0; i < CAPACITY_Souls; ++i) skin.Text(u"mc_publicBox/TF_Soul_%1"_s.arg(i), FSoulTexts[i]);
    for (int i = 0; i < CAPACITY_Log; ++i) skin.Text(u"mc_publicBox/mc_moraLog/TF_Log_%1"_s.arg(i), FLog[i]);
    FMoney = Create<TUIMoney>(this, skin.In(u"mc_publicBox"_s));
    skin.Button<&T::ButtonOnTown>(u"mc_publicBox/Btn_Town"_s);
    Overlayers().Tools_Help(skin.Button(u"mc_publicBox/Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Tavern);
    skin.Button<&T::ButtonOnChangeSoul>(u"BTN_Chg"_s);
    skin.Button<&T::ButtonOnChangeCard>(u"Btn_Cards"_s);

    FRecruit = Create<TProcessorWindowRecruit>(this);
    // The rectangle is drawn in the window's own coordinates. Starting at minus its position moves
    // it back to the parent's origin: with the window at 200, 100 it begins at -200, -100.
    Drawing& shade = FRecruit->Graphics(); // no click goes to the games below it
    shade.BeginFill(Qt::black, ALPHA_Shade);
    shade.DrawRect(-FRecruit->X(), -FRecruit->Y(), CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height);
    FRecruit->OnRecruitClick = [](quint32 hero) { SNetworkCore->PacketSendOnce(PACKETID_CS_TavernRecruitReq, hero); };
    FChangeCard = Create<TProcessorWindowChangeCard>(this, skin.Clip(u"MC_ChangeCard"_s), Overlayers());
    FChangeCard->OnBuy = Bind<&T::BuyCards>(this);
    FChangeSoul = Create<TProcessorWindowChangeSoul>(this, skin.Clip(u"MC_ChangeSoul"_s));
}

// FIsTip marks a series whose sum is still to be reported. It survives only if the reply brings no
// open games.
void TProcessorTavern::Enter(ByteBuffer& reply) {
    ReadMoras(reply);
    FIsTip = FIsTip && FMoras.Count() == 0;
}

// A page in the arguments counts from 1, and 0 stands for none. On the first mount the data isn't
// there yet, so both boxes stay hidden and the page waits in FStartPage.
void TProcessorTavern::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    if (arguments.BytesAvailable()) FStartPage = arguments.Read<qint32>();
    UpdatePublicBox();
    // Stays false on a mount that still waits for the server, so that Unmount doesn't report the
    // end of a visit that never showed anything.
    FIsShown = FIsInit;
    if (FIsInit) {
        // Page 3 opens tab 2. The exchange uses the page up, or the next mount without arguments
        // would jump there again.
        if (const qint32 room = std::exchange(FStartPage, 0); room > 0) FRoom->SetTabIndex(room - 1);
        EnterTavern();
    } else {
        FGeneralBox->SetVisible(false);
        FMoraBox->SetVisible(false);
        SNetworkCore->PacketSend(PACKETID_CS_Enter_Tavern);
        SNetworkCore->PacketSend(PACKETID_CS_TavernReportListReq);
    }
    TutorialNextStep(TUTORIAL_Open);
}

// The windows are checked first because they exist only once SkinDispatch has run. Clearing
// FIsShown lets the closing tutorial steps go out once for each showing.
void TProcessorTavern::Unmount() {
    TProcessorLobbyPlate::Unmount();
    if (FRecruit) FRecruit->Close();
    if (FChangeCard) FChangeCard->SetVisible(false);
    if (FChangeSoul) FChangeSoul->SetVisible(false);
    if (!std::exchange(FIsShown, false)) return;
    if (SLogicsCore->Character()->Heros.Count() > 1) TutorialNextStep(TUTORIAL_Accompanied);
    TutorialNextStep(TUTORIAL_Close);
}

// Games that are still open come before the guests, so a player who left in the middle of them
// returns to them.
void TProcessorTavern::EnterTavern() {
    if (FMoras.Count() > 0) EnterMora();
    else TurnBackHeroList();
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_Tavern;
}

// The words are kept by guest and belong to the games just replaced. Left in place, they would
// mark new games against the same guests as played.
void TProcessorTavern::ReadMoras(ByteBuffer& data) {
    TUnstreamizerTavern().Unstreamize(data, FMoras);
    FWords.clear();
}

// Builds both lists anew from the tables, FMoras and FWords, so whoever changes one of these calls
// this afterwards. Without a room the list of guests is empty.
void TProcessorTavern::UpdateGuests() {
    QList<THeroCard> all, playing;
    for (const TTavernWarrior* guest : AllRows<TTavernWarrior>()) {
        if (const auto room = Room(); !room || !room->WineLvs.contains(guest->Grade)) continue;
        all += CardOf(*guest, FORMAT_Price.Arg(guest->RecruitSoul));
        const bool known = IsKnown(all.last().Hero);
        all.last().Button = known ? STRING_ViewGuest : STRING_Invite;
        if (known) all.last().Words = STRING_Known;
    }
    for (const TMora* mora : FMoras) {
        const auto guest = FindRow<TTavernWarrior>(mora->TavernHeroId);
        if (!guest) continue;
        playing += CardOf(*guest, FORMAT_Prize.Arg(guest->Awardsouls.Value));
        playing.last().Button = STRING_Play;
        // Words from the guest mean that his game is over: they go on his card and also disable
        // it, so no separate flag is needed.
        playing.last().Words = FWords.value(mora->TavernHeroId);
        playing.last().Enabled = !FWords.contains(mora->TavernHeroId);
    }
    FHeroList->SetCards(all);
    FMora->SetCards(playing);
}

// An empty string means that the room is open. The level is tested before the VIP level, so a
// player who lacks both is told about the level first.
QString TProcessorTavern::WhyClosed(const TTavernGrade& room) const {
    const TCharacter& character = *SLogicsCore->Character();
    if (character.GetMainLevel() < room.Level) return FORMAT_RoomLevel.Arg(THero::GetLevelStrByLevel(room.Level));
    const quint32 vip = room.VipsVect[0].ToUInt();
    return character.VipLevel() < vip ? FORMAT_RoomVip.Arg(vip) : QString();
}

// FShownRoom still holds the room shown before, as ShowRoom sets it only after its own check. That
// is how a refused switch finds its way back.
void TProcessorTavern::RoomOnSwitch() {
    const QString closed = Room() ? WhyClosed(*Room()) : QString();
    if (!closed.isEmpty()) {
        FRoom->SetTabIndex(FShownRoom);
        return EffectGenerateText(closed);
    }
    // The page belongs to the room just left, and the new one may have fewer guests.
    FHeroList->SetPage(0);
    ShowRoom();
}

// One that he may not enter leaves him in the first.
void TProcessorTavern::ShowRoom() {
    if (!Room() || !WhyClosed(*Room()).isEmpty()) FRoom->SetTabIndex(0);
    FShownRoom = FRoom->TabIndex();
    FTip->SetText(Room() ? Room()->Tips : QString());
    // A mode without a price isn't offered in this room: its button is hidden and its price text
    // emptied, or the last room's price would stay.
    for (int i = 0; i < MoraMode_Count; ++i) {
        const auto price = PriceOf(i);
        FModes[i]->SetVisible(bool(price));
        FPrices[i]->SetText(
            price ? (price->TypesVect.Type == PAY_Silver ? FORMAT_Silver : FORMAT_Gold).Arg(price->Value) : QString());
        if (price) Overlayers().HintOn(FModes[i].Get(), price->Desc);
    }
    UpdateGuests();
}

// None: the room hasn't got the game.
Ptr<TTavernPayConfig> TProcessorTavern::PriceOf(int mode) const {
    if (!Room() || (mode == MoraMode_Violent && Room()->IsViolent == 0)) return nullptr;
    return FindRow<TTavernPayConfig>(Room()->PayConfigsVect[mode].ToUInt());
}

void TProcessorTavern::EnterMora() {
    FRecruit->Close(); // it would lie above the game
    UpdateGuests();
    FMoraBox->SetVisible(true);
    FGeneralBox->SetVisible(false);
    EnableWindowTavern(true);
}

// FWords has one entry for each guest already played. With five games and three entries the player
// is asked first; with five entries he leaves at once.
void TProcessorTavern::ButtonOnBack() {
    if (FWords.size() >= FMoras.Count()) return TurnBackHeroList();
    Ask(STRING_LeaveGames, Bind<&TProcessorTavern::TurnBackHeroList>(this));
}

// FMoras has to be empty before ShowRoom, which rebuilds the game cards too; otherwise the
// abandoned games would stay on them.
void TProcessorTavern::TurnBackHeroList() {
    FMoras.Clear();
    ShowRoom();
    FMoraBox->SetVisible(false);
    FGeneralBox->SetVisible(true);
    EnableWindowTavern(true);
}

// Passes over buttons that haven't been taken from the skin yet.
void TProcessorTavern::EnableWindowTavern(bool on) {
    for (TUIButton& mode : FModes)
        if (mode) mode.SetEnabled(on);
}

void TProcessorTavern::UpdatePublicBox() {
    for (int i = 0; i < CAPACITY_Souls; ++i) TakeSoulsOfCharacter(SOULTYPE_First + i);
}

// What is still being shown is counted up to it.
void TProcessorTavern::SoulsOnTold() {
    // From here on AddSouls measures its sums against the character's counts. While results wait,
    // the texts are left alone, since the new counts would give away wins not yet shown;
    // ShowResult catches up at the last one.
    FSoulsAreTold = true;
    if (FResults.empty()) UpdatePublicBox();
}

// A type below SOULTYPE_First wraps round to a huge index, so the single comparison turns away
// types on both sides of the range.
void TProcessorTavern::AddSouls(quint32 soulType, qint64 count) {
    const quint32 index = soulType - SOULTYPE_First;
    if (index >= CAPACITY_Souls) return;
    qint64 souls = FSouls[index] + count;
    if (FSoulsAreTold) { // the character's may hold them already
        const qint64 all = SLogicsCore->Character()->GetHeroSoulByIndex(qint32(index));
        // A win may rise only as far as the character's count: with 100 on screen and 130 told,
        // two wins of 20 give 120 and then 130, not 140. For a cost or a zero the character's
        // count is taken as it is, so a payment already in it isn't subtracted twice.
        souls = count > 0 ? std::min(souls, all) : all;
    }
    // The count is stored unsigned, so a cost above the souls shown must stop at 0 rather than
    // wrap.
    FSouls[index] = quint32(std::max<qint64>(0, souls));
    if (FSoulTexts[index]) FSoulTexts[index]->SetText(QString::number(FSouls[index]));
}
void TProcessorTavern::TakeSoulsOfCharacter(quint32 soulType) {
    const quint32 index = soulType - SOULTYPE_First;
    if (index >= CAPACITY_Souls) return;
    FSouls[index] = SLogicsCore->Character()->GetHeroSoulByIndex(qint32(index));
    // Adding nothing leaves the count as it is and writes the text.
    AddSouls(soulType, 0);
}

// The button's position in FModes is the mode sent to the server. Room() needs no check here
// because ShowRoom hides the buttons when PriceOf finds no price, and without a room it finds
// none.
void TProcessorTavern::ButtonOnMode(const Event& event) {
    const auto* mode =
        std::ranges::find_if(FModes, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    const auto index = quint8(mode - FModes);
    // Keeps a second game from being asked for while the first is open. The reply turns the
    // buttons on again, for a series only after its last result.
    EnableWindowTavern(false);
    const bool violent = index == MoraMode_Violent;
    SNetworkCore->PacketSend(violent ? PACKETID_CS_TavernOneKeyViolentReq : PACKETID_CS_TavernMoraReq,
                             TTavernGameRequest{index, quint32(Room()->Identifier())});
}
void TProcessorTavern::GuestOnPlay(quint32 guest) {
    SNetworkCore->PacketSendOnce(PACKETID_CS_TavernNormalMoraReq, guest);
}
// The number is the guest's row, as CardOf put it on the card, while the recruit window gets the
// hero's.
void TProcessorTavern::GuestOnRecruit(quint32 identifier) {
    const TTavernWarrior& guest = *FindRow<TTavernWarrior>(identifier);
    const auto hero = quint32(guest.AwardId), price = quint32(guest.RecruitSoul);
    const quint32 index = guest.Awardsouls.Type - SOULTYPE_First;
    const quint32 souls = index < CAPACITY_Souls ? FSouls[index] : price; // what isn't counted here is enough
    const bool known = IsKnown(hero);
    const Text kind = ColorDescription[guest.Awardsouls.Type];
    // A hero already known comes before any question of price. With a price of 50 and 30 souls the
    // window says that 20 are missing, and the last argument keeps the player from recruiting.
    FRecruit->SetRecruitData(hero,
                             known           ? QString(STRING_Known)
                             : souls < price ? FORMAT_Lacks.Arg(price - souls, kind)
                                             : STRING_PREVIEWS::FORMAT_Cost.Arg(price, kind),
                             !known && souls >= price);
}
void TProcessorTavern::ButtonOnChangeCard() { FChangeCard->SetChangeCardData(); }
void TProcessorTavern::ButtonOnChangeSoul() {
    FChangeSoul->Update();
    FChangeSoul->SetVisible(true);
}

// Modes up to MoraMode_Advance are played guest by guest in the games box. Those up to
// MoraMode_TenWin come already decided, so their results are queued and shown over the list of
// guests.
void TProcessorTavern::PacketPerform_SC_TavernMora(TPacket& packet) {
    if (!Succeeded(packet)) return EnableWindowTavern(true);
    ReadMoras(packet);
    FTempMoraType = quint32(FMoras.MoraType);
    if (FTempMoraType <= MoraMode_Advance) {
        FIsTip = false;
        if (FMora) EnterMora();
    } else if (FTempMoraType <= MoraMode_TenWin) {
        FTempSouls.clear();
        for (const TMora* mora : FMoras) {
            QueueResult(*mora, true);
            // QueueResult has just appended this game's result, so the last one is the right one.
            // Its award is summed by kind for the log: three wins of 10 souls of one kind make a
            // single line of 30.
            const TMoraSoul& award = FResults.back().Award;
            if (mora->IsMoraWin) FTempSouls[award.SoulType] += award.SoulCount;
        }
        FEffectCount = FMoras.Count();
        FIsTip = FEffectCount > 0;
        if (!FIsTip) EnableWindowTavern(true);
        // The results now live in FResults. If the games stayed here, EnterTavern would open them
        // as if they were still to be played.
        FMoras.Clear();
    }
}

void TProcessorTavern::PacketPerform_SC_TavernNormalMora(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto result = packet.Read<TMoraPacket>();
    // Only the part that came in the packet is overwritten; whatever TMora adds to it stays.
    if (const auto mora = FMoras.GetMoraByHeroId(result.TavernHeroId)) static_cast<TMoraPacket&>(*mora) = result;
    if (const auto guest = FindRow<TTavernWarrior>(result.TavernHeroId); guest && FMora) {
        // The win is the player's, so the guest speaks his losing line. The entry also marks the
        // game as played for UpdateGuests and ButtonOnBack.
        FWords[result.TavernHeroId] = result.IsMoraWin ? guest->LoseDialogue : guest->WinDialogue;
        UpdateGuests();
    }
    QueueResult(result, false);
    FEffectCount = 1;
}

// The award is looked up in the guest's row and is filled in for a lost game too, so readers have
// to check IsWin. Without a guest HeroId stays empty, and ShowResult then points at no card.
void TProcessorTavern::QueueResult(const TMoraPacket& mora, bool withGuest) {
    TResult& result = FResults.emplace_back();
    if (withGuest) result.HeroId = mora.TavernHeroId;
    if (const auto guest = FindRow<TTavernWarrior>(mora.TavernHeroId))
        result.Award = {guest->Awardsouls.Type, guest->Awardsouls.Value};
    result.IsWin = mora.IsMoraWin;
    result.ReturnMoney = mora.ReturnMoney;
    // The wait counts from the last result queued, so a whole series is in the queue before its
    // first one is due.
    FEffDelayReferenceTick = STimingCore->TickCount();
}

void TProcessorTavern::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    const qint32 passed = STimingCore->TickCount() - FEffDelayReferenceTick;
    if (!FResults.empty() && passed >= (FEffectCount == 1 ? EffectSingle_DelayTicks : EffectMulti_DelayTicks))
        ShowResult();
}

void TProcessorTavern::ShowResult() {
    FEffDelayReferenceTick = STimingCore->TickCount();
    // A copy, because the entry is gone after pop_front while the rest of the method still needs
    // it.
    const TResult result = FResults.front();
    FResults.pop_front();
    // With the last result the texts take over the character's counts. The AddSouls below can't
    // count the win twice: at 130 of 130, a win of 20 gives the lesser of 150 and 130.
    if (FResults.empty() && FSoulsAreTold) UpdatePublicBox();
    if (FResults.empty() && FIsTip) {
        FIsTip = false;
        // A series without a win still gets its line in the log, with an empty award.
        if (FTempSouls.isEmpty()) AddReport(FTempMoraType, {});
        for (const auto& [kind, count] : FTempSouls.asKeyValueRange()) AddReport(FTempMoraType, {kind, count});
        EnableWindowTavern(true);
    }
    const bool onCard = result.HeroId && FHeroList;
    if (onCard) FHeroList->ShowCard(result.HeroId);
    // A lost game pays back money and ends here; everything below concerns souls won.
    if (!result.IsWin) return EffectGenerateText(TUtilityString::Format(ResultMoney, result.ReturnMoney));
    AddSouls(result.Award.SoulType, result.Award.SoulCount);
    EffectGenerateText(TUtilityString::Format(ResultSouls, result.Award.SoulCount));
    const auto effects = Feature<TProcessorLobbyEffect>();
    if (!effects) return;
    TEffectCoordinateParameters from;
    if (onCard) from.SetCoordinateDestination(FHeroList->FaceOnStage(result.HeroId));
    // The souls set out from the guest's face if his card is in view for this result; otherwise no
    // starting point is passed.
    effects->ImportSoul(result.Award.SoulType - SOULTYPE_First, result.Award.SoulCount, onCard ? &from : nullptr);
}

// New lines go to the end of the list, the order that UpdateLog relies on.
void TProcessorTavern::AddReport(quint32 moraType, const TMoraSoul& souls) {
    TReportList& report = FMoras.ReportLists.emplace_back();
    static_cast<TMoraSoul&>(report) = souls;
    report.Time = quint32(STimingCore->GetServerTick());
    report.MoraType = moraType;
    UpdateLog();
}

void TProcessorTavern::UpdateLog() { // the latest above
    for (int i = 0; i < CAPACITY_Log; ++i) {
        if (!FLog[i]) return;
        // Counts back from the end: of 12 reports the top line shows number 11 and the next one
        // number 10. With only 3, the fourth line comes to -1 and the loop stops, which needs a
        // signed type.
        const qsizetype at = FMoras.ReportLists.size() - 1 - i;
        if (at < 0) break;
        const TReportList& line = FMoras.ReportLists[at];
        const Calendar played = STimingCore->ClientDate(STimingCore->GetClientShowTime(line.Time));
        FLog[i]->SetText(FORMAT_Log.Arg(FightAge(line.Time), TUtilityDate::FormatTime(played), MoraModes[line.MoraType],
                                        line.SoulCount, ColorDescription[line.SoulType]));
    }
}

// This mode has a single outcome, so it skips the queue: the message, the count and the log line
// appear at once.
void TProcessorTavern::PacketPerform_SC_OneKeyViolentRet(TPacket& packet) {
    EnableWindowTavern(true);
    if (!Succeeded(packet)) return;
    const auto souls = packet.Read<TMoraSoul>();
    EffectGenerateText(
        TUtilityString::Format(STRING_ViolentSuccess, souls.SoulCount, QString(ColorDescription[souls.SoulType])));
    // Reads the character's count instead of adding the souls won.
    TakeSoulsOfCharacter(souls.SoulType);
    AddReport(MoraMode_Violent, souls);
}

void TProcessorTavern::PacketPerform_SC_ReportListRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    TUnstreamizerTavern().UnstreamizeReportList(packet.Data(), FMoras.ReportLists);
    UpdateLog();
}

// The hero is first created among the character's heroes and then given the values from the
// packet. The news goes out after that, so listeners find him complete.
void TProcessorTavern::PacketPerform_SC_TavernRecruit(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto recruit = packet.Read<TTavernRecruitPacket>();
    THeros& heros = SLogicsCore->Character()->Heros;
    TUnstreamizerCharacter().UnstreamizeGenerateHerosByIdentifiers(heros, {recruit.Hero});
    if (const auto hero = heros.GetHeroByIdentifier(recruit.Hero)) {
        hero->SetPotentialLv(recruit.PotentialLv);
        hero->PotentialExp = recruit.PotentialExp;
        hero->ExpIsInherited = 0;
        hero->Level = recruit.Level;
        hero->Experience = recruit.Experience;
    }
    SLobbyNews->Hero.Tell(recruit.Hero);
    for (const TTavernWarrior* guest : AllRows<TTavernWarrior>()) {
        // Several guests may lead to the same hero; the first match pays and ends the search, so
        // the price is taken off once.
        if (quint32(guest->AwardId) != recruit.Hero) continue;
        // The cast stands before the minus, so the price is negated as a signed 64-bit number.
        if (guest->Awardsouls.Type < SOULTYPE_NoSoul) AddSouls(guest->Awardsouls.Type, -qint64(guest->RecruitSoul));
        if (FHeroList) UpdateGuests();
        return EffectGenerateText(RecruitOk);
    }
}

void TProcessorTavern::BuyCards(const TExchangeExpCard& card, quint32 count) {
    // The callback keeps copies of the kind and the cost, as the card is only a reference that may
    // not outlive this call. The cost is worked out in 64 bits: 3000000 * 2000 wouldn't fit into
    // 32.
    FQuestions.Once(TavernCardBuy, {quint32(card.Identifier()), count},
                    [this, kind = card.Quality, cost = qint64(card.Value) * count] {
                        AddSouls(kind, -cost);
                        EffectGenerateText(BuySuccessful);
                    });
}

// An exchange moves two counts, so both kinds are read again from the character before the window
// is refreshed.
void TProcessorTavern::PacketPerform_SC_ChangeSoul(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto change = packet.Read<TTavernSoulPacket>();
    EffectGenerateText(ChangeSuccessful);
    TakeSoulsOfCharacter(change.From);
    TakeSoulsOfCharacter(change.To);
    if (FChangeSoul) FChangeSoul->Update();
}
