#include "util/pack/convert_file.h"

#include "engine/platform/files.h"

namespace Vellmoor {

void ConvertFile(const std::string& source, const std::string& destination, const Converter& convert) {
    auto data = engine::ReadFile(source);
    if (!data) throw engine::FileError("找不到文件：" + source);
    engine::WriteFile(destination, convert(*data));
}

}  // namespace Vellmoor
