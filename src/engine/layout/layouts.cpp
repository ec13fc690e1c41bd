#include "engine/layout/layouts.h"

#include "base/process_wide.h"
#include "engine/layout/layout_reader.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

struct Layouts {
    std::optional<Theme> theme;
    LayoutReader::Parts parts;
    std::map<std::string, Handle<Node>, std::less<>> originals;
    Handle<Node> shelf;  // hidden, with all originals below it

    Node& Shelf() {
        if (!shelf) {
            shelf = Node::Create("Layouts");
            shelf->SurviveSceneChange();
            shelf->SetActive(false);
        }
        return *shelf;
    }
};

}  // namespace

Handle<Node> LayoutTemplate(std::string_view key) {
    auto& layouts = ProcessWide<Layouts>();
    auto known = layouts.originals.find(key);
    if (known != layouts.originals.end() && known->second) return known->second;

    if (!layouts.theme) layouts.theme.emplace(MarkupFile("Assets/theme/theme.xml"));
    auto original = LayoutReader(*layouts.theme, layouts.parts).Read(MarkupFile(key), layouts.Shelf());
    layouts.originals.insert_or_assign(std::string(key), original);
    return original;
}

Handle<Node> LoadLayout(std::string_view key, Handle<Node> parent) {
    auto original = LayoutTemplate(key);
    bool isWidget = Rect::Of(*original) != nullptr && !original->Get<Canvas>();
    if (!parent && isWidget) parent = &Canvas::Main().GetNode();
    return original->Copy(parent);
}

void ForgetLayouts() {
    auto& layouts = ProcessWide<Layouts>();
    if (layouts.shelf) layouts.shelf->Destroy();
    layouts = {};
}

}  // namespace Vellmoor::engine
