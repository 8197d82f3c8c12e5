#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Errors.h"

using namespace CONST_SHORTCUTS;

namespace {
int Capacity(quint32 bar) {
    switch (bar) {
    case POSITION_Function:
        return FUNCTIONS_TYPE.Count();
    case POSITION_Activity:
        return ACTIVITYS_TYPE.Count();
    case POSITION_Constantly:
        return CONSTANTLY_TYPE.Count();
    case POSITION_Map:
        return MAP_TYPE.Count();
    default:
        return 1;
    }
}
constexpr quint32 TYPE_Activity_None = 45;

// What each plate shows: + for a button that shows, - for one that doesn't, . for one that stays as it was, 2 for one
// that is there but inactive. The buttons of the function and the map bar stand in the order of their types.
constexpr struct {
    Text Class;
    char Avatar, Activity, Special, QuestGuide, Constantly;
    const char *Function, *Map;
} Plates[] = {
    {u"TProcessorMainScene", '+', '+', '+', '+', '+', "+++++++++++-", "+--"},
    {u"TProcessorWorldMap", '-', '-', '-', '+', '-', "------------", "---"},
    {u"TProcessorBattleScene", '+', '-', '-', '+', '-', "++++++++++--", "-+-"},
    {u"TProcessorCityDefend", '-', '-', '-', '-', '-', "++++++++++--", "-++"},
    {u"TProcessorTraitorAttack", '-', '-', '-', '-', '-', "++++++++++--", "-++"},
    {u"TProcessorOrganizationalWar", '-', '-', '-', '-', '-', "++++++++++--", "-+-"},
    {u"TProcessorFightPet", '-', '-', '-', '-', '2', "++++++++-.--", "-++"},
    {u"TProcessorFightPetCopy", '-', '-', '-', '-', '2', "++++++++----", "-++"},
    {u"TProcessorTavern", '-', '-', '-', '-', '-', "+-+--------+", "---"},
    {u"TProcessorSevenKing", '-', '-', '-', '-', '-', "+-+-+-+----+", "---"},
    {u"TProcessorPalace", '-', '-', '-', '-', '-', "+-+--++----+", "---"},
    {u"TProcessorCrossServerWar", '-', '-', '-', '-', '-', "+-+--++----+", "---"},
    {u"TProcessorDizozHero", '-', '-', '-', '-', '-', "-----------+", "---"},
    {u"TProcessorArena", '-', '-', '-', '-', '-', "------------", "---"},
    {u"TProcessorGlobalBattle", '-', '-', '-', '-', '-', "------------", "---"},
    {u"TProcessorGroupBattleRoomUI", '-', '-', '-', '-', '-', "------------", "---"},
    {u"TProcessorPlateTopTeamRoomUI", '-', '-', '-', '-', '-', "------------", "---"},
};
quint32 ModeOf(char wish) {
    return wish == '+'   ? TLobbyShortcutModes::SHORTCUTMODE_Show
           : wish == '2' ? TLobbyShortcutModes::SHORTCUTMODE_Inactive
                         : TLobbyShortcutModes::SHORTCUTMODE_Hidden;
}
} // namespace

TLobbyShortcutModes::TLobbyShortcutModes(quint32 bar) : Bar(bar), FShortcutModes(Capacity(bar), SHORTCUTMODE_Hidden) {}

qint32 TLobbyShortcutModes::Checked(qint32 index) const {
    if (index < 0 || index >= Count()) throw Failure(u"Bar %1 has no button %2"_s.arg(Bar).arg(index));
    return index;
}

void TLobbyShortcutModes::SetupFor(const QString& plateClass) {
    const auto* plate = std::ranges::find(Plates, plateClass, [](const auto& each) { return QString(each.Class); });
    if (plate == std::end(Plates)) return ShortcutModesReset(SHORTCUTMODE_Hidden);
    const auto each = [this](const char* wishes) {
        for (qint32 type = 0; type < Count(); ++type)
            if (wishes[type] != '.') FShortcutModes[type] = ModeOf(wishes[type]);
    };
    switch (Bar) {
    case POSITION_Function:
        return each(plate->Function);
    case POSITION_Map:
        return each(plate->Map);
    case POSITION_Activity:
        return plate->Activity == '+' ? SetAllShortcutShow() : SetAllShortcutHide();
    case POSITION_Avatar:
        return ShortcutModesReset(ModeOf(plate->Avatar));
    case POSITION_Active_Special:
        return ShortcutModesReset(ModeOf(plate->Special));
    case POSITION_Constantly:
        return ShortcutModesReset(ModeOf(plate->Constantly));
    default:
        return ShortcutModesReset(ModeOf(plate->QuestGuide));
    }
}

void TLobbyShortcutModes::SetAllShortcutShow() {
    for (qint32 type = 0; type < Count(); ++type)
        if (type != TYPE_Activity_SubmitBug && type != TYPE_Activity_None) FShortcutModes[type] = SHORTCUTMODE_Show;
    Set(SHORTCUTMODE_Hidden, {TYPE_Activity_Magic, TYPE_Activity_NijiaStar});
    const bool unfolded = SLogicsCore->ButtonStatus().value(TYPE_Activity_More); // false while nobody has said so
    SetShortcutModeByIndex(TYPE_Activity_More, unfolded ? 0 : 1);
}

void TLobbyShortcutModes::SetAllShortcutHide() {
    for (qint32 type = 0; type < Count(); ++type)
        if (type != TYPE_Activity_SubmitBug && type != TYPE_Activity_None) FShortcutModes[type] = SHORTCUTMODE_Hidden;
}
