// What one hero is to another, in a row of his page; and the window that tells how it came to that.
#pragma once

#include <vector>

#include "avatar/head_avata.h"
#include "base/shared.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleRelationTableSP;
class RoleSP;

class UIRelationInfoItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIRelationInfoItem);
    void BindTable(const Shared<RoleSP>& owner, const RoleRelationTableSP& table);

  private:
    void ShowTags(const RoleRelationTableSP& table, int32_t liking);
    void LookDetail(RoleSP& owner, const Shared<RoleSP>& target);

    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Label>, whoseText);  // below the numbers, in the same order: who feels so
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, storyText);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Button>, detailBtn);
    FIELD(std::vector<Handle<Node>>, parentTags);  // by what they are to each other, from 1 on
    FIELD(std::vector<Handle<Node>>, loverTags);
    FIELD(Handle<Node>, friendTag);
    FIELD(std::vector<Handle<Node>>, acquaintanceTags);  // by how they get on: RelationDescTable::BandOf
    FIELD(Handle<Node>, enemyTag);
    FIELD(Handle<Node>, rivalTag);
};

class UIRelationFormDetailWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIRelationFormDetailWin);
    void Bind(const std::string& text1, const std::string& text2);

  private:
    void OnOpen() override;

    FIELD(Handle<ScrollArea>, reasonsArea);
    FIELD(Handle<Node>, reasonsContent);
    FIELD(Handle<Label>, descText1);
    FIELD(Handle<Label>, descText2);
    FIELD(Handle<Button>, closeBtn);
};

}  // namespace Vellmoor
