// Packs, messages and binary fields come from files and the network. Whatever they hold, the answer is a
// result or an error of ours: never a crash, a hang or a gigabyte.
#include <gtest/gtest.h>

#include <sstream>

#include "base/errors.h"
#include "base/fields.h"
#include "base/random.h"
#include "util/pack/bin_op.h"
#include "util/pack/direct_proto_buf_tools.h"
#include "util/pack/kt_input_stream.h"
#include "util/pack/kt_pack_tool.h"
#include "util/pack/kt_pack_tool_raw.h"
#include "util/pack/sample.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

// One MiB, handed to the unpackers as the most they may produce, so that a damaged length cannot
// ask for gigabytes. The undamaged samples have to fit in it.
constexpr size_t limit = 1 << 20;

// Holds a list of its own type, so damage can also strike the lengths of nested messages.
struct Letter {
    FIELD(Text, text);
    FIELD(int32_t, number);
    FIELD(double, weight);
    FIELD(std::vector<Letter>, inside);
};

// Pairs an undamaged input with the code that reads it. What is read is thrown away, for only
// returning or throwing counts.
struct Reader {
    std::string sound;
    std::function<void(const std::string&)> read;
};

std::vector<Reader> Readers() {
    Letter letter;
    letter.text = "侠客";
    letter.inside.resize(3);
    std::string fields(40, '\0');
    // The inner call runs first and returns the size of the end point, which is where the text
    // begins.
    BinOp::EncodeString("侠客", fields, BinOp::EncodeIPEndPoint(IPEndPoint{"10.0.0.1", 80}, fields, 0));
    auto tables = KTPackTool::EasyDes(KTPackTool::IonicZip(Sample(20000)));

    return {
        {tables, [](auto& bytes) { KTPackTool::DeIonicZip(KTPackTool::DeEasyDes(bytes), limit); }},
        {tables,
         [](auto& bytes) {
             // Each stream owns the one it reads from: the bytes are decrypted first and unpacked
             // afterwards, the reverse of how tables was made.
             DeKTIconzipStream stream(
                 std::make_unique<DeEasyDesStream>(std::make_unique<std::istringstream>(bytes)), limit);
             // Draws the content through both streams and discards it, so that the unpacking
             // really runs.
             stream.ignore(limit);
         }},
        {KTPackTool::SharpZip(Sample(5000)), [](auto& bytes) { KTPackTool::DeSharpZip(bytes, limit); }},
        {KTPackToolRaw::SharpZipRAW(Sample(5000)),
         [](auto& bytes) { KTPackToolRaw::DeSharpZipRAW(bytes, limit); }},
        {KTPackToolRaw::LZ4SharpRAW(Sample(5000)),
         [](auto& bytes) { KTPackToolRaw::DeLZ4SharpRAW(bytes, limit); }},
        {TDES::LocalInstance().EncrytFirst1K(Sample(2000)),
         [](auto& bytes) { TDES::LocalInstance().DecryptFirst(bytes); }},
        {fields,
         [](auto& bytes) {
             BinOp::DecodeIPEndPoint(bytes, 0, true);
             // Skips the end point by its own length field, 4 bytes plus the length stored in
             // them. Damage there sends the second read to a wrong place as well.
             BinOp::DecodeString(bytes, 4 + BinOp::DecodeUInt(bytes, 0));
         }},
        {DirectProtoBufTools::Serialize(letter),
         [](auto& bytes) { DirectProtoBufTools::Deserialize<Letter>(bytes); }},
    };
}

// Makes one to four changes: a random byte, an extreme byte, a cut, or an insertion. A cut at 0
// leaves nothing to damage, so the loop also ends on empty bytes.
void Damage(std::string& bytes, Random& random) {
    for (int change = random.Integer(1, 4); change > 0 && !bytes.empty(); --change) {
        // Lengths and headers stand in front, so damage them more often.
        int last = static_cast<int>(bytes.size()) - 1;
        auto place = static_cast<size_t>(random.Integer(0, random.Chance(0.5) ? std::min(last, 64) : last));
        switch (random.Integer(0, 3)) {
            case 0:
                bytes[place] = static_cast<char>(random.Integer(0, 255));
                break;
            case 1:
                bytes[place] = random.Chance(0.5) ? '\xFF' : '\0';
                break;
            case 2:
                bytes.resize(place);
                break;
            case 3:
                // Copies up to 9 bytes from halfway to the place and shifts the rest back. For
                // place 20, bytes 10 to 18 are inserted before byte 20.
                bytes.insert(place, bytes.substr(place / 2, 9));
                break;
        }
    }
}

TEST(DamagedBytes, AreReadOrRefused) {
    // The key must be set before Readers() is called, because one sample is encrypted there with
    // this instance.
    TDES::LocalInstance().Init("wuxia-key");
    auto readers = Readers();
    // If a sample failed undamaged, its later refusals would prove nothing.
    for (const auto& reader : readers) EXPECT_NO_THROW(reader.read(reader.sound));

    Random random;
    // A fixed seed repeats the same damage in each run, so a failure can be reproduced.
    random.Seed(20);
    int read = 0, refused = 0;
    for (int round = 0; round < 1500; ++round) {
        for (const auto& reader : readers) {
            auto bytes = reader.sound;
            Damage(bytes, random);
            // 1500 rounds over 8 readers make 12000 attempts. Another kind of exception, such as
            // std::bad_alloc, is not caught and fails the test.
            try {
                reader.read(bytes);
                ++read;
            } catch (const Error&) {
                ++refused;
            }
        }
    }
    // Both outcomes must occur, or the damage would be too heavy or too light to test anything.
    EXPECT_GT(read, 0);
    EXPECT_GT(refused, 1000);
}

}  // namespace
}  // namespace Vellmoor
