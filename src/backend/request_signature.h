// Shows that a request comes from somebody who has the key, which itself never travels: it signs the time,
// the path and the body.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "base/date_time.h"

namespace Vellmoor {

// An id and the key that belongs to it, as they are given out: "id:key".
struct AccessKey {
    std::string id, key;

    // Nothing for a text of another form.
    static std::optional<AccessKey> From(std::string_view text);
};

struct RequestSignature {
    static constexpr auto header = "X-Signature";
    static constexpr auto lasts = std::chrono::minutes(5);  // for clocks that differ, and no longer

    // The header's value: "id time signature".
    static std::string Sign(const AccessKey& key, DateTime utcNow, std::string_view path,
                            std::string_view body);
    static bool IsGood(std::string_view signature, const AccessKey& key, DateTime utcNow,
                       std::string_view path, std::string_view body);
};

}  // namespace Vellmoor
