// The cipher of the data packs and of the messages between client and server: Triple DES with two keys, ECB,
// PKCS7 padding. The formats ask for it; it keeps casual eyes out and is no safe for secrets.
// An object may be used, and keyed again, from any thread.
#pragma once

#include <iosfwd>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>

#include "util/pack/digests.h"

namespace Vellmoor {

class TDES {
  public:
    // The one that holds the key of the data packs; the boot keys it.
    static TDES& LocalInstance();
    static std::unique_ptr<TDES> Create(std::string_view key);

    void Init(std::string_view key);
    bool HasKey() const;

    std::string Encrypt(std::string_view data) const;
    std::string Decrypt(std::string_view message) const;

    // Enciphers only the first bytes. The result is the length of their cipher text, that text, and the rest
    // plain.
    std::string EncrytFirst(std::string_view data, size_t firstCount) const;
    std::string EncrytFirst1K(std::string_view data) const { return EncrytFirst(data, 1024); }
    std::string DecryptFirst(std::string_view message) const;
    // Only the first part; the stream is left where the plain rest begins.
    std::string DecryptFirst(std::istream& input) const;
    static std::string PackEasyDesResult(std::string_view cipherText, std::string_view rest);

    void EncryptRAW(const std::string& source, const std::string& destination) const;
    void DecryptRAW(const std::string& source, const std::string& destination) const;

  private:
    MD5Utils::Digest DESKey(const char* errorWithout) const;

    mutable std::mutex mutex_;
    std::optional<MD5Utils::Digest> desKey_;
};

}  // namespace Vellmoor
