// What a client asks for, taken out of its frame: "?d=" and an address-coded text of pairs that ends in its
// own MD5 sign. This is written apart from the client's side on purpose: a mistake there shows here.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_map>

namespace Vellmoor::server {

class Request {
  public:
    static constexpr std::string_view packedMark{"\x1F\x8B\x08\x00", 4};

    // Raises a FormatError for what is no whole request with its sign, or grows beyond `largest` bytes.
    Request(std::string frame, size_t largest);

    int32_t MsgId() const { return Int("MsgId"); }
    int32_t ActionId() const { return Int("actionId"); }

    // A missing text is an empty one; a missing number, or one that is none, raises a FormatError.
    const std::string& Text(const std::string& key) const;
    int32_t Int(const std::string& key) const;

  private:
    std::unordered_map<std::string, std::string> values_;
};

}  // namespace Vellmoor::server
