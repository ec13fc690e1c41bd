// Holds the rows of all tables and fills itself from the packed table file, at once or beside the main
// thread. Looking rows up is the job of ConfigTable.
#pragma once

#include <functional>
#include <istream>
#include <optional>

#include "base/enum_names.h"
#include "engine/loop/routine.h"
#include "persist/tables/bean_dict.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor {

NAMED_ENUM(LoadStatus, NONE, WORKING, OK, NULL_DATA, UNPACK_ERROR, DESERILATION_ERROR, INITBIND_ERROR);

class ConfigTableBasic {
  public:
    using EndsFirst = void;

    ConfigTableBasic() { Replace({}); }

    // Where the table file comes from; nothing when there is none. A stream gives the content already
    // unpacked.
    std::function<std::optional<std::string>()> DoLoadData;
    std::function<std::unique_ptr<std::istream>()> DoLoadDataAsStream;
    // For hosts that keep several table files apart by tags.
    bool V2Mode = false;
    std::function<std::optional<std::string>(const std::string& tag)> DoLoadDataV2;
    // For hosts whose tables are still edited: these fill the store without a file.
    std::function<void(BeanDict&)> LoadDesignModeDelegate;
    std::function<void(const std::string& tag, BeanDict&)> LoadDesignModeDelegateV2;

    // Loads only once; ForceReSync() loads again, and whoever holds rows of before keeps them.
    LoadStatus InitSync(const std::string& tag = "");
    void StartInitAsync(const std::string& tag = "");
    engine::Routine WaitForAsyncInit(std::function<void(LoadStatus)> callback);
    LoadStatus ForceReSync(const std::string& tag = "");
    void LoadDesignMode();
    void LoadDesignModeV2(const std::string& tag);

    LoadStatus Status() const { return status_; }
    // A load has ended, well or not.
    bool IsInited() const { return inited_; }
    double LastLoadSeconds() const { return lastLoadSeconds_; }
    const std::string& CurrentTag() const { return currentTag_; }
    std::string VerboseInfo() const;

    BeanDict& Values() const { return *values_; }

  private:
    struct TableFile {
        std::optional<std::string> packed;
        std::unique_ptr<std::istream> stream;
    };

    // False when there is nothing to load.
    bool FetchData(const std::string& tag, TableFile& file);
    TableFile AskHost(const std::string& tag) const;
    void ReadRows(TableFile file);
    LoadStatus TryReadRows(TableFile file);
    std::optional<std::string> Unpack(TableFile file) const;
    bool Deserialize(const std::string& content);
    bool BindRows() const;
    void Finish(LoadStatus status);
    void Replace(BeanDict rows);

    std::atomic<LoadStatus> status_ = LoadStatus::NONE;
    std::atomic<bool> inited_ = false;
    std::atomic<double> lastLoadSeconds_ = 0;
    std::string currentTag_;
    // Another thread may still look into the rows of before, so they stay.
    std::vector<std::unique_ptr<BeanDict>> loaded_;
    std::atomic<BeanDict*> values_;
    std::unique_ptr<KTThread> loader_;
};

}  // namespace Vellmoor
