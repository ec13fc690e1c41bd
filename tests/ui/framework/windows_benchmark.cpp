// What the player waits for: a large window that opens for the first time and again, and a long list that is
// filled. Each must stay well below a frame of 16 ms.
#include <benchmark/benchmark.h>

#include "engine/engine.h"
#include "engine/layout/layouts.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/windows/window.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {
namespace {

struct Sword : ZRUIWidget {
    COMPONENT_FIELDS(Sword);
    FIELD(Handle<Label>, title);
    FIELD(Handle<Label>, price);
};

// Has been open before: shows every kind of control.
struct Gallery : ZRUIBase {
    COMPONENT_FIELDS(Gallery);
};

struct Large : ZRUIBase {
    COMPONENT_FIELDS(Large);
};

struct Long : ZRUIBase {
    COMPONENT_FIELDS(Long);
    FIELD(Handle<Node>, rows);
    FIELD(Handle<Node>, row);

    // Rows of an earlier call go first, so a repeated call replaces the list and it stays at 1000
    // rows instead of growing to 2000. A second call therefore pays for the removal as well as for
    // the building.
    void Fill() {
        DestroyAllWidget<Sword>();
        // Both texts carry the number, so row 7 reads 第7柄剑 and 7两, and no two rows share a title
        // or a price.
        for (int i = 0; i < 1000; ++i) {
            auto& one = AddWidget<Sword>(row, rows);
            one.title->SetText("第" + std::to_string(i) + "柄剑");
            one.price->SetText(std::to_string(i) + "两");
        }
    }
};

// 100 rows with three controls each.
std::string LargeLayout() {
    std::string layout = R"(<Large at="fill"><Page title="三百机关"><Grid columns="3" cell="310 50">)";
    // The number goes into the text of the toggle and of the button, so no row can borrow a
    // painted text from another one.
    for (int i = 0; i < 100; ++i) {
        std::string number = std::to_string(i);
        layout += "<Row><Toggle text='机关" + number +
                  "'/><Slider width='40'/><Button width='160' height='50' text='动" + number + "'/></Row>";
    }
    return layout + "</Grid></Page></Large>";
}

const char* longLayout = R"(
    <Long at="fill"><Page title="兵器谱">
        <List grow="1" gap="12"/>
        <Sword name="row" active="false" has="Row Image" sprite="$theme#field" padding="28 20" gap="20">
            <Image style="icon" sprite="$icons/sword.svg"/>
            <Label name="title" grow="1"/>
            <Label name="price" style="small"/>
        </Sword>
    </Page></Long>)";

// Answers for the two layouts that exist only in this program and takes everything else, such as
// the gallery's layout, from the package on disk.
struct Content : engine::AssetSource {
    bool Read(std::string_view key, std::string& bytes) override {
        // The comma operator stores the text first and then yields true, so a single return does
        // both.
        if (key == "Assets/Large.xml") return bytes = LargeLayout(), true;
        if (key == "Assets/Long.xml") return bytes = longLayout, true;
        // The first folder of the key is cut off but its slash stays:
        // Assets/layouts/samples/Gallery.xml becomes /layouts/samples/Gallery.xml behind the
        // package folder. A key must contain a slash, since substr throws when find has found
        // none.
        auto text = engine::ReadFile(engine::PackageFolder() + std::string(key.substr(key.find('/'))));
        // When the file can't be read, the caller gets empty bytes along with false, not what the
        // string held before.
        bytes = text.value_or("");
        return text.has_value();
    }
};

// Builds the engine at the first call and hands out the same one afterwards. The benchmarks share
// it, so what one of them leaves behind, such as a layout that has been read, is there for the
// next.
engine::Engine& TheEngine() {
    static engine::Engine engine({.inMemory = true});
    // A static is initialised once, after the one above it, so the windows are registered a single
    // time and with an engine already in place.
    static bool isReady = [] {
        engine::SetAssetSource(std::make_unique<Content>());
        AddWindow<Gallery>("Assets/layouts/samples/Gallery.xml");
        AddWindow<Large>("Assets/Large.xml");
        AddWindow<Long, Sword>("Assets/Long.xml");
        return true;
    }();
    (void)isReady;
    return engine;
}

// The layout is still to be read, and none of its texts has ever been painted.
void OpenForTheVeryFirstTime(benchmark::State& state) {
    // Called for its side effect: the windows must be registered before the manager is asked to
    // open one.
    TheEngine();
    auto& manager = ZRUIManager::Instance();
    // The gallery opens and closes ahead of the timed loop, so the first use of each kind of
    // control isn't charged to the large window.
    manager.OpenUI<Gallery>();
    TheEngine().Pass(0.1f);
    manager.CloseUI<Gallery>();
    TheEngine().Pass(0.1f);
    for (auto _ : state) {
        manager.OpenUI<Large>();
        TheEngine().Pass(0);
    }
    manager.DestroyAllUI();
}
// A single iteration, because a second one would find the layout read and the texts painted. For
// the same reason it is registered before the other benchmarks that use the large window: they run
// in this order within one process.
BENCHMARK(OpenForTheVeryFirstTime)->Unit(benchmark::kMillisecond)->Iterations(1);

void OpenAfterAChangeOfStatus(benchmark::State& state) {
    TheEngine();
    auto& manager = ZRUIManager::Instance();
    // Reads the layout ahead of the loop, which leaves the building of the window and its first
    // frame to be timed.
    engine::LayoutTemplate("Assets/Large.xml");
    for (auto _ : state) {
        manager.OpenUI<Large>();
        TheEngine().Pass(0);
        // Taking the window down and the frame after it stay off the clock. The window is
        // destroyed rather than closed, so the next iteration has to build it anew.
        state.PauseTiming();
        manager.DestroyAllUI();
        TheEngine().Pass(0);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenAfterAChangeOfStatus)->Unit(benchmark::kMillisecond);

void OpenAgain(benchmark::State& state) {
    TheEngine();
    auto& manager = ZRUIManager::Instance();
    for (auto _ : state) {
        manager.OpenUI<Large>();
        TheEngine().Pass(0);
        state.PauseTiming();
        // Closing keeps the window hidden with the manager, so the next iteration shows the same
        // one again instead of building it.
        manager.CloseUI<Large>();
        TheEngine().Pass(0);
        state.ResumeTiming();
    }
    manager.DestroyAllUI();
}
BENCHMARK(OpenAgain)->Unit(benchmark::kMillisecond);

void ReadTheLayout(benchmark::State& state) {
    TheEngine();
    for (auto _ : state) {
        engine::LayoutTemplate("Assets/Large.xml");
        state.PauseTiming();
        // Without this the next iteration would be handed the layout that was just read, and no
        // reading would be timed.
        engine::ForgetLayouts();
        TheEngine().Pass(0);
        state.ResumeTiming();
    }
}
BENCHMARK(ReadTheLayout)->Unit(benchmark::kMillisecond);

void FillAThousandNewRows(benchmark::State& state) {
    TheEngine();
    auto& manager = ZRUIManager::Instance();
    for (auto _ : state) {
        state.PauseTiming();
        // The old window goes together with its rows, so Fill finds nothing to remove and the time
        // is that of building alone.
        manager.DestroyAllUI();
        auto& window = manager.OpenUI<Long>();
        TheEngine().Pass(0);
        state.ResumeTiming();
        window.Fill();
        TheEngine().Pass(0);
    }
    manager.DestroyAllUI();
}
BENCHMARK(FillAThousandNewRows)->Unit(benchmark::kMillisecond);

void FillAThousandRowsAgain(benchmark::State& state) {
    TheEngine();
    auto& manager = ZRUIManager::Instance();
    auto& window = manager.OpenUI<Long>();
    // Fills the list once off the clock, so that the first timed call already has a thousand rows
    // to clear away, like those that follow.
    window.Fill();
    for (auto _ : state) {
        window.Fill();
        TheEngine().Pass(0);
    }
    manager.DestroyAllUI();
}
BENCHMARK(FillAThousandRowsAgain)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Vellmoor

BENCHMARK_MAIN();
