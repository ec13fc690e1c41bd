/*
 * Searches the text anew on each call and makes an MGAttribute only of the first line that
 * matches.
 */
#include "game/tables/attribute_lines.h"

namespace Vellmoor {

std::optional<MGAttribute> AttributeLines::Find(std::string_view name) const {
    for (size_t begin = 0; begin < text_.size();) {
        // In the last line find gives npos, and substr then stops at the end of the text.
        auto line = text_.substr(begin, text_.find('\n', begin) - begin);
        begin += line.size() + 1;
        // The colon must follow at once, so "Garrison" doesn't match "GarrisonMax:1".
        if (line.starts_with(name) && line.substr(name.size()).starts_with(':')) return MGAttribute(line);
    }
    return std::nullopt;
}

std::optional<MGAttribute> AttributeLines::Holding(std::string_view name, size_t index) const {
    auto line = Find(name);
    if (line && (index >= line->Argvs().size() || line->GetParamString(index).empty())) line.reset();
    return line;
}

std::string AttributeLines::Argument(std::string_view name, size_t index, std::string_view missing) const {
    auto line = Find(name);
    return line && index < line->Argvs().size() ? line->GetParamString(index) : std::string(missing);
}

int AttributeLines::Number(std::string_view name, size_t index, int missing) const {
    auto line = Holding(name, index);
    return line ? line->GetParamInt(index) : missing;
}

double AttributeLines::Real(std::string_view name, size_t index, double missing) const {
    auto line = Holding(name, index);
    return line ? line->GetParamDouble(index) : missing;
}

}  // namespace Vellmoor
