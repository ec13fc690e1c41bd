// The device's stored settings as saves use them. Saves are large: a thread of its own does all work with
// them, one piece after the other, over a connection of its own, so that neither the game nor other settings
// wait.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/loop/main_thread.h"
#include "engine/platform/log.h"
#include "engine/platform/settings.h"
#include "engine/platform/threads.h"

namespace Vellmoor {

class SaveDisk {
  public:
    // The answer comes on the main thread, and is empty when the work failed.
    template <class Result>
    void Do(std::function<Result(engine::StoredSettings& settings)> work,
            std::function<void(std::optional<Result> result)> answer) {
        thread_.Run([this, work = std::move(work), answer = std::move(answer)] {
            auto result = std::make_shared<std::optional<Result>>();
            engine::Guarded("the saves", [&] { TryWork(work, *result); });
            engine::RunOnMainThread([answer, result] { answer(std::move(*result)); });
        });
    }

    // All of these texts or none; they are on the disk when the answer is true.
    using Texts = std::vector<std::pair<std::string, std::string>>;
    void Write(Texts texts, std::function<void(bool isStored)> answer);
    // The same for work that does more.
    static void Store(engine::StoredSettings& settings, const Texts& texts);

  private:
    // A disk that refuses is nothing unexpected: whoever asked tells the player.
    template <class Result>
    void TryWork(const std::function<Result(engine::StoredSettings& settings)>& work,
                 std::optional<Result>& result) {
        try {
            result = work(Settings());
        } catch (const engine::SettingsError& error) {
            engine::LogError(error.what());
        }
    }

    engine::StoredSettings& Settings();

    std::optional<engine::StoredSettings> settings_;  // opened by the first piece of work
    engine::ThreadPool thread_{"saves", 1};
};

}  // namespace Vellmoor
