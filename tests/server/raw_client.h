// A client that puts its requests together byte by byte and takes the answers apart in the same way. It
// shares nothing with either side of the wire but zip, ciphers and digests.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "net/wire/wire_bytes.h"
#include "server/raw_connection.h"
#include "util/pack/base64.h"
#include "util/pack/digests.h"
#include "util/pack/rsa_key.h"
#include "util/pack/tdes.h"
#include "util/pack/zip.h"

namespace Vellmoor {

struct RawAnswer {
    int32_t msgId = 0, actionId = 0, error = -1;
    std::string description;
    std::string body;
    bool wasEnciphered = false;

    int32_t TakeInt() { return static_cast<int32_t>(TakeNumber(4)); }
    int64_t TakeLong() { return static_cast<int64_t>(TakeNumber(8)); }
    std::string TakeText() {
        auto size = static_cast<size_t>(TakeInt());
        EXPECT_LE(size, body.size());
        auto text = body.substr(0, size);
        body.erase(0, size);
        return text;
    }

  private:
    uint64_t TakeNumber(size_t size) {
        EXPECT_LE(size, body.size());
        uint64_t number = 0;
        for (size_t i = std::min(size, body.size()); i > 0; --i)
            number = number << 8 | static_cast<uint8_t>(body[i - 1]);
        body.erase(0, size);
        return number;
    }
};

class RawClient : public RawConnection {
  public:
    using Pairs = std::vector<std::pair<std::string, std::string>>;

    using RawConnection::RawConnection;

    static std::string AddressCoded(std::string_view text) {
        constexpr char digits[] = "0123456789ABCDEF";
        std::string coded;
        coded.reserve(3 * text.size());
        for (char letter : text) {
            auto byte = static_cast<uint8_t>(letter);
            if (byte < 128 && (std::isalnum(byte) != 0 || std::strchr("-_.~", letter) != nullptr)) {
                coded += letter;
            } else {
                coded += {'%', digits[byte / 16], digits[byte % 16]};
            }
        }
        return coded;
    }

    // "?d=..." for a text of pairs whose values are address-coded already.
    static std::string Signed(const std::string& query) {
        return "?d=" + AddressCoded(query + "&sign=" + MD5Utils::Encrypt(query));
    }
    std::string Body(int32_t actionId, const Pairs& pairs = {}) {
        auto query = "MsgId=" + std::to_string(++msgId_) +
                     "&Sid=&St=&devflag=0&__KTLog_DeviceID=DEV&actionId=" + std::to_string(actionId);
        for (const auto& [key, value] : pairs) query += "&" + key + "=" + AddressCoded(value);
        return Signed(query);
    }
    static std::string Framed(const std::string& body) {
        if (body.size() <= 1024) return Counted(body);
        return Counted(FromHex("1F8B0800") + Deflate(body, ZipForm::Gzip, 1));
    }

    // An answer to message 0 that isn't successful stands for a connection that has ended.
    RawAnswer Read() const {
        auto length = ReadBytes(4);
        if (length.size() < 4) return {};
        auto bytes = ReadBytes(NumberIn(length));
        RawAnswer answer;
        if (bytes.starts_with("jm")) {
            answer.wasEnciphered = true;
            bytes = cipher_->Decrypt(std::string_view(bytes).substr(2));
        }
        if (bytes.starts_with(FromHex("1F8B0800"))) bytes = Inflate(bytes, ZipForm::Gzip, 1 << 30);
        EXPECT_EQ(NumberIn(bytes), bytes.size());
        answer.body = bytes.substr(4);
        answer.error = answer.TakeInt();
        answer.msgId = answer.TakeInt();
        answer.description = answer.TakeText();
        answer.actionId = answer.TakeInt();
        answer.TakeText();  // the time that it took
        return answer;
    }
    RawAnswer Ask(int32_t actionId, const Pairs& pairs = {}) {
        Write(Framed(Body(actionId, pairs)));
        auto answer = Read();
        if (answer.error != -1) {
            EXPECT_EQ(answer.msgId, msgId_);
            EXPECT_EQ(answer.actionId, actionId);
        }
        return answer;
    }
    bool HasEnded() const { return ReadBytes(1).empty(); }
    // Whoever has nothing more to say may still listen.
    void FinishWriting() const { shutdown(socket_, SHUT_WR); }

    // Gives the session's id.
    std::string AgreeOnKey(const std::string& serverKey) {
        static const auto ownKey = RsaKey::Generate();
        auto answer = Ask(101, {{"clientKey", ownKey.PublicDocument()}});
        auto key = Base64::Decode(answer.TakeText()), signature = Base64::Decode(answer.TakeText());
        EXPECT_TRUE(RsaKey::Read(serverKey).Verify(key, signature));
        sessionKey_ = ownKey.Decrypt(key);
        UseKey(sessionKey_);
        return answer.TakeText();
    }
    const std::string& SessionKey() const { return sessionKey_; }
    void UseKey(const std::string& key) { cipher_ = TDES::Create(key); }

    // Gives the login token.
    std::string Register(const std::string& name) {
        auto answer = Ask(103, {{"userName", name}, {"password", name + "'s password"}});
        EXPECT_EQ(answer.TakeInt(), 0) << name;
        return answer.TakeText();
    }
    int32_t LogIn(const std::string& name, const std::string& token) {
        return Ask(108, {{"userName", name}, {"token", token}, {"md5Verify", ""}}).TakeInt();
    }

  private:
    static size_t NumberIn(std::string_view bytes) {
        uint32_t number = 0;
        for (size_t i = 4; i > 0; --i) number = number << 8 | static_cast<uint8_t>(bytes.at(i - 1));
        return number;
    }
    std::string ReadBytes(size_t count) const {
        std::string bytes(count, '\0');
        size_t got = 0;
        while (got < count) {
            auto more = recv(socket_, bytes.data() + got, count - got, 0);
            if (more <= 0) break;
            got += static_cast<size_t>(more);
        }
        bytes.resize(got);
        return bytes;
    }

    int32_t msgId_ = 0;
    std::string sessionKey_;
    std::unique_ptr<TDES> cipher_;
};

}  // namespace Vellmoor
