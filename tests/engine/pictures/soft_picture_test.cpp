/*
 * Softens a picture of two coloured halves and checks that they blend at the seam while the outer
 * rim keeps its full colour and opacity.
 */
#include "engine/painters/bitmap.h"
#include "engine/pictures/pictures.h"
#include "engine/play.h"

namespace Vellmoor::engine {
namespace {

class SoftPictureTest : public Play {};

TEST_F(SoftPictureTest, ColoursRunIntoEachOtherOnlyWhereTheyMeet) {
    auto halves = ReadPicture(R"(<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100">
        <rect width="50" height="100" fill="#f00"/><rect x="50" width="50" height="100" fill="#00f"/></svg>)");
    Bitmap seen(*Soften(halves, 10), 100, 100, {0, 0, 100, 100});
    EXPECT_EQ(*seen.At(2, 50), 0xffff0000) << "nothing fades at the rim";
    EXPECT_EQ(*seen.At(98, 98), 0xff0000ff);
    uint32_t between = *seen.At(50, 50);
    // Pixels are alpha, red, green, blue from the top byte down; both colours must keep over a
    // quarter.
    EXPECT_GT(between >> 16 & 0xff, 0x40u);
    EXPECT_GT(between & 0xff, 0x40u);
}

}  // namespace
}  // namespace Vellmoor::engine
