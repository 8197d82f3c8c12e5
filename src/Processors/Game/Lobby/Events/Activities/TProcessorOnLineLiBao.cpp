/*
 * Shows the next gift for time spent online, counts down to it and claims it. Everything the
 * server says of the gift, asked for or not, goes through Take, which sets FGift and FLimitTime
 * and redraws. LogicsPerform compares FLimitTime with the server's clock to drive the glow, the
 * button and the text. The second class reuses all of this and differs by its Kind and by when its
 * icon appears.
 */
#include "Processors/Game/Lobby/Events/Activities/TProcessorOnLineLiBao.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Agent/TParametersNewCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Utilities/Rewards.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 SWF_OnLineLiBao = 0x4E000000, SWF_MicroLogin = 0x4E000001;
constexpr qint32 CAPACITY_Slots = 4;
constexpr quint32 LEVEL_Micrologin = 30;
constexpr Text STRING_Ready = u"Pode receber!", FORMAT_Left = u"Faltam %1";
} // namespace

// The values stand in the order of TKind's fields. The rewards are a pointer to a member, so both
// kinds read the same row but each its own list.
TProcessorOnLineLiBao::TKind TProcessorOnLineLiBao::Kind() const {
    return {SWF_OnLineLiBao,
            u"MC_YouYiSiMang"_s,
            OnLineLiBaoInfo,
            OnLineLiBaoGet,
            &TDailyOnlineReward::RewardVector,
            CONST_SHORTCUTS::TYPE_AvatarIcon_OnLineGift};
}

TProcessorOnLineLiBao::TKind TProcessorMicrologinLibao::Kind() const {
    return {SWF_MicroLogin,
            u"MC_MicroLogin"_s,
            OnLineMicroLoginInfo,
            OnLineMicroLoginGet,
            &TDailyOnlineReward::RewardweiVector,
            CONST_SHORTCUTS::TYPE_AvatarIcon_Micrologin};
}

void TProcessorOnLineLiBao::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_OnLineLiBao);
    // Kind is virtual and this is an ordinary method, not a constructor, so a derived window gets
    // its own skin, packets and button here.
    SetLooks(Kind().Module, Kind().Looks);
    FQuestions.Hear(Kind().Info, [this](const TOnlineGift& gift) { Take(gift); });
    // ShowIcon is virtual as well: the derived window also hears this packet but ignores it.
    FQuestions.Hear(OnLineLiBaoIsOpen, [this] { ShowIcon(true); });
}

void TProcessorMicrologinLibao::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorOnLineLiBao::Construct(parent, parameters);
    // The level is checked only as a town is entered. Someone who reaches 30 inside a town gets
    // the icon from this handler at the next entry.
    SLobbyNews->Scene.Hear([](quint32 packet) {
        if (packet == PACKETID_SC_Enter_Town && SParametersNewCore->IsMicroLogin() &&
            SLogicsCore->Character()->GetMainLevel() >= LEVEL_Micrologin)
            SLobbyNews->AvatarIcon.Tell(CONST_SHORTCUTS::TYPE_AvatarIcon_Micrologin, true);
    });
}

void TProcessorOnLineLiBao::ShowIcon(bool shown) {
    SLobbyNews->AvatarIcon.Tell(CONST_SHORTCUTS::TYPE_AvatarIcon_OnLineGift, shown);
}

void TProcessorOnLineLiBao::SkinDispatch(const Skin& skin) {
    const Skin reward = skin.In(u"MC_Reward"_s);
    skin.Part(u"MC_Reward"_s, FReward);
    FItems = MakeShowItems(skin.Clip(u"MC_Reward"_s), CAPACITY_Slots);
    FPage = Create<TUIPage>(this);
    FLeft = reward.Button(u"BTN_Left"_s);
    FRight = reward.Button(u"BTN_Right"_s);
    FPage->SetButtons(FLeft, FRight);
    FPage->SetPageSize(CAPACITY_Slots);
    FPage->OnChangePage = Bind<&TProcessorOnLineLiBao::PageOnChange>(this);
    skin.Text(u"MC_Time/TF_Time"_s, FTime);
    skin.Part(u"MC_Over"_s, FOver);
    skin.Button<&TProcessorOnLineLiBao::ButtonOnGet>(u"MC_GetReward"_s, FGet);
    skin.Button<&TProcessorOnLineLiBao::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorOnLineLiBao::AskServer() {
    FQuestions.Ask(Kind().Info, {}, [this](const TOnlineGift& gift) { Take(gift); });
}

void TProcessorOnLineLiBao::MountPerform(ByteBuffer& arguments) {
    // The view is drawn from what Take stored last, so the window has content before any new
    // answer.
    TProcessorLobbyWindows::MountPerform(arguments);
    UpdateView();
}

void TProcessorOnLineLiBao::UpdateView() {
    if (!FClip) return;
    // Without a row for FGift no gift is left: the notice takes the place of the rewards and the
    // button.
    const auto gift = FindRow<TDailyOnlineReward>(FGift);
    FOver->SetVisible(!gift);
    FGet->SetVisible(bool(gift));
    FReward->SetVisible(bool(gift));
    const TInventories items = gift ? RowItems::Make((*gift).*Kind().Rewards) : TInventories();
    // The total must be set before First and Last are read. With 6 rewards and 4 slots there are
    // two pages, with the items 0 to 3 and then 4 and 5.
    FPage->SetTotalQuantity(items.Count());
    for (const TUIButton& button : {FLeft, FRight}) button->SetVisible(FPage->TotalPage() > 1);
    TInventories shown;
    for (qint32 i = FPage->First(); i < FPage->Last(); ++i) shown.Add(items.At(i));
    FItems->UpdateUI(shown);
}

void TProcessorOnLineLiBao::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Widened to a signed type, so that a time already past gives a negative number instead of
    // wrapping: a limit of 100 at tick 160 leaves -60.
    const qint64 left = qint64(FLimitTime) - STimingCore->GetServerTick();
    // A limit of 0 means no gift. It would otherwise look long overdue and make the button glow.
    const bool waits = FLimitTime != 0 && left <= 0;
    // The icon is told only when the state changes, not at each pass. This stands before the test
    // for visibility, as the glow matters while the window is closed.
    if (std::exchange(FWaits, waits) != waits)
        ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_AvatarIcons, Kind().Button, waits);
    if (!FClip || !Visible()) return;
    if (FGet.Enabled() != (left <= 0)) FGet.SetEnabled(left <= 0);
    FTime->SetText(FOver->Visible() ? QString()
                   : left <= 0      ? QString(STRING_Ready)
                                    : FORMAT_Left.Arg(TGameUtil::fomatTime(double(left))));
}

void TProcessorOnLineLiBao::ButtonOnGet() {
    const auto gift = FindRow<TDailyOnlineReward>(FGift);
    if (!gift) return;
    // The text is made before asking and is captured by value, because FGift may name the next
    // gift by the time the answer comes.
    const QString received = Rewards::Received((*gift).*Kind().Rewards);
    const auto got = [=, this] {
        EffectGenerateText(received);
        // The answer to the claim isn't used to move on; the next gift is asked for.
        AskServer();
    };
    FQuestions.Ask(Kind().Get, {}, got).Rests(FGet);
}

void TProcessorOnLineLiBao::Take(const TOnlineGift& info) {
    // Only another gift goes back to the first page, so news of the same one leaves the player's
    // page alone. FPage is null until the skin is there.
    if (FGift != info.Gift && FPage) FPage->Reset();
    FGift = info.Gift;
    const auto gift = FindRow<TDailyOnlineReward>(FGift);
    ShowIcon(info.Shown && gift);
    // Turns the time still needed into a moment on the server's clock: at tick 10000, with 600
    // needed and 250 online, it is 10350. The min caps the time online at what is needed, so 700
    // gives 10000, due at once, and not a moment in the past.
    FLimitTime = gift ? STimingCore->GetServerTick() + gift->NeedTime - std::min(info.Online, gift->NeedTime) : 0;
    UpdateView();
}
