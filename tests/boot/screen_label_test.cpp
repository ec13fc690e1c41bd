/*
 * Shows texts on the one shared ScreenLabel, lets simulated time pass and compares when the text
 * node was active. The signs from Watch read as a timeline, the first being the state right after
 * Show. Since the label is shared, each Show takes over from the one before it.
 */
#include "boot/screen_label.h"

#include "engine/on_screen.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/label.h"

namespace Vellmoor {
namespace {

constexpr engine::Color red{1, 0, 0, 1};

class OnTheScreen : public engine::OnScreen {
  protected:
    // One sign for each half second: whether the text is there.
    std::string Watch(int halfSeconds) {
        std::string seen;
        for (int i = 0; i < halfSeconds; ++i) {
            // Looks before time passes; the other way round, the first half second would go
            // unseen.
            seen += IsShown() ? '#' : '.';
            Pass(0.5f);
        }
        return seen;
    }
    static bool IsShown() { return ScreenLabel::Instance().GetNode().Find("text")->IsActive(); }
};

TEST_F(OnTheScreen, ATextStaysBlinksOrGoes) {
    auto& label = ScreenLabel::Instance();
    EXPECT_FALSE(IsShown());
    label.Show("内部测试|禁用热更", red);
    EXPECT_EQ(Watch(4), "####");
    label.Show("", red);
    EXPECT_FALSE(IsShown());

    label.Show("甲", red, 2, 0, 1, 1);
    EXPECT_EQ(Watch(8), "##..##..");
    // Half a second of waiting, one second shown, then gone: ".##.".
    label.Show("乙", red, 1, 0.5f, 1, 0);
    EXPECT_EQ(Watch(4), ".##.");
    label.Show("丙", red, 1.f);
    label.Show("丁", red);
    EXPECT_EQ(Watch(4), "####") << "the older call no longer hides it";
    EXPECT_EQ(label.Message(), "丁");
}

}  // namespace
}  // namespace Vellmoor
