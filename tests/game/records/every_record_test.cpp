// Every class of saved records, whoever added it, comes back from an archive with all of its attributes.
#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

#include "base/process_wide.h"
#include "base/utf8.h"
#include "game/records/game_save_file_sp.h"
#include "game/records/runtime_data.h"
#include "persist/save/archive_loader.h"
#include "persist/save/attribute_text.h"
#include "persist/save/save_facade.h"
#include "script/records/game_memeory_data.h"
#include "util/common/string_ext_files.h"
#include "util/json/json_reader.h"
#include "util/json/json_writer.h"

namespace Vellmoor {
namespace {

using Classes = std::set<const SaveClass*>;

void AddWithChildren(const SaveClass& saveClass, Classes& classes) {
    // A class that is already in the set ends the descent, so classes that contain each other
    // don't lead to endless recursion.
    if (!classes.insert(&saveClass).second) return;
    for (const auto& field : saveClass.fields()) {
        const auto* children = SavedAccessOf(field).children;
        if (children != nullptr) AddWithChildren(children->saveClass(), classes);
    }
}

// All that the save root can hold, and those few that no tree holds today.
Classes EveryClass() {
    Classes classes;
    AddWithChildren(SaveClassOf<RuntimeData>(), classes);
    for (const auto* saveClass :
         {&SaveClassOf<GameSaveFileSP>(), &SaveClassOf<GameMemeoryIntData>(),
          &SaveClassOf<GameMemeoryFloatData>(), &SaveClassOf<GameMemeoryDoubleData>(),
          &SaveClassOf<GameMemeoryStringData>(), &SaveClassOf<GameMemeoryRoleSpList>(),
          &SaveClassOf<GameMemeoryArticleSpList>()}) {
        AddWithChildren(*saveClass, classes);
    }
    return classes;
}

// Writes a value through an untyped pointer, so `place` must really point to an attribute of this
// type. The values are chosen to be hard to write as text: a fraction that binary can't hold
// exactly, a large exponent, and a line break with quotes.
void SetPlain(const FieldType& type, void* place) {
    switch (type.kind) {
        case FieldKind::Bool:
            *static_cast<bool*>(place) = true;
            break;
        case FieldKind::Int32:
        case FieldKind::Enum:
            *static_cast<int32_t*>(place) = 2;
            break;
        case FieldKind::Float:
            *static_cast<float*>(place) = 0.1f;
            break;
        case FieldKind::Double:
            *static_cast<double*>(place) = -1.5e20;
            break;
        case FieldKind::Text:
            *static_cast<Text*>(place) = "一行\n\"两行\"";
            break;
        default:
            // FAIL leaves just this function; the caller goes on with the next attribute. A new
            // kind of saved attribute needs a case of its own above.
            FAIL() << "no saved attribute is a " << FullClassName(type.type);
    }
}

// Gives each attribute of the record a value and marks it as present. Lists and child records get
// one element.
void SetEveryAttribute(Saveable& record) {
    for (const auto& field : record.GetSaveClass().fields()) {
        const auto& access = SavedAccessOf(field);
        void* place = field.In(&record);
        access.mark(place).present = true;
        if (access.children != nullptr) {
            // The child keeps its own attributes unset. They are tested when its class has its
            // turn, since EveryClass also collects the classes of children.
            access.children->add(place, access.children->saveClass().create());
        } else if (field.type.kind == FieldKind::List) {
            SetPlain(field.type.list->item(), field.type.list->append(place));
        } else {
            SetPlain(field.type, place);
        }
    }
}

// In the order of its keys: attributes may be declared in another one later.
std::string Sorted(std::string_view archive) {
    JsonWriter writer;
    writer.Tree(ReadJson(archive), true);
    return writer.Take();
}

TEST(EveryRecord, ComesBackWithAllOfItsAttributes) {
    for (const auto* saveClass : EveryClass()) {
        SCOPED_TRACE(saveClass->fullName);
        // This has to happen before the record is created, in each round, so that no ids or
        // records of the class before are left.
        ClearProcessWide();  // ids begin with 1
        auto record = saveClass->create();
        SetEveryAttribute(*record);
        auto archive = Saveable::Facade::Save(*record);
        auto table = ReadJson(archive).AsTable();
        // The record's table holds one entry more than the class has attributes. A smaller count
        // means that an attribute was not written.
        EXPECT_EQ(table.Get(record->SaveNameG()).AsTable().Count(), saveClass->fields().Count() + 1);

        ArchiveLoader loader(table);
        auto loaded = loader.LoadRoot(*saveClass);
        ASSERT_TRUE(loaded);
        EXPECT_EQ(loader.Warnings(), std::vector<std::string>());
        // Saving the loaded record must give the same text to the byte, which compares all values
        // at once without naming any attribute.
        EXPECT_EQ(Saveable::Facade::Save(*loaded), archive);
    }
}

// One archive in each line, as the first version of the game wrote them. New classes may join them, but no
// line may ever change: players have saves like these.
TEST(EveryRecord, StillReadsTheFirstArchives) {
    std::map<std::string, const SaveClass*> classes;
    for (const auto* saveClass : EveryClass()) classes[saveClass->fullName] = saveClass;

    for (const auto& archive : Split(StringExt::ReadAllText("tests/game/records/first_archives.txt"), "\n")) {
        if (archive.empty()) continue;
        auto table = ReadJson(archive).AsTable();
        // The first key of an archive is the save name of its root record, and the class to load
        // is found by the type in that name.
        auto saveName = std::string((*table.begin()).key);
        // An unknown type yields a null pointer here, which the next line turns into a failure
        // that ends the test.
        const auto* saveClass = classes[SaveName::Split(saveName)->type];
        ASSERT_TRUE(saveClass) << saveName;
        ArchiveLoader loader(table);
        auto record = loader.LoadRoot(*saveClass);
        EXPECT_EQ(loader.Warnings(), std::vector<std::string>());
        EXPECT_EQ(Sorted(Saveable::Facade::Save(*record)), Sorted(archive));
    }
}

// Searches the headers for record classes and fails for those that EveryClass doesn't reach, since
// the tests above would silently pass over them.
TEST(EveryRecord, IsKnownToThisTest) {
    std::set<std::string> known;
    for (const auto* saveClass : EveryClass()) known.insert(saveClass->fullName);

    // Matches a class with a template as its base and remembers its name and the first template
    // argument. Records name themselves there, so the comparison in the loop skips the other
    // classes.
    const std::regex declaration(R"(class (\w+)\s*:\s*public \w+<(\w+)[,>])");
    size_t found = 0;
    // The path is relative, so the test has to run in the folder that contains "src".
    for (const auto& entry : std::filesystem::recursive_directory_iterator("src")) {
        if (entry.path().parent_path().filename() != "records" || entry.path().extension() != ".h") continue;
        // The match iterators point into this text, so it needs a variable that lives as long as
        // the loop.
        auto text = StringExt::ReadAllText(entry.path());
        for (std::sregex_iterator match(text.begin(), text.end(), declaration), end; match != end; ++match) {
            if ((*match)[1] != (*match)[2]) continue;
            EXPECT_TRUE(known.contains("Vellmoor." + match->str(1)))
                << match->str(1) << " in " << entry.path();
            ++found;
        }
    }
    // Guards the search itself: if the declarations took another form, nothing would match and the
    // loop would pass without checking anything.
    EXPECT_GT(found, 50u);
}

}  // namespace
}  // namespace Vellmoor
