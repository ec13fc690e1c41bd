/*
 * Loads sprites by key from a small set of assets held in memory and checks their size, pivot,
 * error messages and drawn pixels. A key names either a picture file or, after a '#', one frame of
 * a sheet. The red, green and blue areas of the test picture tell by colour which part of the
 * source reached a pixel. The last test drops these assets and reads the real package folder
 * instead.
 */
#include "engine/pictures/sprite.h"

#include "engine/painters/bitmap.h"
#include "engine/play.h"
#include "engine/screen/test_screen.h"

namespace Vellmoor::engine {
namespace {

class Bundle : public AssetSource {
  public:
    explicit Bundle(std::map<std::string, std::string> assets) : assets_(std::move(assets)) {}
    // Leaves bytes as they were when the key is unknown, so only the return value tells a missing
    // asset from an empty one.
    bool Read(std::string_view key, std::string& bytes) override {
        auto found = assets_.find(std::string(key));
        if (found != assets_.end()) bytes = found->second;
        return found != assets_.end();
    }

  private:
    std::map<std::string, std::string> assets_;
};

// Red corners of 10 units, green edges, a blue middle.
constexpr const char* frame = R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">
    <rect width="40" height="40" fill="#f00"/><path fill="#0f0" d="M10 0h20v40H10zM0 10h40v20H0z"/>
    <rect x="10" y="10" width="20" height="20" fill="#00f"/></svg>)";

class SpriteTest : public Play {
  protected:
    SpriteTest() {
        // Keys are whole paths, while a sheet names its pictures relative to its own folder:
        // frame.svg in all.sheet is Assets/a/frame.svg.
        SetAssetSource(std::make_unique<Bundle>(std::map<std::string, std::string>{
            {"Assets/a/frame.svg", frame},
            {"Assets/a/broken.png", "no picture"},
            {"Assets/a/all.sheet", R"(<sheet picture="frame.svg">
                <frame name="corner" area="0 0 10 10" size="50 50" pivot="0 50"/>
                <frame name="panel" file="frame.svg" borders="10 10 10 10"/>
                <frame name="veiled" file="frame.svg" over="veil.svg"/></sheet>)"},
            {"Assets/a/veil.svg", R"(<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20">
                <rect width="10" height="20"/></svg>)"},
            {"Assets/a/faulty.sheet",
             R"(<sheet picture="frame.svg"><frame name="x" area="1 2 three 4"/></sheet>)"},
        }));
    }
};

TEST_F(SpriteTest, IsFoundByItsKeyAndLoadedOnce) {
    auto frame = LoadSprite("Assets/a/frame.png");  // drawn as a vector picture
    ASSERT_TRUE(frame);
    // The sprite keeps the key it was asked for, although only frame.svg exists.
    EXPECT_EQ(frame->Key(), "Assets/a/frame.png");
    EXPECT_EQ(frame->Size(), (Vector2{40, 40}));
    // Without a pivot of its own, a sprite turns about its middle.
    EXPECT_EQ(frame->Pivot(), (Vector2{20, 20}));
    EXPECT_EQ(LoadSprite("Assets/a/frame.png"), frame);

    auto corner = LoadSprite("Assets/a/all.sheet#corner");
    ASSERT_TRUE(corner);
    // The size given in the sheet wins over the 10 by 10 area cut from the picture, and the pivot
    // is counted in that size.
    EXPECT_EQ(corner->Size(), (Vector2{50, 50}));
    EXPECT_EQ(corner->Pivot(), (Vector2{0, 50}));
    EXPECT_EQ(SpriteKeysOf("Assets/a/all.sheet"),
              (std::vector<std::string>{"Assets/a/all.sheet#corner", "Assets/a/all.sheet#panel",
                                        "Assets/a/all.sheet#veiled"}));
    EXPECT_TRUE(errors.empty());
}

TEST_F(SpriteTest, WhatLiesOverAFrameCoversAllOfIt) {
    auto veiled = LoadSprite("Assets/a/all.sheet#veiled");
    ASSERT_TRUE(veiled);
    Bitmap seen(*veiled->GetPicture(), 40, 40, {0, 0, 40, 40});
    // The veil is 20 units wide with its left half black. Stretched to 40 it blackens x from 0 to
    // 20; unstretched, it would miss (15, 35).
    EXPECT_EQ(*seen.At(15, 35), 0xff000000) << "twice as large as its file";
    EXPECT_EQ(*seen.At(25, 20), 0xff0000ff);
}

TEST_F(SpriteTest, SaysWhatIsWrong) {
    for (const auto& [key, reason] : std::map<std::string, std::string>{
             {"Assets/a/none.svg", "there is no Assets/a/none.svg"},
             {"Assets/a/all.sheet#none", "there is no frame none"},
             {"Assets/a/faulty.sheet#x", "area=\"1 2 three 4\""},
             {"Assets/a/broken.png", "Assets/a/broken.png"},
         }) {
        // Each key must add exactly one error, so those of the key before it are dropped first.
        errors.clear();
        EXPECT_FALSE(LoadSprite(key));
        // An ASSERT, because the next line reads errors[0].
        ASSERT_EQ(errors.size(), 1u);
        EXPECT_NE(errors[0].find(reason), std::string::npos) << errors[0];
    }
}

TEST_F(SpriteTest, AFrameKeepsItsBordersAtEverySizeAndScale) {
    auto panel = LoadSprite("Assets/a/all.sheet#panel");
    for (float scale : {0.5f, 1.f, 1.5f}) {
        TestScreen screen(300, 300);
        // The borders grow with the scale but not with the target: 5, 10 and 15 pixels in the same
        // 200 by 120 area. The samples lie one or two pixels to either side of these edges.
        int border = static_cast<int>(10 * scale);
        panel->Draw(screen.painter(), {0, 0, 200, 120}, {.scale = scale});
        EXPECT_EQ(screen.At(border - 2, border - 2), "#FF0000") << scale;
        EXPECT_EQ(screen.At(200 - border + 1, 120 - border + 1), "#FF0000") << scale;
        EXPECT_EQ(screen.At(border + 1, border - 2), "#00FF00") << scale;
        EXPECT_EQ(screen.At(border - 2, 60), "#00FF00") << scale;
        EXPECT_EQ(screen.At(border + 1, border + 1), "#0000FF") << scale;
        EXPECT_EQ(screen.At(200, 60), "#000000") << scale;
    }
}

TEST_F(SpriteTest, ABarShowsOnlyItsFilledPart) {
    auto whole = LoadSprite("Assets/a/frame.svg");
    TestScreen screen(40, 40);
    // The first rectangle picks the right half of the sprite in fractions, the second says where
    // it goes. Were the whole sprite squeezed in there, (21, 20) would show the green edge instead
    // of the blue middle.
    whole->DrawPart(screen.painter(), {0.5f, 0, 0.5f, 1}, {20, 0, 20, 40}, {});
    EXPECT_EQ(screen.At(19, 20), "#000000");
    EXPECT_EQ(screen.At(21, 20), "#0000FF");
    EXPECT_EQ(screen.At(35, 5), "#FF0000");
}

TEST_F(SpriteTest, ThePackageFolderHoldsTheThemeAndNothingAboveIt) {
    // Without a source of the test's own, keys are looked up in the package folder.
    SetAssetSource(nullptr);
    for (const auto& key : SpriteKeysOf("Assets/art/theme/theme.sheet")) EXPECT_TRUE(LoadSprite(key)) << key;
    std::string bytes;
    // Neither a key that climbs out with ".." nor one outside Assets/ may be read.
    EXPECT_FALSE(Assets().Read("Assets/../CMakeLists.txt", bytes));
    EXPECT_FALSE(Assets().Read("CREDITS.md", bytes));
}

}  // namespace
}  // namespace Vellmoor::engine
