/*
 * Sends the community requests and hands the caller one entry of each reply, already converted.
 * Ask() does this for all but DelAllReadMail(), which ignores what the reply says. The three
 * check-in calls share action 210 and differ in "type"; their "result" is itself a text, XML for
 * the list and JSON for the other two. No request here passes an error callback, so a caller's
 * callback hears of replies only.
 */
#include "online/community/community.h"

#include "util/common/xml_record.h"
#include "util/json/kt_mini_json_extensions.h"

namespace Vellmoor {

namespace {

// Callers name Result themselves, which lets a callback that takes an int convert to this
// signature. The entry is kept as a bare pointer until the reply comes, so it must be a literal or
// live as long.
template <class Result>
void Ask(int32_t actionId, ActionParam param, const char* entry,
         std::function<void(const Result&)> callback) {
    ServerTools::Send({.actionId = actionId,
                       .param = std::move(param),
                       .callback = [=](const ActionResult& reply) { callback(reply.Get<Result>(entry)); }});
}

// Zero means success. A table that is absent or has no "result" counts as failure.
bool IsZero(const std::optional<JsonTable>& table) {
    return table && table->Has("result") && table->Get("result").As<int32_t>() == 0;
}

}  // namespace

// Searches by the item's own Index, not by its position: with items 3 and 5, Get(5) gives the
// second and Get(1) null. The pointer leads into ItemList and ends with it.
const CheckInItem* CheckInResult::Get(int32_t index) const {
    auto found = std::ranges::find(ItemList, index, &CheckInItem::Index);
    return found == ItemList.end() ? nullptr : &*found;
}

void ServerTools::NewMailCount(std::function<void(int)> callback) {
    Ask<int32_t>(201, {}, "result", callback);
}
void ServerTools::MailList(std::function<void(const std::string&)> callback) {
    Ask<std::string>(202, {}, "list", callback);
}
void ServerTools::MailContent(int32_t id, std::function<void(const std::string&)> callback) {
    Ask<std::string>(203, {{"id", id}}, "content", callback);
}
void ServerTools::DelAllReadMail(std::function<void()> callback) {
    Send({.actionId = 206, .callback = [callback](const ActionResult&) { callback(); }});
}

void ServerTools::GetCheckInList(std::function<void(const CheckInResult&)> callback) {
    Ask<std::string>(210, {{"type", "getlist"}}, "result",
                     [callback](const std::string& xml) { callback(*ReadXml<CheckInResult>(xml)); });
}
void ServerTools::CanCheckIn(std::function<void(bool, int)> callback) {
    Ask<std::string>(210, {{"type", "cancheck"}}, "result", [callback](const std::string& json) {
        auto table = KTMiniJsonExtensions::hashtableFromJson(json);
        // Both entries are needed. A result of 0 with 3 days gives (true, 3), a result of 1 with 3
        // days gives (false, 3), and a reply without days gives (false, 0).
        if (!table || !table->Has("result") || !table->Has("days")) return callback(false, 0);
        callback(IsZero(table), table->Get("days").As<int32_t>());
    });
}
void ServerTools::CheckIn(std::function<void(bool)> callback) {
    Ask<std::string>(210, {{"type", "checkin"}}, "result", [callback](const std::string& json) {
        callback(IsZero(KTMiniJsonExtensions::hashtableFromJson(json)));
    });
}

void ServerTools::SendDanmu(const std::string& content, std::function<void(int)> callback) {
    auto plain = content;
    // Only the two signs go, not what stands between them: "<b>hi</b>" is sent as "bhi/b".
    std::erase_if(plain, [](char sign) { return sign == '<' || sign == '>'; });
    Ask<int32_t>(213, {{"content", plain}}, "result", [callback](int32_t result) {
        // The callback is null by default, so it is tested before the call.
        if (callback) callback(result);
    });
}
void ServerTools::FetchMemberList(int32_t min, int32_t max, int32_t count,
                                  std::function<void(const std::string&)> callback) {
    Ask<std::string>(809, {{"min", min}, {"max", max}, {"count", count}}, "result", callback);
}

}  // namespace Vellmoor
