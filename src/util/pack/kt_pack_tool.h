// The data pack: a header, the name of a format, and a body that is partly enciphered or compressed. The
// tables of the game travel in such packs, and so do the run reports that the client sends.
#pragma once

#include <iosfwd>
#include <string>
#include <string_view>

#include "base/enum_names.h"

namespace Vellmoor {

// The first value stands for data without a header.
NAMED_ENUM(KTFileFormat, LEGENCY, EASYDES, IONICZIP, KTLZMA, SHARPZIPLIB, SYSZIP, LZ4);

class KTPackTool {
  public:
    static constexpr std::string_view KT_FILE_HEAD = "DunFramework.KTConfigTable.FileFormat";
    static constexpr size_t EASY_DES_BLOCK_SIZE = 8192;
    // What one pack may grow to unless the caller sets a limit of its own.
    static constexpr size_t usualLimit = size_t{1} << 30;

    // A header with an unknown format name raises an error.
    static KTFileFormat TryReadFileFormat(std::string_view data);
    // Leaves the stream behind the header or, when there is none, where it was.
    static KTFileFormat TryReadFileFormat(std::istream& input);
    static void WriteFileFormat(std::string& output, KTFileFormat format);

    // The content's first 8 KB enciphered by TDES::LocalInstance(), the rest as it is.
    static std::string EasyDes(std::string_view data);
    static std::string DeEasyDes(std::string_view pack);
    // One zlib stream.
    static std::string IonicZip(std::string_view data);
    static std::string DeIonicZip(std::string_view pack, size_t limit = usualLimit);
    // One gzip member; the two differ in name alone.
    static std::string SharpZip(std::string_view data);
    static std::string DeSharpZip(std::string_view pack, size_t limit = usualLimit);
    static std::string SysZip(std::string_view data);
    static std::string DeSysZip(std::string_view pack, size_t limit = usualLimit);

    // The same from file to file.
    static void EasyDes(const std::string& source, const std::string& destination);
    static void DeEasyDes(const std::string& source, const std::string& destination);
    static void IonicZip(const std::string& source, const std::string& destination);
    static void DeIonicZip(const std::string& source, const std::string& destination,
                           size_t limit = usualLimit);
    static void SharpZip(const std::string& source, const std::string& destination);
    static void DeSharpZip(const std::string& source, const std::string& destination,
                           size_t limit = usualLimit);
    static void SysZip(const std::string& source, const std::string& destination);
    static void DeSysZip(const std::string& source, const std::string& destination,
                         size_t limit = usualLimit);
};

}  // namespace Vellmoor
