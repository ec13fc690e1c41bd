/*
 * Manages a valid range, offset_ and size_, within a string that may be longer than the range, so
 * that its memory can be reused.
 */
#include "util/tasks/smart_buffer.h"

#include "base/errors.h"

namespace Vellmoor {

namespace {
// A few large messages must not tie up memory in every pooled buffer.
constexpr size_t mostKeptBytes = 16 * 1024;
}  // namespace

void SmartBuffer::Reset() {
    if (data_.capacity() > mostKeptBytes) data_ = std::string();
    offset_ = size_ = 0;
}

void SmartBuffer::Reset(size_t size) {
    // Never shortens data_: asking for 100 bytes after 500 leaves 500 in place, with the first 100
    // valid.
    data_.resize(std::max(data_.size(), size));
    offset_ = 0;
    size_ = size;
}

void SmartBuffer::Reset(std::string&& bytes) {
    data_ = std::move(bytes);
    offset_ = 0;
    size_ = data_.size();
}

void SmartBuffer::Reset(size_t headSize, std::string_view bytes) {
    // The valid range includes the gap, which may still hold bytes from earlier use.
    Reset(headSize + bytes.size());
    bytes.copy(data_.data() + headSize, bytes.size());
}

void SmartBuffer::SetRange(size_t offset, size_t size) {
    // Comparing with the difference avoids the overflow that offset + size could have; the first
    // test keeps that difference from wrapping.
    if (offset > data_.size() || size > data_.size() - offset) {
        throw IndexError("a buffer of " + std::to_string(data_.size()) + " bytes has no part of " +
                         std::to_string(size) + " from " + std::to_string(offset));
    }
    offset_ = offset;
    size_ = size;
}

}  // namespace Vellmoor
