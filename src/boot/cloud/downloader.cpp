/*
 * Fetches lines back from the log service. Do makes a single request, DoGetList joins as many as a
 * page needs, and ToDictList turns the flat contents of the lines into dictionaries. The variants
 * that take times as text read them first and pass on to those that take a DateTime.
 */
#include "boot/cloud/downloader.h"

#include "base/errors.h"
#include "boot/cloud/log_service_client.h"
#include "util/common/exe_timer.h"
#include "util/container/container.h"
#include "util/container/kt_common.h"

namespace Vellmoor {

static DateTime ReadTime(std::string_view text) {
    DateTime time;
    // Written out again, the time must give the very same text. So a form that Read understands
    // but that differs from DateTimeFormatString is refused, too.
    if (!DateTime::Read(text, time) || time.ToText(Downloader::DateTimeFormatString) != text)
        throw FormatError("\"" + std::string(text) + "\" is no time like " +
                          Downloader::DateTimeFormatString);
    return time;
}

LogService::GetLogsResponse Downloader::Do(const std::string& store, DateTime start, DateTime end,
                                           const std::string& query, int offset, int lines, bool reverse) {
    auto settings = IALiCloudBasicSettings::Current();
    auto timer = ExeTimer::GetFullIndent(query, [](const std::string& line) { KTCommon::BasicLog(line); });

    LogService::GetLogs request;
    request.Project = settings->Project();
    request.LogStore = store.empty() ? settings->LogStore() : store;
    // The service is asked in whole seconds; fractions of the start and the end are cut off.
    request.From = static_cast<int64_t>(start.UnixSeconds());
    request.To = static_cast<int64_t>(end.UnixSeconds());
    request.Query = query;
    request.Line = lines;
    request.Offset = offset;
    request.Reverse = reverse;
    return LogServiceClient(*settings).Get(request);
}

LogService::GetLogsResponse Downloader::Do(const std::string& store, std::string_view start,
                                           std::string_view end, const std::string& query, int offset,
                                           int lines, bool reverse) {
    // Both times are read before the call, so a wrong one throws before any request is made.
    return Do(store, ReadTime(start), ReadTime(end), query, offset, lines, reverse);
}

Downloader::QueriedLogs Downloader::DoGetList(const std::string& store, DateTime start, DateTime end,
                                              const std::string& query, int page, int pageSize,
                                              bool reverse) {
    constexpr int mostLines = 100;
    QueriedLogs found;
    // A request asks for at most 100 lines. Page 2 of size 250 asks at offsets 500, 600 and 700
    // for 100, 100 and 50 lines; pages count from 0. With a page size of 0 nothing is asked.
    for (int count = 0; count < pageSize;) {
        auto answer = Do(store, start, end, query, page * pageSize + count,
                         std::min(mostLines, pageSize - count), reverse);
        count += static_cast<int>(answer.Logs.size());
        std::ranges::move(answer.Logs, std::back_inserter(found));
        // A count below 100 is taken as the end of the matches, so the page may come out shorter
        // than pageSize.
        if (answer.Count < mostLines) break;
    }
    return found;
}

Downloader::QueriedLogs Downloader::DoGetList(const std::string& store, std::string_view start,
                                              std::string_view end, const std::string& query, int page,
                                              int pageSize, bool reverse) {
    return DoGetList(store, ReadTime(start), ReadTime(end), query, page, pageSize, reverse);
}

std::vector<Downloader::Dict> Downloader::ToDictList(const QueriedLogs& logs) {
    std::vector<Dict> dicts;
    for (const auto& log : logs) {
        auto& dict = dicts.emplace_back();
        // Keys stand at even places with their values behind them. The bound i + 1 passes over a
        // last key without a value: "a", "1", "b" gives only a with 1.
        for (size_t i = 0; i + 1 < log.Contents.size(); i += 2)
            dict.emplace(log.Contents[i], log.Contents[i + 1]);
    }
    return dicts;
}

}  // namespace Vellmoor
