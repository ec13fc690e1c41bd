// What a row says about itself in one line, a key and its arguments: "Garrison:1,0".
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class MGAttribute {
  public:
    explicit MGAttribute(std::string_view line);  // without a colon it raises a FormatError
    MGAttribute(std::string_view key, std::string_view arguments);

    std::string key;

    const std::vector<std::string>& Argvs() const { return argvs_; }
    std::string ArgvsString() const;
    std::string ToString() const { return key + ":" + ArgvsString(); }

    // These raise a FormatError for what isn't there or can't be read.
    const std::string& GetParamString(size_t index) const;
    int32_t GetParamInt(size_t index) const;
    float GetParamFloat(size_t index) const { return static_cast<float>(GetParamDouble(index)); }
    double GetParamDouble(size_t index) const;

  private:
    [[noreturn]] void RefuseArgument() const;

    std::vector<std::string> argvs_;
};

}  // namespace Vellmoor
