#include "util/pack/kt_input_stream.h"

#include "base/errors.h"
#include "util/pack/stream_ext.h"
#include "util/pack/tdes.h"

namespace Vellmoor {

std::streambuf::int_type KTInputStream::Buffer::underflow() {
    size_t count = owner_.Fill(bytes_);
    setg(bytes_.data(), bytes_.data(), bytes_.data() + count);
    return count == 0 ? traits_type::eof() : traits_type::to_int_type(*gptr());
}

std::streamsize KTInputStream::Buffer::xsgetn(char* target, std::streamsize count) {
    auto waiting = std::min<std::streamsize>(count, egptr() - gptr());
    std::copy_n(gptr(), waiting, target);
    gbump(static_cast<int>(waiting));
    return waiting + static_cast<std::streamsize>(
                         owner_.Fill({target + waiting, static_cast<size_t>(count - waiting)}));
}

DeEasyDesStream::DeEasyDesStream(std::unique_ptr<std::istream> input) : input_(std::move(input)) {
    if (KTPackTool::TryReadFileFormat(*input_) != KTFileFormat::EASYDES)
        throw FormatError("文件不是EASYDES格式");
    headBytes_ = TDES::LocalInstance().DecryptFirst(*input_);
}

size_t DeEasyDesStream::Fill(std::span<char> into) {
    size_t count = headBytes_.copy(into.data(), into.size(), position_);
    position_ += count;
    return count + StreamExt::Read(*input_, into.subspan(count));
}

DeKTIconzipStream::DeKTIconzipStream(std::unique_ptr<std::istream> input, size_t limit)
    : input_(std::move(input)), packed_(65536, '\0'), inflater_(ZipForm::Zlib, limit, [this] {
          return std::string_view(packed_.data(), StreamExt::Read(*input_, packed_));
      }) {
    if (KTPackTool::TryReadFileFormat(*input_) != KTFileFormat::IONICZIP)
        throw FormatError("文件不是 KTIconzip 格式");
}

}  // namespace Vellmoor
