/*
 * Lets the main hero's skills be reformed along seven positions for each line, with one kind of
 * line per tab. The ids in use lie in the shared logic data, one for each talent type, and
 * UpdateView derives all that shows from them and from the config tables. Each cell keeps the
 * reform it offers, so a click needs only that row to ask for confirmation and send the request.
 * The answer swaps the hero's skill and asks for the info again, and that packet renews the ids
 * and the souls and redraws.
 */
#include "Processors/Game/Lobby/Growth/ZhenAoYi/TProcessorZhenAoYi.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/OwnedItems.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Growth/ZhenAoYi/ZhenAoYiPackets.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_ZHENAOYI.h"
#include "Utilities/GreyLook.h"

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_ZHENAOYI;

namespace {
constexpr quint32 RESOURCE_ZhenAoYi = 0x4F000000;

QString SkillName(quint32 skill) {
    const auto row = FindRow<TSkillConfig>(skill);
    return row ? row->Name : QString();
}

// All that a reform takes, with what the player has of it.
QString Price(const TSkillReform& reform) {
    QList<TFixedAward> costs;
    for (const Value& cost : reform.ConsumeVector) costs += {cost[0].ToUInt(), cost[1].ToUInt(), cost[2].ToUInt()};
    QStringList price{FORMAT_Souls.Arg(reform.Conditions, SLogicsCore->Character()->AwakenGeneralsSoul)};
    const TInventories items = RowItems::Make(costs);
    for (const TInventory* item : items)
        price += FORMAT_Item.Arg(item->Name, item->Quantity, OwnedItems(item->IDTemplate));
    return price.join(u", "_s);
}
} // namespace

void TProcessorZhenAoYi::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_ZhenAoYi);
    SetLooks(RESOURCE_ZhenAoYi, u"MC_ZhenAoYi"_s);
    FConfirm = Create<TUIConfirmOnce>(parent);
}

// The ids in use belong to the logic data and not to the window; CurIdVector is indexed by talent
// type minus one.
TZhenAoYiLogicData& TProcessorZhenAoYi::Data() { return *SLogicsCore->ZhenAoYiLogicData(); }

void TProcessorZhenAoYi::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorZhenAoYi::PacketPerform_Get_Info>(PACKETID_S2C_ZhenAoYi_Reform_Get_Info, this);
}

void TProcessorZhenAoYi::SkinDispatch(const Skin& skin) {
    using T = TProcessorZhenAoYi;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < THREE; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    // Both lines and all their cells depend on the tab, so a switch redraws them all from data
    // already here, without asking the server.
    FTab->OnSwitch = [this](qint32) { UpdateView(); };
    for (int i = 0; i < SKILL_COUNT; ++i) {
        TLine& line = FLines[i];
        const Skin part = skin.In(u"MC_Skill"_s, i);
        part.Part(u"MC_Skill"_s, line.Skill);
        part.Part(u"MC_Skill/MC_Lock"_s, line.Lock);
        part.Text(u"MC_Skill/TF_SkillName"_s, line.SkillName);
        // The pictures are empty nodes put into the skin's clips once; UpdateView and UpdateCell
        // later change just their image.
        line.Picture = Create<BitmapNode>();
        part.Clip(u"MC_Skill/MC_Image"_s)->AddChild(line.Picture);
        line.Skill->On<&T::SkillOnOver>(Pointer::Over, this);
        line.Skill->On<&T::ProcessorOnHideHtmlText>(Pointer::Out, this);
        for (int j = 0; j < TZhenAoYiLogicData::SEVEN; ++j) {
            TCell& cell = line.Cells[j];
            part.Part(u"MC_%1"_s.arg(j), cell.Clip);
            part.In(u"MC_"_s, j).Text(u"TF_Name"_s, cell.Name);
            part.In(u"MC_"_s, j).Text(u"TF_Level"_s, cell.Level);
            part.In(u"MC_"_s, j).Part(u"MC_Current"_s, cell.Current);
            cell.Picture = Create<BitmapNode>();
            part.In(u"MC_"_s, j).Clip(u"MC_Icon"_s)->AddChild(cell.Picture);
            cell.Clip->SetButtonMode(true);
            cell.Clip->On<&T::CellOnClick>(Pointer::Click, this);
            cell.Clip->On<&T::CellOnOver>(Pointer::Over, this);
            cell.Clip->On<&T::ProcessorOnHideHtmlText>(Pointer::Out, this);
        }
    }
    skin.Text(u"TF_Point"_s, FPoints);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_70170106);
    FConfirm->Perform_UIDispatch();
}

// From the star map, the argument is the kind.
void TProcessorZhenAoYi::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // An argument past the last tab opens the last one. Without an argument the tab stays as it
    // is.
    if (arguments.BytesAvailable()) FTab->SetTabIndex(std::min(arguments.Read<qint32>(), THREE - 1));
    UpdateView();
}

void TProcessorZhenAoYi::AskServer() { SNetworkCore->PacketSend(PACKETID_C2S_ZhenAoYi_Reform_Get_Info); }

void TProcessorZhenAoYi::Unmount() {
    // The question was created on the parent, not on this window, so it is hidden separately.
    FConfirm->SetVisible(false);
    TProcessorLobbyWindows::Unmount();
}

void TProcessorZhenAoYi::UpdateView() {
    // The info packet may come while there is no clip, and then the lines have nothing to draw on.
    if (!FClip) return;
    const auto main = SLogicsCore->Character()->MainHero();
    for (qint32 i = 0; i < SKILL_COUNT; ++i) {
        TLine& line = FLines[i];
        const qint32 slot = FTab->TabIndex() + i * THREE;
        // This must come before the skill is chosen, as it fills the Row of the first cell that is
        // read below.
        for (qint32 j = 0; j < TZhenAoYiLogicData::SEVEN; ++j) UpdateCell(line.Cells[j], slot + 1, j + 1);
        const auto now = FindRow<TSkillReform>(Data().CurIdVector[slot]);
        const TSkillReform* first = line.Cells[0].Row.Get();
        // The skill is the one gained from the reform in use. Before any reform it is the one that
        // the first position would replace, and 0 if that position has no reform.
        line.SkillId = quint32(now ? now->GetSkillId : first ? first->ReplaceSkillID : 0);
        line.SkillName->SetText(SkillName(line.SkillId));
        const auto skill = FindRow<TSkillConfig>(line.SkillId);
        TGameUtil::ShowImageByID(TGameUtil::Type_SkillPic, line.Picture, ModuleID(), skill ? quint32(skill->Icon) : 0);
        // A skill that the main hero lacks, or a missing main hero, shows the line locked and
        // grey; its cells are not locked by this.
        const bool has = main && main->Skills.GetSkillByIdentifier(line.SkillId);
        line.Lock->SetVisible(!has);
        SetGrey(line.Skill, !has);
    }
    FPoints->SetText(QString::number(SLogicsCore->Character()->AwakenGeneralsSoul));
}

// It offers the first reform of its position, or the next level of the one that is in use.
void TProcessorZhenAoYi::UpdateCell(TCell& cell, qint32 talentType, qint32 position) {
    const auto main = SLogicsCore->Character()->MainHero();
    // The rows of one position are its levels for the main hero's profession; without a main hero,
    // profession 0 is asked for.
    const auto rows = TZhenAoYiLogicData::Position(main ? main->Profession : 0, talentType, position);
    const quint32 now = Data().CurIdVector[talentType - 1];
    const auto current = std::ranges::find_if(rows, [&](const auto* row) { return quint32(row->Identifier()) == now; });
    const bool used = current != rows.end();
    cell.Clip->SetVisible(!rows.isEmpty());
    // Cleared first, so that a cell left without reforms doesn't keep the offer of another tab.
    cell.Row = nullptr;
    if (rows.isEmpty()) return;
    const TSkillReform* shown = used ? *current : rows.first();
    // Row is what a click would buy, while shown is what the cell displays. With level 3 in use,
    // the cell reads 3 and Row is the reform its NextLevelId names; with none in use, it reads 0
    // and Row is the first. Row stays null when there is no next level.
    cell.Row = used ? FindRow<TSkillReform>(quint32(shown->NextLevelId)) : Ptr<TSkillReform>(rows.first());
    cell.Name->SetText(shown->Name);
    cell.Level->SetText(FORMAT_ShortLevel.Arg(used ? shown->Level : 0));
    cell.Current->SetVisible(used);
    TGameUtil::ShowImageByID(TGameUtil::Type_SkillPic, cell.Picture, ModuleID(), quint32(shown->Icon));
    // The tip describes the offer and its price, not the level in use; with nothing left to offer,
    // it describes the reform shown.
    cell.Tip = cell.Row ? FORMAT_TipLocked.Arg(cell.Row->Description, cell.Row->NeedLevel, Price(*cell.Row))
                        : FORMAT_Highest.Arg(shown->Description);
}

// The cell is found by its clip, as the handlers get nothing but the event. They are set on these
// clips alone, so a miss is an error and throws.
TProcessorZhenAoYi::TCell& TProcessorZhenAoYi::CellOf(const Event& event) {
    for (TLine& line : FLines)
        for (TCell& cell : line.Cells)
            if (cell.Clip.Get() == event.CurrentTarget) return cell;
    throw Failure(u"No such cell"_s);
}

void TProcessorZhenAoYi::CellOnOver(const Event& event) { ProcessorOnShowHtmlText(CellOf(event).Tip); }

void TProcessorZhenAoYi::SkillOnOver(const Event& event) {
    const auto line =
        std::ranges::find_if(FLines, [&](const auto& each) { return each.Skill.Get() == event.CurrentTarget; });
    // The id was set by the last UpdateView; if it has no row, as with an unknown skill, no tip
    // appears.
    const auto row = FindRow<TSkillConfig>(line->SkillId);
    if (row) ProcessorOnShowHtmlText(row->Desc);
}

void TProcessorZhenAoYi::CellOnClick(const Event& event) {
    const TCell& cell = CellOf(event);
    // At the highest level there is nothing to buy, so the player gets a message and no question.
    if (!cell.Row) return EffectGenerateText(STRING_PathEnds);
    const TSkillReform& reform = *cell.Row;
    const auto now = FindRow<TSkillReform>(Data().CurIdVector[reform.TalentType - 1]);
    // The same choice as in UpdateView: the skill from the reform in use, else the one this reform
    // names as replaced.
    const auto replaced = quint32(now ? now->GetSkillId : reform.ReplaceSkillID);
    const QString before = SkillName(replaced), after = SkillName(quint32(reform.GetSkillId));
    FConfirm->Ask(
        0, before == after ? FORMAT_AskLevel.Arg(after, Price(reform)) : FORMAT_Ask.Arg(before, after, Price(reform)),
        [=, this, id = quint32(reform.Identifier())] { Reform(id, replaced); }, quint32(reform.Conditions));
}

// The answer carries the new skill's id, which takes the place of the replaced one in the hero's
// skills. If the hero no longer has that skill, or the new one has no config row, the skills stay
// as they are.
void TProcessorZhenAoYi::Reform(quint32 reform, quint32 replaced) {
    FQuestions.Once(ZhenAoYiReform, reform, [=](quint32 skill) {
        // The main hero is looked up when the answer comes, not when the request goes out, as it
        // may have changed in between.
        const auto main = SLogicsCore->Character()->MainHero();
        if (const auto had = main ? main->Skills.GetSkillByIdentifier(replaced) : nullptr)
            if (FindRow<TSkillConfig>(skill)) had->SetValueForOneselfBySkillId(skill);
        // The ids in use and the souls are not touched here; this request brings both, and its
        // answer redraws the window.
        SNetworkCore->PacketSend(PACKETID_C2S_ZhenAoYi_Reform_Get_Info);
    });
}

void TProcessorZhenAoYi::PacketPerform_Get_Info(TPacket& packet) {
    const auto main = SLogicsCore->Character()->MainHero();
    // Each id is read even if it is then skipped, since the souls follow the list and would
    // otherwise be read from the wrong place.
    for (qint32 left = packet.Read<qint16>(); left > 0; --left) {
        const auto id = packet.Read<quint32>();
        const auto row = FindRow<TSkillReform>(id);
        // Reforms of other professions are passed over, and the bounds on the type keep the index
        // between 0 and 5. A type that the list doesn't mention keeps its former id.
        if (row && main && quint32(row->Professor) == main->Profession && row->TalentType >= 1 &&
            row->TalentType <= TZhenAoYiLogicData::SIX)
            Data().CurIdVector[row->TalentType - 1] = id;
    }
    // The data is renewed whether or not the window is built; UpdateView checks that itself.
    SLogicsCore->Character()->AwakenGeneralsSoul = packet.Read<quint32>();
    UpdateView();
}
