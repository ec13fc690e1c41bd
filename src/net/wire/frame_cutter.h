// Cuts the stream of bytes that a connection receives into frames, however it arrives.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace Vellmoor {

class FrameCutter {
  public:
    // Hands over each complete frame, without its length. A length that cannot be is a FormatError.
    void Add(std::string_view bytes, const std::function<void(std::string frame)>& take);

  private:
    // Moves as many bytes as are missing to that size.
    static bool Fill(std::string& part, size_t size, std::string_view& bytes);

    std::string length_, frame_;
};

}  // namespace Vellmoor
