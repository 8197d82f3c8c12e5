/*
 * Runs the talent window: the talent level that is fed with items, the slots whose talents are
 * drawn anew for brushes, and a paged preview from which one talent can be bought outright. The
 * slots live in NinjaTalentData, which the server's answers write even while the window isn't
 * built. UpdateUI then draws them, and UpdateNinjaTalentInfo draws the level. FChosen is the slot
 * that drawing, setting and buying act on. It counts from 0, while packets and UsedSlot count from
 * 1.
 */
#include "Processors/Game/Lobby/Growth/Talent/TProcessorNinjaTalent.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"
#include "Processors/Game/Lobby/Growth/Talent/TProcessorGifts.h"
#include "Processors/Game/Lobby/Growth/Talent/TalentPackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NINJATALENT.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_NINJATALENT;

namespace {
constexpr quint32 RESOURCEID_Module = 0xF0000003;

// Compares with CurrentTarget, the clip that the handler was attached to, so a press on a label
// inside a box still finds the box. Gives -1 if none fits.
template <class Items> qsizetype PlaceOf(const Items& items, const Event& event) {
    const auto part =
        std::ranges::find_if(items, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
    return part == std::end(items) ? -1 : part - std::begin(items);
}
} // namespace

void TProcessorNinjaTalent::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCEID_Module, u"MC_NinjaTallent"_s);
}

// Returns a reference to the shared data, so assigning to it replaces what other users of
// SLogicsCore see.
TNinjaTalentData& TProcessorNinjaTalent::Data() { return *SLogicsCore->NinjaTalentData(); }

// Does two jobs: a known attribute gives its name, any other number makes it format the value.
// Callers that want the value pass 0, which therefore must not become an attribute with a name.
QString TProcessorNinjaTalent::AttributeFormat(qint32 attribute, double value, bool rate) {
    if (CONST_COMMON::BASEATTRIBUTENAMES.Contains(attribute))
        return STRING_COMMON::GetBaseAttributeNameByType(attribute);
    return Numbers::ToText(value) + (rate ? u"%"_s : QString());
}

void TProcessorNinjaTalent::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorNinjaTalent;
    FPacketRoutines.Register<&T::PacketPerform_Info>(PACKETID_SC_NinjaTalent_Info_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Upgrade>(PACKETID_SC_NinjaTalent_Upgrade_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Refresh>(PACKETID_SC_NinjaTalent_Refresh_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Force>(PACKETID_SC_RefreshTalent_Force, this);
}

void TProcessorNinjaTalent::SkinDispatch(const Skin& skin) {
    using T = TProcessorNinjaTalent;
    // The first entry of this setting is the article that is fed. The feeding part gets the
    // labels, the bar's mask and the button, and reports back through the two callbacks below.
    FFeeding = Create<TUIFeeding>(Parent(), ConfigValueOrNone(NinjaTalent_LevelItem)[0].ToUInt(),
                                  TUIFeeding::TParts{skin.Text(u"MC_Level_Num"_s), skin.Text(u"TF_Exp"_s),
                                                     skin.Text(u"TF_ItemNum"_s), skin.Clip(u"MC_Bar/MC_Mask"_s),
                                                     skin.Button(u"BTN_upgrade"_s)});
    FFeeding->OnFeed = [](qint32 count) { SNetworkCore->PacketSendOnce(PACKETID_CS_NinjaTalent_Upgrade_Req, count); };
    FFeeding->OnEffectText = [this](const QString& text) { EffectGenerateText(text); };
    FHero = Create<TUIHero>(this);
    skin.Clip(u"mc_hero"_s)->AddChild(FHero);

    skin.Clip(u"TalentWindow"_s, FTalents);
    const Skin talents = skin.In(u"TalentWindow"_s);
    // Boxes are found by number, and the same index later picks the slot, so MC_Box0 belongs to
    // slot 0.
    for (int i = 0; i < CAPACITY_Slots; ++i) {
        TBox& box = FBoxes[i];
        talents.Clip(u"MC_Box"_s + QString::number(i), box.Clip);
        const Skin part = talents.In(u"MC_Box"_s, i);
        part.Text(u"TF_Name"_s, box.Name);
        part.Text(u"TF_Assess"_s, box.Assess);
        part.Clip(u"MC_Used"_s, box.Used);
        part.Clip(u"MC_Sign"_s, box.Sign);
        box.Clip->SetButtonMode(true);
        box.Clip->OnPress<&T::BoxOnClick>(this);
        box.Clip->On<&T::BoxOnMove>(Pointer::Move, this);
        box.Clip->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
    }
    talents.Text(u"TF_Owned"_s, FOwned);
    talents.Button<&T::ButtonOnRefresh>(u"BTN_Refresh"_s);
    talents.Button<&T::ButtonOnRefreshWell>(u"BTN_RefreshWell"_s);
    // The two buttons stand for the two kinds of price: 0 for the plain draw, 1 for the better
    // one.
    talents.Button(u"BTN_Refresh"_s).SetCaption(FORMAT_Refresh.Arg(Brushes(0)));
    talents.Button(u"BTN_RefreshWell"_s).SetCaption(FORMAT_RefreshWell.Arg(Brushes(1)));
    talents.Button<&T::ButtonOnSet>(u"BTN_Set"_s);
    talents.Button<&T::ButtonOnPreview>(u"BTN_Preview"_s);

    skin.Clip(u"MC_Preview"_s, FPreview);
    const Skin preview = skin.In(u"MC_Preview"_s);
    for (int i = 0; i < CAPACITY_Talents; ++i) {
        TTalentRow& row = FRows[i];
        preview.Clip(u"MC_Talent"_s + QString::number(i), row.Clip);
        preview.In(u"MC_Talent"_s, i).Text(u"TF_Name"_s, row.Name);
        preview.In(u"MC_Talent"_s, i).Text(u"TF_Desc"_s, row.Desc);
        row.Clip->SetButtonMode(true);
        row.Clip->OnPress<&T::TalentOnClick>(this);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(preview.Button(u"BTN_Left"_s), preview.Button(u"BTN_Right"_s));
    FPage->SetLabelPage(preview.Text(u"TF_Page"_s));
    FPage->SetPageSize(CAPACITY_Talents);
    // Turning the page only redraws the rows. How many pages there are is set when the preview
    // opens.
    FPage->OnChangePage = [this](qint32) { UpdatePreview(); };
    preview.Button<&T::ButtonOnHidePreview>(u"BTN_Close"_s);
    ButtonOnHidePreview();

    FTab = Create<TUITab>(this);
    for (int i = 0; i < 2; ++i) FTab->SetTabByIndex(skin.Clip(u"mc_tab_"_s + QString::number(i)), i);
    FTab->OnSwitch = Bind<&T::OnTabChange>(this);
    // Called directly, so that the parts match the first tab before the player has switched once.
    OnTabChange(0);
    skin.Button<&T::ButtonOnLevelGifts>(u"BTN_gotoward"_s);
    skin.Button<&T::ButtonOnTalentGifts>(u"BTN_Exchange"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_NinjaTalent);
}

// The hero is set on each mount and not just at the building, since the main hero may be another
// one by then.
void TProcessorNinjaTalent::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    if (const auto hero = SLogicsCore->Character()->MainHero()) FHero->SetContext(hero->Identifier());
}

void TProcessorNinjaTalent::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_NinjaTalent_Info_Req); }

void TProcessorNinjaTalent::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // FFeeding and the preview are made in SkinDispatch, so there is nothing to hide before it has
    // run.
    if (!FClip) return;
    FFeeding->Hide();
    ButtonOnHidePreview();
}

// ---- the level

void TProcessorNinjaTalent::SetText(const QString& prefix, qsizetype index, const QString& text) {
    // The field's name is the prefix with the number behind it, such as TF_Cur_Value_2. A missing
    // part or one that isn't a text is passed over, so a table may hold more attributes than the
    // skin has fields.
    const auto part = FClip->Part(prefix + QString::number(index));
    if (auto* const field = dynamic_cast<TextField*>(part.Get())) field->SetText(text);
}

// A level without a row leaves the whole display as it was.
void TProcessorNinjaTalent::UpdateNinjaTalentInfo(qint32 level, qint32 experience) {
    const auto row = FindRow<TRefreshTalentConfig>(quint32(level));
    if (!row) return;
    FFeeding->Show(*row, experience);
    const auto next = row->NextRefreshTalentConfig();
    // The highest level has no next one, so its own values are shown on both sides.
    const auto& later = next ? next->Porperties : row->Porperties;
    for (qsizetype i = 0; i < row->Porperties.size(); ++i) {
        // Each entry is a pair of attribute and value. The lookup by value(i) doesn't need the
        // next level to have as many entries as this one.
        const Value &now = row->Porperties[i], then = later.value(i);
        SetText(u"TF_Cur_Attribute_"_s, i, AttributeFormat(now[0].ToInt()));
        SetText(u"TF_Cur_Value_"_s, i, AttributeFormat(0, now[1].ToReal()));
        SetText(u"TF_Next_Attribute_"_s, i, AttributeFormat(then[0].ToInt()));
        SetText(u"TF_Next_Value_"_s, i, AttributeFormat(0, then[1].ToReal()));
    }
    // The rates have fields of their own and no preview of the next level. The last argument adds
    // the percent sign.
    for (qsizetype i = 0; i < row->Porpertyrates.size(); ++i) {
        const Value& rate = row->Porpertyrates[i];
        SetText(u"TF_Attribute_"_s, i, AttributeFormat(rate[0].ToInt()));
        SetText(u"TF_AttriValue_"_s, i, AttributeFormat(0, rate[1].ToReal(), true));
    }
}

void TProcessorNinjaTalent::ButtonOnLevelGifts() { Open<TProcessorTalentLevelGifts>(); }
void TProcessorNinjaTalent::ButtonOnTalentGifts() { Open<TProcessorTalentGifts>(); }

// ---- the slots

void TProcessorNinjaTalent::UpdateUI() {
    // Draws each slot from the shared data. A slot without a row in the table counts as locked and
    // is cleared, so nothing of a former talent stays.
    for (qint32 i = 0; i < CAPACITY_Slots; ++i) {
        const TNinjaTalentVO* const slot = Data().GetNinjaTalentVOByIndex(i);
        const auto talent = slot ? FindRow<TRefreshTalent>(quint32(slot->RefreshId)) : nullptr;
        FBoxes[i].Clip->GoToAndStop(!talent ? 1 : i == FChosen ? 3 : 2); // locked, open, chosen
        // The talent's number serves as the frame of the sign, and a locked slot shows frame 1.
        FBoxes[i].Sign->GoToAndStop(talent ? int(talent->Talent) : 1);
        FBoxes[i].Name->SetText(talent ? talent->Name : QString());
        FBoxes[i].Assess->SetText(talent ? talent->Assess : QString());
        // UsedSlot counts from 1, so the box with index 0 is marked when it is 1.
        FBoxes[i].Used->SetVisible(talent && Data().UsedSlot == i + 1);
    }
    // The owned number is that of the article for the plain draw.
    const quint32 item = ConfigValueOrNone(NinjaTalent_Prices)[0][0].ToUInt();
    FOwned->SetText(QString::number(SLogicsCore->Character()->Appliances().GetAllCountByTempletID(item)));
}

// A locked slot can't be chosen, and a press on it keeps the former choice. The choice is kept in
// the window and isn't sent by itself.
void TProcessorNinjaTalent::BoxOnClick(Event& event) {
    const auto index = qint32(PlaceOf(FBoxes, event));
    const TNinjaTalentVO* const slot = Data().GetNinjaTalentVOByIndex(index);
    if (!slot || !slot->RefreshId) return;
    FChosen = index;
    UpdateUI();
}

// An open slot shows its talent's description, a locked one the text on how its place is opened.
// Those texts lie in a row by slot, so index 2 reads the one 2 after the first.
void TProcessorNinjaTalent::BoxOnMove(Event& event) {
    const auto index = qint32(PlaceOf(FBoxes, event));
    const TNinjaTalentVO* const slot = Data().GetNinjaTalentVOByIndex(index);
    const auto talent = slot && slot->RefreshId ? FindRow<THeroTalent>(quint32(slot->Talent)) : nullptr;
    THint hint;
    hint.SetCaption(slot && slot->RefreshId ? (talent ? talent->TalentDesc : QString())
                                            : TUtilityString::GetText(NinjaTalent_Locked + index));
    ProcessorTipOnOver(hint);
}

// Also tells the player when it fails, so callers just return.
bool TProcessorNinjaTalent::IsChosen() {
    if (Data().GetNinjaTalentVOByIndex(FChosen)) return true;
    EffectGenerateText(TUtilityString::GetText(STRING_NinjaTalent_02));
    return false;
}

// A price is a pair: the article, then how many of it. This gives the second.
quint32 TProcessorNinjaTalent::Brushes(int kind) { return ConfigValueOrNone(NinjaTalent_Prices)[kind][1].ToUInt(); }

// Compares with what is held and tells the player if it's too little. Nothing is taken away here.
bool TProcessorNinjaTalent::CanPay(int kind) {
    const quint32 item = ConfigValueOrNone(NinjaTalent_Prices)[kind][0].ToUInt();
    if (SLogicsCore->Character()->Appliances().GetAllCountByTempletID(item) >= Brushes(kind)) return true;
    EffectGenerateText(TUtilityString::GetText(STRING_NinjaTalent_01));
    return false;
}

void TProcessorNinjaTalent::Refresh(int kind) {
    // The slot is checked before the price, so the player gets one text at a time.
    if (!IsChosen() || !CanPay(kind)) return;
    const Value price = ConfigValueOrNone(NinjaTalent_Prices)[kind];
    // Sends the slot counted from 1, along with the article and number from the same settings that
    // were shown on the button.
    SNetworkCore->PacketSendOnce(PACKETID_CS_NinjaTalent_Refresh_Req, FChosen + 1, price[0].ToInt(), price[1].ToInt());
}

void TProcessorNinjaTalent::ButtonOnSet() {
    const auto hero = SLogicsCore->Character()->MainHero();
    if (!hero || !IsChosen()) return;
    const qint32 slot = FChosen + 1;
    // Slot and hero are captured by value, so choosing another box while the question is open
    // doesn't change what it is about.
    FQuestions.Ask(TalentUse, {slot, qint32(hero->Identifier())}, [=, this](qint32 user) { Use(slot, user); });
}

// Puts the new user and slot into the shared data first, then reports and redraws from it. The
// slot counts from 1, hence the step back for the index.
void TProcessorNinjaTalent::Use(qint32 slot, qint32 hero) {
    Data().CurHeroId = hero;
    Data().UsedSlot = slot;
    const TNinjaTalentVO* const used = Data().GetNinjaTalentVOByIndex(slot - 1);
    if (const auto talent = used ? FindRow<TRefreshTalent>(quint32(used->RefreshId)) : nullptr)
        EffectGenerateText(FORMAT_Used.Arg(talent->Name));
    if (FClip) UpdateUI();
}

// All talents, of which the player can have one at once.
void TProcessorNinjaTalent::ButtonOnPreview() {
    // A talent from the preview goes into the chosen slot, so there has to be one before it opens.
    if (!IsChosen()) return;
    // The number of talents goes to the page control first, because UpdatePreview asks it where
    // the page begins.
    FPage->SetTotalQuantity(qint32(AllRows<TRefreshTalent>().size()));
    UpdatePreview();
    FPreview->SetVisible(true);
}

void TProcessorNinjaTalent::UpdatePreview() {
    const auto talents = AllRows<TRefreshTalent>();
    for (qint32 i = 0; i < CAPACITY_Talents; ++i) {
        const qint32 index = FPage->First() + i;
        // Rows past the end are hidden. With six to a page and eight talents, the second page
        // shows indexes 6 and 7 and hides the other four.
        FRows[i].Clip->SetVisible(index < talents.size());
        if (index >= talents.size()) continue;
        const auto talent = FindRow<THeroTalent>(quint32(talents[index]->Talent));
        FRows[i].Name->SetText(talents[index]->Name);
        FRows[i].Desc->SetText(talent ? talent->TalentDesc : QString());
    }
}

void TProcessorNinjaTalent::TalentOnClick(Event& event) {
    const auto talents = AllRows<TRefreshTalent>();
    // The place on the page plus the page's first index gives the place in the table, in the same
    // order that UpdatePreview drew.
    const qsizetype index = FPage->First() + PlaceOf(FRows, event);
    if (index >= talents.size() || !Data().GetNinjaTalentVOByIndex(FChosen)) return;
    ButtonOnHidePreview();
    if (!CanPay(1)) return;
    // The price is that of the better draw. Talent and slot are copied into the callback, since
    // page and choice may have changed by the time of the answer.
    Ask(FORMAT_AskForce.Arg(talents[index]->Name, Brushes(1)),
        [talent = qint32(talents[index]->Identifier()), slot = FChosen + 1] {
            SNetworkCore->PacketSendOnce(PACKETID_CS_RefreshTalent_Force, talent, slot);
        });
}

// ---- what the server says

void TProcessorNinjaTalent::PacketPerform_Info(TPacket& packet) {
    // Each value is read in a statement of its own, because the order of reading has to be that of
    // the packet.
    const auto level = packet.Read<qint32>();
    const auto experience = packet.Read<qint32>();
    Data() = packet.Read<TNinjaTalentData>();
    if (!FClip) return;
    UpdateUI();
    UpdateNinjaTalentInfo(level, experience);
}

// Brings the level and its experience alone, so the slots are left as they are.
void TProcessorNinjaTalent::PacketPerform_Upgrade(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto level = packet.Read<qint32>();
    const auto experience = packet.Read<qint32>();
    if (FClip) UpdateNinjaTalentInfo(level, experience);
}

void TProcessorNinjaTalent::PacketPerform_Refresh(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Replaces the data of all slots at once. FChosen isn't part of it, so the same box stays
    // chosen after a draw.
    Data() = packet.Read<TNinjaTalentData>();
    if (FClip) UpdateUI();
}

void TProcessorNinjaTalent::PacketPerform_Force(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto talent = packet.Read<quint32>();
    const auto position = packet.Read<quint32>();
    // The answer names the slot counted from 1. Only this one is changed, without a new list of
    // all slots.
    TNinjaTalentVO* const slot = Data().GetNinjaTalentVOByIndex(qint32(position) - 1);
    if (!slot) return;
    slot->Identity = slot->RefreshId = qint32(talent);
    // The slot also holds the number of the hero's talent, which the hints look up, so it has to
    // change along with the identifier.
    if (const auto row = FindRow<TRefreshTalent>(talent)) slot->Talent = row->Talent;
    slot->RefreshStatus = Data().RefreshStatus = false;
    if (FClip) UpdateUI();
}
