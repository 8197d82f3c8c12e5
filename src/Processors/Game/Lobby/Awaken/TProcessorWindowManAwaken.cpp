/*
 * Shows the awakening data in four tabs and turns clicks into requests to the server. The handlers
 * of the replies write into the AwakenLogicDate that Data() returns, or into the heroes of the
 * shared character, and UpdateView redraws from there. For some requests the click leaves what was
 * asked in FExchangesSent, FSkillRequest or FSynthesis, as the handler doesn't read it from the
 * reply. SkinDispatch must have built the parts before anything is drawn; MountPerform then asks
 * for the data and goes to the search tab.
 */
#include "Processors/Game/Lobby/Awaken/TProcessorWindowManAwaken.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_AWAKEN.h"
#include "Utilities/UI/TUtilityUIWindow.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace STRING_AWAKEN;

namespace {
constexpr quint32 ResourceId = 0x0700004D;
constexpr quint32 AWAKEN_Tickets = 90600021; // of the low tier; the others follow
constexpr quint32 ITEM_Decomposed = 11000001;
// The order counts: SearchOf tests for the first two with <= SUBTYPE_Batch and for the last two
// with >= SUBTYPE_Free, and ranks the last two by their number.
enum TSubType { SUBTYPE_Single = 1, SUBTYPE_Batch, SUBTYPE_Free, SUBTYPE_Ticket };
constexpr qint32 COSTTYPE_Silver = 1, COSTTYPE_Gold = 2;
constexpr qint32 TYPE_CommonSkill = 3, TYPE_SpecialSkill = 4;

quint32 Configured(quint32 key) { return ConfigValueOrNone(key).ToUInt(); }
// Clamps the quality to the table: -1 gets the first colour, and one beyond the end gets the last.
QString ColorOf(qint32 quality) {
    const auto& colors = CONST_COMMON::QUALITYCOLOR_INDEX_1;
    return colors[size_t(std::clamp<qint32>(quality, 0, qint32(std::size(colors.Items)) - 1))];
}
} // namespace

AwakenLogicDate& TProcessorWindowManAwaken::Data() { return *SLogicsCore->AwakenDate(); }

void TProcessorWindowManAwaken::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Awaken);
    SetLooks(ResourceId, u"MC_Awaken"_s);
}

void TProcessorWindowManAwaken::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorWindowManAwaken;
    FPacketRoutines.Register<&T::PacketPerform_State>(PACKETID_S2C_Awaken_Get_Idolum_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_Bag>(PACKETID_S2C_Awaken_Get_Bag_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_HeroSkills>(PACKETID_S2C_Awaken_Get_OnOff_Skill_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_Search>(PACKETID_S2C_Awaken_Search_Idolum_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_Exchange>(PACKETID_S2C_Awaken_Exchange_Idolum_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_OnOffSkill>(PACKETID_S2C_Awaken_OnOff_Skill_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_Synthesis>(PACKETID_S2C_Awaken_Synthesis_Skill_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_Log>(PACKETID_S2C_Awaken_Get_Log_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_ChangeBag>(PACKETID_S2C_Awaken_Change_Bag, this);
    FPacketRoutines.Register<&T::PacketPerform_Decomposition>(PACKETID_S2C_Awaken_Auto_Fenjie, this);
}

// Runs at the start of SkinDispatch, before anything is drawn from these limits. The key of a tier
// is the first key plus the tier's index.
void TProcessorWindowManAwaken::Configure() {
    AwakenLogicDate& data = Data();
    for (quint32 i = 0; i < THREE; ++i) {
        data.ChangeCountVec[i] = Configured(AWAKEN_ChangeCount1 + i);
        data.DanCiMastCount[i] = Configured(AWAKEN_ChangeCount5 + i);
        data.PiLiangDanCiMastCount[i] = Configured(AWAKEN_ChangeCount6 + i);
        // Cleared first, or a second run would append the same tickets again.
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
    FTab = Create<TUITab>(this);
    for (int i = 0; i < PANEL_Count; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"Btn_Tab_%1"_s.arg(i)), i);
        skin.Clip(u"MC_Panel%1"_s.arg(i), FPanels[size_t(i)]);
    }
    FTab->OnSwitch = Bind<&T::OpenPanelByType>(this);

    // Lets the given function attach its handlers and adds the roll-out that takes a hint away.
    // The button is returned to be stored, as the handlers compare it with CurrentTarget.
    const auto button = [&](const QString& part, auto& onClick) {
        const TUIButton found = skin.Button(part);
        onClick(found);
        found->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
        return found;
    };
    const auto search = [this](const TUIButton& found) {
        found->On<&T::SearchOnClick>(Pointer::Click, this);
        found->On<&T::SearchOnOver>(Pointer::RollOver, this);
    };
    const auto exchange = [this](const TUIButton& found) { found->On<&T::ExchangeOnClick>(Pointer::Click, this); };
    for (size_t i = 0; i < FSearches.size(); ++i) FSearches[i] = button(u"MC_Panel0/Btn_Search%1"_s.arg(i), search);
    for (size_t i = 0; i < FExchanges.size(); ++i)
        FExchanges[i] = button(u"MC_Panel1/Btn_Exchange%1"_s.arg(i), exchange);
    skin.Text(u"MC_Panel0/TF_Log"_s, FLog);

    skin.Clip(u"MC_Cells"_s, FCellList);
    for (int i = 0; i < CELLS; ++i) {
        const Skin part = skin.In(u"MC_Cells/MC_Cell"_s, i);
        TCell& cell = FCells[size_t(i)];
        skin.Clip(u"MC_Cells/MC_Cell%1"_s.arg(i), cell.Clip);
        part.Text(u"TF_Name"_s, cell.Name);
        part.Text(u"TF_Count"_s, cell.Count);
        cell.Clip->SetChildrenTakePointer(false);
        cell.Clip->On<&T::CellOnClick>(Pointer::Click, this);
        cell.Clip->On<&T::CellOnOver>(Pointer::RollOver, this);
        cell.Clip->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Cells/Left"_s), skin.Button(u"MC_Cells/Right"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Cells/Page"_s));
    // Must equal the number of cells, as UpdateCells shows the items from First() up to First() +
    // CELLS - 1.
    FPage->SetPageSize(CELLS);
    FPage->OnChangePage = [this](qint32) { UpdateCells(); };
    FHeros = Create<TUIHeroList>(this, skin.Clip(u"MC_Panel3/MC_Heros"_s), ModuleID());
    FHeros->OnChoose = Bind<&T::UpdateCells>(this);

    FConfirmation = Create<TUIWindowConfirmation>(this);
    FConfirmation->Centre();
    TUtilityUIWindow::SetupWindowConfirmation(FConfirmation);
    FConfirmation->SetCheckBox(true);
    FConfirmation->OnOK = [this](auto*) { SNetworkCore->PacketSend(PACKETID_C2S_Awaken_Search_Idolum_Info, FSearch); };
    FConfirmation->OnCancel = [this](auto*) { ConfirmationOnCancel(); };
    // The tick is stored at once, before OK or Cancel, and ConfirmationOnCancel takes it back.
    // With FAsked at -1 there is no slot to store it in.
    FConfirmation->OnCheckBoxSelected = [this](auto*, bool selected) {
        if (FAsked >= 0) FWithoutAsking[size_t(FAsked)] = selected;
    };
}

void TProcessorWindowManAwaken::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    for (const quint32 request :
         {PACKETID_C2S_Awaken_Get_Idolum_Info, PACKETID_C2S_Awaken_Get_Log_Info, PACKETID_C2S_Awaken_Get_Bag_Info})
        SNetworkCore->PacketSend(request);
    FExchangesSent.clear(); // of a lost connection, say; the counts come anew
    FTab->SwithTagManual(PANEL_Search);
}

void TProcessorWindowManAwaken::Unmount() {
    // The confirmation exists only once SkinDispatch has run. It is hidden here so that the next
    // mount doesn't start with an old question.
    if (FConfirmation) FConfirmation->SetVisible(false);
    TProcessorLobbyPlate::Unmount();
}

// Shows one panel and hides the others. The tabs other than the search share one cell list, so the
// page goes back to the start: a page reached in a long list may not exist in the next.
void TProcessorWindowManAwaken::OpenPanelByType(qint32 panel) {
    for (qint32 i = 0; i < PANEL_Count; ++i) FPanels[size_t(i)]->SetVisible(i == panel);
    FCellList->SetVisible(panel != PANEL_Search);
    const THeros& heros = SLogicsCore->Character()->Heros;
    FHeros->SetHeros(heros);
    if (heros.Count() > 0 && !FHeros->Chosen()) FHeros->Choose(heros.At(0)->Identifier());
    FPage->Reset();
    UpdateView();
}

void TProcessorWindowManAwaken::UpdateView() {
    // Packets may come before the skin does. Their data is stored by then, and OpenPanelByType
    // draws it later.
    if (!FTab) return;
    const AwakenLogicDate& data = Data();
    for (size_t i = 0; i < FExchanges.size(); ++i)
        dynamic_cast<TextField&>(*FPanels[PANEL_Exchange]->Part(u"TF_Exchanged%1"_s.arg(i)))
            .SetText(STRING_Exchanged.Arg(data.DangRiYiDuiHuanCount[i], data.ChangeCountVec[i]));
    UpdateCells();
    UpdateLog();
}

// The skills that can be made, those that a hero can use, or all that there is.
QList<quint32> TProcessorWindowManAwaken::ItemsOfPanel() const {
    // The synthesis tab lists every skill row, owned or not. The exchange tab lists whatever the
    // bag holds, and the skills tab just the skills: an item of type 2 with count 5 shows in the
    // exchange tab and not among the skills.
    QList<quint32> items;
    if (FTab->TabIndex() == PANEL_Synthesis) {
        for (const TAwakenSkillConfig* row : AllRows<TAwakenSkillConfig>()) items += row->Identifier();
        return items;
    }
    for (const TAwakenConfig* row : AllRows<TAwakenConfig>())
        if ((FTab->TabIndex() == PANEL_Exchange || row->Type >= TYPE_CommonSkill) &&
            Data().GetCountById(row->Identifier()) > 0)
            items += row->Identifier();
    return items;
}

void TProcessorWindowManAwaken::UpdateCells() {
    const QList<quint32> items = ItemsOfPanel();
    FPage->SetTotalQuantity(qint32(items.size()));
    const auto hero = FTab->TabIndex() == PANEL_Skills ? FHeros->Chosen() : nullptr;
    for (qint32 i = 0; i < CELLS; ++i) {
        TCell& cell = FCells[size_t(i)];
        // value() gives 0 past the end of the list, and a cell without a row is hidden. With 14
        // items and First() at 12, cells 0 and 1 take the last two and the other ten get 0.
        cell.Identifier = items.value(FPage->First() + i);
        const auto row = FindRow<TAwakenConfig>(cell.Identifier);
        cell.Clip->SetVisible(bool(row));
        if (!row) continue;
        cell.Name->SetText(row->Name);
        cell.Name->SetColor(QColor(ColorOf(row->Quality)));
        cell.Count->SetText(u"x%1"_s.arg(Data().GetCountById(cell.Identifier)));
        const bool used =
            hero && (hero->AwakenCommonSkillId == cell.Identifier || hero->AwakenSpecialSkillId == cell.Identifier);
        cell.Clip->GoToAndStop(used ? 4 : 1);
    }
}

void TProcessorWindowManAwaken::UpdateLog() {
    QStringList lines;
    // Each note is put before the earlier ones, so the last note ends up on the top line. Notes
    // whose item has no row are left out.
    for (const auto& cell : Data().GetRewardTakeNotes())
        if (const auto row = cell->AwakenConfigDate()) lines.prepend(u"%1 x%2"_s.arg(row->Name).arg(cell->Count));
    FLog->SetText(lines.join(u'\n'));
}

void TProcessorWindowManAwaken::ShowHint(const QString& text) {
    THint hint;
    hint.SetContent(text);
    UIHelpTipsHintOnOver(hint);
}

// A ticket pays first, then comes the free search, and then the next one that costs something.
Ptr<TAwakenExploration> TProcessorWindowManAwaken::SearchOf(qint32 tier, bool batch) {
    const AwakenLogicDate& data = Data();
    const auto index = size_t(tier);
    const qint32 done = qint32((batch ? data.PiLiangCountVec : data.DanCiCountVec)[index]);
    // The difference is taken as signed, so it holds when a 32-bit tick wraps: a next time of 5 at
    // tick 4294967290 gives 11, still to come, and not a time long past.
    const bool free = qint32(data.NextTimesVec[index] - STimingCore->GetServerTick()) <= 0;
    Ptr<TAwakenExploration> found;
    qint32 rank = -1;
    for (TAwakenExploration* row : AllRows<TAwakenExploration>()) {
        // Types count from 1 while tiers count from 0. Free and ticket rows aren't batches, so
        // they can be found for the single button only.
        if (row->Type != tier + 1 || (row->SubType == SUBTYPE_Batch) != batch) continue;
        if (row->SubType == SUBTYPE_Ticket && data.GetDaoJuCountAtBeiBaoByType(tier) == 0) continue;
        if (row->SubType == SUBTYPE_Free && !free) continue;
        // Rounds after the next one are out, and of the rest the highest wins. With 2 searches
        // done and rounds 1 to 4, round 4 is skipped and round 3 is taken; with 9 done, round 4
        // stays.
        if (row->SubType <= SUBTYPE_Batch && row->Round > done + 1) continue;
        // A free row ranks 30000 and a ticket row 40000, above a paid row as long as rounds stay
        // below 30000. Of equal ranks the first row is kept.
        const qint32 its = row->SubType >= SUBTYPE_Free ? 10000 * row->SubType : row->Round;
        if (its <= rank) continue;
        rank = its;
        found = row;
    }
    return found;
}

QString TProcessorWindowManAwaken::SearchHint(qint32 tier, bool batch) {
    const auto row = SearchOf(tier, batch);
    if (!row) return STRING_Tip[3];
    const AwakenLogicDate& data = Data();
    const auto index = size_t(tier);
    const qint32 limit = batch ? data.GetPiLiangMastCountByType(tier) : data.GetDanCiMastCountByType(tier);
    const qint32 left = limit - qint32((batch ? data.PiLiangCountVec : data.DanCiCountVec)[index]);
    switch (row->SubType) {
    case SUBTYPE_Single:
        // The rounds before this one count as spent: a limit of 10 and round 3 show 8.
        return STRING_Tip[row->CostType == COSTTYPE_Silver ? 1 : 2].Arg(row->Cost, limit - (row->Round - 1));
    case SUBTYPE_Batch:
        return STRING_TipHtml[index].Arg(row->Cost, limit - (row->Round - 1));
    case SUBTYPE_Ticket:
        // The first entry in the list of the tier gives name and colour. An empty list yields 0,
        // and without an article row the text of the free search is shown.
        if (const auto ticket = FindRow<TArticle>(data.GetArrByType(tier).value(0)))
            return STRING_Tip[4].Arg(ColorOf(ticket->Quality), ticket->Name, left);
        [[fallthrough]];
    default:
        return STRING_Tip[0].Arg(left);
    }
}

// A type below 3 gets the short text, and a skill gets a longer one if its next skill has a row.
// An unknown item gives an empty text.
QString TProcessorWindowManAwaken::ItemHint(quint32 identifier) {
    const auto row = FindRow<TAwakenConfig>(identifier);
    if (!row) return {};
    const QString color = ColorOf(row->Quality);
    if (row->Type < TYPE_CommonSkill) return AWKEN_SUIPIANTIP.Arg(color, row->Name, row->Description);
    const QString kind = row->Type == TYPE_CommonSkill ? Str666 : Str555;
    const auto skill = FindRow<TAwakenSkillConfig>(identifier);
    const auto next = skill && skill->NextSkillID ? FindRow<TAwakenConfig>(quint32(skill->NextSkillID)) : nullptr;
    if (!next) return AWKEN_SKILLTIP1.Arg(color, row->Name, kind, ColorOf(2), row->Description);
    return AWKEN_SKILLTIP0.Arg(color, row->Name, kind, ColorOf(2), row->Description, next->Description);
}

void TProcessorWindowManAwaken::SearchOnOver(const Event& event) {
    for (qint32 i = 0; i < THREE * 2; ++i)
        if (FSearches[size_t(i)].Get() == event.CurrentTarget) ShowHint(SearchHint(i / 2, i % 2));
}

void TProcessorWindowManAwaken::SearchOnClick(const Event& event) {
    // Two buttons belong to a tier, single before batch: button 3 has 3 / 2 = 1, the second tier,
    // and 3 % 2 = 1, batch.
    for (qint32 i = 0; i < THREE * 2; ++i)
        if (FSearches[size_t(i)].Get() == event.CurrentTarget)
            if (const auto row = SearchOf(i / 2, i % 2)) Search(row->Identifier());
}

// Sends the search at once or asks first, which happens for gold unless the player ticked the box
// for this kind. The identifier must belong to an existing row, as the one from SearchOf does.
void TProcessorWindowManAwaken::Search(quint32 identifier) {
    const auto row = FindRow<TAwakenExploration>(identifier);
    FSearch = identifier;
    // The slot matches the index in FSearches: type 2 gives 2 for a single search and 3 for a
    // batch. A type outside 1 to 3 has no slot, and a gold search of it asks each time.
    FAsked = row->Type >= 1 && row->Type <= THREE ? (row->Type - 1) * 2 + (row->SubType != SUBTYPE_Single) : -1;
    if (row->CostType != COSTTYPE_Gold || (FAsked >= 0 && FWithoutAsking[size_t(FAsked)]))
        return SNetworkCore->PacketSend(PACKETID_C2S_Awaken_Search_Idolum_Info, identifier);
    // The box starts empty for each question. At this point the slot is false or there is none, so
    // an event from the clearing changes nothing.
    FConfirmation->SetIsSelected(false);
    FConfirmation->SetSelectedOrNot(false);
    FConfirmation->SetHtml(TanKuangTipHtml.Arg(row->Cost, QString(row->SubType == SUBTYPE_Single ? Str100 : Str101)));
    FConfirmation->SetVisible(true);
}

void TProcessorWindowManAwaken::ConfirmationOnCancel() {
    Data().TanSuoBtnIsCanClick = 0;
    // The tick was stored when the box was hit, so a cancelled question has to drop it.
    if (FAsked >= 0) FWithoutAsking[size_t(FAsked)] = false;
}

void TProcessorWindowManAwaken::ExchangeOnClick(const Event& event) {
    for (qint32 i = 0; i < THREE; ++i) {
        if (FExchanges[size_t(i)].Get() != event.CurrentTarget) continue;
        // Queued before sending, since the handler of the reply takes the kind from the front. The
        // request counts kinds from 1, so button 0 sends 1.
        FExchangesSent += i;
        SNetworkCore->PacketSend(PACKETID_C2S_Awaken_Exchange_Idolum_Info, quint32(i) + 1);
    }
}

qint32 TProcessorWindowManAwaken::CellOf(const Event& event) const {
    for (qint32 i = 0; i < CELLS; ++i)
        if (FCells[size_t(i)].Clip.Get() == event.CurrentTarget) return i;
    throw Failure(u"No such cell"_s);
}

void TProcessorWindowManAwaken::CellOnOver(const Event& event) {
    ShowHint(ItemHint(FCells[size_t(CellOf(event))].Identifier));
}

// Makes one of this skill, or has the hero use it or lay it down.
void TProcessorWindowManAwaken::CellOnClick(const Event& event) {
    const TCell& cell = FCells[size_t(CellOf(event))];
    const auto row = FindRow<TAwakenConfig>(cell.Identifier);
    if (FTab->TabIndex() == PANEL_Synthesis) {
        // The handler of the reply reads a count and no name, so the name is kept for it.
        FSynthesis = row->Name;
        SNetworkCore->PacketSend(PACKETID_C2S_Awaken_Synthesis_Skill_Info,
                                 TAwakenSynthesisRequest{quint32(row->Type), cell.Identifier, 1, 0});
    } else if (const auto hero = FHeros->Chosen(); hero && FTab->TabIndex() == PANEL_Skills) {
        const bool used = hero->AwakenCommonSkillId == cell.Identifier || hero->AwakenSpecialSkillId == cell.Identifier;
        // A skill in use is asked to be laid down, another to be put on. The hero himself changes
        // in PacketPerform_OnOffSkill, once the server agrees.
        FSkillRequest = {hero->Identifier(), cell.Identifier, !used};
        SNetworkCore->PacketSend(PACKETID_C2S_Awaken_OnOff_Skill_Info, FSkillRequest);
    }
}

void TProcessorWindowManAwaken::PacketPerform_State(TPacket& packet) {
    const auto state = packet.Read<TAwakenStatePacket>();
    AwakenLogicDate& data = Data();
    data.NextTimesVec = state.NextTimes;
    data.DanCiCountVec = state.Singles;
    data.PiLiangCountVec = state.Batches;
    data.DangRiYiDuiHuanCount = state.Exchanged;
    data.DangRiYiShiYongDuiHuanCount = state.ExchangesUsed;
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_Bag(TPacket& packet) {
    const auto bag = packet.Read<TAwakenItemsPacket>();
    // The packet is taken as the whole bag, so the known items are first written with 0; otherwise
    // one that is gone would keep its old count.
    for (const TAwakenConfig* row : AllRows<TAwakenConfig>()) Data().AddBackPackageById(row->Identifier(), 0);
    for (const auto& [identifier, count] : bag.Items) Data().AddBackPackageById(identifier, count);
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_ChangeBag(TPacket& packet) {
    for (const auto& [identifier, count] : packet.Read<TAwakenItemsPacket>().Items)
        Data().AddBackPackageById(identifier, count);
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_HeroSkills(TPacket& packet) {
    for (const auto& [identifier, common, special] : packet.Read<TAwakenSkillsPacket>().Heros)
        if (const auto hero = SLogicsCore->Character()->Heros.GetHeroByIdentifier(identifier)) {
            hero->AwakenCommonSkillId = common;
            hero->AwakenSpecialSkillId = special;
        }
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_Search(TPacket& packet) {
    AwakenLogicDate& data = Data();
    // Reset before the result is looked at, so a failed search resets it too.
    data.TanSuoBtnIsCanClick = 0;
    if (!Succeeded(packet)) return;
    EffectGenerateText(Str6);
    data.TanSuoIdVec.clear();
    data.TanSuoCountVec.clear();
    for (const auto& [identifier, count] : packet.Read<TAwakenItemsPacket>().Items) {
        data.TanSuoIdVec += identifier;
        data.TanSuoCountVec += quint32(count);
        data.addGetRewardTakeNotesById(identifier, count);
    }
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_Awaken,
                               data.CheckStatus());
    UpdateView();
    SNetworkCore->PacketSend(PACKETID_C2S_Awaken_Get_Idolum_Info);
}

void TProcessorWindowManAwaken::PacketPerform_Exchange(TPacket& packet) {
    // Taken even for a failure, or the next reply would be counted for the wrong kind: with 0 and
    // 2 queued and the first refused, the second must still raise 2. An empty queue gives -1, and
    // no count is raised.
    const qint32 kind = FExchangesSent.isEmpty() ? -1 : FExchangesSent.takeFirst(); // replies come in order
    if (!Succeeded(packet)) return;
    EffectGenerateText(Str777_0);
    if (kind >= 0) ++Data().DangRiYiDuiHuanCount[size_t(kind)];
    UpdateView();
}

void TProcessorWindowManAwaken::PacketPerform_OnOffSkill(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto row = FindRow<TAwakenConfig>(FSkillRequest.Skill);
    const auto hero = SLogicsCore->Character()->Heros.GetHeroByIdentifier(FSkillRequest.Hero);
    // Type 4 goes to the special slot and any other type to the common one. Laying down writes 0.
    if (row && hero)
        (row->Type == TYPE_SpecialSkill ? hero->AwakenSpecialSkillId : hero->AwakenCommonSkillId) =
            FSkillRequest.On ? FSkillRequest.Skill : 0;
    UpdateView();
}

// Shared by synthesis and decomposition, which differ just in the name shown. The count is read
// only after success.
void TProcessorWindowManAwaken::Gained(const QString& name, TPacket& packet) {
    if (!Succeeded(packet)) return;
    Data().CommonCount = qint32(packet.Read<quint32>());
    EffectGenerateText(STRING_WeiTiShi.Arg(name, Data().CommonCount));
    UpdateView();
}
void TProcessorWindowManAwaken::PacketPerform_Synthesis(TPacket& packet) { Gained(FSynthesis, packet); }
void TProcessorWindowManAwaken::PacketPerform_Decomposition(TPacket& packet) {
    const auto row = FindRow<TAwakenConfig>(ITEM_Decomposed);
    Gained(row ? row->Name : QString(), packet);
}

void TProcessorWindowManAwaken::PacketPerform_Log(TPacket& packet) {
    const auto log = packet.Read<TAwakenItemsPacket>();
    // The packet replaces the whole log, so the old notes go first; otherwise they would stay
    // among the new ones.
    Data().ClearRewardTakeNotes();
    for (const auto& [identifier, count] : log.Items) Data().addGetRewardTakeNotesById(identifier, count);
    UpdateView();
}
