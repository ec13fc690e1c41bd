#include "persist/save/transcript.h"

#include "persist/save/attribute_text.h"
#include "persist/save/gen_all_ids.h"
#include "persist/save/save_walk.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

namespace {

// More than most records take, so that what is taken down needn't move while it grows.
constexpr size_t attributesOfARecord = 8, bytesOfARecord = 300;

// A record names its children by their ids: all have one before anything is taken down.
class RecordsWalk final : public SaveWalk {
  public:
    std::vector<Saveable*> records;  // each before its children
    SeenIds ids;

  protected:
    void Enter(std::string_view, Saveable& record) override {
        ids.Add(record.GetSaveClass(), record.Id());
        records.push_back(&record);
    }
};

// A record that nobody used for a while takes longer to arrive from memory than to be written.
void FetchAhead(const Saveable& record) {
    constexpr size_t mostBytes = 256, bytesAtOnce = 64;
    const auto* bytes = reinterpret_cast<const std::byte*>(&record);
    for (size_t place = 0; place < mostBytes; place += bytesAtOnce) __builtin_prefetch(bytes + place);
}

}  // namespace

Transcript Transcript::Of(Saveable& root) {
    RecordsWalk walk;
    walk.Run(root);
    // They would hide each other in the archive.
    if (walk.ids.HasRepeated()) GenAllIDs(root);

    Transcript transcript;
    transcript.records_.reserve(walk.records.size());
    transcript.attributes_.reserve(walk.records.size() * attributesOfARecord);
    transcript.texts_.reserve(walk.records.size() * bytesOfARecord);
    constexpr size_t ahead = 4;
    for (size_t i = 0; i < walk.records.size(); ++i) {
        if (i + ahead < walk.records.size()) FetchAhead(*walk.records[i + ahead]);
        transcript.Add(*walk.records[i], walk.records[i]->Id());
    }
    return transcript;
}

void Transcript::Add(const Saveable& record, int32_t id) {
    records_.push_back({&record.GetSaveClass(), id});
    record.WriteAttributes(*this);
}

void Transcript::AddAttribute(std::string_view key, std::string_view text) {
    texts_ += text;
    EndAttribute(key);
}

void Transcript::AddAttribute(const Field& field, const void* place) {
    if (AddAttributeText(field, place, texts_)) EndAttribute(field.key);
}

void Transcript::EndAttribute(std::string_view key) {
    auto textEnd = static_cast<uint32_t>(texts_.size());
    texts_ += key;
    attributes_.push_back({textEnd, static_cast<uint32_t>(texts_.size())});
    ++records_.back().attributes;
}

std::string Transcript::ToArchive() const {
    JsonWriter archive(KTMiniJSON::Style());
    archive.Reserve(texts_.size() * 3 / 2);
    archive.BeginTable();
    std::string_view texts = texts_;
    size_t begin = 0;
    auto attribute = attributes_.begin();
    for (const auto& [saveClass, id, attributes] : records_) {
        archive.Key(SaveName{saveClass->fullName, id}.ToText());
        archive.BeginTable();
        archive.Key(Saveable::ATTR_NAME_ID_STR);
        archive.Text(std::to_string(id));
        for (auto end = attribute + static_cast<ptrdiff_t>(attributes); attribute != end; ++attribute) {
            auto [textEnd, keyEnd] = *attribute;
            archive.Key(texts.substr(textEnd, keyEnd - textEnd));
            archive.Text(texts.substr(begin, textEnd - begin));
            begin = keyEnd;
        }
        archive.EndTable();
    }
    archive.EndTable();
    return archive.Take();
}

}  // namespace Vellmoor
