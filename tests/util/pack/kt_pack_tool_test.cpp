/*
 * Pins down the pack formats: a header that names the format, then the enciphered or zipped data.
 * Each pair of functions is run there and back, then given foreign headers, cut data and a limit
 * on the unpacked size that is one byte too small. The Raw functions do the same work without that
 * header. The fixture keys the shared TDES instance first, because EasyDes takes no key of its
 * own.
 */
#include "util/pack/kt_pack_tool.h"

#include <gtest/gtest.h>

#include <sstream>

#include "base/errors.h"
#include "util/pack/digests.h"
#include "util/pack/kt_input_stream.h"
#include "util/pack/kt_pack_tool_raw.h"
#include "util/pack/sample.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

class Packs : public testing::Test {
  protected:
    Packs() { TDES::LocalInstance().Init("wuxia-key"); }
};

TEST_F(Packs, EncipherTheFirstEightKilobytes) {
    auto pack = KTPackTool::EasyDes(Sample(20000));
    // 45 bytes of header, 4 of length, 8200 enciphered (8192 and a padding block of 8) and the
    // other 11808 as they were.
    EXPECT_EQ(pack.size(), 20057);
    // The digest fixes every byte, so a change that still reads its own packs but no longer those
    // already written fails here.
    EXPECT_EQ(MD5Utils::Encrypt(pack), "4a6ce4b18b9bae7f60236bf17044f0e2");
    // The 07 is the length of the name after it. The literal is split because the E of EasyDes
    // would count as another hex digit of the escape.
    EXPECT_EQ(pack.substr(0, 45),
              "DunFramework.KTConfigTable.FileFormat\x07"
              "EasyDes");
    EXPECT_EQ(KTPackTool::DeEasyDes(pack), Sample(20000));
    DeEasyDesStream stream(StreamOf(pack));
    EXPECT_EQ(ReadAll(stream), Sample(20000));

    EXPECT_EQ(KTPackTool::EasyDes("").size(), 45 + 4 + 8);
    // Of 8193 bytes just the last one lies beyond the enciphered part and stays readable.
    EXPECT_EQ(KTPackTool::EasyDes(Sample(8193)).substr(45 + 4 + 8200), Sample(8193).substr(8192));
}

TEST_F(Packs, GiveBackWhatWasPacked) {
    struct Form {
        std::string (*pack)(std::string_view);
        std::string (*unpack)(std::string_view, size_t);
        std::string refusal;
    };
    // DeEasyDes takes no limit, so its lambda drops the size to fit the common signature.
    std::vector<Form> forms = {
        {KTPackTool::EasyDes, [](auto pack, size_t) { return KTPackTool::DeEasyDes(pack); }, "EasyDes"},
        {KTPackTool::IonicZip, KTPackTool::DeIonicZip, "IONICZIP"},
        {KTPackTool::SharpZip, KTPackTool::DeSharpZip, "SHARPZIPLIB"},
        {KTPackTool::SysZip, KTPackTool::DeSysZip, "SYSZIP"},
    };
    for (const auto& [pack, unpack, name] : forms) {
        SCOPED_TRACE(name);
        // The sizes lie on both sides of the 8192 border, and each is passed as the limit too, so
        // a limit equal to the data must be enough.
        for (size_t size : {0, 1, 8192, 8193, 300000})
            EXPECT_EQ(unpack(pack(Sample(size)), size), Sample(size));
        EXPECT_EQ(ErrorOf([&] { unpack(Sample(100), 100); }), "程序编写错误：该文件不是" + name + "文件。");
    }
}

TEST_F(Packs, TellTheirFormat) {
    // The text is just the beginning of a header and starts at position 2. Finding no format has
    // to put the stream back there, not at 0.
    std::istringstream plain("..DunFramework");
    plain.seekg(2);
    EXPECT_EQ(KTPackTool::TryReadFileFormat(plain), KTFileFormat::LEGENCY);
    EXPECT_EQ(plain.tellg(), 2);

    std::string header;
    KTPackTool::WriteFileFormat(header, KTFileFormat::KTLZMA);
    EXPECT_EQ(KTPackTool::TryReadFileFormat(header), KTFileFormat::KTLZMA);
    // The replacement is as long as the original, so the length byte still fits and the name alone
    // is unknown.
    header.replace(header.find("LZMA"), 4, "lzma");
    std::istringstream unknown(header);
    for (auto read : std::vector<std::function<void()>>{[&] { KTPackTool::TryReadFileFormat(header); },
                                                        [&] { KTPackTool::TryReadFileFormat(unknown); }}) {
        EXPECT_EQ(ErrorOf(read), "文件损坏或者程序编写错误，无法识别文件头。");
    }
    EXPECT_EQ(unknown.tellg(), 0);
}

TEST_F(Packs, GrowNoFurtherThanTheCallerAllows) {
    std::string data(1 << 20, 'x');
    auto pack = KTPackTool::IonicZip(data);
    EXPECT_EQ(KTPackTool::DeIonicZip(pack, data.size()), data);
    EXPECT_THROW(KTPackTool::DeIonicZip(pack, data.size() - 1), FormatError);
    // Building the stream raises nothing; the limit is met only while reading.
    DeKTIconzipStream stream(StreamOf(pack), data.size() - 1);
    EXPECT_THROW(ReadAll(stream), FormatError);
    EXPECT_THROW(KTPackToolRaw::DeSharpZipRAW(KTPackToolRaw::SharpZipRAW(data), data.size() - 1),
                 FormatError);
    EXPECT_THROW(KTPackToolRaw::DeLZ4SharpRAW(KTPackToolRaw::LZ4SharpRAW(data), data.size() - 1),
                 FormatError);
}

TEST_F(Packs, CutShortAnywhereAreRefused) {
    auto pack = KTPackTool::IonicZip(Sample(1000));
    // Each proper prefix is tried, from no bytes at all through cuts inside the header to a pack
    // that lacks just its last byte.
    for (size_t size = 0; size < pack.size(); ++size) {
        EXPECT_THROW(KTPackTool::DeIonicZip(pack.substr(0, size)), FormatError) << size;
    }
}

TEST_F(Packs, WithoutHeaderServeTheMessages) {
    auto message = KTPackToolRaw::SharpZipRAWOldClinent(Sample(5000));
    // Four extra bytes, themselves like the start of a gzip header, stand before the real one,
    // which begins with the second 1F 8B. The next check cuts them off before unpacking.
    EXPECT_EQ(message.substr(0, 6), std::string("\x1F\x8B\x08\x00\x1F\x8B", 6));
    EXPECT_EQ(KTPackToolRaw::DeSharpZipRAW(message.substr(4), 5000), Sample(5000));
    for (size_t size : {0, 300000}) {
        EXPECT_EQ(KTPackToolRaw::DeLZ4SharpRAW(KTPackToolRaw::LZ4SharpRAW(Sample(size)), size), Sample(size));
    }
}

}  // namespace
}  // namespace Vellmoor
