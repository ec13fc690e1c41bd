// What is true and what isn't, as far as somebody knows. Facts stand in the order in which they came; a plan
// depends on it. Keys are an enumeration of up to 32 values that begins with 0:
//     GOAPState<Fact> wanted{{Fact::NearTarget, true}};
//     if (known.ContainState(wanted)) ...
#pragma once

#include <array>
#include <cstdint>
#include <initializer_list>
#include <vector>

namespace Vellmoor {

template <class Key>
class GOAPState {
  public:
    struct Fact {
        Key key;
        bool value;
    };

    GOAPState(std::initializer_list<Fact> facts = {}) {
        for (auto fact : facts) Set(fact.key, fact.value);
    }

    // Whether that is news.
    bool Set(Key key, bool value) {
        if (ContainKey(key) && Get(key) == value) return false;
        if (!ContainKey(key)) order_[count_++] = key;
        known_ |= Bit(key);
        values_ = value ? values_ | Bit(key) : values_ & ~Bit(key);
        return true;
    }
    void Set(const GOAPState& other) {
        for (auto key : other.GetKeys()) Set(key, other.Get(key));
    }
    bool Get(Key key) const { return (values_ & Bit(key)) != 0; }  // what isn't known, isn't true
    bool ContainKey(Key key) const { return (known_ & Bit(key)) != 0; }

    struct Keys {
        const Key* first;
        const Key* last;
        const Key* begin() const { return first; }
        const Key* end() const { return last; }
    };
    Keys GetKeys() const { return {order_.data(), order_.data() + count_}; }

    // Whether all of those facts hold here. Those that only this one has don't matter.
    bool ContainState(const GOAPState& other) const {
        return (other.known_ & ~known_) == 0 && ((values_ ^ other.values_) & other.known_) == 0;
    }
    // Of the other's facts, those that don't hold here, or aren't known.
    std::vector<Key> GetValueDifferences(const GOAPState& other) const {
        return KeysIn(other, (other.known_ & ~known_) | ((values_ ^ other.values_) & other.known_));
    }
    int CountDifferences(const GOAPState& other) const {
        return __builtin_popcount((other.known_ & ~known_) | ((values_ ^ other.values_) & other.known_));
    }
    std::vector<Key> GetNotExistKeys(const GOAPState& other) const {
        return KeysIn(other, other.known_ & ~known_);
    }
    // The facts of which the other one says something, too: with the values that they have here.
    GOAPState GetSameData(const GOAPState& other) const {
        GOAPState same;
        for (auto key : GetKeys()) {
            if (other.ContainKey(key)) same.Set(key, Get(key));
        }
        return same;
    }
    GOAPState InversionValue() const {
        auto inverse = *this;
        inverse.values_ = ~values_ & known_;
        return inverse;
    }

  private:
    static constexpr size_t mostKeys = 32;

    static uint32_t Bit(Key key) { return uint32_t{1} << static_cast<uint32_t>(key); }
    static std::vector<Key> KeysIn(const GOAPState& state, uint32_t bits) {
        std::vector<Key> keys;
        for (auto key : state.GetKeys()) {
            if ((bits & Bit(key)) != 0) keys.push_back(key);
        }
        return keys;
    }

    uint32_t known_ = 0, values_ = 0;
    uint32_t count_ = 0;
    std::array<Key, mostKeys> order_{};
};

}  // namespace Vellmoor
