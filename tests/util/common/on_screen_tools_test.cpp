// The tools that look at or change what is on the screen, played in memory.
#include "engine/on_screen.h"
#include "engine/widgets/image.h"
#include "util/common/scene_tools.h"
#include "util/common/string_ext_files.h"
#include "util/common/tools.h"

namespace Vellmoor {
namespace {

using engine::Image;

class ScreenToolsTest : public engine::OnScreen {
  protected:
    // The picture is smaller than the screen, which leaves the corner at {5, 5} free for the
    // pointer test.
    ScreenToolsTest() {
        Show(R"(<Node at="fill"><Image name="seal" width="200" height="200" color="#C23B22"/></Node>)");
    }

    // Runs the capture to its end and returns what the callback reported. The callback writes to a
    // local variable, so the routine has to finish within the time passed below; an empty result
    // means that it was not called.
    std::string PictureOf(const std::string& path) {
        std::string heard;
        engine::StartRoutine(WebTools::CaptureScreenshot(path, [&](bool isSaved, const std::string& text) {
            heard = (isSaved ? "saved " : "failed ") + text;
        }));
        Pass(0.1f);
        return heard;
    }
};

TEST_F(ScreenToolsTest, ThePointerIsOverAWidgetOrNot) {
    player.PointTo(engine::Player::MiddleOf(The<Image>("seal")));
    EXPECT_TRUE(KTEngineTools::IsPointerOverUIObject());
    player.PointTo({5, 5});
    EXPECT_FALSE(KTEngineTools::IsPointerOverUIObject());
}

TEST_F(ScreenToolsTest, AlphaChangesAlone) {
    auto& seal = The<Image>("seal");
    auto color = seal.GetColor();
    DunFramework::Tools::SetAlpha(seal, 0.5f);
    EXPECT_EQ(seal.GetColor(), color.WithAlpha(0.5f));
}

TEST_F(ScreenToolsTest, APictureIsSavedOrItsFailureTold) {
    auto path = engine::DataFolder() + "/picture.png";
    EXPECT_EQ(PictureOf(path), "saved " + path);
    // A PNG file begins with the byte 0x89 followed by these three letters.
    EXPECT_TRUE(StringExt::ReadAllBytes(path).starts_with("\x89PNG"));
    // A failure reports a fixed message instead of the path.
    EXPECT_EQ(PictureOf("/nowhere/picture.png"), "failed 截屏出错！");
}

struct Fan {
    FIELD(Text, name);
};

TEST_F(ScreenToolsTest, RecordsAreReadFromAssets) {
    files["Assets/fan.xml"] = "<Fan><name>折扇</name></Fan>";
    EXPECT_EQ(DunFramework::Tools::LoadObjectFromUrl<Fan>("Assets/fan.xml")->name, "折扇");
    EXPECT_FALSE(DunFramework::Tools::LoadObjectFromUrl<Fan>("Assets/none.xml"));
    // Counted over both loads, of which only the second returned no record.
    EXPECT_EQ(errors.size(), 2u);
}

}  // namespace
}  // namespace Vellmoor
