/*
 * Reads and copies standard streams in pieces and turns their silent failure states into
 * exceptions. The other functions rest on the Read that fills a span: a count of 0 ends a copy,
 * and a short count ends the reading of a string.
 */
#include "util/pack/stream_ext.h"

#include <istream>
#include <ostream>

#include "base/errors.h"

namespace Vellmoor {

namespace {
constexpr size_t bufferSize = 131072;
}

void StreamExt::DumpTo(std::istream& source, std::ostream& destination) {
    std::vector<char> buffer(bufferSize);
    DumpTo(source, destination, buffer);
}

void StreamExt::DumpTo(std::istream& source, std::ostream& destination, std::span<char> buffer) {
    // Without room Read would return 0, which the loop takes for the end, and nothing would be
    // copied.
    if (buffer.empty()) throw IndexError("DumpTo: a buffer without room");
    while (size_t count = Read(source, buffer))
        destination.write(buffer.data(), static_cast<std::streamsize>(count));
    // A failed write leaves its mark on the stream, so one look after the flush covers the whole
    // loop.
    if (!destination.flush()) throw Error("写入数据流失败。");
}

size_t StreamExt::Read(std::istream& source, std::span<char> buffer) {
    if (source.eof()) return 0;
    source.read(buffer.data(), static_cast<std::streamsize>(buffer.size()));
    // Reaching the end early also sets the fail state; only failure without the end is an error.
    if (!source && !source.eof()) throw Error("读取数据流失败。");
    return static_cast<size_t>(source.gcount());
}

std::string StreamExt::Read(std::istream& source, size_t count) {
    std::string bytes;
    while (bytes.size() < count) {
        size_t before = bytes.size();
        // A count of 300000 is read as 131072, 131072 and 37856 bytes.
        size_t wanted = std::min(count - before, bufferSize);
        bytes.resize(before + wanted);
        size_t got = Read(source, std::span(bytes).subspan(before));
        bytes.resize(before + got);
        if (got < wanted) break;
    }
    return bytes;
}

}  // namespace Vellmoor
