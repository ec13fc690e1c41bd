/*
 * Reads and writes the small text formats behind a job and its workers. A worker's harvest is kept
 * as one string, which is parsed, changed and written back as a whole, while a job's weights and
 * attributes are read from its table row at each call. A job without a row gets an empty series,
 * weight 0 and no attributes.
 */
#include "territory/records/work_project_sp.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "territory/tables/work_project_table.h"

namespace Vellmoor {

namespace {

struct Harvest {
    std::string name;
    int count;
};

// "银两X12#声望X3". What is written in no such way is left out.
std::vector<Harvest> ReadReport(const std::string& report) {
    std::vector<Harvest> harvests;
    for (const auto& entry : Split(report, "#")) {
        auto parts = Split(entry, "X");
        // An entry must split into exactly two parts, so a name can hold neither X nor #. The
        // later test asks whether a number was read, so a count of 0 is kept.
        auto count = parts.size() == 2 ? ParseInt(parts[1]) : std::nullopt;
        if (count) harvests.push_back({parts[0], *count});
    }
    return harvests;
}

}  // namespace

std::string WorkerBox::GetReportString() const {
    return Join(Split(Report.Get(), "#"), "\n");
}

// Adding 5 of 银两 to "银两X12#声望X3" gives "银两X17#声望X3"; a new name goes to the end.
void WorkerBox::AddReportString(std::string_view name, int count) {
    auto harvests = ReadReport(Report.Get());
    auto known = std::ranges::find(harvests, name, &Harvest::name);
    if (known != harvests.end())
        known->count += count;
    else
        harvests.push_back({std::string(name), count});

    std::vector<std::string> entries;
    for (const auto& harvest : harvests)
        entries.push_back(harvest.name + "X" + std::to_string(harvest.count));
    Report = Text(Join(entries, "#"));
}

Shared<const WorkProjectTable> WorkProjectSP::Table() const {
    return WorkProjectTable::GetTable(Key);
}

Text WorkProjectSP::Series() const {
    auto row = Table();
    return row ? row->series : Text();
}

Shared<WorkerBox> WorkProjectSP::GetWorker(int index) const {
    bool isThere = index >= 0 && static_cast<size_t>(index) < Workers.size();
    return isThere ? Workers[static_cast<size_t>(index)] : nullptr;
}

Shared<WorkerBox> WorkProjectSP::GetWorker(std::string_view workerKey) const {
    for (const auto& worker : Workers) {
        if (worker->WorkerKey.Get() == workerKey) return worker;
    }
    return nullptr;
}

int WorkProjectSP::GetBehavioeWeight(std::string_view behavior) const {
    auto row = Table();
    int weight = 0;
    for (const auto& line : Split(row ? row->behaviorWeights : Text(), "\n")) {
        auto parts = Split(line, ":");
        // Lines for the same behaviour add up: weights 2 and 3 give 5. A number that can't be read
        // counts as 0.
        if (parts.size() == 2 && parts[0] == behavior) weight += ParseInt(parts[1]).value_or(0);
    }
    return weight;
}

std::vector<std::string> WorkProjectSP::GetAboutAttrName() const {
    auto row = Table();
    std::vector<std::string> names;
    for (const auto& line : Split(row ? row->behaviorTips : Text(), "\n")) {
        // Strips the whole run of leading A, not just one: "A悟性" and "AA悟性" both give "悟性".
        if (line.starts_with('A')) names.push_back(line.substr(line.find_first_not_of('A')));
    }
    return names;
}

}  // namespace Vellmoor
