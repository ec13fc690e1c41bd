/*
 * Shows a text in a plain SDL window and blocks until it is dismissed. Pango lays the text out and
 * cairo draws it straight into the pixels of an SDL surface, whose height follows from the text.
 * That finished sheet is then copied to the window whenever a window event arrives, so nothing is
 * laid out again while it is open.
 */
#include "engine/platform/message_box.h"

#include <SDL.h>
#include <pango/pangocairo.h>

#include <cstdio>
#include <memory>

namespace Vellmoor::engine {

namespace {

constexpr int width = 560, border = 28, space = 18;

using Layout = std::unique_ptr<PangoLayout, decltype(&g_object_unref)>;
using Window = std::unique_ptr<SDL_Window, decltype(&SDL_DestroyWindow)>;
using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

Layout LayOut(cairo_t* brush, const std::string& text) {
    Layout layout(pango_cairo_create_layout(brush), g_object_unref);
    std::unique_ptr<PangoFontDescription, decltype(&pango_font_description_free)> font(
        pango_font_description_from_string("Sans 13"), pango_font_description_free);
    pango_layout_set_font_description(layout.get(), font.get());
    // Pango counts in its own units: 560 less two borders of 28 leaves 504 pixels, times
    // PANGO_SCALE. The fixed width is also what the right alignment of the last line refers to.
    pango_layout_set_width(layout.get(), (width - 2 * border) * PANGO_SCALE);
    pango_layout_set_wrap(layout.get(), PANGO_WRAP_WORD_CHAR);
    pango_layout_set_text(layout.get(), text.c_str(), -1);
    return layout;
}

int HeightOf(const Layout& layout) {
    int height = 0;
    pango_layout_get_pixel_size(layout.get(), nullptr, &height);
    return height;
}

// The text, and below it the way out.
Surface Paint(const std::string& text) {
    // Cairo gets the surface's own memory and pitch, so both must agree on 32-bit ARGB. The
    // picture is destroyed before the sheet is returned, which finishes the drawing and leaves no
    // reference to the pixels.
    auto paint = [&](int height, auto&& then) {
        Surface sheet(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888),
                      SDL_FreeSurface);
        if (!sheet) return sheet;
        auto* picture = cairo_image_surface_create_for_data(static_cast<unsigned char*>(sheet->pixels),
                                                            CAIRO_FORMAT_ARGB32, width, height, sheet->pitch);
        auto* brush = cairo_create(picture);
        then(brush);
        cairo_destroy(brush);
        cairo_surface_destroy(picture);
        return sheet;
    };
    int textHeight = 0, exitHeight = 0;
    // A layout needs a brush to be measured, so a sheet one pixel high serves for that.
    paint(1, [&](cairo_t* brush) {
        textHeight = HeightOf(LayOut(brush, text));
        exitHeight = HeightOf(LayOut(brush, "关闭"));
    });
    // Texts of 40 and 20 pixels give 40 + 20 + 56 + 18 = 134.
    return paint(textHeight + exitHeight + 2 * border + space, [&](cairo_t* brush) {
        cairo_set_source_rgb(brush, 0.96, 0.94, 0.89);
        cairo_paint(brush);
        cairo_set_source_rgb(brush, 0.16, 0.14, 0.12);
        cairo_move_to(brush, border, border);
        pango_cairo_show_layout(brush, LayOut(brush, text).get());
        auto exit = LayOut(brush, "关闭");
        pango_layout_set_alignment(exit.get(), PANGO_ALIGN_RIGHT);
        cairo_set_source_rgb(brush, 0.62, 0.20, 0.14);
        cairo_move_to(brush, border, border + textHeight + space);
        pango_cairo_show_layout(brush, exit.get());
    });
}

void WaitUntilItIsRead(SDL_Window* window, SDL_Surface* sheet) {
    for (SDL_Event event; SDL_WaitEvent(&event) == 1;) {
        // Key, mouse button and window events keep the window's id in the same place, so one read
        // serves all three.
        bool isHere = event.window.windowID == SDL_GetWindowID(window);
        if (event.type == SDL_QUIT) return;
        if (isHere && (event.type == SDL_KEYDOWN || event.type == SDL_MOUSEBUTTONUP)) return;
        if (!isHere || event.type != SDL_WINDOWEVENT) continue;
        if (event.window.event == SDL_WINDOWEVENT_CLOSE) return;
        // The first picture also comes from here, through the events that a new window causes. The
        // window's surface is asked for each time, since SDL may replace it.
        SDL_BlitSurface(sheet, nullptr, SDL_GetWindowSurface(window), nullptr);
        SDL_UpdateWindowSurface(window);
    }
}

}  // namespace

// SDL has a box of its own. It writes with the fonts of the X server, of which few know Chinese.
void ShowMessageBox(const std::string& title, const std::string& text) {
    std::fprintf(stderr, "%s\n", text.c_str());
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return;
    if (auto sheet = Paint(text)) {
        Window window(SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                       sheet->w, sheet->h, 0),
                      SDL_DestroyWindow);
        if (window) WaitUntilItIsRead(window.get(), sheet.get());
    }
    // By now the window and the sheet are gone: both end with the block above.
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

}  // namespace Vellmoor::engine
