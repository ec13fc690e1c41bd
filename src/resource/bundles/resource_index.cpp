/*
 * Keeps a map from the CRC-32 of a path key to the pair that names its bundles, and turns that map
 * into bytes and back. Add and Find both go through CrcOf, so they agree on how a key is spelled;
 * Read takes the stored numbers as they are.
 */
#include "resource/bundles/resource_index.h"

#include "base/errors.h"
#include "util/common/string_ext_files.h"
#include "util/pack/digests.h"
#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {

namespace {

// The stored form is a list of these. With 64 bits for the key, a CRC above 2147483647 stays
// positive.
struct IndexEntry {
    FIELD(int64_t, key);
    FIELD(Shared<ResourceABPair>, value);
};
struct IndexEntries {
    FIELD(std::vector<IndexEntry>, entries);
};

}  // namespace

std::vector<std::string> ResourceABPair::AllABNames() const {
    std::vector<std::string> names;
    if (StringExt::Visible(ABName)) names.push_back(ABName);
    for (const auto& name : DepdentABNames) {
        if (StringExt::Visible(name)) names.push_back(name);
    }
    return names;
}

uint32_t ResourceIndex::CrcOf(std::string_view pathKey) {
    return Crc32::GetCrc32(StringExt::RemoveDirEndTag(pathKey));
}

ResourceIndex ResourceIndex::Read(std::string_view bytes) {
    ResourceIndex index;
    for (const auto& entry : DirectProtoBufTools::Deserialize<IndexEntries>(bytes).entries) {
        // An entry without a value is dropped, so a found entry has a pair behind it. If a key
        // comes twice, the later one replaces the earlier.
        if (entry.value) index.pairs_[static_cast<uint32_t>(entry.key)] = entry.value;
    }
    return index;
}

std::string ResourceIndex::Write() const {
    // The hash map has no order to rely on; sorting by CRC gives the same bytes for the same
    // content.
    std::map<uint32_t, Shared<ResourceABPair>> sorted(pairs_.begin(), pairs_.end());
    IndexEntries all;
    for (const auto& [crc, pair] : sorted) {
        auto& entry = all.entries.emplace_back();
        entry.key = crc;
        entry.value = pair;
    }
    return DirectProtoBufTools::Serialize(all);
}

void ResourceIndex::Add(std::string_view pathKey, std::string_view bundle,
                        const std::vector<std::string>& dependencies) {
    auto pair = MakeShared<ResourceABPair>();
    pair->PathKey = StringExt::RemoveDirEndTag(pathKey);
    pair->Crc = CrcOf(pathKey);
    pair->ABName = bundle;
    pair->DepdentABNames.assign(dependencies.begin(), dependencies.end());
    // emplace leaves an existing entry as it is, so after the error the index still holds the
    // first pair. Adding the same path key twice ends here as well.
    auto [place, isNew] = pairs_.emplace(CrcOf(pathKey), pair);
    if (isNew) return;
    throw Error(std::string(pair->PathKey) + " and " + place->second->PathKey +
                " have the same CRC-32; one of them needs another name");
}

const ResourceABPair* ResourceIndex::Find(std::string_view pathKey) const {
    auto found = pairs_.find(CrcOf(pathKey));
    // The pair belongs to the index; the pointer must not be kept longer than the index holds it.
    return found == pairs_.end() ? nullptr : found->second.Get();
}

}  // namespace Vellmoor
