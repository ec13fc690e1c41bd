/*
 * Loads the rows in fixed stages: ask the host, unpack, deserialize, bind, finish. The direct and
 * the background load share them and differ in the thread that runs ReadRows. status_ tells how a
 * load went, and inited_ turns true when it ends, well or not, which is what waiters poll.
 * FetchData begins a load only while status_ is NONE and inited_ is false, so loading again goes
 * through ForceReSync, which resets both. The design mode skips the stages and lets a delegate
 * fill the store.
 */
#include "persist/tables/config_table_basic.h"

#include "base/format.h"
#include "engine/platform/threads.h"
#include "log/kt_log_manager.h"
#include "persist/tables/ct_proto_buf_tools.h"
#include "persist/tables/run_time_frozen_checker.h"
#include "util/common/clocks.h"
#include "util/pack/kt_pack_tool_ex.h"

namespace Vellmoor {

namespace {

const LazyLogger booter("Booter");
const LazyLogger perf("Perf");

}  // namespace

LoadStatus ConfigTableBasic::InitSync(const std::string& tag) {
    TableFile file;
    if (FetchData(tag, file)) ReadRows(std::move(file));
    return status_;
}

void ConfigTableBasic::StartInitAsync(const std::string& tag) {
    if (loader_) return;
    // TableFile holds a unique_ptr and can't be copied. Sharing it keeps the lambda copyable and
    // the file alive until the thread reads it.
    auto file = std::make_shared<TableFile>();
    // The host is asked on the calling thread; unpacking and all after it run on the new one.
    if (!FetchData(tag, *file)) return;
    loader_ = std::make_unique<KTThread>();
    auto busy = std::make_shared<engine::BusyMark>();
    loader_->Start([this, file, busy] { ReadRows(std::move(*file)); }, "ConfigTableBasic.StartInitAsync");
}

engine::Routine ConfigTableBasic::WaitForAsyncInit(std::function<void(LoadStatus)> callback) {
    // A failed fetch leaves loader_ null but inited_ true, so it passes here and the callback gets
    // NULL_DATA.
    if (!inited_ && !loader_) throw Error("使用者程序编写错误：没有开始后台加载。");
    while (!inited_) co_await engine::NextFrame();
    callback(status_);
}

LoadStatus ConfigTableBasic::ForceReSync(const std::string& tag) {
    // FetchData refuses a load while either of the two is set. The former rows stay in Values()
    // until Replace, so a load that fails before that leaves them current.
    inited_ = false;
    status_ = LoadStatus::NONE;
    return InitSync(tag);
}

void ConfigTableBasic::LoadDesignMode() {
    if (!LoadDesignModeDelegate)
        throw Error("使用者程序编写错误：ResourceManager.UpdateDelegate没有初始化。");
    // Fills the current set in place, without Replace, and leaves status_ as it was.
    LoadDesignModeDelegate(Values());
    currentTag_.clear();
    inited_ = true;
}

void ConfigTableBasic::LoadDesignModeV2(const std::string& tag) {
    if (!V2Mode) return LoadDesignMode();
    currentTag_ = tag;
    if (!LoadDesignModeDelegateV2)
        throw Error("使用者程序编写错误：ResourceManager.UpdateDelegate没有初始化。");
    LoadDesignModeDelegateV2(tag, Values());
    inited_ = true;
}

std::string ConfigTableBasic::VerboseInfo() const {
    return Format("总共[{0}] 个类，[{1}]个Pojo。", {Values().Count(), RowCount(Values())});
}

bool ConfigTableBasic::FetchData(const std::string& tag, TableFile& file) {
    if (inited_ || status_ != LoadStatus::NONE) {
        booter->Warn("ResourceManager已经初始化完成，不能重入。");
        return false;
    }
    status_ = LoadStatus::WORKING;
    currentTag_ = V2Mode ? tag : "";
    std::exception_ptr error;
    try {
        file = AskHost(tag);
    } catch (...) {
        error = std::current_exception();
    }
    // Only missing data ends here. An empty stream passes and ends as DESERILATION_ERROR, because
    // DeserializeBeanDict returns nothing for an empty message.
    if (file.packed || file.stream) return true;
    booter->Error(error, "加载数据出错：空数据。");
    Finish(LoadStatus::NULL_DATA);
    return false;
}

ConfigTableBasic::TableFile ConfigTableBasic::AskHost(const std::string& tag) const {
    if (V2Mode) return {DoLoadDataV2(tag), nullptr};
    // Asked before DoLoadData, which ColdBind always sets: in the other order a stream would not
    // be used.
    if (DoLoadDataAsStream) return {std::nullopt, DoLoadDataAsStream()};
    if (DoLoadData) return {DoLoadData(), nullptr};
    return {};
}

void ConfigTableBasic::ReadRows(TableFile file) {
    Finish(TryReadRows(std::move(file)));
}

LoadStatus ConfigTableBasic::TryReadRows(TableFile file) {
    auto content = Unpack(std::move(file));
    if (!content) return LoadStatus::UNPACK_ERROR;
    if (!Deserialize(*content)) return LoadStatus::DESERILATION_ERROR;
    // The new rows are already current at this point, so INITBIND_ERROR leaves them in Values().
    if (!BindRows()) return LoadStatus::INITBIND_ERROR;
    booter->Info("CT数目 [Value{0}] Loaded: [{1}-{2}] ",
                 {currentTag_.empty() ? "" : "_" + currentTag_, Values().Count(), RowCount(Values())});
    return LoadStatus::OK;
}

std::optional<std::string> ConfigTableBasic::Unpack(TableFile file) const {
    std::exception_ptr error;
    try {
        if (file.stream) return std::string(std::istreambuf_iterator<char>(*file.stream), {});
        if (auto content = KTPackToolEx::AutoDeFile(*file.packed)) return content;
    } catch (...) {
        error = std::current_exception();
    }
    booter->Error(error, "解压解密数据出错。");
    return std::nullopt;
}

bool ConfigTableBasic::Deserialize(const std::string& content) {
    try {
        Stopwatch stopwatch;
        stopwatch.Start();
        auto frozen = RunTimeFrozenChecker::TempFrozen("InitSync");
        auto rows = CTProtoBufTools::DeserializeBeanDict(content);
        if (!rows) return false;
        Replace(std::move(*rows));
        // The freeze lasts until the new rows are in place. On the early return or an exception it
        // ends with the handle's scope.
        frozen.Dispose();
        lastLoadSeconds_ = std::chrono::duration<double>(stopwatch.Elapsed()).count();
        // The cast drops the fraction, so 2.9 is logged as 2; lastLoadSeconds_ keeps it.
        perf->Info("{0:D3}秒 反序列化配置表耗时", {static_cast<int>(lastLoadSeconds_)});
        return true;
    } catch (...) {
        booter->Error(std::current_exception(), "读取配置表出错。");
        return false;
    }
}

bool ConfigTableBasic::BindRows() const {
    try {
        for (auto& [type, rows] : Values()) {
            // The first row that throws ends the loop, and the rows after it stay unbound.
            for (auto& [key, row] : rows) row->InitBind();
        }
        return true;
    } catch (...) {
        booter->Fatal(std::current_exception(), "InitBind异常。");
        return false;
    }
}

void ConfigTableBasic::Finish(LoadStatus status) {
    status_ = status;  // before the flag that other threads wait for
    inited_ = true;
}

void ConfigTableBasic::Replace(BeanDict rows) {
    loaded_.push_back(std::make_unique<BeanDict>(std::move(rows)));
    // Set once the new set is complete, so another thread gets either the old set or the new one.
    // Each set has its own allocation and doesn't move when loaded_ grows.
    values_ = loaded_.back().get();
}

}  // namespace Vellmoor
