/*
 * Holds a mode for each button of one bar and fills the modes from a table of plates. The
 * constructor fixes the number of modes by the bar, and SetupFor finds the plate by its class
 * name. The function and the map bar then take their modes from bit masks, the activity bar
 * follows rules of its own, and the other bars get one mode throughout. Access by index goes
 * through Checked, which throws outside the bar.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Errors.h"

using namespace CONST_SHORTCUTS;

namespace {
int Capacity(quint32 bar) {
    // The types serve as indexes, so the size is that of the bar's type list. A bar that shows or
    // hides as a whole needs just one mode, at index 0.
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
// Both SetAll methods step over this slot, so a plate that sets the activity bar leaves it as it
// was.
constexpr quint32 TYPE_Activity_None = 45;

// Buttons of one bar, by their types.
template <class... T> constexpr quint32 Buttons(T... types) { return (0u | ... | (1u << types)); }
// Bit n stands for type n, so types 0 and 3 make 9. A mask has 32 bits, and a type of 32 or more
// doesn't fit.
constexpr quint32 OWN =
    Buttons(TYPE_Function_Heros, TYPE_Function_Star, TYPE_Function_TacticalDeployment, TYPE_Function_Backpack,
            TYPE_Function_Treasure, TYPE_Function_SummonPet, TYPE_Function_Strengthen, TYPE_Function_Mail);
constexpr quint32 ON_THE_WAY = OWN | Buttons(TYPE_Function_TongLing, TYPE_Function_OrganiZation);
constexpr quint32 TO_FIGHT = Buttons(TYPE_Function_Heros, TYPE_Function_TacticalDeployment, TYPE_Function_Strengthen);
constexpr quint32 MAP = Buttons(TYPE_Map), HOME = Buttons(TYPE_ReturnHome), AUTO = Buttons(TYPE_AutoBattle);
constexpr quint32 BACK = Buttons(TYPE_Function_Return);

// What each plate shows: the buttons of the function and the map bar, and other bars as a whole.
constexpr struct {
    Text Class;
    quint32 Function = 0, Map = 0;
    bool QuestGuide = false, Avatar = false, Activity = false, Special = false;
    quint32 Constantly = TLobbyShortcutModes::SHORTCUTMODE_Hidden;
    quint32 Kept = 0; // of the function bar: these stay as they were
} Plates[] = {
    {.Class = u"TProcessorMainScene",
     .Function = ON_THE_WAY | Buttons(TYPE_Function_InheritPractice),
     .Map = MAP,
     .QuestGuide = true,
     .Avatar = true,
     .Activity = true,
     .Special = true,
     .Constantly = TLobbyShortcutModes::SHORTCUTMODE_Show},
    {.Class = u"TProcessorWorldMap", .QuestGuide = true},
    {.Class = u"TProcessorBattleScene", .Function = ON_THE_WAY, .Map = HOME, .QuestGuide = true, .Avatar = true},
    {.Class = u"TProcessorCityDefend", .Function = ON_THE_WAY, .Map = HOME | AUTO},
    {.Class = u"TProcessorTraitorAttack", .Function = ON_THE_WAY, .Map = HOME | AUTO},
    {.Class = u"TProcessorOrganizationalWar", .Function = ON_THE_WAY, .Map = HOME},
    {.Class = u"TProcessorFightPet",
     .Function = OWN,
     .Map = HOME | AUTO,
     .Constantly = TLobbyShortcutModes::SHORTCUTMODE_Inactive,
     .Kept = Buttons(TYPE_Function_OrganiZation)},
    {.Class = u"TProcessorFightPetCopy",
     .Function = OWN,
     .Map = HOME | AUTO,
     .Constantly = TLobbyShortcutModes::SHORTCUTMODE_Inactive},
    {.Class = u"TProcessorTavern", .Function = Buttons(TYPE_Function_Heros, TYPE_Function_TacticalDeployment) | BACK},
    {.Class = u"TProcessorSevenKing", .Function = TO_FIGHT | Buttons(TYPE_Function_Treasure) | BACK},
    {.Class = u"TProcessorPalace", .Function = TO_FIGHT | Buttons(TYPE_Function_SummonPet) | BACK},
    {.Class = u"TProcessorCrossServerWar", .Function = TO_FIGHT | Buttons(TYPE_Function_SummonPet) | BACK},
    {.Class = u"TProcessorDizozHero", .Function = BACK},
    {.Class = u"TProcessorArena"},
    {.Class = u"TProcessorGlobalBattle"},
    {.Class = u"TProcessorGroupBattleRoomUI"},
    {.Class = u"TProcessorPlateTopTeamRoomUI"},
};
} // namespace

TLobbyShortcutModes::TLobbyShortcutModes(quint32 bar) : Bar(bar), FShortcutModes(Capacity(bar), SHORTCUTMODE_Hidden) {}

qint32 TLobbyShortcutModes::Checked(qint32 index) const {
    // A bar with a single mode accepts index 0 alone.
    if (index < 0 || index >= Count()) throw Failure(u"Bar %1 has no button %2"_s.arg(Bar).arg(index));
    return index;
}

void TLobbyShortcutModes::SetupFor(const QString& plateClass) {
    const auto* plate = std::ranges::find(Plates, plateClass, [](const auto& each) { return QString(each.Class); });
    // An unlisted plate resets everything, even the slots that Kept or the SetAll methods would
    // spare.
    if (plate == std::end(Plates)) return ShortcutModesReset(SHORTCUTMODE_Hidden);
    // The bit is the mode itself, as Hidden is 0 and Show is 1. With buttons 9, type 3 gives 9 >>
    // 3 & 1 = 1 and type 1 gives 0. A type in kept isn't written at all. The shift needs every
    // type of the bar to be below 32.
    const auto show = [this](quint32 buttons, quint32 kept = 0) {
        for (qint32 type = 0; type < Count(); ++type)
            if (!(kept >> type & 1)) FShortcutModes[type] = buttons >> type & 1;
    };
    switch (Bar) {
    case POSITION_Function:
        return show(plate->Function, plate->Kept);
    case POSITION_Map:
        return show(plate->Map);
    case POSITION_Activity:
        return plate->Activity ? SetAllShortcutShow() : SetAllShortcutHide();
    case POSITION_Avatar:
        // The flag turns into 0 or 1, which are Hidden and Show; Constantly is a number because it
        // also knows Inactive.
        return ShortcutModesReset(plate->Avatar);
    case POSITION_Active_Special:
        return ShortcutModesReset(plate->Special);
    case POSITION_Constantly:
        return ShortcutModesReset(plate->Constantly);
    default:
        // The quest guide comes here, since BAR_QuestGuide is no position of its own.
        return ShortcutModesReset(plate->QuestGuide);
    }
}

void TLobbyShortcutModes::SetAllShortcutShow() {
    for (qint32 type = 0; type < Count(); ++type)
        if (type != TYPE_Activity_SubmitBug && type != TYPE_Activity_None) FShortcutModes[type] = SHORTCUTMODE_Show;
    // This has to follow the loop, which has just shown these two.
    Set(SHORTCUTMODE_Hidden, {TYPE_Activity_Magic, TYPE_Activity_NijiaStar});
    const bool unfolded = SLogicsCore->ButtonStatus().value(TYPE_Activity_More); // false while nobody has said so
    // The button shows while its status is false, and hides once it is true.
    SetShortcutModeByIndex(TYPE_Activity_More, unfolded ? 0 : 1);
}

void TLobbyShortcutModes::SetAllShortcutHide() {
    for (qint32 type = 0; type < Count(); ++type)
        if (type != TYPE_Activity_SubmitBug && type != TYPE_Activity_None) FShortcutModes[type] = SHORTCUTMODE_Hidden;
}
