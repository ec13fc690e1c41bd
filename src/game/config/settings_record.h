// Settings that designers write by hand: plain fields stand as attributes, records as elements inside. What a
// field means, and which rows of the tables it names, stands in its declaration; vellmoor-pack checks it.
#pragma once

#include "base/fields.h"

namespace Vellmoor {

struct SettingsRecord {
    static constexpr XmlForm xmlForm{.attributes = true};
};

}  // namespace Vellmoor
