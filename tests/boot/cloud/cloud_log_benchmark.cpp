// What a line costs the game: to the log file, and to the log service while that is away.
#include <benchmark/benchmark.h>

#include <cstdlib>

#include "boot/kt_boot_app.h"
#include "engine/platform/files.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {
namespace {

// The benchmark library may call a benchmark function several times while it looks for a good
// number of rounds. The static makes the boot happen only at the first call.
void Boot() {
    static const bool isBooted = [] {
        engine::SetDataFolder("/dev/shm/vellmoor-log-benchmark");
        // The service is a local port where normally nobody listens, so posts fail. It has to be
        // set before the boot.
        setenv("VELLMOOR_LOG_SERVICE", "http://127.0.0.1:1", 1);
        setenv("VELLMOOR_LOG_KEY", "a:b", 1);
        engine::WriteFile(engine::DataFolder() + "/Jotwell/Jotwell.xml",
                          "<log layout=\"{time:HH:mm:ss.fff} {logger,-12} {message}\"><cloud name=\"cloud\"/>"
                          "<file name=\"file\" path=\"{log_path_ov}/a.log\"/>"
                          "<rule logger=\"ToFile\" levels=\"Info\" to=\"file\"/>"
                          "<rule logger=\"ToCloud\" levels=\"Info\" to=\"cloud\"/></log>");
        KTBootApp::IceBind();
        KTBootApp::ColdBind(nullptr);
        return true;
    }();
    benchmark::DoNotOptimize(isBooted);
}

void WriteLines(benchmark::State& state, const char* name) {
    Boot();
    // Booting and finding the logger stay outside the loop, so only the writing is timed.
    auto logger = KTLogManager::GetLogger(name);
    for (auto _ : state) logger->Info("{0}到了柳溪镇，花了{1}两。", {"王虎", 12});
}
BENCHMARK_CAPTURE(WriteLines, ToFile, "ToFile");
BENCHMARK_CAPTURE(WriteLines, ToCloudThatIsAway, "ToCloud");

}  // namespace
}  // namespace Vellmoor

BENCHMARK_MAIN();
