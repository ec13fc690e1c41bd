// The named values that script lines leave for each other: "[$Target]" may hold a number, a text, a role or
// an article.
//     System<GameMemorySystem>().AddData(GameMemeoryDataCreate::CreateRole("[$Target]", role),
//     GameMemorySaveType::Story); System<GameMemorySystem>().GetRole("[$Target]")
#pragma once

#include <map>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "script/records/game_memeory_data.h"
#include "script/script_modes.h"

namespace Vellmoor {

class GameMemorySystem : public ZRGameSystem {
  public:
    void OnCreate() override;

    // False, with an error in the log, when there is one of that key already, which stays.
    bool AddData(const Shared<IGameMemoryData>& data, GameMemorySaveType type);
    // In place of what the key may have held there.
    void SetData(const Shared<IGameMemoryData>& data, GameMemorySaveType type);
    bool HasData(std::string_view key, GameMemorySaveType type) const;
    bool HasData(std::string_view key) const { return FindTypeOf(key).has_value(); }

    // Empty, with a line in the log, when there is none. Without a type the shortest-lived one is meant.
    Shared<IGameMemoryData> GetData(std::string_view key, GameMemorySaveType type) const;
    Shared<IGameMemoryData> GetData(std::string_view key) const;
    // As the class that the key should hold; another one raises a CastError.
    template <std::derived_from<IGameMemoryData> Data>
    Shared<Data> GetData(std::string_view key) const {
        auto data = GetData(key);
        if (data && !data.As<Data>()) throw CastError(std::string(key) + " holds something else");
        return data.As<Data>();
    }
    // The role or article itself, empty when there is none.
    Shared<RoleSP> GetRole(std::string_view key) const;
    std::vector<Shared<RoleSP>> AllRoles() const;
    Shared<ArticleInstanceSP> GetArticle(std::string_view key) const;
    // The value, which counts as gone from then on.
    Shared<IGameMemoryData> PopupData(std::string_view key, GameMemorySaveType type);

    void RemoveData(std::string_view key, GameMemorySaveType type);
    void RemoveData(std::string_view key);
    // What lives as long as the game stays; only Clear() forgets that, too, when a game is over.
    void ClearData(GameMemorySaveType type);
    void Clear() override;

    // Between the memory and the save tree, which keeps roles and articles.
    void SaveData();
    void LoadData();

  private:
    // Where the key is found first, from the shortest-lived values on.
    std::optional<GameMemorySaveType> FindTypeOf(std::string_view key) const;
    Shared<IGameMemoryData> Find(std::string_view key, GameMemorySaveType type) const;

    using Store = std::map<std::string, Shared<IGameMemoryData>, std::less<>>;
    std::map<GameMemorySaveType, Store> stores_;
};

}  // namespace Vellmoor
