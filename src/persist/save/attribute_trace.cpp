// For whoever wonders who changes an attribute: its record tells each new value to the log.
#include "base/process_wide.h"
#include "log/kt_log_manager.h"
#include "persist/save/attribute_text.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

namespace {

struct TracedAttributes {
    struct Attribute {
        std::string name;
        const Field* field;
    };
    std::map<const void*, Attribute> byPlace;
};

}  // namespace

void detail::LogTraced(const void* attribute) {
    const auto& traced = ProcessWide<TracedAttributes>().byPlace;
    auto found = traced.find(attribute);
    if (found == traced.end()) return;
    std::string text;
    if (!AddAttributeText(*found->second.field, attribute, text)) text = "不存在";
    KTLogManager::GetLogger("SPojoDbg")->Debug("{0} = {1}", {found->second.name, text});
}

void AbstractSaveable::TraceAttr(std::string_view attribute) {
    const auto* field = GetSaveClass().fields().Find(attribute);
    if (field == nullptr) return;
    const void* place = field->In(static_cast<const void*>(this));
    ProcessWide<TracedAttributes>().byPlace[place] = {SaveNameG() + "." + field->key, field};
    MarkOf(*field, this).traced = true;
    detail::LogTraced(place);
}

void AbstractSaveable::NoTraceAttr(std::string_view attribute) {
    const auto* field = GetSaveClass().fields().Find(attribute);
    if (field != nullptr) MarkOf(*field, this).traced = false;
}

bool AbstractSaveable::Traced(std::string_view attribute) const {
    const auto* field = GetSaveClass().fields().Find(attribute);
    return field != nullptr && MarkOf(*field, this).traced;
}

}  // namespace Vellmoor
