// What the tests of packs and codecs work on.
#pragma once

#include <memory>
#include <sstream>
#include <string>

namespace Vellmoor {

inline std::string Sample(size_t size) {
    std::string bytes;
    for (size_t i = 0; i < size; ++i) bytes += static_cast<char>(7 * i + 3);
    return bytes;
}

// The message of the error that the call raises, empty when there is none.
template <class Call>
std::string ErrorOf(Call call) {
    try {
        call();
        return "";
    } catch (const std::exception& error) {
        return error.what();
    }
}

// Reads in steps of any size, as a parser would.
inline std::string ReadAll(std::istream& input) {
    std::string data;
    char piece[7001];
    for (std::streamsize step = 1; input.read(piece, step) || input.gcount() > 0;
         step = 3 * step % 7000 + 1) {
        data.append(piece, static_cast<size_t>(input.gcount()));
    }
    return data;
}

inline std::unique_ptr<std::istream> StreamOf(const std::string& bytes) {
    return std::make_unique<std::istringstream>(bytes);
}

}  // namespace Vellmoor
