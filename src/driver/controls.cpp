/*
 * Turns dotted paths into nodes of a window, and the nodes of a window into lines that begin with
 * such paths. FindControl walks the tree down step by step, while DescribeControls walks all that
 * is visible and lets Description build the lines. Both count active children alone and share the
 * numbering of rows and namesakes, so a change to one of them has to be made in the other.
 * ShownText serves both: it is the last part of a line, and what a search by text compares with.
 * Nothing is kept between calls; the nodes stay the property of their tree.
 */
#include "driver/controls.h"

#include "base/classes.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/player.h"
#include "engine/widgets/button.h"
#include "engine/widgets/drop_down.h"
#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/scroll_area.h"
#include "engine/widgets/slider.h"
#include "engine/widgets/text_input.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor {

using namespace engine;

namespace {

// The node whose children are the rows of a list: the content of its scroll area, where it has one.
Node& RowsOf(Node& list) {
    // A node without a scroll area holds its rows itself, so a plain container can be indexed as
    // well.
    if (!list.Get<ScrollArea>() || list.Children().empty()) return list;
    return *list.Children().front();
}

// Numbers in a path count what is active at this moment: of A, a hidden B and C, "[1]" is C. The
// pointers are borrowed from the tree.
std::vector<Node*> VisibleChildren(const Node& node) {
    std::vector<Node*> visible;
    for (const auto& child : node.Children()) {
        if (child->IsActive()) visible.push_back(child.get());
    }
    return visible;
}

// Only what can be seen counts; a hidden original has the name of the rows that are copied from it.
Node* FindVisible(const Node& node, std::string_view name) {
    auto children = VisibleChildren(node);
    for (Node* child : children) {
        if (child->Name() == name) return child;
    }
    // Direct children were tried first, so a name right below the node wins over the same name
    // deeper inside an earlier child.
    for (Node* child : children) {
        if (Node* found = FindVisible(*child, name)) return found;
    }
    return nullptr;
}

// Those that stand beside it under the same name, and itself: "[1]" is the second of them.
std::vector<Node*> Namesakes(const Node& node) {
    auto parent = node.Parent();
    if (!parent) return {};
    auto nodes = VisibleChildren(*parent);
    std::erase_if(nodes, [&](const Node* other) { return other->Name() != node.Name(); });
    return nodes;
}

// The node has to be active itself, or it isn't found among its namesakes and the index is one too
// high. Of the children "stay", "title", "stay" the last is "stay[1]", while "title" remains bare.
std::string NameIn(const Node& node) {
    auto namesakes = Namesakes(node);
    if (namesakes.size() < 2) return node.Name();
    auto index = std::ranges::find(namesakes, &node) - namesakes.begin();
    return node.Name() + "[" + std::to_string(index) + "]";
}

// Nobody asks for its parts: where several may stand, the only one is the first of them, too.
bool IsButton(const Node& node) { return node.Get<Button>() || node.Get<Toggle>(); }

// By number, the last one being -1, or by a text that it shows: "[2]", "[~顾长亭]".
Node& Pick(const std::vector<Node*>& nodes, std::string_view number, const Node& list) {
    // The first match in order is taken. A bare "~" looks for an empty text, which every row
    // contains, and so gives the first row.
    if (number.starts_with('~')) {
        auto found = std::ranges::find_if(nodes, [text = number.substr(1)](const Node* node) {
            return ShownText(*node).find(text) != std::string::npos;
        });
        if (found == nodes.end()) throw IndexError("no row of " + PathOf(list) + " shows " + std::string(number));
        return **found;
    }
    auto index = ParseInt(number);
    // With four rows -1 becomes 3 and -4 becomes 0; -5 becomes -1 and is refused below, just as 4
    // is.
    if (index && *index < 0) *index += static_cast<int>(nodes.size());
    if (!index || *index < 0 || static_cast<size_t>(*index) >= nodes.size()) {
        throw IndexError(PathOf(list) + " has " + std::to_string(nodes.size()) + " rows, no [" +
                         std::string(number) + "]");
    }
    return *nodes[static_cast<size_t>(*index)];
}

// A node's own label comes before those inside it, with a blank between: "Stay" and "3" give "Stay
// 3".
void GatherLabels(const Node& node, std::string& text) {
    if (auto label = node.Get<Label>()) {
        if (!text.empty()) text += ' ';
        text += WithoutTags(label->GetText());
    }
    for (Node* child : VisibleChildren(node)) GatherLabels(*child, text);
}

// The order decides where a node has several of these parts: the first that fits names it. An
// empty kind marks a mere container.
std::string KindOf(const Node& node) {
    if (node.Get<TextInput>()) return "input";
    if (node.Get<DropDown>()) return "choice";
    if (node.Get<Slider>()) return "slider";
    if (auto toggle = node.Get<Toggle>()) return toggle->IsOn() ? "toggle on" : "toggle";
    if (node.Get<Button>()) return "button";
    if (node.Get<ScrollArea>()) return "list";
    if (node.Get<Label>()) return "text";
    return "";
}

// What was scrolled out of sight can't be seen either.
bool IsInSight(const Node& row, const Node& list) {
    const Rect* rowRect = Rect::Of(row);
    const Rect* listRect = Rect::Of(list);
    // Where either has no rectangle there is nothing to compare, and the row counts as seen.
    if (rowRect == nullptr || listRect == nullptr) return true;
    Area area = rowRect->Local();
    float top = rowRect->ToScreen({area.x, area.Top()}).y, bottom = rowRect->ToScreen({area.x, area.y}).y;
    Area frame = listRect->Local();
    // On the screen y grows downwards. In a list from 100 to 500 a row from 60 to 120 is in sight,
    // one from 60 to 100 is not.
    return bottom > listRect->ToScreen({frame.x, frame.Top()}).y &&
           top < listRect->ToScreen({frame.x, frame.y}).y;
}

// Add goes down the tree until it meets a list; AddRows then goes over the rows and hands their
// children back to Add, with the row's path in front. So a list within a row gives paths like
// "rooms[3].beds[0]".
class Description {
  public:
    std::string lines;

    // `row` is the path of the list's row around it: names are found at any depth, only a row must stand
    // before them.
    void Add(const Node& node, const std::string& row) {
        auto kind = KindOf(node);
        bool hasName = !Classes<Component>().Has(node.Name());  // the layout's author gave it one
        auto path = row.empty() ? NameIn(node) : row + "." + NameIn(node);
        bool isControl = static_cast<bool>(node.Get<Control>());
        // A plain text inside a row gets no line of its own, since the row's line tells it
        // already.
        if (isControl || (hasName && row.empty() && !kind.empty())) AddLine(node, path, kind);
        if (isControl) return;  // what lies inside is its own look
        if (kind == "list") return AddRows(node, path);
        for (Node* child : VisibleChildren(node)) Add(*child, row);
    }

  private:
    void AddRows(const Node& list, const std::string& path) {
        auto rows = VisibleChildren(RowsOf(const_cast<Node&>(list)));
        for (size_t i = 0; i < rows.size(); ++i) {
            // A row out of sight is left out but still counted, so the numbers remain those that
            // FindControl understands: with two rows scrolled away the first line is "[2]".
            if (!IsInSight(*rows[i], list)) continue;
            auto row = path + "[" + std::to_string(i) + "]";
            AddLine(*rows[i], row, rows[i]->Get<Control>() ? KindOf(*rows[i]) : "row");
            for (Node* child : VisibleChildren(*rows[i])) Add(*child, row);
        }
    }

    void AddLine(const Node& node, const std::string& path, const std::string& kind) {
        lines += path + "  " + kind;
        auto control = node.Get<Control>();
        if (control && !control->IsInteractable()) lines += "  off";
        // A list would otherwise repeat the text of all its rows.
        auto text = kind == "list" ? "" : ShownText(node);
        if (!text.empty()) lines += "  " + text;
        lines += '\n';
    }
};

std::string OnOneLine(std::string text) {
    std::replace(text.begin(), text.end(), '\n', ' ');
    return text;
}

}  // namespace

// Each step is searched below the node that the last one found. For "rooms[3].stay" the first step
// finds "rooms" and goes on to its fourth visible row, the second looks for "stay" inside that
// row. A step that is a bare bracket stays at the node and picks among its rows.
Node& FindControl(Node& window, std::string_view path) {
    Node* node = &window;
    for (const auto& step : Split(path, ".")) {
        auto bracket = step.find('[');
        auto name = step.substr(0, bracket);
        Node* found = name.empty() ? node : FindVisible(*node, name);
        if (found == nullptr) throw IndexError(PathOf(*node) + " shows no " + name);
        node = found;
        auto namesakes = name.empty() ? std::vector<Node*>() : Namesakes(*node);
        // Decides what the first bracket counts: namesakes, where there are several or the node is
        // a button, else the rows inside.
        bool isOneOfThem = namesakes.size() > 1 || IsButton(*node);
        while (bracket != std::string::npos) {
            auto end = step.find(']', bracket);
            if (end == std::string::npos) throw FormatError("a bracket is open in " + std::string(path));
            // Only the first bracket can mean namesakes. With two lists called "rooms" side by
            // side, "rooms[1][3]" is the fourth row of the second list.
            auto rows = std::exchange(isOneOfThem, false) ? namesakes : VisibleChildren(RowsOf(*node));
            node = &Pick(rows, std::string_view(step).substr(bracket + 1, end - bracket - 1), *node);
            bracket = step.find('[', end);
        }
    }
    return *node;
}

std::string ShownText(const Node& control) {
    if (auto input = control.Get<TextInput>()) return input->GetText();
    if (auto slider = control.Get<Slider>()) return ToText(slider->Value());
    if (auto choice = control.Get<DropDown>()) {
        // A negative choice becomes a huge number here, so the one comparison below catches it too
        // and gives an empty text.
        auto chosen = static_cast<size_t>(choice->Choice());
        return chosen < choice->Options().size() ? choice->Options()[chosen] : "";
    }
    std::string text;
    GatherLabels(control, text);
    return OnOneLine(text);
}

// The window itself gets no line, and paths begin below it, as FindControl expects them.
std::string DescribeControls(Node& window) {
    Description description;
    for (Node* child : VisibleChildren(window)) description.Add(*child, "");
    return description.lines;
}

}  // namespace Vellmoor
