/*
 * Holds the one current save root and replaces it when a game is begun or loaded. Loading takes
 * two steps: Read builds a tree from the archive, and LoadRoot turns it into a root and makes it
 * current. The isInited_ flag keeps Init from giving a root a second UUID.
 */
#include "game/records/runtime_data.h"

#include "base/process_wide.h"
#include "base/random.h"
#include "engine/platform/log.h"
#include "persist/save/max_id_utils.h"
#include "persist/save/save_facade.h"

namespace Vellmoor {

namespace {

struct CurrentRoot {
    Shared<RuntimeData> root;
};

Shared<RuntimeData>& Current() {
    return ProcessWide<CurrentRoot>().root;
}

std::string NewGuid() {
    Random random;  // not the game's: a run that is played again is another account
    std::string guid = "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx";
    // Only the x places are drawn. The fixed 4 and 8 give the form of a random, version 4 UUID.
    for (char& digit : guid) {
        if (digit == 'x') digit = "0123456789abcdef"[random.Integer(0, 15)];
    }
    return guid;
}

}  // namespace

RuntimeData::RuntimeData() = default;

Shared<RuntimeData> RuntimeData::Instance() {
    // A root made on demand here is not initialised, unlike one from New.
    if (!Current()) Current() = Facade::CreateRoot<RuntimeData>();
    return Current();
}

Shared<RuntimeData> RuntimeData::New() {
    Current() = Facade::CreateRoot<RuntimeData>();
    Current()->Init();
    return Current();
}

void RuntimeData::Init(const Shared<RuntimeData>& loaded) {
    if (loaded) {
        Current() = loaded;
        // Marks it as done, so that a later Init() leaves the loaded UUID alone.
        loaded->isInited_ = true;
    } else {
        New();
    }
    engine::Log(loaded ? "get runtime" : "new runtime");
}

std::shared_ptr<BuiltTree> RuntimeData::Read(JsonTable archive) {
    std::shared_ptr<BuiltTree> tree;
    engine::Guarded("reading a save", [&] {
        tree = std::make_shared<BuiltTree>(SaveClassOf<RuntimeData>(), std::move(archive));
    });
    // Null if building the tree failed, which LoadRoot accepts and answers with false.
    return tree;
}

bool RuntimeData::LoadRoot(const std::shared_ptr<BuiltTree>& tree, const Check& check) {
    if (tree == nullptr) return false;
    // Building the new root touches the ids in use, so they are set aside first and put back if it
    // fails. The check refuses a save by throwing.
    auto idsInUse = MaxIDUtils::Take();
    Shared<RuntimeData> loaded;
    bool isSound = engine::Guarded("loading a save", [&] {
        loaded = Facade::TakeOver<RuntimeData>(*tree);
        if (loaded && check) check(*loaded);
    });
    if (!loaded || !isSound) {
        MaxIDUtils::Put(std::move(idsInUse));
        return false;
    }
    // Comes last, so a failed load leaves the running game current.
    Current() = loaded;
    return true;
}

void RuntimeData::Init() {
    if (isInited_) return;
    SetUUID(NewGuid());
    isInited_ = true;
}

void RuntimeData::Clear() {
    SaveablePojo::Clear();
    // Lets the next Init draw a new UUID.
    isInited_ = false;
}

Text RuntimeData::UUID() {
    return getDataOrInit("UUID", NewGuid());
}

void RuntimeData::SetUserGlobalKeyValue(std::string_view key, const Text& value) {
    // Other keys are ignored without a word.
    if (key == "First_GameTest_Vote") First_GameTest_Vote = value;
}

}  // namespace Vellmoor
