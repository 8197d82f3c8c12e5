/*
 * Keeps the model of the privilege in step with the server and shows it in one of two parts, the
 * running one or the offer. AskServer raises a flag and asks; InfoCame fills the model and, if the
 * flag was up, lets ShowPanel choose the part. The buttons for the free try and for buying don't
 * change the model themselves but ask for the info again. LogicsPerform counts the time down and
 * returns to the offer when it is over. The model lives in the logics core, so other features can
 * share it.
 */
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/TProcessorQuandrisSevrin.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/NightPowerRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Items/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/Ladders/Arena/TProcessorArena.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/Shops/Store/TPressorWindowNewMall.h"
#include "Processors/Game/Lobby/Trials/Taboo/TPressorWindowTaboo.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_QuandrisSevrin.h"
#include "Utilities/Rewards.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace STRING_QuandrisSevrin;

namespace {
constexpr quint32 This_Resource_Id = 0x07000000 + CONST_MODULES::MODULE_Sevrin;
} // namespace

void TProcessorQuandrisSevrin::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Sevrin);
    SetLooks(This_Resource_Id, u"MC_QuandrisSevrin"_s);
    // These are heard from construction on, so answers reach the model before the window was ever
    // opened. That is why InfoCame has to test FClip before it shows anything.
    FQuestions.Hear(SevrinInfo, [this](const TSevrinInfo& info) { InfoCame(info); });
    FQuestions.Hear(SevrinUsed, [this](const TSevrinUsed& used) { Used(used); });
    // This answer is heard without a count, so one use is added here. The other window is told
    // last, after the counter has changed.
    FQuestions.Hear(SevrinGroupBattles, [this] {
        ++SLogicsCore->GroupBattleData()->PVETimes;
        Sevrin().C_S_Privilege(QuandrisSevrinData::TYPE_GroupBattle);
        TellUse(QuandrisSevrinData::TYPE_GroupBattle);
    });
    SLobbyNews->Level.Hear(CheckIcon);
    // Who is already high enough may gain no level for a long time, so entering the town checks as
    // well.
    SLobbyNews->Scene.Hear([](quint32 packet) {
        if (packet == CONST_NETWORK::PACKETID_SC_Enter_Town) CheckIcon();
    });
}

void TProcessorQuandrisSevrin::CheckIcon() {
    const quint32 level = Configured(CONST_CONFIGVALUE::QuandrisSevrin_Openlevel);
    // The level itself is enough: with 30 configured, 30 turns the icon on and 29 doesn't.
    SLobbyNews->AvatarIcon.Tell(CONST_SHORTCUTS::TYPE_AvatarIcon_QuandrisSevrin,
                                SLogicsCore->Character()->GetMainLevel() >= level);
}

QuandrisSevrinData& TProcessorQuandrisSevrin::Sevrin() { return *SLogicsCore->SevrinData(); }

void TProcessorQuandrisSevrin::SkinDispatch(const Skin& skin) {
    using T = TProcessorQuandrisSevrin;
    QuandrisSevrinData& data = Sevrin();
    // The lists run in parallel: index i is the same option in each, and element 1 of an entry is
    // the number used. They are read before the loop below, which needs them.
    data.ExpArr = ConfigValueOrNone(QuandrisSevrin_Buy_GiveExp).AsList();
    data.GoldArr = ConfigValueOrNone(QuandrisSevrin_Expend).AsList();
    data.TimeArr = ConfigValueOrNone(QuandrisSevrin_Duration).AsList();
    data.BeforeValue = ConfigValueOrNone(QuandrisSevrin_OriginalPrice).ToInt();
    data.BeforeGoldArr = ConfigValueOrNone(QuandrisSevrin_OriginalPriceArr).AsList();

    skin.Part(u"MC_Running"_s, FRunning);
    const Skin running = skin.In(u"MC_Running"_s);
    running.Text(u"TF_Level"_s, FLevel);
    running.Text(u"TF_Exp"_s, FExp);
    running.Text(u"TF_Time"_s, FTime);
    running.Text(u"TF_Day"_s, FDay);
    running.Text(u"TF_Privileges"_s, FPrivileges);
    running.Button<&T::ButtonOnReward>(u"Btn_Reward"_s, FReward);
    running.Button<&T::ButtonOnExtend>(u"Btn_Extend"_s);
    running.Button<&T::ButtonOnMall>(u"Btn_Mall"_s);
    skin.Part(u"MC_Offer"_s, FOffer);
    const Skin offer = skin.In(u"MC_Offer"_s);
    offer.Text(u"TF_Text"_s, FOfferText);
    offer.Button<&T::ButtonOnFree>(u"Btn_Free"_s, FFree);
    offer.Button<&T::HideOffer>(u"Btn_HideOffer"_s, FHideOffer);
    // The list of prices decides how many options there are. With two prices, options 0 and 1 are
    // filled in and 2 is hidden; its button is bound all the same, so FOptions has no gaps when
    // ButtonOnOption searches it.
    for (qsizetype i = 0; i < CAPACITY_Options; ++i) {
        const Skin option = offer.In(u"MC_Option"_s, int(i));
        offer.Clip(u"MC_Option%1"_s.arg(i))->SetVisible(i < data.GoldArr.size());
        option.Button<&T::ButtonOnOption>(u"Btn_Buy"_s, FOptions[i]);
        if (i >= data.GoldArr.size()) continue;
        option.Text(u"TF_Days"_s)->SetText(FORMAT_Days.Arg(data.TimeArr.value(i)[1].ToInt()));
        option.Text(u"TF_Price"_s)->SetText(data.GoldArr[i][1].ToText());
        option.Text(u"TF_Before"_s)->SetText(FORMAT_Before.Arg(data.BeforeGoldArr.value(i)[1].ToInt()));
        option.Text(u"TF_Exp"_s)->SetText(FORMAT_GiveExp.Arg(data.ExpArr.value(i)[1].ToInt()));
    }
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    // Neither part shows until an answer has come and ShowPanel has chosen.
    FRunning->SetVisible(false);
    FOffer->SetVisible(false);
}

// The answer says what there is to show.
void TProcessorQuandrisSevrin::AskServer() {
    // The flag goes up before the call, so that the answer finds it. Without it InfoCame would
    // update the model but show nothing.
    Sevrin().IsCanOpenpanel = true;
    Sevrin().InitilizationBackFun();
}

void TProcessorQuandrisSevrin::ShowPanel() {
    const QuandrisSevrinData& data = Sevrin();
    // The end itself no longer counts as running: with EndTime 1000 it runs at 999, but not at
    // 1000.
    const bool runs = data.EndTime > STimingCore->GetServerTick() && data.OpenState != TSevrinInfo::STATE_Never;
    // This has to be set before ShowOffer, which looks at it to decide whether the offer gets a
    // button to hide it.
    FRunning->SetVisible(runs);
    FOffer->SetVisible(false);
    UpdateRunning();
    if (!runs) ShowOffer(data.OpenState == TSevrinInfo::STATE_Never ? STRING_Offer : STRING_RunOut);
}

// Over the running one, it can be closed alone.
void TProcessorQuandrisSevrin::ShowOffer(const QString& text) {
    FOfferText->SetText(text);
    // The free try is there just for who has never had the privilege; after that an option has to
    // be bought.
    FFree->SetVisible(Sevrin().OpenState == TSevrinInfo::STATE_Never);
    FHideOffer->SetVisible(FRunning->Visible());
    FOffer->SetVisible(true);
}

void TProcessorQuandrisSevrin::UpdateRunning() {
    const QuandrisSevrinData& data = Sevrin();
    FLevel->SetText(FORMAT_Level.Arg(data.CurLevel()));
    FExp->SetText(FORMAT_Exp.Arg(data.CurExp, data.CurNeedExp));
    FDay->SetText(FORMAT_Day.Arg(data.OneDAY));
    // The same check drives the glow of the icon in LogicsPerform, so the button and the icon
    // agree.
    FReward.SetEnabled(data.CheckStatus());
    QString text;
    const auto rows = AllRows<TNightPowerPrivilege>();
    // Of the privileges of one type, the highest one reached shows, and those still to come. With
    // rows for levels 1, 5 and 10 at level 6, the first is left out because 5 exceeds it, 5 shows
    // as owned, and 10 shows as coming later with its level.
    for (const TNightPowerPrivilege* row : rows) {
        const auto exceeds = [&](const TNightPowerPrivilege* other) { // he has more of the same by now
            return other->TypeValueArr.value(0) == row->TypeValueArr.value(0) && other->Needlevel > row->Needlevel &&
                   other->Needlevel <= data.CurLevel();
        };
        if (std::ranges::any_of(rows, exceeds)) continue;
        text += row->Needlevel <= data.CurLevel() ? FORMAT_Has.Arg(row->Name, row->DescPrivilege)
                                                  : FORMAT_Later.Arg(row->Name, row->DescPrivilege, row->Needlevel);
    }
    FPrivileges->SetText(text);
}

void TProcessorQuandrisSevrin::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    const bool waits = Sevrin().CheckStatus();
    // The icon is told just when the value changes, not at every call. The field starts as false,
    // so a reward that waits from the beginning is told too. This stands before the check for
    // visibility, as the icon matters while the window is closed.
    if (std::exchange(FRewardWaits, waits) != waits)
        ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_AvatarIcons,
                                   CONST_SHORTCUTS::TYPE_AvatarIcon_QuandrisSevrin, waits);
    // FClip is tested first, because FRunning is empty until the skin has been set up.
    if (!FClip || !Visible() || !FRunning->Visible()) return;
    const quint32 now = STimingCore->GetServerTick(), end = Sevrin().EndTime;
    // The smaller of the two is subtracted because the numbers are unsigned: with end 100 and now
    // 103 this gives 0, where end - now would wrap round to 4294967293.
    FTime->SetText(TGameUtil::FomatDayAndTime(end - std::min(now, end)));
    if (now < end) return;
    // ShowPanel hides the running part, so the next calls return at the check above and the server
    // is asked once, not over and over.
    ShowPanel(); // it is over
    AskServer();
}

void TProcessorQuandrisSevrin::ButtonOnFree() {
    // The callback gets no data, so the new state is fetched with a fresh question, whose answer
    // shows the running part.
    FQuestions.Ask(SevrinTry, {}, [this] { AskServer(); }).Rests(FFree);
}

void TProcessorQuandrisSevrin::ButtonOnReward() {
    FQuestions
        .Ask(SevrinReward, {},
             [this] {
                 // No new info is asked for here, so the model is marked by hand. UpdateRunning
                 // comes after it, because it sets the button from the model.
                 Sevrin().IsCanGetReward = true;
                 EffectGenerateText(Rewards::Received(GetReward_Successful_Tip, {{0, 0, Sevrin().OneDAY}}));
                 UpdateRunning();
             })
        .Rests(FReward);
}

void TProcessorQuandrisSevrin::ButtonOnExtend() { ShowOffer(STRING_Extend); }

void TProcessorQuandrisSevrin::ButtonOnMall() { Open<TPressorWindowNewMall>(); }

void TProcessorQuandrisSevrin::ButtonOnOption(const Event& event) {
    // One handler serves all the options, so the button that was clicked tells which it is. The
    // distance from the start of the array is the index: the second button gives 1. Options
    // without a price are hidden, so the index has an entry in GoldArr.
    const auto option =
        std::ranges::find_if(FOptions, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    const auto index = quint32(option - FOptions);
    const QString question = TUtilityString::GetText(CONST_SYSTEMLANGUAGE::ConsumerConfirm_SevrinBuy);
    TPurchase purchase{.Cost = Sevrin().GoldArr[index][1].ToInt(), .AskAlways = true};
    // The line breaks are put in first, then the cost and the days are filled in, in that order;
    // the text in the tables has to follow it.
    purchase.Text = TUtilityString::Format(TUtilityString::Replace(question, u"%n"_s, u"\n"_s), purchase.Cost,
                                           Sevrin().TimeArr.value(index)[1].ToInt());
    // The server is asked only from within the callback of Pay. The index is captured by value,
    // since the callback may run after this function has returned.
    Pay(purchase, [this, index] {
        FQuestions.Once(SevrinBuy, index, [this] {
            EffectGenerateText(Open_Successful_Tip);
            AskServer();
        });
    });
}

// --- What the server says

void TProcessorQuandrisSevrin::InfoCame(const TSevrinInfo& info) {
    QuandrisSevrinData& data = Sevrin();
    // The flag is taken down before the result is looked at, so a failed answer uses it up too and
    // a later one doesn't open the panel unexpectedly. Without a skin there is nothing to open.
    const bool opens = std::exchange(data.IsCanOpenpanel, false) && FClip;
    // A failure leaves the model as it was; the player is told only if the window has been built.
    if (info.Result != 0) {
        if (FClip) EffectGenerateTextByErrorCode(info.Result);
        return;
    }
    data.IsCanGetReward = info.Taken != 0;
    data.CurLevelAllExp_ = info.LevelAllExp;
    data.EndTime = info.EndTime;
    data.CurExp = info.Exp;
    data.SetCurLevel(qint32(info.Level));
    data.OpenState = qint32(info.State);
    // This needs the new EndTime, so it follows the assignments above. For who has never had the
    // privilege, IsLongTime is left alone.
    if (info.State == TSevrinInfo::STATE_Free || info.State == TSevrinInfo::STATE_Bought)
        data.IsLongTime = data.EndTime <= STimingCore->GetServerTick() ? QuandrisSevrinData::STATE_RunOut
                                                                       : QuandrisSevrinData::STATE_Running;
    // Below level 1 there are no attributes to look up. An empty text leaves the former ones in
    // place.
    const QString attributes = data.CurLevel() >= 1 ? data.getArrByType(QuandrisSevrinData::TYPE_Attributes) : u""_s;
    if (!attributes.isEmpty()) {
        data.PropertyTypeVec.clear();
        data.PropertyValueVec.clear();
        const Value pairs = Value::FromJson(attributes);
        // The pairs are split into two lists with the same indexes: [[1,50],[2,30]] gives the
        // types 1, 2 and the values 50, 30.
        for (const Value& pair : pairs.AsList()) {
            data.PropertyTypeVec += pair[0].ToInt();
            data.PropertyValueVec += pair[1].ToInt();
        }
    }
    // Last, so that ShowPanel reads a model that is complete.
    if (opens) ShowPanel();
}

void TProcessorQuandrisSevrin::Used(const TSevrinUsed& used) {
    constexpr quint32 TYPE_Last = 255;
    // The type sizes the list below, so it is bounded first: 255 makes 256 entries at most, and
    // 300 is dropped.
    if (used.Type > TYPE_Last) return;
    // Attributes aren't counted, so they leave the list alone.
    if (used.Type != QuandrisSevrinData::TYPE_Attributes) {
        auto& counts = Sevrin().Type_Count_Vector;
        // Types may come in any order: type 7 with an empty list makes eight entries, and those
        // before it start at zero.
        if (counts.size() <= used.Type) counts.resize(used.Type + 1);
        counts[used.Type] = used.Count;
    }
    TellUse(used.Type);
}

// Passes the news on to the window that shows the number of uses. Each feature is tested before it
// is used, as it may not be there, and a type that none of these shows has no effect.
void TProcessorQuandrisSevrin::TellUse(quint32 type) {
    const auto smithy = Feature<TProcessorSmithy>();
    const auto arena = Feature<TProcessorArena>();
    const auto league = Feature<TProcessorGroupBattle>();
    const auto taboo = Feature<TPressorWindowTaboo>();
    if (type == QuandrisSevrinData::TYPE_Smithy && smithy) smithy->UpdateFreeCount();
    if (type == QuandrisSevrinData::TYPE_Arena && arena) arena->UpdateFreeCount();
    if (type == QuandrisSevrinData::TYPE_GroupBattle && league) league->UpdateFreeCount();
    if (type == QuandrisSevrinData::TYPE_Taboo && taboo) taboo->UpdateRestCount();
}
