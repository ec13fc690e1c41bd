/*
 * Finds sprites by key, keeps them for a while and draws them. LoadSprite first looks on a shelf
 * shared by the whole process; otherwise it splits the key at the # and makes a sprite of the
 * frame that the sheet returns. The shelf's maps hold only weak references, so a sprite lives
 * through its users and the list of recent ones. A sprite with borders is stretched to the wanted
 * size before it is drawn.
 */
#include "engine/pictures/sprite.h"

#include "base/process_wide.h"
#include "base/recently_used.h"
#include "engine/pictures/sheet.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

class SheetSprite : public Sprite {
  public:
    SheetSprite(std::string_view key, std::shared_ptr<const SpriteSheet> sheet, SpriteFrame frame)
        : sheet_(std::move(sheet)), frame_(std::move(frame)) {
        key_ = key;
        size_ = frame_.size;
        pivot_ = frame_.pivot;
        borders_ = frame_.borders.widths;
    }

    PictureRef GetPicture() const override { return frame_.picture; }

    void Draw(Painter& painter, const PixelArea& to, const DrawStyle& style) const override {
        DrawPart(painter, {0, 0, 1, 1}, to, style);
    }

    void DrawPart(Painter& painter, const PixelArea& part, const PixelArea& to,
                  const DrawStyle& style) const override {
        // Also keeps the divisions below from a zero.
        if (part.width <= 0 || part.height <= 0) return;
        auto picture = frame_.picture;
        if (IsFrame())
            picture = Stretched({to.width / part.width / style.scale, to.height / part.height / style.scale});
        auto size = picture->Size();
        painter.DrawPicture(picture,
                            {part.x * size.x, part.y * size.y, part.width * size.x, part.height * size.y}, to,
                            style);
    }

  private:
    // Unlike the base's, also true for a picture that repeats without borders.
    bool IsFrame() const { return frame_.borders.repeats || borders_ != std::array<float, 4>{}; }

    // The sizes in use are remembered, the newest last: their pixels are kept by the painter.
    PictureRef Stretched(Vector2 size) const {
        // Sizes that differ by a fraction share one picture: 99.8 and 100.3 both become 100.
        size = {std::max(1.f, std::round(size.x)), std::max(1.f, std::round(size.y))};
        auto found = std::find_if(stretched_.rbegin(), stretched_.rend(),
                                  [&](const auto& picture) { return picture->Size() == size; });
        if (found != stretched_.rend()) return *found;

        constexpr size_t most = 64;
        // Drops the one made first, even if it was drawn just now, as finding a picture doesn't
        // move it.
        if (stretched_.size() == most) stretched_.erase(stretched_.begin());
        stretched_.push_back(Stretch(frame_.picture, frame_.borders, size));
        return stretched_.back();
    }

    std::shared_ptr<const SpriteSheet> sheet_;  // stays known while one of its frames is in use
    SpriteFrame frame_;
    mutable std::vector<PictureRef> stretched_;
};

// Forgets what nobody uses any more, but not at once: a window that opens again finds its pictures.
struct Shelf {
    RecentlyUsed<SpriteRef> recent{64};
    RecentlyUsed<std::shared_ptr<const SpriteSheet>> recentSheets{16};  // the long ones take a while to read
    std::map<std::string, std::weak_ptr<const SpriteSheet>, std::less<>> sheets;
    std::map<std::string, std::weak_ptr<const Sprite>, std::less<>> sprites;
    std::set<std::string, std::less<>> missing;  // has been told: a list would tell it for each of its rows
    size_t sweepAt = 256;

    std::shared_ptr<const SpriteSheet> Sheet(std::string_view key) {
        auto& place = sheets[std::string(key)];
        auto sheet = place.lock();
        // If reading throws, an empty entry stays in sheets; it counts as expired and goes with
        // the next sweep.
        if (!sheet) place = sheet = SpriteSheet::Read(key);
        // Plain pictures have no names and are not kept here, so they don't push out the sheets.
        return sheet->Names().empty() ? sheet : recentSheets.Keep(std::string(key), sheet);
    }

    void SweepNowAndThen() {
        if (sprites.size() < sweepAt) return;
        auto isGone = [](const auto& entry) { return entry.second.expired(); };
        std::erase_if(sprites, isGone);
        std::erase_if(sheets, isGone);
        // With 200 sprites left the next sweep waits for 400, so the cost stays small for each
        // sprite loaded.
        sweepAt = std::max<size_t>(256, sprites.size() * 2);
    }
};

}  // namespace

SpriteRef LoadSprite(std::string_view key) {
    auto& shelf = ProcessWide<Shelf>();
    if (auto found = shelf.sprites.find(key); found != shelf.sprites.end()) {
        if (auto sprite = found->second.lock()) return shelf.recent.Keep(found->first, sprite);
    }
    try {
        // Without a # the mark lies at the end: the whole key names the sheet, and the empty name
        // finds the frame of a plain picture.
        auto mark = std::min(key.find('#'), key.size());
        auto sheet = shelf.Sheet(key.substr(0, mark));
        auto name = key.substr(std::min(mark + 1, key.size()));
        auto sprite = std::make_shared<SheetSprite>(key, sheet, sheet->Frame(name));
        shelf.SweepNowAndThen();
        shelf.sprites[std::string(key)] = sprite;
        return shelf.recent.Keep(std::string(key), sprite);
    } catch (const std::exception& error) {
        // Each key is logged once, but every call tries to load it again.
        if (shelf.missing.emplace(key).second)
            LogError("No sprite " + std::string(key) + ": " + error.what());
        return nullptr;
    }
}

SpriteRef SpriteOf(PictureRef picture, Vector2 pivot) {
    // Must be read first, as the next line moves the picture away.
    auto size = picture->Size();
    return std::make_shared<SheetSprite>("", nullptr, SpriteFrame{std::move(picture), size, pivot, {}});
}

std::vector<std::string> SpriteKeysOf(std::string_view sheet, std::string_view begin) {
    std::vector<std::string> keys;
    // Unlike in LoadSprite, a sheet that can't be read raises its error to the caller.
    auto read = ProcessWide<Shelf>().Sheet(sheet);
    for (const auto& name : read->Names()) {
        if (name.starts_with(begin)) keys.push_back(std::string(sheet) + "#" + name);
    }
    return keys;
}

}  // namespace Vellmoor::engine
