/*
 * Shows a running fight and drives it. Build lays the painted ground, plants what stands on it,
 * makes a view for each unit and then makes the scene the field's watcher. After Begin, each fixed
 * step moves the field on; the field answers through the On... calls, which find the view in
 * units_ and start moves, effects, sounds and tallies. Each frame only reads the field to place
 * the camera, the people, the marks and the arrows. Places in the fight are flat pairs, whose
 * second number becomes z in the scene.
 */
#include "ui/screens/battle/battle_scene.h"

#include <algorithm>
#include <cmath>

#include "articles/article_facts.h"
#include "base/errors.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/random.h"
#include "battle/field/battle_field.h"
#include "battle/skills/enemy_battle_skill_excute.h"
#include "engine/loop/clock.h"
#include "engine/painters/painted_memory.h"
#include "engine/platform/log.h"
#include "engine/stage/figure.h"
#include "engine/stage/touch_area.h"
#include "engine/widgets/canvas.h"
#include "resource/paths/picture_paths.h"
#include "ui/screens/battle/battle_colors.h"
#include "ui/screens/battle/battle_ui.h"
#include "ui/screens/story/story_sounds.h"
#include "world/in_season.h"

namespace Vellmoor {

using namespace engine;

namespace {

// Degrees by which the camera looks down. The three numbers belong together: 90 times the sine of
// 40 degrees is about 57.9, so whoever changes the lean must change rise and the paintings with
// it.
constexpr float lean = 40;
constexpr float pixels = 90;   // of a painting, for each unit across
constexpr float rise = 57.9f;  // and for each unit into it, as the camera leans
// At 90 pixels for each unit a painting is 16 units wide. From the middle of the ground it reaches
// 1140 / 57.9, about 19.7 units, towards the viewer and about 17.6 away from him.
constexpr Vector2 painting{1440, 2160},
    origin{720, 1140};  // where the middle of the ground lies on it, from below

// How far the land reaches to that side, so far into it.
float LandEnds(const GroundRule& rule, float into, float side) {
    constexpr float within = 0.1f;
    // The depth is kept a little inside the nearest and farthest corners, so that a row beyond the
    // land still takes the width at its end instead of crossing no edge at all. The land has to be
    // at least 0.2 deep for these bounds.
    auto [near, far] = std::ranges::minmax(rule.corners, {}, [](const auto& corner) { return corner.at.y; });
    into = std::clamp(into, near.at.y + within, far.at.y - within);
    float farthest = 0;
    for (size_t i = 0; i < rule.corners.size(); ++i) {
        Vector2 from = rule.corners[i].at, to = rule.corners[(i + 1) % rule.corners.size()].at;
        // An edge counts when its ends lie on different sides of the row. One that runs level with
        // the row is skipped here, which also keeps the division below from dividing by zero.
        if ((from.y > into) == (to.y > into)) continue;
        float x = Between(from.x, to.x, (into - from.y) / (to.y - from.y));
        // Side is -1 or 1 and turns x into a distance: a crossing at x = -5 counts as 5 for the
        // left. Where several edges cross, the outermost wins, and the answer is never below 0.
        farthest = std::max(farthest, x * side);
    }
    return farthest;
}

// A ground may borrow the painting of another by naming it in like; otherwise its own name is that
// of the picture.
const Text& EarthOf(const GroundRule& rule) {
    return rule.like.empty() ? rule.name : rule.like;
}

// Two who fight are seen from nearer by than forty, and so are all in a tall window, which shows more land
// above and below them than they need. Nobody sees what lies beside the painting, however wide the window is.
float PixelsPerUnit(size_t people) {
    // Units across the screen: 8 for two people, 10 for eleven, 12 for twenty or more.
    constexpr float nearest = 8, farthest = 12, few = 2, many = 20;
    float crowd = std::clamp((static_cast<float>(people) - few) / (many - few), 0.f, 1.f);
    // A window of 1080 by 1920 has the usual shape and gets a factor of 1; one of 1080 by 2400
    // gets 1.25 and is drawn that much larger.
    constexpr float usual = 16 / 9.f, most = 1.25f;
    const auto& fit = ScreenFit::Now();
    float tall = std::clamp(fit.view.height / fit.view.width / usual, 1.f, most);
    // The second value is the least scale at which the 16 units of the painting still fill the
    // whole width, so it wins in very wide windows.
    return std::max(fit.view.width * tall / Between(nearest, farthest, crowd),
                    fit.Whole().width / (painting.x / pixels));
}

std::string Painted(std::string_view name, std::string_view kind) {
    return InSeason("Assets/art/fields/" + std::string(name) + std::string(kind));
}

}  // namespace

// The order matters. The people come after the ground, the watcher is set once each of them has a
// view, and the camera comes last because its scale depends on how many there are. A missing
// painting throws out of here, and the caller has to clear up.
BattleScene& BattleScene::Build(std::shared_ptr<BattleField> field, std::string_view ground, BattleUI& ui) {
    auto node = Node::Create("BattleScene");
    auto& scene = node->Add<BattleScene>();
    scene.field_ = std::move(field);
    scene.ui_ = &ui;
    scene.rig_ = Node::Create("rig", node);
    scene.camera_ = &Node::Create("camera", scene.rig_)->Add<engine::Camera>();
    // The lean is given to the camera and the place to the rig above it, so following somebody
    // never touches the camera's own node.
    scene.camera_->GetNode().SetLocalRotation(Rotation::FromAngles({lean, 0, 0}));
    const auto& rule = TheBattleRules().GroundNamed(ground);
    scene.LayGround(rule);
    scene.PutThings(rule);
    scene.effects_.emplace(node);
    scene.aim_.emplace(node, azurite);
    scene.warning_.emplace(node, cinnabar);
    scene.ourBlow_.emplace(node, azurite);
    scene.theirBlow_.emplace(node, cinnabar);
    scene.drops_ = &Node::Create("drops", node)->Add<DropSpriteMgr>();
    for (auto* unit : scene.field_->GetBattleUnits()) {
        // The watcher's calls look people up with at(), which throws for a stranger. So whoever
        // the field speaks of later must already be among its units now.
        auto& view = BattleUnitView::Show(node, *unit);
        scene.units_[unit] = &view;
        ui.AddUnit(&view.GetNode(), *unit);
    }
    scene.LetWhoeverIsTouchedLead();
    scene.field_->SetWatcher(&scene);
    // A share of 1 goes the whole way at once, so that the first picture doesn't glide in from the
    // middle of the ground.
    scene.PlaceCamera(1);
    return scene;
}

BattleScene::~BattleScene() {
    // The field is shared and may outlive the scene, and it must not go on calling a watcher that
    // is gone.
    if (field_) field_->SetWatcher(nullptr);
}

// As if his face on the page below had been touched.
void BattleScene::LetWhoeverIsTouchedLead() {
    // Width and height of what can be touched. Its middle is raised by half the height, 1.25, so
    // that it begins at the figure's own place and reaches upwards.
    constexpr Vector2 body{1.2f, 2.5f};
    for (auto* hero : field_->MainBattleUnitGroup(BattleSide::Ours)) {
        auto& touch = units_.at(hero)->GetNode().Add<TouchArea>();
        touch.SetSize(body);
        touch.SetMiddle({0, body.y / 2});
        touch.SetFacesCamera(true);
        touch.clicked.Add(this, [this, hero](PointerEvent&) { field_->ChangeMainBattleUnit(*hero); });
    }
}

// --- The ground ---

void BattleScene::LayGround(const GroundRule& rule) {
    const auto& earth = EarthOf(rule);
    auto picture = LoadSprite(Painted(earth, ".jpg"));
    // Without its ground there is no scene to show, so this throws, while a missing drawing in
    // PutThing merely leaves a gap.
    if (!picture) throw Error("nobody has painted the field " + std::string(earth));
    auto node = Node::Create("ground", &GetNode());
    // This replaces the usual pixels for a unit by the painting's 90, so that 1440 pixels become
    // 16 units, whatever spriteUnits is.
    float scale = SpriteView::spriteUnits / pixels;
    node->SetLocalScale({scale, scale, 1});
    auto& view = node->Add<SpriteView>();
    // The sprite hangs by origin, so the painted middle of the ground falls on the scene's zero,
    // where the rules measure from.
    view.SetSprite(SpriteOf(picture->GetPicture(), origin));
    view.SetFacesCamera(true);
    view.SetOrder(battleLayer::field);
}

// What the rules put in the way stands there; the rest grows beyond the edges, the same each time.
void BattleScene::PutThings(const GroundRule& rule) {
    // The radius serves as the size of the drawing, and it is set 0.3 nearer to the viewer than
    // the middle of the obstacle.
    for (const auto& obstacle : rule.obstacles)
        PutThing(rule.blocks, {obstacle.at.x, 0, obstacle.at.y - 0.3f}, obstacle.radius, false);
    if (rule.stands.empty()) return;
    Random random;
    // The seed comes from the name of the ground, so the same ground gets the same growth. Each
    // draw below depends on those before it: one more or one fewer rearranges everything after it.
    random.Seed(std::hash<std::string_view>()(rule.name));
    bool isMarsh = EarthOf(rule) == "Marsh";  // one can walk through reeds
    if (isMarsh) PutThing("boat", {2.4f, 0, 13.8f}, 1, false);
    // From -17 in steps of 1.7 this makes 18 rows, the last at about 11.9, with one thing on each
    // side.
    constexpr float nearest = -17, farthest = 12.5f, pace = 1.7f;
    for (float z = nearest; z < farthest; z += pace) {
        for (float side : {-1.f, 1.f}) {
            // Where the land ends at 6, things stand between 6.7 and 7.6 from the middle, or in a
            // marsh between 4.8 and 5.7. Narrow land counts as 4.6, so that nothing crowds the
            // middle.
            float edge = std::max(4.6f, LandEnds(rule, z, side)) + (isMarsh ? -1.2f : 0.7f);
            // Along stays below half of the pace: two neighbouring rows come as near as 0.3 but
            // never change their order.
            float far = edge + static_cast<float>(random.Real(0, 0.9)),
                  along = static_cast<float>(random.Real(-0.7, 0.7));
            const auto& kind = random.Element(rule.stands);
            // Writing would read backwards in a mirror. The chance is drawn before this is asked,
            // so a thing with letters uses up as many draws as another.
            bool hasLetters = kind == "jars" || kind == "flag";
            PutThing(kind, {side * far, 0, z + along}, static_cast<float>(random.Real(0.8, 1.1)),
                     random.Chance(0.5) && !hasLetters);
        }
    }
}

void BattleScene::PutThing(std::string_view name, Vector3 place, float size, bool mirrored) {
    // The drawing hangs by the middle of its width and this far above its lower edge, so that its
    // foot and not the edge of the picture stands on the place.
    constexpr float foot = 14;  // of each drawing, above its lower edge
    auto picture = LoadSprite(Painted(name, ".png"));
    if (!picture) return;
    auto node = Node::Create(name, &GetNode());
    node->SetLocalPosition(place);
    node->SetLocalScale({size, size, 1});
    auto& view = node->Add<SpriteView>();
    view.SetSprite(SpriteOf(picture->GetPicture(), {picture->Size().x / 2, foot}));
    view.SetFacesCamera(true);
    view.SetMirrored(mirrored);
}

// --- Its course ---

// The painter keeps what was seen once.
Routine BattleScene::Rehearse() {
    constexpr int frames = 85;  // all that a common fighter does, from each side
    for (int i = 0; i < frames; ++i) {
        // Everybody shows the same step in one frame, which spreads the painting over 85 frames
        // instead of holding up a single one.
        for (const auto& [unit, view] : units_) view->Body().ShowAhead(i);
        co_await NextFrame();
    }
    // They were left in the last drawing of the rehearsal and have to stand at rest before the
    // doors open.
    for (const auto& [unit, view] : units_) view->ShowMove(BattleMove::Idle, 0);
    // Paintings may still be under way. After a second and a half the fight goes on without the
    // rest, so a slow one can't keep the doors shut.
    constexpr double longestWait = 1.5;
    double until = TheClock().Seconds() + longestWait;
    while (PaintingsUnderWay() > 0 && TheClock().Seconds() < until) co_await NextFrame();
}

// Until this is called the scene is drawn but the field stands still, because OnFixedStep waits
// for hasBegun_.
void BattleScene::Begin() {
    hasBegun_ = true;
    field_->LetPlayerLead();
    field_->BattleStart();
}

bool BattleScene::IsOver() const {
    return field_->IsOver();
}

std::string BattleScene::WhatWeDid() const {
    // The cast drops the fraction: 3.9 is told as 3. The rest was gathered in done_ by the On...
    // calls.
    return done_.Told(static_cast<int>(field_->RageOf(BattleSide::Ours).NuQi()));
}

void BattleScene::OnFixedStep() {
    if (hasBegun_ && !field_->IsOver()) field_->Step();
}

void BattleScene::OnFrame() {
    constexpr float speed = 2;
    // At sixty frames a second the camera goes a thirtieth of the way that is left in each. A
    // frame of half a second or longer goes all of it, and never past it.
    PlaceCamera(std::min(1.f, TheClock().FrameTime() * speed));
    auto& ours = field_->Excute(BattleSide::Ours);
    aim_->ShowAim(ours);
    // The other side may be led by another kind of executor; then the cast gives null and no
    // warning is drawn.
    auto* theirs = dynamic_cast<EnemyBattleSkillExcute*>(&field_->Excute(BattleSide::Enemies));
    if (theirs != nullptr) warning_->ShowWarning(*theirs);
    const auto& chosen = ours.Indicator().Targets();
    for (const auto& [unit, view] : units_) view->SetChosen(std::ranges::count(chosen, unit) > 0);
    PlacePeople();
    ShowArrows();
}

void BattleScene::PlacePeople() {
    std::vector<BattleUnitView*> standing;
    for (auto* unit : field_->GetBattleUnits()) {
        // The dead are left out, so the living needn't make room for those who lie there.
        if (!unit->IsDead()) standing.push_back(&*units_.at(unit));
    }
    // Both lists run in the same order, and the index is all that ties them together. Jostled_ is
    // kept between frames to use its memory again. What comes back is a shift of the view; the
    // place in the fight is only read.
    jostled_.resize(standing.size());
    for (size_t i = 0; i < standing.size(); ++i)
        jostled_[i] = {standing[i]->Unit().Place(), standing[i]->Aside()};
    MakeElbowRoom(jostled_, TheClock().FrameTime());
    for (size_t i = 0; i < standing.size(); ++i) standing[i]->SetAside(jostled_[i].aside);
}

// Whoever matters most stays well within sight, and with him as many of those who decide the fight as there
// is room for.
Vector2 BattleScene::WhereToLook() const {
    constexpr float farthest = 3.4f, body = 1.3f, words = 1.8f;  // that rise from them
    // The box starts as a single point, so with nobody else to count the camera looks at the place
    // itself, raised for the words.
    auto place = field_->GetMaxAttentionPosition(), low = place, high = place;
    const auto* leader = field_->GetMainBattleUnit(BattleSide::Ours);
    const auto* target = leader != nullptr ? leader->LivingTarget() : nullptr;
    for (const auto* unit : field_->GetBattleUnits()) {
        // The living heroes of both sides count, and the leader's target even if he is none.
        // Common soldiers don't pull at the camera.
        if (unit->IsDead() || (!unit->IsHero() && unit != target)) continue;
        auto stands = unit->Place();
        low = {std::min(low.x, stands.x), std::min(low.y, stands.y)};
        high = {std::max(high.x, stands.x), std::max(high.y, stands.y)};
    }
    auto away = (low + high) * 0.5f - place;
    // With 8 units across the view, 4 - 1.3 leaves 2.7 to either side, so whoever matters most
    // stays a body's width inside the edge. Below 0 the bounds of the clamp would change places.
    float aside = std::max(0.f, camera_->View().width / 2 / PixelsPerUnit(units_.size()) - body);
    return place +
           Vector2{std::clamp(away.x, -aside, aside), std::clamp(away.y + words, -farthest, farthest)};
}

// Never beyond the painting.
void BattleScene::PlaceCamera(float share) {
    const auto& view = camera_->View();
    const auto& fit = ScreenFit::Now();
    float unit = PixelsPerUnit(units_.size());
    // The size is half the height of the view in units: 1920 pixels at 120 for each unit give 8.
    camera_->SetSize(view.height / 2 / unit);
    seen_ = seen_ + (WhereToLook() - seen_) * share;

    // In the painting's own pixels. What lies below the pages of the screen needn't be painted, where they
    // reach from one side to the other; in a wide window the lower one lies in the corner.
    float scale = pixels / unit, half = view.height / 2 * scale;
    // Scale turns pixels of the screen into pixels of the painting. At 135 for each unit it is 90
    // / 135, so a view 1920 high covers 1280 of the painting, and half is 640.
    float above = 244 * fit.scale * scale, below = fit.isWide ? 0 : 392 * fit.scale * scale;
    float hidden = fit.isWide ? 0.f : 1.f;
    // A window 1080 wide at that scale covers 720 of the 1440 pixels, which leaves 4 units to go
    // to either side.
    float aside = std::max(0.f, painting.x - fit.Whole().width * scale) / 2 / pixels;
    // How near and how deep the middle of the view may lie before it shows what isn't painted.
    // With half at 640 and nothing hidden that is from about -8.6 to 6.6; pages that hide an edge
    // let it go farther.
    float lowest = (half - hidden * below - origin.y) / rise,
          highest = (painting.y - origin.y - half + hidden * above) / rise;
    // The pages cover unequal parts of the screen, so the middle moves by half the difference and
    // what is looked at lies between them. A thicker lower page moves it nearer, and people appear
    // higher up.
    float middle = seen_.y - (below - above) / 2 / rise;
    // Where the view is taller than the painting the two bounds cross, and clamp may not be given
    // such bounds; the middle between them is taken instead.
    Vector3 place{std::clamp(seen_.x, -aside, aside), 0,
                  lowest < highest ? std::clamp(middle, lowest, highest) : (lowest + highest) / 2};
    // The rig stands back along the line of sight, so that the place lies in the middle of the
    // picture. How much is seen comes from SetSize above.
    constexpr float away = 60;
    rig_->SetLocalPosition(place - camera_->GetNode().Forward() * away);
}

void BattleScene::ShowArrows() {
    constexpr float height = 0.9f, arc = 3;
    const auto& flying = field_->Launcher().Flying();
    // Views are added when more arrows fly than ever before and are not removed; those left over
    // are hidden below and used again.
    while (arrows_.size() < flying.size()) {
        auto& view = Node::Create("arrow", &GetNode())->Add<SpriteView>();
        view.SetSprite("Assets/art/fields/arrow.png");
        view.SetFacesCamera(true);
        arrows_.emplace_back(&view);
    }
    for (size_t i = 0; i < arrows_.size(); ++i) {
        arrows_[i]->GetNode().SetActive(i < flying.size());
        if (i >= flying.size()) continue;
        const auto& arrow = flying[i];
        auto place = arrow.Place(), way = arrow.to - arrow.from;
        // The curve is 0 at both ends and highest half way: 4 * 3 * 0.5 * 0.5 is 3, and at a
        // quarter of the way it is 2.25.
        float part = arrow.Part(), lift = arrow.isCurved ? 4 * arc * part * (1 - part) : 0;
        arrows_[i]->GetNode().SetLocalPosition({place.x, height + lift, place.y});
        // How steeply it climbs there, for each unit of the way: over 6 units it starts with 12 /
        // 6 = 2, is level half way and comes down with -2. The least length of 1 keeps a very
        // short shot from dividing by almost nothing.
        float falls = arrow.isCurved ? arc * 4 * (1 - 2 * part) / std::max(1.f, way.Length()) : 0;
        // The arrow must point the way it seems to fly on the screen, so depth is shortened as the
        // leaning camera shortens it, by about 0.64, and the climb is added upwards.
        auto seen = Vector2{way.x, way.y * rise / pixels + falls * way.Length() * 0.7f};
        // From radians to degrees.
        arrows_[i]->SetTurn(std::atan2(seen.y, seen.x) * 57.2958f);
    }
}

// --- What is told ---

// Forty people make more noise than anybody wants to hear.
void BattleScene::PlayNowAndThen(StorySound sound) {
    // Arrows, blows and steel share this one pause, so the first of them wins and the others are
    // dropped, not played later. That makes about six in a second at most.
    constexpr double pause = 0.16;
    double now = TheClock().Seconds();
    if (now - lastSound_ < pause) return;
    lastSound_ = now;
    PlaySound(sound);
}

void BattleScene::OnMove(const BattleUnit& who, BattleMove move, float seconds) {
    auto& view = *units_.at(&who);
    view.ShowMove(move, seconds);
    if (move == BattleMove::Attack && who.Profession() == BattleProfession::Shooter)
        PlayNowAndThen(StorySound::Arrow);
    bool strikes = move == BattleMove::Attack || move == BattleMove::HuanZhan;
    // He may have nobody left to strike; then the stroke reaches 2 units instead of the distance
    // between them.
    const auto* target = who.LivingTarget();
    if (strikes && who.Profession() != BattleProfession::Shooter)
        effects_->LeaveStroke(view.Body(), target != nullptr ? who.Distance(*target) : 2);
}

void BattleScene::OnFeedback(const BattleUnit& who, std::string_view text, float scale) {
    // The text is either a code or a number that begins with a minus, and a scale above 1 marks
    // the blow of a technique.
    bool isInterruption = text == "DA_DUAN", gathers = who.States().GetBuff(gatheringState) != nullptr;
    if (isInterruption && !gathers) return;  // there was nothing to break off: he only staggers
    ui_->OverheadOf(who).AddFeedbackText(text, scale);
    if (text.starts_with("-")) PlayNowAndThen(StorySound::Blow);
    if (text == "GE_DANG") PlayNowAndThen(StorySound::Steel);
    // This stands after the return above, so that only what was really broken off is counted.
    if (isInterruption && who.Side() == BattleSide::Enemies) done_.Prevented();
    if (text == "XUAN_YUN") effects_->CreateEffect("眩晕", 1, &units_.at(&who)->GetNode());
    auto& view = *units_.at(&who);
    bool byTechnique = scale > 1, isTheirs = who.Side() == BattleSide::Enemies;
    if (text == "SHAN_BI" && byTechnique) {
        view.ShowDodge();
        if (isTheirs) done_.Dodged();
    }
    if (!text.starts_with("-")) return;
    view.ShowHurt(byTechnique);
    // A text of -120 is read as a number and counted as 120. Only blows of techniques upon the
    // enemies go into the tally.
    if (byTechnique && isTheirs) done_.Hurt(-FromText<int>(text));
}

void BattleScene::OnDead(const BattleUnit& who) {
    units_.at(&who)->ShowDead();
    PlaySound(StorySound::Fall);
}

void BattleScene::OnDrop(ArticleInstanceSP& article, Vector2 place) {
    drops_->AddDropItem(
        LoadSprite(Format(VellmoorPathSetting::ArticleIconPath, {ArticleFacts::Icon(article)})),
        {place.x, 0, place.y});
}

void BattleScene::OnEffect(std::string_view name, float seconds, const BattleUnit* who, Vector3 place) {
    auto root = who != nullptr ? Handle<Node>(&units_.at(who)->GetNode()) : Handle<Node>();
    effects_->CreateEffect(name, seconds, root, place);
}

void BattleScene::OnSkillEffect(const BattleUnit& who, std::string_view name, float seconds, Vector2 place) {
    const auto* skill = field_->Excute(who.Side()).CurrentSkill();
    // By the time the effect is told of, the side may have no technique under way, and then
    // nothing says how far it should reach.
    if (skill == nullptr) return;
    bool isPut = skill->UseRange == SkillUseRange::Circle;
    // One that is put down as a circle takes its own range even if it has an indicator. A range
    // below 1 is laid as 1, so that something can be seen.
    bool isAimed = skill->Indicator && !isPut;
    effects_->LayEffect(name, seconds, place, who.Facing(),
                        isAimed ? skill->Indicator->OuterRadius : std::max(1.f, skill->UseRangeValue));
}

void BattleScene::OnSkillRun(const BattleUnit& who, const BattleSkillModel& skill, Vector2 hitPos) {
    // Each side has marks of its own, so the blow of one doesn't wipe out that of the other.
    auto& blow = who.Side() == BattleSide::Ours ? ourBlow_ : theirBlow_;
    blow->Flash(skill, who.Place(), hitPos);
    PlaySound(skill.SkillType == WuXueAoYiType::Action ? StorySound::Steel : StorySound::Bell);
}

void BattleScene::OnStates(const BattleUnit& who) {
    units_.at(&who)->ShowStates(*effects_);
}

void BattleScene::OnSkillAction(const BattleUnit& who, std::string_view clip, float seconds) {
    Guarded("showing " + std::string(clip), [&] { units_.at(&who)->ShowSkillAction(clip, seconds); });
}

void BattleScene::OnSkillName(const BattleUnit& who, std::string_view art, std::string_view skill) {
    // The enemies' techniques are neither announced by the banner nor counted.
    if (who.Side() == BattleSide::Ours) {
        ui_->ShowSkillName(art, skill);
        done_.Used(skill);
    }
}

void BattleScene::OnSkillReady(const BattleUnit& who, std::string_view skill) {
    ui_->OverheadOf(who).AddAoYiPopUp(skill);
}

void BattleScene::OnShake(float seconds, int strength) {
    // The camera itself is shaken and not its rig, which PlaceCamera sets anew in each frame.
    BattleEffectMgr::ShakeCamera(camera_->GetNode(), seconds, strength);
}

}  // namespace Vellmoor
