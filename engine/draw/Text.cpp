#include "engine/draw/Text.h"

#include "engine/draw/Drawing.h"

#include <algorithm>
#include <cstdio>
#include <pango/pangocairo.h>
#include <vector>

using Layout = std::shared_ptr<PangoLayout>;

// All texts are laid out with letters of this size and then scaled, since finding the fonts for each new size is slow.
static constexpr float laidOut = 64;

// Letters are placed as if there were no pixels, so a text has the same lines at every scale.
static PangoContext* MakeContext() {
    PangoContext* context = pango_font_map_create_context(pango_cairo_font_map_get_default());
    cairo_font_options_t* options = cairo_font_options_create();
    cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
    cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_NONE);
    cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);
    pango_cairo_context_set_font_options(context, options);
    cairo_font_options_destroy(options);
    pango_context_set_round_glyph_positions(context, false);
    return context;
}

static PangoLanguage* LanguageOf(const std::string& code) {
    static const std::map<std::string, const char*> others = {
        {"cns", "zh-cn"}, {"cnt", "zh-tw"}, {"cz", "cs"}, {"in", "id"}, {"jp", "ja"}, {"kr", "ko"}, {"vn", "vi"}};
    auto found = others.find(code);
    return pango_language_from_string(found == others.end() ? code.c_str() : found->second);
}

static PangoAttribute* MarkOf(const std::string& tag) {
    unsigned percent = 0, colour = 0;
    int read = 0, size = int(tag.size());
    if (tag == "b") return pango_attr_weight_new(PANGO_WEIGHT_BOLD);
    if (sscanf(tag.c_str(), "size=%u%%%n", &percent, &read) == 1 && read == size && percent > 0 && percent < 1000)
        return pango_attr_scale_new(percent / 100.0);
    if (sscanf(tag.c_str(), "color=#%6x%n", &colour, &read) == 1 && read == size) {
        auto part = [colour](int shift) { return guint16((colour >> shift & 255) * 257); };
        return pango_attr_foreground_new(part(16), part(8), part(0));
    }
    return nullptr;
}

// Takes the tags out of the text and marks what stood between them.
static std::string TakeTags(const std::string& text, PangoAttrList* marks) {
    std::string plain;
    std::vector<std::pair<std::string, PangoAttribute*>> open;
    for (size_t at = 0; at < text.size();) {
        size_t end = text[at] == '<' ? text.find('>', at) : std::string::npos;
        std::string tag = end == std::string::npos ? "" : text.substr(at + 1, end - at - 1);
        if (!open.empty() && tag == '/' + open.back().first) {
            open.back().second->end_index = guint(plain.size());
            open.pop_back();
            at = end + 1;
        } else if (PangoAttribute* mark = MarkOf(tag)) {
            mark->start_index = guint(plain.size());
            pango_attr_list_insert(marks, mark);
            open.emplace_back(tag.substr(0, tag.find('=')), mark);
            at = end + 1;
        } else plain += text[at++];
    }
    return plain;
}

static void KeepWhole(size_t begin, size_t end, PangoAttrList* marks) {
    PangoAttribute* whole = pango_attr_allow_breaks_new(false);
    whole->start_index = guint(begin);
    whole->end_index = guint(end);
    pango_attr_list_insert(marks, whole);
}

static bool IsOneLetter(const std::string& text, size_t begin, size_t end) {
    return begin < end && g_utf8_strlen(&text[begin], gssize(end - begin)) == 1 && g_unichar_isalpha(g_utf8_get_char(&text[begin]));
}

// No line ends before the dots of "Well ...", nor before a mark that French sets apart, « like this ! ». In Polish, Czech and
// Russian none ends with a word of one letter, but letters may be spaced out: "S o   m u c h".
static std::string JoinWords(const std::string& text, const std::string& language) {
    static const std::string stops = ".!?:;", opening = "«", closing = "»";
    const bool takesLetters = language == "pl" || language == "cz" || language == "ru";
    std::string joined;
    for (size_t begin = 0, end; begin < text.size(); begin = end + 1) {
        end = std::min(text.find_first_of(" \n", begin), text.size());
        joined.append(text, begin, end - begin);
        if (end == text.size()) break;
        const size_t next = end + 1, after = std::min(text.find_first_of(" \n", next), text.size());
        bool isMarkNext = next < after && (stops.find(text[next]) != stops.npos || text.compare(next, closing.size(), closing) == 0);
        bool isShort = takesLetters && IsOneLetter(text, begin, end) && next < after && !IsOneLetter(text, next, after);
        bool isJoined = text[end] == ' ' && (isMarkNext || isShort || joined.ends_with(opening));
        joined += isJoined ? "\u00a0" : std::string(1, text[end]);
    }
    return joined;
}

// Korean, Japanese and Chinese may be broken after each letter, but a phrase that stays whole reads better: it ends at a gap,
// which may be invisible. In all languages a word of usual length isn't broken at its hyphen ("S-a", "est-ce").
static void KeepPhrases(const std::string& text, const std::string& language, PangoAttrList* marks) {
    static const std::string invisible = "\u200b";
    const bool hasPhrases = language == "kr" || language == "jp" || language == "cns" || language == "cnt";
    for (size_t begin = 0, end; begin < text.size(); begin = end + (text.compare(end, invisible.size(), invisible) ? 1 : invisible.size())) {
        end = std::min({text.find_first_of(" \n", begin), text.find(invisible, begin), text.size()});
        const std::string_view word(&text[begin], end - begin);
        bool isHyphened = word.find('-') != word.npos && g_utf8_strlen(word.data(), gssize(word.size())) < 16;
        if (hasPhrases || isHyphened) KeepWhole(begin, end, marks);
    }
}

static const std::string gap = "\ufffc";
static Layout MakeLayout(const TextLook&);

// How far below the top of a line its letters stand: that differs by script.
static int BaselineOf(TextLook look) {
    for (size_t at; (at = look.text.find(gap)) != look.text.npos;) look.text.erase(at, gap.size());
    look.gaps.clear();
    return pango_layout_get_baseline(MakeLayout(look).get());
}

// Each is as high as a line of letters, and the word around it stays whole.
static void LeaveGaps(const std::string& text, const TextLook& look, PangoAttrList* marks) {
    size_t at = text.find(gap);
    const int baseline = look.gaps.empty() ? 0 : BaselineOf(look);
    for (size_t i = 0; i < look.gaps.size() && at != text.npos; at = text.find(gap, at + gap.size()), i++) {
        constexpr int unit = int(laidOut * PANGO_SCALE);
        PangoRectangle room{0, -baseline, int(look.gaps[i] / look.font * unit), int(1.2f * unit)};
        PangoAttribute* shape = pango_attr_shape_new(&room, &room);
        shape->start_index = guint(at);
        shape->end_index = guint(at + gap.size());
        pango_attr_list_insert(marks, shape);
        KeepWhole(text.find_last_of(" \n", at) + 1, std::min(text.find_first_of(" \n", at), text.size()), marks);
    }
}

static Layout MakeLayout(const TextLook& look) {
    static PangoContext* const context = MakeContext();
    static constexpr PangoAlignment alignments[] = {PANGO_ALIGN_LEFT, PANGO_ALIGN_CENTER, PANGO_ALIGN_RIGHT};
    Layout layout(pango_layout_new(context), g_object_unref);
    pango_layout_set_alignment(layout.get(), alignments[int(look.align)]);

    PangoFontDescription* font = pango_font_description_from_string("Noto Sans, Noto Sans Arabic, Noto Sans Symbols2");
    pango_font_description_set_weight(font, look.bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL);
    pango_font_description_set_absolute_size(font, laidOut * PANGO_SCALE);
    pango_layout_set_font_description(layout.get(), font);
    pango_font_description_free(font);

    PangoAttrList* marks = pango_attr_list_new();
    pango_attr_list_insert(marks, pango_attr_language_new(LanguageOf(look.language)));
    pango_attr_list_insert(marks, pango_attr_line_height_new_absolute(int(laidOut * 1.2f * PANGO_SCALE)));
    const std::string text = TakeTags(JoinWords(look.text, look.language), marks);
    KeepPhrases(text, look.language, marks);
    LeaveGaps(text, look, marks);
    pango_layout_set_text(layout.get(), text.data(), int(text.size()));
    pango_layout_set_attributes(layout.get(), marks);
    pango_attr_list_unref(marks);
    return layout;
}

// What the lines take, and as much more on both sides as letters reach beyond them.
static Rect Measure(PangoLayout* layout) {
    PangoRectangle ink, lines;
    pango_layout_get_extents(layout, &ink, &lines);
    lines.y += int(laidOut * 0.035f * PANGO_SCALE);      // capitals stand in the middle, and the tail of a y fits
    int x = std::max({0, lines.x - ink.x, ink.x + ink.width - lines.x - lines.width});
    int y = std::max({0, lines.y - ink.y, ink.y + ink.height - lines.y - lines.height});
    Vec2 low{float(lines.x - x), float(lines.y - y)}, size{float(lines.width + 2 * x), float(lines.height + 2 * y)};
    return {low * (1.f / PANGO_SCALE), (low + size) * (1.f / PANGO_SCALE)};
}

static void Wrap(PangoLayout* layout, const TextLook& look, float scale) {
    float width = look.width > 0 ? look.width : look.box.x;
    if (width > 0) pango_layout_set_width(layout, int(width / scale * PANGO_SCALE));
}

static float FittingScale(PangoLayout* layout, const TextLook& look) {
    auto fits = [&](float scale) {
        Wrap(layout, look, scale);
        Vec2 size = Measure(layout).Size() * scale;
        return size.x <= look.box.x && size.y <= look.box.y;
    };
    float small = 0.01f, large = look.font / laidOut;
    if (look.box == Vec2{} || fits(large)) return large;
    while (large - small > 0.01f) {
        float middle = (small + large) / 2;
        (fits(middle) ? small : large) = middle;
    }
    return small;
}

// As few lines as possible, and then all about equally long: no word is left alone on the last one.
static void Balance(PangoLayout* layout) {
    int width = pango_layout_get_width(layout), lines = pango_layout_get_line_count(layout);
    for (int step = width / 4; lines > 1 && step > PANGO_SCALE; step /= 2) {
        pango_layout_set_width(layout, width - step);
        if (pango_layout_get_line_count(layout) == lines) width -= step;
    }
    pango_layout_set_width(layout, width);
}

// A text in its lines, the part of them that is seen, and by how much that is to be scaled.
struct Laid {
    Layout layout;
    Rect part;
    float scale;
};

static Laid LayOut(const TextLook& look) {
    Layout layout = MakeLayout(look);
    float scale = FittingScale(layout.get(), look);
    Wrap(layout.get(), look, scale);
    Balance(layout.get());
    return {layout, Measure(layout.get()), scale};
}

// Cairo would keep an image of each letter in each size that was ever shown. Of outlines it keeps those of one size. They are
// asked for on paper without edges, or those beyond the edge would be left out.
static void ShowOutlines(cairo_t* cairo, PangoLayout* layout) {
    static cairo_t* const paper = cairo_create(cairo_recording_surface_create(CAIRO_CONTENT_ALPHA, nullptr));
    pango_cairo_layout_path(paper, layout);
    cairo_path_t* outlines = cairo_copy_path(paper);
    cairo_new_path(paper);
    cairo_append_path(cairo, outlines);
    cairo_path_destroy(outlines);
    cairo_fill(cairo);
}

PicturePtr DrawText(const TextLook& look) {
    const Laid text = LayOut(look);
    const bool isColoured = look.text.find("<color") != std::string::npos;
    return std::make_shared<Sketch>(text.part.Size() * text.scale, [=](cairo_t* cairo) {
        cairo_scale(cairo, text.scale, text.scale);
        cairo_translate(cairo, -text.part.low.x, -text.part.low.y);
        cairo_set_source_rgb(cairo, 1, 1, 1);
        (isColoured ? pango_cairo_show_layout : ShowOutlines)(cairo, text.layout.get());
    });
}

static float BaselineOf(PangoLayout* layout, int line) {
    PangoLayoutIter* lines = pango_layout_get_iter(layout);
    while (line-- > 0) pango_layout_iter_next_line(lines);
    float place = float(pango_layout_iter_get_baseline(lines)) / PANGO_SCALE;
    pango_layout_iter_free(lines);
    return place;
}

GapPlaces FindGaps(const TextLook& look) {
    const auto [layout, part, scale] = LayOut(look);
    GapPlaces places{{}, scale * laidOut / look.font};
    const std::string text = pango_layout_get_text(layout.get());
    for (size_t at = text.find(gap); at != text.npos; at = text.find(gap, at + gap.size())) {
        PangoRectangle room;
        int line = 0;
        pango_layout_index_to_pos(layout.get(), int(at), &room);
        pango_layout_index_to_line_x(layout.get(), int(at), false, &line, nullptr);
        constexpr float middleOfCapitals = 0.346f * laidOut;
        Vec2 middle{(float(room.x) + float(room.width) / 2) / PANGO_SCALE, BaselineOf(layout.get(), line) - middleOfCapitals};
        Vec2 fromMiddle = (middle - part.Middle()) * scale;
        places.middles.push_back({fromMiddle.x, -fromMiddle.y});
    }
    return places;
}
