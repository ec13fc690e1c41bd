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
    // `order`, where given, hears the save names in the order in which they are reached.
    explicit ArchiveLoader(JsonTable& archive, std::ostream* order = nullptr)
        : archive_(archive), next_(archive.begin()), order_(order) {}

    // Null, with a fatal line in the log, when the archive has no record of the root's class. Afterwards the
    // archive holds only what nobody referred to.
    std::shared_ptr<Saveable> LoadRoot(const SaveClass& rootClass);
    // Ids of new records begin above those of the loaded ones.
    void RaiseIds() const;
    void InitBind(Saveable& root) const;

    std::shared_ptr<Saveable> Find(const SaveClass& saveClass, int32_t id) override;
    void Warn(std::string message) override { warnings_.push_back(std::move(message)); }
    const std::vector<std::string>& Warnings() const { return warnings_; }

  private:
    using Records = std::vector<std::shared_ptr<Saveable>>;

    std::optional<int32_t> GetRootId(const SaveClass& rootClass) const;
    JsonValue* FindEntry();
    std::shared_ptr<Saveable> Create(const SaveClass& saveClass, int32_t id, JsonValue& entry);
    std::shared_ptr<Saveable> Made(const SaveClass& saveClass, int32_t id, int64_t number) const;
    // By class, in the order in which their first record was made.
    std::vector<std::vector<Saveable*>> RecordsByClass() const;

    JsonTable& archive_;
    JsonTable::Iterator<JsonValue> next_;
    std::string saveName_;  // that is looked for
    Records records_;       // in the order in which they were made
    std::unordered_map<const SaveClass*, int32_t> highestIds_;
    std::vector<std::string> warnings_;
    std::ostream* order_;
    int depth_ = 0;
};

}  // namespace Vellmoor
