#include "log/jotwell/log_layout.h"

#include "base/enum_names.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/platform/threads.h"
#include "log/jotwell/layout_renderers.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {

using Line = spdlog::details::log_msg;

namespace {

// The first layout is made by the main thread, when the program starts.
struct ProgramStart {
    DateTime time = engine::TheClock().Now();
    int mainThread = engine::ThreadNumber();
};

// Only the main thread knows in which frame it is.
int64_t FrameCount() {
    bool isMainThread = engine::ThreadNumber() == ProcessWide<ProgramStart>().mainThread;
    return isMainThread ? engine::TheClock().FrameNumber() : 0;
}

std::string_view View(spdlog::string_view_t text) {
    return {text.data(), text.size()};
}

}  // namespace

LogLayout::Item LogLayout::Find(std::string_view name) {
    static const std::map<std::string_view, Item> known{
        {"time", [](const Line&) -> Value { return engine::TheClock().Now(); }},
        {"level", [](const Line& line) -> Value { return NameOf(static_cast<KTLogLevel>(line.level)); }},
        {"logger", [](const Line& line) -> Value { return View(line.logger_name); }},
        {"thread", [](const Line&) -> Value { return engine::ThreadNumber(); }},
        {"message", [](const Line& line) -> Value { return View(line.payload); }},
        {"framecount_ov", [](const Line&) -> Value { return FrameCount(); }},
        {"appstarttime_ov",
         [](const Line&) -> Value { return ProcessWide<ProgramStart>().time.ToText("MMdd-HHmmss"); }},
        {"appruncount_ov", [](const Line&) -> Value { return AppRunCountLayoutRendererOV::Count.load(); }},
        {"log_path_ov", [](const Line&) -> Value { return LogPathLayoutRendererOV::LogPath(); }},
    };
    auto found = known.find(name);
    if (found == known.end()) throw FormatError("a log layout has no item {" + std::string(name) + "}");
    return found->second;
}

LogLayout::LogLayout(std::string_view layout) {
    const auto pieces = Split(layout, "{");
    format_ = pieces[0];
    for (size_t i = 1; i < pieces.size(); ++i) {
        size_t nameEnd = pieces[i].find_first_of(",:}");
        if (pieces[i].find('}') == std::string::npos)
            throw FormatError("a single brace in: " + std::string(layout));
        format_ += "{" + std::to_string(items_.size()) + pieces[i].substr(nameEnd);
        items_.push_back(Find(pieces[i].substr(0, nameEnd)));
    }
    Fill({});
}

std::string LogLayout::Fill(const Line& line) const {
    Values values;
    for (Item item : items_) values.push_back(item(line));
    return Format(format_, values);
}

void LogLayout::format(const Line& line, spdlog::memory_buf_t& file) {
    auto text = Fill(line) + "\n";
    file.append(text.data(), text.data() + text.size());
}

}  // namespace Vellmoor
