#include "game/tables/attribute_lines.h"

#include "base/field_text.h"
#include "base/utf8.h"

namespace Vellmoor {

std::string_view AttributeLines::Find(std::string_view name) const {
    for (size_t begin = 0; begin < text_.size();) {
        auto line = text_.substr(begin, text_.find('\n', begin) - begin);
        begin += line.size() + 1;
        if (line.starts_with(name) && line.substr(name.size()).starts_with(':'))
            return line.substr(name.size() + 1);
    }
    return {};
}

std::string AttributeLines::Argument(std::string_view name, size_t index, std::string_view missing) const {
    auto found = Find(name);
    if (found.data() == nullptr) return std::string(missing);
    auto arguments = Split(found, ",");
    return index < arguments.size() ? arguments[index] : std::string(missing);
}

int AttributeLines::Number(std::string_view name, size_t index, int missing) const {
    auto text = Argument(name, index);
    return text.empty() ? missing : FromText<int32_t>(text);
}

double AttributeLines::Real(std::string_view name, size_t index, double missing) const {
    auto text = Argument(name, index);
    return text.empty() ? missing : FromText<double>(text);
}

}  // namespace Vellmoor
