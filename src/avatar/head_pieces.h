// The drawings that make up a head, each in its place. Several pieces belong to one part: hair lies behind
// the neck, over the shoulders and on the forehead.
#pragma once

#include "avatar/head_avata_data.h"
#include "engine/pictures/sprite.h"
#include "story/tables/face_table.h"

namespace Vellmoor {

struct HeadPiece {
    std::string name;
    engine::SpriteRef sprite;
    // Of the sprite's middle, from the middle of the head, y upwards.
    engine::Vector2 position;
    float rotation = 0;  // degrees, counter-clockwise
    float scale = 1;

    // Where it lies by itself: its pivot on the middle of the head.
    static HeadPiece AtRest(std::string name, engine::SpriteRef sprite);
};

struct HeadLook {
    bool isSmall = false;  // drawings made for small sizes come first, where there are some
    bool isBlinking = false;
    Row<FaceTable> face = nullptr;  // none is calm
};

// From back to front; whatever has no drawing is left out. Raises an error when the template is unknown.
std::vector<HeadPiece> PiecesOf(const HeadAvataData& data, HeadLook look = {});

// "Avata-C12-leye": null when there is no such drawing.
engine::SpriteRef FindHeadSprite(const std::string& name);

}  // namespace Vellmoor
