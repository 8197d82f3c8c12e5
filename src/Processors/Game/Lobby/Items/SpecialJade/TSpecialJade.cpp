/*
 * Runs the window of a jade that gains experience and climbs a table of levels. AskServer requests
 * its state, and the three answers write FExp, FLevel and FUseCount, after which UpdateView finds
 * the level's row and redraws from it. Clicks on the cost and activity buttons only send requests,
 * so nothing grows here before an answer comes. FRow stays null until a level has been found in
 * the table. The picture goes its own way: ShowLook and the preview button only choose
 * FJadeEffectPicID, and LogicsPerform draws it.
 */
#include "Processors/Game/Lobby/Items/SpecialJade/TSpecialJade.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SPECIALJADE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Utilities/GreyLook.h"

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace SpecialJade {
namespace {
constexpr quint32 RESOURCESID_Swf_Friend = 0x0700005D;
constexpr qint32 COST_Gold = 2;    // the buttons from this one on
constexpr quint32 TIMES_Many = 50; // of every second button
constexpr qint32 ATTR_Rates = 4;   // the attributes from this one on, in hundredths of a percent
// One tip for each cost button, in the buttons' order, because CostOnOver picks from here with
// CostIndexOf. Another button needs another tip.
constexpr FixedList TIPS{ConsumerConfirm_SpecicalJade_1, ConsumerConfirm_SpecicalJade_2, ConsumerConfirm_SpecicalJade_3,
                         ConsumerConfirm_SpecicalJade_4};

// From index 4 on, 1250 reads as 12.5%; at index 3 it stays 1250. Dividing by 100.0 and not by 100
// keeps the fraction.
QString AttributeText(qint32 index, qint32 value) {
    return index < ATTR_Rates ? QString::number(value) : QString::number(value / 100.0) + u'%';
}
} // namespace

void TSpecialJade::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_SpeicalJade);
    SetLooks(RESOURCESID_Swf_Friend, u"SpecialJadeMainPanel"_s);
}

void TSpecialJade::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TSpecialJade::PerformPacket_SC_Load_User_Ret>(Jade_SC_Load_User_Ret, this);
    FPacketRoutines.Register<&TSpecialJade::PerformPacket_SC_Level_Up_Ret>(Jade_SC_Level_Up_Ret, this);
    FPacketRoutines.Register<&TSpecialJade::PerformPacket_SC_Active_Ret>(Jade_SC_Active_Ret, this);
}

void TSpecialJade::SkinDispatch(const Skin& skin) {
    using T = TSpecialJade;
    skin.Text(u"MC_Bar/TF_Exp"_s, FExpText);
    FBar.SetResource(&skin.Part<DisplayNode>(u"MC_Bar/MC_Mask"_s));
    skin.Text(u"TF_ItemNum"_s, FItemNum);
    skin.Text(u"MC_Level_Num"_s, FLevelName);
    skin.Clip(u"MC_Jie_Num"_s, FStage);
    skin.Clip(u"MC_End"_s, FEnd);
    // The clip names count from 0 to 6, and the same index picks the value out of AttrList in
    // UpdateView.
    for (qint32 i = 0; i < ATTR_COUNT; ++i) {
        skin.Text(u"TF_Cur_Value_%1"_s.arg(i), FCurrent[size_t(i)]);
        skin.Text(u"TF_Next_Value_%1"_s.arg(i), FNext[size_t(i)]);
    }
    // The number in a button's name is its place in FCosts. CostOnClick sends that place and
    // CostOnOver works out the price from it, so the order must stay.
    for (qint32 i = 0; i < BTN_TYPE_COST_COUNT; ++i) {
        TUIButton& button = FCosts[size_t(i)];
        skin.Button<&T::CostOnClick>(u"BTN_TYPE_COST%1"_s.arg(i), button);
        button->On<&T::CostOnOver>(Pointer::RollOver, this);
        button->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    }
    skin.Button<&T::ButtonOnActivity>(u"BTN_Activity"_s, FActivity);
    FActivity->On<&T::ActivityOnOver>(Pointer::RollOver, this);
    FActivity->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    skin.Button<&T::ButtonOnPreview>(u"BTN_PreviewNext"_s, FPreview);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_70170113);

    FItemBox = Create<TUISlot>(this, ModuleID());
    FItemBox->SetResource(skin.Clip(u"MC_ItemBox"_s));
    FItemBox->OnOverlay = [this](TInventory& item, TUISlot*) { UIComponentsHintOnOver(item); };
    FItemBox->OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
    // The box gives no subscript of its own, since the number owned stands in FItemNum.
    FItemBox->OnQuerySubscript = [](const TInventory&) { return QString(); };
    FHero = Create<TUIHero>(this);
    skin.Part<DisplayContainer>(u"MC_HeroPosition"_s).AddChild(FHero);
    FPicture = Create<BitmapNode>();
    skin.Part<DisplayContainer>(u"MC_EffSpr"_s).AddChild(FPicture);
}

void TSpecialJade::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    const auto hero = SLogicsCore->Character()->MainHero();
    // Without a main hero the context is 0.
    FHero->SetContext(hero ? hero->Identifier() : 0);
}

// The answer goes to PerformPacket_SC_Load_User_Ret, which fills the window.
void TSpecialJade::AskServer() { SNetworkCore->PacketSend(Jade_C2S_Load_User_Req); }

void TSpecialJade::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // There is nothing to draw on before the skin has come. The id is passed anew at each call, so
    // a changed FJadeEffectPicID needs no other notice.
    if (FClip && Visible())
        TGameUtil::ShowAnimationByID(TGameUtil::Type_SpecialJade, FPicture.Get(), ModuleID(), FJadeEffectPicID);
}

// ---- what shows

void TSpecialJade::UpdateView() {
    // A level without a row leaves the earlier FRow and the whole display as they were.
    const auto row = FindRow<TSpecialStone>(quint32(FLevel));
    if (!row) return;
    // Set before the check for the skin, so that the row is known even if an answer comes before
    // there is anything to draw on.
    FRow = row;
    if (!FClip) return;
    // Null at the last level, whose NextId leads to no row. Then the end mark shows and the values
    // of the next level are left blank.
    const auto next = FindRow<TSpecialStone>(quint32(row->NextId));
    FEnd->SetVisible(!next);
    FExpText->SetText(u"%1/%2"_s.arg(FExp).arg(row->NeedExp));
    FBar.Show(FExp, row->NeedExp);
    FStage->GoToAndStop(Stage());
    FLevelName->SetText(row->Name);
    for (qint32 i = 0; i < ATTR_COUNT; ++i) {
        FCurrent[size_t(i)]->SetText(AttributeText(i, row->AttrList()[i]));
        FNext[size_t(i)]->SetText(next ? AttributeText(i, next->AttrList()[i]) : QString());
    }
    // These three read FRow, so they must come after it has been set.
    ShowLook();
    UpdateCostItem();
    UpdateButtons(next);
}

void TSpecialJade::UpdateCostItem() {
    const quint32 item = FRow->CostItemArr.value(0)[u"itemid"].ToUInt();
    // The box gets a sample of one, only to be looked at. An item without an article row empties
    // it.
    FItemBox->SetContext(FindRow<TArticle>(item) ? RowItems::Make({item}, {1}).At(0).Get() : nullptr);
    FItemNum->SetText(QString::number(SLogicsCore->Character()->Appliances().GetAllCountByTempletID(item)));
}

// Grey is only a look for the one that evolves it: the server decides.
void TSpecialJade::UpdateButtons(const TSpecialStone* next) {
    // Lit only where the next row has fewer stars than this one and the experience is full. From 9
    // stars to 0 with 500 of 500 it is lit; from 3 to 4 it is grey, whatever the experience.
    SetGrey(FActivity, !next || FRow->Star <= next->Star || FExp < FRow->NeedExp);
    SetGrey(FPreview, !next);
    FPreview->SetTakesPointer(bool(next));
    if (!next) FPreview.SetCaption(TUtilityString::GetText(Qiudao_STRING_005));
}

void TSpecialJade::ShowLook() {
    // While there is a next row, the picture is the one before the stage's own number: stage 3
    // takes entry 2 of the table. At the last level nothing is subtracted, so stage 3 would take
    // entry 3.
    const bool grows = bool(FindRow<TSpecialStone>(quint32(FRow->NextId)));
    FJadeEffectPicID = CONST_SPECIALJADE::RESOURCE_SpecialJade_textureIDS[Stage() - (grows ? 1 : 0)];
}

// ---- what he does

qint32 TSpecialJade::CostIndexOf(const Event& event) const {
    // Expects an event from one of the cost buttons, as both callers have. The result is the
    // button's place in FCosts.
    const auto at =
        std::ranges::find_if(FCosts, [&](const TUIButton& button) { return button.Get() == event.CurrentTarget; });
    return qint32(at - FCosts.begin());
}

void TSpecialJade::CostOnClick(const Event& event) {
    SNetworkCore->PacketSendOnce(Jade_C2S_Level_Up_Req, CostIndexOf(event));
}

void TSpecialJade::CostOnOver(const Event& event) {
    // The prices come from the row, so there is no tip before the first answer.
    if (!FRow) return;
    const qint32 index = CostIndexOf(event);
    // Buttons 2 and 3 cost gold, the others coins, and the odd ones do it 50 times. Button 3
    // therefore shows Costgold * 50 and GoldExp * 50, and button 0 shows Costmoney and NormalExp
    // once.
    const bool gold = index >= COST_Gold;
    const qint32 times = index % 2 ? TIMES_Many : 1;
    const Value types = Value::FromJsonOrNone(gold ? FRow->GoldType : FRow->NormalType);
    // With 10 a day configured and 3 used, 7 are left.
    const qint32 left = ConfigValueOrNone(CONST_CONFIGVALUE::Cion_DayNum).ToInt() - FUseCount;
    THint hint;
    hint.SetContent(TUtilityString::Format(TIPS[index], (gold ? FRow->Costgold : FRow->Costmoney) * times,
                                           (gold ? FRow->GoldExp : FRow->NormalExp) * times,
                                           types[u"normalType"][0].ToInt() * times, left));
    UIHelpTipsHintOnOver(hint);
}

void TSpecialJade::ActivityOnOver() {
    THint hint;
    hint.SetContent(TUtilityString::GetText(Qiudao_STRING_003));
    UIHelpTipsHintOnOver(hint);
}

void TSpecialJade::ButtonOnActivity() { SNetworkCore->PacketSendOnce(Jade_C2S_Active_Req); }

// Between the look that he has now and that of the stage's beginning.
void TSpecialJade::ButtonOnPreview() {
    // Flipped first, so that the caption and the picture below both follow the new state.
    FIsClickPre = !FIsClickPre;
    // Before :: only types and namespaces are looked up, so this is the display's Stage and not
    // the method of that name.
    Stage::Main().ClickCounts();
    FPreview.SetCaption(TUtilityString::GetText(FIsClickPre ? Qiudao_STRING_001 : Qiudao_STRING_002));
    if (!FRow) return;
    if (!FIsClickPre) return ShowLook();
    // Stage() takes the hundred-thousands digit of the level: 68'300'005 gives 3, and the row
    // sought is 68'300'001. If there is no such row, the present one lends its picture.
    const auto first = FindRow<TSpecialStone>(quint32(68'000'001 + Stage() * 100'000));
    FJadeEffectPicID = quint32((first ? first : FRow)->Pid);
}

// ---- the answers

void TSpecialJade::PerformPacket_SC_Load_User_Ret(TPacket& packet) {
    // The reads must keep the packet's order: experience, level, then the number used.
    FExp = packet.Read<qint32>();
    FLevel = packet.Read<qint32>();
    FUseCount = packet.Read<qint32>();
    UpdateView();
    SLobbyNews->Jade.Tell(FLevel);
}

void TSpecialJade::PerformPacket_SC_Level_Up_Ret(TPacket& packet) {
    // Anything but 0 is an error, shown if the table has a text for it. Nothing after it is read,
    // and the display stays as it was.
    if (const auto result = packet.Read<quint32>()) {
        if (const auto error = FindRow<TErrorCode>(result)) EffectGenerateText(error->Desc);
        return;
    }
    // This answer brings no level. More experience alone does not raise FLevel; that waits for the
    // answer to the activity button.
    FExp = packet.Read<qint32>();
    FUseCount = packet.Read<qint32>();
    UpdateView();
}

void TSpecialJade::PerformPacket_SC_Active_Ret(TPacket& packet) {
    // A refusal passes without a message, unlike one for the cost buttons.
    if (packet.Read<qint32>() != 0) return;
    FExp = packet.Read<qint32>();
    FLevel = packet.Read<qint32>();
    UpdateView();
    // Told after FLevel has its new value, so that the look elsewhere follows the evolved jade.
    SLobbyNews->Jade.Tell(FLevel);
}
} // namespace SpecialJade
