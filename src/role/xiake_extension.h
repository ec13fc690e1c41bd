// Everything that can be asked of a single role, and every way in which it changes. Whoever needs little of
// it includes the room that he needs; lines of content need most of them.
#pragma once

#include "role/attributes/attribute_names.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/belongings/bag.h"
#include "role/belongings/hobbies.h"
#include "role/condition/execution_points.h"
#include "role/condition/favour_of_gods.h"
#include "role/condition/health.h"
#include "role/condition/mood.h"
#include "role/identity/identity.h"
#include "role/memory/behavior_reports.h"
#include "role/purse/personal_money.h"
#include "role/purse/wage.h"
#include "role/relations/relations.h"
#include "role/soldiers/soldier_groups.h"
#include "role/traits/satiation.h"
#include "role/traits/skills.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/secret_techniques.h"
