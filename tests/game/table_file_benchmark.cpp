// Loads a table file of 50,000 rows, in turn with the bare steps that nobody can do without: unpacking it,
// and reading the texts of its message into memory. Machines are noisy, so only the ratio of one run counts;
// the goal is 1.5.
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <protozero/pbf_reader.hpp>
#include <random>

#include "adventure/tables/story_event_construction.h"
#include "articles/tables/article_table.h"
#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "game/tables/element_sets.h"
#include "game/tables/kt_config_table_init_helper.h"
#include "persist/tables/config_table_basic.h"
#include "persist/tables/ct_proto_buf_tools.h"
#include "role/tables/behavior_event_table.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "util/pack/kt_pack_tool.h"
#include "util/pack/kt_pack_tool_ex.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

// Shared out evenly over the five tables of TableFile, 10,000 rows each.
constexpr int rowCount = 50000;
// Odd, so that the median is one measured time: index 7 of the 15 sorted ones.
constexpr int rounds = 15;

// Cells as they are: many empty, keys and numbers, scripts, and now and then a story.
class Cells {
  public:
    // The form decides what a cell holds. Four cells in ten are empty, half of them null and half
    // "". Of the rest, script columns get one to three lines, other columns with a form except
    // "=type" get a number below 1000, and free text gets 2 words for kinds 4 to 7 and 20 for
    // kinds 8 and 9.
    Text Next(const std::string& form) {
        auto kind = chance_() % 10;
        if (kind < 4) return kind < 2 ? Text() : Text("");
        if (form.find("script") != std::string::npos) return Lines("ChangeHallvarMoney:+,", 1 + kind % 3);
        if (!form.empty() && form != "=type") return Text(std::to_string(chance_() % 1000));
        return kind < 8 ? Words(2) : Words(20);
    }

  private:
    Text Lines(const std::string& line, size_t count) {
        std::string text;
        for (size_t i = 0; i < count; ++i)
            text += (i == 0 ? "" : "\n") + line + std::to_string(chance_() % 1000);
        return text;
    }
    Text Words(size_t count) {
        static const std::string words[] = {"江湖",   "少侠",   "掌门",   "长老",
                                            "青锋剑", "铁布衫", "望月台", "洛阳"};
        std::string text;
        for (size_t i = 0; i < count; ++i) text += words[chance_() % 8];
        return text;
    }

    // The seed is fixed, so each run measures the same cells.
    std::mt19937 chance_{7};
};

template <class T>
void AddRows(BeanDict& tables, Cells& cells, int count) {
    auto& table = tables.Add(TypeNameOf<T>(), {});
    for (int i = 0; i < count; ++i) {
        auto row = MakeShared<T>();
        // Goes by the described columns of T, so it works for each row type. Only text columns are
        // filled; the others keep their defaults.
        for (const auto& column : FieldsOf<T>()) {
            if (column.type.kind == FieldKind::Text)
                *static_cast<Text*>(column.In(row.Get())) = cells.Next(column.form);
        }
        // Set after the columns, so that no random cell can take its place. The running number
        // keeps keys distinct within a table.
        row->key = "行" + std::to_string(i);
        table.Add(row->key, row);
    }
}

std::string TableFile() {
    BeanDict tables;
    Cells cells;
    AddRows<StoryEventConstruction>(tables, cells, rowCount / 5);
    AddRows<ArticleTable>(tables, cells, rowCount / 5);
    AddRows<TerritoryLocationInteractionTable>(tables, cells, rowCount / 5);
    AddRows<BehaviorEventTable>(tables, cells, rowCount / 5);
    AddRows<ElementSets>(tables, cells, rowCount / 5);
    // Packed before it is encrypted, because encrypted bytes hardly shrink. The key and the
    // message types must be set up by BeginAnew first.
    return KTPackTool::EasyDes(KTPackTool::IonicZip(CTProtoBufTools::Serialize(tables)));
}

// Every text of the message, whatever it lies in: an entry is a message as deep as a row's columns.
void ReadTexts(protozero::pbf_reader message, int depth, std::vector<std::string>& texts) {
    constexpr int columns = 4;
    while (message.next()) {
        // At depth 4 lie the columns: length-delimited fields are texts, and others are skipped,
        // as the reader needs each field consumed before the next. Above that, at depths 1 and 2,
        // field 1 is an entry's key and is read as text. Whatever else is met is a message and is
        // entered one level deeper.
        if (depth == columns) {
            if (message.has_wire_type(protozero::pbf_wire_type::length_delimited))
                texts.push_back(message.get_string());
            else
                message.skip();
        } else if (depth < 3 && message.tag() == 1 && depth > 0) {
            texts.push_back(message.get_string());
        } else {
            ReadTexts(message.get_message(), depth + 1, texts);
        }
    }
}

// What a process needs at its most for this work, beyond what it needs to begin.
double PeakMegabytes(const std::function<void()>& work) {
    // A process's peak memory never falls again, so each piece of work runs in a child of its own.
    // The child starts with the parent's memory, which is why the peak of a child that does
    // nothing is taken off. Linux gives ru_maxrss in kilobytes.
    auto peakOf = [](const std::function<void()>& run) {
        auto child = fork();
        if (child == 0) {
            run();
            // Leaves at once, without running the exit handlers or writing out the output buffers
            // copied from the parent.
            _exit(0);
        }
        rusage usage{};
        wait4(child, nullptr, 0, &usage);
        return static_cast<double>(usage.ru_maxrss) / 1024;
    };
    return peakOf(work) - peakOf([] {});
}

struct Step {
    std::function<void()> run;
    std::vector<double> milliseconds = {};

    void Time() {
        auto start = std::chrono::steady_clock::now();
        run();
        std::chrono::duration<double, std::milli> passed = std::chrono::steady_clock::now() - start;
        milliseconds.push_back(passed.count());
    }
    double Median() {
        // Puts only the middle time in its place and reorders the others, which is enough here.
        // Time must have run for all rounds before.
        std::nth_element(milliseconds.begin(), milliseconds.begin() + rounds / 2, milliseconds.end());
        return milliseconds[rounds / 2];
    }
};

// An empty store in a quiet process.
void BeginAnew(const std::string& file) {
    static std::unique_ptr<engine::LogListener> quiet;
    // The old listener ends before the process-wide state is cleared, and a new one begins after
    // it, so none is alive in between.
    quiet.reset();
    ClearProcessWide();
    quiet = std::make_unique<engine::LogListener>([](const engine::LogLine&) {});
    TDES::LocalInstance().Init("wuxia-key");
    CTProtoBufTools::Reset(KTConfigTableInitHelper().ProtoBufTypes());
    // The loader keeps a reference, not a copy, so the file must outlive each Load that follows.
    ConfigTable::Instance().DoLoadData = [&] { return file; };
}

void Load() {
    // A failed load would end early and pass for a fast one, so the benchmark stops instead.
    if (ConfigTable::Instance().InitSync() != LoadStatus::OK) std::abort();
}

void ReadTexts(const std::string& content) {
    std::vector<std::string> texts;
    ReadTexts(protozero::pbf_reader(content), 0, texts);
}

void Compare(const std::string& file) {
    BeginAnew(file);
    // Memory is measured before the unpacked content and the loaded tables exist here, since the
    // children would start with them.
    auto barePeak = PeakMegabytes([&] { ReadTexts(*KTPackToolEx::AutoDeFile(file)); });
    auto loadPeak = PeakMegabytes(Load);

    // Unpacked once beforehand, so that decode times the reading alone.
    const auto content = *KTPackToolEx::AutoDeFile(file);
    Step unpack{[&] { KTPackToolEx::AutoDeFile(file); }}, decode{[&] { ReadTexts(content); }}, load{Load};
    // The steps take turns, so that a slow spell of the machine falls on all of them alike.
    // BeginAnew stands between the timers: each load needs an empty store, but emptying it isn't
    // part of the time.
    for (int i = 0; i < rounds; ++i) {
        unpack.Time();
        decode.Time();
        BeginAnew(file);
        load.Time();
    }
    BeginAnew(file);
    auto bare = unpack.Median() + decode.Median();
    std::printf("%d rows, %.1f MB packed, %.1f MB unpacked\n", rowCount, file.size() / 1e6,
                content.size() / 1e6);
    std::printf("bare steps         %6.1f ms (unpacking %.1f, decoding %.1f), %.0f MB\n", bare,
                unpack.Median(), decode.Median(), barePeak);
    std::printf("file to ready rows %6.1f ms, %.0f MB\n%.2f times the bare steps\n", load.Median(), loadPeak,
                load.Median() / bare);
}

}  // namespace
}  // namespace Vellmoor

// The file is made by another process, so that this one's memory is still untouched.
int main(int count, char** arguments) {
    using namespace Vellmoor;
    auto path = std::string(arguments[0]) + ".bytes";
    // Any argument makes this the writing process. Without one, the program starts itself with
    // "write", waits for it to end, and then reads the file it left.
    if (count > 1) {
        BeginAnew("");
        engine::WriteFile(path, TableFile());
        return 0;
    }
    if (std::system((std::string(arguments[0]) + " write").c_str()) != 0) return 1;
    auto file = *engine::ReadFile(path);
    engine::RemoveFile(path);
    Compare(file);
}
