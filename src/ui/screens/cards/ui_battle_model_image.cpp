/*
 * Plays a fighter's drawings on an image, frame by frame. SetupSprite() picks the portrait and the
 * weapon, ChangeAnimationType() builds the frames for one move and direction, and PlyAnimation()
 * lets OnFrame() step through them. A new sprite or weapon shows only after the frames are built
 * again, by SetupAnimation() or ChangeAnimationType(). Without a model the frames stay empty and
 * OnFrame() does nothing.
 */
#include "ui/screens/cards/ui_battle_model_image.h"

#include "avatar/fighter_picture.h"
#include "engine/loop/clock.h"
#include "engine/pictures/pictures.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

// What he is drawn doing, and where he looks; to the left he is mirrored.
std::string MovesOf(AnimationTypeTwoD type, const ArmsRule& arms) {
    switch (type) {
        case AnimationTypeTwoD::Idle:
            return "stand";
        case AnimationTypeTwoD::Run:
            return "run";
        case AnimationTypeTwoD::Attack:
            return arms.strikes;
        case AnimationTypeTwoD::Hit:
            return "be";
        case AnimationTypeTwoD::Repulsed:
            return "back";
        case AnimationTypeTwoD::Dead:
            return "dead";
        case AnimationTypeTwoD::AttackIdle:
            return arms.strikes + ":1";
    }
    return "stand";
}

std::string_view ViewOf(DirTwoD dir) {
    // Indexed by the enum's value, so the order must be that of DirTwoD. Left directions share the
    // views of the right ones: LeftDown, the eighth, gives "rd", and IsMirrored() has it flipped.
    constexpr std::array<std::string_view, 8> views{"u", "d", "r", "r", "ru", "rd", "ru", "rd"};
    return views[static_cast<size_t>(dir)];
}

bool IsMirrored(DirTwoD dir) {
    return dir == DirTwoD::Left || dir == DirTwoD::LeftUp || dir == DirTwoD::LeftDown;
}

bool Repeats(AnimationTypeTwoD type) {
    return type == AnimationTypeTwoD::Idle || type == AnimationTypeTwoD::AttackIdle;
}

}  // namespace

void UIBattleModelImage::SetupSprite(std::string_view modelName, BattleWeaponType wType) {
    model_ = modelName;
    if (model_.empty()) return;
    // A name with '#' in it is used as the portrait itself; any other is looked up.
    bool isPortrait = model_.find('#') != model_.npos;
    portrait_ = isPortrait ? model_ : std::string(PeopleLooks::Instance().PortraitOf(model_));
    weapon_ = BattleTools::FeatureOf(wType);
}

void UIBattleModelImage::SetupAnimation() {
    ChangeAnimationType(animationType_, dirType_);
}

void UIBattleModelImage::ChangeAnimationType(AnimationTypeTwoD nType, DirTwoD dir) {
    animationType_ = nType;
    dirType_ = dir;
    currentIndex_ = 0;
    // Cleared before the check, so that a view without a model doesn't go on with old frames.
    frames_.clear();
    if (model_.empty()) return;
    const auto& arms = PeopleLooks::Instance().ArmsOf(Text(weapon_));
    for (const auto& moment : FighterDrawings::Moments(MovesOf(nType, arms))) {
        auto picture = FighterPicture(portrait_, weapon_, moment, ViewOf(dir));
        frames_.push_back(engine::SpriteOf(picture, picture->Size() * 0.5f));
    }
    Show();
}

void UIBattleModelImage::PlyAnimation() {
    isPlaying_ = true;
    times_ = 0;
    currentIndex_ = 0;
    imageRender->GetNode().SetActive(!model_.empty());
}

// One step of an eighth around the circle: Right gives RightUp, and LeftDown, the last, starts
// again at Down. Eight calls lead back to the same side.
DirTwoD UIBattleModelImage::GetDir(DirTwoD dir) {
    using enum DirTwoD;
    constexpr std::array order{Down, RightDown, Right, RightUp, Up, LeftUp, Left, LeftDown};
    auto found = std::ranges::find(order, dir);
    bool isLast = found == order.end() || found + 1 == order.end();
    return isLast ? order.front() : found[1];
}

// A move is shown once from each side; whoever stands goes on standing.
void UIBattleModelImage::OnFrame() {
    if (!isPlaying_ || frames_.empty()) return;
    float interval = Repeats(animationType_) ? 0.8f : 0.18f;
    // Time adds up over the frames until a picture is due; what goes beyond the interval is
    // dropped.
    if ((times_ += engine::TheClock().RealFrameTime()) < interval) return;
    times_ = 0;
    // With four pictures, the indices 1 to 3 are shown here; at 4 the move is over and one of the
    // cases below takes it up.
    if (++currentIndex_ < frames_.size()) return Show();
    // This builds the frames for the next side and starts at the first of them.
    if (!Repeats(animationType_)) return ChangeAnimationType(animationType_, GetDir(dirType_));
    currentIndex_ = 0;
    Show();
}

void UIBattleModelImage::Show() {
    imageRender->SetSprite(frames_[currentIndex_]);
    imageRender->SetMirrored(IsMirrored(dirType_));
}

std::string BattleModelOf(const RoleSP& role) {
    return role.BattleModel.Get().empty() ? role.LiHuiData.Get() : role.BattleModel.Get();
}

}  // namespace Vellmoor
