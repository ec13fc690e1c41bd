// How one line of a log looks, or how its file is called, written with named items:
//     "{time:HH:mm:ss.fff} {logger,-12} {message}"
// Behind an item may stand its width (negative: filled up on the right) and its pattern, as in every format.
#pragma once

#include <spdlog/formatter.h>

#include <string>
#include <string_view>
#include <vector>

#include "base/value.h"

namespace Vellmoor {

class LogLayout final : public spdlog::formatter {
  public:
    // An item that doesn't exist, or a broken pattern, is a FormatError.
    explicit LogLayout(std::string_view layout);

    std::string Fill(const spdlog::details::log_msg& line) const;

    // Fills a line of a file.
    void format(const spdlog::details::log_msg& line, spdlog::memory_buf_t& file) override;
    std::unique_ptr<spdlog::formatter> clone() const override { return std::make_unique<LogLayout>(*this); }

  private:
    using Item = Value (*)(const spdlog::details::log_msg& line);
    static Item Find(std::string_view name);

    std::string format_;  // the layout with a number for the name of each item
    std::vector<Item> items_;
};

}  // namespace Vellmoor
