#include "util/pack/digests.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <zlib.h>

#include <fstream>

#include "base/errors.h"
#include "util/common/mini.h"
#include "util/common/string_ext.h"
#include "util/pack/stream_ext.h"

namespace Vellmoor {

namespace {

class Md5Calculation {
  public:
    Md5Calculation() : context_(EVP_MD_CTX_new(), EVP_MD_CTX_free) {
        Check(context_ != nullptr && EVP_DigestInit_ex(context_.get(), EVP_md5(), nullptr) == 1);
    }

    void Add(std::string_view bytes) {
        Check(EVP_DigestUpdate(context_.get(), bytes.data(), bytes.size()) == 1);
    }

    MD5Utils::Digest Finish() {
        MD5Utils::Digest digest;
        Check(EVP_DigestFinal_ex(context_.get(), digest.data(), nullptr) == 1);
        return digest;
    }

  private:
    static void Check(bool success) {
        if (!success) throw Error("MD5 is not available");
    }

    std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context_;
};

std::string ToHex(const MD5Utils::Digest& digest) {
    return StringExt::ToHex({reinterpret_cast<const char*>(digest.data()), digest.size()}, false);
}

// Reflected form of the polynomial x^8 + x^5 + x^4 + 1.
constexpr std::array<uint8_t, 256> crc8Table = [] {
    std::array<uint8_t, 256> table{};
    for (unsigned i = 0; i < table.size(); ++i) {
        unsigned entry = i;
        for (int bit = 0; bit < 8; ++bit) entry = (entry >> 1) ^ ((entry & 1) != 0 ? 0x8C : 0);
        table[i] = static_cast<uint8_t>(entry);
    }
    return table;
}();

}  // namespace

MD5Utils::Digest MD5Utils::DigestOf(std::string_view bytes) {
    Md5Calculation calculation;
    calculation.Add(bytes);
    return calculation.Finish();
}

std::string MD5Utils::Encrypt(std::string_view bytes) {
    return ToHex(DigestOf(bytes));
}

std::string MD5Utils::Encrypt(std::istream& input) {
    Md5Calculation calculation;
    std::vector<char> buffer(131072);
    while (size_t count = StreamExt::Read(input, buffer)) calculation.Add({buffer.data(), count});
    return ToHex(calculation.Finish());
}

std::string MD5Utils::GetMD5WithFilePath(const std::string& file) {
    try {
        std::ifstream input(file, std::ios::binary);
        if (!input) throw Error("无法打开文件：" + file);
        return Encrypt(input);
    } catch (...) {
        std::throw_with_nested(Error("GetMD5HashFromFile() fail."));
    }
}

std::string MD5Utils::InCapitals(std::string digits) {
    for (char& digit : digits) {
        if (digit >= 'a' && digit <= 'f') digit = static_cast<char>(digit - 'a' + 'A');
    }
    return digits;
}

std::string Mini::MD5ShortG(std::string_view text) {
    auto digest = MD5Utils::DigestOf(text);
    auto half = [&](size_t first) {
        uint64_t number = 0;
        for (size_t i = 8; i-- > 0;) number = number << 8 | digest[first + i];
        return ToHexG(number, 62);
    };
    return half(0) + half(8);
}

std::string Hmac::Sha256(std::string_view key, std::string_view text) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()),
             reinterpret_cast<const unsigned char*>(text.data()), text.size(), digest, &size) == nullptr)
        throw Error("HMAC is not available");
    return StringExt::ToHex({reinterpret_cast<const char*>(digest), size}, false);
}

bool Hmac::AreSame(std::string_view a, std::string_view b) {
    return a.size() == b.size() && CRYPTO_memcmp(a.data(), b.data(), a.size()) == 0;
}

uint32_t Crc32::GetCrc32(std::string_view text) {
    return static_cast<uint32_t>(crc32_z(0, reinterpret_cast<const Bytef*>(text.data()), text.size()));
}

uint8_t GCRC8::Calc(std::string_view data, size_t offset, size_t size) {
    if (offset > data.size() || size > data.size() - offset) throw IndexError("GCRC8: outside of the data");
    uint8_t crc = 0;
    for (char byte : data.substr(offset, size)) crc = crc8Table[crc ^ static_cast<uint8_t>(byte)];
    return crc;
}

}  // namespace Vellmoor
