// A layout file as it was written, and the attributes that its elements end up with once styles, arguments
// and the values of the theme have been put in.
#pragma once

#include <map>
#include <memory>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor::engine {

class MarkupFile {
  public:
    // Raises a LayoutError when there is no such asset or it is no XML.
    explicit MarkupFile(std::string_view key);

    static bool Exists(std::string_view key);

    const std::string& Key() const { return key_; }
    pugi::xml_node Root() const { return document_.document_element(); }
    // "Assets/layouts/Main/Menu.xml:12: "
    std::string PlaceOf(pugi::xml_node node) const { return PlaceOf(node.offset_debug()); }

  private:
    std::string PlaceOf(std::ptrdiff_t offset) const;

    std::string key_, text_;
    std::vector<std::ptrdiff_t> lineEnds_;
    pugi::xml_document document_;
};

struct Attribute {
    std::string name, value;
    std::string place;  // where it was written
};

// In the order in which they were said; what was said last holds.
class Attributes {
  public:
    void Set(Attribute attribute);
    void Add(const Attributes& later);
    const Attribute* Find(std::string_view name) const;
    // Its value, or an empty text; the attribute is gone afterwards.
    std::string Take(std::string_view name);

    auto begin() const { return all_.begin(); }
    auto end() const { return all_.end(); }

  private:
    std::vector<Attribute> all_;
};

using NamedValues = std::map<std::string, std::string, std::less<>>;

// Puts in each $name. Raises a LayoutError for a name that nobody gave a value.
std::string PutIn(std::string_view text, const std::vector<const NamedValues*>& known);

}  // namespace Vellmoor::engine
