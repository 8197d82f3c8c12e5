/*
 * Shows the rewards of a platform's membership, one tab for each kind, and lets the player claim
 * those of his level and of the year. Answers of both kinds end in Take(), which writes them to
 * the shared TPlatformPrerogative, tells the lobby icon and calls Update(). The window draws only
 * from that shared data, so it can open before an answer is there. A claim goes by the open tab,
 * and its success asks for the same kind again, which brings the new state round through Take().
 */
#include "Processors/Game/Lobby/Shops/Memberships/TProcessorPrerogative.h"

#include "Externals/TExternalCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/Prerogative/TPlatformPrerogative.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shops/Memberships/MembershipsPackets.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_PREROGATIVE.h"
#include "Utilities/Rewards.h"

#include <QUrl>

using namespace CONST_SHORTCUTS;
using namespace STRING_PREROGATIVE;

namespace {
constexpr quint32 RESOURCESID_Swf_PREROGATIVE = 0x07000000 + CONST_MODULES::MODULE_Prerogative;
constexpr double LIST_Height = 280;
} // namespace

void TProcessorPrerogative::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Prerogative);
    SetLooks(RESOURCESID_Swf_PREROGATIVE, u"MC_Prerogative"_s);
    // Heard from construction on, so the icon follows the data even if the window is never opened.
    FQuestions.Hear(PrerogativeData, [this](const TPrerogativeData& data) { Take(data); });
    // The second kind differs only in the order in which its two flags are read. Once read, it
    // passes as a plain TPrerogativeData, and Take() needn't tell them apart.
    FQuestions.Hear(PrerogativeData2, [this](const TPrerogativeData2& data) { Take(data); });
}

TPlatformPrerogative& TProcessorPrerogative::Data() { return *SLogicsCore->PlatformPrerogative(); }

void TProcessorPrerogative::SkinDispatch(const Skin& skin) {
    using T = TProcessorPrerogative;
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Year"_s, FYear);
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; i < CAPACITY_Kinds; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    FTab->Reset();
    FRewards = Create<TUIList>(this, skin.Clip(u"mc_list"_s), u"MC_ActivityStage"_s, LIST_Height, 4);
    FRewards->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FRewards->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    skin.Button<&T::BecomeMemberOnClick>(u"BTN_Become"_s, FBecome);
    skin.Button<&T::YearMemberOnClick>(u"BTN_Year"_s, FBecomeYear);
    skin.Button<&T::MemberDescOnClick>(u"BTN_Desc"_s, FDesc);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

// The hosting page counts how many times its members look here.
bool TProcessorPrerogative::ShortcutOpens(Object*) {
    SExternalCore->TotalClicks(0);
    return true;
}

void TProcessorPrerogative::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Draws what is already stored, so the window isn't blank while an answer is on its way.
    Update();
}

void TProcessorPrerogative::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // The tabs are made in SkinDispatch(), so there are none if the skin never came.
    if (FTab) FTab->Reset();
}

// Asks for the first kind only. The second is asked for by Data2Req(), which GetReward() calls
// after a claim on its tab.
void TProcessorPrerogative::AskServer() {
    FQuestions.Ask(PrerogativeData, {}, [this](const TPrerogativeData& data) { Take(data); });
}

void TProcessorPrerogative::Data2Req() {
    FQuestions.Ask(PrerogativeData2, {}, [this](const TPrerogativeData2& data) { Take(data); });
}

// Level and year status are common to all kinds and are overwritten by each answer; what has been
// taken is kept by kind, under Key.
void TProcessorPrerogative::Take(const TPrerogativeData& data) {
    TPlatformPrerogative& membership = Data();
    membership.SetAgent(SLogicsCore->Character()->AgentOperatorId);
    membership.YearStatus = data.YearStatus;
    membership.MemberLevel = data.MemberLevel;
    membership.LastLoginMemberLevel = data.LastLoginMemberLevel;
    // True means that nothing is left to take, either because it was taken or because he has no
    // right to it. Level 3 with CommonPayIsGet 0 and no year status gives false and true: the
    // reward of the level waits, that of the year doesn't.
    membership.Statuses[data.Key] = {data.MemberLevel == 0 || data.CommonPayIsGet,
                                     !data.YearStatus || data.YearPayIsGet};
    SLobbyNews->AvatarIcon.Tell(TYPE_AvatarIcon_Welfare, membership.IsOpen);
    ProcessorOnCheckIconStatus(POSITION_AvatarIcons, TYPE_AvatarIcon_Welfare, membership.CheckStatues());
    Update();
}

void TProcessorPrerogative::Update() {
    // Take() also runs while there is no window, when the text fields below don't exist yet.
    if (!FClip) return;
    const TPlatformPrerogative& data = Data();
    FName->SetText(data.AgentName);
    // No level means no member. A level equal to that of the last login is shown alone, so 3 after
    // 3 names just 3, while 3 after 2 names both.
    FLevel->SetText(data.MemberLevel == 0 ? QString(STRING_NoMember)
                    : data.MemberLevel == data.LastLoginMemberLevel
                        ? FORMAT_Member.Arg(data.MemberLevel)
                        : FORMAT_Risen.Arg(data.MemberLevel, data.LastLoginMemberLevel));
    FYear->SetText(data.YearStatus ? STRING_Year : STRING_NoYear);
    // A button whose address is empty would lead nowhere, so it is hidden.
    FBecome->SetVisible(!data.BecomeMemberURL.isEmpty());
    FBecomeYear->SetVisible(!data.YearMemberURL.isEmpty());
    FDesc->SetVisible(!data.MemberDescURL.isEmpty());

    QList<const TPlatformReward*> shown;
    // Kinds count from 1 and tabs from 0: tab 0 lists the rewards of type 1.
    for (const TPlatformReward* reward : data.PrerogativeOnes)
        if (qint32(reward->Type) == FTab->TabIndex() + 1) shown += reward;
    FRewards->Show(
        shown, [this](const TUIList::Row& row, qsizetype, const TPlatformReward* reward) { ShowReward(row, *reward); });
}

// His are the one of his level, and that of the year.
void TProcessorPrerogative::ShowReward(const TUIList::Row& row, const TPlatformReward& reward) {
    const TPlatformPrerogative& data = Data();
    // A kind that no answer has covered yet gets a default status instead of a new entry in
    // Statuses.
    const auto status = data.Statuses.value(qint32(reward.Type));
    const bool year = reward.Member == 0;
    const bool his = year ? data.YearStatus != 0 : reward.Member == data.MemberLevel;
    const bool waits = his && !(year ? status.Year : status.Common);
    row.Show(u"TF_Tip"_s, reward.ActivityName);
    row.Items(u"MC_ShowItems"_s, RowItems::Make(reward.Rewards));
    // The click comes long after this call, so the handler keeps its own copy of the rewards and
    // doesn't hold on to the reference.
    row.Button(
        u"Btn_Get"_s, waits,
        [this, year, rewards = reward.Rewards] {
            GetReward(year ? TPrerogativeReward::TYPE_Year : TPrerogativeReward::TYPE_Common, rewards);
        },
        his && !waits ? STRING_Taken : STRING_Get);
}

// The open tab chooses the exchange, and so the kind; type only says whether it is the reward of
// the level or of the year. That works because the rows on show all belong to the open tab.
void TProcessorPrerogative::GetReward(quint32 type, const QList<TFixedAward>& rewards) {
    if (FTab->TabIndex() == 0)
        FQuestions.Once(PrerogativeReward, type, [=, this] {
            EffectGenerateText(Rewards::Received(rewards));
            // The button isn't changed here: the fresh answer updates the status, the icon and the
            // rows together.
            AskServer();
        });
    else
        FQuestions.Once(PrerogativeReward2, type, [=, this] {
            // The same for the second kind, which needs its own question, since AskServer() would
            // refresh only the first.
            EffectGenerateText(Rewards::Received(rewards));
            Data2Req();
        });
}

void TProcessorPrerogative::BecomeMemberOnClick() { Go(Data().BecomeMemberURL); }
void TProcessorPrerogative::YearMemberOnClick() { Go(Data().YearMemberURL); }
void TProcessorPrerogative::MemberDescOnClick() { Go(Data().MemberDescURL); }

// The tables may also name a page of the game's own site.
void TProcessorPrerogative::Go(const QString& address) {
    // A relative address is completed from the office address, while one with a scheme of its own
    // passes through resolved() as it is.
    SExternalCore->NavigateToUrl(QUrl(SParametersCore->OfficeUrl()).resolved(QUrl(address)).toString());
}
