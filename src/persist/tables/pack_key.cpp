/*
 * Reads the key file anew on each call, trims its text and throws when the file can't be read.
 */
#include "persist/tables/pack_key.h"

#include "base/errors.h"
#include "base/utf8.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor {

std::string PackKey() {
    constexpr const char* key = "Assets/pack.key";
    std::string text;
    if (!engine::Assets().Read(key, text)) throw Error(std::string("缺少数据包密钥文件：") + key);
    return std::string(Trim(text));
}

}  // namespace Vellmoor
