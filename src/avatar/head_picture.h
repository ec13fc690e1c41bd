// A head as one picture, painted once for all who show it: views of windows, and people in the world.
#pragma once

#include "avatar/head_pieces.h"
#include "engine/pictures/pictures.h"

namespace Vellmoor {

// In units of the drawings: what of a head is seen around its middle.
inline constexpr float headFrame = 364;

// Heads of the newer templates sit lower in the frame, and smaller.
struct HeadPlace {
    engine::Vector2 position;
    float scale = 1;
};
inline const HeadPlace loweredHead{{0, -45}, 0.8f};

// Its middle stays the same however high it is.
engine::PictureRef HeadPicture(const std::vector<HeadPiece>& pieces, const HeadPlace& place,
                               float height = headFrame);

// Faces of nobody in particular are ready-made pictures, which are called by their names.
bool IsNameOfPicture(std::string_view portrait);
std::vector<HeadPiece> PiecesOfPicture(const std::string& name);

// What a portrait shows whose text is broken.
HeadAvataData PlainHead();
void TakeOffClothes(HeadAvataData& data);
// On a drawn body he is known by the patch over his eye or the cloth before his face, so these stay.
void LeaveWhatIsOnTheHead(HeadAvataData& data);

// Without clothes and whatever he carries, as it sits on a drawn body.
engine::PictureRef BareHead(std::string_view portrait);
// The same from behind: what is seen is his hair.
engine::PictureRef BackOfHead(std::string_view portrait);

}  // namespace Vellmoor
