/*
 * Keeps a list of key and value texts in memory and stores it whole, as one XML text under one
 * settings key. Numbers are kept as text too. SetParam() and SetParamString() change only the
 * memory until Save() is called; the other setters and ClearAll() store at once.
 */
#include "game/saves/global_data.h"

#include "base/field_text.h"
#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "engine/platform/settings.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

namespace {

constexpr char globalKey[] = "global";

struct GameSaveKeyValues {
    FIELD(Text, key);
    FIELD(Text, value);
};

struct GlobalSave {
    FIELD(std::vector<GameSaveKeyValues>, KeyValues);
};

struct Stored {
    Stored() { Load(); }
    void Load() {
        // Emptied first: changes not yet saved are dropped, and when nothing is stored or the XML
        // can't be read the list stays empty.
        save = {};
        auto xml = engine::Settings().GetText(globalKey);
        if (xml.empty()) return;
        engine::Guarded("the stored global data", [&] { save = *ReadXml<GlobalSave>(xml); });
    }

    GlobalSave save;
};

std::vector<GameSaveKeyValues>& KeyValues() {
    return ProcessWide<Stored>().save.KeyValues;
}

// The pointer goes into the vector, so it is good only until a pair is added or the list is
// cleared or loaded anew.
GameSaveKeyValues* Find(std::string_view key) {
    auto found = std::ranges::find_if(KeyValues(), [&](const auto& pair) { return pair.key == key; });
    return found == KeyValues().end() ? nullptr : &*found;
}

}  // namespace

void GlobalData::Load() {
    ProcessWide<Stored>().Load();
}

void GlobalData::Save() {
    engine::Settings().Set(globalKey, WriteXml(ProcessWide<Stored>().save));
}

void GlobalData::ClearAll() {
    KeyValues().clear();
    Save();
}

std::string GlobalData::GetParamString(std::string_view key) {
    auto* pair = Find(key);
    return pair == nullptr ? "" : std::string(pair->value);
}

void GlobalData::SetParamString(std::string_view key, const std::string& value) {
    auto* pair = Find(key);
    if (pair == nullptr) {
        pair = &KeyValues().emplace_back();
        pair->key = key;
    }
    pair->value = value;
}

int32_t GlobalData::GetParam(std::string_view key) {
    auto* pair = Find(key);
    return pair == nullptr ? 0 : FromText<int32_t>(pair->value);
}

void GlobalData::SetParam(std::string_view key, int32_t value) {
    SetParamString(key, std::to_string(value));
}

void GlobalData::SetAndSave(std::string_view key, int32_t value) {
    SetParam(key, value);
    Save();
}

void GlobalData::SetCurrentServerName(const std::string& name) {
    SetParamString(LAST_SERVER_NAME, name);
    Save();
}

int32_t GlobalData::ParamAdd(std::string_view key, int32_t value) {
    // A missing key counts as 0: adding 5 to a new key stores and returns 5, and adding 3 more
    // gives 8.
    int32_t sum = GetParam(key) + value;
    SetAndSave(key, sum);
    return sum;
}

}  // namespace Vellmoor
