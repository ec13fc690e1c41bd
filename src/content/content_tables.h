// The tables as their authors write them: one file for each, or a folder of files, with an element for each
// row.
//     <rows>
//         <role_trait key="过目不忘" name="过目不忘" type="Talent">
//             <effectScripts>
//                 TRGT1roleSkillPracticeExpAdd:全技能,10
//             </effectScripts>
//         </role_trait>
//     </rows>
// A column is an attribute or, for texts of several lines, an element. Blanks around its lines don't count.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "persist/tables/bean_dict.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

struct ContentRow {
    std::string file;
    size_t line;
    const RowType& type;
    Shared<BaseBean> row;
    std::map<std::string, size_t> columnLines;  // where the texts of columns begin that are elements

    std::string PlaceOf(const std::string& column, size_t lineInText = 0) const;
};

// A file of settings or a scenario, which names rows of the tables.
struct ContentSettings {
    std::string file;
    const Fields& fields;
    std::shared_ptr<void> record;
};

struct XXMapConfig;

struct ContentTables {
    std::vector<ContentRow> rows;
    std::vector<ContentSettings> settings;
    std::vector<std::pair<std::string, Shared<XXMapConfig>>> maps;  // with their files
    std::set<std::string> files;                                    // by the path keys that the game asks for
    std::vector<std::string> faults;                                // each with its place, row and column
    // The same, but the game gets along with them: what is wrong, and where.
    std::map<std::string, std::vector<std::string>> warnings;
};

// From the content folder. Which element stands for which class is up to the BeanNodeMap.
ContentTables ReadContentTables(const std::string& folder);
void ReadContentSettings(const std::string& folder, ContentTables& content);

// Adds what is wrong with rows and settings that can be read: doubled keys, keys of rows that don't exist,
// texts that nobody could make sense of.
void CheckContentTables(ContentTables& content);

// For the store and for table files. Of rows with one key only the first is in it.
BeanDict TablesOf(const ContentTables& content);

}  // namespace Vellmoor
