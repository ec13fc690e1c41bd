// A text column or attribute can be missing, which is not the same as empty: both are written differently.
// Text is a std::string that remembers this, and can be passed wherever a string is wanted.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class Text : public std::string {
  public:
    Text() = default;
    Text(std::nullptr_t) {}
    Text(std::string text) : std::string(std::move(text)), given_(true) {}
    Text(std::string_view text) : std::string(text), given_(true) {}
    Text(const char* text) : std::string(text), given_(true) {}

    bool IsMissing() const { return !given_ && empty(); }

    friend bool operator==(const Text& a, const Text& b) {
        return a.IsMissing() == b.IsMissing() && std::string_view(a) == std::string_view(b);
    }
    friend bool operator==(const Text& a, std::string_view b) { return std::string_view(a) == b; }
    friend bool operator==(const Text& a, const char* b) { return std::string_view(a) == b; }
    friend bool operator==(const Text& a, const std::string& b) { return std::string_view(a) == b; }

  private:
    bool given_ = false;
};

}  // namespace Vellmoor

template <>
struct std::hash<Vellmoor::Text> : std::hash<std::string> {};
