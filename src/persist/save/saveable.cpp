#include "persist/save/saveable.h"

#include "base/numbers.h"
#include "log/kt_log_manager.h"
#include "persist/save/max_id_utils.h"

namespace Vellmoor {

Saveable::Saveable(bool ignoreSubmit) : ignoreSubmit_(ignoreSubmit) {}

Saveable::~Saveable() = default;

int32_t Saveable::Id() {
    if (ignoreSubmit_) {
        KTLogManager::GetLogger("SPojo")->Error("程序编写错误，临时SaveablePojo不可以使用__id。{0}",
                                                {GetSaveClass().fullName});
        return 0;
    }
    if (id_ == 0) SetId(MaxIDUtils::SafetGetNextID(GetSaveClass()));
    return id_;
}

void Saveable::SetId(int32_t id) {
    if (ignoreSubmit_) {
        Id();  // says that this is a mistake
        return;
    }
    if (id_ == id) return;
    id_ = id;
    idChanged_ = true;
    MaxIDUtils::ResetMaxID(GetSaveClass(), id);
}

std::string Saveable::SaveNameG() {
    return ignoreSubmit_ ? std::string() : SaveName{GetSaveClass().fullName, Id()}.ToText();
}

void Saveable::IgnoreSubmit() {
    if (ignoreSubmit_) return;
    ignoreSubmit_ = true;
    ForEachChild([](std::string_view, Saveable& child) { child.IgnoreSubmit(); });
}

bool Saveable::RefuseReservedKey(std::string_view key) const {
    if (key != ATTR_NAME_ID_STR) return false;
    KTLogManager::GetLogger("SPojo")->Error("程序编写错误：{0}.Save({1})：不可以使用系统内置属性 {1}。",
                                            {GetSaveClass().fullName, key});
    return true;
}

void Saveable::Reset() {
    id_ = 0;
    idChanged_ = false;
}

std::string SaveName::ToText() const { return type + ":" + std::to_string(id); }

std::optional<SaveName> SaveName::Split(std::string_view saveName) {
    auto colon = saveName.find(':');
    if (colon == std::string_view::npos) return std::nullopt;
    auto id = ParseInt(saveName.substr(colon + 1));
    if (!id) return std::nullopt;
    return SaveName{std::string(saveName.substr(0, colon)), *id};
}

}  // namespace Vellmoor
