#include "engine/layout/layout_reader.h"

#include "base/field_text.h"
#include "base/utf8.h"
#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

namespace {

constexpr int deepest = 100;  // elements inside each other; more is a part that uses itself

// What stands between the tags, without the indentation of the file.
std::string TextIn(pugi::xml_node element) {
    std::vector<std::string> lines = Split(element.text().get(), "\n");
    for (auto& line : lines) line = std::string(Trim(line));
    return std::string(Trim(Join(lines, "\n")));
}

bool ReadScale(std::string_view text, Vector3& scale) {
    float even = 1;
    bool isEven = ReadText(text, FieldTypeOf<float>(), &even);
    if (!isEven && !Vector3::Read(text, scale)) return false;
    if (isEven) scale = {even, even, even};
    if (scale.z == 0) scale.z = 1;
    return true;
}

std::string ClassOf(const Component& component) {
    return PlainClassName(typeid(component));
}

std::string KeysOf(const Fields& fields) {
    std::vector<std::string> keys;
    for (const Field& field : fields) keys.push_back(field.key);
    return Join(keys, ", ");
}

// Where there are widgets at all, every node has its place among them.
void GiveRects(Node& node) {
    if (Rect::Of(node) == nullptr) node.Add<Rect>();
    for (const auto& child : node.Children()) GiveRects(*child);
}

}  // namespace

Handle<Node> LayoutReader::Read(const MarkupFile& file, Node& parent) {
    size_t before = parent.Children().size();
    Build(file.Root(), {.file = file}, {}, parent);
    Handle<Node> root;
    if (parent.Children().size() > before) root = parent.Children().back().get();
    if (root && (root->GetBelow<Rect>() || root->GetBelow<Widget>())) GiveRects(*root);
    if (root) {
        auto unbound = references_.Bind(*root);
        faults_.insert(faults_.end(), unbound.begin(), unbound.end());
    }
    if (faults_.empty() && root) return root;

    if (root) root->Destroy();
    throw LayoutError(faults_.empty() ? file.Key() + " describes nothing" : Join(faults_, "\n"));
}

// --- Elements ---

void LayoutReader::Build(pugi::xml_node element, const Scope& scope, const Attributes& fromUser,
                         Node& parent) {
    std::string place = scope.file.PlaceOf(element);
    if (++depth_ > deepest) throw LayoutError(place + "<" + element.name() + "> holds itself");
    try {
        if (element.name() == std::string_view("content"))
            BuildContent(scope.content, *scope.user, parent);
        else
            BuildWith(Given(element, scope), element, scope, fromUser, parent);
    } catch (const LayoutError& error) {
        Report(place, error.what());
    }
    --depth_;
}

void LayoutReader::BuildWith(Attributes given, pugi::xml_node element, const Scope& scope,
                             const Attributes& fromUser, Node& parent) {
    given.Add(fromUser);
    if (given.Find("if") != nullptr && given.Take("if").empty()) return;
    if (const MarkupFile* part = FindPart(element.name()))
        BuildPart(*part, element, scope, std::move(given), parent);
    else
        BuildNode(element, scope, std::move(given), parent);
}

void LayoutReader::BuildContent(pugi::xml_node element, const Scope& scope, Node& parent) {
    for (auto child : element.children()) {
        if (child.type() == pugi::node_element) Build(child, scope, {}, parent);
    }
}

// The part's root element says which arguments it takes and what they are when nobody gives them; all other
// attributes go to the element inside it.
void LayoutReader::BuildPart(const MarkupFile& part, pugi::xml_node element, const Scope& scope,
                             Attributes given, Node& parent) {
    Scope inner{part, {}, &scope, element};
    for (auto argument : part.Root().attributes()) {
        bool isGiven = given.Find(argument.name()) != nullptr;
        inner.arguments[argument.name()] =
            isGiven ? given.Take(argument.name()) : PutIn(argument.value(), {&theme_.GetValues()});
    }
    Build(part.Root().first_child(), inner, given, parent);
}

void LayoutReader::BuildNode(pugi::xml_node element, const Scope& scope, Attributes given, Node& parent) {
    std::string place = scope.file.PlaceOf(element), name = given.Take("name");
    auto node = Node::Create(name.empty() ? element.name() : name, &parent);
    Components components;
    if (element.name() != std::string_view("Node")) AddComponent(element.name(), place, components);
    for (const auto& more : Split(given.Take("has"), " ")) AddComponent(more, place, components);
    for (const auto& attribute : given) Fill(*node, components, attribute);
    for (auto& component : components) {
        references_.Expect(*component, place);
        node->Attach(std::move(component));
    }
    BuildContent(element, scope, *node);
}

const MarkupFile* LayoutReader::FindPart(std::string_view name) {
    auto found = parts_.find(name);
    if (found == parts_.end()) {
        std::string key = "Assets/layouts/parts/" + std::string(name) + ".xml";
        auto file = MarkupFile::Exists(key) ? std::make_unique<MarkupFile>(key) : nullptr;
        found = parts_.emplace(name, std::move(file)).first;
    }
    return found->second.get();
}

// --- Attributes ---

// First what holds for every element of that name, then its styles, then what it says itself.
Attributes LayoutReader::Given(pugi::xml_node element, const Scope& scope) {
    std::string place = scope.file.PlaceOf(element);
    Attributes own, given;
    // wide-x="-690" holds instead of x="-370" where the window is wider than the game, in whatever order they
    // stand.
    for (bool forWide : {false, true}) {
        if (forWide && !ScreenFit::Now().isWide) break;
        for (auto attribute : element.attributes()) {
            std::string_view name = attribute.name();
            if (name.starts_with("wide-") != forWide) continue;
            own.Set({std::string(forWide ? name.substr(5) : name),
                     PutIn(attribute.value(), {&scope.arguments, &theme_.GetValues()}), place});
        }
    }
    std::string text = TextIn(element);
    if (!text.empty()) own.Set({"text", PutIn(text, {&scope.arguments, &theme_.GetValues()}), place});

    if (const Attributes* common = theme_.FindStyle(element.name())) given.Add(*common);
    for (const auto& style : Split(own.Take("style"), " ")) AddStyle(style, place, given);
    given.Add(own);
    return given;
}

void LayoutReader::AddStyle(std::string_view name, const std::string& place, Attributes& attributes) {
    if (name.empty()) return;
    if (const Attributes* style = theme_.FindStyle(name))
        attributes.Add(*style);
    else
        Report(place, "the theme has no style " + std::string(name));
}

void LayoutReader::AddComponent(std::string_view name, const std::string& place, Components& to) {
    if (name.empty()) return;
    auto component = Classes<Component>().Create(name);
    if (component)
        to.push_back(std::move(component));
    else
        Report(place, "there is no widget, component or part called " + std::string(name));
}

// What belongs to the node itself. False for every other attribute.
bool LayoutReader::FillNode(Node& node, const Attribute& attribute) {
    const auto& [name, value, place] = attribute;
    bool active = true, isRead = true;
    Vector3 vector;
    Rotation rotation;
    if (name == "tag") {
        node.SetTag(value);
    } else if (name == "layer") {
        node.SetLayer(value);
    } else if (name == "active") {
        isRead = ReadText(value, FieldTypeOf<bool>(), &active);
        node.SetActive(active);
    } else if (name == "position") {
        isRead = Vector3::Read(value, vector);
        node.SetLocalPosition(vector);
    } else if (name == "scale") {
        isRead = ReadScale(value, vector);
        node.SetLocalScale(vector);
    } else if (name == "rotation") {
        isRead = Rotation::Read(value, rotation);
        node.SetLocalRotation(rotation);
    } else {
        return false;
    }
    if (!isRead) Report(place, name + "=\"" + value + "\" cannot be read");
    return true;
}

void LayoutReader::Fill(Node& node, Components& components, const Attribute& attribute) {
    if (FillNode(node, attribute)) return;
    const auto& [name, value, place] = attribute;

    // "Label.color" names the class, where two of the node's components have a field of that name.
    auto dot = name.find('.');
    std::string key = dot == std::string::npos ? name : name.substr(dot + 1);
    for (const auto& component : components) {
        bool isMeant = dot == std::string::npos || ClassOf(*component) == name.substr(0, dot);
        if (isMeant && FillField(*component, key, attribute)) return;
    }
    if (FieldsOf<Rect>().Find(key) != nullptr) {
        components.push_back(std::make_unique<Rect>());
        FillField(*components.back(), key, attribute);
        return;
    }
    std::string known;
    for (const auto& component : components)
        known += " " + ClassOf(*component) + " has " + KeysOf(component->GetFields()) + ".";
    Report(place, "nothing here has an attribute " + name + "." + known + " Every widget has " +
                      KeysOf(FieldsOf<Rect>()) + ".");
}

// False when the component has no such field.
bool LayoutReader::FillField(Component& component, std::string_view key, const Attribute& attribute) {
    const Field* field = component.GetFields().Find(key);
    if (field == nullptr) return false;
    const FieldType& type = field->type;
    void* place = field->In(component.FieldsPlace());
    if (IsReference(type)) {
        references_.Name(place, attribute);
    } else if (type.kind == FieldKind::List) {
        FillList(type, place, attribute);
    } else if (!attribute.value.empty() || type.kind == FieldKind::Text) {
        // An argument that a part passes on without having got one changes nothing.
        if (!ReadText(attribute.value, type, place)) {
            Report(attribute.place,
                   attribute.name + "=\"" + attribute.value + "\" is no " + PlainClassName(type.type));
        }
    }
    return true;
}

void LayoutReader::FillList(const FieldType& type, void* place, const Attribute& attribute) {
    type.list->clear(place);
    if (attribute.value.empty()) return;
    for (const auto& piece : Split(attribute.value, "|")) {
        if (ReadText(piece, type.list->item(), type.list->append(place))) continue;
        Report(attribute.place,
               attribute.name + ": \"" + piece + "\" is no " + PlainClassName(type.list->item().type));
    }
}

}  // namespace Vellmoor::engine
