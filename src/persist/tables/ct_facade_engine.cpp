/*
 * Hands what the game's helper supplies to the tables, the row schema and the timers, without
 * loading a table itself.
 */
#include "persist/tables/ct_facade_engine.h"

#include "persist/tables/bean_node_map.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"
#include "persist/tables/ct_proto_buf_tools.h"
#include "util/common/exe_timer.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

void CTFacadeEngine::ColdBind(std::shared_ptr<IInitHelper> helper) {
    if (!KTUtils::Inited()) throw Error("程序编写错误：CTFacadeEngine.ColdBind之前必须先初始化KTUtils。");
    ExeTimer::Disabled = !helper->ShowExeTimer();
    ExeTimerSum::Disabled = !helper->ShowExeTimer();
    // Has to come before a table file is read, since the class numbers in it are looked up in this
    // schema.
    CTProtoBufTools::Reset(helper->ProtoBufTypes());
    auto& tables = ConfigTable::Instance();
    // Shares ownership of the helper and asks it at each load; the other loaders are fetched once,
    // here.
    tables.DoLoadData = [helper] { return helper->LoadConfigTableData(); };
    tables.DoLoadDataAsStream = helper->LoadConfigTableDataAsStream();
    tables.DoLoadDataV2 = helper->LoadConfigTableDataV2();
    BeanNodeMap::ColdBind(helper->XMLBeanMaps());
    tables.LoadDesignModeDelegate = helper->ResourceManagerLoadDesignModeDelegate();
    tables.LoadDesignModeDelegateV2 = helper->ResourceManagerLoadDesignModeDelegateV2();
}

}  // namespace Vellmoor
