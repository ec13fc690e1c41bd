// Fields that an answer may leave out, where a list without items, or the number 0, says something else.
#pragma once

#include <optional>

#include "base/fields.h"

namespace Vellmoor {

template <class Item>
using OptionalList = std::optional<std::vector<Item>>;

// Whoever reads a list clears it first: what wasn't cleared was never there.
template <class Item>
struct FieldTypeFor<OptionalList<Item>> {
    using List = OptionalList<Item>;

    static FieldType Make() {
        static constexpr ListAccess access = {
            &FieldTypeOf<Item>,
            [](const void* list) { return Of(list) ? Of(list)->size() : 0; },
            [](void* list, size_t index) -> void* { return &Of(list)->at(index); },
            [](void* list) -> void* { return &Of(list)->emplace_back(); },
            [](void* list) { Of(list)->pop_back(); },
            [](void* list) { Of(list).emplace(); },
        };
        return {.kind = FieldKind::List, .type = typeid(List), .list = &access};
    }

  private:
    static List& Of(void* list) { return *static_cast<List*>(list); }
    static const List& Of(const void* list) { return *static_cast<const List*>(list); }
};

// Missing, or its digits.
using OptionalNumber = Text;

}  // namespace Vellmoor
