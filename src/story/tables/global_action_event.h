// An order that a regulator can be given, with the choices that it leaves.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class GlobalActionEvent : public KeyedPojo {
  public:
    FIELD(Text, title);
    FIELD(Text, desc);
    FIELD(Text, picture);
    FIELD(Text, tag);
    FORM_FIELD("{condition}\n...", Text, happenConditions);
    FORM_FIELD("{script}\n...", Text, happenActions);
    FIELD(Text, select1);
    FORM_FIELD("{script}\n...", Text, selectAction1);
    FIELD(Text, select2);
    FORM_FIELD("{script}\n...", Text, selectAction2);
    FIELD(Text, select3);
    FORM_FIELD("{script}\n...", Text, selectAction3);
    FIELD(Text, select4);
    FORM_FIELD("{script}\n...", Text, selectAction4);

    static Row<GlobalActionEvent> GetEvent(std::string_view key) {
        return ConfigTable::Get<GlobalActionEvent>(key);
    }
};

}  // namespace Vellmoor
