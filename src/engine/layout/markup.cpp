#include "engine/layout/markup.h"

#include "engine/layout/layouts.h"
#include "engine/pictures/sprite.h"

namespace Vellmoor::engine {

MarkupFile::MarkupFile(std::string_view key) : key_(key) {
    if (!Assets().Read(key, text_)) throw LayoutError("there is no layout " + key_);
    for (size_t end = text_.find('\n'); end != std::string::npos; end = text_.find('\n', end + 1))
        lineEnds_.push_back(static_cast<std::ptrdiff_t>(end));
    auto result = document_.load_buffer(text_.data(), text_.size());
    if (!result) throw LayoutError(PlaceOf(result.offset) + result.description());
}

bool MarkupFile::Exists(std::string_view key) {
    std::string text;
    return Assets().Read(key, text);
}

std::string MarkupFile::PlaceOf(std::ptrdiff_t offset) const {
    auto line = std::lower_bound(lineEnds_.begin(), lineEnds_.end(), offset) - lineEnds_.begin() + 1;
    return key_ + ":" + std::to_string(line) + ": ";
}

// --- Attributes ---

void Attributes::Set(Attribute attribute) {
    std::erase_if(all_, [&](const auto& old) { return old.name == attribute.name; });
    all_.push_back(std::move(attribute));
}

void Attributes::Add(const Attributes& later) {
    for (const auto& attribute : later) Set(attribute);
}

const Attribute* Attributes::Find(std::string_view name) const {
    auto found = std::find_if(all_.begin(), all_.end(), [&](const auto& one) { return one.name == name; });
    return found == all_.end() ? nullptr : &*found;
}

std::string Attributes::Take(std::string_view name) {
    const Attribute* found = Find(name);
    std::string value = found == nullptr ? "" : found->value;
    std::erase_if(all_, [&](const auto& one) { return one.name == name; });
    return value;
}

// --- NamedValues ---

std::string PutIn(std::string_view text, const std::vector<const NamedValues*>& known) {
    std::string result;
    while (true) {
        auto dollar = text.find('$');
        result += text.substr(0, dollar);
        if (dollar == std::string_view::npos) return result;
        text.remove_prefix(dollar + 1);
        size_t length = 0;
        while (length < text.size() &&
               (std::isalnum(static_cast<unsigned char>(text[length])) || text[length] == '_')) {
            ++length;
        }
        auto name = text.substr(0, length);
        text.remove_prefix(length);
        const std::string* value = nullptr;
        for (const NamedValues* values : known) {
            auto found = values->find(name);
            if (found != values->end()) value = &found->second;
            if (value != nullptr) break;
        }
        if (value == nullptr) throw LayoutError("nothing is called $" + std::string(name));
        result += *value;
    }
}

}  // namespace Vellmoor::engine
