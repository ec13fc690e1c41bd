// Requests and replies as the bytes that servers know; the fixed ones were worked out apart from this code.
#include <gtest/gtest.h>

#include "base/errors.h"
#include "base/process_wide.h"
#include "net/wire/net_packer.h"
#include "net/wire/net_reader.h"
#include "net/wire/net_writer.h"
#include "net/wire/wire_bytes.h"
#include "util/pack/kt_pack_tool_raw.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

// Compares written requests with fixed bytes, and gives replies built by hand to NetReader to see
// what it reads and what it refuses. Each test begins with process-wide state cleared, and the
// tests count on message numbers that begin at 1. The old protocol is forced from SetUp to
// TearDown, except where a test changes the flag itself. Reading wraps a body in a good reply
// head, so that such a test is about the body alone.
class Wire : public testing::Test {
  protected:
    void SetUp() override {
        ClearProcessWide();
        NetWriterConfig::ForceOldProtocol = true;
    }
    void TearDown() override { NetWriterConfig::ForceOldProtocol = false; }

    // A reply whose only content is this body.
    static NetReader Reading(const std::string& body) { return NetReader(ReplyBytes(1, 405, body), nullptr); }
};

TEST_F(Wire, RequestsAreSigned) {
    NetWriter writer(0, "DEV");
    writer.writeInt32("actionId", 405);
    writer.writeString("__application_platform", "editor");
    writer.writeString("__application_version", "1.0");
    // A null text writes no pair at all, while the empty one in the next test writes "none=".
    writer.writeString("absent", nullptr);
    writer.writeInt32("roleIndex", 1);

    auto body = writer.PostData(false);
    EXPECT_EQ(body.substr(0, 3), "?d=");
    // The pairs keep the order in which they were written, after those that the writer puts first
    // by itself.
    EXPECT_EQ(UrlDecoded(body.substr(3)),
              "MsgId=1&Sid=&St=&devflag=0&__KTLog_DeviceID=DEV&actionId=405&__application_platform=editor"
              "&__application_version=1.0&roleIndex=1&sign=803bf80f2b67ad7931df2b0ea271917b");
    // The flag only adds the length in front. Asking twice neither takes a new number nor signs
    // again what is signed.
    EXPECT_EQ(writer.PostData(true), Counted(body));
}

TEST_F(Wire, TextsAreEscapedTwiceAndBytesNotAtAll) {
    NetWriter writer(1, nullptr);
    // Each value is escaped by itself, then the whole query once more. The space becomes %20 and
    // then %2520, the "&" in the name %26 and then %2526, but the "&" between two pairs only %26.
    writer.writeString("name", "李 &");
    writer.writeString("none", "");
    writer.WriteBytes("");
    // The refused call leaves the body as the first one made it: it still ends with the blank line
    // and no bytes after it.
    EXPECT_THROW(writer.WriteBytes("&"), Error);

    auto body = writer.PostData(false);
    EXPECT_TRUE(
        body.starts_with("?d=MsgId%3D1%26Sid%3D%26St%3D%26devflag%3D1%26"
                         "name%3D%25E6%259D%258E%2520%2526%26none%3D%26sign%3D"));
    EXPECT_TRUE(body.ends_with("\r\n\r\n"));
}

TEST_F(Wire, FramesHaveTwoForms) {
    auto frame = [](bool old, std::string_view data, const TDES* crypter = nullptr) {
        return NetPacker::ZipCryptAddLength(old, data, false, crypter).data;
    };
    auto key = TDES::Create("k");
    EXPECT_EQ(frame(true, ""), FromHex("00 00 00 00"));
    // The old form takes no notice of the key: the text follows its length in plain.
    EXPECT_EQ(frame(true, "abc", key.get()), FromHex("03 00 00 00 61 62 63"));
    // The new form marks even an empty text: 6 counts the two letters "tm" and four more bytes.
    EXPECT_EQ(frame(false, ""), FromHex("06 00 00 00 74 6D 2F 8B 08 00"));
    // 0E is 14: the two letters "jm", the four bytes 08 00 00 00 and eight enciphered bytes.
    EXPECT_EQ(frame(false, "abc", key.get()),
              FromHex("0E 00 00 00 6A 6D 08 00 00 00 21 60 E0 44 97 20 6E B6"));

    std::string save(5000, 'a');
    auto zipped = NetPacker::ZipCryptAddLength(true, save, true, nullptr).data;
    // The mark stands there twice: bytes 4 to 7 are the frame's own, and from byte 8 on come the
    // compressed data, which begin with the same four bytes. Hence the 8 in the check below.
    EXPECT_EQ(zipped.substr(0, 12),
              Int(static_cast<int32_t>(zipped.size()) - 4) + FromHex("1F8B0800 1F8B0800"));
    EXPECT_EQ(KTPackToolRaw::DeSharpZipRAW(zipped.substr(8), 10000), save);
}

TEST_F(Wire, HeartbeatsCarryASecondLength) {
    int32_t msgId = 0;
    auto frame = NetWriter::BuildHearbeatPackage(0, msgId);
    EXPECT_EQ(msgId, 1);
    // The first length leaves out its own four bytes, the second leaves out both lengths.
    EXPECT_EQ(frame.substr(0, 11), Int(static_cast<int32_t>(frame.size()) - 4) +
                                       Int(static_cast<int32_t>(frame.size()) - 8) + "?d=");
    // Heartbeats and requests draw their numbers from the same count.
    EXPECT_EQ(NetWriter(0).MsgId, 2);
}

TEST_F(Wire, EncipheredReplyIsRead) {
    auto frame = FromHex(
        "2a0000006a6d839ea189246e9980bd76bda3e0e41e17ba01025845ea22a1de98fee82ab5cc43e05fb11031deaa22");
    auto key = TDES::Create("k");
    // The reader takes a frame without its length, so the first four bytes are dropped.
    NetReader reader(frame.substr(4), key.get());
    EXPECT_EQ(reader.Head().MsgId, 1);
    EXPECT_EQ(reader.Head().ActionId, 405);
    EXPECT_EQ(reader.Head().ErrorCode, 0);
    EXPECT_EQ(reader.getInt(), 7);
    EXPECT_EQ(reader.ZipEncyptStatus(), "小黑");
    // A missing or a wrong key shows as early as the constructor, before any value could be read
    // wrongly.
    EXPECT_THROW(NetReader(frame.substr(4), nullptr), Error);
    EXPECT_THROW(NetReader(frame.substr(4), TDES::Create("another").get()), Error);
}

TEST_F(Wire, RepliesComeInEveryWrapping) {
    auto key = TDES::Create("k");
    auto message = ReplyBytes(9, 402, Counted("江湖"), 10003, "参数");
    auto zipped = KTPackToolRaw::SharpZipRAW(message);
    // The same message in each wrapping, with the protocol flag under which it is to be read; all
    // must give the same values.
    const struct {
        bool old;
        std::string frame;
    } cases[] = {
        {true, message},
        {true, FromHex("746D 2F8B0800") + message},
        {true, "tm" + zipped},
        {true, zipped},
        {true, "jm" + key->Encrypt(zipped)},
        {false, "tm" + zipped},
        {false, "jm" + key->EncrytFirst1K(FromHex("2F8B0800") + message)},
        {false, KTPackToolRaw::SharpZipRAWOldClinent(message)},
    };
    for (const auto& [old, frame] : cases) {
        SCOPED_TRACE(&frame - &cases[0].frame);
        NetWriterConfig::ForceOldProtocol = old;
        NetReader reader(frame, key.get());
        EXPECT_EQ(reader.Head().MsgId, 9);
        EXPECT_EQ(reader.Head().ErrorCode, 10003);
        EXPECT_EQ(reader.Head().Description, "参数");
        // ReplyBytes sends this number as the text "3".
        EXPECT_EQ(reader.ServerProcessMS(), 3);
        EXPECT_EQ(reader.readString(), "江湖");
    }
}

TEST_F(Wire, NoLengthFromOutsideIsTrusted) {
    auto good = ReplyBytes(1, 405, Int(7));
    auto wrongText = good;
    // The size, the error and the message number take four bytes each, so this length starts at
    // byte 12.
    wrongText.replace(12, 4, Int(1 << 30));  // the description's length
    // The size inside a reply counts itself and must fit exactly: a byte too many is refused just
    // like a byte too few.
    for (const auto& frame : {std::string(), std::string("ab"), good + "x", good.substr(0, good.size() - 1),
                              Int(8) + Int(0), wrongText, FromHex("1F8B0800 00"), Int(-1) + good.substr(4)}) {
        EXPECT_THROW(NetReader(frame, nullptr), Error);
    }

    for (int32_t length : {4, -1, INT32_MAX, INT32_MIN}) {
        auto reader = Reading(Int(length) + "abc");
        // Three bytes are there, so even a length of 4 is one too many. The text reads as empty,
        // and the length is used up.
        EXPECT_EQ(reader.readString(), "");
        EXPECT_EQ(reader.TryReadBytes(), std::nullopt);  // what is left is no length
    }
    // Bytes of length zero are present and empty, which differs from the nullopt for a length that
    // can't be read.
    EXPECT_EQ(Reading(Int(0)).TryReadBytes(), "");
}

TEST_F(Wire, MissingValuesReadAsNothing) {
    // The failed reads don't move the reader: after getSByte and getInt the one byte is still
    // there for getByte.
    auto reader = Reading(FromHex("FF"));
    EXPECT_THROW(reader.getSByte(), IndexError);
    EXPECT_EQ(reader.getInt(), 0);
    EXPECT_EQ(reader.getByte(), 255);
    EXPECT_EQ(reader.getRecordNumber(), 0);
    EXPECT_EQ(reader.getDateTime(), DateTime());
    // The two halves, the lower one first, make the largest 64-bit number, which reads as the same
    // empty date as a missing one.
    EXPECT_EQ(Reading(Int(-1) + Int(INT32_MAX)).getDateTime(), DateTime());
    EXPECT_EQ(Reading(Int(-1) + Int(-1)).getLong(), -1);
    // Takes the highest byte first, while Int writes the lowest first.
    EXPECT_EQ(Reading(FromHex("01020304")).ReverseInt(), 0x01020304);
}

TEST_F(Wire, RecordsAreSkippedToTheirEnd) {
    // A record's size counts its own four bytes. The outer 14 are its size, the 1 and an inner
    // record of 6, which has only "ab" after its size. Then comes a record of 4, which is empty,
    // and the 8 lies outside them all.
    auto reader = Reading(Int(14) + Int(1) + Int(6) + "ab" + Int(4) + Int(8));
    ASSERT_TRUE(reader.recordBegin());
    EXPECT_EQ(reader.getInt(), 1);
    ASSERT_TRUE(reader.recordBegin());
    EXPECT_EQ(reader.getInt(), 0);  // only two bytes are its own
    reader.recordEnd();
    EXPECT_EQ(reader.getByte(), 0);  // nor has the outer one any left
    reader.recordEnd();
    EXPECT_FALSE(reader.recordBegin());
    // An empty record gives false, and the recordEnd after it still leaves the reader at the 8.
    reader.recordEnd();
    EXPECT_EQ(reader.getInt(), 8);
    // This end has no beginning and must do no harm.
    reader.recordEnd();
    EXPECT_EQ(reader.getInt(), 0);
}

TEST_F(Wire, RecordsCannotLeadOutOfTheBody) {
    for (int32_t size : {INT32_MAX, INT32_MIN, -5}) {
        auto reader = Reading(Int(size) + Int(7));
        // A size that is too large is cut to the body, so the 7 belongs to the record and is
        // skipped with it. A negative one opens nothing, and the 7 can still be read.
        EXPECT_EQ(reader.recordBegin(), size > 0);
        reader.recordEnd();
        EXPECT_EQ(reader.getInt(), size > 0 ? 0 : 7);
    }
}

}  // namespace
}  // namespace Vellmoor
