// Bytes travel as std::string and std::string_view; only what is read piece by piece comes as a standard
// stream. These helpers read and copy such streams and raise the errors that a stream would keep to itself.
#pragma once

#include <iosfwd>
#include <span>
#include <string>

namespace Vellmoor::StreamExt {

// Copies to the end and flushes.
void DumpTo(std::istream& source, std::ostream& destination);
void DumpTo(std::istream& source, std::ostream& destination, std::span<char> buffer);

// Fills the buffer; less than that comes only at the end of the stream.
size_t Read(std::istream& source, std::span<char> buffer);
// At most `count` bytes. Memory grows only with what is really there, so the count may come from outside.
std::string Read(std::istream& source, size_t count);

}  // namespace Vellmoor::StreamExt
