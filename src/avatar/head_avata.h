// Shows the portrait of a hero: <HeadAvata name="head" width="160" height="160"/>, and then
//     head->Bind(role->LiHuiData);
// Windows show a hundred of them, so each head is put together once, as a single picture that is shared by
// all views of the same hero.
#pragma once

#include <set>

#include "avatar/head_picture.h"
#include "engine/loop/routine.h"
#include "engine/pictures/pictures.h"
#include "engine/widgets/widget.h"

namespace Vellmoor {

class HeadAvataTemplate;

class HeadAvata : public engine::Widget {
  public:
    COMPONENT_FIELDS(HeadAvata);

    static constexpr float frameSize = headFrame;

    // A composed head, or the name of a ready-made picture ("blackman"). An empty text changes nothing; one
    // that is broken shows a plain head.
    void Bind(std::string_view content);
    void Bind(HeadAvataData data);
    void BindXml(std::string_view xml) { Bind(HeadAvataData::Parse(xml)); }
    // Without clothes and ornaments, for small figures on a map.
    void BindHeadOnly(std::string_view text);
    // The same above a drawn body, with what he wears on his head.
    void BindAboveBody(std::string_view text);
    void Refresh();
    // Some pieces from near: what lies at `middle` fills the view, so many times as large as in a portrait.
    void ShowCloseUp(std::vector<HeadPiece> pieces, engine::Vector2 middle, float zoom);

    // Takes the clothes away from this view; others go on showing them.
    void Clear();
    void ClearPart(std::string_view piece);

    // All portraits look to the left; whoever answers looks back.
    void SetMirrored(bool mirrored);
    void ShowEyes(bool areShut);
    void MakeFace(std::string_view face);  // a row of face_table, until it makes another; none is calm
    // From now on the eyes close for a moment every few seconds, while the view is shown.
    void StartWink();
    void Blink();

    bool IsBound() const { return binded_; }
    const std::optional<HeadAvataData>& Data() const { return data_; }  // none for ready-made pictures
    const HeadAvataTemplate* Template() const;
    const HeadPiece* FindPiece(std::string_view name) const;
    // Where the middle of the head lies, from the middle of the frame, and how large it is shown.
    engine::Vector2 HeadPosition() const { return position_; }
    float HeadScale() const { return scale_; }

    void Draw(const engine::Brush& brush) override;
    std::optional<float> WantedWidth() override { return frameSize; }
    std::optional<float> WantedHeight(float width) override { return width; }

  protected:
    void OnDisable() override;

    const std::vector<HeadPiece>& Pieces() const { return pieces_; }
    bool IsMirrored() const { return mirrored_; }
    virtual void Compose();  // the pieces are others, or lie elsewhere

  private:
    void BindText(std::string_view content, void (*change)(HeadAvataData& data));
    void BindSmall(std::string_view content, void (*change)(HeadAvataData& data));
    void BindPicture(const std::string& name);
    void MoveFor(const Text& templateName);
    void LookAnew();
    bool CanBlink() const;
    engine::Routine BlinkNowAndThen();
    engine::Routine BlinkOnce();

    FIELD_AS("mirrored", bool, mirrored_);
    FIELD(bool, IsForceSync, true);  // heads of the newer templates sit lower in the frame

    std::optional<HeadAvataData> data_;
    std::vector<HeadPiece> pieces_;
    std::set<std::string, std::less<>> cleared_;
    HeadLook look_;
    engine::PictureRef picture_;
    engine::Vector2 position_;
    float scale_ = 1;
    bool binded_ = false, isOffset_ = false, femaleOffset_ = false;
};

}  // namespace Vellmoor
