/*
 * Writes the running game as lines of text and compares two such texts. RunAsText starts at
 * GameRuntimeData, and AddRecord goes down through the fields of each record, carrying the way so
 * far as a prefix. Values end in a line each, and Difference then treats the lines as a set
 * without regard to their order.
 */
#include "round/developers/run_as_text.h"

#include <algorithm>

#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "persist/save/attribute_text.h"
#include "persist/save/saveable_dictionary.h"

namespace Vellmoor {

namespace {

// Whether or not anybody has read it so far, which makes a default part of the save.
void AddValue(const Field& field, const void* place, std::string& text) {
    // The mark is set only while the value is written and then put back, so that making the text
    // does not change what a later save holds.
    auto& isPresent = SavedAccessOf(field).mark(const_cast<void*>(place)).present;
    bool wasPresent = std::exchange(isPresent, true);
    AddAttributeText(field, place, text);
    isPresent = wasPresent;
}

// An entry comes into being when somebody asks for it: one that says no is like none.
void AddEntries(const SaveableDictionary& entries, const std::string& way, std::string& text) {
    for (auto [key, value] : entries) {
        auto entry = value.AsText();
        if (entry.empty() || entry == "0" || entry == "false") continue;
        text.append(way).append(key).append("=").append(entry).append("\n");
    }
}

void AddRecord(Saveable& record, const std::string& way, std::string& text) {
    if (auto* entries = dynamic_cast<SaveableDictionary*>(&record)) AddEntries(*entries, way, text);
    for (const auto& field : record.GetSaveClass().fields()) {
        if (field.key == "LocationRecord") continue;  // the id of a place
        void* place = field.In(&record);
        auto name = way + std::string(field.key);
        const auto* children = SavedAccessOf(field).children;
        if (children == nullptr) {
            text += name + "=";
            AddValue(field, place, text);
            text += "\n";
            continue;
        }
        // Members of a list get their index, as in XiaKeMembers[0]., while a single child has only
        // its name. An empty place gives no line, but the ones after it keep their numbers.
        for (size_t i = 0; i < children->count(place); ++i) {
            auto* child = children->at(place, i);
            auto number = children->isList ? "[" + std::to_string(i) + "]" : "";
            if (child != nullptr) AddRecord(*child, name + number + ".", text);
        }
    }
}

std::vector<std::string> SortedLines(const std::string& text) {
    auto lines = Split(text, "\n");
    std::ranges::sort(lines);
    return lines;
}

}  // namespace

std::string RunAsText() {
    auto& saves = VellmoorGameSaveMgr::Instance();
    // Sent before the first record is read, so that listeners can still bring their values into
    // it; afterWriting follows when the text is complete.
    saves.beforeWriting.Send();
    std::string text;
    AddRecord(*GameRuntimeData::Instance(), "", text);
    saves.afterWriting.Send();
    return text;
}

std::string Difference(const std::string& before, const std::string& after) {
    // set_difference needs both sides sorted. A changed value shows up twice, as "- Hp=120" and "+
    // Hp=90" behind the same way. Repeated lines are counted: three before and one after give two
    // with a minus.
    auto old = SortedLines(before), now = SortedLines(after);
    std::vector<std::string> gone, added;
    std::ranges::set_difference(old, now, std::back_inserter(gone));
    std::ranges::set_difference(now, old, std::back_inserter(added));
    std::string text;
    for (const auto& line : gone) text += "- " + line + "\n";
    for (const auto& line : added) text += "+ " + line + "\n";
    return text;
}

}  // namespace Vellmoor
