// Whoever writes content begins with the rows that stand in docs/: they must fit into the game as it is.
#include <gmock/gmock.h>

#include <filesystem>
#include <pugixml.hpp>
#include <sstream>

#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "content/pack_tables.h"
#include "engine/platform/files.h"
#include "script/commands/all_commands.h"

namespace Vellmoor {
namespace {

namespace fs = std::filesystem;

// The game's content, and beside its tables what the manuals add to them.
class ManualRows : public testing::Test {
  protected:
    // LinkContent gets the content's folder before SetPackageFolder points the game at the linked
    // copy; the other way round the copy would be made from itself. folder_ is declared below but
    // is set before this body runs. "docs" is looked up from the working directory, so the test
    // must be started where that folder lies.
    ManualRows() {
        // A link with a relative target is resolved from the folder the link lies in, so the
        // content's path has to be absolute.
        LinkContent(fs::absolute(engine::PackageFolder()));
        engine::SetPackageFolder(folder_);
        engine::SetPackedFolder(folder_ / "packed");
        for (const auto& manual : fs::directory_iterator("docs"))
            if (manual.path().extension() == ".md") AddRowsOf(manual.path());
    }
    ~ManualRows() override {
        ClearProcessWide();
        fs::remove_all(folder_);
    }

    int rows = 0;

  private:
    void LinkContent(const fs::path& content) {
        fs::create_directories(folder_);
        // Folders are made anew and files are linked, so what AddRowsOf writes later lands beside
        // the links and not in the content. The iterator names a folder before what is in it, so
        // each link finds its parent.
        for (const auto& entry : fs::recursive_directory_iterator(content)) {
            auto place = folder_ / entry.path().lexically_relative(content);
            if (entry.is_directory())
                fs::create_directory(place);
            else
                fs::create_symlink(entry, place);
        }
    }
    void AddRowsOf(const fs::path& manual) {
        auto pieces = Split(engine::ReadFile(manual).value(), "```");
        for (const auto& piece : pieces) {
            // "xml\n<" takes the places 0 to 4, so piece[5] is the first letter of the element.
            // Blocks whose element begins with a capital are passed over. substr(4) then drops the
            // "xml\n".
            bool isOfTables = piece.starts_with("xml\n<") && !std::isupper(piece[5]);
            if (isOfTables) AddRows(piece.substr(4));
        }
    }
    void AddRows(const std::string& written) {
        pugi::xml_document document;
        // The wrapping gives several rows one root, as XML demands. A failure here leaves AddRows
        // alone, and the next piece is still read.
        ASSERT_TRUE(document.load_string(("<rows>" + written + "</rows>").c_str())) << written;
        auto all = document.first_child();
        // A piece that brings its own <rows> now has them twice, so the inner ones are taken.
        if (all.child("rows")) all = all.child("rows");
        for (const auto& row : all) {
            std::ostringstream text;
            row.print(text);
            // The number runs on over all manuals, so no file replaces another. FitIntoTheGame
            // knows these rows by "/manual" in the path.
            auto file = folder_ / "tables" / row.name() / Format("manual{0}.xml", {++rows});
            engine::WriteFile(file, "<rows>" + text.str() + "</rows>");
        }
    }

    const fs::path folder_ = engine::DataFolder() + "/manual-rows";
};

TEST_F(ManualRows, FitIntoTheGame) {
    ScriptCommands commands;
    AddAllCommands(commands);
    std::ostringstream told;
    PackTables(told, commands);
    auto faults = Split(told.str(), "\n");
    // Only lines that name a manual's file matter here, and of these a row that is there twice is
    // let pass.
    std::erase_if(faults, [](const auto& fault) {
        return fault.find("/manual") == fault.npos || fault.ends_with("is there twice");
    });
    EXPECT_THAT(faults, testing::IsEmpty());
    // Without rows no line could name a manual, and the check above would pass without having
    // tested anything.
    EXPECT_GT(rows, 10);
}

}  // namespace
}  // namespace Vellmoor
