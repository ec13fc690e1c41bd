// Sends the report of a link that has ended, and then its records as files, to the host that its user has
// named. Without a host nothing leaves this machine.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "rdt/reports/upload_records.h"

namespace Vellmoor {

class IPlayerLink;

class RDTSumUploader {
  public:
    struct File {
        std::string name, bytes;
    };

    // From any thread; the rest happens on the main thread.
    static void SafeCreateRDTRunReportAndUpload(std::shared_ptr<IPlayerLink> link,
                                                const std::string& uploadHost);
    static void CreateRDTRunReportAndUpload(const IPlayerLink& link, const std::string& uploadHost);
    static void PostThis(const std::string& host, int32_t seq, std::vector<File> files,
                         const IDService::UploadRDTSummayAsGuest& sum);
    static void UploadFiles(const std::string& host, const std::vector<File>& files);

    static inline std::atomic<bool> LogPostErrorAsDebug = false;
    static inline std::atomic<int32_t> Posted = 0, PostedError = 0;  // reports
    static inline std::atomic<int32_t> FilesPosted = 0;  // of how many reports the files are there
    static inline std::atomic<int32_t> Waiting = 0;      // posts without an answer yet

    // "RandomUDRoomLogic/127.0.0.1-9004/2024-0201/0030-05.123_127.0.0.1_李寻欢_00AB_C"
    static std::string FilePrefix(const IPlayerLink& link);
};

}  // namespace Vellmoor
