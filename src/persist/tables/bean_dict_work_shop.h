// Writes table files, and lists of what is in them. While it is at work, nothing can be looked up in the
// tables.
#pragma once

#include <functional>
#include <string>

#include "persist/tables/bean_dict.h"
#include "util/container/dispose_helper.h"

namespace Vellmoor {

class BeanDictWorkShop {
  public:
    // The tables must outlive it.
    static BeanDictWorkShop Wrap(const BeanDict& tables) { return BeanDictWorkShop(tables); }
    void Dispose() { frozen_.Dispose(); }

    size_t Count() const { return RowCount(tables_); }
    void Visit(const std::function<void(const BeanDict&)>& action) const { action(tables_); }
    // Class by class and key by key in their order, with the part that is done, from 0 to 1.
    using VisitRow = std::function<void(const BaseBean& row, float fraction, size_t index, size_t count)>;
    void Visit(const VisitRow& action) const;

    // The content of a table file, still to be packed.
    const BeanDictWorkShop& SaveBin(const std::string& file) const;
    // The same rows give the same file, whatever order they came in.
    const BeanDictWorkShop& SaveSortedBin(const std::string& file) const;
    // The classes with their numbers of rows. Without a file these two do nothing.
    const BeanDictWorkShop& SortSaveSummary(const std::string& file) const;
    // Every row, as XML or as the bytes of its message.
    const BeanDictWorkShop& SortSaveTXT(const std::string& file, bool xmlOrHex) const;

  private:
    explicit BeanDictWorkShop(const BeanDict& tables);

    const BeanDict& tables_;
    DisposeHelper frozen_;
};

}  // namespace Vellmoor
