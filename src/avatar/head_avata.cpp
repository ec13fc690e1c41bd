/*
 * Turns a portrait into pieces and these into one picture, which Draw shows. Each way of binding
 * sets `pieces_`, `position_` and `scale_` and then calls Compose. `data_` is there only for
 * composed portraits; ready-made pictures and close-ups have none, and so neither blink nor make
 * faces. `look_` outlasts a new portrait, whereas `cleared_` is forgotten when new data is bound.
 */
#include "avatar/head_avata.h"

#include "avatar/head_avata_templates.h"
#include "base/errors.h"
#include "log/game_debug.h"

namespace Vellmoor {

using engine::Vector2;

namespace {

constexpr Vector2 smallManShift{5, 4};

}  // namespace

void HeadAvata::Bind(std::string_view content) {
    BindText(content, [](HeadAvataData&) {});
}

void HeadAvata::BindText(std::string_view content, void (*change)(HeadAvataData& data)) {
    if (content.empty()) return;
    if (IsNameOfPicture(content)) return BindPicture(std::string(content));
    // Both the portrait and the plain head in its place go through `change`, so a broken text also
    // appears without clothes where none are wanted.
    auto bind = [&](HeadAvataData data) {
        change(data);
        Bind(std::move(data));
    };
    try {
        // Putting the pieces together happens inside the try as well, so an error there leads to
        // the plain head too.
        bind(HeadAvataData::ParseFromStr(content));
    } catch (const std::exception& error) {
        GameDebug::LogError("立绘数据有误：" + std::string(content) + "，" + error.what());
        bind(PlainHead());
    }
}

void HeadAvata::Bind(HeadAvataData data) {
    pieces_ = PiecesOf(data, look_);
    // Clothes taken off before belong to the earlier binding; the new one shows its own again.
    cleared_.clear();
    binded_ = true;
    data_ = std::move(data);
    MoveFor(data_->templateName);
    Compose();
}

void HeadAvata::BindPicture(const std::string& name) {
    binded_ = true;
    data_.reset();
    pieces_ = PiecesOfPicture(name);
    position_ = loweredHead.position;
    scale_ = loweredHead.scale;
    Compose();
}

void HeadAvata::BindHeadOnly(std::string_view text) {
    BindSmall(text, &TakeOffClothes);
}

void HeadAvata::BindAboveBody(std::string_view text) {
    BindSmall(text, &LeaveWhatIsOnTheHead);
}

void HeadAvata::BindSmall(std::string_view content, void (*change)(HeadAvataData& data)) {
    // Must be set before BindText, since PiecesOf reads the look while binding. It stays set for
    // later bindings of this view.
    look_.isSmall = true;
    BindText(content, change);
    if (!data_) return;
    bool isShifted = data_->templateName == "A";
    // `femaleOffset_` remembers whether the shift is in the position already. Binding A twice in a
    // row adds {5, 4} once, and a B after it takes it off again. Other templates leave it alone.
    if (isShifted == femaleOffset_ || (!isShifted && data_->templateName != "B")) return;
    position_ = isShifted ? position_ + smallManShift : position_ - smallManShift;
    femaleOffset_ = isShifted;
    Compose();
}

void HeadAvata::MoveFor(const Text& templateName) {
    // Only a change between the old templates and the newer ones moves the head. From A to D it is
    // lowered, from D to another newer one it stays, and back at A it returns to {0, 45} at full
    // size.
    bool isOld = templateName == "A" || templateName == "B";
    if (isOld && isOffset_) {
        position_ = {0, 45};
        scale_ = 1;
        isOffset_ = false;
    }
    if (!isOld && IsForceSync && !isOffset_) {
        position_ = loweredHead.position;
        scale_ = loweredHead.scale;
        isOffset_ = true;
    }
}

void HeadAvata::Refresh() {
    if (data_) Bind(*data_);
}

void HeadAvata::ShowCloseUp(std::vector<HeadPiece> pieces, Vector2 middle, float zoom) {
    // Without data, neither a blink nor a new face can put the former portrait in place of the
    // close-up.
    data_.reset();
    pieces_ = std::move(pieces);
    // Brings `middle` to the centre of the frame: {10, 74} at zoom 0.8 needs a shift of {-8,
    // -59.2}.
    position_ = middle * -zoom;
    scale_ = zoom;
    isOffset_ = false;
    Compose();
}

void HeadAvata::Clear() {
    ClearPart("body");
}

void HeadAvata::ClearPart(std::string_view piece) {
    // Other names are passed over; only these two pieces can be taken away.
    if (piece != "body" && piece != "fbody") return;
    std::erase_if(pieces_, [&](const HeadPiece& one) { return one.name == piece; });
    // Remembered because LookAnew builds the pieces afresh from the data, and the next blink would
    // bring the clothes back.
    cleared_.insert(std::string(piece));
    Compose();
}

void HeadAvata::Compose() {
    picture_ = pieces_.empty() ? nullptr : HeadPicture(pieces_, {position_, scale_});
    LooksDifferent();
}

void HeadAvata::SetMirrored(bool mirrored) {
    // Only Draw uses this, so the composed picture stays as it is.
    mirrored_ = mirrored;
    LooksDifferent();
}

void HeadAvata::Draw(const engine::Brush& brush) {
    if (!picture_) return;
    auto size = picture_->Size();
    brush.painter.DrawPicture(picture_, {0, 0, size.x, size.y}, brush.area,
                              {.tint = brush.tint, .mirrored = mirrored_, .scale = brush.scale});
}

const HeadAvataTemplate* HeadAvata::Template() const {
    return data_ ? HeadAvataTemplates::Instance().GetTemplate(data_->templateName) : nullptr;
}

const HeadPiece* HeadAvata::FindPiece(std::string_view name) const {
    auto found = std::find_if(pieces_.begin(), pieces_.end(),
                              [&](const HeadPiece& piece) { return piece.name == name; });
    // Points into `pieces_`, so it holds only until the pieces change.
    return found == pieces_.end() ? nullptr : &*found;
}

bool HeadAvata::CanBlink() const {
    const auto* rules = Template();
    // Without data there is no template either, so past this line `data_` can be read.
    if (!IsActive() || rules == nullptr || rules->winkIndex.empty()) return false;
    return std::ranges::find(rules->banWink, data_->GetPart(HeadPart::eye)) == rules->banWink.end();
}

void HeadAvata::StartWink() {
    // An earlier loop ends first, or two would blink in turn. It may have been stopped with the
    // eyes shut, so they are opened next.
    StopRoutines();
    ShowEyes(false);
    if (CanBlink()) Start(BlinkNowAndThen(), true);
}

void HeadAvata::Blink() {
    if (CanBlink()) Start(BlinkOnce(), true);
}

engine::Routine HeadAvata::BlinkNowAndThen() {
    while (true) {
        co_await engine::Seconds(3);
        co_await BlinkOnce();
    }
}

engine::Routine HeadAvata::BlinkOnce() {
    ShowEyes(true);
    co_await engine::Seconds(0.15f);
    ShowEyes(false);
}

void HeadAvata::ShowEyes(bool areShut) {
    // Nothing is composed again when the eyes are already as wanted.
    if (!data_ || look_.isBlinking == areShut) return;
    look_.isBlinking = areShut;
    LookAnew();
}

void HeadAvata::MakeFace(std::string_view face) {
    auto made = face.empty() ? Row<FaceTable>() : ConfigTable::Get<FaceTable>(face);
    if (look_.face == made) return;
    // Kept even without data, so a portrait bound later shows this face at once.
    look_.face = made;
    if (data_) LookAnew();
}

void HeadAvata::LookAnew() {
    pieces_ = PiecesOf(*data_, look_);
    std::erase_if(pieces_, [&](const HeadPiece& piece) { return cleared_.contains(piece.name); });
    Compose();
}

void HeadAvata::OnDisable() {
    // Whoever is hidden in the middle of a blink would otherwise come back with his eyes shut.
    ShowEyes(false);
    Widget::OnDisable();
}

}  // namespace Vellmoor
