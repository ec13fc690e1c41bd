// Put the children of a node side by side, one below the other, or into cells. Each child gets a room of its
// own and fills it where it has no size; `at` ties it to a side of that room instead.
#pragma once

#include <span>

#include "base/enum_names.h"
#include "engine/geometry.h"
#include "engine/widgets/measures.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

// Where the children stand when there is more room than they need.
NAMED_ENUM(Gather, Start, Center, End, Spread);

class Arrangement : public Widget {
  public:
    virtual void Arrange(std::span<Rect* const> children, const Area& inside) = 0;

    const Margins& Padding() const { return padding_; }
    void SetPadding(const Margins& padding);

  protected:
    std::vector<Rect*> Children() const;

    FIELD_AS("padding", Margins, padding_);
};

// What rows and columns have in common.
class Line : public Arrangement {
  public:
    float Gap() const { return gap_; }
    void SetGap(float gap);

  protected:
    struct Part {
        float length = 0, grow = 0, start = 0;
    };
    static Part Wish(const Rect& child, std::optional<float> length);
    // Gives the parts their places from 0 to `room`.
    void ShareOut(std::vector<Part>& parts, float room) const;

    FIELD_AS("gap", float, gap_);
    FIELD_AS("gather", Gather, gather_);
};

class Row final : public Line {
  public:
    COMPONENT_FIELDS(Row);
    void Arrange(std::span<Rect* const> children, const Area& inside) override;
    std::optional<float> WantedWidth() override;
    std::optional<float> WantedHeight(float width) override;

  private:
    std::vector<Part> Parts(std::span<Rect* const> children, float width) const;
};

class Column final : public Line {
  public:
    COMPONENT_FIELDS(Column);
    void Arrange(std::span<Rect* const> children, const Area& inside) override;
    std::optional<float> WantedWidth() override;
    std::optional<float> WantedHeight(float width) override;
};

// Cells of one size, from the upper left. Without a number of columns, as many as fit side by side; without a
// cell width, the columns share the room.
class Grid final : public Arrangement {
  public:
    COMPONENT_FIELDS(Grid);

    int Columns() const { return columns_; }
    void SetColumns(int columns);
    Vector2 Cell() const { return cell_; }
    void SetCell(Vector2 cell);
    Vector2 Gap() const { return gap_; }
    void SetGap(Vector2 gap);
    void Arrange(std::span<Rect* const> children, const Area& inside) override;
    std::optional<float> WantedWidth() override;
    std::optional<float> WantedHeight(float width) override;

  private:
    int ColumnsIn(float width) const;

    FIELD_AS("columns", int32_t, columns_);
    FIELD_AS("cell", Vector2, cell_, Vector2{100, 100});
    FIELD_AS("gap", Vector2, gap_);
};

}  // namespace Vellmoor::engine
