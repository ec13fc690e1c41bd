/*
 * Answers developers in plain text about memory and logs, and lets them read and set a fixed table
 * of switches. The table ties each name to the type and address of a setting, so that ReadText and
 * TextOf can deal with settings of different types in the same way. Nothing is cached: the values
 * are read from the settings whenever they are listed. A wrong name, a wrong value or a missing
 * log service raises an error instead of giving a line.
 */
#include "round/developers/diagnostics.h"

#include "base/field_text.h"
#include "boot/cloud/cloud_log_settings.h"
#include "boot/cloud/downloader.h"
#include "boot/frame_cost_tracer.h"
#include "boot/kt_shared_mb.h"
#include "boot/memory/kt_mem_free_utils.h"
#include "boot/memory/mem_tracers.h"
#include "boot/memory/phone_mem_utils.h"
#include "util/common/clocks.h"
#include "util/common/string_ext.h"
#include "util/tasks/kt_frame_cost_board.h"

namespace Vellmoor {

namespace {

// The place has lost its type, and only the field beside it tells how to read and write there. The
// two must therefore belong together.
struct Switch {
    std::string_view name;
    const FieldType& type;
    void* place;
};

// Takes type and address from the same T, so that they can't disagree. Make entries with this and
// not by hand.
template <class T>
Switch Of(std::string_view name, T& place) {
    return {name, FieldTypeOf<T>(), &place};
}

// Built at the first call and kept. It holds addresses, so a setting listed here has to live as
// long as the program, and writing through an entry changes the setting itself.
const std::vector<Switch>& AllSwitches() {
    static const std::vector<Switch> all{
        Of("KTSharedMBConfig.EnableRefreshSystemMem", KTSharedMBConfig::EnableRefreshSystemMem),
        Of("KTSharedMBConfig.RefreshAliLogSystemMemSeconds", KTSharedMBConfig::RefreshAliLogSystemMemSeconds),
        Of("KTUtilsExConfig.LogThreadCountWhenAppExit", KTUtilsExConfig::LogThreadCountWhenAppExit),
        Of("PhoneMemUtils.Disabled", PhoneMemUtils::Disabled),
        Of("PhoneMemUtils.EnableComplexString", PhoneMemUtils::EnableComplexString),
        Of("AbstractMemTracerConfig.Disabled", AbstractMemTracerConfig::Disabled),
        Of("AbstractMemTracerConfig.DefaultRefreshSeconds", AbstractMemTracerConfig::DefaultRefreshSeconds),
        Of("FrameCostTracerConfig.Enabled", FrameCostTracerConfig::Enabled),
        Of("KTFrameCostBoardConfig.Enabled", KTFrameCostBoardConfig::Enabled),
        Of("KTMemFreeUtilsConfig.EnabledNonForced", KTMemFreeUtilsConfig::EnabledNonForced),
        Of("KTMemFreeUtilsConfig.MaxBatchSize", KTMemFreeUtilsConfig::MaxBatchSize),
        Of("KTMemFreeUtilsConfig.BatchStopDiffMB", KTMemFreeUtilsConfig::BatchStopDiffMB),
    };
    return all;
}

void Set(std::string_view name, std::string_view value) {
    auto found = std::ranges::find(AllSwitches(), name, &Switch::name);
    if (found == AllSwitches().end()) throw FormatError("there is no switch " + std::string(name));
    // ReadText says by its result whether the value fits the type of the switch.
    if (!ReadText(value, found->type, found->place))
        throw FormatError(std::string(name) + " can't be " + std::string(value));
}

}  // namespace

std::string Diagnostics::MemoryStatus() {
    KTMemFreeUtils::LogMemStatus("GM", true);
    return PhoneMemUtils::GetUsedMemComplexString(true, false) + "\n";
}

std::string Diagnostics::FreeMemory() {
    KTMemFreeUtils::UnloadUnusedAssets("GM");
    // Only what this forced collection reports is told; what the unloading before it freed isn't
    // in the number.
    int freed = KTMemFreeUtils::SimpleGCForground_Forced("GM", 2);
    return StringExt::f("释放了 {0:0.0}M\n", StringExt::ToM(freed));
}

std::string Diagnostics::FindLogs(const std::string& text) {
    if (IALiCloudBasicSettings::Current()->EndPoint().empty())
        throw Error("there is no log service: VELLMOOR_LOG_SERVICE names one");
    std::string lines;
    auto now = UtcNow();
    // The span ends five minutes ahead, so a line whose stamp runs a little before this clock is
    // still found.
    auto found = Downloader::DoGetList("", now - std::chrono::days(1), now + std::chrono::minutes(5), text, 0,
                                       100, true);
    for (auto& line : Downloader::ToDictList(found)) {
        lines +=
            StringExt::f("{0} {1} {2} {3}\n", line["logtime"], line["loglevel"], line["logger"], line["msg"]);
    }
    return lines;
}

std::string Diagnostics::Switches(std::string_view change) {
    auto blank = change.find(' ');
    // Without a blank nothing is set, and the list alone is given. The first blank divides:
    // "PhoneMemUtils.Disabled true" gives the name and "true", while a further blank would belong
    // to the value. The list is made afterwards and so shows the new value.
    if (blank != change.npos) Set(change.substr(0, blank), change.substr(blank + 1));
    std::string lines;
    for (const auto& [name, type, place] : AllSwitches())
        lines += std::string(name) + " " + TextOf(type, place) + "\n";
    return lines;
}

}  // namespace Vellmoor
