#include "util/pack/kt_pack_tool.h"

#include <istream>

#include "base/errors.h"
#include "util/pack/convert_file.h"
#include "util/pack/stream_ext.h"
#include "util/pack/tdes.h"
#include "util/pack/zip.h"

namespace Vellmoor {

namespace {

constexpr char unknownHeader[] = "文件损坏或者程序编写错误，无法识别文件头。";
constexpr int bestCompression = 9;
constexpr int usualCompression = 6;

// In the order of KTFileFormat.
constexpr std::array<std::string_view, 7> formatNames = {
    "", "EasyDes", "IonicZip", "LZMA", "SharpZipLib", "SysZip", "LZ4"};

std::string HeaderOf(KTFileFormat format) {
    std::string header;
    KTPackTool::WriteFileFormat(header, format);
    return header;
}

// Nothing for a header with a name that is none of ours.
std::optional<KTFileFormat> FindFormat(std::string_view data) {
    if (!data.starts_with(KTPackTool::KT_FILE_HEAD)) return KTFileFormat::LEGENCY;
    for (size_t i = 1; i < formatNames.size(); ++i) {
        auto format = static_cast<KTFileFormat>(i);
        if (data.starts_with(HeaderOf(format))) return format;
    }
    return std::nullopt;
}

std::string_view BodyOf(std::string_view pack, KTFileFormat format) {
    if (KTPackTool::TryReadFileFormat(pack) != format) {
        auto name = format == KTFileFormat::EASYDES ? "EasyDes" : NameOf(format);
        throw FormatError("程序编写错误：该文件不是" + name + "文件。");
    }
    return pack.substr(HeaderOf(format).size());
}

std::string Zip(std::string_view data, KTFileFormat format, ZipForm form, int level) {
    return HeaderOf(format) + Deflate(data, form, level);
}

}  // namespace

KTFileFormat KTPackTool::TryReadFileFormat(std::string_view data) {
    auto format = FindFormat(data);
    if (!format) throw FormatError(unknownHeader);
    return *format;
}

KTFileFormat KTPackTool::TryReadFileFormat(std::istream& input) {
    auto start = input.tellg();
    std::string header = StreamExt::Read(input, KT_FILE_HEAD.size());
    if (header == KT_FILE_HEAD) {
        header += StreamExt::Read(input, 1);
        header += StreamExt::Read(input, static_cast<uint8_t>(header.back()));
    }
    auto format = FindFormat(header);
    if (!format || format == KTFileFormat::LEGENCY) {
        input.clear();
        input.seekg(start);
    }
    if (!format) throw FormatError(unknownHeader);
    return *format;
}

void KTPackTool::WriteFileFormat(std::string& output, KTFileFormat format) {
    if (format == KTFileFormat::LEGENCY) return;
    auto name = formatNames.at(static_cast<size_t>(format));
    output += KT_FILE_HEAD;
    output += static_cast<char>(name.size());
    output += name;
}

std::string KTPackTool::EasyDes(std::string_view data) {
    auto head = data.substr(0, EASY_DES_BLOCK_SIZE);
    std::string pack = HeaderOf(KTFileFormat::EASYDES) + TDES::LocalInstance().EncrytFirst(head, head.size());
    return pack.append(data.substr(head.size()));
}

std::string KTPackTool::DeEasyDes(std::string_view pack) {
    return TDES::LocalInstance().DecryptFirst(BodyOf(pack, KTFileFormat::EASYDES));
}

std::string KTPackTool::IonicZip(std::string_view data) {
    return Zip(data, KTFileFormat::IONICZIP, ZipForm::Zlib, bestCompression);
}

std::string KTPackTool::DeIonicZip(std::string_view pack, size_t limit) {
    return Inflate(BodyOf(pack, KTFileFormat::IONICZIP), ZipForm::Zlib, limit);
}

std::string KTPackTool::SharpZip(std::string_view data) {
    return Zip(data, KTFileFormat::SHARPZIPLIB, ZipForm::Gzip, usualCompression);
}

std::string KTPackTool::DeSharpZip(std::string_view pack, size_t limit) {
    return Inflate(BodyOf(pack, KTFileFormat::SHARPZIPLIB), ZipForm::Gzip, limit);
}

std::string KTPackTool::SysZip(std::string_view data) {
    return Zip(data, KTFileFormat::SYSZIP, ZipForm::Gzip, usualCompression);
}

std::string KTPackTool::DeSysZip(std::string_view pack, size_t limit) {
    return Inflate(BodyOf(pack, KTFileFormat::SYSZIP), ZipForm::Gzip, limit);
}

void KTPackTool::EasyDes(const std::string& source, const std::string& destination) {
    ConvertFile(source, destination, [](auto data) { return EasyDes(data); });
}

void KTPackTool::DeEasyDes(const std::string& source, const std::string& destination) {
    ConvertFile(source, destination, [](auto pack) { return DeEasyDes(pack); });
}

void KTPackTool::IonicZip(const std::string& source, const std::string& destination) {
    ConvertFile(source, destination, [](auto data) { return IonicZip(data); });
}

void KTPackTool::DeIonicZip(const std::string& source, const std::string& destination, size_t limit) {
    ConvertFile(source, destination, [limit](auto pack) { return DeIonicZip(pack, limit); });
}

void KTPackTool::SharpZip(const std::string& source, const std::string& destination) {
    ConvertFile(source, destination, [](auto data) { return SharpZip(data); });
}

void KTPackTool::DeSharpZip(const std::string& source, const std::string& destination, size_t limit) {
    ConvertFile(source, destination, [limit](auto pack) { return DeSharpZip(pack, limit); });
}

void KTPackTool::SysZip(const std::string& source, const std::string& destination) {
    ConvertFile(source, destination, [](auto data) { return SysZip(data); });
}

void KTPackTool::DeSysZip(const std::string& source, const std::string& destination, size_t limit) {
    ConvertFile(source, destination, [limit](auto pack) { return DeSysZip(pack, limit); });
}

}  // namespace Vellmoor
