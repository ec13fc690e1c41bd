/*
 * Checks binary fields written into a buffer of fixed size, and end points read from text. An
 * encoder takes a position and returns the number of bytes it wrote, which the caller adds up to
 * find the next position. Decoders either take a position or shorten the view they are given.
 * Access past the end throws IndexError.
 */
#include "util/pack/bin_op.h"

#include <gtest/gtest.h>

#include "base/errors.h"
#include "util/pack/sample.h"

namespace Vellmoor {
namespace {

TEST(BinaryFields, PutTheHighestByteFirst) {
    // Exactly the room needed: 2 + 4 + 4 + 8 bytes.
    std::string data(18, '.');
    size_t end = BinOp::EncodeUShort(0x0102, data, 0);
    end += BinOp::EncodeInt(-2, data, end);
    end += BinOp::EncodeUInt(0x01020304, data, end);
    end += BinOp::EncodeULong(0x0102030405060708, data, end);
    // No byte is zero, so the plain literal compares in full length. -2 is FF FF FF FE in two's
    // complement.
    EXPECT_EQ(data, "\x01\x02\xFF\xFF\xFF\xFE\x01\x02\x03\x04\x01\x02\x03\x04\x05\x06\x07\x08");
    EXPECT_EQ(end, data.size());

    std::string_view rest = data;
    // Each call cuts what it read off the front of rest, so the order must match the encoding.
    EXPECT_EQ(BinOp::DecodeUShort(rest), 0x0102);
    EXPECT_EQ(BinOp::DecodeInt(rest), -2);
    EXPECT_EQ(BinOp::DecodeUInt(rest), 0x01020304);
    // Position 10 is where the last field starts, after 2 + 4 + 4 bytes.
    EXPECT_EQ(BinOp::Decodeulong(data, 10), 0x0102030405060708);
}

TEST(BinaryFields, TellMissingTextsFromEmptyOnes) {
    std::string data(7, '.');
    // Four bytes of length and the three UTF-8 bytes of the character make 7.
    EXPECT_EQ(BinOp::EncodeString("中", data, 0), 7);
    EXPECT_EQ(data, std::string("\0\0\0\x03中", 7));
    EXPECT_EQ(BinOp::DecodeString(data, 0), "中");
    // Both take just the 4 bytes of the length, so the length field alone has to tell them apart.
    for (const Text& text : {Text(), Text("")}) {
        EXPECT_EQ(BinOp::EncodeString(text, data, 1), 4);
        EXPECT_EQ(BinOp::DecodeString(data, 1), text);
    }
}

TEST(BinaryFields, StayInsideTheData) {
    // Read as a length, the first four bytes claim 2147483647 bytes, of which one is there.
    std::string data = "\x7F\xFF\xFF\xFF.";
    std::string before = data;
    EXPECT_THROW(BinOp::DecodeUInt(data, 2), IndexError);
    // Adding the field size to SIZE_MAX wraps around to 1, so a check that simply adds would let
    // this pass.
    EXPECT_THROW(BinOp::DecodeUShort(data, SIZE_MAX), IndexError);
    EXPECT_THROW(BinOp::DecodeString(data, 0), IndexError);
    // The text needs 7 bytes and there are 5. The check must come before the first byte is
    // written, since data has to stay unchanged.
    EXPECT_THROW(BinOp::EncodeString("中", data, 0), IndexError);
    EXPECT_EQ(data, before);
}

TEST(EndPoints, AreReadFromTheirTexts) {
    struct Case {
        std::string text;
        std::optional<IPEndPoint> endPoint;
        std::string error;              // without noThrow
        std::string errorDespite = "";  // with it
    };
    std::string noPort = "Invalid port", noAddress = "Invalid ip-adress", noForm = "Invalid endpoint format";
    // The last colon parts the port from the address, so ::1:80 is port 80 at ::1. With noThrow a
    // bad port or address gives no end point, but a text without a colon and a port above 65535
    // still throw.
    std::vector<Case> cases = {
        {"127.0.0.1:8080", IPEndPoint{"127.0.0.1", 8080}, ""},
        {"::1:80", IPEndPoint{"::1", 80}, ""},
        {"2001:DB8:0:0:0:0:0:1:65535", IPEndPoint{"2001:db8::1", 65535}, ""},
        {"1.2.3.4:x", std::nullopt, noPort},
        {"1.2.3.4:+80", std::nullopt, noPort},
        {"1.2.3.4:", std::nullopt, noPort},
        {"1.2.3:80", std::nullopt, noAddress},
        {"abc", std::nullopt, noForm, noForm},
        {"1.2.3.4:65536", std::nullopt, "port out of range: 65536", "port out of range: 65536"},
    };
    for (const auto& [text, endPoint, error, errorDespite] : cases) {
        SCOPED_TRACE(text);
        // The inner comparison is reached only when nothing is thrown; otherwise the message alone
        // is checked.
        EXPECT_EQ(ErrorOf([&] { EXPECT_EQ(NetUtilsG::CreateIPEndPoint(text, false), endPoint); }), error);
        EXPECT_EQ(ErrorOf([&] { EXPECT_EQ(NetUtilsG::CreateIPEndPoint(text, true), endPoint); }),
                  errorDespite);
    }
}

TEST(EndPoints, TravelAsTexts) {
    std::string data(30, '.');
    // The absent end point is written over the first one in the same buffer, and must still be
    // read back as absent.
    for (const auto& endPoint : {std::optional(IPEndPoint{"2001:db8::1", 80}), std::optional<IPEndPoint>()}) {
        BinOp::EncodeIPEndPoint(endPoint, data, 2);
        EXPECT_EQ(BinOp::DecodeIPEndPoint(data, 2, false), endPoint);
    }
}

}  // namespace
}  // namespace Vellmoor
