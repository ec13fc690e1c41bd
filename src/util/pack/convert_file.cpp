#include "util/pack/convert_file.h"

#include <filesystem>
#include <fstream>
#include <iterator>

#include "base/errors.h"

namespace Vellmoor {

namespace {

std::string ReadFile(const std::string& path) {
    std::ifstream input(path, std::ios::binary);
    std::string bytes(std::istreambuf_iterator<char>(input), {});
    if (!input) throw Error("无法读取文件：" + path);
    return bytes;
}

void WriteFile(const std::string& path, std::string_view bytes) {
    std::string aside = path + ".part";
    std::ofstream output(aside, std::ios::binary);
    output.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    output.close();
    if (!output) {
        std::filesystem::remove(aside);
        throw Error("无法写入文件：" + path);
    }
    std::filesystem::rename(aside, path);
}

}  // namespace

void ConvertFile(const std::string& source, const std::string& destination, const Converter& convert) {
    WriteFile(destination, convert(ReadFile(source)));
}

}  // namespace Vellmoor
