/*
 * Shows a row for each activity, with level, state, price of the next level and the buttons to
 * open or upgrade it. Perform_UIDispatch builds the rows once, in the order of TYPES, and UpdateUI
 * fills them from Guild() and the table of levels. Both buttons share their handlers across the
 * rows, so TypeOf traces a click back to its row. Ok goes to ClickOk, and an upgrade is asked of
 * the server.
 */
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgCamp.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace STRING_ORGANIZATION;

namespace {
// The position in this list is also the number of the row's clip in the skin.
constexpr quint32 TYPES[] = {TYPE_ORGACTIVITY_CAMP, TYPE_ORGACTIVITY_BRINDELGUARD, TYPE_ORGACTIVITY_BRINDELBATTLE,
                             TYPE_ORGACTIVITY_AnimalSeal};

// Null when the table has no row for the level, which the callers use to recognise the highest
// one.
Ptr<TOrganizationBase> LevelRow(quint32 level) {
    const auto rows = AllRows<TOrganizationBase>();
    const auto row = std::ranges::find(rows, level, &TOrganizationBase::OrgLevel);
    return row == rows.end() ? nullptr : Ptr<TOrganizationBase>(*row);
}

// What the next level of a building costs; 0 when there is none.
quint32 UpgradeCost(quint32 type, quint32 level) {
    const auto row = LevelRow(level);
    // A price is given only if there is a level to buy. With rows for levels 1 to 10, level 9 has
    // a price and level 10 yields 0.
    if (!row || !LevelRow(level + 1)) return 0;
    // The price stands in the row of the present level, while UpgradeHint reads the gains from the
    // row of the next.
    return type == TYPE_ORGACTIVITY_CAMP            ? row->CampUpgradeMoney
           : type == TYPE_ORGACTIVITY_BRINDELGUARD  ? row->BrindelguardUpgradeMoney
           : type == TYPE_ORGACTIVITY_BRINDELBATTLE ? row->BrindelbattleUpgradeMoney
                                                    : 0;
}

// And what it brings.
QString UpgradeHint(quint32 type, quint32 level) {
    // An empty hint makes UpdateUI leave the row's hint alone.
    if (level == 0 || type == TYPE_ORGACTIVITY_AnimalSeal) return {}; // 0: not known yet
    const auto next = LevelRow(level + 1);
    if (!next) return STRING_TreeTop;
    if (type == TYPE_ORGACTIVITY_CAMP)
        return FORMAT_NextCamp.Arg(level + 1, next->OrgMaxNumber, next->GetMoreSiv, next->GetMoreExp);
    return FORMAT_NextBuilding.Arg(level + 1, type == TYPE_ORGACTIVITY_BRINDELGUARD
                                                  ? next->BrindelguardUpgradeAddition
                                                  : next->BrindelbattleUpgradeAddition);
}
} // namespace

void TCompOrgCamp::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    for (const quint32 type : TYPES) {
        // Taken before the row is added, so the size is the new row's index: 0 for the first.
        // After emplaceBack the same index is size - 1, as used for row.Clip.
        const Skin part = skin.In(u"MC_Activity"_s, int(FRows.size()));
        TRow& row = FRows.emplaceBack();
        row.Type = type;
        row.Clip = skin.Clip(u"MC_Activity%1"_s.arg(FRows.size() - 1));
        part.Text(u"TF_Name"_s)->SetText(STRING_Activities[type]);
        part.Text(u"TF_Level"_s, row.Level);
        part.Text(u"TF_State"_s, row.State);
        part.Text(u"TF_Cost"_s, row.Cost);
        part.Button<&TCompOrgCamp::ButtonOkOnClick>(u"Btn_Ok"_s, row.Ok);
        part.Button<&TCompOrgCamp::ButtonUpgradeOnClick>(u"Btn_Upgrade"_s, row.Upgrade);
    }
}

void TCompOrgCamp::UpdateUI() {
    for (TRow& row : FRows) {
        const quint32 level = Guild().GetOrgActivityLevelByType(row.Type), cost = UpgradeCost(row.Type, level);
        row.Level->SetText(level > 0 ? FORMAT_ShortLevel.Arg(level) : QString());
        // The status serves as an index, so it has to stay within STRING_ButtonStateVect. The camp
        // itself has no state to show.
        row.State->SetText(
            row.Type == TYPE_ORGACTIVITY_CAMP
                ? QString()
                : QString(STRING_COMMON::STRING_ButtonStateVect[Guild().GetOrgActivityStatusByType(row.Type)]));
        row.Cost->SetText(cost > 0 ? FORMAT_Cost.Arg(cost) : QString());
        if (const QString hint = UpgradeHint(row.Type, level); !hint.isEmpty()) OnHint(row.Clip.Get(), hint);
        // A cost of 0 means that there is nothing to buy, so the button goes too, even for the
        // leader.
        row.Upgrade->SetVisible(cost > 0 && Guild().OrgPower == DUTY_Leader);
        // OrgMoney is signed, so it is tested before the cast: -1 would turn into 4294967295 and
        // seem enough for any price.
        row.Upgrade.SetEnabled(Guild().OrgMoney >= 0 && quint32(Guild().OrgMoney) >= cost);
    }
}

// Only for events from the Ok and Upgrade buttons of FRows, as the row found is used straight
// away. The cast gives a pointer of the type that the comparison with the buttons needs.
quint32 TCompOrgCamp::TypeOf(const Event& event) const {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    return std::ranges::find_if(FRows,
                                [=](const TRow& row) { return row.Ok.Get() == button || row.Upgrade.Get() == button; })
        ->Type;
}

void TCompOrgCamp::ButtonOkOnClick(const Event& event) {
    const quint32 type = TypeOf(event);
    // The status is read at the click, so ClickOk gets the current one even if the row was drawn
    // earlier.
    ClickOk(type, Guild().GetOrgActivityStatusByType(type));
}

void TCompOrgCamp::ButtonUpgradeOnClick(const Event& event) {
    // Nothing changes here yet; the new level shows once Guild() has it and UpdateUI runs.
    SNetworkCore->PacketSendOnce(PACKETID_CS_Organization_UpGradeReq, TypeOf(event));
}
