#include "persist/tables/pack_key.h"

#include "base/utf8.h"
#include "engine/platform/files.h"

namespace Vellmoor {

std::string PackKey() {
    auto file = engine::PackageFolder() + "/pack.key";
    auto text = engine::ReadFile(file);
    if (!text) throw engine::FileError("缺少数据包密钥文件：" + file);
    return std::string(Trim(*text));
}

}  // namespace Vellmoor
