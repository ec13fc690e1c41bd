// What changes the jobs of the land, and what a worker's behaviour earns there.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/tables/wu_xue_table.h"
#include "game/config/game_config_system.h"
#include "game/leader.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "life/behavior_operations.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/work_project_table.h"
#include "work/work_rewards.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;
using namespace WorkRewards;
using Project = RowKey<WorkProjectTable>;

WorkerProjectSystem& Work() {
    return System<WorkerProjectSystem>();
}
HallvarSystem& Sect() {
    return System<HallvarSystem>();
}

// May give null for an unknown building; the commands below then log a warning and change nothing.
Shared<TerritoryLocationSP> LocationOf(const std::string& building) {
    return System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(building);
}

void AddProject(ScriptCall& call, Project project, RowKey<BuildEntity> building, int32_t level,
                int32_t duration, int32_t position) {
    auto location = LocationOf(building);
    // A project needs a location to stand at, so an unknown building ends the command before
    // anything is added or told.
    if (!location) return GameDebug::LogWarning("差事添加失败：不存在目标建筑：" + building);
    Work().AddWorkProject(project, *location, level, duration, position);
    // The row serves only for the name in the message. The project has been added by this point,
    // whether or not there is something to tell.
    if (auto row = WorkProjectTable::GetTable(project)) call.Tell({location->ShowName(), row->name});
}

// Everywhere, or only at one building.
template <class RemoveAll, class RemoveAt>
void RemoveProjects(const std::optional<RowKey<BuildEntity>>& building, RemoveAll removeAll,
                    RemoveAt removeAt) {
    // A missing argument and an empty one both mean everywhere.
    if (!building || building->empty()) return removeAll();
    auto location = LocationOf(*building);
    // A key that matches no building must not fall back to removing everywhere, so it ends here
    // with a warning and every project stays.
    if (!location) return GameDebug::LogWarning("差事移除失败：不存在目标建筑：" + *building);
    removeAt(*location);
}

// Somebody at work: who, where, and how well.
struct Worker {
    // A reference to the member's own record, not a copy: what a command changes through it lasts.
    // The worker must not outlive that record, and the commands here keep it as a local.
    RoleSP& role;
    // Not null once the worker exists, because ProjectOf fails the line otherwise. The commands
    // rely on this and do not test it again.
    Shared<WorkProjectSP> project;
    Row<WorkProjectTable> row;
    // Worked out once, when the worker is made. Changes to the project later in the same command
    // do not alter it.
    int32_t workLevel;

    // Finds the role first and hands it to the private constructor, so every command that starts
    // with a worker has its role and project checked before it earns anything.
    explicit Worker(const ScriptCall& call) : Worker(RoleOf(call)) {}

    int32_t SkillLevel() const {
        // A project that asks for no skill and a worker who lacks the skill both count as level 0.
        if (row->skillConfig.empty()) return 0;
        auto skill = GetSkillMatchSkillKey(role, row->skillConfig);
        // The namespace must be written out: inside this struct the plain name would find the
        // member function, which takes no argument.
        return skill ? XiaKeExtension::SkillLevel(*skill) : 0;
    }
    float Attribute(std::string_view name) const { return GetXiaKeBaseAttributeNumber(role, name); }
    // Whatever his duty yields is to his credit, large or small.
    void Report(const std::string& label, int32_t amount) const {
        // Outside the working state the earnings themselves still stand, since the commands grant
        // them separately. Only the report and the contribution are left out.
        if (role.BehaviorStateValue != XiaKeBehaviorState::Working) return;
        Work().AddWorkReport(role.Key, label, amount);
        // One point for each report, whatever the amount. A command that reports several things
        // adds several points.
        role.ContributionValue += 1;
    }

  private:
    // Members are set up in the order in which they are declared, not in the order of this list.
    // The row and the level both read the project, so it must stay declared before them.
    explicit Worker(RoleSP& role)
        : role(role),
          project(ProjectOf(role)),
          row(WorkProjectTable::GetTable(project->Key)),
          workLevel(Work().GetWorkerProjectFinalLv(*project)) {}

    static RoleSP& RoleOf(const ScriptCall& call) {
        auto role = call.MainRole();
        // The role is dereferenced right after this, so the line has to fail here if there is
        // none.
        if (!role) FailLine("差事行为-角色为空");
        return *role;
    }
    static Shared<WorkProjectSP> ProjectOf(const RoleSP& role) {
        auto project = Work().GetWorkProjectSPMatchWorker(role.Key);
        // A role without a project cannot run any of the work behaviours; the message carries its
        // key so that it can be found.
        if (!project) FailLine("差事行为-差事为空：" + role.Key);
        return project;
    }
};

void EarnMoney(ScriptCall& call, float adjust, BaseAttributeName attribute) {
    Worker worker(call);
    // One amount goes to the sect's money, the income book, the worker's report and the script
    // message, so all four agree.
    int32_t money =
        ComputeBehaviorWorkMoney(worker.workLevel, worker.SkillLevel(), worker.Attribute(attribute), adjust);
    Sect().ChangeHallvarMoney(Sign::Plus, money);
    AddHallvarInCome(HallvarBook::WORK_IN_COME, money, true);
    worker.Report("银两", money);
    call.Tell({money});
}

void EarnFame(ScriptCall& call, float adjust, BaseAttributeName attribute) {
    Worker worker(call);
    // The sect's fame level enters the sum and is read before the fame changes, so the gain
    // depends on the level held before this work.
    int32_t fame = ComputeBehaviorWorkShengWang(worker.workLevel, worker.SkillLevel(),
                                                worker.Attribute(attribute), Sect().GetShengWangLv(), adjust);
    Sect().ChangeShengWang(fame, false, false);
    AddFame(HallvarBook::WORK_FAME, fame);
    worker.Report("声望", fame);
    call.Tell({fame});
}

// Shared by ordinary practice and by lessons, so that a teacher earns by the same rule as a worker
// who practises alone.
int32_t ExpOf(const Worker& worker, float adjust, const BaseAttributeName& attribute) {
    return ComputeBehaviorWorkAttrExp(worker.workLevel, worker.SkillLevel(), worker.Attribute(attribute),
                                      Sect().GetShengWangLv(), adjust);
}

// Whoever learns quickly hears of all that it was.
int32_t LearnAtWork(const Worker& worker, const BaseAttributeName& attribute, int32_t exp) {
    // The call returns what was really gained, which can differ from the amount passed in. It is
    // rounded to the nearest whole number with halves away from zero, so 12.5 is reported as 13.
    auto learnt = static_cast<int32_t>(std::lround(ChangeXiaKeBaseAttributeExp(worker.role, attribute, exp)));
    worker.Report(attribute + "经验", learnt);
    return learnt;
}

void EarnAttributeExp(ScriptCall& call, float adjust, BaseAttributeName attribute) {
    Worker worker(call);
    // The learning happens while the message is put together. Taking the message out would take
    // the experience away too.
    call.Tell({attribute, LearnAtWork(worker, attribute, ExpOf(worker, adjust, attribute))});
}

// Whoever teaches learns most, and all who are at home learn with him.
void GiveLesson(ScriptCall& call, float adjust, BaseAttributeName attribute) {
    constexpr int32_t partOfPupils = 3;
    Worker teacher(call);
    // Whole-number division drops the remainder: with 20 for the teacher each pupil gets 6, and
    // with 2 they get nothing.
    int32_t exp = ExpOf(teacher, adjust, attribute), forPupils = exp / partOfPupils;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        // The leader gets nothing from a lesson. The teacher is recognised by the address of his
        // record and left out here, because he receives the full amount below and would otherwise
        // learn twice.
        bool isPupil = member != Leader() && member.Get() != &teacher.role;
        if (isPupil) ChangeXiaKeBaseAttributeExp(*member, attribute, forPupils);
    }
    call.Tell({attribute, LearnAtWork(teacher, attribute, exp), forPupils});
}

// Used for both arts and skills. The caller supplies the level already reached and the need, and
// this adds the work level, the worker's attribute and the sect's fame level.
int32_t Lesson(const Worker& worker, int32_t skillLevel, float need, std::string_view attribute,
               float adjust) {
    return ComputeBehaviorWorkWuXueSkillExp(worker.workLevel, skillLevel, need, worker.Attribute(attribute),
                                            Sect().GetShengWangLv(), adjust);
}

void EarnArtExp(ScriptCall& call, float adjust) {
    Worker worker(call);
    auto key = GetLearningWuXue(worker.role);
    // Somebody with no art in hand earns nothing, and neither a report nor a message follows.
    if (key.empty()) return GameDebug::Log("没有当前学习的武学");
    auto art = WuXueTable::GetTable(key);
    // The field holds the attribute and the need in one text, parted by '#'. The first half names
    // the attribute to read from the worker, the second is turned into a number below.
    auto [attribute, need] = CutAt(art->practiceAttribute, '#');
    // Arts pass 0 as the skill level, so only their need and the attribute tell one art from
    // another here.
    int32_t exp = Lesson(worker, 0, static_cast<float>(ReadReal(need)), attribute, adjust);
    ChangeLearningWuXueExp(worker.role, exp);
    worker.Report(art->showName + "经验", exp);
    call.Tell({art->showName, exp});
}

// What the next level of a skill needs of the attribute that belongs to it.
float NeedOfLevel(int32_t skillLevel) {
    constexpr int32_t highest = 5;
    constexpr float needAtTheTop = 3;
    // Must come before the table is read. Levels 0 to 4 are used as an index; from 5 on the fixed
    // need applies and the table is not touched.
    if (skillLevel >= highest) return needAtTheTop;
    return GameConfigSystem::Instance().GameConfig().TraitSkillLevelRequirement[skillLevel].y;
}

void EarnSkillExp(ScriptCall& call, float adjust) {
    Worker worker(call);
    const auto& skill = worker.row->skillConfig;
    // Somebody new to the skill begins to learn it here, before any experience is worked out.
    if (!GetSkillMatchSkillKey(worker.role, skill)) AddLearningSkill(worker.role, skill);
    // Looked up again because the line above may just have added the skill. It can still be null,
    // and each use below allows for that.
    auto known = GetSkillMatchSkillKey(worker.role, skill);
    int32_t level = known ? std::min(SkillLevel(*known), 5) : 0;
    // A pupil cannot pass his teacher. At level 3 with a teacher of level 3 he is taken off the
    // project and earns nothing; with a teacher of level 4 he goes on learning.
    if (level >= worker.project->SkillTeacherLv) {
        GameDebug::Log("差事经验无效，已到达老师最大等级：" + std::to_string(level) + "—>" +
                       std::to_string(worker.project->SkillTeacherLv));
        return Work().RemoveWorkerToWorkProject(worker.role.Key);
    }
    // If the skill is still unknown, the trait of its first level stands in: the skill's key with
    // "L1" added.
    auto trait = RoleTrait::GetTrait(known ? known->Key.Get() : Text(skill + "L1"));
    // Without a trait there is no attribute to ask for, so a fixed one is used, and the key of the
    // skill serves as its name.
    auto attribute = trait ? trait->SkillRequirementAttr() : "智慧";
    std::string name = trait ? trait->name : skill;
    // The need follows the level already reached, and is 3 if the skill is not known.
    int32_t exp = Lesson(worker, level, known ? NeedOfLevel(level) : 3, attribute, adjust);
    ChangeSkillExp(worker.role, skill, exp);
    worker.Report(name + "经验", exp);
    call.Tell({name, exp});
}

// The set names what may be gathered, each a set of materials with its level: "药圃·好年景#3".
void GatherMaterials(ScriptCall& call, Written<"{ElementSets of ElementSets}(@{int})?"> set, float adjust,
                     BaseAttributeName attribute) {
    Worker worker(call);
    auto drawn = RandomElementSets::CreateRandomElementSetsForElementSets(set).GetRandomElement();
    // A draw can come back empty. The line fails then, since the key of the drawn element is read
    // next.
    if (!drawn) FailLine("集合已抽空：" + set);
    // For "药圃·好年景#3" the materials are "药圃·好年景" and the level is 3. The level goes into the size
    // of the gain, the name decides what is gathered.
    auto [materials, level] = CutAt(drawn->key, '#');
    float gain = ComputeBehaviorWorkGainMaterials(worker.workLevel, worker.SkillLevel(),
                                                  worker.Attribute(attribute), adjust, ReadInt(level));
    // Each kind of material is reported on its own, so a working member who brings back two kinds
    // gets two contribution points.
    for (const auto& [label, count] : BehaviorWorkGainMaterials(materials, gain)) worker.Report(label, count);
}

}  // namespace

std::vector<Command> WorkCommands() {
    using Building = std::optional<RowKey<BuildEntity>>;
    return {
        Command("AddWorkProject", AddProject),
        Command("RemoveWorkProject",
                [](Project project, Building building) {
                    // The two ways of removing are passed as lambdas that capture by reference.
                    // This holds because RemoveProjects runs one of them before it returns and
                    // keeps neither.
                    RemoveProjects(
                        building, [&] { Work().RemoveWorkProject(project); },
                        [&](auto& location) { Work().RemoveWorkProject(project, location); });
                }),
        Command("RemoveWorkProjectMatchSeries",
                [](std::string series, Building building) {
                    // Follows the same rule about the building as a single project: left out or
                    // empty means everywhere, unknown means nothing is removed.
                    RemoveProjects(
                        building, [&] { Work().RemoveWorkProjectMatchSeries(series); },
                        [&](auto& location) { Work().RemoveWorkProjectMatchSeries(series, location); });
                }),
        Command("BehaviorWorkMoney", EarnMoney),
        Command("BehaviorWorkShengWang", EarnFame),
        Command("BehaviorWorkAttrExp", EarnAttributeExp),
        Command("BehaviorWorkLesson", GiveLesson),
        Command("BehaviorWorkWuXueExp", EarnArtExp),
        Command("BehaviorWorkSkillExp", EarnSkillExp),
        Command("BehaviorWorkGainMaterials", GatherMaterials),
    };
}

}  // namespace Vellmoor
