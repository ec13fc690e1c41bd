// Where the records learn the classes of their children, so that their headers need none of them.
#include "articles/records/article_instance_sp.h"
#include "arts/records/wu_xue_sp.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "sect/records/hallvar_state_sp.h"
#include "sect/records/hallvar_wu_xue_sp.h"
#include "sect/records/lineage_mission_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

ArticleInstanceSP::ArticleInstanceSP() = default;
FactionSP::FactionSP() = default;
HallvarLiuPaiTemplateSP::HallvarLiuPaiTemplateSP() = default;
HallvarStateSP::HallvarStateSP() = default;
HallvarWuXueSP::HallvarWuXueSP() = default;
LineageMissionSP::LineageMissionSP() = default;
StrategyTreeSP::StrategyTreeSP() = default;
TransactionGoodSP::TransactionGoodSP() = default;
TransactionTableSP::TransactionTableSP() = default;
WuXueSP::WuXueSP() = default;

}  // namespace Vellmoor
