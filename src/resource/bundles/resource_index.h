// Tells for each path key in which bundle its asset lies and which other bundles it needs. Keys are known by
// their CRC-32 alone; the packer sees to it that no two have the same.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "base/fields.h"
#include "base/shared.h"

namespace Vellmoor {

struct ResourceABPair {
    FIELD(int64_t, Crc);  // of the path key; 32 bits without a sign
    FIELD(Text, ABName);
    FIELD(std::vector<Text>, DepdentABNames);  // in the order in which they are opened
    FIELD(Text, PathKey);

    // Its own bundle first; without blank names.
    std::vector<std::string> AllABNames() const;
};

class ResourceIndex {
  public:
    // Without one "/" or "\" at its end, a folder has the same key as with it.
    static uint32_t CrcOf(std::string_view pathKey);

    // Raises a FormatError for bytes that are no index.
    static ResourceIndex Read(std::string_view bytes);
    std::string Write() const;

    // Raises an error when another path key has the same CRC-32.
    void Add(std::string_view pathKey, std::string_view bundle, const std::vector<std::string>& dependencies);
    const ResourceABPair* Find(std::string_view pathKey) const;
    size_t Count() const { return pairs_.size(); }

  private:
    std::unordered_map<uint32_t, Shared<ResourceABPair>> pairs_;
};

}  // namespace Vellmoor
