// Turns an archive back into a save tree: creates each record once, depth first from the root, and then lets
// all of them bind their links, the root last.
#pragma once

#include <iosfwd>
#include <optional>
#include <unordered_map>
#include <vector>

#include "persist/save/saveable.h"
#include "util/json/json_value.h"

namespace Vellmoor {

class ArchiveLoader final : public RecordSource {
  public:
    explicit ArchiveLoader(JsonTable& archive) : archive_(archive), next_(archive.begin()) {}

    // Null, with a fatal line in the log, when the archive has no record of the root's class. Afterwards the
    // archive holds only what nobody referred to. `order`, where given, hears the save names in the order in
    // which they are reached.
    std::shared_ptr<Saveable> LoadRoot(const SaveClass& rootClass, std::ostream* order = nullptr);
    // Ids of new records begin above those of the loaded ones.
    void RaiseIds() const;
    void InitBind(Saveable& root) const;

    std::shared_ptr<Saveable> Find(const SaveClass& saveClass, int32_t id) override;
    void Warn(std::string message) override { warnings_.push_back(std::move(message)); }
    const std::vector<std::string>& Warnings() const { return warnings_; }

  private:
    struct OfOneClass {
        int32_t highestId = 0;
        std::vector<Saveable*> records{};
    };

    std::optional<int32_t> GetRootId(const SaveClass& rootClass) const;
    JsonValue* FindEntry();
    std::shared_ptr<Saveable> Create(const SaveClass& saveClass, int32_t id, JsonValue& entry);
    std::shared_ptr<Saveable> Made(const SaveClass& saveClass, int32_t id, int64_t number) const;
    void Remember(const std::shared_ptr<Saveable>& record);

    JsonTable& archive_;
    JsonTable::Iterator<JsonValue> next_;
    std::string saveName_;                            // that is looked for
    std::vector<std::shared_ptr<Saveable>> records_;  // in the order in which they were made
    std::vector<OfOneClass> classes_;                 // in that of their first records
    std::unordered_map<const SaveClass*, size_t> classPlaces_;
    std::vector<std::string> warnings_;
    std::ostream* order_ = nullptr;
    int depth_ = 0;
};

}  // namespace Vellmoor
