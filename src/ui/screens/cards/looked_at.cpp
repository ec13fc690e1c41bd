/*
 * Fills one detail view with a role, an article or a martial art. Articles and arts are first
 * turned into slot contents; a role goes straight into the widgets. Both ways begin with Empty(),
 * which resets the parts, so what follows switches on only what it needs. Tags and lines are
 * pooled widgets in two groups, so the lines can be cleared alone. Tags and lines have to be added
 * after Show(), which takes the earlier ones away.
 */
#include "ui/screens/cards/looked_at.h"

#include <algorithm>

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "ui/framework/widgets/text_items.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/slot_contents.h"

namespace Vellmoor {

namespace {

bool IsAscii(std::string_view text) {
    // Plain char may be signed: without the cast a Chinese byte such as 0xE7 could be negative and
    // pass as below 0x80. An empty text counts as ASCII.
    return std::ranges::all_of(text, [](char each) { return static_cast<unsigned char>(each) < 0x80; });
}

}  // namespace

void LookedAt::Clear(const std::string& hint) {
    Empty();
    invitation->SetActive(hint.empty());
    descText->SetText(hint);
    // Without a hint, the invitation's own label decides: if that is empty too, the whole view is
    // hidden.
    bool hasWords = !hint.empty() || !invitation->Get<Label>()->GetText().empty();
    GetNode().SetActive(hasWords);  // no frame around nothing
}

void LookedAt::Empty() {
    // Clear() may have hidden the whole view, so it's switched on again here.
    GetNode().SetActive(true);
    ClearLines();
    widgets_.ReturnAll("tags");
    picture->SetActive(false);
    invitation->SetActive(false);
    head->GetNode().SetActive(false);
    iconGo->SetActive(false);
    tagContent->SetActive(false);
    nameText->SetText("");
    descText->SetText("");
    scroll->SetScrolled({});
}

void LookedAt::Show(const Shared<RoleSP>& role) {
    Empty();
    picture->SetActive(true);
    head->GetNode().SetActive(true);
    head->Bind(role->LiHuiData.Get());
    nameText->SetText(role->Name());
    // Without a row the description stays as Empty() left it, blank.
    if (auto row = RoleStructureTable::GetTable(role->XmlRoleKey.Get()))
        descText->SetText(VellmoorGameUtility::TranslationDescMatchLabel(row->desc, role));
}

void LookedAt::Show(const Shared<ArticleInstanceSP>& article) {
    // This empties the view, so the tags can only follow it.
    Show(ContentOf(article));
    if (article->IsTreasure()) AddTag("珍宝");
    auto features = Split(ArticleFacts::Features(*article), "#");
    for (const auto& feature : features) {
        // A treasure already got this tag above: with the features "珍宝#A" it shows 珍宝 and A, each
        // once.
        if (!feature.empty() && (feature != "珍宝" || !article->IsTreasure())) AddTag(feature);
    }
    // By these, people like it or can't stand it. Those for the game alone aren't Chinese.
    for (const auto& taste : ArticleFacts::Tags(*article)) {
        // A taste that is also a feature already has its tag.
        bool isSaid = std::ranges::find(features, taste) != features.end();
        if (!taste.empty() && !IsAscii(taste) && !isSaid) AddTag(taste);
    }
    // The limit decides whether there is a tag, but the current count is what it tells: a limit of
    // 5 and a count of 3 give 能用3次.
    if (article->MaxUseCount() > 1) AddTag(Format("能用{0}次", {article->CurrentUseCount()}));
}

void LookedAt::Show(const WuXueTable& art) {
    Show(ContentOf(art));
}

void LookedAt::Show(const SlotBox::Content& content) {
    Empty();
    picture->SetActive(true);
    iconGo->SetActive(true);
    frame->SetSprite(content.frame);
    icon->SetSprite(content.icon);
    nameText->SetText(content.name);
    descText->SetText(content.desc);
}

void LookedAt::AddTag(const std::string& tag) {
    tagContent->SetActive(true);
    auto& widget = widgets_.Add(OriginalOf<UIArticleFeatureTag>(), tagContent, "tags");
    dynamic_cast<UIArticleFeatureTag&>(widget).SetTxt(tag);
}

void LookedAt::AddLine(const std::string& line) {
    auto& widget = widgets_.Add(OriginalOf<UIEffectInfoItem>(), lineContent, "lines");
    dynamic_cast<UIEffectInfoItem&>(widget).SetTxt(line);
}

void LookedAt::AddLines(const std::vector<std::string>& lines) {
    for (const auto& line : lines) AddLine(line);
}

void LookedAt::ClearLines() {
    widgets_.ReturnAll("lines");
}

}  // namespace Vellmoor
