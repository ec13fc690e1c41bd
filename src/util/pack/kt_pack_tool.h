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

namespace KTPackTool {

inline constexpr std::string_view KT_FILE_HEAD = "DunFramework.KTConfigTable.FileFormat";
inline constexpr size_t EASY_DES_BLOCK_SIZE = 8192;
// What one pack may grow to unless the caller sets a limit of its own.
inline constexpr size_t usualLimit = size_t{1} << 30;

// A header with an unknown format name raises an error.
KTFileFormat TryReadFileFormat(std::string_view data);
// Leaves the stream behind the header or, when there is none, where it was.
KTFileFormat TryReadFileFormat(std::istream& input);
void WriteFileFormat(std::string& output, KTFileFormat format);

// The content's first 8 KB enciphered by TDES::LocalInstance(), the rest as it is.
std::string EasyDes(std::string_view data);
std::string DeEasyDes(std::string_view pack);
// One zlib stream.
std::string IonicZip(std::string_view data);
std::string DeIonicZip(std::string_view pack, size_t limit = usualLimit);
// One gzip member; the two differ in name alone.
std::string SharpZip(std::string_view data);
std::string DeSharpZip(std::string_view pack, size_t limit = usualLimit);
std::string SysZip(std::string_view data);
std::string DeSysZip(std::string_view pack, size_t limit = usualLimit);

// The same from file to file.
void EasyDes(const std::string& source, const std::string& destination);
void DeEasyDes(const std::string& source, const std::string& destination);
void IonicZip(const std::string& source, const std::string& destination);
void DeIonicZip(const std::string& source, const std::string& destination, size_t limit = usualLimit);
void SharpZip(const std::string& source, const std::string& destination);
void DeSharpZip(const std::string& source, const std::string& destination, size_t limit = usualLimit);
void SysZip(const std::string& source, const std::string& destination);
void DeSysZip(const std::string& source, const std::string& destination, size_t limit = usualLimit);

}  // namespace KTPackTool

}  // namespace Vellmoor
