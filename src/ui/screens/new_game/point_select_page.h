// One kind of what an earlier life left behind. The pages lie inside of the panel: it fills them, asks what
// the player's choice costs, and has them write it into the new game.
#pragma once

#include <vector>

#include "online/accounts/local_save_data.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/looked_at.h"
#include "ui/screens/new_game/ui_point_select_item.h"

namespace Vellmoor {

class PointSelectPage : public ZRUIBase {
  public:
    using Project = Row<LineagePointProjectTable>;
    using Projects = std::vector<Project>;

    virtual void Bind(const Projects& projects) = 0;
    virtual int32_t GetSpend() const = 0;
    // In place of what was chosen before.
    virtual void ConfirmSelect(NewGameConfig& newGame) const = 0;
    virtual void Clear() = 0;

  protected:
    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<ToggleGroup>, lookGroup);
    FIELD(Handle<Node>, content);
};

// Those pages whose entries are plain projects.
class ProjectPage : public PointSelectPage {
  public:
    void Bind(const Projects& projects) override;
    int32_t GetSpend() const override;
    void Clear() override;

  protected:
    virtual void OnSelectLook(const Project& project);
    virtual size_t MostSelected() const { return static_cast<size_t>(-1); }
    virtual bool OnlyOne() const { return false; }  // another one takes its place
    const Projects& Selecting() const { return selectingProjects_; }

  private:
    void OnSelect(const Project& project, bool isOn);
    void CheackSelectPointEnable();
    virtual void ShowCount() {}

    Projects selectingProjects_;  // in the order in which they were chosen
};

// Where the leader comes from. The first one is his until another is chosen: he comes from somewhere.
class UIPointSelectZhangMenPage final : public ProjectPage {
  public:
    COMPONENT_FIELDS(UIPointSelectZhangMenPage);
    void Bind(const Projects& projects) override;
    void ConfirmSelect(NewGameConfig& newGame) const override;

  private:
    void OnSelectLook(const Project& project) override;

    FIELD(Handle<ToggleGroup>, selectToggleGroup);
};

class UIPointSelectTraitPage final : public ProjectPage {
  public:
    COMPONENT_FIELDS(UIPointSelectTraitPage);
    void Bind(const Projects& projects, size_t selectLimit);
    void ConfirmSelect(NewGameConfig& newGame) const override;

  private:
    using ProjectPage::Bind;
    size_t MostSelected() const override { return selectCountLimit_; }
    void ShowCount() override;

    FIELD(Handle<Label>, tipsText);

    size_t selectCountLimit_ = 0;
};

// Arts that the sect can teach from the first day on.
class UIPointSelectWuXuePage final : public ProjectPage {
  public:
    COMPONENT_FIELDS(UIPointSelectWuXuePage);
    void ConfirmSelect(NewGameConfig& newGame) const override;

  private:
    void OnSelectLook(const Project& project) override;
    bool OnlyOne() const override { return true; }
};

// What had happened before the first day.
class UIPointSelectEventPage final : public ProjectPage {
  public:
    COMPONENT_FIELDS(UIPointSelectEventPage);
    void ConfirmSelect(NewGameConfig& newGame) const override;

  private:
    void OnSelectLook(const Project& project) override;
};

}  // namespace Vellmoor
