// The root of the save tree: from here everything is reached that a save holds. It also sends the changes of
// the tree to the game server: at once for a caller who waits for the result, else at most once a minute.
#pragma once

#include "base/date_time.h"
#include "game/records/game_runtime_data.h"
#include "persist/save/pending_submits.h"

namespace Vellmoor {

class BuiltTree;

class RuntimeData : public SaveablePojo<RuntimeData>, public std::enable_shared_from_this<RuntimeData> {
  public:
    RuntimeData();

    SAVED_CHILD(SaveableStringDictionary, KeyValues);  // of the account
    SAVED(int32_t, RuntimeVersion);                    // how many submits were begun
    SAVED_CHILD(Vellmoor::GameRuntimeData, GameRuntimeData);
    SAVED(Text, First_GameTest_Vote);

    // The role on the server that the save belongs to.
    static inline int roleIndex = 0;
    static inline int roleId = 0;

    // The current root; the first use makes one.
    static Shared<RuntimeData> Instance();
    static Shared<RuntimeData> New();
    // Takes over a root that was loaded, or makes a new one where there is none.
    static void Init(const Shared<RuntimeData>& loaded);
    // Builds the tree of an archive, on any thread. Null, with the reason in the log, when it can't be read.
    static std::shared_ptr<BuiltTree> Read(JsonTable archive);
    // Its root becomes the current one. False, with the reason in the log and the current root as before,
    // when it has none, or when the check raises an error about what it holds.
    using Check = std::function<void(RuntimeData& loaded)>;
    static bool LoadRoot(const std::shared_ptr<BuiltTree>& tree, const Check& check = {});

    void Init();
    bool IsInited() const { return isInited_; }
    void Clear() override;

    Saved<GameStatus>& LastRunGameState() { return GameRuntimeData->LastRunGameState; }
    bool keyExist(std::string_view key) { return KeyValues->ContainsKey(key); }
    Text getDataOrInit(std::string_view key, const Text& initial) {
        return KeyValues->GetOrInit(key, initial);
    }
    Text UUID();
    void SetUUID(const Text& uuid) { KeyValues->Set("UUID", uuid); }
    void SetUserGlobalKeyValue(std::string_view key, const Text& value);

    // Lines that go with the next submit.
    void AddLog(int typeId, const std::string& content);
    const std::string& Log() const { return log_; }

    using Callback = std::function<void()>;
    // What fails goes with the next submit, log lines included.
    void Submit(Callback onSuccess = nullptr, Callback onFailure = nullptr);
    void ForceSubmit();
    // The same for the game, which ends when the account is lost.
    void GameSubmit(Callback onSuccess = nullptr);
    void GameSubmitWithDelay(Callback onSuccess, float seconds);
    void GameSubmitNextFrame(Callback onSuccess);

  private:
    static constexpr TimeSpan SUBMIT_TIME_SPAN_IN_SECONDS = std::chrono::seconds(60);

    void BaseSubmit(Callback onSuccess, Callback onFailure);
    void TakeBackLog(const std::string& log);
    static void GameSumitFailure();

    bool isInited_ = false;
    std::string log_;
    DateTime lastSubmitTime_;
    PendingSubmits pending_;
    Callback onLostAccount_;
};

}  // namespace Vellmoor
