/*
 * Collects the records of a tree in a walk, cuts the list into pieces of 500 and writes these in
 * parallel. Joined in order they make one JSON table, which the first piece opens and the last one
 * closes. A check for repeated ids runs beside the writing; if it finds any, GenAllIDs() gives new
 * ids and the pieces are written once more.
 */
#include "persist/save/archive_writer.h"

#include "base/numbers.h"
#include "engine/platform/threads.h"
#include "persist/save/gen_all_ids.h"
#include "util/json/json_writer.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

namespace {

constexpr size_t recordsOfAPiece = 500;  // so few are written before another thread wakes up
constexpr size_t bytesOfARecord = 180;   // more than most take

void WriteRecord(Saveable& record, std::string& saveName, JsonWriter& archive) {
    // The id is put into text once and used twice: for class "A" and id 7 the key is "A:7",
    // idPlace is 2, and the text from there on is "7".
    saveName = record.GetSaveClass().fullName + ":";
    size_t idPlace = saveName.size();
    AppendText(saveName, int64_t{record.Id()});
    archive.Key(saveName);
    archive.BeginTable();
    archive.Key(Saveable::ATTR_NAME_ID_STR);
    archive.Text(std::string_view(saveName).substr(idPlace));
    record.WriteAttributes(archive);
    archive.EndTable();
}

bool HaveRepeatedIds(const std::vector<Saveable*>& records) {
    SeenIds ids;
    for (auto* record : records) ids.Add(record->GetSaveClass(), record->Id());
    return ids.HasRepeated();
}

size_t LivingRecords() {
    size_t count = 0;
    for (const auto* saveClass : SaveClass::All()) count += static_cast<size_t>(saveClass->life.lived());
    return count;
}

}  // namespace

// A record names its children by their ids: all have one before anything is written.
void ArchiveWriter::Enter(std::string_view, Saveable& record) {
    // Called for its effect, here in the walk, before several threads ask for ids at once.
    record.Id();
    records_.push_back(&record);
}

std::vector<std::string> ArchiveWriter::Write(Saveable& root) {
    // The living records of all classes serve as the estimate, which spares the list from growing
    // step by step.
    records_.reserve(LivingRecords());
    Run(root);
    if (!WritePieces()) {
        GenAllIDs(root);
        WritePieces();
    }
    return std::move(pieces_);
}

// False when two records have one id: then they hide each other in the archive.
bool ArchiveWriter::WritePieces() {
    // Rounded up: 1001 records make 3 pieces, 500 make one.
    pieces_.assign((records_.size() + recordsOfAPiece - 1) / recordsOfAPiece, "");
    bool isSound = true;
    // One job more than there are pieces: job 0 checks the ids, and job i writes piece i - 1. No
    // two jobs write to the same place, so they need no lock.
    engine::RunOnAllCores(pieces_.size() + 1, [&](size_t i) {
        if (i == 0) {
            isSound = !HaveRepeatedIds(records_);
        } else {
            pieces_[i - 1] = WritePiece(i - 1);
        }
    });
    // A finished piece has text in it, so an empty one shows that its job failed.
    if (std::ranges::any_of(pieces_, &std::string::empty)) throw Error("a record can't be written");
    return isSound;
}

std::string ArchiveWriter::WritePiece(size_t number) const {
    // The last piece may be shorter: of 1001 records, piece 2 takes just number 1000.
    size_t first = number * recordsOfAPiece, end = std::min(first + recordsOfAPiece, records_.size());
    JsonWriter piece(KTMiniJSON::Style());
    piece.Reserve((end - first) * bytesOfARecord);
    // Later pieces continue the table that the first one began, instead of opening their own.
    first == 0 ? piece.BeginTable() : piece.GoOn();
    std::string saveName;
    for (size_t i = first; i < end; ++i) WriteRecord(*records_[i], saveName, piece);
    if (end == records_.size()) piece.EndTable();
    return piece.Take();
}

}  // namespace Vellmoor
