/*
 * Runs the awakening window: it creates four pages behind tabs, sends their requests and puts the
 * answers into the shared AwakenLogicDate, from which the pages draw. Opening asks for state, log,
 * bag and hero skills, and each answer stores its data before it calls UpdateView. A search takes
 * one step more: its answer keeps the finds and asks for the state again, and the tip with the
 * finds appears only when that state has come.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManAwaken.h"

#include "Logics/DatebaseVO/VO/AwakenRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Common/TUIMoney.h"
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManAwakenPanel.h"
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManChangePanel.h"
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManCombiningPanel.h"
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManSkillPanel.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_AWAKEN.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace STRING_AWAKEN;
using enum TAwakenExploration::TSubType;

namespace {
constexpr quint32 RESOURCE_Awaken = 0x0700004D;
constexpr quint32 ITEM_Decomposed = 11000001;
// Searches with this cost type go through Pay first; skills of type 4 fill a hero's special slot
// and all others the common one.
constexpr qint32 COSTTYPE_Gold = 2, TYPE_SpecialSkill = 4;

} // namespace

TProcessorWindowManAwaken::TProcessorWindowManAwaken() = default;
// Defaulted here because the header only declares the page classes, while their full definitions
// are included above.
TProcessorWindowManAwaken::~TProcessorWindowManAwaken() = default;

AwakenLogicDate& TProcessorWindowManAwaken::Data() { return *SLogicsCore->AwakenDate(); }

void TProcessorWindowManAwaken::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Awaken);
    SetLooks(RESOURCE_Awaken, u"MC_Awaken"_s);
}

void TProcessorWindowManAwaken::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorWindowManAwaken;
    FPacketRoutines.Register<&T::PacketPerform_State>(PACKETID_S2C_Awaken_Get_Idolum_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_Bag>(PACKETID_S2C_Awaken_Get_Bag_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_HeroSkills>(PACKETID_S2C_Awaken_Get_OnOff_Skill_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_Log>(PACKETID_S2C_Awaken_Get_Log_Info, this);
    // This and the next packet are not among the requests of AskServer; they bring changes made
    // while the window is in use.
    FPacketRoutines.Register<&T::PacketPerform_ChangeBag>(PACKETID_S2C_Awaken_Change_Bag, this);
    FPacketRoutines.Register<&T::PacketPerform_Decomposition>(PACKETID_S2C_Awaken_Auto_Fenjie, this);
}

void TProcessorWindowManAwaken::Configure() {
    AwakenLogicDate& data = Data();
    for (quint32 i = 0; i < AwakenLogicDate::THREE; ++i) {
        data.ChangeCountVec[i] = Configured(AWAKEN_ChangeCount1 + i);
        data.DanCiMastCount[i] = Configured(AWAKEN_ChangeCount5 + i);
        data.PiLiangDanCiMastCount[i] = Configured(AWAKEN_ChangeCount6 + i);
        // The tickets are appended below, so without this a second run would list each of them
        // twice.
        data.TanSuoCount[i].clear();
        for (const Value list = ConfigValueOrNone(AWAKEN_Tickets + i); const Value& item : list.AsList())
            data.TanSuoCount[i] += item.ToUInt();
    }
    data.SuiPianId = Configured(AWAKEN_ChangeCount4);
    data.PiLiangMastCount = qint32(Configured(AWAKEN_ChangeCount6));
    data.BarCount = qint32(Configured(AWAKEN_ChangeCount7));
}

void TProcessorWindowManAwaken::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowManAwaken;
    Configure();
    skin.Button<&T::Close>(u"Btn_Close"_s);
    FMoney = Create<TUIMoney>(this, skin);
    Overlayers().HintOn(skin.Clip(u"MC_Silver"_s), STRING_Si1[0]);
    Overlayers().HintOn(skin.Clip(u"MC_Gold"_s), STRING_Si1[1]);
    FSearches = Create<TProcessorWindowManAwakenPanel>(this, skin.Clip(u"MC_Panel0"_s), Overlayers());
    FSearches->OnSearch = Bind<&T::AskForSearch>(this);
    FExchanges = Create<TProcessorWindowManChangePanel>(this, skin.Clip(u"MC_Panel1"_s), Overlayers());
    FExchanges->OnExchange = Bind<&T::ExchangeFragments>(this);
    FSynthesis = Create<TProcessorWindowManCombiningPanel>(this, skin.Clip(u"MC_Panel2"_s), Overlayers());
    FSynthesis->OnMake = Bind<&T::Make>(this);
    FSkills = Create<TProcessorWindowManSkillPanel>(this, skin.Clip(u"MC_Panel3"_s), Overlayers());
    // Only the hero's identifier goes into the request; the hero is looked up again when the
    // answer is there.
    FSkills->OnUse = [this](const THero& hero, quint32 skill, bool on) { UseSkill({hero.Identifier(), skill, on}); };
    // Created after all four pages, since UpdateView takes an existing tab control as the sign
    // that the pages exist too.
    FTab = Create<TUITab>(this);
    for (int i = 0; i < PANEL_Count; ++i) FTab->SetTabByIndex(skin.Clip(u"Btn_Tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&T::OpenPanelByType>(this);
}

void TProcessorWindowManAwaken::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // Contrary to its name, the flag is true while a search is under way, and the search buttons
    // are then disabled. It is taken from the open question, so a window mounted during a search
    // starts out locked.
    Data().TanSuoBtnIsCanClick = FQuestions.Waits(AwakenSearch);
    FTab->SwithTagManual(PANEL_Search);
}

void TProcessorWindowManAwaken::AskServer() {
    for (const quint32 request : {PACKETID_C2S_Awaken_Get_Idolum_Info, PACKETID_C2S_Awaken_Get_Log_Info,
                                  PACKETID_C2S_Awaken_Get_Bag_Info, PACKETID_C2S_Awaken_Get_OnOff_Skill_Info})
        SNetworkCore->PacketSend(request);
}

// Exactly one page is visible for a valid index. The synthesis and skill pages get OpenThisPanel
// whichever page was chosen, and a tip left from an earlier search is hidden.
void TProcessorWindowManAwaken::OpenPanelByType(qint32 panel) {
    FSearches->SetVisible(panel == PANEL_Search);
    FExchanges->SetVisible(panel == PANEL_Exchange);
    FSynthesis->SetVisible(panel == PANEL_Synthesis);
    FSkills->SetVisible(panel == PANEL_Skills);
    FSearches->HideTip();
    FSynthesis->OpenThisPanel();
    FSkills->OpenThisPanel();
    UpdateView();
}

void TProcessorWindowManAwaken::UpdateView() {
    // A packet may come before the skin has been dispatched. Its data is already stored by then,
    // and the pages draw it once they exist.
    if (!FTab) return;
    FSearches->UpdateView();
    FExchanges->UpdateView();
    FSynthesis->UpdateFenJieView();
    FSkills->UpdateView();
}

void TProcessorWindowManAwaken::AskForSearch(const TAwakenExploration& search) {
    const auto identifier = quint32(search.Identifier());
    // Silver, tickets and free searches are sent at once; gold ones are handed to Pay with the
    // price and the text for a single or a batch search. The identifier is copied above, so the
    // later call does not depend on the row passed in.
    if (search.CostType != COSTTYPE_Gold) return Search(identifier);
    const QString what = search.SubType == SUBTYPE_Single ? Str100 : Str101;
    Pay({.ActivityType = search.Type, .Cost = search.Cost, .Text = TanKuangTipHtml.Arg(search.Cost, what)},
        [=, this] { Search(identifier); });
}

void TProcessorWindowManAwaken::SetSearching(bool searching) {
    Data().TanSuoBtnIsCanClick = searching;
    // Redraws only the search page, the one whose buttons depend on the flag.
    FSearches->UpdateView();
}

void TProcessorWindowManAwaken::Search(quint32 search) {
    // The finds of the previous search must not stay on view while the next one is running.
    FSearches->HideTip();
    FQuestions
        .Once(AwakenSearch, search,
              [=, this](const TAwakenItemsPacket& found) {
                  EffectGenerateText(Str6);
                  AwakenLogicDate& data = Data();
                  // Both lists hold only the latest search and are read in parallel: entry i of
                  // one belongs to entry i of the other. The log, in contrast, grows with every
                  // find.
                  data.TanSuoIdVec.clear();
                  data.TanSuoCountVec.clear();
                  for (const auto& [identifier, count] : found.Items) {
                      data.TanSuoIdVec += identifier;
                      data.TanSuoCountVec += quint32(count);
                      data.addGetRewardTakeNotesById(identifier, count);
                  }
                  // Rows count the tiers from 1 and the page counts them from 0, so a row of type
                  // 3 plays effect 2.
                  FSearches->StartPlayer(FindRow<TAwakenExploration>(search)->Type - 1);
                  FSearches->UpdategetRewardNone();
                  // Remembered until the state requested next arrives; PacketPerform_State then
                  // shows the tip. Set before sending, so that the answer cannot miss it.
                  FFound = true;
                  SNetworkCore->PacketSend(PACKETID_C2S_Awaken_Get_Idolum_Info);
              })
        .Locks([this](bool searching) { SetSearching(searching); });
}

void TProcessorWindowManAwaken::ExchangeFragments(qint32 kind) {
    // The server counts the kinds from 1: card 0 is sent as 1, while the counter below keeps the
    // index 0.
    FQuestions.Once(AwakenExchange, quint32(kind) + 1, [=, this] {
        EffectGenerateText(Str777_0);
        // Counted here, so the card shows the new number and can reach its limit without another
        // state packet. The fragments spent are not deducted here; the bag packets tell of them.
        ++Data().DangRiYiDuiHuanCount[size_t(kind)];
        UpdateView();
    });
}

void TProcessorWindowManAwaken::Make(const TAwakenConfig& skill) {
    const TAwakenSynthesisRequest request{quint32(skill.Type), quint32(skill.Identifier()), 1, 0};
    // The name and the request are copied into the callback, since the answer comes after this
    // method has returned and the row is only a reference.
    FQuestions.Once(AwakenSynthesis, request, [=, this, name = skill.Name] {
        EffectGenerateText(STRING_WeiTiShi.Arg(name, request.Count));
        UpdateView();
    });
}

// Asks the server first and changes the hero only in the answer. The type of the skill picks the
// slot, and switching it off writes 0 there: turning off a skill of type 4 empties the special
// slot and leaves the common one alone. A skill or hero that is not found changes nothing, but the
// pages are still redrawn.
void TProcessorWindowManAwaken::UseSkill(const TAwakenSkillRequest& request) {
    FQuestions.Ask(AwakenUseSkill, request, [=, this] {
        const auto row = FindRow<TAwakenConfig>(request.Skill);
        const auto hero = SLogicsCore->Character()->Heros.GetHeroByIdentifier(request.Hero);
        if (row && hero)
            (row->Type == TYPE_SpecialSkill ? hero->AwakenSpecialSkillId : hero->AwakenCommonSkillId) =
                request.On ? request.Skill : 0;
        UpdateView();
    });
}

void TProcessorWindowManAwaken::PacketPerform_State(TPacket& packet) {
    const auto state = packet.Read<TAwakenStatePacket>();
    AwakenLogicDate& data = Data();
    // The server's lists replace the local ones whole, including the exchange counter that
    // ExchangeFragments had raised by itself.
    data.NextTimesVec = state.NextTimes;
    data.DanCiCountVec = state.Singles;
    data.PiLiangCountVec = state.Batches;
    data.DangRiYiDuiHuanCount = state.Exchanged;
    data.DangRiYiShiYongDuiHuanCount = state.ExchangesUsed;
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_Awaken,
                               data.CheckStatus());
    UpdateView();
    // The flag is read and cleared in one step, so the tip opens once for each search and not for
    // state packets that come for other reasons. It follows UpdateView, which has drawn the new
    // counts by then.
    if (std::exchange(FFound, false)) FSearches->UpdateTip();
}

void TProcessorWindowManAwaken::PacketPerform_Bag(TPacket& packet) {
    const auto bag = packet.Read<TAwakenItemsPacket>();
    // The packet lists what is held, so every known skill is entered with 0 first; one that the
    // packet leaves out is then left with that 0.
    for (const TAwakenConfig* row : AllRows<TAwakenConfig>()) Data().AddBackPackageById(row->Identifier(), 0);
    for (const auto& [identifier, count] : bag.Items) Data().AddBackPackageById(identifier, count);
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_ChangeBag(TPacket& packet) {
    // Only the items named here have changed, so nothing is reset beforehand as it is for a whole
    // bag.
    for (const auto& [identifier, count] : packet.Read<TAwakenItemsPacket>().Items)
        Data().AddBackPackageById(identifier, count);
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_HeroSkills(TPacket& packet) {
    // Heroes that the player's list does not have are skipped; for the others both slots are
    // overwritten, also with 0.
    for (const auto& [identifier, common, special] : packet.Read<TAwakenSkillsPacket>().Heros)
        if (const auto hero = SLogicsCore->Character()->Heros.GetHeroByIdentifier(identifier)) {
            hero->AwakenCommonSkillId = common;
            hero->AwakenSpecialSkillId = special;
        }
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_Decomposition(TPacket& packet) {
    // A failed decomposition ends here, before the quantity is read from the packet.
    if (!Succeeded(packet)) return;
    const auto row = FindRow<TAwakenConfig>(ITEM_Decomposed);
    EffectGenerateText(STRING_WeiTiShi.Arg(row ? row->Name : QString(), packet.Read<quint32>()));
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_Log(TPacket& packet) {
    const auto log = packet.Read<TAwakenItemsPacket>();
    // The log packet holds the whole list. Finds that Search has already noted would appear twice
    // if the old notes stayed.
    Data().ClearRewardTakeNotes();
    for (const auto& [identifier, count] : log.Items) Data().addGetRewardTakeNotesById(identifier, count);
    UpdateView();
}
