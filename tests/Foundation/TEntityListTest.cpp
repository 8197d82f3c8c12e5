/*
 * Checks that a list calls its owner only when it turns from empty to filled or back, and that
 * deleting keeps the other entities findable.
 */
#include "Foundation/Common/TEntityList.h"

#include <gmock/gmock.h>

namespace {
using testing::ElementsAre;

TEST(TEntityList, TellsItsOwnerWhenItTurnsEmptyOrNot) {
    TEntityListOf<TEntity> list;
    QList<bool> told;
    list.Dono = [&](bool notEmpty) {
        EXPECT_EQ(list.Tamanho() != 0, notEmpty);
        told += notEmpty;
    };
    list.Clear();
    for (const quint32 identifier : {7, 8, 7}) list.Add(Create<TEntity>(identifier));
    EXPECT_THAT(told, ElementsAre(true));

    const Ref<TEntity> last = list.GetEntityByIndex(2).Get();
    // Takes only the first of the two with identifier 7, so the last one moves from index 2 to 1.
    // An unknown identifier changes nothing.
    list.DeleteByIdentifier(7);
    list.DeleteByIdentifier(99);
    EXPECT_EQ(list.GetEntityByIdentifier(7), last);
    EXPECT_EQ(list.IndexOf(last), 1);
    EXPECT_FALSE(list.Delete(2));
    EXPECT_FALSE(list.Delete(-1));
    EXPECT_EQ(list.Tamanho(), 2);
    EXPECT_EQ(list.Delete(1), last);
    EXPECT_EQ(list.IndexOf(last), -1);
    EXPECT_FALSE(list.GetEntityByIdentifier(7));
    list.Clear();
    EXPECT_THAT(told, ElementsAre(true, false));
}
} // namespace
