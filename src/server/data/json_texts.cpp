/*
 * Checks the shape of the JSON while it is being read and passes each text on at once. The number
 * of tables picks the shape: 1 and 2 for nested tables, 0 for a plain list. A wrong shape raises
 * an error only when it is reached, so earlier texts have been told by then; a caller that stores
 * them needs a change it can drop.
 */
#include "server/data/json_texts.h"

#include "util/json/json_reader.h"
#include "util/json/json_writer.h"

namespace Vellmoor::server {

namespace {

constexpr size_t mostTexts = 10'000'000;  // a whole saved game has a million
constexpr size_t largestTable = 1000 << 20;

class Receiver final : public JsonReceiver {
  public:
    // Texts stand in so many tables, one inside the other, or without any in a list.
    Receiver(size_t tables, const JsonTexts::HearPart& hear) : names_(tables), hear_(hear) {}

    void BeginTable() override { Enter(!names_.empty()); }
    // Relies on a key coming only inside a table, where depth_ is at least 1. A key overwrites the
    // last one of its level, so names_ holds the path to the current text.
    void Key(std::string_view key) override { names_[depth_ - 1] = key; }
    void EndTable() override { --depth_; }
    void BeginList() override { Enter(names_.empty()); }
    void EndList() override { --depth_; }
    void Text(std::string_view text) override { Tell(&text); }
    void Missing() override { Tell(nullptr); }
    void Number(double) override { Expect(false); }
    void Bool(bool) override { Expect(false); }

  private:
    static void Expect(bool isExpected) {
        if (!isExpected) throw FormatError("unexpected JSON");
    }
    // A list has no names but is still one level deep.
    size_t Deepest() const { return std::max<size_t>(names_.size(), 1); }
    void Enter(bool isRightKind) {
        Expect(isRightKind && depth_ < Deepest());
        ++depth_;
    }
    void Tell(const std::string_view* text) {
        // A text must stand at the full depth: with two tables, {"a": "x"} comes at depth 1
        // instead of 2 and is refused. An empty table passes and tells nothing.
        Expect(depth_ == Deepest() && ++told_ <= mostTexts);
        // The names are views into names_ that the next key overwrites, so a listener has to copy
        // what it wants to keep.
        hear_(names_.size() > 1 ? names_[0] : "", names_.empty() ? "" : names_.back(), text);
    }

    std::vector<std::string> names_;
    size_t depth_ = 0, told_ = 0;
    const JsonTexts::HearPart& hear_;
};

void Read(std::string_view json, size_t tables, const JsonTexts::HearPart& hear) {
    Receiver receiver(tables, hear);
    ReadJson(json, receiver);
}

std::string_view Given(const std::string_view* text) {
    if (text == nullptr) throw FormatError("a text is missing");
    return *text;
}

}  // namespace

void JsonTexts::ReadTable(std::string_view json, const HearText& hear) {
    Read(json, 1, [&](auto, auto name, auto* text) { hear(name, Given(text)); });
}

void JsonTexts::ReadTables(std::string_view json, const HearPart& hear) {
    Read(json, 2, hear);
}

void JsonTexts::ReadList(std::string_view json, const std::function<void(std::string_view text)>& hear) {
    Read(json, 0, [&](auto, auto, auto* text) { hear(Given(text)); });
}

void JsonTexts::Add(JsonWriter& table, std::string_view name, std::string_view text) {
    if (table.Size() + text.size() > largestTable) throw Error("数据过大");
    table.Key(name);
    table.Text(text);
}

}  // namespace Vellmoor::server
