// One attribute of a saved record. A record declares each in one line that gives type, saved key and default:
//     class RoleSP : public SaveablePojo {
//         SAVED(Text, Name);
//         SAVED(int32_t, Hp, 100);
//         SAVED_AS("SelfFaction", Text, LocationFaction);
//         SAVED_CHILD(ScreenPlayTimeSP, Birthday);    // made when it is first used
//         SAVED_LIST(ArticleInstanceSP, Equipment);
//         SAVED_TEXTS(Nicknames);
//     };
// It is used like the value itself (role->Hp += 5) and remembers whether it is part of the save at all and
// whether it changed since the last submit. Reading a number that is missing makes it part of the save.
#pragma once

#include <vector>

#include "base/fields.h"
#include "base/shared.h"
#include "base/text.h"

namespace Vellmoor {

class Saveable;
struct SaveClass;

struct SavedMark {
    bool present = false;
    bool changed = false;  // since the last submit
    bool traced = false;   // its writes are logged
};

// How the save tree reaches the mark and the child records of an attribute, whatever its type.
struct SavedAccess {
    SavedMark& (*mark)(void* place);
    void (*takeValue)(void* place, const void* from);  // the value alone, without marks
    size_t& (*sent)(void* place) = nullptr;  // of a list or child: the hash of its text in the last submit
    const SaveClass& (*childClass)() = nullptr;
    size_t (*childCount)(const void* place) = nullptr;  // 0 or 1 for a single child
    Saveable* (*child)(const void* place, size_t index) = nullptr;
    void (*addChild)(void* place, std::shared_ptr<Saveable> child) = nullptr;  // puts it in, or at the end
};

namespace detail {

template <class T>
struct SavedValue {
    T value{};  // first, so that the field's place is the value's
    mutable SavedMark mark;
};

template <class T>
SavedMark& MarkOf(void* place) {
    return static_cast<SavedValue<T>*>(place)->mark;
}

template <class T>
void TakeValue(void* place, const void* from) {
    *static_cast<T*>(place) = *static_cast<const T*>(from);
}

template <class T>
struct SavedReference : SavedValue<T> {
    size_t sent = 0;
};

template <class T>
size_t& SentOf(void* place) {
    return static_cast<SavedReference<T>*>(place)->sent;
}

}  // namespace detail

// A number, an enumeration or a text.
template <class T>
class Saved {
 public:
    using ValueType = T;

    Saved() = default;
    template <class Default>
    explicit Saved(Default&& value) : content_{T(std::forward<Default>(value)), {}} {}
    Saved(const Saved&) = delete;

    const T& Get() const {
        if (!content_.mark.present && !IsMissing()) content_.mark.present = content_.mark.changed = true;
        return content_.value;
    }
    operator const T&() const { return Get(); }
    operator std::string_view() const
        requires std::same_as<T, Text>
    {
        return Get();
    }

    Saved& operator=(const T& value) {
        if (content_.mark.present == !IsMissing(value) && content_.value == value) return *this;
        content_.value = value;
        content_.mark.present = !IsMissing(value);  // a missing text takes the attribute out of the save
        content_.mark.changed = true;
        return *this;
    }
    Saved& operator=(const Saved& other) { return *this = other.Get(); }
    template <class Step>
    Saved& operator+=(const Step& step) {
        return *this = static_cast<T>(Get() + step);
    }
    template <class Step>
    Saved& operator-=(const Step& step) {
        return *this = static_cast<T>(Get() - step);
    }

    bool Has() const { return content_.mark.present; }
    void Remove() {
        if (!content_.mark.present) return;
        content_.value = T{};
        content_.mark = {false, true, content_.mark.traced};
    }

 private:
    bool IsMissing() const { return IsMissing(content_.value); }
    static bool IsMissing(const T& value) {
        if constexpr (std::same_as<T, Text>) return value.IsMissing();
        else return false;
    }

    detail::SavedValue<T> content_;
};

// One child record.
template <class Record>
class SavedChild {
 public:
    SavedChild() = default;
    SavedChild(const SavedChild&) = delete;

    // The child; a missing one is made and bound here.
    const Shared<Record>& Get() {
        if (!content_.value) {
            auto made = MakeShared<Record>();
            made->InitBind();
            *this = made;
        }
        return content_.value;
    }
    Record* operator->() { return Get().Get(); }
    // The child as it is, perhaps empty.
    const Shared<Record>& Find() const { return content_.value; }
    bool Has() const { return static_cast<bool>(content_.value); }

    SavedChild& operator=(const Shared<Record>& child) {
        if (content_.value == child) return *this;
        content_.value = child;
        content_.mark.present = static_cast<bool>(child);
        content_.mark.changed = true;
        return *this;
    }

 private:
    detail::SavedReference<Shared<Record>> content_;
};

// A list of child records, of texts or of numbers. Whoever asks for it to change it marks it; a submit compares
// its text with the last one sent, so that a list without a real change costs nothing.
template <class Item>
class SavedList {
 public:
    using Items = std::vector<Item>;

    SavedList() = default;
    SavedList(const SavedList&) = delete;

    Items& Get() {
        content_.mark.present = content_.mark.changed = true;
        return content_.value;
    }
    const Items& Get() const { return content_.value; }

    auto begin() const { return content_.value.begin(); }
    auto end() const { return content_.value.end(); }
    size_t size() const { return content_.value.size(); }
    bool empty() const { return content_.value.empty(); }
    const Item& operator[](size_t index) const { return content_.value.at(index); }

    void push_back(Item item) { Get().push_back(std::move(item)); }
    void clear() { Get().clear(); }
    bool Contains(const Item& item) const { return std::find(begin(), end(), item) != end(); }
    // Takes out the first one that equals it. False when there is none.
    bool Remove(const Item& item) {
        auto found = std::find(begin(), end(), item);
        if (found == end()) return false;
        Get().erase(found);
        return true;
    }
    SavedList& operator=(Items items) {
        Get() = std::move(items);
        return *this;
    }

 private:
    detail::SavedReference<Items> content_;
};

template <class T>
struct FieldTypeFor<Saved<T>> {
    static FieldType Make() {
        static constexpr SavedAccess access{&detail::MarkOf<T>, &detail::TakeValue<T>};
        FieldType type = FieldTypeFor<T>::Make();
        type.extra = &access;
        return type;
    }
};

template <class Record>
struct FieldTypeFor<SavedChild<Record>> {
    static FieldType Make() {
        static constexpr SavedAccess access{
            &detail::MarkOf<Shared<Record>>,
            &detail::TakeValue<Shared<Record>>,
            &detail::SentOf<Shared<Record>>,
            &Record::ClassOfRecord,
            [](const void* place) -> size_t { return *static_cast<const Shared<Record>*>(place) ? 1 : 0; },
            [](const void* place, size_t) -> Saveable* {
                return static_cast<const Shared<Record>*>(place)->Get();
            },
            [](void* place, std::shared_ptr<Saveable> child) {
                *static_cast<Shared<Record>*>(place) = std::static_pointer_cast<Record>(child);
            },
        };
        FieldType type = FieldTypeFor<Shared<Record>>::Make();
        type.extra = &access;
        return type;
    }
};

template <class Record>
struct FieldTypeFor<SavedList<Shared<Record>>> {
    static FieldType Make() {
        using Items = std::vector<Shared<Record>>;
        static constexpr SavedAccess access{
            &detail::MarkOf<Items>,
            &detail::TakeValue<Items>,
            &detail::SentOf<Items>,
            &Record::ClassOfRecord,
            [](const void* place) -> size_t { return static_cast<const Items*>(place)->size(); },
            [](const void* place, size_t index) -> Saveable* {
                return (*static_cast<const Items*>(place))[index].Get();
            },
            [](void* place, std::shared_ptr<Saveable> child) {
                static_cast<Items*>(place)->push_back(std::static_pointer_cast<Record>(child));
            },
        };
        FieldType type = FieldTypeFor<Items>::Make();
        type.extra = &access;
        return type;
    }
};

template <class Item>
struct FieldTypeFor<SavedList<Item>> {
    static FieldType Make() {
        static constexpr SavedAccess access{&detail::MarkOf<std::vector<Item>>, &detail::TakeValue<std::vector<Item>>,
                                            &detail::SentOf<std::vector<Item>>};
        FieldType type = FieldTypeFor<std::vector<Item>>::Make();
        type.extra = &access;
        return type;
    }
};

}  // namespace Vellmoor

#define SAVED(Type, name, ...) FIELD(::Vellmoor::Saved<Type>, name __VA_OPT__(, ) __VA_ARGS__)
#define SAVED_AS(key, Type, name, ...) FIELD_AS(key, ::Vellmoor::Saved<Type>, name __VA_OPT__(, ) __VA_ARGS__)
#define SAVED_CHILD(Record, name) FIELD(::Vellmoor::SavedChild<Record>, name)
#define SAVED_CHILD_AS(key, Record, name) FIELD_AS(key, ::Vellmoor::SavedChild<Record>, name)
#define SAVED_LIST(Record, name) FIELD(::Vellmoor::SavedList<::Vellmoor::Shared<Record>>, name)
#define SAVED_LIST_AS(key, Record, name) FIELD_AS(key, ::Vellmoor::SavedList<::Vellmoor::Shared<Record>>, name)
#define SAVED_TEXTS(name) FIELD(::Vellmoor::SavedList<::Vellmoor::Text>, name)
#define SAVED_NUMBERS(Type, name) FIELD(::Vellmoor::SavedList<Type>, name)
