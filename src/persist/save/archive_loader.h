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
    // Records that are reached are taken out of the archive. What stays was referred to by nobody.
    // `order`, where given, hears the save names in the order in which they are reached.
    explicit ArchiveLoader(JsonTable& archive, std::ostream* order = nullptr)
        : archive_(archive), order_(order) {}

    // Null, with a fatal line in the log, when the archive has no record of the root's class.
    std::shared_ptr<Saveable> LoadRoot(const SaveClass& rootClass);
    // Ids of new records begin above those of the loaded ones.
    void RaiseIds() const;
    void InitBind(Saveable& root) const;

    std::shared_ptr<Saveable> Find(const SaveClass& saveClass, int32_t id) override;
    void Warn(std::string message) override { warnings_.push_back(std::move(message)); }
    const std::vector<std::string>& Warnings() const { return warnings_; }

    static std::optional<int32_t> GetRootId(const SaveClass& rootClass, const JsonTable& archive);

  private:
    struct RecordsOfClass {
        const SaveClass* saveClass;
        std::unordered_map<int32_t, std::shared_ptr<Saveable>> byId;
        std::vector<Saveable*> inOrder;
        int32_t highestId = 0;
    };

    std::shared_ptr<Saveable> Create(const SaveClass& saveClass, int32_t id, JsonTable attributes);
    RecordsOfClass& RecordsOf(const SaveClass& saveClass);

    JsonTable& archive_;
    std::ostream* order_;
    std::vector<std::unique_ptr<RecordsOfClass>>
        classes_;  // in the order in which their first record was made
    std::vector<std::string> warnings_;
    int depth_ = 0;
};

}  // namespace Vellmoor
