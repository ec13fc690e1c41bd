// Compares trees as the JSON reader gives them: the order of a table's members doesn't matter, and a number
// equals the text that shows it.
#pragma once

namespace Vellmoor {

class JsonValue;

class HashTableUtils {
  public:
    static bool EqualObject(const JsonValue& a, const JsonValue& b);
};

}  // namespace Vellmoor
