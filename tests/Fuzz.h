#pragma once

#include "Platform/Errors.h"
#include "Platform/Random.h"

#include <gtest/gtest.h>

// Hands thousands of damaged copies of a valid file to its reader, which may take them or throw, but do nothing worse:
// the sanitizers watch. Other copies with every `--gtest_shuffle`, more with `--gtest_repeat`.
template <class F> void Fuzz(const QByteArray& valid, int copies, F&& read) {
    Random::Seed(quint32(testing::UnitTest::GetInstance()->random_seed()));
    for (int i = 0; i < copies; ++i) {
        QByteArray file = valid;
        for (int damage = Random::Below(4); damage >= 0; --damage) {
            const int place = Random::Below(int(file.size()));
            switch (Random::Below(4)) {
            case 0:
                file[place] = char(Random::Below(256));
                break;
            case 1: // a count or a length is often wrong by one, or huge
                file[place] = char(file[place] + (Random::Below(2) ? 1 : -1));
                break;
            case 2:
                file.replace(place, 4, Random::Below(2) ? "\xFF\xFF\xFF\xFF" : "\x7F\xFF\xFF\xFF");
                break;
            default:
                file.truncate(std::max(place, 1));
            }
        }
        try {
            read(file);
        } catch (const Failure&) {
        }
    }
}
