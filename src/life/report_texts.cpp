/*
 * Turns an event's description into what one participant reads. TellEvent picks the line for that
 * participant, puts names and forms of address in place of the numbered tags, then fills in what
 * the event left in DetailsToTell, and last hands the whole text to the game's label translation
 * with the sponsor. The details are one process-wide object, so they have to be emptied before an
 * event and filled before it is told.
 */
#include "life/report_texts.h"

#include "base/process_wide.h"
#include "base/utf8.h"
#include "game/texts/tag_translation.h"
#include "life/participants.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

std::string Replace(const std::string& text, const std::string& tag, const std::string& meant) {
    return Join(Split(text, tag), meant);
}

std::string Choose(std::string_view description, const std::string& id) {
    auto lines = Split(description, "\n");
    // A description of one line is for everybody and comes back whole, even with a colon in it.
    if (lines.size() == 1 && !description.empty()) return std::string(description);
    for (const auto& line : lines) {
        if (auto parts = Split(line, ":"); parts.size() > 1 && parts[0] == id) return parts[1];
    }
    // No line has this id, so the "default" line is tried. The check on the id ends the recursion
    // there, and an empty description ends here too.
    return id == "default" ? "没有任何描述" : Choose(description, "default");
}

std::string NameParticipants(std::string text, const Participants& participants) {
    constexpr size_t places = 4;  // the hero, and up to three others
    for (size_t place = 0; place < places; ++place) {
        Shared<RoleSP> role;
        if (place == 0)
            role = participants.Sponsor();
        else if (place <= participants.Members().size())
            role = participants.Members()[place - 1];
        // Closes the tag, so that place 1 gives "[name@1]".
        auto number = std::to_string(place) + "]";
        // A place that nobody fills still loses its tag, as the name is then empty.
        text = Replace(text, "[name@" + number, role ? role->Name() : "");
        text = Replace(text, "[he@" + number, VellmoorGameUtility::TranslationRoleCallTag("[he]", role));
    }
    return text;
}

}  // namespace

ToldDetails& DetailsToTell() {
    return ProcessWide<ToldDetails>();
}

std::string TellEvent(std::string_view description, int text, const Participants& participants) {
    auto told = NameParticipants(Choose(description, std::to_string(text)), participants);
    const auto& details = DetailsToTell();
    // A detail that nothing has set leaves its tag standing in the text.
    if (!details.article.empty()) told = Replace(told, "[item]", details.article);
    if (!details.building.empty()) told = Replace(told, "[building]", details.building);
    if (!details.trait.empty()) told = Replace(told, "[trait]", details.trait);
    return VellmoorGameUtility::TranslationDescMatchLabel(told, participants.Sponsor());
}

}  // namespace Vellmoor
