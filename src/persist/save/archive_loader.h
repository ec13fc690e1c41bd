// Turns an archive back into a save tree: creates each record once, depth first from the root, and then lets all
// of them bind their links, the root last.
#pragma once

#include <map>
#include <unordered_map>
#include <vector>

#include "persist/save/saveable.h"

namespace Vellmoor {

class ArchiveLoader final : public RecordSource {
 public:
    // Records that are reached are taken out of the archive; what is left over was referred to by nobody.
    explicit ArchiveLoader(JsonTable& archive) : archive_(archive) {}

    // Null, with a fatal line in the log, when the archive has no record of the root's class.
    std::shared_ptr<Saveable> LoadRoot(const SaveClass& rootClass, bool noInitBind = false);

    std::shared_ptr<Saveable> Find(const SaveClass& saveClass, int32_t id) override;
    void Warn(std::string message) override { warnings_.push_back(std::move(message)); }
    const std::vector<std::string>& Warnings() const { return warnings_; }

 private:
    struct ClassRecords {
        const SaveClass* saveClass;
        std::unordered_map<int32_t, std::shared_ptr<Saveable>> byId;
        std::vector<std::shared_ptr<Saveable>> inOrder;
    };

    std::optional<int32_t> FindRootId(const std::string& rootClass) const;
    std::shared_ptr<Saveable> Create(const SaveClass& saveClass, int32_t id, const JsonTable& attributes);
    ClassRecords& RecordsOf(const SaveClass& saveClass);
    void InitBind(Saveable& root);

    JsonTable& archive_;
    std::vector<std::unique_ptr<ClassRecords>> classes_;  // in the order in which their first record was made
    std::vector<std::string> warnings_;
};

}  // namespace Vellmoor
