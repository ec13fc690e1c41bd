// Bytes written and read by hand, so that the tests don't lean on the code that they test.
#pragma once

#include <charconv>
#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

// "0E 00 6a6d"
inline std::string FromHex(std::string_view digits) {
    std::string compact(digits);
    std::erase(compact, ' ');
    std::string bytes;
    for (size_t i = 0; i < compact.size(); i += 2) {
        bytes += static_cast<char>(std::stoi(compact.substr(i, 2), nullptr, 16));
    }
    return bytes;
}

inline std::string Int(int32_t number) {
    std::string bytes;
    for (int shift = 0; shift < 32; shift += 8)
        bytes += static_cast<char>(static_cast<uint32_t>(number) >> shift);
    return bytes;
}

inline std::string Counted(std::string_view text) {
    return Int(static_cast<int32_t>(text.size())).append(text);
}

inline std::string UrlDecoded(std::string_view text) {
    std::string decoded;
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '%') {
            uint8_t byte = 0;
            std::from_chars(&text[i + 1], &text[i + 1] + 2, byte, 16);
            decoded += static_cast<char>(byte);
            i += 2;
        } else {
            decoded += text[i];
        }
    }
    return decoded;
}

// A plain reply without the length of its frame.
inline std::string ReplyBytes(int32_t msgId, int32_t actionId, const std::string& body, int32_t error = 0,
                              const std::string& description = "") {
    std::string fields = Int(error) + Int(msgId) + Counted(description) + Int(actionId) + Counted("3") + body;
    return Int(static_cast<int32_t>(fields.size()) + 4) + fields;
}

}  // namespace Vellmoor
