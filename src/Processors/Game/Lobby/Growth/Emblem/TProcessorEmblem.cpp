/*
 * Shows the player's emblems and rings as boxes in a list, adds up what the unlocked ones give,
 * and shows the level that he raises by feeding. The server's list is kept in FInfor, and box i of
 * FBoxes shows entry i of it, so clicks, hints and answers find their box through that index. A
 * click to wear or unlock something just sends a request; what shows changes when the answer
 * comes. FInfor stays empty until SkinDispatch has made the parts, so a handler that finds its
 * entry there may use them.
 */
#include "Processors/Game/Lobby/Growth/Emblem/TProcessorEmblem.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/EmblemPicture.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_MODULES;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr quint32 RESOURCEID_Module = 0xF0000002;
constexpr double HEIGHT_List = 380;
enum : qint32 { TYPE_BuiltIn = 1, TYPE_Own, TYPE_Ring };

void Centre(BitmapNode* bitmap) { bitmap->Move(std::floor(-bitmap->Width() / 2), std::floor(-bitmap->Height() / 2)); }
BitmapNode* AddBitmap(DisplayContainer* holder) {
    const auto bitmap = Create<BitmapNode>();
    holder->AddChild(bitmap);
    return bitmap.Get();
}
// Above 1 a value is a plain number, otherwise a share: 0.05 gives "5%", and 1 itself gives
// "100%".
QString Amount(double value) { return value > 1 ? Numbers::ToText(value) : Numbers::ToFixed(value * 100, 0) + u'%'; }
} // namespace

// Each pair is an attribute and its amount. An attribute already in the sum grows, a new one goes
// to the end, so the order is that of first appearance: {1, 10}, {2, 3}, {1, 5} become {1, 15},
// {2, 3}.
void TProcessorEmblem::MergeAddAttribute(TAttributes& sum, const QList<Value>& pairs) {
    for (const Value& pair : pairs) {
        const qint32 attribute = pair[0].ToInt();
        const auto known = std::ranges::find(sum, attribute, &TAttributes::value_type::first);
        if (known == sum.end()) sum.append({attribute, pair[1].ToReal()});
        else known->second += pair[1].ToReal();
    }
}

// Callers that have separate fields for name and value call it twice, the second time with
// attribute 0, which leaves the name out: (0, 0.05, 0.06) gives "5% —> 6%".
QString TProcessorEmblem::AttributeFormat(qint32 attribute, double value, double next) {
    QString text = attribute ? STRING_COMMON::GetBaseAttributeNameByType(attribute) : QString();
    if (value != 0) text += Amount(value);
    if (next != 0) text += (next > 1 ? u" -> "_s : u" —> "_s) + Amount(next);
    return text;
}

void TProcessorEmblem::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(MODULE_Emblem);
    SetLooks(RESOURCEID_Module, u"MC_Emblem"_s);
}

void TProcessorEmblem::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorEmblem;
    FPacketRoutines.Register<&T::PacketPerform_Info>(PACKETID_SC_Emblem_Info_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Upgrade>(PACKETID_SC_Emblem_Upgrade_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Update>(PACKETID_SC_Emblem_Update_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Unlock>(PACKETID_SC_Emblem_Unlock_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Set>(PACKETID_SC_Emblem_Set_Ret, this);
}

// The two parts of the character's identifier as one 64-bit number. The addresses of his own
// pictures are built from it.
QString TProcessorEmblem::UserId() const {
    const TCharacter& character = *SLogicsCore->Character();
    return UInt64(character.Identifier0(), character.Identifier1()).ToString();
}

// ---- the parts

void TProcessorEmblem::SkinDispatch(const Skin& skin) {
    // Both bitmaps start empty: ShowActive gives FIcon its picture, and LogicsPerform draws the
    // ring on every turn.
    FIcon = AddBitmap(skin.Clip(u"FEmblemBox/pos"_s));
    FRing = AddBitmap(skin.Clip(u"FEmblemBox/effSpr"_s));
    skin.Text(u"TF_Amount"_s, FAmount);
    skin.Part(u"MC_Empty"_s, FEmpty);
    // The rows are numbered from 0 and taken until a number is absent, so the skin decides how
    // many there are. ShowBonuses and ShowLevel stop at that count.
    for (auto [rows, name] :
         {std::pair(&FBonuses, u"MC_BonusAttribute_"_s), std::pair(&FAttributes, u"MC_Attribute_"_s)})
        for (int i = 0; skin.Has(name + QString::number(i)); ++i) {
            const Skin row = skin.In(name, i);
            rows->append(TRow{row.Text(u"TF_Attribute"_s), row.Text(u"TF_AttriValue"_s)});
        }
    FList = Create<TScrollNobar>(skin.Clip(u"mc_list"_s), HEIGHT_List, 10, 15, 3);
    FTab = Create<TUITab>(this);
    for (int i = 0; i < 2; ++i) FTab->SetTabByIndex(skin.Clip(u"mc_tab_"_s + QString::number(i)), i);
    FTab->OnSwitch = [this](qint32 tab) {
        FList->SetPosition(0);
        ShowTab(tab);
    };
    // One box for each row of the table, made before the server's list is known.
    // PacketPerform_Info cuts a longer list to this count, which keeps the shared index within
    // FBoxes.
    for (qsizetype i = AllRows<TEmblem>().size(); i > 0; --i) MakeBox();

    skin.Button<&TProcessorEmblem::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), HELPTIPS_Emblem);
    const auto effectText = [this](const QString& text) { EffectGenerateText(text); };
    FFeeding = Create<TUIFeeding>(Parent(), ConfigValueOrNone(CONST_CONFIGVALUE::Emblem)[0].ToUInt(),
                                  TUIFeeding::TParts{skin.Text(u"TF_Level"_s), skin.Text(u"TF_EXP"_s),
                                                     skin.Text(u"TF_Count"_s), skin.Clip(u"MC_Bar/MC_Mask"_s),
                                                     skin.Button(u"BTN_upgrade"_s)});
    FFeeding->OnFeed = Bind<&TProcessorEmblem::RequestUpgrade>(this);
    FFeeding->OnEffectText = effectText;
    FEditor = Create<TWindowEmblem>(skin);
    Overlayers().Tools_Help(FEditor->Help().Get(), HELPTIPS_EmblemEditor);
    FEditor->OnEffectText = effectText;
    FFiles = Create<TWindowPictureFiles>(this, skin.Clip(u"MC_Files"_s));
    // The editor and the file list don't know each other: choosing opens the list, and the picked
    // picture goes back to SetImage. Both have to exist before they are bound.
    FFiles->OnPick = Bind<&TWindowEmblem::SetImage>(FEditor.Get());
    FEditor->OnChoose = Bind<&TWindowPictureFiles::Open>(FFiles.Get());
    FEditor->OnConfirmCallback = [this] {
        Ask(TUtilityString::GetText(STRING_Emblem_02), Bind<&TWindowEmblem::StartupLoadFile>(FEditor.Get()));
    };
    // The name goes to the server after the picture has been saved, so that the picture is already
    // in its place when the answer makes PacketPerform_Update load it.
    FEditor->OnUploadCompleteHandler = [](qint32 emblem, const QString& name) {
        SNetworkCore->PacketSend(PACKETID_CS_Emblem_Update_Req, TEmblemName{emblem, name});
    };
}

// Makes a box without data, which SetEmblemInfo fills in later. The listeners carry no index;
// BoxOf works it out from the part that was hit, so one set of handlers serves every box.
void TProcessorEmblem::MakeBox() {
    using T = TProcessorEmblem;
    TBox& box = FBoxes.emplace_back();
    box.Clip = dynamic_cast<TimelineClip*>(TUtilityReflection::CreateDisplayObjectInstance(u"MC_EmblemBox"_s).Get());
    const Skin skin(box.Clip.Get(), this);
    skin.Text(u"TF_Name"_s, box.Name);
    skin.Clip(u"MC_Lock"_s, box.Lock);
    skin.Button<&T::AddOnClick>(u"BTN_Add"_s, box.Add);
    box.Icon = AddBitmap(skin.Clip(u"MC_Bitmap"_s));
    box.Lock->SetButtonMode(true);
    box.Lock->OnPress<&T::LockOnClick>(this);
    box.Lock->On<&T::LockOnMove>(Pointer::Move, this);
    box.Clip->SetButtonMode(true);
    box.Clip->OnPress<&T::BoxOnClick>(this);
    box.Clip->On<&T::BoxOnMove>(Pointer::Move, this);
    // The lock lies inside the box, so this one listener ends the hints of both BoxOnMove and
    // LockOnMove.
    box.Clip->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
}

void TProcessorEmblem::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_Emblem_Info_Req); }

void TProcessorEmblem::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // Without a skin the three windows below haven't been made, and there is nothing to hide.
    if (!FClip) return;
    FFeeding->Hide();
    FEditor->Hide();
    FFiles->Close();
}

// Rings are animations, so their pictures are set again on each turn, and centred again because
// the size may differ from one picture to the next.
void TProcessorEmblem::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (!FClip || !Visible()) return;
    const auto turn = [](BitmapNode* bitmap, qint32 effect) {
        TGameUtil::ShowAnimationByID(TGameUtil::Type_Emblem, bitmap, MODULE_Emblem, quint32(effect));
        Centre(bitmap);
    };
    turn(FRing, FRingEffect);
    // Ring is 0 in a box that holds no ring, and a box has a parent while the open tab has it in
    // the list, so hidden rings cost nothing.
    for (const TBox& box : FBoxes)
        if (box.Ring && box.Clip->Parent()) turn(box.Icon, box.Ring);
}

// ---- what shows

qsizetype TProcessorEmblem::BoxOf(const Event& event) const {
    // The listeners sit on the box, its lock and its add button, so any of the three may be the
    // current target.
    const auto box = std::ranges::find_if(FBoxes, [&](const TBox& each) {
        const EventTarget* const part = event.CurrentTarget;
        return part == each.Clip.Get() || part == each.Lock.Get() || part == each.Add.Get();
    });
    const qsizetype index = box - FBoxes.begin();
    // Covers two cases: no box matched, where the index is the number of boxes, and a box without
    // an entry. With 12 boxes and 10 entries, 12 and 11 both give -1.
    return index < FInfor.EmblemDatas.size() ? index : -1;
}

// Gives -1 for an unknown emblem, and for every emblem before the first list has come. The packet
// handlers rely on that to ignore early answers.
qsizetype TProcessorEmblem::IndexOf(qint32 emblem) const {
    const auto data = std::ranges::find(FInfor.EmblemDatas, emblem, &TEmblemData::EmblemId);
    return data == FInfor.EmblemDatas.end() ? -1 : data - FInfor.EmblemDatas.begin();
}

// Brings one box in line with its entry; the index must be valid in FInfor. It may run often for
// the same box, as ShowTab calls it each time a tab is shown.
void TProcessorEmblem::SetEmblemInfo(qsizetype index) {
    const TEmblemData& data = FInfor.EmblemDatas[index];
    TBox& box = FBoxes[size_t(index)];
    const auto row = FindRow<TEmblem>(quint32(data.EmblemId));
    const bool unlocked = data.Unlock == TEmblemData::UNLOCK;
    box.Name->SetText(data.Name);
    box.Lock->SetVisible(!unlocked);
    // Frame 2 is for an entry that may be unlocked now, frame 1 for one that may not.
    box.Lock->GoToAndStop(data.Unlock == TEmblemData::CANLOCK ? 2 : 1);
    box.Add->SetVisible(unlocked && data.Type == TYPE_Own);
    // In the row of a ring, Unlockcondition is the number of its animation. The 0 for other types
    // keeps LogicsPerform from drawing over their icons.
    box.Ring = data.Type == TYPE_Ring && row ? row->Unlockcondition : 0;
    if (data.Type == TYPE_BuiltIn && row) {
        box.Icon->SetPicture(
            TUtilityReflection::CreatePictureInstance(u"Icon_emblem_"_s + QString::number(row->Imageid)));
        Centre(box.Icon);
    }
    // The flag is set before the loading starts, so later calls don't ask for the picture again.
    // PacketPerform_Update goes round it by calling LoadOwn itself.
    if (data.Type == TYPE_Own && !std::exchange(box.IsAsked, true)) LoadOwn(index);
}

void TProcessorEmblem::LoadOwn(qsizetype index) {
    const qint32 emblem = FInfor.EmblemDatas[index].EmblemId;
    // The callback keeps the emblem and not its index: a new list may come while the picture is on
    // its way, and the emblem may then stand elsewhere or be gone.
    EmblemPicture::Load(this, EmblemPicture::Address(UserId(), quint32(emblem)), [this, emblem](Ref<Picture> picture) {
        const qsizetype place = IndexOf(emblem);
        if (place < 0) return;
        FBoxes[size_t(place)].Icon->SetPicture(std::move(picture));
        Centre(FBoxes[size_t(place)].Icon);
        // If this is the emblem that he wears, FIcon still has the picture that the box had
        // before.
        ShowActive();
    });
}

void TProcessorEmblem::ShowTab(qint32 tab) {
    FList->Clear();
    for (qsizetype i = 0; i < FInfor.EmblemDatas.size(); ++i) {
        // Tab 1 has the rings and tab 0 the rest. Boxes are taken by their index in FInfor, which
        // isn't their place in the shown list.
        if ((FInfor.EmblemDatas[i].Type == TYPE_Ring) != (tab == 1)) continue;
        SetEmblemInfo(i);
        FList->AddItem(FBoxes[size_t(i)].Clip.Get());
    }
}

// Adds up the attributes of the unlocked entries afresh each time, so it can be called after any
// change to FInfor. Attributes beyond the number of rows in the skin aren't shown.
void TProcessorEmblem::ShowBonuses() {
    TAttributes sum;
    for (const TEmblemData& data : FInfor.EmblemDatas)
        if (const auto row = FindRow<TEmblem>(quint32(data.EmblemId)); row && data.Unlock == TEmblemData::UNLOCK)
            MergeAddAttribute(sum, row->AddAttributes);
    FEmpty->SetVisible(sum.isEmpty());
    for (qsizetype i = 0; i < std::min(sum.size(), FBonuses.size()); ++i) {
        FBonuses[i].Name->SetText(AttributeFormat(sum[i].first));
        FBonuses[i].Value->SetText(AttributeFormat(0, sum[i].second));
    }
}

// An unknown level leaves the display as it was.
void TProcessorEmblem::ShowLevel(qint32 level, qint32 experience) {
    const auto row = FindRow<TEmblemRing>(quint32(level));
    if (!row) return;
    FFeeding->Show(*row, experience);
    const auto next = row->NextEmblemRing();
    for (qsizetype i = 0; i < std::min(row->Porperties.size(), FAttributes.size()); ++i) {
        const Value& pair = row->Porperties[i];
        // The next level's attributes are matched by place, not by attribute, so both rows must
        // list them in the same order. On the last level there is no next row, and the 0 makes
        // AttributeFormat leave out the arrow.
        const double after = next ? next->Porperties.value(i)[1].ToReal() : 0;
        FAttributes[i].Name->SetText(AttributeFormat(pair[0].ToInt()));
        FAttributes[i].Value->SetText(AttributeFormat(0, pair[1].ToReal(), after));
    }
}

// Takes the picture from the emblem's box. Both PacketPerform_Set and LoadOwn call it, since
// either the choice or the picture may come first.
void TProcessorEmblem::ShowActive() {
    const qsizetype index = IndexOf(FActive);
    if (index < 0) return;
    FIcon->SetPicture(FBoxes[size_t(index)].Icon->GetPicture());
    Centre(FIcon);
}

// ---- what the player does

void TProcessorEmblem::BoxOnClick(Event& event) {
    const qsizetype index = BoxOf(event);
    if (index < 0) return;
    const TEmblemData& data = FInfor.EmblemDatas[index];
    // An entry without a name can't be worn. The player's own emblem gets its name in
    // PacketPerform_Update, after he has sent a picture.
    if (data.Unlock == TEmblemData::UNLOCK && !data.Name.isEmpty())
        SNetworkCore->PacketSend(PACKETID_CS_Emblem_Set_Req, data.EmblemId);
}

void TProcessorEmblem::BoxOnMove(Event& event) {
    const qsizetype index = BoxOf(event);
    // For a locked entry the hint is left to LockOnMove.
    if (index < 0 || FInfor.EmblemDatas[index].Unlock != TEmblemData::UNLOCK) return;
    const auto row = FindRow<TEmblem>(quint32(FInfor.EmblemDatas[index].EmblemId));
    if (!row) return;
    QString lines;
    for (const Value& pair : row->AddAttributes) lines += AttributeFormat(pair[0].ToInt(), pair[1].ToReal()) + u'\n';
    THint hint;
    hint.SetCaption(lines);
    ProcessorTipOnOver(hint);
}

void TProcessorEmblem::LockOnClick(Event& event) {
    // The lock lies inside the box, whose own press handler mustn't take this press as well.
    event.Stop();
    const qsizetype index = BoxOf(event);
    if (index < 0) return;
    // A copy, because the question below stays open after this method has returned, and a new list
    // may replace FInfor before it is answered.
    const TEmblemData data = FInfor.EmblemDatas[index];
    if (data.Unlock == TEmblemData::LOCK) EffectGenerateText(data.ErrorText);
    if (data.Unlock == TEmblemData::CANLOCK)
        Ask(data.Tips + u'\n' + TUtilityString::GetText(STRING_Emblem_03),
            [data] { SNetworkCore->PacketSendOnce(PACKETID_CS_Emblem_Unlock_Req, data.EmblemId); });
}

void TProcessorEmblem::LockOnMove(Event& event) {
    const qsizetype index = BoxOf(event);
    if (index < 0) return;
    THint hint;
    hint.SetCaption(FInfor.EmblemDatas[index].Tips);
    ProcessorTipOnOver(hint);
}

void TProcessorEmblem::AddOnClick(Event& event) {
    // Otherwise the press would go on to the box, and BoxOnClick would ask to wear the emblem that
    // he wants to edit.
    event.Stop();
    const qsizetype index = BoxOf(event);
    if (index < 0) return;
    const qint32 emblem = FInfor.EmblemDatas[index].EmblemId;
    FEditor->Open(emblem, EmblemPicture::Address(UserId(), quint32(emblem)));
}

void TProcessorEmblem::RequestUpgrade(qint32 count) {
    SNetworkCore->PacketSendOnce(PACKETID_CS_Emblem_Upgrade_Req, count);
}

// ---- what the server says

void TProcessorEmblem::PacketPerform_Info(TPacket& packet) {
    auto infor = packet.Read<TEmblemInfor>();
    if (!FClip) return;
    FInfor = std::move(infor);
    // BoxOf and SetEmblemInfo rely on there being no more entries than boxes.
    if (FInfor.EmblemDatas.size() > qsizetype(FBoxes.size())) FInfor.EmblemDatas.resize(qsizetype(FBoxes.size()));
    // ShowTab fills the boxes of one tab, but ShowActive needs the worn emblem's icon even while
    // the rings are open.
    for (qsizetype i = 0; i < FInfor.EmblemDatas.size(); ++i) SetEmblemInfo(i);
    FAmount->SetText(QString::number(FInfor.EmblemNum));
    ShowBonuses();
    ShowTab(FTab->TabIndex());
    ShowLevel(FInfor.RingId, FInfor.RingExp);
    // What he wears is asked for as if he had clicked it, so that PacketPerform_Set is the one
    // place that sets FActive and FRingEffect.
    SNetworkCore->PacketSend(PACKETID_CS_Emblem_Set_Req, FInfor.EmblemId);
    SNetworkCore->PacketSend(PACKETID_CS_Emblem_Set_Req, FInfor.Currid);
}

void TProcessorEmblem::PacketPerform_Upgrade(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto level = packet.Read<qint32>();
    const auto experience = packet.Read<qint32>();
    if (FClip) ShowLevel(level, experience);
}

void TProcessorEmblem::PacketPerform_Update(TPacket& packet) {
    const auto named = packet.Read<TEmblemName>();
    const qsizetype index = IndexOf(named.EmblemId);
    if (index < 0) return;
    FInfor.EmblemDatas[index].Name = named.Name;
    SetEmblemInfo(index);
    LoadOwn(index); // it has a new picture
}

// The answer brings the whole entry, which replaces the old one, but not the number of unlocked
// ones, so that is counted up here.
void TProcessorEmblem::PacketPerform_Unlock(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto data = packet.Read<TEmblemData>();
    const qsizetype index = IndexOf(data.EmblemId);
    if (index < 0) return;
    FInfor.EmblemDatas[index] = data;
    FAmount->SetText(QString::number(++FInfor.EmblemNum));
    ShowBonuses();
    ShowTab(FTab->TabIndex());
}

void TProcessorEmblem::PacketPerform_Set(TPacket& packet) {
    const auto emblem = packet.Read<qint32>();
    const auto row = FindRow<TEmblem>(quint32(emblem));
    if (!row || IndexOf(emblem) < 0) return;
    // Emblems and rings share this answer, and the row's type tells them apart. For a ring the
    // number is enough, as LogicsPerform draws it on the next turn.
    if (row->Type == TYPE_Ring) FRingEffect = row->Unlockcondition;
    else {
        FActive = emblem;
        ShowActive();
    }
}
