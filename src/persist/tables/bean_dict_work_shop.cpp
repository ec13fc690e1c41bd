/*
 * Writes the configuration tables out as binary, summary or text; the saving methods return the
 * object, so calls chain. The constructor takes a freeze from RunTimeFrozenChecker, which the
 * lookups in ConfigTable ask first, and Dispose ends that hold. Apart from SaveBin, the outputs go
 * through Sorted, so their order doesn't depend on loading.
 */
#include "persist/tables/bean_dict_work_shop.h"

#include "log/kt_log_manager.h"
#include "persist/tables/ct_proto_buf_tools.h"
#include "persist/tables/run_time_frozen_checker.h"
#include "util/common/string_ext.h"
#include "util/common/string_ext_files.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

// Holds views and pointers into entries, so entries must stay unchanged while the result is in
// use. Keys compare as text: "10" comes before "9".
template <class Value>
std::map<std::string_view, const Value*> Sorted(const OrderedMap<Value>& entries) {
    std::map<std::string_view, const Value*> sorted;
    for (const auto& [key, value] : entries) sorted[key] = &value;
    return sorted;
}

// "0AFF10" becomes "0A-FF-10".
std::string WithDashes(std::string_view hex) {
    std::string text;
    for (size_t i = 0; i < hex.size(); i += 2) text.append(i == 0 ? "" : "-").append(hex.substr(i, 2));
    return text;
}

std::string TextOf(const BaseBean& row, bool xmlOrHex) {
    if (!xmlOrHex) return WithDashes(StringExt::ToHex(CTProtoBufTools::Serialize(row), true));
    return WriteXml(CTProtoBufTools::TypeOf(row).fields(), &row);
}

}  // namespace

BeanDictWorkShop::BeanDictWorkShop(const BeanDict& tables)
    : tables_(tables), frozen_(RunTimeFrozenChecker::TempFrozen("打包数据")) {}

void BeanDictWorkShop::Visit(const VisitRow& action) const {
    size_t index = 0, count = Count();
    for (const auto& [type, rows] : Sorted(tables_)) {
        for (const auto& [key, row] : Sorted(*rows)) {
            // Raised before the call: with four rows the action sees 1 to 4 and fractions from
            // 0.25 to 1.
            ++index;
            action(**row, static_cast<float>(index) / static_cast<float>(count), index, count);
        }
    }
}

const BeanDictWorkShop& BeanDictWorkShop::SaveBin(const std::string& file) const {
    StringExt::WriteAllBytes(file, CTProtoBufTools::Serialize(tables_));
    return *this;
}

const BeanDictWorkShop& BeanDictWorkShop::SaveSortedBin(const std::string& file) const {
    BeanDict sorted;
    for (const auto& [type, rows] : Sorted(tables_)) {
        auto& table = sorted.Add(std::string(type), {});
        // The order comes from the stored key, but the row is filed under its own PK().
        for (const auto& [key, row] : Sorted(*rows)) table.Add((*row)->PK(), *row);
    }
    StringExt::WriteAllBytes(file, CTProtoBufTools::Serialize(sorted));
    return *this;
}

const BeanDictWorkShop& BeanDictWorkShop::SortSaveSummary(const std::string& file) const {
    if (file.empty()) return *this;
    std::string text;
    for (const auto& [type, rows] : Sorted(tables_)) text += Format("{0} : {1}\n", {type, rows->Count()});
    StringExt::WriteAllText(file, text);
    return *this;
}

const BeanDictWorkShop& BeanDictWorkShop::SortSaveTXT(const std::string& file, bool xmlOrHex) const {
    if (file.empty()) return *this;
    std::string text;
    for (const auto& [type, rows] : Sorted(tables_)) {
        for (const auto& [key, row] : Sorted(*rows)) {
            // Format finishes before text grows, so a row that throws there leaves no half entry;
            // it is logged and the loop goes on.
            try {
                text += Format("{0}\t{1}\r\n{2}\r\n", {type, (*row)->PK(), TextOf(**row, xmlOrHex)});
            } catch (...) {
                KTUtils::LogException(std::current_exception());
                KTUtils::LogError("BeanDictWorkShop.SortSaveTXT 出现异常: {0}-{1}", {type, (*row)->PK()});
            }
        }
    }
    StringExt::WriteAllText(file, text);
    return *this;
}

}  // namespace Vellmoor
