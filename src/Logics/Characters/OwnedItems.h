#pragma once

#include <QtGlobal>

quint32 OwnedItems(quint32 article); // how many of it the player has in all his bags
