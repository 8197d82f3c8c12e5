/*
 * Shows the heroes of the team beside those resting in the hostel, and moves them between the two.
 * Its state lies in the logics core: the team, a short list of who rests (HerosBase: identifier
 * and level) and the full records known so far (HostelHeros). A click leads to a question to the
 * player, then to a request; the lists change when the answer comes, in Moved, HeroCame or the
 * handler in HeroDismissal, and UpdateUI then draws everything anew. Full records are fetched one
 * by one, when a hero is pointed at or called back.
 */
#include "Processors/Game/Lobby/Heroes/NinjaHostel/TProcessorNinjaHostel.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Previews/HeroText.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NINJAHOSTEL.h"
#include "Utilities/HeroFace.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_NINJAHOSTEL;

namespace {
constexpr quint32 RESOURCESID_Swf_NinjaHostel = 0x07000000 + CONST_MODULES::MODULE_NinjaHostel;
// From quality 5 on, a common item can bring a hero back in place of gold. TEAM_Least is the size
// of the team when the player's rank has no row.
constexpr qint32 QUALITY_Common = 5, TEAM_Least = 5;

// The position is the kind of soul that HeroSoul names: 3 is blue, 6 is red. HeroDismissal checks
// a kind against the length of this array before it uses it.
constexpr Text STRING_HEROSOUL_NAME[] = {u"",
                                         u"",
                                         u"",
                                         STRING_COMMON::ITEMNAME_BlueSoul,
                                         STRING_COMMON::ITEMNAME_PurpleSoul,
                                         STRING_COMMON::ITEMNAME_GoldenSoul,
                                         STRING_COMMON::ITEMNAME_RedSoul};

// True with the first slot that holds something; an inventory without slots counts as empty.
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
    // These handlers stand from construction on, before there is a skin. What they hear goes into
    // the data all the same, and UpdateUI draws nothing until the clip exists.
    FQuestions.Hear(HostelInit, [this](const TNinjaHostelInit& init) { InitCame(init); });
    FQuestions.Hear(HostelMove, [this](const TNinjaHostelStatus& status) { Moved(status); });
    FQuestions.Hear(HostelHero, [this](const THeroRecordPacket& record) { HeroCame(record); }); // a new one
}

// Both give references into the core, so a change made through them is a change for everyone who
// reads the core. A character must be there before they are called.
TNinjaHostelData& TProcessorNinjaHostel::Data() { return *SLogicsCore->NinjaHostelData(); }
THeros& TProcessorNinjaHostel::Team() { return SLogicsCore->Character()->Heros; }

void TProcessorNinjaHostel::SkinDispatch(const Skin& skin) {
    using T = TProcessorNinjaHostel;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < MAX_TAB_COUNT; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    // The number of the tab is itself the filter: 0 shows everyone and the places without a hero,
    // the others show heroes alone.
    FTab->OnSwitch = [this](qint32 index) {
        Data().FilterStatus = quint32(index);
        UpdateUI();
    };
    FTeam = Create<TUIHeroList>(this, skin.Clip(u"MC_HeroList"_s), ModuleID());
    FTeam->OnOver = Bind<&T::ShowTip>(this);
    FTeam->OnOut = Bind<&T::HeroOnOut>(this);
    const Skin hostel = skin.In(u"MC_HostelHeroList"_s);
    // One face for each place that the skin has, counted up to the first gap: MC_Place_0 to
    // MC_Place_7 make eight. ShowPlace relies on this being the number of rows on a page.
    for (int i = 0; hostel.Has(u"MC_Place_%1"_s.arg(i)); ++i) FFaces.emplace_back();
    FHostel = Create<TUIList>(this, hostel, u"MC_Place_"_s, u"MC_Page"_s);
    skin.Text(u"TF_Places"_s, FPlaces);
    skin.Text(u"MC_Item/TF_Count"_s, FCommonItem);
    skin.Button<&T::HeroLeaveTeam>(u"Btn_Leave"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_NinjaHostel);
}

void TProcessorNinjaHostel::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Answers that came before the skin was there have drawn nothing, so the window catches up
    // here.
    UpdateUI();
}

// --- Room

TProcessorNinjaHostel::TPlaces TProcessorNinjaHostel::Places() {
    const TCharacter& player = *SLogicsCore->Character();
    TPlaces places;
    // Each entry holds a level, the places open from that level on, and the number to announce for
    // it. Open is replaced and not summed, so the entries must rise by level. With (10, 2, 2),
    // (20, 4, 2), (30, 6, 2) and a player of level 25, Open is 4, NextLevel 30 and NextCount 2.
    // Beyond the last level both Next values stay 0.
    const auto levels = ConfigValueOrNone(NinjaHostel_LevelOpenCount).AsList();
    for (const Value& level : levels) {
        if (level[0].ToUInt() > player.GetMainLevel()) {
            places.NextLevel = level[0].ToInt();
            places.NextCount = level[2].ToInt();
            break;
        }
        places.Open = level[1].ToInt();
    }
    // What the server, the VIP level and the configuration grant comes on top of the places by
    // level, also for a player who has reached none of those levels.
    places.Open +=
        qint32(Data().MaxTabCount) + player.VipData.AddNinjaHostel + ConfigValueOrNone(NinjaHostel_MinCount).ToInt();
    return places;
}

bool TProcessorNinjaHostel::IsTeamFull() {
    const TCharacter& player = *SLogicsCore->Character();
    // Without a row for the rank the base is 5, so with two bought slots the team is full at 7.
    const auto rank = FindRow<TMilitary>(player.MilitaryRank);
    return Team().Count() >= (rank ? rank->MaxHeroNum : TEAM_Least) + qint32(player.BuyHeroSlot);
}

// Looks the quality up in a list of pairs of quality and price. A quality that isn't listed costs
// 0, which the callers word as free.
quint32 TProcessorNinjaHostel::RecallCost(qint32 quality) {
    const auto costs = ConfigValueOrNone(NinjaHostel_RecallCost).AsList();
    const auto cost = std::ranges::find_if(costs, [&](const Value& each) { return each[0].ToInt() == quality; });
    return cost == costs.end() ? 0 : (*cost)[1].ToUInt();
}

// Who rests here. Beside all of them, also the places that are free and those that open later.
QList<TProcessorNinjaHostel::TPlace> TProcessorNinjaHostel::Shown() const {
    QList<TPlace> shown;
    const TPlaces places = Places();
    // Heroes come first and take up places. With 4 heroes, 6 open places, NextCount 2 and a
    // maximum of 10 the list is 4 heroes, 2 free places, 2 that name the next level and 2 that are
    // just locked.
    for (const THeroBaseData& hero : Data().FilterHeros())
        if (shown.size() < places.Open) shown += {hero.Identifier, hero.HeroLevel};
    // Places without a hero belong to the first tab alone; under a filter they would look like
    // results.
    if (Data().FilterStatus != 0) return shown;
    while (shown.size() < places.Open) shown += {0, 0, STRING_Free};
    const qint32 most = ConfigValueOrNone(NinjaHostel_MaxCount).ToInt();
    // Here i counts the locked places from 0, not the rows, so that it can be compared with
    // NextCount. If all places are open already, the loop adds nothing.
    for (qint32 i = 0; shown.size() < most; ++i)
        shown += {0, 0, i < places.NextCount ? FORMAT_OpensAt.Arg(places.NextLevel) : QString(STRING_Locked), true};
    return shown;
}

void TProcessorNinjaHostel::UpdateUI() {
    // Packets can arrive before the skin does. The data is up to date by then, and MountPerform
    // draws it later.
    if (!FClip) return;
    FTeam->SetHeros(Team());
    Data().SortHeroBase();
    // Show passes on just the entries there are, and a filter can leave fewer than a page. Without
    // this, a place that isn't filled again would keep its former hero for HeroOnOver.
    for (TFace& face : FFaces) face.Hero = 0;
    FHostel->Show(Shown(),
                  [this](const auto& row, qsizetype index, const auto& place) { ShowPlace(row, index, place); });
    FPlaces->SetText(FORMAT_Places.Arg(Data().HerosBase().size(), Places().Open));
    FCommonItem->SetText(QString::number(Data().CommonItem));
}

void TProcessorNinjaHostel::ShowPlace(const TUIList::Row& row, qsizetype index, const TPlace& place) {
    auto& clip = row.Part<DisplayContainer>(u"MC_Hero"_s);
    clip.SetVisible(place.Hero != 0);
    row.Show(u"TF_State"_s, place.State);
    row.Part<DisplayNode>(u"MC_Lock"_s).SetVisible(place.Locked);
    // The index runs through the whole list, while the faces stand for the places of one page:
    // with eight places, entry 10 is on face 2. This comes before the return below, so that a
    // place without a hero forgets the one it had.
    FFaces[size_t(index) % FFaces.size()] = {place.Hero, &clip};
    HeroFace::Show(row.Part<DisplayContainer>(u"MC_Hero/MC_Face"_s), place.Hero, ModuleID());
    const auto hero = FindRow<TBaseHero>(place.Hero);
    if (!hero) return;
    TextField* name = row.Text(u"MC_Hero/TF_Name"_s);
    name->SetText(hero->Name);
    name->SetColor(QRgb(CONST_COMMON::QUALITYCOLOR_INDEX[hero->Quality]));
    row.Show(u"MC_Hero/TF_Level"_s, THero::GetLevelStrByLevel(place.Level));
    // The buttons hold on to the identifier and not to a record, since the full record may not
    // have come yet.
    row.Button(u"MC_Hero/Btn_Return"_s, true, [=, this] { HeroReturnTeam(place.Hero); });
    row.Button(u"MC_Hero/Btn_Dismiss"_s, true, [=, this] { HeroDismissal(place.Hero); });
    clip.On<&TProcessorNinjaHostel::HeroOnOver>(Pointer::RollOver, this);
    clip.On<&TProcessorNinjaHostel::HeroOnOut>(Pointer::RollOut, this);
}

// --- Who is under the pointer

void TProcessorNinjaHostel::HeroOnOver(const Event& event) {
    // The event tells which clip was entered, and the faces tell who is on it at present. FPointed
    // is set before anything is asked, because HeroCame compares the answer with it.
    const auto face = std::ranges::find(FFaces, event.CurrentTarget, &TFace::Row);
    if (face == FFaces.end()) return;
    FPointed = face->Hero;
    if (const auto hero = Data().HostelHeros().GetHeroByIdentifier(FPointed)) ShowTip(*hero);
    else AskHero(FPointed);
}

void TProcessorNinjaHostel::HeroOnOut() {
    // With this at 0, a record that arrives after the pointer has left is stored without a tip
    // popping up.
    FPointed = 0;
    UIHelpTipsHintOnOut();
}

void TProcessorNinjaHostel::ShowTip(const THero& hero) { UIHelpTipsHintOnOver(HeroText::Tip(hero)); }

// FAsked lets one question per hero be under way, however often the pointer crosses him. Once it
// is over he is taken out, so he can be asked about again.
void TProcessorNinjaHostel::AskHero(quint32 hero) {
    if (FAsked.contains(hero)) return;
    FAsked += hero;
    FQuestions.Ask(HostelHero, hero, [this](const THeroRecordPacket& record) { HeroCame(record); }).Over([this, hero] {
        FAsked.remove(hero);
    });
}

// Who doesn't rest here is in the team, and may have gone there meanwhile.
void TProcessorNinjaHostel::HeroCame(const THeroRecordPacket& record) {
    ByteBuffer stream;
    // The unstreamizer reads a hero from bytes, so the record is written back into a stream first.
    // Writing leaves the position at the end, hence the step back to 0.
    Wire<THeroRecordPacket>::Write(stream, record);
    stream.SetPosition(0);
    const Ref<THero> hero = TUnstreamizerCharacter().UnstreamizeHero(stream);
    const auto& resting = Data().HerosBase();
    // The short list decides where the hero belongs, not the reason for which he was asked about.
    // If he rests, his record is kept for tips and for his return; if he is in neither list, he
    // joins the team; if he is in the team already, the record is dropped.
    if (std::ranges::find(resting, hero->Identifier(), &THeroBaseData::Identifier) != resting.end()) {
        Data().HostelHeros().Add(hero);
        if (FPointed == hero->Identifier()) ShowTip(*hero);
    } else if (!Team().GetHeroByIdentifier(hero->Identifier())) {
        Team().Add(hero);
        Team().Sort();
        UpdateUI();
    }
}

// --- What the player does

// The player's own character stays, and so does whoever wears something.
void TProcessorNinjaHostel::HeroLeaveTeam() {
    const auto chosen = FTeam->Chosen();
    if (!chosen || chosen->IsMain || chosen == Team().GetHeroByIndex(0)) return EffectGenerateText(STRING_Main);
    // The short list is counted here, as it has everyone who rests, while HostelHeros has just
    // those whose record has come.
    if (Places().Open <= Data().HerosBase().size()) return EffectGenerateText(STRING_HostelIsFull);
    const auto row = FindRow<TBaseHero>(chosen->Identifier());
    // The price is told to the player but not taken here. Paying happens in HeroReturnTeam, which
    // looks up the same price.
    const quint32 cost = RecallCost(row ? row->Quality : 0);
    Ask(TUtilityString::Format(cost ? STRING_SureLeaveTeam : STRING_FreeLeaveTeam, row ? row->Name : chosen->Name,
                               cost),
        [this, identifier = chosen->Identifier()] {
            // The team can change while the question is open, so the hero is looked up again by
            // his identifier. What he wears is checked at this point too, so that it holds for the
            // moment of the request.
            const auto hero = Team().GetHeroByIdentifier(identifier);
            if (!hero) return;
            if (Wears(hero->EquipmentsMounted())) return EffectGenerateText(STRING_StripEquipment);
            if (Wears(hero->TalismansMounted())) return EffectGenerateText(STRING_StripAdder);
            if (Wears(hero->AccessoryMounted())) return EffectGenerateText(STRING_StripAdderAccessory);
            if (!hero->BloodFeteMounted().isEmpty()) return EffectGenerateText(STRING_StripBloodFete);
            FQuestions.Ask(HostelMove, {identifier, HOSTEL_In}, [this](const auto& status) { Moved(status); });
            // This doesn't wait for the answer. The first tab is the one that shows heroes of
            // every kind, so he will be seen there when Moved has put him in.
            FTab->SwithTagManual(0);
        });
}

void TProcessorNinjaHostel::HeroReturnTeam(quint32 hero) {
    if (IsTeamFull()) return EffectGenerateText(STRING_TeamIsFull);
    // Asked ahead, so that the record may be there by the time he moves. Moved and HeroCame cope
    // with either answer coming first.
    if (!Data().HostelHeros().GetHeroByIdentifier(hero)) AskHero(hero);
    const auto row = FindRow<TBaseHero>(hero);
    if (!row) return;
    const auto call = [this, hero] {
        FQuestions.Once(HostelMove, {hero, HOSTEL_Out}, [this](const auto& status) { Moved(status); });
    };
    // With a common item in hand a hero of quality 5 costs no gold; one of quality 4 does,
    // whatever the player has. The request is the same in both cases and doesn't say how it is
    // paid.
    if (row->Quality >= QUALITY_Common && Data().CommonItem > 0)
        return Ask(TUtilityString::Format(STRING_UseCommonItem, row->Name), call);
    TPurchase purchase{.Cost = qint32(RecallCost(row->Quality)), .CostType = SWEET_TYPE_GOLD_GIFT};
    purchase.Text =
        TUtilityString::Format(purchase.Cost ? STRING_SureReturnTeam : STRING_FreeReturnTeam, purchase.Cost, row->Name);
    Pay(purchase, call);
}

void TProcessorNinjaHostel::HeroDismissal(quint32 hero) {
    const auto row = FindRow<TBaseHero>(hero);
    if (!row) return;
    // "4_20" promises 20 purple souls. Splitting gives at least one part, so soul[0] exists even
    // for an empty text; soul[1] is read after the size has been checked. Without a count or with
    // a kind out of range, the question names no souls.
    const QStringList soul = row->HeroSoul.split(u'_'); // its kind and how many
    const qsizetype kind = soul[0].toInt();
    Ask(soul.size() < 2 || kind < 0 || kind >= qsizetype(std::size(STRING_HEROSOUL_NAME))
            ? TUtilityString::Format(STRING_SureDismissal0, row->Name)
            : TUtilityString::Format(STRING_SureDismissal1, row->Name, soul[1], STRING_HEROSOUL_NAME[kind]),
        [this, hero] {
            FQuestions.Ask(HostelDismiss, hero, [this](quint32 gone) {
                // He must go from both lists: the short one fills the places, the other would keep
                // his record. The identifier is the one the server confirms.
                Data().DeleteHeroBase(gone);
                Data().HostelHeros().Delete(gone);
                UpdateUI();
                EffectGenerateText(STRING_DeleteHeroSussect);
            });
        });
}

// --- What the server says

void TProcessorNinjaHostel::InitCame(const TNinjaHostelInit& init) {
    Data().MaxTabCount = init.MaxTabCount;
    for (const auto& hero : init.Heros) Data().AddHeroBase(hero.Hero, hero.Level);
    Data().CommonItem = init.CommonItem;
    UpdateUI();
}

void TProcessorNinjaHostel::Moved(const TNinjaHostelStatus& status) {
    const auto reset = [this] {
        if (const auto heros = Feature<TProcessorHeros>()) heros->ResetHeros();
    };
    // A refusal carries nothing but its code, so the lists and the number of items stay as they
    // were. The heroes window, if there is one, is reset.
    if (status.Result != 0) {
        EffectGenerateTextByErrorCode(status.Result);
        return reset();
    }
    Data().CommonItem = status.CommonItem;
    const quint32 identifier = status.Moved.Hero;
    if (status.Moved.Status == HOSTEL_In) {
        // The Ref keeps the hero alive while he is in neither list. If he is no longer in the
        // team, because the move has been handled before, nothing is added twice.
        if (const Ref<THero> hero{Team().GetHeroByIdentifier(identifier).Get()}) {
            Team().Delete(identifier);
            hero->FightPosition = 0; // he has left the field, too
            hero->Mounted = false;
            Data().AddHeroBase(identifier, hero->Level);
            Data().HostelHeros().Add(hero);
        }
        reset();
    } else if (status.Moved.Status == HOSTEL_Out) {
        // Off the short list first: that is how HeroCame knows that a record still to come belongs
        // to the team.
        Data().DeleteHeroBase(identifier);
        if (const Ref<THero> hero{Data().HostelHeros().GetHeroByIdentifier(identifier).Get()}) {
            Data().HostelHeros().Delete(identifier);
            Team().Add(hero);
            Team().Sort();
        } else {
            // If his record is already on its way, AskHero does nothing and that answer brings him
            // into the team.
            AskHero(identifier); // he joins when all is known of him
        }
    }
    UpdateUI();
}
