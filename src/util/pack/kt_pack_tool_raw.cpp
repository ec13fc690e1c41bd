#include "util/pack/kt_pack_tool_raw.h"

#include <lz4frame.h>

#include "base/errors.h"
#include "util/pack/zip.h"

namespace Vellmoor {

namespace {
constexpr int usualCompression = 6;
}

std::string KTPackToolRaw::SharpZipRAW(std::string_view input) {
    return Deflate(input, ZipForm::Gzip, usualCompression);
}

std::string KTPackToolRaw::SharpZipRAWOldClinent(std::string_view input) {
    return std::string("\x1F\x8B\x08\x00", 4) + SharpZipRAW(input);
}

std::string KTPackToolRaw::DeSharpZipRAW(std::string_view input, size_t limit) {
    return Inflate(input, ZipForm::Gzip, limit);
}

std::string KTPackToolRaw::LZ4SharpRAW(std::string_view input) {
    std::string frame(LZ4F_compressFrameBound(input.size(), nullptr), '\0');
    size_t size = LZ4F_compressFrame(frame.data(), frame.size(), input.data(), input.size(), nullptr);
    if (LZ4F_isError(size) != 0) throw Error(LZ4F_getErrorName(size));
    frame.resize(size);
    return frame;
}

std::string KTPackToolRaw::DeLZ4SharpRAW(std::string_view input, size_t limit) {
    LZ4F_dctx* made = nullptr;
    if (LZ4F_isError(LZ4F_createDecompressionContext(&made, LZ4F_VERSION)) != 0) throw std::bad_alloc();
    std::unique_ptr<LZ4F_dctx, decltype(&LZ4F_freeDecompressionContext)> context(
        made, LZ4F_freeDecompressionContext);

    std::string data;
    std::vector<char> buffer(65536);
    for (size_t expected = 1; expected != 0;) {
        size_t written = buffer.size();
        size_t read = input.size();
        expected = LZ4F_decompress(made, buffer.data(), &written, input.data(), &read, nullptr);
        if (LZ4F_isError(expected) != 0) throw FormatError("压缩数据已损坏。");
        if (read == 0 && written == 0 && expected != 0) throw FormatError("压缩数据不完整。");
        if (written > limit - data.size()) throw FormatError("压缩数据超过了允许的大小。");
        data.append(buffer.data(), written);
        input.remove_prefix(read);
    }
    return data;
}

}  // namespace Vellmoor
