// Mail, daily check-in, remarks that fly over the screen, and the list of members. No server answers them
// yet: each send raises an error.
#pragma once

#include "base/date_time.h"
#include "base/fields.h"
#include "online/session/server_tools.h"

namespace Vellmoor {

struct CheckInItem {
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(int32_t, Index);
    FIELD(Text, ShowTxt);
    FIELD(Text, Bonus);
    FIELD(Text, Popup);
};

struct CheckInResult {
    static constexpr XmlForm xmlForm{.attributes = true, .root = "root"};

    FIELD_AS("CheckInItem", std::vector<CheckInItem>, ItemList);

    const CheckInItem* Get(int32_t index) const;  // null when there is none
};

struct Message {
    Text Type, Sender, Content;
    DateTime SendTime;
};

namespace ServerTools {

void NewMailCount(std::function<void(int count)> callback);
void MailList(std::function<void(const std::string& list)> callback);
void MailContent(int32_t id, std::function<void(const std::string& content)> callback);
void DelAllReadMail(std::function<void()> callback);

void GetCheckInList(std::function<void(const CheckInResult& list)> callback);
void CanCheckIn(std::function<void(bool isPossible, int days)> callback);
void CheckIn(std::function<void(bool hasSucceeded)> callback);

void SendDanmu(const std::string& content, std::function<void(int result)> callback = nullptr);
void FetchMemberList(int32_t min, int32_t max, int32_t count,
                     std::function<void(const std::string& list)> callback);

}  // namespace ServerTools

}  // namespace Vellmoor
