// The mechanisms that everything else is built on: fields, names, signals, shared records, process-wide
// state.
#include <gtest/gtest.h>

#include "base/classes.h"
#include "base/enum_names.h"
#include "base/field_text.h"
#include "base/fields.h"
#include "base/signal.h"
#include "base/value.h"

namespace Vellmoor {
namespace {

// Autumn follows on Summer and so is 5, which leaves 9 as a value without a name for the tests
// below.
NAMED_ENUM(Season, Spring, Summer = 4, Autumn);

struct Owner {
    FIELD(Text, name);
    FIELD(int32_t, age, 30);
};

struct Thing {
    virtual ~Thing() = default;  // fields must find their places behind a table of virtual methods, too
    FIELD(Text, key);
};

struct Weapon : Thing {
    FIELD(int32_t, sharpness, 10);
    FIELD_AS("Users", std::vector<Owner>, owners);
    FIELD(Shared<Owner>, maker);
    FIELD(Season, forged, Season::Autumn);
    KEY_FIELD(SchoolTable, Text, school);
};

// The base's fields come before the class's own, so "key" stands first. A field is listed under
// the name it was given: owners appears as "Users".
TEST(Fields, AreListedOnceInOrderWithTheirPlaces) {
    const Fields& fields = FieldsOf<Weapon>();
    std::vector<std::string> keys;
    for (const auto& field : fields) keys.push_back(field.key);
    EXPECT_EQ(keys, (std::vector<std::string>{"key", "sharpness", "Users", "maker", "forged", "school"}));

    Weapon weapon;
    weapon.key = "sword";
    EXPECT_EQ(*static_cast<const Text*>(fields.Find("key")->In(&weapon)), "sword");
    EXPECT_EQ(*static_cast<int32_t*>(fields.Find("sharpness")->In(&weapon)), 10);
    EXPECT_EQ(fields.Find("forged")->type.names->NameOf(5), "Autumn");
    EXPECT_EQ(fields.Find("school")->form, "{SchoolTable}");
}

TEST(Fields, ListsAndSharedRecordsCanBeFilledWithoutKnowingTheirClass) {
    Weapon weapon;
    const Field& owners = *FieldsOf<Weapon>().Find("Users");
    // append adds an item and returns its address, and item() describes its type, so the record is
    // filled without naming Owner. As owners is a vector, the address may no longer hold once
    // another item is added.
    void* owner = owners.type.list->append(owners.In(&weapon));
    const Field& name = *owners.type.list->item().record->fields().Find("name");
    *static_cast<Text*>(name.In(owner)) = "Li";
    EXPECT_EQ(weapon.owners.at(0).name, "Li");

    const Field& maker = *FieldsOf<Weapon>().Find("maker");
    // find creates nothing: an empty reference gives nullptr until make fills it with an Owner
    // that has its defaults, hence age 30.
    EXPECT_EQ(maker.type.record->find(maker.In(&weapon)), nullptr);
    maker.type.record->make(maker.In(&weapon));
    EXPECT_EQ(weapon.maker->age, 30);
}

struct Scroll {
    FIELD(float, weight, 2.1f);
    FIELD(double, share, 1.0 / 3);
    FIELD(int64_t, value, INT64_MIN);
    FIELD(bool, sealed, true);
    FIELD(Season, season, static_cast<Season>(9));
    FIELD(Text, title, " 侠 ");
};

TEST(FieldText, ReadsBackExactlyWhatWasWritten) {
    // Both start with the same defaults, so read is emptied first; otherwise a ReadText that wrote
    // nothing would go unnoticed.
    Scroll written, read;
    read.weight = 0, read.share = 0, read.value = 0, read.sealed = false, read.season = Season::Spring,
    read.title = {};
    for (const auto& field : FieldsOf<Scroll>()) {
        EXPECT_TRUE(ReadText(TextOf(field.type, field.In(&written)), field.type, field.In(&read)))
            << field.key;
        // Equal texts alone prove little, since digits lost in writing would be missing on both
        // sides. The exact comparisons after the loop catch that.
        EXPECT_EQ(TextOf(field.type, field.In(&written)), TextOf(field.type, field.In(&read)));
    }
    EXPECT_EQ(read.weight, 2.1f);
    EXPECT_EQ(read.share, 1.0 / 3);
    EXPECT_EQ(read.title, " 侠 ");
    for (const char* key : {"weight", "value", "sealed", "season"}) {
        const Field& field = *FieldsOf<Scroll>().Find(key);
        EXPECT_FALSE(ReadText("x1", field.type, field.In(&read))) << key;
    }
}

TEST(EnumNames, GoBothWays) {
    EXPECT_EQ(NameOf(Season::Autumn), "Autumn");
    EXPECT_EQ(EnumFrom<Season>("Summer"), Season::Summer);
    EXPECT_EQ(EnumFrom<Season>("Winter"), std::nullopt);
    EXPECT_EQ(NameOf(static_cast<Season>(9)), "9");
}

TEST(Text, MissingIsNotEmpty) {
    EXPECT_TRUE(Text().IsMissing());
    EXPECT_FALSE(Text("").IsMissing());
    EXPECT_NE(Text(), Text(""));
    Text built;
    built += "x";
    EXPECT_FALSE(built.IsMissing());
}

TEST(Shared, RaisesAnErrorWhenUsedEmpty) {
    Shared<Owner> nobody;
    EXPECT_THROW(nobody->age++, EmptyReferenceError);
    Weak<Owner> link;
    {
        auto owner = MakeShared<Owner>();
        // The link doesn't keep the record alive, so it finds nothing once owner has left the
        // block.
        link = owner;
        EXPECT_TRUE(link.Lock());
    }
    EXPECT_FALSE(link.Lock());
}

TEST(Value, GivesWhatWasPutInAndRefusesTheRest) {
    auto owner = MakeShared<Owner>();
    Values arguments{3, 2.5, "侠客", owner, nullptr, Season::Summer};
    EXPECT_EQ(arguments[0].As<double>(), 3.0);
    EXPECT_EQ(arguments[1].As<int>(), 2);
    EXPECT_EQ(arguments[2].As<std::string>(), "侠客");
    EXPECT_EQ(arguments[3].As<Shared<Owner>>(), owner);
    EXPECT_TRUE(arguments[4].As<Text>().IsMissing());
    EXPECT_EQ(arguments[5].As<Season>(), Season::Summer);
    // Numbers too large for the target are held at its limit instead of wrapping round: 3e9
    // becomes 2147483647.
    EXPECT_EQ(Value(3e9).As<int>(), INT32_MAX);
    EXPECT_EQ(Value(INT64_MIN).As<Season>(), static_cast<Season>(INT32_MIN));
    EXPECT_THROW(arguments[2].As<int>(), CastError);
    EXPECT_THROW(arguments[3].As<Shared<Weapon>>(), CastError);
    EXPECT_THROW(arguments[6], IndexError);
}

struct Ear : Listener {
    explicit Ear(std::vector<int>& heard, int id) : heard(heard), id(id) {}
    void Hear(int) { heard.push_back(id); }
    std::vector<int>& heard;
    int id;
};

TEST(Signal, SkipsHandlersWhoseOwnerADifferentHandlerDestroyed) {
    Signal<int> signal;
    std::vector<int> heard;
    auto first = std::make_unique<Ear>(heard, 1), second = std::make_unique<Ear>(heard, 2);
    Ear third(heard, 3);
    // Handlers are called in the order they were added, so second is gone before its turn comes
    // and must not be touched any more.
    auto killer = signal.Add([&](int) { second.reset(); });
    signal.Add(first.get(), &Ear::Hear);
    signal.Add(second.get(), &Ear::Hear);
    signal.Add(&third, &Ear::Hear);
    signal.Send(0);
    EXPECT_EQ(heard, (std::vector{1, 3}));
}

TEST(Signal, RemovesTheLastEntryOfAnObjectAndMethod) {
    Signal<int> signal;
    std::vector<int> heard;
    Ear ear(heard, 1), other(heard, 2);
    signal.Add(&ear, &Ear::Hear);
    signal.Add(&other, &Ear::Hear);
    signal.Add(&ear, &Ear::Hear);
    // Only the later of ear's two entries goes. Had the first gone, other would hear before ear
    // and the result would be 2, 1.
    signal.Remove(&ear, &Ear::Hear);
    signal.Send(0);
    EXPECT_EQ(heard, (std::vector{1, 2}));
}

TEST(Signal, AHandlerMayDestroyTheSignal) {
    auto signal = std::make_unique<Signal<>>();
    int calls = 0;
    auto ending = signal->Add([&] { signal.reset(); });
    auto after = signal->Add([&] { ++calls; });
    // Send has to keep running after the first handler has destroyed the signal under it, and
    // still call the second one.
    auto* sent = signal.get();
    sent->Send();
    EXPECT_EQ(calls, 1);
}

TEST(Signal, WhatGoesWithAHandlerMayAddAnother) {
    struct Will {
        Signal<int>& signal;
        Ear& heir;
        ~Will() { signal.Add(&heir, &Ear::Hear); }
    };
    Signal<int> signal;
    std::vector<int> heard;
    Ear heir(heard, 1);
    for (int i = 0; i < 20; ++i) {
        std::shared_ptr<Will> will(new Will{signal, heir});
        // ended goes at the end of each round, but the handler and its will stay in the signal
        // until the next Add. That one drops the will, whose destructor calls Add again from
        // inside Add. Twenty rounds thus open nineteen wills.
        auto ended = signal.Add([will](int) {});
    }
    signal.Send(0);
    EXPECT_EQ(heard.size(), 19u);  // the last will is opened when the next handler comes
    // Opens the twentieth will while heir still lives. Left to the signal's destructor, it would
    // be opened after heir and heard are gone, as locals are destroyed in reverse order.
    signal.Clear();
}

TEST(Classes, AreFoundByFullName) {
    // The list of classes belongs to the whole process, so it is emptied before and after to keep
    // this test apart from others.
    ClearProcessWide();
    Classes<Thing>().Add<Weapon>("Vellmoor.Weapon");
    auto made = Classes<Thing>().Create("Vellmoor.Weapon");
    EXPECT_NE(dynamic_cast<Weapon*>(made.get()), nullptr);
    // Thing has virtual methods, so typeid on a reference to it gives the object's real class,
    // Weapon.
    Thing& thing = *made;
    EXPECT_EQ(Classes<Thing>().NameOf(typeid(thing)), "Vellmoor.Weapon");
    EXPECT_EQ(Classes<Thing>().Create("Vellmoor.Wand"), nullptr);
    ClearProcessWide();
    EXPECT_FALSE(Classes<Thing>().Has("Vellmoor.Weapon"));
}

}  // namespace
}  // namespace Vellmoor
