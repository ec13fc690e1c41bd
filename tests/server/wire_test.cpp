// The bytes themselves, worked out by hand.
#include <gtest/gtest.h>

#include <thread>

#include "base/errors.h"
#include "base/numbers.h"
#include "net/wire/wire_bytes.h"
#include "server/raw_client.h"
#include "server/wire/client_socket.h"
#include "server/wire/frame_head.h"
#include "server/wire/reply.h"
#include "server/wire/request.h"

namespace Vellmoor::server {
namespace {

using namespace std::string_literals;

// One mebibyte is the limit these tests hand to Request, Inflate and ReadFrame where size is not
// the question. The last test also makes a body of exactly this length, which at a byte per
// millisecond would take over a quarter of an hour to arrive.
constexpr size_t enough = 1 << 20;

TEST(ServerRequest, IsReadFromItsFixedBytes) {
    Request request(
        "?d=MsgId%3D1%26Sid%3D%26St%3D%26devflag%3D0%26__KTLog_DeviceID%3DDEV%26actionId%3D405"
        "%26__application_platform%3Deditor%26__application_version%3D1.0%26roleIndex%3D1"
        "%26sign%3D803bf80f2b67ad7931df2b0ea271917b",
        enough);
    EXPECT_EQ(request.MsgId(), 1);
    EXPECT_EQ(request.ActionId(), 405);
    EXPECT_EQ(request.Text("__KTLog_DeviceID"), "DEV");
    EXPECT_EQ(request.Int("roleIndex"), 1);
    EXPECT_EQ(request.Text("Sid"), "");
    EXPECT_EQ(request.Text("never"), "");
    // Text answers "" for an empty field as well as for an absent one, while Int throws for both,
    // so a missing number can't pass for 0.
    EXPECT_THROW(request.Int("Sid"), FormatError);
    EXPECT_THROW(request.Int("never"), FormatError);
}

TEST(ServerRequest, IsReadInEveryWrapping) {
    // A bare + is read as a space and %2B as a plus, which gives "李 &+ %". A field is split at its
    // first equals sign, so c keeps "x=y".
    auto body = RawClient::Signed("MsgId=-7&actionId=401&a=%E6%9D%8E%20%26%2B+%25&b=&c=x=y");
    auto packed = FromHex("1F8B0800") + Deflate(body, ZipForm::Gzip, 6);
    // The last frame has a second a behind a blank line, and it must not replace the first. The s
    // suffix keeps the closing zero byte in the string.
    for (const auto& frame : {body, Counted(body), packed, body + "\r\n\r\n" + "&a=1\0"s}) {
        Request request(frame, enough);
        EXPECT_EQ(request.MsgId(), -7);
        EXPECT_EQ(request.Text("a"), "李 &+ %");
        EXPECT_EQ(request.Text("b"), "");
        EXPECT_EQ(request.Text("c"), "x=y");
    }
    // One byte less room than the unpacked body needs is refused, not cut short.
    EXPECT_THROW(Request(packed, body.size() - 1), FormatError);
}

TEST(ServerRequest, RefusesWhatIsNone) {
    auto good = RawClient::Signed("MsgId=1&actionId=1");
    auto other = good;
    // Turns the first value from 1 into 2 and leaves the sign as it was, so the two no longer fit.
    other[other.find("%3D1") + 3] = '2';
    // Among these are a count of four with nothing behind it, broken percent escapes, a body
    // without a sign, and two that are signed but can't be split or decoded. The s suffix matters
    // where a string holds zero bytes.
    for (const auto& wrong :
         {""s, "?d="s, "GET / HTTP/1.1"s, "\x04\0\0\0"s, good.substr(0, good.size() - 1), other, good + "%",
          good + "%4", good + "%xx", "?d=MsgId%3D1"s, FromHex("1F8B0800"), FromHex("1F8B08001F8B0800"),
          RawClient::Signed("MsgId"), RawClient::Signed("a=%G0")}) {
        EXPECT_THROW(Request(wrong, enough), FormatError) << wrong;
    }
}

TEST(ServerRequest, IsKnownBeforeItIsUnpacked) {
    auto body = RawClient::Signed("MsgId=1&actionId=431&a=" + std::string(5000, 'x'));
    auto packed = FromHex("1F8B0800") + Deflate(body, ZipForm::Gzip, 9);
    for (const auto& frame : {body, packed}) {
        FrameHead head(frame);
        EXPECT_EQ(head.actionId, 431);
        EXPECT_EQ(head.size, body.size());
    }
    // Whoever lies about the size gets no more room than he has said.
    FrameHead liar(packed + FromHex("10000000"));
    // A gzip stream ends with its unpacked length, lowest byte first. The four bytes appended here
    // take that place, and 10 00 00 00 reads as 16.
    EXPECT_EQ(liar.size, 16);
    EXPECT_THROW(Request(packed, liar.size), FormatError);
    EXPECT_EQ(FrameHead("?d=MsgId%3D1").actionId, 0);
    EXPECT_THROW(FrameHead(FromHex("1F8B0800")), FormatError);
}

TEST(ServerReply, HasItsFixedBytes) {
    auto frame = Reply(258, 405).Int(-2).Long(1).Text("侠").Frame(nullptr);
    auto fields = FromHex("FEFFFFFF 0100000000000000 03000000 E4BEA0");
    // The digits of the time vary from run to run, so they are cut out by position: six numbers of
    // four bytes and the count of the time make 28, and the known fields close the frame.
    auto time = frame.substr(28, frame.size() - 28 - fields.size());  // that it took to answer
    EXPECT_TRUE(ParseInt(time));
    // The size leaves out its own first four bytes, and it is written twice.
    auto size = Int(static_cast<int32_t>(frame.size()) - 4);
    EXPECT_EQ(frame, size + size + FromHex("00000000 02010000 00000000 95010000") + Counted(time) + fields);
}

TEST(ServerReply, IsPackedAboveAKilobyteAndThenEnciphered) {
    auto cipher = TDES::Create("k");
    // Without its leading size this frame has 1008 bytes plus the digits of the time, and the one
    // with 1000 letters has 1028 plus the digits. They lie on either side of 1024.
    EXPECT_FALSE(
        Reply(1, 402).Text(std::string(980, 'x')).Frame(nullptr).substr(4).starts_with(FromHex("1F8B")));
    auto holdsText = [](std::string_view packed) {  // behind the time that it took to answer
        return Inflate(packed, ZipForm::Gzip, enough).ends_with(Counted(std::string(1000, 'x')));
    };
    EXPECT_TRUE(holdsText(Reply(1, 402).Text(std::string(1000, 'x')).Frame(nullptr).substr(4)));

    auto enciphered = Reply(1, 402).Text(std::string(1000, 'x')).Frame(cipher.get()).substr(4);
    // Two plain letters mark an enciphered frame and must be taken off before decrypting. What
    // comes out is still packed, so packing has to happen first.
    ASSERT_EQ(enciphered.substr(0, 2), "jm");
    EXPECT_TRUE(holdsText(cipher->Decrypt(enciphered.substr(2))));
}

TEST(ServerSocket, WaitsForPlayersButNotForStrangers) {
    using std::chrono::milliseconds;
    int ends[2];
    ASSERT_EQ(socketpair(AF_UNIX, SOCK_STREAM, 0, ends), 0);
    ClientSocket client(ends[0], milliseconds(50));
    EXPECT_EQ(client.ReadFrame(enough, true), std::nullopt) << "nothing comes";

    std::atomic<bool> isSentAway = false;
    // The first frame comes after 80 milliseconds, longer than the socket's 50, and must still be
    // read when the flag is false. After that a byte comes each millisecond, so no single gap is
    // long, and the limit has to hold for the frame as a whole.
    std::thread slow([&, there = ends[1]] {
        auto frame = Counted("abcd");
        std::this_thread::sleep_for(milliseconds(80));
        EXPECT_EQ(send(there, frame.data(), frame.size(), 0), frame.size());
        for (auto drops = Counted(std::string(enough, 'x')); !isSentAway; drops.erase(0, 1)) {
            std::this_thread::sleep_for(milliseconds(1));
            EXPECT_EQ(send(there, drops.data(), 1, 0), 1);
        }
    });
    EXPECT_EQ(client.ReadFrame(enough, false), "abcd");
    EXPECT_EQ(client.ReadFrame(enough, true), std::nullopt) << "it comes drop by drop";
    // The thread goes on sending until it sees this, so join would never return without it. The
    // descriptor is closed after that, when nobody writes to it any more.
    isSentAway = true;
    slow.join();
    close(ends[1]);
}

}  // namespace
}  // namespace Vellmoor::server
