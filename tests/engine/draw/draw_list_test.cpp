// Which parts of a frame are painted again, and that nobody can tell.
#include "engine/draw/draw_list.h"

#include "engine/pictures/pictures.h"
#include "engine/screen/test_screen.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr Color red{1, 0, 0, 1};

// Only records the strokes, for a frame of 100 x 100; pixels change when Paint is called on the
// list.
DrawList Draw(const std::function<void(DrawList&)>& draw) {
    DrawList list({0, 0, 100, 100});
    draw(list);
    return list;
}

TEST(DrawList, TellsWhereAFrameLooksDifferent) {
    auto picture = ReadPicture(R"(<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10"/>)");
    auto frame = [&](float x, const Color& color, bool hasMore) {
        return Draw([&](DrawList& list) {
            list.FillArea({0, 0, 100, 100}, {});
            list.DrawPicture(picture, {0, 0, 10, 10}, {x, 10, 10, 10}, {});
            // Goes in before the last stroke, which moves from third to fourth place without
            // looking different. Only the inserted stroke may count as a difference.
            if (hasMore) list.FillArea({50, 0, 10, 10}, red);
            list.FillArea({50, 50, 10, 10}, color);
        });
    };
    auto before = frame(10, red, false);
    EXPECT_THAT(frame(10, red, false).DifferencesTo(before), IsEmpty());
    EXPECT_THAT(frame(10.2f, red, false).DifferencesTo(before), IsEmpty()) << "it is on the same pixels";
    // Each area is that of the stroke with a pixel added on every side: {30, 10, 10, 10} becomes
    // {29, 9, 12, 12}. The place left behind has to be painted as well as the new one.
    EXPECT_THAT(frame(30, red, false).DifferencesTo(before),
                ElementsAre(PixelArea{29, 9, 12, 12}, PixelArea{9, 9, 12, 12}));
    // The two places overlap, 9 to 21 and 14 to 26, and are joined into one from 9 to 26.
    EXPECT_THAT(frame(15, red, false).DifferencesTo(before), ElementsAre(PixelArea{9, 9, 17, 12}));
    EXPECT_THAT(frame(10, {}, false).DifferencesTo(before), ElementsAre(PixelArea{49, 49, 12, 12}));
    // The added pixel is cut off at the edge of the frame: of -1 to 11 only 0 to 11 remains.
    EXPECT_THAT(frame(10, red, true).DifferencesTo(before), ElementsAre(PixelArea{49, 0, 12, 11}));
    EXPECT_THAT(before.DifferencesTo(frame(10, red, true)), ElementsAre(PixelArea{49, 0, 12, 11}));
}

TEST(DrawList, ManyDifferencesStayAFewAreas) {
    auto frame = [](float shift) {
        return Draw([=](DrawList& list) {
            // Squares of 3 pixels stand 16 apart in 6 columns and 5 rows. Moved by 6, none touches
            // its old place, which makes 60 places for at most 8 areas.
            for (int i = 0; i < 30; ++i) list.FillArea({i % 6 * 16 + shift, i / 6 * 16 + shift, 3, 3}, red);
        });
    };
    auto areas = frame(6).DifferencesTo(frame(0));
    EXPECT_LE(areas.size(), 8u);
    for (int i = 0; i < 30; ++i) {
        PixelArea old{i % 6 * 16.f, i / 6 * 16.f, 3, 3};
        EXPECT_TRUE(std::any_of(areas.begin(), areas.end(),
                                [&](const auto& area) { return area.Intersection(old) == old; }));
    }
}

TEST(DrawList, PaintsNothingOutsideOfAnAreaAndOfItsClips) {
    auto list = Draw([](DrawList& list) {
        list.PushClip({20, 0, 60, 100});
        list.FillArea({0, 0, 100, 100}, red);
        list.PopClip();
        list.DrawPolyline({{0, 50}, {100, 50}}, 10, {});
        list.FillTriangle({0, 80}, {100, 80}, {0, 300}, {});
    });
    TestScreen screen(100, 100);
    screen.painter().Clear({0, 0, 1, 1});
    // Only x from 10 to 50 and y from 10 to 90 may change. At (12, 20), inside this area but left
    // of the clip, the blue turns black, so Paint also wipes what was there before.
    list.Paint(screen.painter(), {10, 10, 40, 80});
    EXPECT_EQ(screen.At(9, 50), "#0000FF");
    EXPECT_EQ(screen.At(50, 50), "#0000FF");
    EXPECT_EQ(screen.At(12, 20), "#000000");
    EXPECT_EQ(screen.At(25, 20), "#FF0000");
    EXPECT_EQ(screen.At(12, 50), "#FFFFFF");
    EXPECT_EQ(screen.At(12, 85), "#FFFFFF");
}

}  // namespace
}  // namespace Vellmoor::engine
