/*
 * Reads a theme from top to bottom into two maps. Every attribute passes through PutIn together
 * with the values read so far, so a style or value can build only on what stands above it. The
 * first fault ends the reading, so there is no half-read theme.
 */
#include "engine/layout/theme.h"

#include "engine/layout/layouts.h"

namespace Vellmoor::engine {

Theme::Theme(const MarkupFile& file) {
    for (auto element : file.Root()) {
        std::string_view kind = element.name();
        std::string place = file.PlaceOf(element);
        try {
            if (kind == "values") {
                for (auto value : element.attributes())
                    values_[value.name()] = PutIn(value.value(), {&values_});
            } else if (kind == "style") {
                Attributes style;
                for (auto attribute : element.attributes()) {
                    style.Set({attribute.name(), PutIn(attribute.value(), {&values_}), place});
                }
                // A later style of the same name replaces the earlier one whole; their attributes
                // are not merged.
                styles_[style.Take("name")] = style;
            } else {
                throw LayoutError("a theme holds values and styles, not <" + std::string(kind) + ">");
            }
        } catch (const LayoutError& error) {
            throw LayoutError(place + error.what());
        }
    }
}

const Attributes* Theme::FindStyle(std::string_view name) const {
    auto found = styles_.find(name);
    return found == styles_.end() ? nullptr : &found->second;
}

}  // namespace Vellmoor::engine
