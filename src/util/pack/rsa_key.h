// The keys by which client and server agree on the cipher of a connection, and by which the client knows its
// server. They are written as XML documents, which lie in the settings of both sides:
//     <RSAKeyValue><Modulus>...</Modulus><Exponent>EQ==</Exponent></RSAKeyValue>
#pragma once

#include <memory>
#include <string>
#include <string_view>

struct evp_pkey_st;

namespace Vellmoor {

class RsaKey {
  public:
    static RsaKey Generate();
    // With or without the private parts. Raises a FormatError where the text is no such document.
    static RsaKey Read(std::string_view xml);

    std::string PublicDocument() const;
    std::string WholeDocument() const;  // with the private parts

    // Text of any length, enciphered block by block. What can't be deciphered raises a FormatError.
    std::string Encrypt(std::string_view text) const;
    std::string Decrypt(std::string_view message) const;

    std::string Sign(std::string_view bytes) const;
    bool Verify(std::string_view bytes, std::string_view signature) const;

  private:
    explicit RsaKey(evp_pkey_st* key);
    size_t BlockSize() const;

    std::shared_ptr<evp_pkey_st> key_;
};

}  // namespace Vellmoor
