#include "persist/save/save_diagnostics.h"

#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "log/kt_log_manager.h"
#include "persist/save/archive_loader.h"
#include "persist/save/save_walk.h"
#include "persist/save/transcript.h"
#include "util/json/json_reader.h"

namespace Vellmoor {

Saveable::DebugFacade::State& Saveable::DebugFacade::Current() {
    return ProcessWide<State>();
}

void Saveable::DebugFacade::EnableSubmitLog(SubmitLogger::DataToString dataToString) {
    Current().log.Enable(std::move(dataToString));
}

void Saveable::DebugFacade::DisableSubmitLog() {
    Current().log.Disable();
}

std::optional<JsonTable> Saveable::DebugFacade::UnreachedRecords(const SaveClass& rootClass,
                                                                 const JsonTable& archive) {
    auto rest = archive;
    if (ArchiveLoader(rest).LoadRoot(rootClass) == nullptr) return std::nullopt;
    return rest;
}

ExeTimer Saveable::DebugFacade::TimeOf(std::string step) {
    return ExeTimer::GetEndIndent(
        std::move(step), [](const std::string& line) { KTLogManager::GetLogger("Perf")->Debug(line); });
}

std::string Saveable::DebugFacade::GetSavebleStatics(const std::string& head, size_t topCount) {
    auto classes = SaveClass::All();
    int lived = 0, noSubmit = 0;
    for (const auto* saveClass : classes) {
        lived += saveClass->life.lived();
        noSubmit += saveClass->life.noSubmit;
    }
    std::sort(classes.begin(), classes.end(),
              [](const auto* a, const auto* b) { return a->life.lived() > b->life.lived(); });
    classes.resize(std::min(topCount, classes.size()));

    auto text = Format("{0}SPOJO统计 [{1:n0}] = NS [{2:n0}] + S [{3:n0}].\n",
                       {head, lived, noSubmit, lived - noSubmit});
    for (const auto* saveClass : classes) {
        const auto& life = saveClass->life;
        text += Format("{0} [{1:n0}] = {2:n0} - {3:n0}\n",
                       {saveClass->fullName, life.lived(), life.created.load(), life.destoried.load()});
    }
    return text;
}

void Saveable::DebugFacade::LogResourceUsageInfo() {
    auto logger = KTLogManager::GetLogger("SPojo");
    if (logger->IsDebugEnabled()) logger->Debug(GetSavebleStatics("", 5));
}

class DumpWalk final : public SaveWalk {
  public:
    std::string text;

  protected:
    void Enter(std::string_view attribute, Saveable& record) override {
        std::string indent(depth_++, '\t');
        text +=
            indent + (attribute.empty() ? "" : std::string(attribute) + " - ") + record.SaveNameG() + "\n";

        auto changed = record.ChangedAttrs();
        if (!changed.empty()) text += indent + "\t▲ChangedAttrs: [ " + Join(changed, ", ") + " ]\n";

        std::vector<std::string> entries;
        for (auto [key, value] : AttributesOf(record)) {
            bool isChanged = std::find(changed.begin(), changed.end(), key) != changed.end();
            entries.push_back((isChanged ? "★" : "") + std::string(key) + " : " + value.ToText());
        }
        text += indent + "\t{ " + Join(Split(Join(entries, ", "), "\n"), "$$$NL$$") + " }\n";
    }
    void Leave() override { --depth_; }

  private:
    static JsonTable AttributesOf(Saveable& record) {
        Transcript transcript;
        transcript.Add(record, record.Id());
        auto archive = ReadJson(transcript.ToArchive()).AsTable();
        auto& attributes = archive.Find(record.SaveNameG())->AsTable();
        attributes.Remove(Saveable::ATTR_NAME_ID_STR);
        return std::move(attributes);
    }

    size_t depth_ = 0;
};

std::string Saveable::DebugFacade::Dump(Saveable& record) {
    DumpWalk walk;
    walk.Run(record);
    return std::move(walk.text);
}

}  // namespace Vellmoor
