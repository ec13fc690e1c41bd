/*
 * Enciphers and deciphers strings, files and the first part of messages with a key made from the
 * MD5 digest of a text. All of it ends in Transform, which works on a copy of the key that DESKey
 * takes under the mutex. So the lock is never held during the work, and Init may change the key
 * while other threads encipher. Messages with only their first part enciphered carry the length of
 * that part in front.
 */
#include "util/pack/tdes.h"

#include <openssl/evp.h>

#include "base/errors.h"
#include "base/process_wide.h"
#include "util/common/mini.h"
#include "util/pack/convert_file.h"
#include "util/pack/stream_ext.h"

namespace Vellmoor {

namespace {

constexpr size_t blockSize = 8;
constexpr size_t lengthSize = 4;
constexpr size_t shortestMessage = 8;

enum class Direction { Decrypt, Encrypt };

// The 16 bytes of the digest serve as the two DES keys of 8 bytes each. ECB needs no
// initialisation vector, hence the null.
std::string Transform(std::string_view data, const MD5Utils::Digest& key, Direction direction) {
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                            EVP_CIPHER_CTX_free);
    if (EVP_CipherInit_ex(context.get(), EVP_des_ede_ecb(), nullptr, key.data(), nullptr,
                          direction == Direction::Encrypt) != 1) {
        throw Error("Triple DES is not available");
    }

    // Padding adds 1 to 8 bytes: 10 bytes become 16, and 16 become 24. One spare block is
    // therefore enough, and the surplus is cut off at the end.
    std::string result(data.size() + blockSize, '\0');
    auto* place = reinterpret_cast<unsigned char*>(result.data());
    size_t filled = 0;
    int count = 0;
    while (!data.empty()) {
        auto piece = data.substr(0, 1 << 30);  // the library counts in int
        data.remove_prefix(piece.size());
        EVP_CipherUpdate(context.get(), place + filled, &count,
                         reinterpret_cast<const unsigned char*>(piece.data()),
                         static_cast<int>(piece.size()));
        filled += static_cast<size_t>(count);
    }
    // Enciphering writes the padded last block here. Deciphering checks the padding and removes
    // it, so malformed padding, a length that is no multiple of 8 and empty input all fail at this
    // point.
    if (EVP_CipherFinal_ex(context.get(), place + filled, &count) != 1) {
        throw FormatError("无法解密数据，密钥不对或数据已损坏");
    }
    result.resize(filled + static_cast<size_t>(count));
    return result;
}

// The length is stored in 32 bits, the lowest byte first.
std::string ToBytes(uint32_t length) {
    std::string bytes;
    // 1032 is 0x408 and becomes the bytes 08 04 00 00.
    for (int shift = 0; shift < 32; shift += 8) bytes += static_cast<char>(length >> shift);
    return bytes;
}

// The caller must bring at least four bytes. The cast to uint8_t keeps a byte from 0x80 up from
// spreading its sign into the higher bits.
size_t ToLength(std::string_view bytes) {
    uint32_t length = 0;
    for (size_t i = 0; i < lengthSize; ++i) length |= uint32_t{static_cast<uint8_t>(bytes[i])} << (8 * i);
    return length;
}

}  // namespace

TDES& TDES::LocalInstance() {
    return ProcessWide<TDES>();
}

std::unique_ptr<TDES> TDES::Create(std::string_view key) {
    auto made = std::make_unique<TDES>();
    made->Init(key);
    return made;
}

void TDES::Init(std::string_view key) {
    auto digest = MD5Utils::DigestOf(key);
    std::lock_guard lock(mutex_);
    desKey_ = digest;
}

bool TDES::HasKey() const {
    std::lock_guard lock(mutex_);
    return desKey_.has_value();
}

// The test and the copy happen under one lock, and the caller gets a key that a later Init can't
// change.
MD5Utils::Digest TDES::DESKey(const char* errorWithout) const {
    std::lock_guard lock(mutex_);
    Mini::ThrowNullIf(desKey_, errorWithout);
    return *desKey_;
}

std::string TDES::Encrypt(std::string_view data) const {
    return Transform(data, DESKey("程序编写错误：TDESG has not been inited!"), Direction::Encrypt);
}

std::string TDES::Decrypt(std::string_view message) const {
    return Transform(message, DESKey("程序编写错误：TDESG has not been inited!"), Direction::Decrypt);
}

// Data shorter than `firstCount` is enciphered whole. Of 3000 bytes with a count of 1024, the
// first part becomes 1032 bytes, and the result has 4 + 1032 + 1976 = 3012.
std::string TDES::EncrytFirst(std::string_view data, size_t firstCount) const {
    auto first = data.substr(0, firstCount);
    return PackEasyDesResult(Encrypt(first), data.substr(first.size()));
}

std::string TDES::PackEasyDesResult(std::string_view cipherText, std::string_view rest) {
    std::string result;
    result.reserve(lengthSize + cipherText.size() + rest.size());
    result += ToBytes(static_cast<uint32_t>(cipherText.size()));
    result += cipherText;
    result += rest;
    return result;
}

std::string TDES::DecryptFirst(std::string_view message) const {
    if (message.size() < shortestMessage) throw FormatError("无法解密数据，数据过短");
    size_t length = ToLength(message);
    message.remove_prefix(lengthSize);
    // Compared after the header is off the view. Without this test substr would quietly cut a
    // length that is too large.
    if (length > message.size()) throw FormatError("无法解密数据，数据头不对");

    std::string data = Decrypt(message.substr(0, length));
    data += message.substr(length);
    return data;
}

std::string TDES::DecryptFirst(std::istream& input) const {
    std::string length = StreamExt::Read(input, lengthSize);
    if (length.size() < lengthSize) throw FormatError("无法解密数据，数据过短");
    // Reads exactly the enciphered part. A stream that ends too soon gives a shorter string, which
    // the next line refuses.
    std::string cipherText = StreamExt::Read(input, ToLength(length));
    if (cipherText.size() < ToLength(length)) throw FormatError("无法解密数据，数据头不对");
    return Decrypt(cipherText);
}

void TDES::EncryptRAW(const std::string& source, const std::string& destination) const {
    // Taken once, before the conversion, so that an Init in the meantime can't give one file two
    // keys.
    auto key = DESKey("程序编写错误：TDES has not been inited!");
    ConvertFile(source, destination,
                [&](std::string_view data) { return Transform(data, key, Direction::Encrypt); });
}

void TDES::DecryptRAW(const std::string& source, const std::string& destination) const {
    auto key = DESKey("程序编写错误：TDES has not been inited!");
    ConvertFile(source, destination,
                [&](std::string_view data) { return Transform(data, key, Direction::Decrypt); });
}

}  // namespace Vellmoor
