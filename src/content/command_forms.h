// The rows of script commands learn from the commands themselves how lines have to be written. Only rows of
// effects, which nothing runs, say it on their own.
#pragma once

#include "content/content_tables.h"
#include "script/command.h"

namespace Vellmoor {

// A command without a row, or a row without a command, is a fault of the content.
void AddFormsOfCommands(ContentTables& content, const ScriptCommands& commands);

}  // namespace Vellmoor
