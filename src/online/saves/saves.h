// The account's roles on the game server, each in a numbered slot with its save tree, and the save slots of
// the game, whose texts lie there under paths.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "base/enum_names.h"
#include "online/session/server_tools.h"
#include "util/json/json_value.h"

namespace Vellmoor {

NAMED_ENUM(NameResult, Success, Duplicated, Failed);

namespace ServerTools {

using ResultCallback = std::function<void(int32_t result)>;  // 0 is good
using TextCallback = std::function<void(const std::string& text)>;
using TableCallback = std::function<void(const JsonTable& texts)>;

// 0 stands for an empty slot.
void GetRoleIdByRoleIndex(int32_t roleIndex, const std::function<void(int32_t roleId)>& callback,
                          const Failure& failure = {});
// The role that plays from now on, also after a reconnect.
void SelectRole(int32_t roleIndex, int32_t roleId, const std::string& name,
                const std::function<void()>& callback = {}, const Failure& failure = {});
void CreateName(const std::string& name, int32_t roleIndex,
                const std::function<void(NameResult result, int32_t roleId)>& callback,
                const Failure& failure = {});

// The role's save tree as JSON, with the token that its changes must carry.
void SyncDataNew(int32_t roleIndex, int32_t roleId, const TextCallback& callback, const Failure& = {});
void SyncSummaryInfo(const TextCallback& callback, const Failure& failure = {});
void SaveKeyvaluesNew(const std::string& json, int32_t roleId, const std::string& token,
                      const std::string& log, const ResultCallback& callback, const Failure& failure = {});
void DeleteKeyvaluesNew(int32_t roleId, const std::string& keyList, const ResultCallback& callback,
                        const Failure& failure = {});
void SetRuntimeDataToken(const std::string& runtimeDataToken);
const std::string& GetCurrentDataToken();

using PathTexts = std::map<std::string, std::string>;
void SaveDataByPath(const PathTexts& pathSaveData, const PathTexts& pathSummary,
                    const ResultCallback& callback, const Failure& failure = {});
// A path that holds nothing may be missing from the table.
void LoadSummaryByPath(const std::vector<std::string>& pathList, const TableCallback& callback,
                       const Failure& failure = {});
void LoadDataByPath(const std::vector<std::string>& pathList, const TableCallback& callback,
                    const Failure& failure = {});

}  // namespace ServerTools

}  // namespace Vellmoor
