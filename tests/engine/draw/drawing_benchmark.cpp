// What a frame costs in software at the reference size, where a game of 60 frames a second has 16 ms for
// each.
#include <benchmark/benchmark.h>

#include "engine/pictures/sprite.h"
#include "engine/screen/screen.h"
#include "engine/text/text_block.h"

namespace Vellmoor::engine {
namespace {

constexpr int width = 1080, height = 1920;
constexpr Color ink{0.17f, 0.15f, 0.13f, 1};

// Built once and kept, so that putting the string together isn't measured with each frame.
const std::string& Story() {
    static const std::string story = [] {
        std::string text;
        for (int i = 0; i < 20; ++i)
            text +=
                "山门初立，弟子三人，粮草可支两月。「师父，」大弟子低声道，「山下的镖局昨夜又送来一封信。」";
        return text;
    }();
    return story;
}

// Three frames are drawn before the clock runs, so that work done only for the first ones, such as
// painting a picture at its size, stays out of the result. Show belongs to the measured part, as
// strokes may wait until then to be painted.
template <class Draw>
void Measure(benchmark::State& state, Draw draw) {
    auto screen = OpenPicture(width, height);
    for (int i = 0; i < 3; ++i) {
        draw(screen->GetPainter(), i);
        screen->Show();
    }
    // Goes on where the first three frames ended, so no number comes twice and each frame of new
    // text really is new.
    int frame = 3;
    for (auto _ : state) {
        draw(screen->GetPainter(), frame++);
        screen->Show();
    }
}

void FullPageOfText(benchmark::State& state) {
    // Laid out before the measurement; only drawing the finished block counts here.
    TextBlock page(Story(), {.size = 36, .color = ink}, {width, height}, 1);
    Measure(state, [&](Painter& painter, int) { page.Draw(painter, {}, {}); });
}
BENCHMARK(FullPageOfText)->Unit(benchmark::kMillisecond);

void FullPageOfNewText(benchmark::State& state) {
    Measure(state, [&](Painter& painter, int frame) {
        // The number in front makes the text differ in each frame, so nothing kept for an earlier
        // text fits all of it. Laying it out is part of the measured time.
        TextBlock page(std::to_string(frame) + Story(), {.size = 36, .color = ink}, {width, height}, 1);
        page.Draw(painter, {}, {});
    });
}
BENCHMARK(FullPageOfNewText)->Unit(benchmark::kMillisecond);

void HundredTintedIcons(benchmark::State& state) {
    std::vector<SpriteRef> icons;
    for (auto name :
         {"sword", "fist", "scroll", "gong", "coins", "tea", "mountain", "horse", "herb", "book"}) {
        icons.push_back(LoadSprite("Assets/art/icons/" + std::string(name) + ".svg"));
    }
    Measure(state, [&](Painter& painter, int) {
        for (int i = 0; i < 100; ++i) {
            // Eight columns end at 7 * 132 + 128 = 1052 and thirteen rows at 12 * 140 + 128 =
            // 1808, so all hundred icons lie within the screen.
            PixelArea place{i % 8 * 132.f, i / 8 * 140.f, 128, 128};
            icons[i % icons.size()]->Draw(painter, place, {.tint = ink});
        }
    });
}
BENCHMARK(HundredTintedIcons)->Unit(benchmark::kMillisecond);

void PaperAndPanel(benchmark::State& state) {
    auto paper = LoadSprite("Assets/art/theme/theme.sheet#paper");
    auto panel = LoadSprite("Assets/art/theme/theme.sheet#panel");
    Measure(state, [&](Painter& painter, int) {
        paper->Draw(painter, {0, 0, width, height}, {});
        panel->Draw(painter, {20, 20, width - 40, height - 40}, {});
    });
}
BENCHMARK(PaperAndPanel)->Unit(benchmark::kMillisecond);

// Every row has an icon, a name, a line of text and a button; the list moves by half a row with each frame.
void ScrollingList(benchmark::State& state) {
    auto paper = LoadSprite("Assets/art/theme/theme.sheet#paper");
    auto field = LoadSprite("Assets/art/theme/theme.sheet#field");
    auto button = LoadSprite("Assets/art/theme/theme.sheet#button");
    auto icon = LoadSprite("Assets/art/icons/sword.svg");
    Measure(state, [&](Painter& painter, int frame) {
        paper->Draw(painter, {0, 0, width, height}, {});
        float scrolled = frame * 60.f;
        // Starts with the row that is cut by the upper edge. In frame 3 the list has moved by 180,
        // so row 1 comes first, at y = -60, and row 17 last; in frame 4 the rows 2 to 17 fit
        // exactly.
        for (int row = static_cast<int>(scrolled / 120); row * 120 < scrolled + height; ++row) {
            float y = row * 120 - scrolled;
            field->Draw(painter, {20, y + 4, width - 40, 112}, {});
            icon->Draw(painter, {40, y + 20, 80, 80}, {.tint = ink});
            // Keeps the number to three digits, so the texts stay about as long however far the
            // list has moved.
            auto number = std::to_string(row % 1000);
            TextBlock("弟子" + number, {.size = 40, .color = ink, .bold = true}, {400, 50}, 1)
                .Draw(painter, {140, y + 10}, {});
            TextBlock("入门" + number + "日，剑法初成。", {.size = 30, .color = ink}, {500, 40}, 1)
                .Draw(painter, {140, y + 62}, {});
            button->Draw(painter, {820, y + 20, 220, 80}, {});
            TextBlock("传授", {.size = 34}, {220, 80}, 1).Draw(painter, {890, y + 36}, {});
        }
    });
}
BENCHMARK(ScrollingList)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Vellmoor::engine

BENCHMARK_MAIN();
