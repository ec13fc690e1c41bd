/*
 * Checks how paths are cleaned and joined, and how files are written, read, deleted and cleared on
 * a real folder. The plain calls throw FileError where the safe variants return a value or leave
 * things alone. Writing creates missing folders and returns the path, which lets calls be nested.
 */
#include "util/common/string_ext_files.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "engine/platform/files.h"

namespace Vellmoor {
namespace {

TEST(StringExtPaths, AreCutAndJoinedWithEitherSeparator) {
    EXPECT_EQ(StringExt::RemoveForFileName("侠:客/行?.txt"), "侠客行.txt");
    EXPECT_EQ(StringExt::RemoveForFileName(" "), " ");
    EXPECT_EQ(StringExt::RemoveDirEndTag("a/b//"), "a/b/");
    EXPECT_EQ(StringExt::RemoveDirEndTag("a\\"), "a");
    EXPECT_EQ(StringExt::NameWithoutExt("a/b.c.d"), "b.c");
    // The leading slash does not restart at the root: /data/x/../y is joined first and then
    // shortened to /data/y.
    EXPECT_EQ(StringExt::StandardSub("/data", "/x/../y"), "/data/y");
    EXPECT_EQ(StringExt::StandardSub("/data", "y"), "/data/y");
    EXPECT_EQ(StringExt::Sub("/data/", "{0:00}.log", 7), "/data/07.log");
    // With no values to fill in, a lone brace is ordinary text.
    EXPECT_EQ(StringExt::Sub("/data", "a{b"), "/data/a{b");
}

class StringExtFiles : public testing::Test {
  protected:
    std::string folder_ = StringExt::CreateDir(StringExt::Sub(engine::DataFolder(), "files/deep"));
    // The folder "new" does not exist yet, so the first write has to create it.
    std::string file_ = StringExt::Sub(folder_, "new/侠客.txt");
};

TEST_F(StringExtFiles, AreWrittenWithTheirFoldersAndReadWhole) {
    EXPECT_EQ(StringExt::SafeReadAllBytes(file_), std::nullopt);
    EXPECT_THROW(StringExt::ReadAllText(file_), engine::FileError);
    EXPECT_EQ(StringExt::WriteAllText(file_, "江湖"), file_);
    EXPECT_EQ(StringExt::ReadAllText(file_), "江湖");
    EXPECT_TRUE(StringExt::ExistsAsFile(file_));
    EXPECT_FALSE(StringExt::ExistsAsFile(folder_));
    EXPECT_TRUE(StringExt::ExistsAsFolder(folder_));

    StringExt::Delete(file_);
    // The file is already gone, so neither call may fail, and SafeDeleteFile must still return a
    // path.
    StringExt::Delete(StringExt::SafeDeleteFile(file_));
    StringExt::Delete(folder_ + "/nowhere/x");
    EXPECT_THROW(StringExt::Delete(folder_), engine::FileError);
    StringExt::SafeDeleteFile(folder_);
    EXPECT_TRUE(StringExt::ExistsAsFolder(folder_));
}

TEST_F(StringExtFiles, AreReadInTheEncodingOfTheirMark) {
    using namespace std::literals;
    // The character 侠 is U+4FA0, stored as A0 4F after the little-endian mark and as 4F A0 after
    // the big-endian one. The sv literals keep the zero bytes, at which a plain C string would
    // end.
    for (std::string_view bytes : {"\uFEFF侠a"sv, "\xFF\xFE\xA0\x4F\x61\0"sv, "\xFE\xFF\x4F\xA0\0\x61"sv}) {
        StringExt::WriteAllBytes(file_, bytes);
        EXPECT_EQ(StringExt::ReadAllText(file_), "侠a");
        EXPECT_EQ(StringExt::ReadAllBytes(file_), bytes);
    }
}

TEST_F(StringExtFiles, ClearingAFolderLeavesOnlyTheFolder) {
    StringExt::WriteAllText(folder_ + "/a/b/c", "1");
    StringExt::WriteAllText(folder_ + "/d", "2");
    auto kept = StringExt::WriteAllText(engine::DataFolder() + "/kept/file", "3");
    // The link leads out of the folder being cleared. Following it would delete the kept file;
    // only the link itself may go.
    std::filesystem::create_directory_symlink(engine::DataFolder() + "/kept", folder_ + "/a/link");
    EXPECT_EQ(StringExt::SafeClearDirectory(folder_), std::vector<std::string>());
    EXPECT_TRUE(std::filesystem::is_empty(folder_));
    EXPECT_TRUE(StringExt::ExistsAsFile(kept));
    EXPECT_TRUE(StringExt::SafeClearDirectory(folder_ + "/nowhere").empty());
}

}  // namespace
}  // namespace Vellmoor
