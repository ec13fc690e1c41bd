// A datagram or message on its way through the network: its bytes, with room in front for a header. Pooled
// buffers keep their memory for the next message, so that traffic does not allocate.
#pragma once

#include <span>
#include <string>
#include <string_view>

namespace Vellmoor {

class SmartBuffer {
  public:
    SmartBuffer() = default;
    explicit SmartBuffer(size_t size) { Reset(size); }
    explicit SmartBuffer(std::string&& bytes) { Reset(std::move(bytes)); }
    SmartBuffer(size_t headSize, std::string_view bytes) { Reset(headSize, bytes); }

    void Reset();                                         // to an empty buffer
    void Reset(size_t size);                              // room for so many bytes, not cleared
    void Reset(std::string&& bytes);                      // takes them over without copying
    void Reset(size_t headSize, std::string_view bytes);  // copies them behind a gap

    std::span<char> Data() { return std::span(data_).subspan(offset_, size_); }
    std::string_view View() const { return std::string_view(data_).substr(offset_, size_); }
    size_t Offset() const { return offset_; }
    size_t Size() const { return size_; }
    // Makes another part of the memory the valid one; a part that lies outside of it is an IndexError.
    void SetRange(size_t offset, size_t size);

  private:
    std::string data_;
    size_t offset_ = 0, size_ = 0;
};

// With what its users need to know about it, such as when it arrived.
template <class T>
class SmartBufferEx : public SmartBuffer {
  public:
    using SmartBuffer::SmartBuffer;

    void ResetBeforeReturnToPool() {
        Reset();
        State = T();
    }

    T State = T();
};

}  // namespace Vellmoor
