/*
 * Cuts a compiler's description of a function down to class and method by dropping template
 * arguments, parameters, return type and outer scopes in turn.
 */
#include "util/tasks/calling_method.h"

namespace Vellmoor {

namespace {

std::string WithoutTemplateArguments(std::string_view text) {
    std::string plain;
    int depth = 0;
    for (char c : text) {
        if (c == '<') ++depth;
        if (depth == 0) plain += c;
        // Lowered only after the test above, so the closing bracket is dropped too:
        // "Queue<int>::Run" gives "Queue::Run".
        if (c == '>') --depth;
    }
    return plain;
}

void Erase(std::string& text, std::string_view part) {
    for (size_t at; (at = text.find(part)) != std::string::npos;) text.erase(at, part.size());
}

}  // namespace

// The compiler says "void Vellmoor::RDTClient::Connect(const Text &) const".
std::string GetCallingClassAndMethodName(std::source_location caller) {
    std::string name = WithoutTemplateArguments(caller.function_name());
    // Has to go before the cut at the first '(', which would otherwise hit this marker instead of
    // the parameter list.
    Erase(name, "(anonymous namespace)::");
    name.erase(std::min(name.find('('), name.size()));
    name.erase(0, name.rfind(' ') + 1);

    auto method = name.rfind("::");
    if (method == std::string::npos) return name;
    name.replace(method, 2, ".");
    auto scope = name.rfind("::", method);
    return scope == std::string::npos ? name : name.substr(scope + 2);
}

}  // namespace Vellmoor
