/*
 * Gives the windows that close a battle their common parts: the buttons to leave and replay, the
 * timer, the title and sound on showing, and the reward lines. Build has to run once before the
 * rest, as it sets the scene and the buttons. Fill starts the timer if asked to, and hiding the
 * window stops it, whether the player or the timer closed it. The tips window adds pages of three
 * over a list of frames, and its page changes only in ShowTips.
 */
#include "Processors/Game/Battle/TBattleEndWindow.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/Items/TItem.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_QuandrisSevrin.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr qint32 WAIT_AutoOut = 5000; // of real time

// A line of a reward with its picture; nothing hides it.
void SetLine(DisplayContainer* scene, const QString& name, const QString& text) {
    TextField& line = *scene->PartAs<TextField>(name);
    // The picture is optional and found by the line's name, such as tf_exp_Icon for tf_exp. The
    // line itself must exist, as it is used without a check.
    if (const auto picture = scene->Part(name + u"_Icon"_s)) picture->SetVisible(!text.isEmpty());
    line.SetVisible(!text.isEmpty());
    if (!text.isEmpty()) line.SetText(text);
}

QString Gain(Text name, quint32 amount) { return amount ? name + u"+%1"_s.arg(amount) : QString(); }

// The share of the experience that is due to the privilege; 0: it doesn't count here.
qint32 PrivilegeShare(quint32 experience) {
    const auto privilege = SLogicsCore->SevrinData();
    // TBattleHandle::SetStatusType stores the battle's type in RoleCurAtPosition, so it has to run
    // before the rewards are shown.
    const bool counts = privilege->RoleCurAtPosition == CONST_BATTLE::BattleType_Nodal && privilege->OpenState != 0 &&
                        privilege->IsLongTime != QuandrisSevrinData::STATE_RunOut && privilege->CurLevel() > 1;
    return counts ? privilege->GetExpByExp(qint32(experience)) : 0;
}
} // namespace

void TBattleEndWindow::Build(const QString& exported, const QString& leave, double maskX, double maskY) {
    TGameUtil::AddWindowMask(this, maskX, maskY);
    FScene = dynamic_cast<TimelineClip*>(TUtilityReflection::CreateDisplayObjectInstance(exported).Get());
    AddChild(FScene);
    const Skin skin(FScene, this);
    skin.Button(leave)->OnPress<&TBattleEndWindow::Leave>(this);
    skin.Part(leave, FLeave);
    // Kept because SetShowReplay moves the button, and a later call has to start from the place it
    // had at first.
    FLeaveX = FLeave->X();
    skin.Button(u"btn_replay"_s)->OnPress<&TBattleEndWindow::Replay>(this);
    skin.Clip(u"btn_replay"_s, FReplay);
    FReplay->On<&TBattleEndWindow::OverReplay>(Pointer::Move, this);
    FReplay->On<&TBattleEndWindow::OutOfButton>(Pointer::Out, this);
    skin.Clip(u"btn_copy"_s)->SetVisible(false);
}

void TBattleEndWindow::SetVisible(bool visible) {
    TProcessorLobbyWindow::SetVisible(visible);
    if (!visible) Clock::Cancel(std::exchange(FAutoOutTimerId, 0)); // it would leave the next battle
    if (!visible || !FScene) return;
    for (const auto& part : FScene->Children()) // a window may have one for each result
        if (auto* title = dynamic_cast<DisplayContainer*>(part.Get()); title && title->Name() == u"mc_title")
            title->PartAs<TimelineClip>(u"mc_title")->GoToAndPlay(1);
    // Once it is filled: the sound follows the result.
    Clock::After(0, this, [this] {
        // The window may have been hidden again before this runs, and then no sound is due.
        if (Visible())
            SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SOUND_EFFECT,
                                    qint32(Sound()), true);
    });
}

void TBattleEndWindow::SetShowReplay(bool show) {
    FReplay->SetVisible(show);
    // With the leave button at 40 and the replay at 140, hiding the replay moves the first to (40
    // + 140) / 2 = 90.
    FLeave->SetX(show ? FLeaveX : (FLeaveX + FReplay->X()) / 2); // alone it stands in the middle
}

void TBattleEndWindow::Fill(bool showReplay, bool autoClose) {
    SetShowReplay(showReplay);
    // A second Fill would otherwise leave the former timer running beside the new one. Without
    // autoClose none is started, and the window waits for the player.
    Clock::Cancel(std::exchange(FAutoOutTimerId, 0));
    if (autoClose) FAutoOutTimerId = Clock::After<&TBattleEndWindow::Leave>(WAIT_AutoOut, this);
}

void TBattleEndWindow::Leave() {
    SetVisible(false);
    Leaving();
    // Calls a copy, which stays whole even if the callback assigns another function to
    // ClickCallBack.
    if (const auto left = ClickCallBack) left(this);
}

void TBattleEndWindow::Replay() {
    SetVisible(false);
    if (const auto replay = ReplayCallBack) replay(this);
}

void TBattleEndWindow::OverReplay() {
    FHintBtn.SetCaption(STRING_BATTLE::STRINGS_BattleBtnTip_Replay);
    if (HintOnMove) HintOnMove(FHintBtn);
}

void TBattleEndWindow::OutOfButton() {
    if (HintOnOut) HintOnOut();
}

void TBattleEndWindow::ShowRewards(const TItems& reward, qint32 score, bool full) {
    using namespace STRING_COMMON;
    // The first line has one text, and later steps replace earlier ones: experience, else
    // prestige, else the reincarnation score or the awakened soul; then a score other than 0;
    // then, if full, the first item whose row is known. With 100 experience and a score of 20,
    // that line shows only the score.
    QString first, second;
    if (const quint32 experience = reward.Exp()) {
        const qint32 share = PrivilegeShare(experience);
        // The share is taken out here and shown in the second line: 120 experience with a share of
        // 20 gives 100 and 20. The wider type keeps the subtraction signed.
        first = ITEMNAME_Exp + u"+%1"_s.arg(qint64(experience) - share);
        if (share) second = TUtilityString::Format(STRING_QuandrisSevrin::Sevrin_, share);
    } else if (reward.Prestige()) {
        first = Gain(ITEMNAME_Prestige, reward.Prestige());
    } else if (first = reward.ReincarnatonScore(); first.isEmpty() && full) {
        first = reward.AwakenSoul();
    }
    // A negative score brings its own minus sign, so only a positive one gets a sign added.
    if (score) first = ITEMNAME_Integral + QString(score > 0 ? u"+"_s : QString()) + QString::number(score);
    if (full) {
        // This replaces a privilege share that the second line may already hold.
        if (reward.ChallengeHurt()) second = ITEM_CHALLENGE_HURT + QString::number(reward.ChallengeHurt());
        if (const auto entry = reward.At(0))
            if (const auto article = FindRow<TArticle>(quint32(entry->ID)))
                first = article->Name + u"*%1"_s.arg(entry->Count);
    }
    SetLine(FScene, u"tf_exp"_s, first);
    SetLine(FScene, u"tf_exp_Copy"_s, second);
    SetLine(FScene, u"tf_money"_s, Gain(ITEMNAME_Coin, reward.Money()));
    SetLine(FScene, u"tf_soul"_s, Gain(ITEMNAME_Soul, reward.Soul()));
}

// Tips.

void TBattleTipsWindow::BuildTips() {
    const Skin skin(FScene, this);
    skin.Button(u"btn_left"_s)->OnPress<&TBattleTipsWindow::TipsOnLeft>(this);
    skin.Button(u"btn_right"_s)->OnPress<&TBattleTipsWindow::TipsOnRight>(this);
    // The list is still empty, so this hides the tips and both arrows until SetLostShowData brings
    // entries.
    ShowTips(0);
}

void TBattleTipsWindow::SetLostShowData(const QList<quint32>& frames) {
    FShowData = frames;
    ShowTips(0);
}

void TBattleTipsWindow::ShowTips(qint32 page) {
    // PagesOf gives at least 1, so last can't be negative and the clamp below has a valid range.
    // Seven entries make (7 + 2) / 3 = 3 pages, and last is 2.
    const qint32 last = PagesOf(FShowData.size()) - 1;
    FShowIndex = std::clamp(page, 0, last);
    const Skin skin(FScene, this);
    skin.Clip(u"btn_left"_s)->SetVisible(FShowIndex > 0);
    skin.Clip(u"btn_right"_s)->SetVisible(FShowIndex < last);
    for (qint32 i = 0; i < MAX_COUNT; ++i) {
        TimelineClip* tip = skin.Clip(u"MC_UpgradeAbility_%1"_s.arg(i));
        // On page 2 of seven entries, i = 0 gives entry 6, which is shown, while i = 1 gives 7,
        // which is past the end and hidden.
        const qsizetype entry = FShowIndex * MAX_COUNT + i;
        tip->SetVisible(entry < FShowData.size());
        if (tip->Visible()) tip->GoToAndStop(int(FShowData[entry]));
    }
}
