/*
 * Moves heroes between the team and the hostel, and dismisses them for good. A button only raises
 * a question; agreeing sends a request, and heroes change place when the server's answer reaches a
 * PacketPerform method. The model holds a short record of each guest, which is counted and drawn
 * as a card, and apart from it the full hero, which is needed to put him back in the team.
 * FDismisses decides which question a guest's card raises.
 */
#include "Processors/Game/Lobby/NinjaHostel/TProcessorNinjaHostel.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/NinjaHostel/NinjaHostelPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NINJAHOSTEL.h"
#include "Utilities/TGameUtil.h"
#include "Utilities/UI/TUtilityUIWindow.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace STRING_NINJAHOSTEL;

namespace {
constexpr quint32 RESOURCESID_Swf_NinjaHostel = 0x07000000 + CONST_MODULES::MODULE_NinjaHostel;
// From quality 5 up, a CommonItem can pay for the return. TEAM_Least is the team's size when the
// player's rank has no row.
constexpr qint32 QUALITY_Common = 5, TEAM_Least = 5;

// Indexed by the first number of a row's HeroSoul, so the order matters. HeroDismissal checks the
// index against the array's size.
constexpr Text STRING_HEROSOUL_NAME[] = {u"",
                                         u"",
                                         u"",
                                         STRING_COMMON::ITEMNAME_BlueSoul,
                                         STRING_COMMON::ITEMNAME_PurpleSoul,
                                         STRING_COMMON::ITEMNAME_GoldenSoul,
                                         STRING_COMMON::ITEMNAME_RedSoul};

// One filled slot is enough; empty ones in between are passed over.
bool Wears(const TCollectionInventory& slots) {
    for (qint32 i = 0; i < slots.Capacity(); ++i)
        if (slots.GetInventoryByIndex(i)) return true;
    return false;
}
} // namespace

void TProcessorNinjaHostel::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_NinjaHostel);
    SetLooks(RESOURCESID_Swf_NinjaHostel, u"MC_NinjaHostel"_s);
    // Made here and not with the skin, because SkinDispatch already sets it up and centres it.
    FConfirmation = Create<TUIWindowConfirmation>(parent);
}

TNinjaHostelData& TProcessorNinjaHostel::Data() { return *SLogicsCore->NinjaHostelData(); }
THeros& TProcessorNinjaHostel::Team() { return SLogicsCore->Character()->Heros; }

void TProcessorNinjaHostel::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorNinjaHostel;
    FPacketRoutines.Register<&T::PacketPerform_Init>(PACKETID_SC_NinjaHostel_Init_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_HeroInfo>(PACKETID_SC_NinjaHostel_HeroInfo_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_HeroStatus>(PACKETID_SC_NinjaHostel_HeroStatus_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_DeleteHero>(PACKETID_SC_NinjaHostel_DeleteHero_Ret, this);
}

void TProcessorNinjaHostel::SkinDispatch(const Skin& skin) {
    using T = TProcessorNinjaHostel;
    FTab = Create<TUITab>(this);
    // The clip's number is the tab's index, and OnSwitch stores that index as FilterStatus.
    // Reordering the clips would therefore change what each tab filters.
    for (int i = 0; i < MAX_TAB_COUNT; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    FTab->OnSwitch = [this](qint32 index) {
        Data().FilterStatus = quint32(index);
        UpdateUI();
    };
    FTeam = Create<TUIHeroList>(this, skin.Clip(u"MC_HeroList"_s), ModuleID());
    FHostel = Create<THeroCards>(this, skin.Clip(u"MC_HostelHeroList"_s), ModuleID());
    FHostel->OnChoose = Bind<&T::HeroChosen>(this);
    skin.Text(u"TF_Places"_s, FPlaces);
    skin.Text(u"MC_Item/TF_Count"_s, FCommonItem);
    skin.Button<&T::HeroLeaveTeam>(u"Btn_Leave"_s);
    skin.Button<&T::ButtonOnMode>(u"Btn_Mode"_s, FMode);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_NinjaHostel);
    TUtilityUIWindow::SetupWindowConfirmation(FConfirmation);
    FConfirmation->Centre();
}

void TProcessorNinjaHostel::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Answers that came before there was a clip changed the model but drew nothing, so the window
    // catches up here.
    UpdateUI();
}

// --- Room

TProcessorNinjaHostel::TPlaces TProcessorNinjaHostel::Places() {
    const TCharacter& player = *SLogicsCore->Character();
    TPlaces places;
    // Each row holds a main level, the places open from that level, and the count to announce for
    // it. The loop relies on ascending levels, as it stops at the first one not reached. With
    // [[10,2,1],[20,4,2]] and level 15, Open becomes 2, NextLevel 20 and NextCount 2.
    const auto levels = ConfigValueOrNone(NinjaHostel_LevelOpenCount).AsList();
    for (const Value& level : levels) {
        if (level[0].ToUInt() > player.GetMainLevel()) {
            places.NextLevel = level[0].ToInt();
            places.NextCount = level[2].ToInt();
            break;
        }
        // Assigned, not added: the places of a row replace those of the row before.
        places.Open = level[1].ToInt();
    }
    // These come on top of the level's places. With 2 from the level, MaxTabCount 1, no VIP places
    // and a minimum of 3, Open is 6.
    places.Open +=
        qint32(Data().MaxTabCount) + player.VipData.AddNinjaHostel + ConfigValueOrNone(NinjaHostel_MinCount).ToInt();
    return places;
}

bool TProcessorNinjaHostel::IsTeamFull() {
    const TCharacter& player = *SLogicsCore->Character();
    const auto rank = FindRow<TMilitary>(player.MilitaryRank);
    // Bought slots count with or without a rank row. With no row and one bought slot the limit is
    // 5 + 1, so a team of six is full.
    return Team().Count() >= (rank ? rank->MaxHeroNum : TEAM_Least) + qint32(player.BuyHeroSlot);
}

quint32 TProcessorNinjaHostel::RecallCost(qint32 quality) {
    // Pairs of quality and cost. With [[3,100],[4,200]] quality 4 costs 200, while quality 5 finds
    // no pair and costs 0.
    const auto costs = ConfigValueOrNone(NinjaHostel_RecallCost).AsList();
    const auto cost = std::ranges::find_if(costs, [&](const Value& each) { return each[0].ToInt() == quality; });
    return cost == costs.end() ? 0 : (*cost)[1].ToUInt();
}

void TProcessorNinjaHostel::UpdateUI() {
    // Packets are handled without the window too, and until the skin is there the fields used
    // below do not exist.
    if (!FClip) return;
    FTeam->SetHeros(Team());
    TNinjaHostelData& data = Data();
    data.SortHeroBase();
    QList<THeroCard> cards;
    for (const THeroBaseData& hero : data.FilterHeros()) {
        const auto row = FindRow<TBaseHero>(hero.Identifier);
        THeroCard card;
        card.Identifier = card.Hero = hero.Identifier;
        card.Name = row ? row->Name : QString();
        card.Note = THero::GetOnlyLevelStrByLevel(hero.HeroLevel);
        // A card names what its button does now, while the mode button below names the other mode.
        // With FDismisses false the cards offer the return and the mode button the dismissal.
        card.Button = FDismisses ? STRING_Dismiss : STRING_Return;
        cards += card;
    }
    FHostel->SetCards(cards);
    const TPlaces places = Places();
    // Counts all guests, not just those of the chosen tab. NextLevel 0 means that no further level
    // opens places, and picks the shorter text.
    FPlaces->SetText(places.NextLevel ? FORMAT_PlacesNext.Arg(data.HerosBase().size(), places.Open, places.NextCount,
                                                              places.NextLevel)
                                      : FORMAT_Places.Arg(data.HerosBase().size(), places.Open));
    FCommonItem->SetText(QString::number(data.CommonItem));
    TGameUtil::ChangeBtnContent(FMode.Get(), FDismisses ? STRING_Return : STRING_Dismiss);
}

void TProcessorNinjaHostel::ButtonOnMode() {
    FDismisses = !FDismisses;
    UpdateUI();
}

// --- What the player does

void TProcessorNinjaHostel::Ask(const QString& question, std::function<void()> agreed) {
    FConfirmation->SetText(question);
    // There is one confirmation window, so a new question replaces the action of the one before.
    FConfirmation->OnOK = [agreed = std::move(agreed)](auto*) { agreed(); };
    FConfirmation->SetVisible(true);
}

// The player's own character stays, and so does whoever wears something.
void TProcessorNinjaHostel::HeroLeaveTeam() {
    const auto chosen = FTeam->Chosen();
    if (!chosen || chosen->IsMain || chosen == Team().GetHeroByIndex(0)) return EffectGenerateText(STRING_Main);
    // Counted before asking: with 6 places open and 6 guests there is no room for a seventh.
    if (Places().Open <= Data().HerosBase().size()) return EffectGenerateText(STRING_HostelIsFull);
    const auto row = FindRow<TBaseHero>(chosen->Identifier());
    Ask(TUtilityString::Format(STRING_SureLeaveTeam, row ? row->Name : chosen->Name,
                               RecallCost(row ? row->Quality : 0)),
        [this, identifier = chosen->Identifier()] {
            // The question may stay open for a while, so only the identifier is kept and the hero
            // is looked up again. He may have left the team or put something on meanwhile, which
            // is why the slots are checked now and not before asking.
            const auto hero = Team().GetHeroByIdentifier(identifier);
            if (!hero) return;
            if (Wears(hero->EquipmentsMounted())) return EffectGenerateText(STRING_StripEquipment);
            if (Wears(hero->TalismansMounted())) return EffectGenerateText(STRING_StripAdder);
            if (Wears(hero->AccessoryMounted())) return EffectGenerateText(STRING_StripAdderAccessory);
            if (!hero->BloodFeteMounted().isEmpty()) return EffectGenerateText(STRING_StripBloodFete);
            SNetworkCore->PacketSend(PACKETID_CS_NinjaHostel_HeroStatus_Req, identifier, HOSTEL_In);
            // Switches to the first tab without waiting for the server's answer.
            FTab->SwithTagManual(0);
        });
}

void TProcessorNinjaHostel::HeroChosen(quint32 hero) {
    if (FDismisses) HeroDismissal(hero);
    else HeroReturnTeam(hero);
}

void TProcessorNinjaHostel::HeroReturnTeam(quint32 hero) {
    if (IsTeamFull()) return EffectGenerateText(STRING_TeamIsFull);
    // PacketPerform_HeroStatus can put a hero back only if his full data is held, so it is
    // requested before the player has even agreed. FReqHeroInfo keeps a second click from
    // requesting it again.
    if (!Data().HostelHeros().GetHeroByIdentifier(hero) && !FReqHeroInfo.contains(hero)) {
        FReqHeroInfo += hero;
        SNetworkCore->PacketSend(PACKETID_CS_NinjaHostel_HeroInfo_Req, hero);
    }
    const auto row = FindRow<TBaseHero>(hero);
    if (!row) return;
    // The item takes precedence over gold: quality 5 with one CommonItem costs 0, quality 4 pays
    // the recall cost even if there are items.
    const bool free = row->Quality >= QUALITY_Common && Data().CommonItem > 0;
    const quint32 cost = free ? 0 : RecallCost(row->Quality);
    Ask(free ? TUtilityString::Format(STRING_UseCommonItem, row->Name)
             : TUtilityString::Format(STRING_SureReturnTeam, cost, row->Name),
        [this, hero, cost] {
            const TCharacter& player = *SLogicsCore->Character();
            // The balance is checked on agreement, against the cost named in the question. Gold
            // and gift certificates count together, and the cast keeps the sum of two large
            // balances from wrapping at 32 bits.
            if (quint64(player.CreditGold()) + player.CreditGiftCertificate() < cost)
                return EffectGenerateText(STRING_COMMON::NOTENOUGH_Gold);
            SNetworkCore->PacketSend(PACKETID_CS_NinjaHostel_HeroStatus_Req, hero, HOSTEL_Out);
        });
}

void TProcessorNinjaHostel::HeroDismissal(quint32 hero) {
    const auto row = FindRow<TBaseHero>(hero);
    if (!row) return;
    // "4_10" gives kind 4 and the count "10", so the question names ten of ITEMNAME_PurpleSoul.
    // Splitting yields at least one part, so soul[0] exists even for an empty text.
    const QStringList soul = row->HeroSoul.split(u'_'); // its kind and how many
    const qsizetype kind = soul[0].toInt();
    // Without a count, or with a kind outside the names, the question leaves the souls out. The
    // size is tested first, so soul[1] is read only if it is there.
    Ask(soul.size() < 2 || kind < 0 || kind >= qsizetype(std::size(STRING_HEROSOUL_NAME))
            ? TUtilityString::Format(STRING_SureDismissal0, row->Name)
            : TUtilityString::Format(STRING_SureDismissal1, row->Name, soul[1], STRING_HEROSOUL_NAME[kind]),
        [hero] { SNetworkCore->PacketSend(PACKETID_CS_NinjaHostel_DeleteHero_Req, hero); });
}

// --- What the server says

void TProcessorNinjaHostel::PacketPerform_Init(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto init = packet.Read<TNinjaHostelInit>();
    Data().MaxTabCount = init.MaxTabCount;
    for (const auto& hero : init.Heros) Data().AddHeroBase(hero.Hero, hero.Level);
    Data().CommonItem = init.CommonItem;
    UpdateUI();
}

void TProcessorNinjaHostel::PacketPerform_HeroInfo(TPacket& packet) {
    // Only stores the full hero. The cards are drawn from the short records, so nothing needs
    // redrawing.
    if (Succeeded(packet)) Data().HostelHeros().Add(TUnstreamizerCharacter().UnstreamizeHero(packet.Data()));
}

void TProcessorNinjaHostel::PacketPerform_HeroStatus(TPacket& packet) {
    const auto reset = [this] {
        if (OnResetHeros) OnResetHeros();
    };
    // A refusal leaves the model as it was, and only OnResetHeros is called.
    if (!Succeeded(packet)) return reset();
    const auto status = packet.Read<TNinjaHostelStatus>();
    Data().CommonItem = status.CommonItem;
    if (status.Status == HOSTEL_In) {
        // The reference is taken before Delete, so that the hero outlives his place in the team
        // and can be handed to the hostel.
        if (const Ref<THero> hero{Team().GetHeroByIdentifier(status.Hero).Get()}) {
            Team().Delete(status.Hero);
            Data().AddHeroBase(hero->Identifier(), hero->Level);
            Data().HostelHeros().Add(hero);
        }
        reset();
    } else if (status.Status == HOSTEL_Out) {
        // The short record goes in any case, but the team gains the hero only if his full data has
        // arrived.
        Data().DeleteHeroBase(status.Hero);
        if (const Ref<THero> hero{Data().HostelHeros().GetHeroByIdentifier(status.Hero).Get()}) {
            Data().HostelHeros().Delete(status.Hero);
            Team().Add(hero);
            Team().Sort();
        }
    }
    UpdateUI();
    // Follows every successful answer, in both directions, after the model and the window are up
    // to date.
    if (OnTakeBackHero) OnTakeBackHero();
}

void TProcessorNinjaHostel::PacketPerform_DeleteHero(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The hero is taken from the answer, not from the last click, so both of his entries go even
    // if another window asked.
    const auto identifier = packet.Read<quint32>();
    Data().DeleteHeroBase(identifier);
    Data().HostelHeros().Delete(identifier);
    UpdateUI();
    EffectGenerateText(STRING_DeleteHeroSussect);
}
