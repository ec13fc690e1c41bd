/*
 * Writes the texts and summaries of an account in one change and reads them back as a JSON table.
 * Both kinds share one table of the database, told apart by the number of their Kind, so
 * renumbering Kind would mix up stored rows.
 */
#include "server/data/saves.h"

#include <set>

#include "server/data/json_texts.h"
#include "util/json/json_writer.h"

namespace Vellmoor::server {

void Saves::Store(int64_t account, std::string_view pathData, std::string_view pathSummary) {
    // Such a save would end with the server, so the game gets an error instead of a success.
    if (!data_.OutlivesTheServer()) throw Error("a save can't be kept here");
    DataChange data(data_);
    auto query = data.Ask("INSERT OR REPLACE INTO saves (account, kind, path, text) VALUES (?, ?, ?, ?)");
    size_t written = 0;
    auto store = [&](Kind kind, std::string_view texts) {
        JsonTexts::ReadTable(texts, [&](std::string_view path, std::string_view text) {
            query.With(account).With(static_cast<int32_t>(kind)).With(path).With(text).Run();
            // A path that comes twice is counted twice, though only its last text stays; the
            // allowance puts this right when it counts again.
            written += path.size() + text.size();
        });
    };
    store(Kind::Data, pathData);
    store(Kind::Summary, pathSummary);
    allowance_.Check(data, account, written);
    data.Commit();
}

std::string Saves::Load(int64_t account, Kind kind, std::string_view paths) {
    DataUse data(data_);
    std::set<std::string, std::less<>> found;  // once, however often it is asked for
    JsonWriter table;
    table.BeginTable();
    JsonTexts::ReadList(paths, [&](std::string_view path) {
        auto query = data.Ask("SELECT text FROM saves WHERE account = ? AND kind = ? AND path = ?");
        query.With(account).With(static_cast<int32_t>(kind)).With(path);
        // A repeated path would give the table the same key twice and let a short list ask for a
        // huge answer.
        if (found.contains(path) || !query.Step()) return;
        found.emplace(path);
        JsonTexts::Add(table, path, query.Text());
    });
    table.EndTable();
    return table.Take();
}

}  // namespace Vellmoor::server
