/*
 * Packs and unpacks byte strings with zlib, as a zlib or a gzip stream. Deflate and Inflater::Read
 * both loop over the library, giving it input when it has none and collecting what it puts out.
 * Inflate is an Inflater whose source hands over the whole input once; its limit holds for the sum
 * of all reads.
 */
#include "util/pack/zip.h"

#include <zlib.h>

#include <array>

#include "base/errors.h"

namespace Vellmoor {

namespace {

constexpr size_t longestPiece = 1 << 30;  // the library counts in 32 bits

// 15 is the largest window, 32 KiB; adding 16 asks zlib for the gzip wrapping.
int WindowBits(ZipForm form) {
    return form == ZipForm::Gzip ? 15 + 16 : 15;
}

// Hands the next piece of `bytes` to the library and takes it off the view.
void Feed(z_stream& stream, std::string_view& bytes) {
    auto piece = bytes.substr(0, longestPiece);
    // zlib declares its input without const but doesn't write to it.
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(piece.data()));
    stream.avail_in = static_cast<uInt>(piece.size());
    bytes.remove_prefix(piece.size());
}

void SetOutput(z_stream& stream, std::span<char> room) {
    stream.next_out = reinterpret_cast<Bytef*>(room.data());
    stream.avail_out = static_cast<uInt>(std::min(room.size(), longestPiece));
}

}  // namespace

std::string Deflate(std::string_view data, ZipForm form, int level) {
    z_stream stream{};
    if (deflateInit2(&stream, level, Z_DEFLATED, WindowBits(form), 8, Z_DEFAULT_STRATEGY) != Z_OK) {
        throw std::bad_alloc();
    }
    std::unique_ptr<z_stream, decltype(&deflateEnd)> end(&stream, deflateEnd);

    std::string packed;
    std::array<char, 65536> room;
    int result = Z_OK;
    while (result != Z_STREAM_END) {
        if (stream.avail_in == 0) Feed(stream, data);
        SetOutput(stream, room);
        // `data` is empty as soon as its last piece has been handed over, and from then on each
        // call asks to finish until the stream has ended. Empty input starts that way and still
        // gives a valid stream.
        result = deflate(&stream, data.empty() ? Z_FINISH : Z_NO_FLUSH);
        packed.append(room.data(), room.size() - stream.avail_out);
    }
    return packed;
}

// Lies on the heap because zlib's inner state points back to `stream`, which must therefore not
// move. `waiting` holds bytes from `next` that zlib hasn't been given yet.
struct Inflater::State {
    std::function<std::string_view()> next;
    size_t allowed;
    std::string_view waiting;
    bool ended = false;
    z_stream stream{};
};

Inflater::Inflater(ZipForm form, size_t limit, std::function<std::string_view()> next)
    : state_(std::make_unique<State>(std::move(next), limit)) {
    if (inflateInit2(&state_->stream, WindowBits(form)) != Z_OK) throw std::bad_alloc();
}

Inflater::~Inflater() {
    inflateEnd(&state_->stream);
}

size_t Inflater::Read(std::span<char> into) {
    auto& [next, allowed, waiting, ended, stream] = *state_;
    size_t filled = 0;
    while (filled < into.size() && !ended) {
        SetOutput(stream, into.subspan(filled));
        uInt room = stream.avail_out;
        // Tried before any feeding, so that output still held in the library comes out first.
        // Z_BUF_ERROR means that nothing was read or written, so going round again loses nothing.
        int result = inflate(&stream, Z_NO_FLUSH);
        if (result == Z_BUF_ERROR) {  // nothing left to work on
            if (waiting.empty()) waiting = next();
            if (waiting.empty()) throw FormatError("压缩数据不完整。");
            Feed(stream, waiting);
            continue;
        }
        if (result != Z_OK && result != Z_STREAM_END) throw FormatError("压缩数据已损坏。");

        size_t count = room - stream.avail_out;
        // `allowed` shrinks over all calls: with a limit of 100, 60 bytes leave 40, and 50 more
        // raise the error.
        if (count > allowed) throw FormatError("压缩数据超过了允许的大小。");
        allowed -= count;
        filled += count;
        ended = result == Z_STREAM_END;
    }
    return filled;
}

std::string Inflate(std::string_view packed, ZipForm form, size_t limit) {
    // The first call gives everything and leaves an empty view, which the second call returns as
    // the end.
    Inflater inflater(form, limit, [left = packed]() mutable { return std::exchange(left, {}); });
    std::string data;
    // Room that stays empty costs nothing, and texts seldom shrink to less than an eighth: no copies while
    // growing.
    data.reserve(std::min(limit, packed.size() * 8));
    std::array<char, 32768> buffer;  // here: fresh memory can take longer than to unpack a small file
    while (size_t count = inflater.Read(buffer)) data.append(buffer.data(), count);
    return data;
}

}  // namespace Vellmoor
