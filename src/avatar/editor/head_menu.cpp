/*
 * Lists what can be chosen for a part: SourcesOf names the templates, VariantsIn gives the
 * variants of each, and MenuOf joins them in that order.
 */
#include "avatar/editor/head_menu.h"

namespace Vellmoor {

namespace {

// The back ornaments stand in this rule of a template.
constexpr size_t backOrnamentRule = 1;

std::vector<std::string> SourcesOf(const HeadDraft& draft, HeadPart part) {
    bool isShared = part == HeadPart::hair || part == HeadPart::body || part == HeadPart::fitem ||
                    part == HeadPart::bitem;
    if (draft.TemplateName() == "E" && isShared) return {"C", "D"};
    return {draft.TemplateName()};
}

std::vector<int> VariantsIn(const HeadAvataTemplate& rules, HeadPart part, const HeadPartMap& parts) {
    std::vector<int> variants;
    if (part == HeadPart::bitem) {
        // A template with fewer than two rules offers no back ornaments.
        if (rules.binds.size() > backOrnamentRule) variants = rules.binds[backOrnamentRule].index;
    } else if (part == HeadPart::fitem) {
        // Depends on the parts chosen at this moment, so the list holds only for the draft as it
        // is now.
        variants = rules.VariantsOf(part, parts, false);
    } else {
        // With a CountOf of 3, a beard gives 0, 1, 2, 3 and hair 1, 2, 3.
        for (int variant = part == HeadPart::beard ? 0 : 1; variant <= rules.CountOf(part); ++variant)
            variants.push_back(variant);
    }
    return variants;
}

}  // namespace

std::vector<HeadMenuEntry> MenuOf(const HeadDraft& draft, HeadPart part) {
    std::vector<HeadMenuEntry> menu;
    for (const auto& source : SourcesOf(draft, part)) {
        const auto& rules = *HeadAvataTemplates::Instance().GetTemplate(source);
        // For E, variant 1 can come up twice, from C and from D; the source tells them apart.
        for (int variant : VariantsIn(rules, part, draft.Parts())) menu.push_back({source, variant});
    }
    return menu;
}

}  // namespace Vellmoor
