/*
 * Gives records their ids and counts, for each class, how many were created, destroyed and made
 * temporary. An id is drawn at the first call of Id(), and SetId passes each new one on to
 * MaxIDUtils. Temporary records get 0 and an empty save name.
 */
#include "persist/save/saveable.h"

#include "base/numbers.h"
#include "persist/save/max_id_utils.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

Saveable::Saveable(const SaveClass& saveClass) : class_(saveClass) {
    ++class_.life.created;
}

Saveable::~Saveable() {
    ++class_.life.destoried;
    if (ignoreSubmit_) --class_.life.noSubmit;
}

int32_t Saveable::Id() {
    if (ignoreSubmit_) {
        KTUtils::LogError("程序编写错误，临时SaveablePojo不可以使用__id。{0}", {class_.fullName});
        return 0;
    }
    // 0 means that there is no id yet; SetId also marks the new one for the next submit.
    if (id_ == 0) SetId(MaxIDUtils::SafetGetNextID(class_));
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
    MaxIDUtils::ResetMaxID(class_.fullName, id);
}

std::string Saveable::SaveNameG() {
    return ignoreSubmit_ ? "" : SaveName{class_.fullName, Id()}.ToText();
}

void Saveable::IgnoreSubmit() {
    // Stops at a record that is already temporary, so a shared child is counted once.
    if (std::exchange(ignoreSubmit_, true)) return;
    ++class_.life.noSubmit;
    ForEachChild([](std::string_view, Saveable& child) { child.IgnoreSubmit(); });
}

void Saveable::Reset() {
    id_ = 0;
    idChanged_ = false;
}

bool Saveable::RefuseReservedKey(std::string_view key) const {
    if (key != ATTR_NAME_ID_STR) return false;
    KTUtils::LogError("程序编写错误：{0}.Save({1})：不可以使用系统内置属性 {1}。", {class_.fullName, key});
    return true;
}

std::string SaveName::ToText() const {
    return type + ":" + std::to_string(id);
}

std::optional<SaveName> SaveName::Split(std::string_view saveName) {
    // Cuts at the first colon: "Vellmoor.RoleSP:5" gives the type "Vellmoor.RoleSP" and the id 5.
    auto colon = saveName.find(':');
    if (colon == std::string_view::npos) return std::nullopt;
    auto id = ParseInt(saveName.substr(colon + 1));
    if (!id) return std::nullopt;
    return SaveName{std::string(saveName.substr(0, colon)), *id};
}

}  // namespace Vellmoor
