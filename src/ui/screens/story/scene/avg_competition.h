// The contests that a scene offers, who could enter each of them, and with what chance.
#pragma once

#include "app/core/requests/reply.h"
#include "story/com_competition_system.h"
#include "story/scenes/scene_view.h"
#include "ui/framework/windows/widget_pools.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/story/contest/chance_label.h"

namespace Vellmoor {

class AVGProjectSelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(AVGProjectSelectItem);

    // How likely the best of those wins who could try it.
    void Bind(const std::string& text, const ComCompetitionRoundData& round,
              std::function<void()> whenChosen);

  private:
    FIELD(Handle<Button>, selectBtn);
    FIELD(Handle<Label>, infoText);
    FIELD(Handle<ChanceLabel>, chanceText);
};

class AVGCompetitionSelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(AVGCompetitionSelectItem);

    void Bind(const std::string& text, std::function<void()> whenChosen, std::function<void()> whenLookedAt);

  private:
    FIELD(Handle<Button>, selectBtn);
    FIELD(Handle<Button>, detailBtn);
    FIELD(Handle<Label>, infoText);
};

// Why somebody has the chance that he has.
class AVGCompetitionDetail final : public ReusedView {
  public:
    COMPONENT_FIELDS(AVGCompetitionDetail);

    void Bind(const ComCompetitionRoundData& round, const ComCompetitionData& player);

  private:
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, leftNumberText);
    FIELD(Handle<Label>, leftNameText);
    FIELD(Handle<Label>, leftInfoText);
    FIELD(Handle<Label>, rightNumberText);
    FIELD(Handle<Label>, rightNameText);
    FIELD(Handle<Label>, rightInfoText);
    FIELD(Handle<Label>, probText);
    FIELD(std::vector<Handle<Label>>, dicLvAtrrText);  // 幸运, 魅力, 体质 and 知识
    FIELD(std::vector<Handle<Image>>, diceIcons);      // three for each of them
};

class AVGCompetition final : public ReusedView {
  public:
    COMPONENT_FIELDS(AVGCompetition);

    void Open(const OpenSceneCompetition& asked, const ReplyTo<OpenSceneCompetition>& reply);
    float Height() const;  // of the paper that lies there

  protected:
    void OnCreate() override;

  private:
    void DisplyProjectView();
    void ChooseWho(const std::string& key);
    void DisplySelectView(const std::string& key);
    void Start(const std::string& key, const std::shared_ptr<ComCompetitionData>& player);
    void CompetitionOver();

    FIELD(Handle<Node>, projectMenuGo);
    FIELD(Handle<Node>, projectContent);
    FIELD(Handle<Node>, projectTemplate);
    FIELD(Handle<Node>, menuGo);
    FIELD(Handle<ScrollArea>, playerArea);
    FIELD(Handle<Node>, playerContent);
    FIELD(Handle<Node>, playerTemplate);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<AVGCompetitionDetail>, detailInfoGo);
    FIELD(Handle<Button>, closeDetailBtn);

    WidgetPools items_;
    std::optional<ReplyTo<OpenSceneCompetition>> reply_;
};

}  // namespace Vellmoor
