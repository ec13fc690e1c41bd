/*
 * Collects the fields of an answer in body_ and turns them into one frame: head and body behind a
 * length, packed when large, enciphered on demand and led in by a second length. Fields carry no
 * names or types, so the order of the calls to Int, Long and Text is all the client can go by.
 */
#include "server/wire/reply.h"

#include "util/pack/tdes.h"
#include "util/pack/zip.h"

namespace Vellmoor::server {

namespace {

constexpr size_t largestPlainReply = 1024;
// What clients take: more would end their connection, and again when they ask anew.
constexpr size_t largestFrame = 64 << 20;
constexpr size_t largestText = 1000 << 20;
constexpr int quickCompression = 1;

const Refusal tooLarge(RefusalCode::GeneralError, "数据过大");

// The lowest byte first.
template <class Number>
void Append(std::string& bytes, Number number) {
    // Unsigned, so that the shifts bring in zeros: 10001 becomes 11 27 00 00, and -1 becomes four
    // bytes FF.
    auto digits = static_cast<std::make_unsigned_t<Number>>(number);
    for (size_t i = 0; i < sizeof(number); ++i) bytes += static_cast<char>(digits >> (8 * i));
}

void AppendText(std::string& bytes, std::string_view text) {
    // Checked before anything is appended, so a refused text leaves the bytes as they were. The
    // limit also keeps the length within an int32_t.
    if (text.size() > largestText) throw tooLarge;
    Append(bytes, static_cast<int32_t>(text.size()));
    bytes += text;
}

}  // namespace

Reply& Reply::Int(int32_t number) {
    Append(body_, number);
    return *this;
}

Reply& Reply::Long(int64_t number) {
    Append(body_, number);
    return *this;
}

Reply& Reply::Text(std::string_view text) {
    AppendText(body_, text);
    return *this;
}

Reply Reply::Refused(const Refusal& refusal) const {
    Reply refused(msgId_, actionId_);
    refused.error_ = static_cast<int32_t>(refusal.Code);
    refused.description_ = refusal.what();
    return refused;
}

std::string Reply::Frame(const TDES* cipher) const {
    auto time = std::chrono::steady_clock::now() - begin_;
    std::string head;
    Append(head, error_);
    Append(head, msgId_);
    AppendText(head, description_);
    Append(head, actionId_);
    AppendText(head, std::to_string(std::chrono::duration_cast<std::chrono::milliseconds>(time).count()));

    std::string content;
    content.reserve(sizeof(int32_t) + head.size() + body_.size());
    // This length counts itself too: an empty answer without an error, after 0 ms, has a head of
    // 21 bytes and so 25 here.
    Append(content, static_cast<int32_t>(sizeof(int32_t) + head.size() + body_.size()));
    content += head;
    content += body_;
    if (content.size() > largestPlainReply) content = Deflate(content, ZipForm::Gzip, quickCompression);
    // Packing comes first, since enciphered bytes hardly shrink; the mark stays readable in front.
    if (cipher != nullptr) content = "jm" + cipher->Encrypt(content);
    // This ends after one more turn, for the refusal has a short text and no body.
    if (content.size() > largestFrame) return Refused(tooLarge).Frame(cipher);

    std::string frame;
    Append(frame, static_cast<int32_t>(content.size()));
    return frame += content;
}

}  // namespace Vellmoor::server
