// All that rows and settings may name, by the kind that a form puts in braces:
//     {RoleTrait}                     a row of that table
//     {RoleTrait ~L1}                 a row of that table with the text in its key like that: ~ stands for it
//     {ElementSets of RoleTrait}      a set whose lines name such rows
//     {battleAttribute}               a word of GameStringKeyConfig
//     {GameScreenPlayConfig}          a scenario
//     {role} {article}                by the key of a row, or of a memory that the game or a line fills
//     {BuildSource/GameUI/icons/~.png}  a file that the game can ask for
#pragma once

#include <map>
#include <set>
#include <string>
#include <string_view>

#include "content/cell_kinds.h"
#include "content/content_tables.h"

namespace Vellmoor {

class ContentNames {
  public:
    // The tables must outlive it.
    ContentNames(const ContentTables& content, const BeanDict& tables);

    bool Knows(std::string_view kind) const;
    bool Has(std::string_view kind, std::string_view text) const;
    // Why it hasn't, and what may have been meant.
    std::string FaultOf(std::string_view kind, std::string_view text) const;

  private:
    struct Table {
        std::string file;
        const BeanTable* rows;
    };

    void AddWords(const ContentSettings& config);
    void AddNamesThatScriptsGive(const ContentRow& row);
    bool HasRow(const Table& table, std::string_view kind, std::string_view text) const;
    std::string FaultOfRow(const Table& table, std::string_view kind, std::string_view text) const;

    std::map<std::string, Table, std::less<>> tables_;  // by class
    CellKinds kinds_;
    const std::set<std::string>& files_;
};

}  // namespace Vellmoor
