/*
 * Keeps named values in a map for each lifetime and, when no type is given, searches Local, then
 * Story, then Save. Lookups by key go through Find, which treats a value marked Destroyed as
 * missing. The handler registered in OnCreate copies roles and articles from the Save store to
 * GameRuntimeData before a save is written, and LoadData fills that store from there again.
 */
#include "script/memory/game_memory_system.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/records/article_instance_sp.h"
#include "game/records/game_runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

using Data = Shared<IGameMemoryData>;

constexpr const char* line = "------------------------------------------------------------";

}  // namespace

void GameMemorySystem::OnCreate() {
    ZRGameSystem::OnCreate();
    VellmoorGameSaveMgr::Instance().beforeWriting.Add(this, &GameMemorySystem::SaveData);
}

Data GameMemorySystem::Find(std::string_view key, GameMemorySaveType type) const {
    // Searched with find because [] would add an empty store and can't be used in a const method.
    auto store = stores_.find(type);
    if (store == stores_.end()) return nullptr;
    auto found = store->second.find(key);
    return found == store->second.end() || found->second->Destroyed ? nullptr : found->second;
}

bool GameMemorySystem::HasData(std::string_view key, GameMemorySaveType type) const {
    return Find(key, type) != nullptr;
}

std::optional<GameMemorySaveType> GameMemorySystem::FindTypeOf(std::string_view key) const {
    // The order decides which value wins: a key held in both Local and Save gives Local.
    for (auto type : {GameMemorySaveType::Local, GameMemorySaveType::Story, GameMemorySaveType::Save}) {
        if (HasData(key, type)) return type;
    }
    return std::nullopt;
}

bool GameMemorySystem::AddData(const Data& data, GameMemorySaveType type) {
    // A value that was popped doesn't count, so its key can be used again.
    if (HasData(data->Key, type)) {
        GameDebug::LogError("添加数据失败！存在相同数据：" + data->Key);
        return false;
    }
    SetData(data, type);
    return true;
}

void GameMemorySystem::SetData(const Data& data, GameMemorySaveType type) {
    // The data must not be null and needs its Key by now. The map has its own copy of the key, so
    // changing Key later doesn't move the value.
    stores_[type][data->Key.Get()] = data;
}

Data GameMemorySystem::GetData(std::string_view key, GameMemorySaveType type) const {
    auto data = Find(key, type);
    if (!data) GameDebug::LogError("获取一个空数据：" + std::string(key));
    return data;
}

Data GameMemorySystem::GetData(std::string_view key) const {
    if (auto type = FindTypeOf(key)) return GetData(key, *type);
    GameDebug::LogWarning("获取一个空数据：" + std::string(key));
    return nullptr;
}

Shared<RoleSP> GameMemorySystem::GetRole(std::string_view key) const {
    // A key that holds anything but a single role, such as a list of roles, raises a CastError
    // here.
    auto data = GetData<GameMemeoryRoleSp>(key);
    return data ? data->Value.Find() : nullptr;
}

std::vector<Shared<RoleSP>> GameMemorySystem::AllRoles() const {
    std::vector<Shared<RoleSP>> roles;
    for (const auto& [type, store] : stores_) {
        for (const auto& [key, data] : store) {
            // Lists of roles are passed over, and a role remembered under two keys comes twice.
            auto remembered = data.As<GameMemeoryRoleSp>();
            if (auto role = remembered ? remembered->Value.Find() : nullptr) roles.push_back(role);
        }
    }
    return roles;
}

Shared<ArticleInstanceSP> GameMemorySystem::GetArticle(std::string_view key) const {
    auto data = GetData<GameMemeoryArticleSp>(key);
    return data ? data->Value.Find() : nullptr;
}

Data GameMemorySystem::PopupData(std::string_view key, GameMemorySaveType type) {
    auto data = GetData(key, type);
    // The entry is marked, not erased. The mark sits on the object itself, so putting the same
    // object back with SetData doesn't revive it while Destroyed is true.
    if (data) data->Destroyed = true;
    return data;
}

void GameMemorySystem::RemoveData(std::string_view key, GameMemorySaveType type) {
    // Unlike find, which takes a view thanks to std::less<>, erase by key needs a std::string
    // before C++23. A missing key is passed over without a log.
    if (HasData(key, type)) stores_[type].erase(std::string(key));
}

void GameMemorySystem::RemoveData(std::string_view key) {
    if (auto type = FindTypeOf(key)) return RemoveData(key, *type);
    GameDebug::LogWarning("移除一个空数据：" + std::string(key));
}

void GameMemorySystem::ClearData(GameMemorySaveType type) {
    if (type != GameMemorySaveType::Save) stores_.erase(type);
}

void GameMemorySystem::Clear() {
    stores_.clear();
}

void GameMemorySystem::SaveData() {
    GameDebug::Log("--------------------保存内存中的标签数据--------------------");
    auto run = GameRuntimeData::Instance();
    // Both lists are emptied first, or a second save would add the same keys again and LoadData
    // would refuse them as duplicates.
    run->MemoryRoles.clear();
    run->MemoryArticle.clear();
    for (const auto& [key, data] : stores_[GameMemorySaveType::Save]) {
        // Numbers, texts and lists match neither class, so they don't get into the two lists.
        if (auto role = data.As<GameMemeoryRoleSp>()) run->MemoryRoles.push_back(role);
        if (auto article = data.As<GameMemeoryArticleSp>()) run->MemoryArticle.push_back(article);
        GameDebug::Log("保存标签数据：" + key);
    }
    GameDebug::Log(line);
}

void GameMemorySystem::LoadData() {
    GameDebug::Log("--------------------载入标签数据--------------------");
    auto& store = stores_[GameMemorySaveType::Save];
    // Needed because emplace doesn't overwrite: a key left from before would be taken for a
    // duplicate.
    store.clear();
    auto load = [&](const auto& records, const std::string& kind) {
        GameDebug::Log(kind + "标签数据：" + std::to_string(records.size()));
        for (const auto& record : records) {
            // Roles and articles share this store, so a role and an article with the same key
            // clash, too.
            if (!store.emplace(record->Key.Get(), record).second)
                throw FormatError("the save has two memories of " + record->Key);
            GameDebug::Log("载入" + kind + "标签数据：" + record->Key);
        }
    };
    load(GameRuntimeData::Instance()->MemoryRoles, "角色");
    load(GameRuntimeData::Instance()->MemoryArticle, "物品");
    GameDebug::Log(line);
}

}  // namespace Vellmoor
