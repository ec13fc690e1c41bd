/*
 * Places words on a field so that they can be read, and checks that they neither cover each other
 * nor leave it. Words are put down one after the other, each against those already placed, so the
 * order in which they are given matters. The remaining tests ask for a single word and compare the
 * exact area: unmoved where there is room, moved by the shortest way where there isn't, and
 * unmoved again where there is no room at all.
 */
#include "ui/screens/battle/room_for_words.h"

#include <gtest/gtest.h>

#include <vector>

namespace Vellmoor {

using engine::Area;

class RoomForWords : public testing::Test {
  protected:
    static constexpr Area field{0, 0, 500, 800};

    // One after the other, each where the ones before left room.
    static std::vector<Area> PutAll(const std::vector<Area>& words) {
        std::vector<Area> placed;
        for (const auto& word : words) placed.push_back(FindRoom(word, placed, field));
        return placed;
    }
    static void ExpectReadable(const std::vector<Area>& words) {
        for (size_t i = 0; i < words.size(); ++i) {
            // The part inside the field equals the whole word only if nothing sticks out.
            EXPECT_EQ(words[i].Intersection(field), words[i]) << "number " << i << " leaves the field";
            for (size_t j = 0; j < i; ++j) {
                auto both = words[i].Intersection(words[j]);
                // Less than one unit of shared area is let through, so rounding at edges that
                // touch doesn't fail the test.
                EXPECT_LT(both.width * both.height, 1) << i << " covers " << j;
            }
        }
    }
};

TEST_F(RoomForWords, WhatRisesFromOnePlaceAtOnceCanAllBeRead) {
    ExpectReadable(PutAll(std::vector<Area>(12, {200, 300, 90, 40})));
}

TEST_F(RoomForWords, InACornerTheyMakeRoomWithoutLeavingTheField) {
    // The first word would reach 660 to the right and 880 down in a field of 500 by 800, and the
    // last begins at -60 and -20. They have to be pushed inside as well as apart.
    ExpectReadable(PutAll({{460, 790, 200, 90}, {470, 780, 90, 40}, {450, 770, 90, 40}, {-60, -20, 90, 40}}));
}

TEST_F(RoomForWords, WhoeverHasRoomStaysWhereHeIs) {
    Area word{100, 100, 90, 40};
    // The neighbours begin exactly where the word ends, at 190 to the right and at 140 below.
    // Touching is not covering, so the word stays.
    EXPECT_EQ(FindRoom(word, std::vector<Area>{{190, 100, 90, 40}, {100, 140, 90, 40}}, field), word);
}

TEST_F(RoomForWords, AmongManyTheNearestRoomCounts) {
    // The obstacle reaches from 90 to 210 across and from 110 to 150 down. Clearing it takes 30
    // upwards, 50 downwards, 100 to the left or 110 to the right, so the word moves up to 70.
    auto found = FindRoom({100, 100, 90, 40}, std::vector<Area>{{90, 110, 120, 40}}, field);
    EXPECT_EQ(found, (Area{100, 70, 90, 40}));
}

TEST_F(RoomForWords, AFullFieldLeavesItWhereItWantsToBe) {
    Area word{100, 100, 90, 40};
    EXPECT_EQ(FindRoom(word, std::vector<Area>{field}, field), word);
}

}  // namespace Vellmoor
