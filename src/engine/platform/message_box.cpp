#include "engine/platform/message_box.h"

#include <SDL.h>

#include <cstdio>

namespace Vellmoor::engine {

void ShowMessageBox(const std::string& title, const std::string& text) {
    std::fprintf(stderr, "%s\n", text.c_str());
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

}  // namespace Vellmoor::engine
