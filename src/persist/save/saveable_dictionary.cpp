#include "persist/save/saveable_dictionary.h"

namespace Vellmoor {

Text SaveableStringDictionary::Get(std::string_view key) const {
    auto found = entries_.find(key);
    return found == entries_.end() ? Text() : Text(found->second);
}

void SaveableStringDictionary::Set(std::string_view key, const Text& text) {
    if (text.IsMissing()) {
        Remove(key);
    } else {
        Put(key, text);
    }
}

void SaveableStringDictionary::ReadAttributes(const JsonTable& attributes, RecordSource&) {
    for (auto [key, value] : attributes) {
        if (key != ATTR_NAME_ID_STR) entries_.emplace(key, value.ToText());
    }
}

int32_t SaveableNumberDictionary::Get(std::string_view key) {
    auto found = entries_.find(key);
    if (found != entries_.end()) return found->second;
    Put(key, 0);
    return 0;
}

void SaveableNumberDictionary::ReadAttributes(const JsonTable& attributes, RecordSource& records) {
    for (auto [key, value] : attributes) {
        if (key == ATTR_NAME_ID_STR) continue;
        auto number = ParseInt(value.ToText());
        if (!number) records.Warn(Format("无法将数据 {0} 转化为 {1}", {value.ToText(), "int"}));
        entries_.emplace(key, number.value_or(0));
    }
}

}  // namespace Vellmoor
