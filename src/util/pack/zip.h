// Deflate and inflate in the two wrappings that packs and messages use. What is unpacked comes from files and
// the network, where a few bytes can stand for gigabytes: every caller says how much it is ready to take.
#pragma once

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>

namespace Vellmoor {

enum class ZipForm { Zlib, Gzip };

std::string Deflate(std::string_view data, ZipForm form, int level);
std::string Inflate(std::string_view packed, ZipForm form, size_t limit);

// Unpacks piece by piece.
class Inflater {
  public:
    // `next` gives the next packed bytes, which stay in place until it is called again; none at the end.
    Inflater(ZipForm form, size_t limit, std::function<std::string_view()> next);
    ~Inflater();

    // Fills `into`; less than that comes only at the end.
    size_t Read(std::span<char> into);

  private:
    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace Vellmoor
