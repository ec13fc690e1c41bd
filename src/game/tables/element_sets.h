// Named lists that other tables and scripts draw from: stories, roles, goods, traits. A list has up to twenty
// parts of several lines each; "节气@3" stands for the third part alone.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class ElementSets : public KeyedPojo {
  public:
    FORM_FIELD("{form}", Text, type);  // how its lines are written, for who checks them
    FORM_FIELD("=type", Text, valueStr1);
    FORM_FIELD("=type", Text, valueStr2);
    FORM_FIELD("=type", Text, valueStr3);
    FORM_FIELD("=type", Text, valueStr4);
    FORM_FIELD("=type", Text, valueStr5);
    FORM_FIELD("=type", Text, valueStr6);
    FORM_FIELD("=type", Text, valueStr7);
    FORM_FIELD("=type", Text, valueStr8);
    FORM_FIELD("=type", Text, valueStr9);
    FORM_FIELD("=type", Text, valueStr10);
    FORM_FIELD("=type", Text, valueStr11);
    FORM_FIELD("=type", Text, valueStr12);
    FORM_FIELD("=type", Text, valueStr13);
    FORM_FIELD("=type", Text, valueStr14);
    FORM_FIELD("=type", Text, valueStr15);
    FORM_FIELD("=type", Text, valueStr16);
    FORM_FIELD("=type", Text, valueStr17);
    FORM_FIELD("=type", Text, valueStr18);
    FORM_FIELD("=type", Text, valueStr19);
    FORM_FIELD("=type", Text, valueStr20);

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
