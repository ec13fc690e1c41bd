/*
 * Tests the cipher class in its three uses: whole texts, texts of which only the first kilobyte is
 * enciphered, and files. Create gives a keyed cipher, a plain TDES() has to refuse work until
 * Init, and Init may be called again while another thread enciphers. Lengths read from a message
 * are checked against the bytes that are there.
 */
#include "util/pack/tdes.h"

#include <gtest/gtest.h>

#include <thread>

#include "base/errors.h"
#include "engine/platform/files.h"
#include "util/pack/sample.h"

namespace Vellmoor {
namespace {

TEST(TripleDes, EnciphersWholeBlocksAndBack) {
    auto cipher = TDES::Create("wuxia-key");
    for (size_t size : {0, 1, 7, 8, 9, 20000}) {
        auto message = cipher->Encrypt(Sample(size));
        // Padding is added even to whole blocks: 7 bytes give 8, but 8 give 16.
        EXPECT_EQ(message.size(), 8 * (size / 8 + 1));
        EXPECT_EQ(TDES::Create("wuxia-key")->Decrypt(message), Sample(size));
    }
    EXPECT_THROW(TDES::Create("another key")->Decrypt(cipher->Encrypt(Sample(100))), FormatError);
    EXPECT_THROW(cipher->Decrypt("1234567"), FormatError);
    EXPECT_EQ(ErrorOf([] { TDES().Encrypt(""); }), "程序编写错误：TDESG has not been inited!");
}

TEST(TripleDes, EnciphersTheFirstKilobyteOnly) {
    auto cipher = TDES::Create("wuxia-key");
    EXPECT_EQ(cipher->EncrytFirst1K(Sample(1024)).size(), 4 + 1032);
    auto message = cipher->EncrytFirst1K(Sample(1025));
    // The length of the enciphered part, 1032 or 0x408, with its lowest byte first.
    EXPECT_EQ(message.substr(0, 4), std::string("\x08\x04\0\0", 4));
    EXPECT_EQ(message.substr(4 + 1032), Sample(1025).substr(1024));
    EXPECT_EQ(cipher->DecryptFirst(message), Sample(1025));
}

TEST(TripleDes, RefusesLengthsThatAreNotThere) {
    auto cipher = TDES::Create("wuxia-key");
    EXPECT_EQ(ErrorOf([&] { cipher->DecryptFirst("1234567"); }), "无法解密数据，数据过短");
    // Eight bytes follow. The lengths claim one more than that, the largest signed 32-bit number,
    // which overflows when anything is added to it, and -1 if read as signed.
    for (std::string length :
         {std::string("\x09\0\0\0", 4), std::string("\xFF\xFF\xFF\x7F"), std::string(4, '\xFF')}) {
        EXPECT_EQ(ErrorOf([&] { cipher->DecryptFirst(length + "12345678"); }), "无法解密数据，数据头不对");
    }
}

TEST(TripleDes, EnciphersFiles) {
    auto folder = engine::DataFolder() + "/tdes/";
    engine::WriteFile(folder + "plain", Sample(100));
    EXPECT_EQ(ErrorOf([&] { TDES().EncryptRAW(folder + "plain", folder + "secret"); }),
              "程序编写错误：TDES has not been inited!");
    auto cipher = TDES::Create("wuxia-key");
    cipher->EncryptRAW(folder + "plain", folder + "secret");
    EXPECT_EQ(engine::ReadFile(folder + "secret"), cipher->Encrypt(Sample(100)));
    // Source and destination are the same file, so all of it must be read before it is replaced.
    cipher->DecryptRAW(folder + "secret", folder + "secret");
    EXPECT_EQ(engine::ReadFile(folder + "secret"), Sample(100));
}

TEST(TripleDes, MayBeKeyedAgainWhileOthersUseIt) {
    auto cipher = TDES::Create("old");
    // One key gives the same bytes for the same text each time, so these two are the only results
    // allowed; a mixture would mean that Encrypt saw half of a new key.
    auto withOld = cipher->Encrypt("侠客"), withNew = TDES::Create("new")->Encrypt("侠客");
    std::thread online([&] {
        for (int i = 0; i < 2000; ++i) cipher->Init(i % 2 == 0 ? "new" : "old");
    });
    for (int i = 0; i < 2000; ++i) {
        auto message = cipher->Encrypt("侠客");
        EXPECT_TRUE(message == withOld || message == withNew);
    }
    online.join();
}

}  // namespace
}  // namespace Vellmoor
