#include "util/pack/kt_pack_tool_ex.h"

#include "log/kt_log_manager.h"
#include "util/common/exe_timer.h"
#include "util/pack/convert_file.h"

namespace Vellmoor {

namespace {

const LazyLogger booter("Booter");
const LazyLogger perf("Perf");

void LogPerf(const std::string& line) {
    perf->Info(line);
}

}  // namespace

std::optional<std::string> KTPackToolEx::AutoDeFile(std::string_view data, size_t limit) {
    auto outer = KTPackTool::TryReadFileFormat(data);
    if (outer != KTFileFormat::EASYDES) {
        booter->Fatal(outer == KTFileFormat::LEGENCY ? "当前源码不支持 LEGENCY" : "values文件格式错误");
        return std::nullopt;
    }
    auto content = [&] {
        auto timer = ExeTimer::GetEndIndent("加载Values-AutoDeFile-文件头格式-EasyDes",
                                            [](const std::string& line) { booter->Debug(line); });
        return KTPackTool::DeEasyDes(data);
    }();
    auto inner = KTPackTool::TryReadFileFormat(content);
    if (inner != KTFileFormat::IONICZIP) {
        booter->Fatal(inner == KTFileFormat::KTLZMA ? "当前源码不支持LZMA" : "values文件格式错误");
        return std::nullopt;
    }
    auto timer = ExeTimer::GetEndIndent("加载Values-AutoDeFile-文件头格式-KTIZip", LogPerf);
    return KTPackTool::DeIonicZip(content, limit);
}

void KTPackToolEx::IonicZip_EasyDes(const std::string& source, const std::string& destination) {
    auto timer = ExeTimer::GetEndIndent("IonicZip_EasyDes: [" + source + "]=>[" + destination + "]", LogPerf);
    ConvertFile(source, destination,
                [](auto data) { return KTPackTool::EasyDes(KTPackTool::IonicZip(data)); });
}

void KTPackToolEx::DeEasyDes_DeIonicZip(const std::string& source, const std::string& destination,
                                        size_t limit) {
    auto timer =
        ExeTimer::GetEndIndent("DeEasyDes_DeIonicZip: [" + source + "]=>[" + destination + "]", LogPerf);
    ConvertFile(source, destination,
                [limit](auto pack) { return KTPackTool::DeIonicZip(KTPackTool::DeEasyDes(pack), limit); });
}

}  // namespace Vellmoor
