// The jobs at a place: who does them, and who else could.
#pragma once

#include "avatar/head_avata.h"
#include "ui/screens/cards/suggestion.h"
#include "ui/screens/land/pages/place_page.h"

namespace Vellmoor {

class RoleSP;
class WorkProjectSP;
class WorkerBox;

// The card of one job. It draws the job itself, while the panel fills in the suggestion and the
// workers.
class UIWorkProjectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIWorkProjectItem);

    void Bind(const Shared<WorkProjectSP>& project);
    // Where the panel puts the workers' entries, so that they belong to this card.
    const Handle<Node>& Workers() const { return workers; }

    // Public because the panel makes it: accepting it has to reach the panel's ShowAgain, which
    // the card doesn't know.
    FIELD(Handle<Suggestion>, suggestion);

  private:
    FIELD(Handle<Image>, frame);
    FIELD(Handle<Image>, tagIcon);
    FIELD(Handle<Image>, pic);
    FIELD(Handle<Label>, title);
    FIELD(Handle<Label>, desc);
    FIELD(Handle<Node>, workers);
};

// Somebody at work, or a place that is free.
class UIWorkerItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIWorkerItem);

    // Null for a free place; pressed then asks for workers instead of showing one.
    void Bind(const Shared<RoleSP>& worker, std::function<void()> pressed);

  private:
    FIELD(Handle<Button>, noneFrame);
    FIELD(Handle<Button>, roleFrame);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Label>, text);
};

class UITerritoryBuildWorkProjectPanel final : public PlacePage {
  public:
    COMPONENT_FIELDS(UITerritoryBuildWorkProjectPanel);

  private:
    void ShowPlace() override;
    // To be called after every change of workers, in place of ShowPlace, so that others who show
    // them hear of it.
    void ShowAgain();
    void Suggest(const Shared<WorkProjectSP>& project, UIWorkProjectItem& item);
    void AddWorkers(const Shared<WorkProjectSP>& project, const Handle<Node>& content);
    engine::Routine Assign(Shared<WorkProjectSP> project);
    void LookAtWorker(const Shared<RoleSP>& role, const Shared<WorkerBox>& worker);

    FIELD(Handle<Node>, projectContent);
    FIELD(Handle<Node>, projectPrefab);
    // Copied into the workers node of each card, not into projectContent.
    FIELD(Handle<Node>, workerPrefab);
};

}  // namespace Vellmoor
