// Who and what a scene is about. Lines of script find them under the same keys: "[$InteractionWorker]".
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

// Whom the player sends. Empty when there is nobody.
void AddSelectWoker(const Shared<RoleSP>& role);
Shared<RoleSP> GetWorker();
void RemoveWorker();
// Several of them
void AddSelectWokers(const std::vector<Shared<RoleSP>>& roles);
std::vector<Shared<RoleSP>> GetWorkers();
void RemoveWorkers();
// All of them; the leader himself where nobody was sent.
std::vector<Shared<RoleSP>> WhoTakesPart();

// Whom he meets.
void AddInteractionRole(const Shared<RoleSP>& role);
Shared<RoleSP> GetInteractionNPC();
void RemoveInteractionRole();
// He, and the one with whom or of whom he speaks: the leader, unless it is somebody else. Empty while nobody
// is met.
std::vector<Shared<RoleSP>> WhoSpeakTogether();

// What he has handed over.
void AddSubmitArticle(const Shared<ArticleInstanceSP>& article);
Shared<ArticleInstanceSP> GetSubmitArticle();
void RemoveSubmitArticle();
void AddSubmitArticleList(const std::vector<Shared<ArticleInstanceSP>>& articles);
std::vector<Shared<ArticleInstanceSP>> GetSubmitArticleList();
void RemoveSubmitArticleList();

// The article that has led into the scene.
void RemoveAVGTriggerArticle();

}  // namespace Vellmoor
