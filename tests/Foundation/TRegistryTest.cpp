/*
 * Checks the lookups that turn an identifier or an object into a routine or a class. Routines are
 * searched in the order they were registered, and the first range that covers the identifier wins;
 * classes match by their exact type.
 */
#include "Foundation/Registries/TRegistryClass.h"
#include "Foundation/Registries/TRegistryRoutine.h"

#include <gtest/gtest.h>

namespace {
struct TShape : Object {};
struct TSquare : TShape {};
struct TNamed : Object {
    // Needs an argument, so Make(), which passes none, has to throw for this class.
    void Construct(int) {}
};

TEST(TRegistry, TheFirstRoutineThatCoversAnIdentifierWins) {
    TRegistryRoutineRange<int()> routines;
    routines.Register(10, [] { return 1; });
    routines.RegisterRange(10, 20, [] { return 2; });
    // A range whose end lies before its start covers nothing, so 35 finds no routine.
    routines.RegisterRange(40, 30, [] { return 3; });
    // The largest quint32 must work as both ends of a range, where an end plus one would wrap
    // round to 0.
    routines.RegisterRange(0xFFFFFFFF, 0xFFFFFFFF, [] { return 4; });
    const std::pair<quint32, int> cases[] = {{9, 0}, {10, 1}, {11, 2}, {20, 2}, {21, 0}, {35, 0}, {0xFFFFFFFF, 4}};
    for (const auto& [identifier, expected] : cases) {
        const auto& routine = routines.GetRoutineByIndentifier(identifier);
        EXPECT_EQ(routine ? routine() : 0, expected) << identifier;
    }
    EXPECT_EQ(routines.GetRoutineByIndex(1)(), 2);
    EXPECT_FALSE(routines.GetRoutineByIndex(4));
}

TEST(TRegistry, ClassesAreFoundExactly) {
    TRegistryClassAutomatic automatic;
    EXPECT_EQ(automatic.Register(TClass::Of<TNamed>()), 0);
    EXPECT_EQ(automatic.Register(TClass::Of<TShape>()), 1);
    EXPECT_EQ(automatic.Register(TClass::Of<TNamed>()), 0);
    EXPECT_EQ(automatic.GetIndexByInstance(*Create<TShape>()), 1);
    // TSquare derives from TShape but was never registered itself, hence -1.
    EXPECT_EQ(automatic.GetIndexByInstance(*Create<TSquare>()), -1);

    TRegistryClassManual manual;
    EXPECT_TRUE(manual.Register(0, TClass::Of<TShape>()));
    // Neither a second identifier for a class nor a second class for an identifier is accepted,
    // and the first entry stays.
    EXPECT_FALSE(manual.Register(5, TClass::Of<TShape>()));
    EXPECT_FALSE(manual.Register(0, TClass::Of<TSquare>()));
    EXPECT_TRUE(manual.Register(9, TClass::Of<TSquare>()));
    EXPECT_EQ(manual.GetIdentifierByInstance(*Create<TSquare>()), 9u);
    // A class that isn't registered gives 0 too, which here is also the identifier of TShape.
    EXPECT_EQ(manual.GetIdentifierByClass(TClass::Of<TNamed>()), 0u);
    EXPECT_FALSE(manual.GetClassByIdentifier(5));
    EXPECT_TRUE(dynamic_cast<TSquare*>(manual.GetClassByIdentifier(9).Make().Get()));
    EXPECT_THROW(TClass::Of<TNamed>().Make(), Failure);
}
} // namespace
