/*
 * Tests Base64 and the RSA keys whose XML documents carry their numbers in it. A fixed document
 * and signature from elsewhere show that keys and signatures fit other programs; generated keys
 * then go through writing, reading, signing and enciphering. A key read from a public document can
 * verify and encrypt, while signing and writing the whole document need the private part.
 */
#include "util/pack/rsa_key.h"

#include <gtest/gtest.h>

#include "base/errors.h"
#include "util/pack/base64.h"
#include "util/pack/sample.h"

namespace Vellmoor {
namespace {

TEST(Base64, WritesAndReadsBytesOfAnyLength) {
    for (const auto& [bytes, text] : std::map<std::string, std::string>{
             {"", ""}, {"\x11", "EQ=="}, {"\xFF\xFE", "//4="}, {"侠", "5L6g"}, {"wuxia", "d3V4aWE="}}) {
        EXPECT_EQ(Base64::Encode(bytes), text);
        EXPECT_EQ(Base64::Decode(text), bytes);
    }
    // Wrong length, a lone digit that holds only six bits, padding alone, characters outside the
    // alphabet, and padding in the middle.
    for (auto* wrong : {"EQ=", "E===", "====", "5L6\n", " 5L6", "5L侠", "E=Q="}) {
        EXPECT_THROW(Base64::Decode(wrong), FormatError) << wrong;
    }
}

// Made by another program.
constexpr std::string_view publicDocument =
    "<RSAKeyValue><Modulus>"
    "oOBuC8R5UHPNqn5rThiLDTIaS/G7DKAaboDj6msICLA/7rTOis1W8xgaNuIZ4UmetZI46/1zts1l8ElYi4edFljkRlAUxvv/97fSvWFc"
    "M8wnkBRxERaQnmDTV9TEoGiohiCRQ/6rHVRordp6PL7nU+AA6oCQ33b4A3Zdcmsxqls="
    "</Modulus><Exponent>EQ==</Exponent></RSAKeyValue>";
constexpr std::string_view signature =
    "IviLCEOeJhYARXYNjGavYz8x191SFO+Aer7gL3LMckNWLkbCU+5cOGZlLpS1TQlWIamtB5CXT3ua1RoEJQNNCxNcAv2gckiospmJ0qso"
    "gEZpa0sc7i+etN/WW5op8Q6yFI/uWlnGpih0frTEL1mKFPvd64hMPYQbopOv7UI7G94=";

TEST(RsaKey, KnowsWhatItsOwnerSigned) {
    auto key = RsaKey::Read(publicDocument);
    EXPECT_EQ(key.PublicDocument(), publicDocument);
    EXPECT_TRUE(key.Verify("侠客", Base64::Decode(signature)));
    EXPECT_FALSE(key.Verify("侠", Base64::Decode(signature)));
    EXPECT_FALSE(key.Verify("侠客", "short"));
    EXPECT_THROW(key.Sign("侠客"), FormatError);
    EXPECT_THROW(key.WholeDocument(), FormatError);
}

TEST(RsaKey, ADocumentHoldsAllOfAKey) {
    auto made = RsaKey::Generate();
    // Equal length means that modulus and exponent take as many Base64 digits as those of the
    // fixed document.
    EXPECT_EQ(made.PublicDocument().size(), publicDocument.size());
    EXPECT_EQ(made.WholeDocument().size(), 915);  // as other programs write it

    auto read = RsaKey::Read(made.WholeDocument());
    // Holds the public half only, as the other side would; read holds both halves.
    auto shown = RsaKey::Read(made.PublicDocument());
    EXPECT_TRUE(shown.Verify("侠客", read.Sign("侠客")));
    for (size_t size : {0, 1, 117, 118, 1000}) {
        auto message = shown.Encrypt(Sample(size));
        // A block of 128 bytes carries at most 117, as the padding takes 11. So 117 bytes make one
        // block, 118 make two, and an empty text makes none.
        EXPECT_EQ(message.size(), (size + 116) / 117 * 128);
        EXPECT_EQ(read.Decrypt(message), Sample(size));
    }
    // With one byte gone the message is 127 long, which is no whole block.
    EXPECT_THROW(read.Decrypt(shown.Encrypt("侠客").substr(1)), FormatError);
}

TEST(RsaKey, RefusesWhatIsNoKey) {
    for (auto* wrong :
         {"", "<RSAKeyValue/>", "no document", "<RSAKeyValue><Modulus>EQ==</Modulus></RSAKeyValue>",
          "<RSAKeyValue><Modulus>侠</Modulus><Exponent>EQ==</Exponent></RSAKeyValue>"}) {
        EXPECT_THROW(RsaKey::Read(wrong), FormatError) << wrong;
    }
    // A client may send any numbers.
    auto tiny = RsaKey::Read("<RSAKeyValue><Modulus>EQ==</Modulus><Exponent>AA==</Exponent></RSAKeyValue>");
    // Read accepts this modulus of 17 with the exponent 0, so the refusal has to come when the key
    // is used.
    EXPECT_THROW(tiny.Encrypt("侠客"), FormatError);
}

}  // namespace
}  // namespace Vellmoor
