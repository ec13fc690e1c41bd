// Packs that are read piece by piece, without holding the packed or the unpacked file in memory. They are
// standard input streams, and chain: a DeKTIconzipStream over a DeEasyDesStream over a file reads the game's
// table file.
#pragma once

#include <istream>
#include <memory>
#include <span>
#include <streambuf>

#include "util/pack/kt_pack_tool.h"
#include "util/pack/zip.h"

namespace Vellmoor {

// Reads forward only. Errors of the source and of the data leave read() as exceptions.
class KTInputStream : public std::istream {
  protected:
    KTInputStream() : std::istream(nullptr) {
        rdbuf(&buffer_);
        exceptions(std::ios::badbit);
    }
    // Fills `into`; less than that comes only at the end.
    virtual size_t Fill(std::span<char> into) = 0;

  private:
    class Buffer : public std::streambuf {
      public:
        explicit Buffer(KTInputStream& owner) : owner_(owner) {}

      private:
        int_type underflow() override;
        std::streamsize xsgetn(char* target, std::streamsize count) override;

        KTInputStream& owner_;
        std::array<char, 4096> bytes_;
    };

    Buffer buffer_{*this};
};

class DeEasyDesStream : public KTInputStream {
  public:
    explicit DeEasyDesStream(std::unique_ptr<std::istream> input);

  private:
    size_t Fill(std::span<char> into) override;

    std::unique_ptr<std::istream> input_;
    std::string headBytes_;
    size_t position_ = 0;  // in the head
};

class DeKTIconzipStream : public KTInputStream {
  public:
    explicit DeKTIconzipStream(std::unique_ptr<std::istream> input, size_t limit = KTPackTool::usualLimit);

  private:
    size_t Fill(std::span<char> into) override { return inflater_.Read(into); }

    std::unique_ptr<std::istream> input_;
    std::string packed_;
    Inflater inflater_;
};

}  // namespace Vellmoor
