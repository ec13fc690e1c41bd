// Named lists that other tables and scripts draw from: stories, roles, goods, traits. A list has up to twenty
// parts of several lines each; "节气@3" stands for the third part alone.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class ElementSets : public KeyedPojo {
  public:
    FIELD(Text, type);
    FIELD(Text, valueStr1);
    FIELD(Text, valueStr2);
    FIELD(Text, valueStr3);
    FIELD(Text, valueStr4);
    FIELD(Text, valueStr5);
    FIELD(Text, valueStr6);
    FIELD(Text, valueStr7);
    FIELD(Text, valueStr8);
    FIELD(Text, valueStr9);
    FIELD(Text, valueStr10);
    FIELD(Text, valueStr11);
    FIELD(Text, valueStr12);
    FIELD(Text, valueStr13);
    FIELD(Text, valueStr14);
    FIELD(Text, valueStr15);
    FIELD(Text, valueStr16);
    FIELD(Text, valueStr17);
    FIELD(Text, valueStr18);
    FIELD(Text, valueStr19);
    FIELD(Text, valueStr20);

    static Row<ElementSets> GetElementSets(std::string_view key) {
        return ConfigTable::GetOrLog<ElementSets>(key, GameDebug::LogError, "集合Key为空：");
    }
    // The text of a set, or of one part of it. Empty for an unknown set.
    static std::string GetElementSetsStrValue(std::string_view reference);

    void InitBind() override;

    // Parts are counted from 1; any other number has an empty one.
    const std::string& GetIndexValueStr(int index) const;
    const std::string& ValueStr() const { return valueStr_; }
    const std::vector<std::string>& StrValueList() const { return parts_; }
    // The parts that are not empty among `count` from position `first` on, which is counted from 0.
    std::string GetRangeValueStr(int first, int count) const;
    const std::vector<std::string>& GetAllElement() const { return elements_; }

  private:
    std::string valueStr_;
    std::vector<std::string> parts_;
    std::vector<std::string> elements_;
};

}  // namespace Vellmoor
