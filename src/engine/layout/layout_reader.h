// Builds the original of one layout: a node for each element, with its components, their fields filled from
// the attributes and their references bound by name. Collects all faults before it gives up.
#pragma once

#include "engine/layout/references.h"
#include "engine/layout/theme.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

class LayoutReader {
  public:
    // Parts are read once and shared by all layouts.
    using Parts = std::map<std::string, std::unique_ptr<MarkupFile>, std::less<>>;

    LayoutReader(const Theme& theme, Parts& parts) : theme_(theme), parts_(parts) {}

    // Its root stands below that node. Raises a LayoutError that names every fault.
    Handle<Node> Read(const MarkupFile& file, Node& parent);

  private:
    // What the elements of one file can refer to.
    struct Scope {
        const MarkupFile& file;
        NamedValues arguments;
        const Scope* user = nullptr;  // of the element that uses this part
        pugi::xml_node content;       // what that element holds
    };
    using Components = std::vector<std::unique_ptr<Component>>;

    void Build(pugi::xml_node element, const Scope& scope, const Attributes& fromUser, Node& parent);
    void BuildWith(Attributes given, pugi::xml_node element, const Scope& scope, const Attributes& fromUser,
                   Node& parent);
    void BuildPart(const MarkupFile& part, pugi::xml_node element, const Scope& scope, Attributes given,
                   Node& parent);
    void BuildNode(pugi::xml_node element, const Scope& scope, Attributes given, Node& parent);
    void BuildContent(pugi::xml_node element, const Scope& scope, Node& parent);

    Attributes Given(pugi::xml_node element, const Scope& scope);
    void AddStyle(std::string_view name, const std::string& place, Attributes& attributes);
    const MarkupFile* FindPart(std::string_view name);

    void AddComponent(std::string_view name, const std::string& place, Components& to);
    bool FillNode(Node& node, const Attribute& attribute);
    void Fill(Node& node, Components& components, const Attribute& attribute);
    bool FillField(Component& component, std::string_view key, const Attribute& attribute);
    void FillList(const FieldType& type, void* place, const Attribute& attribute);

    void Report(const std::string& place, const std::string& fault) { faults_.push_back(place + fault); }

    const Theme& theme_;
    Parts& parts_;
    References references_;
    std::vector<std::string> faults_;
    int depth_ = 0;
};

}  // namespace Vellmoor::engine
