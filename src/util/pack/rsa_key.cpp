/*
 * Keeps RSA keys as OpenSSL objects, turns them into XML documents and back, and enciphers,
 * deciphers, signs and verifies with them. Two tables pair the fields of a document with OpenSSL's
 * parameter names, and reading and writing both walk them, so a field is described in one place.
 * Encrypt and Decrypt share one loop over blocks and differ in block size and in the OpenSSL
 * functions they pass in. Failed OpenSSL calls that go through Check become a FormatError.
 */
#include "util/pack/rsa_key.h"

#include <openssl/core_names.h>
#include <openssl/err.h>
#include <openssl/evp.h>
#include <openssl/param_build.h>
#include <openssl/rsa.h>

#include "base/errors.h"
#include "util/common/xml_record.h"
#include "util/pack/base64.h"

namespace Vellmoor {

namespace {

// The form of the documents fixes the size and an exponent of one byte.
constexpr int modulusBits = 1024;
// 17 is 0x11, a single byte, which Base64 writes as "EQ==".
constexpr BN_ULONG publicExponent = 17;
// PKCS#1 v1.5 padding takes at least 11 bytes of a block, so a 128-byte modulus leaves 117 bytes
// for text.
constexpr size_t paddingSize = 11;

struct KeyDocument {
    static constexpr XmlForm xmlForm{.root = "RSAKeyValue"};
    FIELD(Text, Modulus);
    FIELD(Text, Exponent);
    FIELD(Text, P);
    FIELD(Text, Q);
    FIELD(Text, DP);
    FIELD(Text, DQ);
    FIELD(Text, InverseQ);
    FIELD(Text, D);
};

// A field of the document and the number of the key that it holds.
struct KeyPart {
    // A pointer to a member, so that one loop can read or fill any field of a document.
    Text KeyDocument::* field;
    const char* number;
};
constexpr KeyPart publicParts[] = {
    {&KeyDocument::Modulus, OSSL_PKEY_PARAM_RSA_N},
    {&KeyDocument::Exponent, OSSL_PKEY_PARAM_RSA_E},
};
// The pairs belong together: DP goes with P, DQ with Q, and InverseQ is the inverse of Q modulo P.
// Exchanging the two factors alone would give a key that doesn't fit.
constexpr KeyPart privateParts[] = {
    {&KeyDocument::P, OSSL_PKEY_PARAM_RSA_FACTOR1},
    {&KeyDocument::Q, OSSL_PKEY_PARAM_RSA_FACTOR2},
    {&KeyDocument::DP, OSSL_PKEY_PARAM_RSA_EXPONENT1},
    {&KeyDocument::DQ, OSSL_PKEY_PARAM_RSA_EXPONENT2},
    {&KeyDocument::InverseQ, OSSL_PKEY_PARAM_RSA_COEFFICIENT1},
    {&KeyDocument::D, OSSL_PKEY_PARAM_RSA_D},
};

// Makes the freeing function part of the type, so a unique_ptr needs no deleter argument and stays
// as small as a plain pointer.
template <auto Free>
struct Freer {
    template <class T>
    void operator()(T* object) const {
        Free(object);
    }
};
using Number = std::unique_ptr<BIGNUM, Freer<BN_clear_free>>;
using Context = std::unique_ptr<EVP_PKEY_CTX, Freer<EVP_PKEY_CTX_free>>;
using DigestContext = std::unique_ptr<EVP_MD_CTX, Freer<EVP_MD_CTX_free>>;

const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}
unsigned char* Room(std::string& text) {
    return reinterpret_cast<unsigned char*>(text.data());
}

// OpenSSL reports failure as 0 or as a negative number, so only 1 counts as success. The error
// queue belongs to the thread and is emptied before the throw, or a later call could find the old
// entries.
void Check(int result, const char* what) {
    if (result == 1) return;
    ERR_clear_error();
    throw FormatError(what);
}

// Every number takes the bytes that its place in the document gives it: half the modulus for the factors.
void Write(const EVP_PKEY* key, const KeyPart& part, KeyDocument& document) {
    // A null pointer makes OpenSSL allocate the number; `number` then owns it and wipes it when it
    // goes.
    BIGNUM* found = nullptr;
    Check(EVP_PKEY_get_bn_param(key, part.number, &found), "the key has no private parts");
    Number number(found);
    int size = BN_num_bytes(found);
    int modulusSize = EVP_PKEY_get_size(key);
    // With a 1024-bit key D takes 128 bytes and P, Q, DP, DQ and InverseQ take 64, even if a
    // leading byte is 0. The exponent alone keeps its natural length, one byte for 17.
    if (part.field == &KeyDocument::D) size = modulusSize;
    if (part.field != &KeyDocument::Exponent) size = std::max(size, modulusSize / 2);

    std::string bytes(static_cast<size_t>(size), '\0');
    // The number is written with the highest byte first and filled up with zeros on the left.
    BN_bn2binpad(found, Room(bytes), size);
    document.*part.field = Base64::Encode(bytes);
}

// An empty field is refused here, since BN_bin2bn would turn no bytes into the number 0.
Number ReadNumber(const Text& text) {
    auto bytes = Base64::Decode(text);
    if (bytes.empty()) throw FormatError("the key lacks a number");
    return Number(BN_bin2bn(Bytes(bytes), static_cast<int>(bytes.size()), nullptr));
}

// One context is set up once and serves all blocks. 300 bytes in blocks of 117 are cut into 117,
// 117 and 66, and enciphering makes 3 * 128 = 384 bytes of them. Empty input gives empty output.
std::string BlockByBlock(EVP_PKEY* key, std::string_view input, size_t blockSize,
                         decltype(EVP_PKEY_encrypt_init) begin, decltype(EVP_PKEY_encrypt) convert,
                         const char* failure) {
    Context context(EVP_PKEY_CTX_new_from_pkey(nullptr, key, nullptr));
    Check(begin(context.get()), failure);
    std::string output, room(static_cast<size_t>(EVP_PKEY_get_size(key)), '\0');
    while (!input.empty()) {
        auto block = input.substr(0, blockSize);
        input.remove_prefix(block.size());
        // Goes in as the room there is and comes back as the bytes written, so it has to be set
        // anew for each block.
        size_t size = room.size();
        Check(convert(context.get(), Room(room), &size, Bytes(block), block.size()), failure);
        output.append(room, 0, size);
    }
    return output;
}

}  // namespace

// Takes ownership of the key. Copies of an RsaKey share it, and the last one frees it.
RsaKey::RsaKey(evp_pkey_st* key) : key_(key, EVP_PKEY_free) {}

// The order matters: the context must be initialised for key generation before it accepts the size
// and the exponent.
RsaKey RsaKey::Generate() {
    Context context(EVP_PKEY_CTX_new_from_name(nullptr, "RSA", nullptr));
    Number exponent(BN_new());
    BN_set_word(exponent.get(), publicExponent);
    EVP_PKEY* key = nullptr;
    Check(EVP_PKEY_keygen_init(context.get()), "RSA is not available");
    Check(EVP_PKEY_CTX_set_rsa_keygen_bits(context.get(), modulusBits), "the key can't have this size");
    Check(EVP_PKEY_CTX_set1_rsa_keygen_pubexp(context.get(), exponent.get()), "the exponent is refused");
    Check(EVP_PKEY_generate(context.get(), &key), "no key could be made");
    return RsaKey(key);
}

// D alone decides whether the document counts as private. Once it is there, every other private
// part is needed too, and ReadNumber raises an error for one that is empty.
RsaKey RsaKey::Read(std::string_view xml) {
    auto document = ReadXml<KeyDocument>(xml);
    bool isPrivate = !document->D.empty();
    std::unique_ptr<OSSL_PARAM_BLD, Freer<OSSL_PARAM_BLD_free>> builder(OSSL_PARAM_BLD_new());
    // The builder keeps only pointers to the numbers, so they must live until
    // OSSL_PARAM_BLD_to_param has copied them. The vector may grow meanwhile: that moves the
    // owners, not the numbers.
    std::vector<Number> numbers;
    auto add = [&](const KeyPart& part) {
        numbers.push_back(ReadNumber((*document).*part.field));
        OSSL_PARAM_BLD_push_BN(builder.get(), part.number, numbers.back().get());
    };
    for (const auto& part : publicParts) add(part);
    if (isPrivate)
        for (const auto& part : privateParts) add(part);

    std::unique_ptr<OSSL_PARAM, Freer<OSSL_PARAM_free>> parameters(OSSL_PARAM_BLD_to_param(builder.get()));
    Context context(EVP_PKEY_CTX_new_from_name(nullptr, "RSA", nullptr));
    EVP_PKEY* key = nullptr;
    Check(EVP_PKEY_fromdata_init(context.get()), "RSA is not available");
    Check(EVP_PKEY_fromdata(context.get(), &key, isPrivate ? EVP_PKEY_KEYPAIR : EVP_PKEY_PUBLIC_KEY,
                            parameters.get()),
          "the document holds no RSA key");
    return RsaKey(key);
}

std::string RsaKey::PublicDocument() const {
    KeyDocument document;
    for (const auto& part : publicParts) Write(key_.get(), part, document);
    return WriteXml(document);
}

// A key read from a public document fails at the first private part with a FormatError.
std::string RsaKey::WholeDocument() const {
    KeyDocument document;
    for (const auto& part : publicParts) Write(key_.get(), part, document);
    for (const auto& part : privateParts) Write(key_.get(), part, document);
    return WriteXml(document);
}

// The modulus in bytes, 128 for 1024 bits. An enciphered block and a signature both have this
// size.
size_t RsaKey::BlockSize() const {
    return static_cast<size_t>(EVP_PKEY_get_size(key_.get()));
}

std::string RsaKey::Encrypt(std::string_view text) const {
    // The difference below is unsigned: with a smaller key it would wrap round to a huge size, and
    // with exactly 11 bytes the blocks would be empty and the loop would never end.
    if (BlockSize() <= paddingSize) throw FormatError("the key is too short");
    return BlockByBlock(key_.get(), text, BlockSize() - paddingSize, EVP_PKEY_encrypt_init, EVP_PKEY_encrypt,
                        "the key can't encipher");
}

std::string RsaKey::Decrypt(std::string_view message) const {
    constexpr char failure[] = "the message is for another key, or damaged";
    // A block that lost its first byte would still be read where that byte was 0.
    if (message.size() % BlockSize() != 0) throw FormatError(failure);
    return BlockByBlock(key_.get(), message, BlockSize(), EVP_PKEY_decrypt_init, EVP_PKEY_decrypt, failure);
}

// Signs the SHA-1 digest of the bytes; Verify has to name the same digest. An RSA signature fills
// the whole block, so the string isn't shortened afterwards.
std::string RsaKey::Sign(std::string_view bytes) const {
    DigestContext context(EVP_MD_CTX_new());
    Check(EVP_DigestSignInit(context.get(), nullptr, EVP_sha1(), nullptr, key_.get()), "the key can't sign");
    std::string signature(BlockSize(), '\0');
    size_t size = signature.size();
    Check(EVP_DigestSign(context.get(), Room(signature), &size, Bytes(bytes), bytes.size()),
          "the key can't sign");
    return signature;
}

// Only a failed setup raises an error. A signature that doesn't match, or is malformed, gives
// false.
bool RsaKey::Verify(std::string_view bytes, std::string_view signature) const {
    DigestContext context(EVP_MD_CTX_new());
    Check(EVP_DigestVerifyInit(context.get(), nullptr, EVP_sha1(), nullptr, key_.get()),
          "the key can't verify");
    bool isValid =
        EVP_DigestVerify(context.get(), Bytes(signature), signature.size(), Bytes(bytes), bytes.size()) == 1;
    // A refused signature can leave entries in the thread's error queue, which nobody else would
    // remove here.
    ERR_clear_error();
    return isValid;
}

}  // namespace Vellmoor
