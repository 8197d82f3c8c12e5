/*
 * Lets the player mark guild members and passes the marked ones to ConfirmJoinOnClick once a
 * question has been agreed to. The marks are kept as keys in FChosen, apart from the members
 * themselves, so a new member list can arrive without losing them. Chosen joins the two whenever a
 * count or the final list is needed. Open uses FList directly, so Perform_UIDispatch must have run
 * before it.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowOrganizationJoin.h"

#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_TOPORGANIZATION;

namespace {
constexpr qsizetype MEMBERS_Least = 5, MEMBERS_Most = 50; // as the texts say
constexpr Text FORMAT_Chosen = u"%1 de %2";
} // namespace

void TProcessorWindowOrganizationJoin::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowOrganizationJoin;
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FList = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
    skin.Text(u"TF_Count"_s, FCount);
    skin.Button<&T::ButtonOnAll>(u"BTN_All"_s);
    skin.Button<&T::ButtonOnConfirm>(u"BTN_Confirm"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorWindowOrganizationJoin::Open() {
    // Cleared before the base Open, which draws the rows and the count from FChosen at once.
    FChosen.clear();
    FList->ToTop();
    TTournamentScreen::Open();
}

void TProcessorWindowOrganizationJoin::SetOrgMemberListData(const QList<TBaseOrganizationMember>& members) {
    FMembers = members;
    // A stable sort keeps members of equal level in the order they came: levels 40, 55, 40 become
    // 55, the first 40, the second 40.
    std::ranges::stable_sort(FMembers, std::greater(), &TBaseOrganizationMember::PlayerLevel);
    // Members may come before the screen has its clip; they are then kept for a later UpdateUI.
    if (Clip()) UpdateUI();
}

QList<TBaseOrganizationMember> TProcessorWindowOrganizationJoin::Chosen() const {
    QList<TBaseOrganizationMember> chosen = FMembers; // whoever has left the guild meanwhile isn't there
    // Filters a copy of FMembers, so the result has the order of the list and not that of the
    // clicks.
    chosen.removeIf([this](const auto& member) { return !FChosen.contains(KeyOf(member)); });
    return chosen;
}

bool TProcessorWindowOrganizationJoin::IsStrongEnough(const TBaseOrganizationMember& member) const {
    return member.PlayerLevel >= Configured(GVG_Fst_Signup_PlayerLv_Min);
}

void TProcessorWindowOrganizationJoin::UpdateUI() {
    // Counts Chosen() and not FChosen, which may still hold keys of members that are gone.
    FCount->SetText(FORMAT_Chosen.Arg(Chosen().size(), FMembers.size()));
    FList->Show(FMembers, [this](const TUIList::Row& row, qsizetype, const TBaseOrganizationMember& member) {
        row.Show(u"MC_Back/TF_Name"_s, member.PlayerName);
        row.Show(u"MC_Back/TF_Level"_s, THero::GetLevelStrByLevel(member.PlayerLevel));
        row.Show(u"MC_Back/TF_Power"_s, QString::number(member.PlayerOrgPower.ToNumber(), 'f', 0));
        row.SetVisible(u"MC_Back/MC_Choice/MC_Selected"_s, FChosen.contains(KeyOf(member)));
        // The click keeps the key by value, so it still means the same member after FMembers has
        // been replaced.
        row.Button(u"MC_Back"_s, IsStrongEnough(member), [this, who = KeyOf(member)] { Choose(who); });
    });
}

void TProcessorWindowOrganizationJoin::Choose(const TFriendKey& member) {
    // Toggles: removeOne gives false if the key wasn't there, and then it is added. No limit is
    // applied here; ButtonOnConfirm checks the number.
    if (!FChosen.removeOne(member)) FChosen += member;
    Stage::Main().ClickCounts();
    UpdateUI();
}

void TProcessorWindowOrganizationJoin::ButtonOnAll() {
    FChosen.clear();
    // The members are sorted by falling level, so if 60 are strong enough, the first 50 of them
    // are taken.
    for (const auto& member : FMembers)
        if (IsStrongEnough(member) && FChosen.size() < MEMBERS_Most) FChosen += KeyOf(member);
    UpdateUI();
}

void TProcessorWindowOrganizationJoin::ButtonOnConfirm() {
    const auto chosen = Chosen();
    const quint32 level = Configured(GVG_Fst_Signup_TeamLv_Min);
    if (Guild().OrgLevel < level) return OnEffectText(FORMAT_LevelLitmited.Arg(level));
    if (chosen.isEmpty()) return OnEffectText(STRING_NoJoinMember);
    if (chosen.size() < MEMBERS_Least) return OnEffectText(STRING_JoinMemberMinLimited);
    if (chosen.size() > MEMBERS_Most) return OnEffectText(STRING_JoinMemberMaxLimited);
    // With 30 members and 12 chosen, 18 are left and the question names them; with nobody left the
    // plain question is asked.
    const qsizetype left = FMembers.size() - chosen.size();
    // The answer works with its own copy of the list, so what goes out is what was checked above,
    // even if members or marks change meanwhile.
    OnAsk(left > 0 ? FORMAT_RestPeople.Arg(left) : QString(STRING_JoinQuest), [this, chosen] {
        SetVisible(false);
        ConfirmJoinOnClick(chosen);
    });
}
