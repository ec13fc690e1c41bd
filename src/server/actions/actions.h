// All that a client can ask for, by the numbers under which it does.
#pragma once

#include <cstdint>

namespace Vellmoor::server {

struct Visit;

struct Action {
    enum class Access { Anyone, Player };
    static constexpr size_t shortRequest = 1 << 20;

    int32_t id;
    void (*answer)(const Visit& visit);
    Access access = Access::Anyone;
    size_t largestRequest = shortRequest;  // unpacked
    bool isPlain = false;                  // answered without the session's cipher
    bool triesPasswords = false;           // which is slow on purpose
    bool givesSaves = false;               // as much as the account keeps
};

// Null for a number that stands for nothing here.
const Action* FindAction(int32_t id);

namespace Actions {

void Heartbeat(const Visit& visit);
void GetKey(const Visit& visit);
void ReconnectKey(const Visit& visit);
void GetServerList(const Visit& visit);
void ServerTime(const Visit& visit);
void GetConfig(const Visit& visit);

void Register(const Visit& visit);
void Login(const Visit& visit);
void LoginByToken(const Visit& visit);

void GetRoleIdByRoleIndex(const Visit& visit);
void CreateName(const Visit& visit);
void SelectRole(const Visit& visit);
void SaveKeyvalues(const Visit& visit);
void SyncData(const Visit& visit);
void DeleteKeyvalues(const Visit& visit);

void SaveDataByPath(const Visit& visit);
void LoadSummaryByPath(const Visit& visit);
void LoadDataByPath(const Visit& visit);

}  // namespace Actions

}  // namespace Vellmoor::server
