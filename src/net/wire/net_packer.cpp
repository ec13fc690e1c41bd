/*
 * Turns a message body into a frame and back, the second in the reverse order of the first. On the
 * way out the body is compressed or given a header, then enciphered or marked, and last put behind
 * its length. On the way in the mark comes first, since the compression header may lie inside the
 * cipher text. The old form writes no mark, so a frame without one is taken for an old one.
 */
#include "net/wire/net_packer.h"

#include "base/errors.h"
#include "net/wire/wire_numbers.h"
#include "util/common/clocks.h"
#include "util/common/ext.h"
#include "util/pack/kt_pack_tool_raw.h"
#include "util/pack/tdes.h"

namespace Vellmoor {

namespace {

using namespace std::string_view_literals;

constexpr auto encryptedMark = "jm"sv;
constexpr auto plainMark = "tm"sv;
constexpr auto zipHeader = "\x1F\x8B\x08\x00"sv;
// Differs from zipHeader in its first byte alone. The sv literals keep the closing zero byte, so
// both are four bytes long.
constexpr auto nonZipHeader = "\x2F\x8B\x08\x00"sv;

template <class Work>
int32_t MeasureMS(Work&& work) {
    Stopwatch watch;
    watch.Start();
    work();
    return Ext::TotalMS(watch.Elapsed());
}

}  // namespace

NetPacker::Packed NetPacker::ZipCryptAddLength(bool oldProtocol, std::string_view data, bool zipped,
                                               const TDES* crypter) {
    Packed packed{.zipped = zipped};
    packed.zipMS = MeasureMS([&] {
        if (!zipped) {
            packed.data = std::string(oldProtocol ? ""sv : nonZipHeader).append(data);
        } else {
            packed.data =
                oldProtocol ? KTPackToolRaw::SharpZipRAWOldClinent(data) : KTPackToolRaw::SharpZipRAW(data);
        }
    });
    if (!oldProtocol) {
        packed.encrypted = crypter != nullptr;
        packed.cryptMS = MeasureMS([&] {
            packed.data = packed.encrypted ? std::string(encryptedMark) + crypter->EncrytFirst1K(packed.data)
                                           : std::string(plainMark) + packed.data;
        });
    }
    // In the new form 10 plain bytes are 14 with their header, 16 with the mark and 20 here. The
    // number written is 16, as the length doesn't count itself.
    packed.data = WithLength(packed.data);
    return packed;
}

NetPacker::Packed NetPacker::DecrypeDezipWithoutLength(bool forceOldProtocol, const TDES* crypter,
                                                       std::string frame) {
    Packed message{.data = std::move(frame)};
    auto& data = message.data;

    bool isOld = forceOldProtocol;
    if (data.starts_with(encryptedMark)) {
        if (crypter == nullptr) throw Error("程序编写错误：需要解密，然而没有解密函数。");
        message.encrypted = true;
        message.cryptMS = MeasureMS([&] {
            // A view into data, which must therefore stay unchanged until the deciphering has
            // returned.
            auto cipherText = std::string_view(data).substr(encryptedMark.size());
            data = forceOldProtocol ? crypter->Decrypt(cipherText) : crypter->DecryptFirst(cipherText);
        });
    } else if (data.starts_with(plainMark)) {
        data.erase(0, plainMark.size());
    } else {
        isOld = true;
    }

    if (data.starts_with(zipHeader)) {
        message.zipped = true;
        // A peer of the old form that answers a client of the new one begins like an old request.
        size_t start = isOld && !forceOldProtocol ? zipHeader.size() : 0;
        message.zipMS = MeasureMS([&] {
            data = KTPackToolRaw::DeSharpZipRAW(std::string_view(data).substr(start), largestMessage);
        });
    } else if (data.starts_with(nonZipHeader)) {
        data.erase(0, nonZipHeader.size());
    }
    return message;
}

}  // namespace Vellmoor
