// A test that plays on a screen in memory: with layouts written in the test itself, real pointer events, and
// a clock that only the test moves.
#pragma once

#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "engine/engine.h"
#include "engine/layout/layouts.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "engine/player.h"

namespace Vellmoor::engine {

class OnScreen : public testing::Test {
  protected:
    OnScreen() { SetAssetSource(std::make_unique<Written>(files)); }
    ~OnScreen() override {
        // To look at what the tests saw last: VELLMOOR_PICTURES=/tmp/pictures build/check/engine_test
        if (const char* folder = std::getenv("VELLMOOR_PICTURES")) {
            std::string test = testing::UnitTest::GetInstance()->current_test_info()->name();
            engine_->GetScreen().SavePicture(folder + ("/" + test) + ".png");
        }
        engine_.reset();
        listener_.reset();
        ClearProcessWide();
    }

    // Shows a layout that stands in the test.
    Handle<Node> Show(std::string layout) {
        files["Assets/test.xml"] = std::move(layout);
        ForgetLayouts();
        root = LoadLayout("Assets/test.xml");
        return root;
    }
    // The control of that name in what Show() showed.
    template <class Class>
    Class& The(std::string_view name) {
        auto node = root->Name() == name ? root : root->Find(name);
        if (!node || !node->Get<Class>()) throw Error("the layout has no such " + std::string(name));
        return *node->Get<Class>();
    }
    void Pass(float seconds) { engine_->Pass(seconds); }
    Engine& GetEngine() { return *engine_; }

    std::map<std::string, std::string> files;  // in front of those of the package
    std::vector<std::string> errors;           // what went wrong since the test began
    Handle<Node> root;

  private:
    struct Written : AssetSource {
        explicit Written(std::map<std::string, std::string>& files) : files(files) {}
        bool Read(std::string_view key, std::string& bytes) override {
            auto found = files.find(std::string(key));
            auto text = found != files.end()
                            ? std::optional(found->second)
                            : ReadFile(PackageFolder() + std::string(key.substr(key.find('/'))));
            bytes = text.value_or("");
            return text.has_value();
        }
        std::map<std::string, std::string>& files;
    };

    std::unique_ptr<LogListener> listener_ = std::make_unique<LogListener>([this](const LogLine& line) {
        if (line.level >= LogLevel::Error) errors.push_back(line.message);
    });
    std::unique_ptr<Engine> engine_ = std::make_unique<Engine>(Engine::Options{.inMemory = true});

  protected:
    Player player{*engine_};
};

}  // namespace Vellmoor::engine
