// Datagrams and what they carry, byte by byte.
#include <gtest/gtest.h>

#include "base/errors.h"
#include "net/wire/wire_bytes.h"
#include "rdt/datagrams/datagram.h"
#include "rdt/datagrams/hand_shake.h"
#include "rdt/datagrams/records.h"
#include "rdt/engine/segment.h"
#include "rdt/engine/segment_log.h"

namespace Vellmoor {
namespace {

using namespace DataPackUtils;
using namespace std::string_literals;
using enum RDTUpDataTypeTag;

// Fixed bytes catch a mistake that packing and unpacking share, which a round trip alone would
// pass. The expected datagram has 15 + 8 + 8 = 31 bytes for a segment of 20, so the wrapping adds
// 11.
TEST(Datagram, IsItsFixedBytes) {
    auto datagram =
        PackRDTDownData2UDPData(0x5A, 0x1234, 7, RDTPackUtils::CreateHandShake1ACK(123), 0x01020304);
    EXPECT_EQ(datagram, FromHex("01 5A 18 19 1B 18 1C 1D 29 3B 3C 6E 6E 6E 6A") + std::string(8, '\x11') +
                            std::string(8, '\x10'));

    EXPECT_EQ(UnPackUDPData(datagram), UDPDataTypeTag::RDT);
    auto data = UnPackDecryptedUDPData2RDTDownData(datagram);
    ASSERT_TRUE(data);
    EXPECT_EQ(data->remoteSessionID, 0x1234);
    EXPECT_EQ(data->localSessionID, 7);
    EXPECT_EQ(data->sendSN, 0x01020304u);
    EXPECT_EQ(data->segments, RDTPackUtils::CreateHandShake1ACK(123));
}

TEST(Datagram, ADamagedOneIsNone) {
    const auto whole = PackRDTDownData2UDPData(1, 2, 3, "segments", 4);
    // i counts bits: i / 8 picks the byte and i % 8 the bit in it. For i from 24 to 47 the byte is
    // 3, 4 or 5, and there a flipped bit goes unnoticed; elsewhere a single flip must be enough
    // for a refusal.
    for (size_t i = 0; i < 8 * whole.size(); ++i) {
        auto damaged = whole;
        damaged[i / 8] ^= static_cast<char>(1 << i % 8);
        bool isInNumber = i / 8 >= 3 && i / 8 <= 5;  // which no checksum covers
        EXPECT_EQ(UnPackUDPData(damaged).has_value(), isInNumber) << i;
    }
    for (size_t size = 0; size < 9; ++size) {
        auto cut = whole.substr(0, size);
        EXPECT_FALSE(UnPackUDPData(cut)) << size;
    }
    // An empty payload still makes a valid wrapping, so the first call accepts it; the refusal
    // comes from the second, which wants segments.
    auto empty = PackRDTDownData2UDPData(1, 2, 3, "", 4);
    EXPECT_TRUE(UnPackUDPData(empty));
    EXPECT_FALSE(UnPackDecryptedUDPData2RDTDownData(empty));
}

TEST(Datagram, APingComesBackAsItWas) {
    auto ping = PackUDPPing(9, {"10.0.0.1", 9000}, std::string(900, 'x'), 829);
    EXPECT_EQ(ping.size(), 829u);
    EXPECT_EQ(UnPackUDPData(ping), UDPDataTypeTag::PING);
    // Copied after unpacking and before the conversion, which rewrites ping in place. Comparing
    // the two from byte 8 on shows that only the first eight bytes may change.
    auto asked = ping;
    EXPECT_EQ(ConvertDecrypedPingUDP2Pong(ping, 3), (IPEndPoint{"10.0.0.1", 9000}));
    EXPECT_EQ(UnPackUDPData(ping), UDPDataTypeTag::PONG);
    EXPECT_EQ(ping.substr(8), asked.substr(8));

    // The address is a length of four bytes, high byte first, and a text. The cases are a text
    // without a port, a host that is no IP address, two lengths far beyond the end and a length
    // cut short. The s suffix keeps the zero bytes in the strings.
    for (std::string nobody :
         {"\0\0\0\4nope"s, "\0\0\0\4a:99"s, "\xFF\xFF\xFF\xFF"s, "\x7F\xFF\xFF\xFF:"s, "x"s}) {
        auto wrong = asked.substr(0, 8) + nobody;
        auto before = wrong;
        EXPECT_FALSE(ConvertDecrypedPingUDP2Pong(wrong, 3));
        EXPECT_EQ(wrong, before);
    }
}

TEST(RDTUpRecord, IsItsFixedBytes) {
    EXPECT_EQ(GetCloseSB(0x0102), FromHex("04 0102 FF"));
    EXPECT_EQ(ConvertAppData2RDTUpData(APP, "ab", 3), FromHex("05 0003 6162"));
    // A record needs at least one byte behind its tag and number, so three bytes are none and four
    // are one, and of the tags tried here only 5 will do.
    for (auto [record, isOne] : {std::pair("\5\0\0"s, false),
                                 {"\5\0\0x"s, true},
                                 {"\0\0\0x"s, false},
                                 {"\7\0\0x"s, false},
                                 {"\x85\0\0x"s, false},
                                 {""s, false}}) {
        EXPECT_EQ(TryUnPackRDTUpData2AppData(record).has_value(), isOne);
    }
    EXPECT_EQ(ConvertAppData2RDTUpData(APP, std::string(65536, 'x'), 0).size(), 65539u);
    EXPECT_THROW(ConvertAppData2RDTUpData(APP, std::string(65537, 'x'), 0), Error);
}

TEST(RDTUpRecord, IsZippedWhereThatMakesItShorter) {
    SegmentLog log(240);
    auto zipped = ConvertAppData2RDTUpData(APP, std::string(1000, 'x'), 1, true, &log);
    EXPECT_TRUE(zipped.starts_with(FromHex("06 0001 03E8 78DA")));
    EXPECT_EQ(UnzipAppData(zipped.substr(3)), std::string(1000, 'x'));
    EXPECT_EQ(ConvertAppData2RDTUpData(APP, "x", 1, true, &log), "\5\0\1x"s);
    EXPECT_EQ(log.ZipLog().size(), 2u);
    // Its size would read as 0.
    EXPECT_EQ(ConvertAppData2RDTUpData(APP, std::string(65536, 'x'), 1, true).size(), 65539u);

    zipped[4] = '\xE7';  // less than there is
    // In turn: a size of 999 for 1000 bytes, a stream cut after seven bytes, too little for the
    // size itself, and a fitting size before bytes that aren't zipped.
    for (const auto& wrong : {zipped.substr(3), zipped.substr(3, 9), "x"s, "\0\5hello"s})
        EXPECT_THROW(UnzipAppData(wrong), Error);
}

TEST(HandShake, IsItsFixedBytes) {
    auto bytes = PackHandShakeData({.serverEndPoint = "10.0.0.1:9000",
                                    .displayName = 77,
                                    .traceMe = true,
                                    .clockBase = DateTime::Of(2024, 1, 1),
                                    .appHandShakeData = FromHex("00000079")});
    EXPECT_EQ(bytes, FromHex("0D000000") + "10.0.0.1:9000" +
                         FromHex("0000004D 0000000000000000 01 08DC0A5C9900C000 00000079"));
    auto read = TryUnpackHandShakeData(bytes);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->displayName, 77u);
    EXPECT_EQ(read->clockBase, DateTime::Of(2024, 1, 1));
    EXPECT_EQ(read->appHandShakeData, FromHex("00000079"));
    // 4 + 13 + 4 + 8 + 1 + 8 = 38 bytes come before the application's data. That has no length of
    // its own and takes what is left, so a cut inside it can't be noticed here.
    for (size_t size = 0; size < 38; ++size)
        EXPECT_FALSE(TryUnpackHandShakeData(bytes.substr(0, size))) << size;
    EXPECT_FALSE(TryUnpackHandShakeData("\xFF\xFF\xFF\xFF" + bytes.substr(4)));

    auto answer = PackHandShakeAnswer({true, "1.2.3.4:5", "hi"});
    EXPECT_EQ(answer, FromHex("01 09000000") + "1.2.3.4:5hi");
    EXPECT_EQ(TryUnpackHandShakeAnswer("\2" + answer.substr(1))->appAnswer, "hi");
    // The first byte, the length and the address take 1 + 4 + 9 = 14 bytes, so 13 lose the address
    // its last character.
    EXPECT_FALSE(TryUnpackHandShakeAnswer(answer.substr(0, 13)));
}

TEST(HandShake, TakesTextsOfAnyLength) {
    LinkUsage usage{.UserName = std::string(300, 'n'), .UsageDesc = ""};
    auto bytes = GetHandShakeData3(usage);
    // 300 = 2 * 128 + 44, written seven bits to a byte with the low ones first: 44 with the top
    // bit set is AC, and 02 follows.
    EXPECT_EQ(bytes.substr(0, 4), FromHex("00 AC02 6E"));
    EXPECT_EQ(TryUnpackHandShake3Data(bytes)->UserName, usage.UserName);
    for (size_t size = 0; size < bytes.size(); ++size)
        EXPECT_FALSE(TryUnpackHandShake3Data(bytes.substr(0, size)));
}

}  // namespace
}  // namespace Vellmoor
