// Reads whole files by their key. "Assets/StreamingAssets/ktframework_cevalues.bytes" is a raw file beside
// the bundles, which a patch may have replaced; any other key is a text asset inside of a bundle.
#pragma once

#include <istream>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace Vellmoor::BinaryResourceLoader {

bool IsRawData(std::string_view key);
// When it is, only the file's name is left of the key.
bool IsRawDataEx(std::string& key);

// Nothing when there is no such file; `errorLog` makes an error of the line that tells it.
std::optional<std::string> LoadBinary(std::string key, bool errorLog);
// The same, read piece by piece.
std::unique_ptr<std::istream> LoadBinaryStream(std::string key, bool errorLog);

// Enciphered as a whole, with the key of the data packs. Raises an error when it cannot be read.
std::string LoadDeDES(const std::string& key);
// The pack form of the tables: enciphered and compressed raw files. Raises an error for anything else.
std::string LoadCEBinary(const std::string& key);
std::unique_ptr<std::istream> CreateStreamFromCEBinary(const std::string& key);

}  // namespace Vellmoor::BinaryResourceLoader
