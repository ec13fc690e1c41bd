// Writes down all that happens to the save tree, for developers: what each load left over and each submit
// sent, how many records of which class that were, and the tree itself. One set of files for each start, in
// readable text.
//     "data/KTConfigTable/runtimedatalog" below the folder where the game was started switches it on.
#pragma once

#include <string>
#include <vector>

#include "persist/save/saveable.h"

namespace Vellmoor {

class RunTimeDataDetailLog {
  public:
    static constexpr auto marker = "data/KTConfigTable/runtimedatalog";

    // At boot. Nothing without the marker.
    static void ColdBind();
    static void Init(const std::string& dataPath);

    static std::string DataPath();
    // ".../0412-1533.07-sum.txt": the beginning is the same for all files of a start.
    static std::string GetFileInDataPath(const std::string& name);

    // `root` may be null.
    static void SaveRuntimeData(const std::string& title, const JsonTable& data, Saveable* root,
                                const std::vector<std::string>& warnings);
};

}  // namespace Vellmoor
