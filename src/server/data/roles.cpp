/*
 * Keeps roles and their attributes in two tables, and answers a request only after checking that
 * the role belongs to the account. That check and the commands after it run under one hold of the
 * data, so the role can't vanish in between. Writers use a DataChange: any return or exception
 * before Commit leaves the data as they were.
 */
#include "server/data/roles.h"

#include "server/data/json_texts.h"
#include "util/json/json_writer.h"

namespace Vellmoor::server {

namespace {

// Works on data that the caller already holds. Merge and Read can't call Has instead, as it would
// lock the same mutex a second time.
bool IsRoleOf(const DataUse& data, int64_t account, int32_t role) {
    return data.Ask("SELECT 1 FROM roles WHERE id = ? AND account = ?").With(role).With(account).Step();
}

}  // namespace

int32_t Roles::InSlot(int64_t account, int32_t slot) {
    DataUse data(data_);
    auto query = data.Ask("SELECT id FROM roles WHERE account = ? AND slot = ?");
    return query.With(account).With(slot).Step() ? query.Int() : 0;
}

bool Roles::Has(int64_t account, int32_t role) {
    return IsRoleOf(DataUse(data_), account, role);
}

int32_t Roles::Create(int64_t account, int32_t slot, std::string_view name) {
    DataChange data(data_);
    // The old role has to go first, as an account can have only one role in a slot; its values go
    // with it by the cascade. Should the insert fail, the old role stays, since nothing was
    // committed.
    data.Ask("DELETE FROM roles WHERE account = ? AND slot = ?").With(account).With(slot).Run();
    data.Ask("INSERT INTO roles (account, slot, name) VALUES (?, ?, ?)")
        .With(account)
        .With(slot)
        .With(name)
        .Run();
    // Has to be asked before the data are let go, or another insert on the connection could change
    // the answer.
    auto id = data.Ask("SELECT last_insert_rowid()");
    id.Step();
    int32_t role = id.Int();
    data.Commit();
    return role;
}

bool Roles::Merge(int64_t account, int32_t role, std::string_view changes) {
    DataChange data(data_);
    if (!IsRoleOf(data, account, role)) return false;
    auto set = data.Ask("INSERT OR REPLACE INTO role_values VALUES (?, ?, ?, ?)");
    auto remove = data.Ask("DELETE FROM role_values WHERE role = ? AND save = ? AND attribute = ?");
    size_t written = 0;
    JsonTexts::ReadTables(changes, [&](std::string_view save, std::string_view attribute, auto* value) {
        auto& query = value == nullptr ? remove : set;
        // Both commands begin with the same three question marks; only the insert has a fourth,
        // for the value.
        query.With(role).With(save).With(attribute);
        if (value != nullptr) {
            query.With(*value);
            // Counts the same parts as Allowance does: save "A:1", attribute "_id" and value "1"
            // make 3 + 3 + 1 = 7 bytes. Removals count nothing, so a change that only removes gets
            // through even when the account is full.
            written += save.size() + attribute.size() + value->size();
        }
        query.Run();
    });
    allowance_.Check(data, account, written);
    data.Commit();
    return true;
}

bool Roles::Remove(int64_t account, int32_t role, const std::vector<std::string>& saves) {
    DataChange data(data_);
    auto slot = data.Ask("SELECT slot FROM roles WHERE id = ? AND account = ?");
    if (!slot.With(role).With(account).Step()) return false;
    // Only the role's own slot is cut off. The colon keeps slot 1 from matching a name that starts
    // with "12:".
    auto slotMark = std::to_string(slot.Int()) + ":";
    auto remove = data.Ask("DELETE FROM role_values WHERE role = ? AND save = ?");
    for (std::string_view save : saves) {
        if (save.starts_with(slotMark)) save.remove_prefix(slotMark.size());
        remove.With(role).With(save).Run();
    }
    data.Commit();
    return true;
}

std::optional<std::string> Roles::Read(int64_t account, int32_t role, std::string_view dataToken) {
    DataUse data(data_);
    if (!IsRoleOf(data, account, role)) return std::nullopt;
    // The order brings the rows of one save together; otherwise its table would be opened several
    // times under the same key.
    auto query =
        data.Ask("SELECT save, attribute, value FROM role_values WHERE role = ? ORDER BY save, attribute");
    JsonWriter writer;
    writer.BeginTable();
    std::optional<std::string> open;
    for (query.With(role); query.Step();) {
        // Before the first row, open is empty and so differs from any name, even an empty one.
        if (query.Text(0) != open) {
            if (open) writer.EndTable();
            open = query.Text(0);
            writer.Key(*open);
            writer.BeginTable();
        }
        JsonTexts::Add(writer, query.Text(1), query.Text(2));
    }
    if (open) writer.EndTable();
    // Stands beside the saves in the outer table, so the last save has to be closed before it. A
    // role without values gives this token alone.
    JsonTexts::Add(writer, "runtimedataToken", dataToken);
    writer.EndTable();
    return writer.Take();
}

}  // namespace Vellmoor::server
