/*
 * Keeps one process-wide list that pairs an element name in lower case with a row class, and
 * searches it from either side. Bind checks both sides before it adds, so a name or class occurs
 * at most once. Lookups scan from the front.
 */
#include "persist/tables/bean_node_map.h"

#include "base/format.h"
#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct Nodes {
    std::vector<TypeNode> all;

    const TypeNode* Find(const std::type_info& type) const {
        return Find([&](const auto& node) { return node.second.type == type; });
    }
    // The comparison is exact, so callers pass the name through LowerCase first.
    const TypeNode* Find(const std::string& name) const {
        return Find([&](const auto& node) { return node.first == name; });
    }

  private:
    template <class Matches>
    const TypeNode* Find(Matches matches) const {
        auto found = std::find_if(all.begin(), all.end(), matches);
        return found == all.end() ? nullptr : &*found;
    }
};

std::string LowerCase(std::string_view text) {
    std::string lower(text);
    for (char& letter : lower) {
        // Only ASCII letters change: "BuildTeam" becomes "buildteam", while the bytes of Chinese
        // text in UTF-8 stay as they are.
        if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
    }
    return lower;
}

}  // namespace

void BeanNodeMap::ColdBind(const std::vector<TypeNode>& nodes) {
    // Clearing comes first, so nodes must not be the list from Types(). If a duplicate raises an
    // error halfway, the pairs before it stay bound.
    ProcessWide<Nodes>().all.clear();
    for (const auto& [node, type] : nodes) Bind(node, type);
}

void BeanNodeMap::Bind(std::string_view node, const RowType& type) {
    auto name = LowerCase(node);
    if (Has(type.type))
        throw Error(Format("程序编写错误！重复的Type:{0}:{1}", {PlainClassName(type.type), name}));
    if (Has(name))
        throw Error(Format("程序编写错误！重复的nodeName:{0}:{1}", {name, PlainClassName(type.type)}));
    ProcessWide<Nodes>().all.emplace_back(name, type);
}

bool BeanNodeMap::Has(const std::type_info& type) {
    return ProcessWide<Nodes>().Find(type) != nullptr;
}

bool BeanNodeMap::Has(std::string_view node) {
    return ProcessWide<Nodes>().Find(LowerCase(node)) != nullptr;
}

std::string BeanNodeMap::Get(const std::type_info& type) {
    if (auto* found = ProcessWide<Nodes>().Find(type)) return found->first;
    throw IndexError(Format("请找程序员：在BeanNodeMap里面没有定义类型{0}", {PlainClassName(type)}));
}

// The reference points into the list; a later Bind or ColdBind can leave it dangling.
const RowType& BeanNodeMap::Get(std::string_view node) {
    if (auto* found = ProcessWide<Nodes>().Find(LowerCase(node))) return found->second;
    throw IndexError(
        Format("找不到XMLNode[{0}]对应的C#类：程序员忘记在 [XmlPojoBind] "
               "里面定义，或者策划没有删除无效的REG文件和Excel文件。",
               {node}));
}

const std::vector<TypeNode>& BeanNodeMap::Types() {
    return ProcessWide<Nodes>().all;
}

}  // namespace Vellmoor
