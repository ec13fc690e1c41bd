/*
 * Reads the XML that says which log lines go where, and makes the sinks for it. The constructor
 * reads the outputs first and then the rules that name them, and throws a FormatError on what it
 * can't accept. RoutesOf later joins the rules that fit a logger and opens each output when it is
 * first needed; the opened sink is kept and shared by all loggers that lead there.
 */
#include "log/jotwell/jotwell_config.h"

#include <spdlog/details/null_mutex.h>
#include <spdlog/sinks/base_sink.h>
#include <spdlog/sinks/basic_file_sink.h>

#include <filesystem>
#include <pugixml.hpp>

#include "base/errors.h"
#include "base/utf8.h"
#include "log/cloud/cloud_output.h"
#include "log/jotwell/layout_renderers.h"
#include "log/kt_log_manager_engine_impl.h"

namespace Vellmoor {

namespace {

// Without a lock: whoever hears the engine's log may log in turn.
class EngineConsole final : public spdlog::sinks::base_sink<spdlog::details::null_mutex> {
  public:
    explicit EngineConsole(LogLayout layout) : layout_(std::move(layout)) {}

  private:
    void sink_it_(const spdlog::details::log_msg& line) override {
        // The cast counts on KTLogLevel having the same numbers as spdlog's levels.
        WriteToEngineLog(static_cast<KTLogLevel>(line.level), layout_.Fill(line));
    }
    void flush_() override {}

    const LogLayout layout_;
};

class CloudSink final : public spdlog::sinks::base_sink<spdlog::details::null_mutex> {
  public:
    CloudSink(std::shared_ptr<CloudOutput> cloud, LogLayout layout)
        : cloud_(std::move(cloud)), layout_(std::move(layout)) {}

  private:
    void sink_it_(const spdlog::details::log_msg& line) override {
        // spdlog stamps lines with the system clock, which counts from the Unix epoch, so the sum
        // below is in UTC.
        auto sinceEpoch = std::chrono::duration_cast<TimeSpan>(line.time.time_since_epoch());
        cloud_->Write({DateTime{DateTime::unixEpoch} + sinceEpoch,
                       {line.logger_name.data(), line.logger_name.size()},
                       static_cast<KTLogLevel>(line.level),
                       layout_.Fill(line)});
    }
    void flush_() override {}

    const std::shared_ptr<CloudOutput> cloud_;
    const LogLayout layout_;
};

std::string Attribute(const pugi::xml_node& node, const char* name) {
    auto attribute = node.attribute(name);
    // Only a missing attribute is an error here; an empty one passes as empty text.
    if (!attribute) throw FormatError("<" + std::string(node.name()) + "> has no " + name);
    return attribute.value();
}

std::vector<std::string> Words(const std::string& text) {
    auto words = Split(text, " ");
    // Two spaces in a row would otherwise give an empty word, which is no level and no output.
    std::erase(words, "");
    return words;
}

std::string PathOf(const std::string& layout) {
    // Filled with an empty log line, once while the configuration is read, so the path can't
    // depend on what is logged. Normalizing works on the text alone and resolves "..".
    auto path = std::filesystem::path(LogLayout(layout).Fill({})).lexically_normal();
    auto logFolder = std::filesystem::path(LogPathLayoutRendererOV::LogPath()).lexically_normal();
    auto below = path.lexically_relative(logFolder);
    // With the log folder /d/Log, the path /d/Log/../x.log becomes /d/x.log, which is "../x.log"
    // from there, and is refused. The result is empty when no relative path exists, as between a
    // relative and an absolute one.
    if (below.empty() || *below.begin() == "..")
        throw FormatError("a log file outside of the log folder: " + path.string());
    if (path.extension() != ".log") throw FormatError("a log file that isn't called *.log: " + path.string());
    return path;
}

}  // namespace

JotwellConfig::JotwellConfig(const std::string& xml) {
    pugi::xml_document document;
    auto result = document.load_buffer(xml.data(), xml.size());
    if (!result) throw FormatError(result.description() + (" at byte " + std::to_string(result.offset)));
    auto log = document.child("log");
    if (!log) throw FormatError("there is no <log>");

    // Has to come before the rules, because ReadRule looks up each output by name.
    ReadOutputs(log);
    for (const auto& node : log.children("rule")) rules_.push_back(ReadRule(node));
}

void JotwellConfig::ReadOutputs(const pugi::xml_node& log) {
    auto layoutOf = [&](const pugi::xml_node& node) {
        // An output without a layout takes the one of the log element, and one of the two must
        // have it.
        return LogLayout(Attribute(node.attribute("layout") ? node : log, "layout"));
    };
    auto add = [this](const pugi::xml_node& node, Output output) {
        // Of two outputs with the same name the one added later stays. Consoles are added first,
        // then files, then clouds, whatever their order in the XML.
        outputs_.insert_or_assign(Attribute(node, "name"), std::move(output));
    };
    for (const auto& node : log.children("console")) add(node, {Kind::Console, layoutOf(node), ""});
    for (const auto& node : log.children("file"))
        add(node, {Kind::File, layoutOf(node), PathOf(Attribute(node, "path"))});
    // The service keeps time and logger by themselves.
    for (const auto& node : log.children("cloud"))
        add(node, {Kind::Cloud, LogLayout(node.attribute("layout").as_string("{message}")),
                   node.attribute("store").value()});
}

JotwellConfig::Rule JotwellConfig::ReadRule(const pugi::xml_node& node) const {
    // Without a logger attribute the list is empty, and the rule fits every logger; levels and
    // outputs must be given.
    Rule rule{Words(node.attribute("logger").value()), {}, Words(Attribute(node, "to"))};
    for (const auto& name : Words(Attribute(node, "levels"))) {
        auto level = EnumFrom<KTLogLevel>(name);
        if (!level) throw FormatError("there is no level " + name);
        rule.levels.set(static_cast<size_t>(*level));
    }
    for (const auto& output : rule.outputs) {
        // Refused while reading, so that the lookup in RoutesOf always finds its output.
        if (!outputs_.contains(output))
            throw FormatError("a rule leads to " + output + ", which is no output");
    }
    return rule;
}

std::vector<LogRoute> JotwellConfig::RoutesOf(const std::string& logger) {
    std::map<std::string, LogLevels> levelsOfOutput;  // a line comes only once, however many rules fit
    for (const auto& rule : rules_) {
        bool fits = rule.loggers.empty() || std::ranges::find(rule.loggers, logger) != rule.loggers.end();
        if (!fits) continue;
        // If one rule sends Info to an output and another sends Error to the same one, the logger
        // gets a single route with both levels.
        for (const auto& output : rule.outputs) levelsOfOutput[output] |= rule.levels;
    }

    std::vector<LogRoute> routes;
    // Loggers may be made on several threads; under the lock an output is opened once and not
    // twice.
    std::lock_guard guard(opening_);
    for (const auto& [name, levels] : levelsOfOutput) {
        Output& output = outputs_.at(name);
        // Where no service is installed the cloud output is left out, and the logger keeps its
        // other routes.
        if (output.kind == Kind::Cloud && !CloudOutput::IsThere()) continue;
        // Opening a file sink creates the file, so an output that no logger uses leaves none
        // behind.
        if (!output.opened) Open(output);
        routes.push_back({output.opened, levels});
    }
    return routes;
}

void JotwellConfig::Open(Output& output) {
    switch (output.kind) {
        case Kind::Console:
            output.opened = std::make_shared<EngineConsole>(output.layout);
            return;
        case Kind::Cloud:
            output.opened = std::make_shared<CloudSink>(CloudOutput::Open(output.place), output.layout);
            return;
        case Kind::File:
            // This sink has a lock of its own, unlike the other two, since several loggers write
            // to one file.
            output.opened = std::make_shared<spdlog::sinks::basic_file_sink_mt>(output.place);
            // The file sink formats lines by itself and owns its formatter, so it gets a copy of
            // the layout.
            output.opened->set_formatter(output.layout.clone());
    }
}

}  // namespace Vellmoor
