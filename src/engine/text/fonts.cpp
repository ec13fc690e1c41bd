/*
 * Prepares Pango for drawing texts: an own Fontconfig configuration, a Cairo font map and one
 * context without hinting, from which NewLayout() makes its layouts. The constructor must install
 * the configuration before it uses the font map, because the map finds its fonts through whichever
 * configuration is current. Language and rendering options sit in the context, so the layouts get
 * them from there.
 */
#include "engine/text/fonts.h"

#include <fontconfig/fontconfig.h>
#include <pango/pangofc-fontmap.h>

#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

constexpr const char* typeface = "LXGW WenKai";

// Only where fonts lie. The user's own rules could draw the same text in another way on each machine.
constexpr const char* fontFolders = R"(<fontconfig>
    <dir>/usr/share/fonts</dir>
    <dir>/usr/local/share/fonts</dir>
    <dir prefix="xdg">fonts</dir>
    <cachedir>/var/cache/fontconfig</cachedir>
    <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>)";

void UseOnlyFontFolders() {
    Owned<FcConfig, FcConfigDestroy> config(FcConfigCreate());
    FcConfigParseAndLoadFromMemory(config.get(), reinterpret_cast<const FcChar8*>(fontFolders), FcTrue);
    // Fontconfig scans the folders here if that hasn't happened yet, and holds its own reference,
    // so ours may end with this function.
    FcConfigSetCurrent(config.get());
}

void WarnWithoutTypeface(PangoContext* context) {
    Owned<PangoFontDescription, pango_font_description_free> wanted(pango_font_description_new());
    pango_font_description_set_family(wanted.get(), typeface);
    // Pango answers an unknown family with a substitute, so a font that loads proves nothing yet;
    // only the family name read back from it does.
    Owned<PangoFont, g_object_unref> font(pango_context_load_font(context, wanted.get()));
    if (!font) return LogError("No font at all is installed: texts stay invisible");
    Owned<PangoFontDescription, pango_font_description_free> found(pango_font_describe(font.get()));
    if (std::string_view(pango_font_description_get_family(found.get())) == typeface) return;
    LogWarning(std::string("The typeface ") + typeface + " is not installed; another one stands in");
}

}  // namespace

Fonts::Fonts() {
    UseOnlyFontFolders();
    map_.reset(pango_cairo_font_map_new());
    context_.reset(pango_font_map_create_context(map_.get()));
    // Chinese and Japanese share code points for characters that they write differently; the
    // language steers which fonts are preferred for them.
    pango_context_set_language(context_.get(), pango_language_from_string("zh-cn"));
    // A text is laid out once and then drawn at any scale, so its measures must not depend on pixels.
    pango_context_set_round_glyph_positions(context_.get(), FALSE);
    Owned<cairo_font_options_t, cairo_font_options_destroy> options(cairo_font_options_create());
    cairo_font_options_set_hint_style(options.get(), CAIRO_HINT_STYLE_NONE);
    cairo_font_options_set_hint_metrics(options.get(), CAIRO_HINT_METRICS_OFF);
    cairo_font_options_set_antialias(options.get(), CAIRO_ANTIALIAS_GRAY);
    pango_cairo_context_set_font_options(context_.get(), options.get());
    WarnWithoutTypeface(context_.get());
}

Owned<PangoLayout, g_object_unref> Fonts::NewLayout(float size, bool bold) const {
    Owned<PangoFontDescription, pango_font_description_free> font(pango_font_description_new());
    pango_font_description_set_family(font.get(), typeface);
    // An absolute size isn't converted from points by the screen's resolution. Pango counts in
    // 1024ths, so size 36 is passed as 36864.
    pango_font_description_set_absolute_size(font.get(), size * PANGO_SCALE);
    pango_font_description_set_weight(font.get(), bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL);
    Owned<PangoLayout, g_object_unref> layout(pango_layout_new(context_.get()));
    pango_layout_set_font_description(layout.get(), font.get());
    return layout;
}

}  // namespace Vellmoor::engine
