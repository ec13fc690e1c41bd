#include "attic/names/random_name_tool.h"

#include "base/process_wide.h"
#include "base/text.h"
#include "base/utf8.h"
#include "resource/resource_loader.h"

using namespace Vellmoor;

namespace {

struct NameText {
    Text text;
};

}  // namespace

RandomNameTool::RandomNameTool() {
    auto lines = Split(LoadNames(), "\n");
    if (lines.size() < 3) throw FormatError("the text of names has fewer than three lines");
    first_ = Split(Trim(lines[0]), ",");
    lastMale_ = Split(Trim(lines[1]), ",");
    lastFemale_ = Split(Trim(lines[2]), ",");
}

const std::string& RandomNameTool::LoadNames() {
    auto& names = ProcessWide<NameText>().text;
    if (names.IsMissing()) names = ResourceLoader::LoadAssetbundleText("names", "");
    return names;
}

void RandomNameTool::Close() {
    ProcessWide<NameText>().text = "";
}

std::string RandomNameTool::NextMale() {
    return r_.Element(first_) + r_.Element(lastMale_);
}
std::string RandomNameTool::NextFemale() {
    return r_.Element(first_) + r_.Element(lastFemale_);
}
std::string RandomNameTool::Next() {
    return r_.Integer(0, 1) == 0 ? NextFemale() : NextMale();
}
