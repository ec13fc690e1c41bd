// One attribute of a saved record. A record declares each in one line that gives type, saved key and default:
//     class RoleSP : public SaveablePojo<RoleSP> {
//       public:
//         RoleSP();  // in the .cpp file, which knows the classes of its children
//         SAVED(Text, Name);
//         SAVED(int32_t, Hp, 100);
//         SAVED_AS("SelfFaction", Text, LocationFaction);
//         SAVED_CHILD(RoleStateMachineSP, RoleStateMachine);
//         SAVED_LIST(ArticleInstanceSP, ArticleList);
//     };
// It is used like the value itself: role->Hp += 5. It knows whether it is part of the save at all, and
// whether it changed since the last submit. Reading a default makes it part of the save, so that old games
// keep their values when a default is changed. Main thread only, even to read.
#pragma once

#include <algorithm>
#include <vector>

#include "base/fields.h"
#include "persist/save/save_class.h"

namespace Vellmoor {

struct SavedMark {
    bool present = false;
    bool changed = false;
    bool traced = false;  // its writes are logged
};

// How the save tree reaches what an attribute holds, whatever its type.
struct SavedAccess {
    // Child records: one or none, or those of a list.
    struct Children {
        bool isList;
        const SaveClass& (*saveClass)();
        size_t (*count)(const void* place);
        Saveable* (*at)(const void* place, size_t index);
        void (*add)(void* place, std::shared_ptr<Saveable> child);
        void (*clear)(void* place);
    };

    SavedMark& (*mark)(void* place);
    size_t* (*sent)(void* place);  // null for an attribute that is sent whenever it is marked
    void (*copy)(const void* from, void* to) = nullptr;  // of what is no child: the value without its mark
    const Children* children = nullptr;
};

namespace detail {

template <class T>
struct SavedValue {
    T value{};  // first, so that the attribute's place is the value's
    mutable SavedMark mark;
};

// Lists and children are marked by whoever might change them. Their text tells whether they did.
template <class T>
struct SavedReference : SavedValue<T> {
    size_t sent = 0;  // the text's hash in the last submit
};

template <class T>
SavedMark& MarkOf(void* place) {
    return static_cast<SavedValue<T>*>(place)->mark;
}
template <class T>
size_t* SentOf(void* place) {
    return &static_cast<SavedReference<T>*>(place)->sent;
}
template <class T>
void Copy(const void* from, void* to) {
    *static_cast<T*>(to) = *static_cast<const T*>(from);
}

void LogTraced(const void* attribute);

}  // namespace detail

// A number, a truth value, an enumeration or a text.
template <class T>
class Saved {
  public:
    using HeldValue = T;

    Saved() = default;
    explicit Saved(T value) : content_{std::move(value), {}} {}
    Saved(const Saved&) = delete;

    const T& Get() const {
        if (!content_.mark.present && !IsMissing(content_.value))
            content_.mark.present = content_.mark.changed = true;
        return content_.value;
    }
    operator const T&() const { return Get(); }
    operator std::string_view() const
        requires std::same_as<T, Text>
    {
        return Get();
    }
    bool operator==(const Saved& other) const { return Get() == other.Get(); }
    bool Has() const { return content_.mark.present; }

    // A missing text takes the attribute out of the save.
    Saved& operator=(const T& value) {
        bool present = !IsMissing(value);
        if (content_.mark.present == present && content_.value == value) return *this;
        content_.value = value;
        content_.mark.present = present;
        content_.mark.changed = true;
        if (content_.mark.traced) detail::LogTraced(&content_.value);
        return *this;
    }
    Saved& operator=(const Saved& other) { return *this = other.Get(); }
    Saved& operator+=(const auto& step) { return *this = static_cast<T>(Get() + step); }
    Saved& operator-=(const auto& step) { return *this = static_cast<T>(Get() - step); }

    // Texts are put together with others without ado; what a template deduces needs Get().
    friend std::string operator+(const Saved& a, std::string_view b)
        requires std::same_as<T, Text>
    {
        return a.Get() + std::string(b);
    }
    friend std::string operator+(std::string_view a, const Saved& b)
        requires std::same_as<T, Text>
    {
        return std::string(a) + b.Get();
    }
    friend std::string operator+(const Saved& a, const Saved& b)
        requires std::same_as<T, Text>
    {
        return a.Get() + b.Get();
    }

  private:
    static bool IsMissing(const T& value) {
        if constexpr (std::same_as<T, Text>) {
            return value.IsMissing();
        } else {
            return false;
        }
    }

    detail::SavedValue<T> content_;
};

// One child record. `->` makes and binds it where there is none yet.
template <class Record>
class SavedChild {
  public:
    SavedChild() = default;
    SavedChild(const SavedChild&) = delete;

    const Shared<Record>& Get() {
        if (!content_.value) {
            auto made = MakeShared<Record>();
            made->InitBind();
            *this = made;
        }
        return content_.value;
    }
    Record* operator->() { return Get().Get(); }
    Record& operator*() { return *Get(); }
    // The child as it is, perhaps none.
    const Shared<Record>& Find() const { return content_.value; }
    bool Has() const { return static_cast<bool>(content_.value); }

    SavedChild& operator=(const Shared<Record>& child) {
        if (content_.value == child) return *this;
        content_.value = child;
        content_.mark.changed = true;
        return *this;
    }

  private:
    detail::SavedReference<Shared<Record>> content_;
};

// A list of child records, texts or numbers. It reads like a vector; Edit() gives the vector itself.
template <class Item>
class SavedList {
  public:
    using Items = std::vector<Item>;

    SavedList() = default;
    SavedList(const SavedList&) = delete;

    const Items& Get() const { return content_.value; }
    auto begin() const { return content_.value.begin(); }
    auto end() const { return content_.value.end(); }
    size_t size() const { return content_.value.size(); }
    bool empty() const { return content_.value.empty(); }
    const Item& operator[](size_t index) const { return content_.value.at(index); }
    bool Contains(const Item& item) const { return std::find(begin(), end(), item) != end(); }

    Items& Edit() {
        content_.mark.changed = true;
        return content_.value;
    }
    SavedList& operator=(Items items) {
        Edit() = std::move(items);
        return *this;
    }
    void push_back(Item item) { Edit().push_back(std::move(item)); }
    void clear() { Edit().clear(); }
    // Takes out the first one that equals it. False when there is none.
    bool Remove(const Item& item) {
        auto found = std::find(begin(), end(), item);
        if (found == end()) return false;
        Edit().erase(found);
        return true;
    }

  private:
    detail::SavedReference<Items> content_;
};

template <class T>
struct FieldTypeFor<Saved<T>> {
    static FieldType Make() {
        static constexpr SavedAccess access{&detail::MarkOf<T>, [](void*) -> size_t* { return nullptr; },
                                            &detail::Copy<T>};
        auto type = FieldTypeFor<T>::Make();
        type.extra = &access;
        return type;
    }
};

template <class Item>
struct FieldTypeFor<SavedList<Item>> {
    static FieldType Make() {
        using Items = std::vector<Item>;
        static constexpr SavedAccess access{&detail::MarkOf<Items>, &detail::SentOf<Items>,
                                            &detail::Copy<Items>};
        auto type = FieldTypeFor<Items>::Make();
        type.extra = &access;
        return type;
    }
};

// Other records are links, as in archives, where their ids stand for them.
template <class Record>
struct FieldTypeFor<SavedChild<Record>> {
    static FieldType Make() {
        using Child = Shared<Record>;
        static constexpr SavedAccess::Children children{
            false,
            &SaveClassOf<Record>,
            [](const void* place) -> size_t { return *static_cast<const Child*>(place) ? 1 : 0; },
            [](const void* place, size_t) -> Saveable* { return static_cast<const Child*>(place)->Get(); },
            [](void* place, std::shared_ptr<Saveable> child) {
                *static_cast<Child*>(place) = std::static_pointer_cast<Record>(child);
            },
            [](void* place) { *static_cast<Child*>(place) = nullptr; }};
        static constexpr SavedAccess access{&detail::MarkOf<Child>, &detail::SentOf<Child>, nullptr,
                                            &children};
        return {.kind = FieldKind::Link, .type = typeid(Child), .extra = &access};
    }
};

template <class Record>
struct FieldTypeFor<SavedList<Shared<Record>>> {
    static FieldType Make() {
        using Items = std::vector<Shared<Record>>;
        static constexpr SavedAccess::Children children{
            true,
            &SaveClassOf<Record>,
            [](const void* place) { return static_cast<const Items*>(place)->size(); },
            [](const void* place, size_t index) -> Saveable* {
                return (*static_cast<const Items*>(place))[index].Get();
            },
            [](void* place, std::shared_ptr<Saveable> child) {
                static_cast<Items*>(place)->push_back(std::static_pointer_cast<Record>(child));
            },
            [](void* place) { static_cast<Items*>(place)->clear(); }};
        static constexpr SavedAccess access{&detail::MarkOf<Items>, &detail::SentOf<Items>, nullptr,
                                            &children};
        return {.kind = FieldKind::Link, .type = typeid(Items), .extra = &access};
    }
};

}  // namespace Vellmoor

#define SAVED(Type, name, ...) FIELD(::Vellmoor::Saved<Type>, name __VA_OPT__(, ) __VA_ARGS__)
#define SAVED_AS(key, Type, name, ...) FIELD_AS(key, ::Vellmoor::Saved<Type>, name __VA_OPT__(, ) __VA_ARGS__)
#define SAVED_CHILD(Record, name) FIELD(::Vellmoor::SavedChild<Record>, name)
#define SAVED_CHILD_AS(key, Record, name) FIELD_AS(key, ::Vellmoor::SavedChild<Record>, name)
#define SAVED_LIST(Record, name) FIELD(::Vellmoor::SavedList<::Vellmoor::Shared<Record>>, name)
#define SAVED_TEXTS(name) FIELD(::Vellmoor::SavedList<::Vellmoor::Text>, name)
#define SAVED_NUMBERS(Type, name) FIELD(::Vellmoor::SavedList<Type>, name)
