// Operations whose bodies still have to be written.
#include "articles/records/article_instance_sp.h"
#include "arts/records/wu_xue_sp.h"
#include "base/errors.h"
#include "base/not_built.h"
#include "battle/attributes/battle_atrribute.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/belongings/bag.h"
#include "role/belongings/hobbies.h"
#include "role/condition/execution_points.h"
#include "role/condition/favour_of_gods.h"
#include "role/condition/health.h"
#include "role/condition/mood.h"
#include "role/memory/behavior_reports.h"
#include "role/purse/personal_money.h"
#include "role/purse/wage.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/relations/relations.h"
#include "role/soldiers/soldier_groups.h"
#include "role/traits/satiation.h"
#include "role/traits/skills.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/secret_techniques.h"
#include "script/game_script_trigger_machine.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

// Answers calls on a role's attributes, belongings, condition, money, relations, soldiers, traits
// and martial arts with fixed results. Each function first hands its own dotted name to NotBuilt,
// and what follows depends on the return type: void functions end, functions returning by value
// give back an empty-brace value, const-reference getters return an empty static object, and
// mutable-reference getters throw Error. The parameters are unnamed, so no result depends on the
// role or on the other arguments. The functions do not call one another and share no state, so a
// setter here has no effect on its getter and call order does not matter.
float XiaKeExtension::GetXiaKeAttributeNumberForChinese(RoleSP& /*role*/, std::string_view /*attribute*/) {
    // The text is a hand-typed literal in the form XiaKeExtension.Method, with a dot instead of
    // the C++ double colon. Nothing ties it to the function's real name, so renaming a method
    // leaves the old text in place until it is edited too.
    NotBuilt("XiaKeExtension.GetXiaKeAttributeNumberForChinese");
    // Empty braces initialise whatever return type the signature declares: 0.0f here, 0 for
    // int32_t, false for bool, and an empty std::string or std::vector elsewhere. Such a value
    // looks like an ordinary answer, so a caller cannot tell it from a real zero.
    return {};
}

// A definition written with a qualified name needs a matching declaration already visible in
// XiaKeExtension. Changing a parameter type here alone therefore fails to compile; the header must
// change with it. These are also ordinary non-inline definitions, so a second body in another
// source file would clash at link time unless this one is removed.
void XiaKeExtension::ChangeXiaKeResAttribute(RoleSP& /*role*/, std::string_view /*attribute*/, Sign /*sign*/,
                                             int32_t /*number*/) {
    NotBuilt("XiaKeExtension.ChangeXiaKeResAttribute");
}

void XiaKeExtension::ChangeXiaKeAdvAttribute(RoleSP& /*role*/, std::string_view /*attribute*/, Sign /*sign*/,
                                             int32_t /*number*/) {
    NotBuilt("XiaKeExtension.ChangeXiaKeAdvAttribute");
}

std::string XiaKeExtension::XiaKeToString(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.XiaKeToString");
    return {};
}

// The role is const here and mutable in SetXiaKeBaseAttributeLv, so code that holds only a const
// role can read a level but cannot set one.
int32_t XiaKeExtension::GetXiaKeBaseAttributeLv(const RoleSP& /*role*/, std::string_view /*attribute*/) {
    NotBuilt("XiaKeExtension.GetXiaKeBaseAttributeLv");
    return {};
}

int32_t XiaKeExtension::GetXiaKeBaseAttributeAptitude(const RoleSP& /*role*/,
                                                      std::string_view /*attribute*/) {
    NotBuilt("XiaKeExtension.GetXiaKeBaseAttributeAptitude");
    return {};
}

float XiaKeExtension::GetXiaKeBaseAttributeExp(const RoleSP& /*role*/, std::string_view /*attribute*/) {
    NotBuilt("XiaKeExtension.GetXiaKeBaseAttributeExp");
    return {};
}

// A level passed in is not kept. After a call with level 5, GetXiaKeBaseAttributeLv for the same
// role and attribute still yields 0.
void XiaKeExtension::SetXiaKeBaseAttributeLv(RoleSP& /*role*/, std::string_view /*attribute*/,
                                             int32_t /*level*/) {
    NotBuilt("XiaKeExtension.SetXiaKeBaseAttributeLv");
}

void XiaKeExtension::SetXiaKeBaseAttributeExp(RoleSP& /*role*/, std::string_view /*attribute*/,
                                              float /*exp*/) {
    NotBuilt("XiaKeExtension.SetXiaKeBaseAttributeExp");
}

int32_t XiaKeExtension::GetXiaKeSumAptitude(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeSumAptitude");
    return {};
}

int32_t XiaKeExtension::GetXiaKeBaseAttributeAptitudeLv(const RoleSP& /*role*/,
                                                        std::string_view /*attribute*/) {
    NotBuilt("XiaKeExtension.GetXiaKeBaseAttributeAptitudeLv");
    return {};
}

int32_t XiaKeExtension::GetXiaKeAptitudeLeve(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeAptitudeLeve");
    return {};
}

// Takes the sum itself and no role, so a grade can be asked for without a character at hand. The
// argument is not read: sums of 0 and 300 both give 0.
int32_t XiaKeExtension::AptitudeGradeOfSum(int32_t /*sum*/) {
    NotBuilt("XiaKeExtension.AptitudeGradeOfSum");
    return {};
}

// Neither onePoint nor gameWorldLv changes the answer, which is 0.0f for both values of the flag
// and for each world level.
float XiaKeExtension::GetXiaKeBaseAttributeNumber(const RoleSP& /*role*/, std::string_view /*attribute*/,
                                                  bool /*onePoint*/, int /*gameWorldLv*/) {
    NotBuilt("XiaKeExtension.GetXiaKeBaseAttributeNumber");
    return {};
}

float XiaKeExtension::GetXiaKBaseAttributeFinalNumber(RoleSP& /*role*/, std::string_view /*attribute*/) {
    NotBuilt("XiaKeExtension.GetXiaKBaseAttributeFinalNumber");
    return {};
}

// The 0.0f returned is neutral when a caller adds it to another number, but it would wipe out a
// product if used as a factor.
float XiaKeExtension::GetXiaKeBaseAttributeHallvarPositionAddition(const RoleSP& /*role*/,
                                                                   std::string_view /*attribute*/) {
    NotBuilt("XiaKeExtension.GetXiaKeBaseAttributeHallvarPositionAddition");
    return {};
}

int32_t XiaKeExtension::GetXiaKeWuLi(const RoleSP& /*role*/, int /*gameWorldLv*/) {
    NotBuilt("XiaKeExtension.GetXiaKeWuLi");
    return {};
}

int32_t XiaKeExtension::GetXiaKeSumBaseAttribute(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeSumBaseAttribute");
    return {};
}

int32_t XiaKeExtension::GetXiaKeBaseAttributeSumExp(const RoleSP& /*role*/, std::string_view /*attribute*/) {
    NotBuilt("XiaKeExtension.GetXiaKeBaseAttributeSumExp");
    return {};
}

// Returns a float where SetXiaKeBaseAttributeExp returns nothing. The result is 0.0f whatever exp
// is, so passing 12.5 does not give 12.5 back.
float XiaKeExtension::ChangeXiaKeBaseAttributeExp(RoleSP& /*role*/, std::string_view /*attribute*/,
                                                  float /*exp*/) {
    NotBuilt("XiaKeExtension.ChangeXiaKeBaseAttributeExp");
    return {};
}

float XiaKeExtension::AwardXiaKeBaseAttributeExp(RoleSP& /*role*/, std::string_view /*attribute*/,
                                                 float /*exp*/) {
    NotBuilt("XiaKeExtension.AwardXiaKeBaseAttributeExp");
    return {};
}

void XiaKeExtension::ForceSetXiaKeBaseAttribute(RoleSP& /*role*/, std::string_view /*attribute*/,
                                                float /*number*/) {
    NotBuilt("XiaKeExtension.ForceSetXiaKeBaseAttribute");
}

// Hands out a mutable reference, so it needs a real object to bind to and cannot use empty braces
// as the by-value functions do. Callers must be ready for an exception instead of a default
// object.
XiaKeAttribute& XiaKeExtension::XiaKeAttr(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.XiaKeAttr");
    // Throwing ends the function without binding a reference. A shared static object in its place
    // would let a write made through one role show up through another. If NotBuilt returns, this
    // is the statement that stops the caller.
    throw Error("not built");
}

BattleAtrribute& XiaKeExtension::BattleAttr(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.BattleAttr");
    throw Error("not built");
}

// Gives access by mutable reference, while ExportTriggerMachine returns a separate object by
// value. Edits made through a reference reach the referred object; edits to an exported machine
// stay with the caller.
GameScriptTriggerMachine& XiaKeExtension::TriggerMachine(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.TriggerMachine");
    throw Error("not built");
}

void XiaKeExtension::RefreshTriggerMachine(RoleSP& /*role*/, int /*gameLv*/) {
    NotBuilt("XiaKeExtension.RefreshTriggerMachine");
}

GameScriptTriggerMachine XiaKeExtension::ExportTriggerMachine(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.ExportTriggerMachine");
    // The object is built and returned by value, so GameScriptTriggerMachine must be a complete
    // type that empty braces can construct. A forward declaration would be enough for the
    // reference returned by TriggerMachine but not for this.
    return {};
}

std::vector<std::string> XiaKeExtension::ExportSoldierTriggers(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.ExportSoldierTriggers");
    return {};
}

void XiaKeExtension::AddTemporaryTrigger(RoleSP& /*role*/, std::string_view /*line*/) {
    NotBuilt("XiaKeExtension.AddTemporaryTrigger");
}

// The vector form and the single-line form pass the same text to NotBuilt, so that text alone does
// not tell which of the two was called.
void XiaKeExtension::AddTemporaryTrigger(RoleSP& /*role*/, const std::vector<std::string>& /*lines*/) {
    NotBuilt("XiaKeExtension.AddTemporaryTrigger");
}

void XiaKeExtension::ClearTemporaryTrigger(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.ClearTemporaryTrigger");
}

// The equipment flag, the excluded tags and the permission do not narrow anything here, because
// none of them is read. The list comes back by value, so the caller owns it and may sort or trim
// it.
Articles XiaKeExtension::GetArticleList(const RoleSP& /*role*/, bool /*includEquip*/,
                                        const std::vector<std::string>& /*exceptTag*/,
                                        int /*permissionTag*/) {
    NotBuilt("XiaKeExtension.GetArticleList");
    return {};
}

Shared<ArticleInstanceSP> XiaKeExtension::GetArticleMatchSourceKey(const RoleSP& /*role*/,
                                                                   std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.GetArticleMatchSourceKey");
    return {};
}

// The overload is chosen by the presence of the third argument. That argument is a bool, and a raw
// pointer converts to bool implicitly, so a string literal passed there by mistake would compile
// and arrive as true.
Shared<ArticleInstanceSP> XiaKeExtension::GetArticleMatchSourceKey(const RoleSP& /*role*/,
                                                                   std::string_view /*key*/,
                                                                   bool /*isPrivate*/) {
    NotBuilt("XiaKeExtension.GetArticleMatchSourceKey");
    return {};
}

Shared<ArticleInstanceSP> XiaKeExtension::GetArticleMatchName(const RoleSP& /*role*/,
                                                              std::string_view /*name*/) {
    NotBuilt("XiaKeExtension.GetArticleMatchName");
    return {};
}

bool XiaKeExtension::HasArticleMatchSourceKey(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.HasArticleMatchSourceKey");
    return {};
}

// Answers false for each name, which agrees with GetArticleMatchName handing back an empty-brace
// handle. A caller that tests here first will not go on to fetch.
bool XiaKeExtension::HasArticleMatchName(const RoleSP& /*role*/, std::string_view /*name*/) {
    NotBuilt("XiaKeExtension.HasArticleMatchName");
    return {};
}

bool XiaKeExtension::HasArticleInWareHouseMatchTag(const RoleSP& /*role*/, std::string_view /*tag*/) {
    NotBuilt("XiaKeExtension.HasArticleInWareHouseMatchTag");
    return {};
}

bool XiaKeExtension::HasArticleInWareHouseMatchFeature(const RoleSP& /*role*/, std::string_view /*feature*/) {
    NotBuilt("XiaKeExtension.HasArticleInWareHouseMatchFeature");
    return {};
}

void XiaKeExtension::AddArticle(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*article*/) {
    NotBuilt("XiaKeExtension.AddArticle");
}

void XiaKeExtension::RemoveArticle(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*article*/,
                                   int /*count*/) {
    NotBuilt("XiaKeExtension.RemoveArticle");
}

// Picked when the second argument is a key instead of an article handle. Both forms report the
// same text, and count is ignored in both.
void XiaKeExtension::RemoveArticle(RoleSP& /*role*/, std::string_view /*key*/, int /*count*/) {
    NotBuilt("XiaKeExtension.RemoveArticle");
}

Shared<ArticleInstanceSP> XiaKeExtension::GetCurrentEquipment(const RoleSP& /*role*/, ArticleType /*type*/) {
    NotBuilt("XiaKeExtension.GetCurrentEquipment");
    return {};
}

// There is no slot parameter, although GetCurrentEquipment asks by ArticleType. The equipment
// handle is therefore the only thing in the call from which a slot could be worked out.
void XiaKeExtension::SetCurrentEquipment(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*equip*/) {
    NotBuilt("XiaKeExtension.SetCurrentEquipment");
}

void XiaKeExtension::TakeOff(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*equip*/) {
    NotBuilt("XiaKeExtension.TakeOff");
}

Shared<TransactionTableSP> XiaKeExtension::GetTransaction(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.GetTransaction");
    return {};
}

void XiaKeExtension::RemoveTransaction(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.RemoveTransaction");
}

// Returns the map by value. Changing the returned map affects only the caller's copy, so a hobby
// has to go through AddHobby instead.
OrderedMap<int32_t> XiaKeExtension::GetHobbyDic(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetHobbyDic");
    return {};
}

void XiaKeExtension::AddHobby(RoleSP& /*role*/, std::string_view /*tag*/, int32_t /*number*/) {
    NotBuilt("XiaKeExtension.AddHobby");
}

std::string XiaKeExtension::GetHobbyString(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetHobbyString");
    return {};
}

// The role is const but the article is not, so a caller with a const ArticleInstanceSP cannot use
// this function.
int32_t XiaKeExtension::GetArticleHobby(const RoleSP& /*role*/, ArticleInstanceSP& /*article*/) {
    NotBuilt("XiaKeExtension.GetArticleHobby");
    return {};
}

int32_t XiaKeExtension::GetXiaKeExecution(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeExecution");
    return {};
}

// Returns 0, as GetXiaKeExecution does. Comparing the two gives 0 < 0, which is false, and 0 >= 0,
// which is true. A caller must not use this result as an integer divisor without checking it,
// since dividing by zero is undefined. Unlike the current value, the maximum needs a mutable role.
int32_t XiaKeExtension::GetXiaKeMaxExecution(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeMaxExecution");
    return {};
}

// The last flag separates setting a value from changing it by an amount, going by the parameter
// name. It has no effect in this body, and the role is not touched.
void XiaKeExtension::ChangeXiaKeExecution(RoleSP& /*role*/, int32_t /*execution*/, bool /*isSet*/) {
    NotBuilt("XiaKeExtension.ChangeXiaKeExecution");
}

void XiaKeExtension::FitXiaKeExecution(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.FitXiaKeExecution");
}

int32_t XiaKeExtension::GetXiaKeOccupyExection(RoleSP& /*role*/, std::string_view /*target*/) {
    NotBuilt("XiaKeExtension.GetXiaKeOccupyExection");
    return {};
}

void XiaKeExtension::SetXiaKeOccupyExection(RoleSP& /*role*/, std::string_view /*target*/,
                                            int32_t /*number*/) {
    NotBuilt("XiaKeExtension.SetXiaKeOccupyExection");
}

int32_t XiaKeExtension::GetXiaKeExecutionRestoreCount(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeExecutionRestoreCount");
    return {};
}

void XiaKeExtension::SetXiaKeExecutionRestoreCount(RoleSP& /*role*/, int32_t /*count*/) {
    NotBuilt("XiaKeExtension.SetXiaKeExecutionRestoreCount");
}

int32_t XiaKeExtension::GetXiaKeExecutionRestoreNummber(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeExecutionRestoreNummber");
    return {};
}

void XiaKeExtension::SetXiaKeExecutionRestoreNummber(RoleSP& /*role*/, int32_t /*number*/) {
    NotBuilt("XiaKeExtension.SetXiaKeExecutionRestoreNummber");
}

// Answers false even straight after SetCanDoInteraction was called with true, because the two
// functions have no storage in common.
bool XiaKeExtension::CanDoInteraction(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.CanDoInteraction");
    return {};
}

void XiaKeExtension::SetCanDoInteraction(RoleSP& /*role*/, bool /*value*/) {
    NotBuilt("XiaKeExtension.SetCanDoInteraction");
}

void XiaKeExtension::RestoreXiaKeXingXia(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.RestoreXiaKeXingXia");
}

int32_t XiaKeExtension::GetLuckNumber(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetLuckNumber");
    return {};
}

int32_t XiaKeExtension::GetTiZhiNumber(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetTiZhiNumber");
    return {};
}

int32_t XiaKeExtension::GetYinYuanNumber(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetYinYuanNumber");
    return {};
}

// The 0 returned is also a usable first index, not a marker such as -1. Code that indexes a table
// with it will read the first entry, and must make sure the table is not empty.
int32_t XiaKeExtension::GetLuckRangeIndex(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetLuckRangeIndex");
    return {};
}

// Gives 0.0f, so a caller's test such as percent <= 0 is true for each role.
float XiaKeExtension::GetHpPrecent(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetHpPrecent");
    return {};
}

int32_t XiaKeExtension::ChangeHp(RoleSP& /*role*/, int32_t /*hp*/, bool /*isSet*/) {
    NotBuilt("XiaKeExtension.ChangeHp");
    return {};
}

// The trailing bool is named percent here and isSet in the other ChangeHp. Moving a call from one
// overload to the other means rethinking that flag, because the compiler accepts true or false in
// both places.
int32_t XiaKeExtension::ChangeHp(RoleSP& /*role*/, Sign /*sign*/, int32_t /*hp*/, bool /*percent*/) {
    NotBuilt("XiaKeExtension.ChangeHp");
    return {};
}

// Takes a const role, unlike GetHpPrecent and both ChangeHp forms, so it can be called from code
// that may only read the role.
int32_t XiaKeExtension::GetFixMaxHp(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetFixMaxHp");
    return {};
}

void XiaKeExtension::ChangeFixMaxHp(RoleSP& /*role*/, Sign /*sign*/, int32_t /*number*/) {
    NotBuilt("XiaKeExtension.ChangeFixMaxHp");
}

int32_t XiaKeExtension::GetMoodiMax(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetMoodiMax");
    return {};
}

// Both this lower bound and GetMoodiMax give 0, so the range they describe is the single value 0.
// Clamping a mood of 50 between them gives 0.
int32_t XiaKeExtension::GetMoodMin(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetMoodMin");
    return {};
}

int32_t XiaKeExtension::GetMoodFinal(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetMoodFinal");
    return {};
}

// Returns a number as well as taking the role by mutable reference. That number is 0 whatever the
// role holds, and the role is left as it was.
int32_t XiaKeExtension::FitMoodRange(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.FitMoodRange");
    return {};
}

int32_t XiaKeExtension::ChangeMood(RoleSP& /*role*/, int32_t /*number*/, bool /*isSet*/) {
    NotBuilt("XiaKeExtension.ChangeMood");
    return {};
}

int32_t XiaKeExtension::GetXiaYiMax(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaYiMax");
    return {};
}

int32_t XiaKeExtension::GetXiaYiMin(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaYiMin");
    return {};
}

int32_t XiaKeExtension::GetXiaYiFinal(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaYiFinal");
    return {};
}

int32_t XiaKeExtension::FitXiaYiRange(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.FitXiaYiRange");
    return {};
}

// The result is 0 whether xiayi is 10 or -10 and whether or not isSet is true, so it does not tell
// a caller how much was applied.
int32_t XiaKeExtension::ChangeXiaYi(RoleSP& /*role*/, int32_t /*xiayi*/, bool /*isSet*/) {
    NotBuilt("XiaKeExtension.ChangeXiaYi");
    return {};
}

Shared<XiaKeBehaviorReport> XiaKeExtension::GetCurrentBehaviorReport(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetCurrentBehaviorReport");
    return {};
}

Shared<XiaKeBehaviorReport> XiaKeExtension::GetBehaviorReportMatchTime(const RoleSP& /*role*/, int /*year*/,
                                                                       int /*month*/, int /*day*/) {
    NotBuilt("XiaKeExtension.GetBehaviorReportMatchTime");
    return {};
}

// Answers false for each date. A caller that creates a report whenever none is found would take
// that branch on each call, including repeated calls for the same day.
bool XiaKeExtension::HasBehaviorReportMatchTime(const RoleSP& /*role*/, int /*year*/, int /*month*/,
                                                int /*day*/) {
    NotBuilt("XiaKeExtension.HasBehaviorReportMatchTime");
    return {};
}

// Four plain ints follow the role in the order year, month, day, pastDay. The compiler cannot
// notice two of them being swapped, so the order must be checked at each call.
void XiaKeExtension::ClearOverdueReport(RoleSP& /*role*/, int /*year*/, int /*month*/, int /*day*/,
                                        int /*pastDay*/) {
    NotBuilt("XiaKeExtension.ClearOverdueReport");
}

std::string XiaKeExtension::XiaKeBehaviorReportToString(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.XiaKeBehaviorReportToString");
    return {};
}

std::string XiaKeExtension::GetXiaKeExperienceSelect(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetXiaKeExperienceSelect");
    return {};
}

void XiaKeExtension::AddXiaKeExperienceSelect(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.AddXiaKeExperienceSelect");
}

Money XiaKeExtension::GetPersonalMoney(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetPersonalMoney");
    return {};
}

// GetPersonalMoney returns a Money, while this and GetPersonalMoneyWen return plain int32_t. Once
// the number has left the function its type no longer says which unit it is in.
int32_t XiaKeExtension::GetPersonalMoneyLiang(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetPersonalMoneyLiang");
    return {};
}

int32_t XiaKeExtension::GetPersonalMoneyWen(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetPersonalMoneyWen");
    return {};
}

std::string XiaKeExtension::GetPersonalMoneyChinese(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetPersonalMoneyChinese");
    return {};
}

void XiaKeExtension::ChangePersonalMoney(RoleSP& /*role*/, Sign /*sign*/, std::string_view /*money*/) {
    NotBuilt("XiaKeExtension.ChangePersonalMoney");
}

// The amount is named liang here and wen in ChangePersonalMoneyWen, and both are int32_t. Choosing
// the wrong function compiles without complaint, so the unit has to be checked by eye.
void XiaKeExtension::ChangePersonalMoney(RoleSP& /*role*/, Sign /*sign*/, int32_t /*liang*/) {
    NotBuilt("XiaKeExtension.ChangePersonalMoney");
}

// This form has no Sign parameter, so the direction of the change is not given separately from the
// text. The three ChangePersonalMoney overloads report the same name to NotBuilt.
void XiaKeExtension::ChangePersonalMoney(RoleSP& /*role*/, std::string_view /*money*/) {
    NotBuilt("XiaKeExtension.ChangePersonalMoney");
}

void XiaKeExtension::ChangePersonalMoneyWen(RoleSP& /*role*/, Sign /*sign*/, int32_t /*wen*/) {
    NotBuilt("XiaKeExtension.ChangePersonalMoneyWen");
}

Money XiaKeExtension::GetWage(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetWage");
    return {};
}

float XiaKeExtension::GetWageNumber(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetWageNumber");
    return {};
}

// Takes a Money by value, whereas ChangeWage takes a plain liang count with a flag. Neither call
// alters what GetWage or GetWageNumber returns afterwards.
void XiaKeExtension::SetWage(RoleSP& /*role*/, Money /*wage*/) {
    NotBuilt("XiaKeExtension.SetWage");
}

void XiaKeExtension::ChangeWage(RoleSP& /*role*/, int32_t /*liang*/, bool /*isSet*/) {
    NotBuilt("XiaKeExtension.ChangeWage");
}

float XiaKeExtension::GetTanWuLv(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetTanWuLv");
    return {};
}

Shared<RoleRelationTableSP> XiaKeExtension::GetRelationTable(const RoleSP& /*role*/,
                                                             std::string_view /*memberKey*/) {
    NotBuilt("XiaKeExtension.GetRelationTable");
    return {};
}

void XiaKeExtension::RemoveRelationTable(RoleSP& /*role*/, std::string_view /*memberKey*/) {
    NotBuilt("XiaKeExtension.RemoveRelationTable");
}

int32_t XiaKeExtension::GetRelationNumberWithSb(RoleSP& /*role*/, std::string_view /*memberKey*/) {
    NotBuilt("XiaKeExtension.GetRelationNumberWithSb");
    return {};
}

std::string XiaKeExtension::GetRelationNumberDetailWithSb(RoleSP& /*role*/, std::string_view /*memberKey*/) {
    NotBuilt("XiaKeExtension.GetRelationNumberDetailWithSb");
    return {};
}

void XiaKeExtension::ChangeRelationNumber(RoleSP& /*role*/, std::string_view /*memberKey*/,
                                          int32_t /*number*/, bool /*isSet*/) {
    NotBuilt("XiaKeExtension.ChangeRelationNumber");
}

// The overloads differ in their last two parameters: a number and then a flag in the other, a sign
// and then a number here. Both report the same text.
void XiaKeExtension::ChangeRelationNumber(RoleSP& /*role*/, std::string_view /*memberKey*/, Sign /*sign*/,
                                          int32_t /*number*/) {
    NotBuilt("XiaKeExtension.ChangeRelationNumber");
}

void XiaKeExtension::ChangeRelationNumberWithZhangMen(RoleSP& /*role*/, int32_t /*number*/) {
    NotBuilt("XiaKeExtension.ChangeRelationNumberWithZhangMen");
}

// Works on a relation record instead of a role and a member key, so the caller has to obtain the
// record first. The reference cannot be empty, which means a handle from GetRelationTable must be
// checked before it is dereferenced for this call.
bool XiaKeExtension::CheackIsRalationShipType(const RoleRelationTableSP& /*relation*/,
                                              std::string_view /*word*/) {
    NotBuilt("XiaKeExtension.CheackIsRalationShipType");
    return {};
}

// The member key and the word are neighbouring string views, so swapping them still compiles.
// RemoveRelationShip uses the same order.
void XiaKeExtension::ChangeRelationShip(RoleSP& /*role*/, std::string_view /*memberKey*/,
                                        std::string_view /*word*/) {
    NotBuilt("XiaKeExtension.ChangeRelationShip");
}

void XiaKeExtension::RemoveRelationShip(RoleSP& /*role*/, std::string_view /*memberKey*/,
                                        std::string_view /*word*/) {
    NotBuilt("XiaKeExtension.RemoveRelationShip");
}

void XiaKeExtension::UpdateRelationDesc(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.UpdateRelationDesc");
}

int32_t XiaKeExtension::GetLeaderSoliderCount(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetLeaderSoliderCount");
    return {};
}

int32_t XiaKeExtension::GetSoliderGroupCount(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetSoliderGroupCount");
    return {};
}

int32_t XiaKeExtension::GetSoliderGroupDeadCount(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetSoliderGroupDeadCount");
    return {};
}

int32_t XiaKeExtension::GetSoliderGroupLiveCount(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetSoliderGroupLiveCount");
    return {};
}

// Returns a const reference, so a caller can look at the groups but not change them through it.
// Changes have to go through functions such as AddSoldierGroup and RemoveSoldierGroup.
const SoldierGroups& XiaKeExtension::GetSoldierGroups(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetSoldierGroups");
    // The declared return type is a const reference, and remove_cvref_t strips both parts to leave
    // a plain SoldierGroups that can be default-constructed. It is static because a normal local
    // would be destroyed on return and leave the reference dangling. It is built once, on the
    // first call that gets here, and shared by calls for different roles.
    static std::remove_cvref_t<const SoldierGroups&> none;
    return none;
}

Shared<RoleSoldierGroupSP> XiaKeExtension::GetSoldierGroup(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.GetSoldierGroup");
    return {};
}

bool XiaKeExtension::HasSoldierGroup(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.HasSoldierGroup");
    return {};
}

bool XiaKeExtension::HasSoldierGroupTemplate(const RoleSP& /*role*/, int32_t /*index*/) {
    NotBuilt("XiaKeExtension.HasSoldierGroupTemplate");
    return {};
}

// Template, level and count are three int32_t values in a row, so a call with them in the wrong
// order still compiles.
void XiaKeExtension::AddSoldierGroup(RoleSP& /*role*/, int32_t /*liupaiTemplate*/, int32_t /*level*/,
                                     int32_t /*count*/) {
    NotBuilt("XiaKeExtension.AddSoldierGroup");
}

void XiaKeExtension::RemoveSoldierGroup(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.RemoveSoldierGroup");
}

void XiaKeExtension::RestoreSoldierGroup(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.RestoreSoldierGroup");
}

std::string XiaKeExtension::KeyOf(const RoleSoldierGroupSP& /*group*/) {
    NotBuilt("XiaKeExtension.KeyOf");
    return {};
}

// Counts for one group record, while GetSoliderGroupLiveCount takes the whole role. Both give 0.
int32_t XiaKeExtension::LiveCount(const RoleSoldierGroupSP& /*group*/) {
    NotBuilt("XiaKeExtension.LiveCount");
    return {};
}

void XiaKeExtension::ChangeCount(RoleSoldierGroupSP& /*group*/, int32_t /*number*/) {
    NotBuilt("XiaKeExtension.ChangeCount");
}

void XiaKeExtension::ChangeDeadCount(RoleSoldierGroupSP& /*group*/, int32_t /*number*/) {
    NotBuilt("XiaKeExtension.ChangeDeadCount");
}

void XiaKeExtension::RestoreLive(RoleSoldierGroupSP& /*group*/) {
    NotBuilt("XiaKeExtension.RestoreLive");
}

int32_t XiaKeExtension::GetSatiationValue(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetSatiationValue");
    return {};
}

int32_t XiaKeExtension::GetDrugResistanceValue(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetDrugResistanceValue");
    return {};
}

void XiaKeExtension::ChangeSatiation(RoleSP& /*role*/, Sign /*sign*/, int32_t /*levels*/) {
    NotBuilt("XiaKeExtension.ChangeSatiation");
}

void XiaKeExtension::ChangeDrugResistance(RoleSP& /*role*/, Sign /*sign*/, int32_t /*levels*/) {
    NotBuilt("XiaKeExtension.ChangeDrugResistance");
}

Shared<RoleTraitSP> XiaKeExtension::GetSkill(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.GetSkill");
    return {};
}

// Looks up by skillKey where GetSkill takes key. Both are string views, so the type system does
// not stop a caller from passing one kind to the other.
Shared<RoleTraitSP> XiaKeExtension::GetSkillMatchSkillKey(const RoleSP& /*role*/,
                                                          std::string_view /*skillKey*/) {
    NotBuilt("XiaKeExtension.GetSkillMatchSkillKey");
    return {};
}

int32_t XiaKeExtension::SkillLevel(const RoleTraitSP& /*trait*/) {
    NotBuilt("XiaKeExtension.SkillLevel");
    return {};
}

int32_t XiaKeExtension::ChangeSkillExp(RoleSP& /*role*/, std::string_view /*skillKey*/, int32_t /*exp*/) {
    NotBuilt("XiaKeExtension.ChangeSkillExp");
    return {};
}

std::string XiaKeExtension::GetLearningSkill(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetLearningSkill");
    return {};
}

void XiaKeExtension::SetLearningSkill(RoleSP& /*role*/, std::string_view /*skill*/) {
    NotBuilt("XiaKeExtension.SetLearningSkill");
}

void XiaKeExtension::AddLearningSkill(RoleSP& /*role*/, std::string_view /*skill*/) {
    NotBuilt("XiaKeExtension.AddLearningSkill");
}

// Takes a const role and answers false for each skill, so a caller that uses it as a gate before
// SetLearningSkill or AddLearningSkill will not get past it.
bool XiaKeExtension::CanLearningSkill(const RoleSP& /*role*/, std::string_view /*skill*/) {
    NotBuilt("XiaKeExtension.CanLearningSkill");
    return {};
}

int32_t XiaKeExtension::ChangeLearningSkillExp(RoleSP& /*role*/, int32_t /*exp*/) {
    NotBuilt("XiaKeExtension.ChangeLearningSkillExp");
    return {};
}

// The skill key comes before the student key. HasSkillStudent and
// RemoveSkillStudentMatchStudentKey take only the student key, so they cannot limit themselves to
// one skill.
void XiaKeExtension::AddSkillStudent(RoleSP& /*role*/, std::string_view /*skillKey*/,
                                     std::string_view /*studentKey*/) {
    NotBuilt("XiaKeExtension.AddSkillStudent");
}

void XiaKeExtension::RemoveSkillStudentMatchStudentKey(RoleSP& /*role*/, std::string_view /*studentKey*/) {
    NotBuilt("XiaKeExtension.RemoveSkillStudentMatchStudentKey");
}

bool XiaKeExtension::HasSkillStudent(RoleSP& /*role*/, std::string_view /*studentKey*/) {
    NotBuilt("XiaKeExtension.HasSkillStudent");
    return {};
}

std::vector<std::string> XiaKeExtension::GetSkillStudent(RoleSP& /*role*/, std::string_view /*skillKey*/) {
    NotBuilt("XiaKeExtension.GetSkillStudent");
    return {};
}

// Returns a const reference, while the overload with a permission returns a Traits by value. Copy
// the result of this one if a private list is needed; the other already gives the caller its own
// object.
const Traits& XiaKeExtension::GetRoleTraits(const RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetRoleTraits");
    // This static belongs to this function alone and is separate from the one in GetSoldierGroups.
    // Being static, it stays valid after the return, and two roles get a reference to the same
    // object.
    static std::remove_cvref_t<const Traits&> none;
    return none;
}

Traits XiaKeExtension::GetRoleTraits(const RoleSP& /*role*/, RoleTraitPermission /*permission*/) {
    NotBuilt("XiaKeExtension.GetRoleTraits");
    return {};
}

Shared<RoleTraitSP> XiaKeExtension::GetRoleTrait(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.GetRoleTrait");
    return {};
}

bool XiaKeExtension::HasTrait(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.HasTrait");
    return {};
}

Shared<RoleTraitSP> XiaKeExtension::GetRoleTraitSPMatchSeries(const RoleSP& /*role*/,
                                                              std::string_view /*series*/) {
    NotBuilt("XiaKeExtension.GetRoleTraitSPMatchSeries");
    return {};
}

Row<RoleTrait> XiaKeExtension::TraitData(const RoleTraitSP& /*trait*/) {
    NotBuilt("XiaKeExtension.TraitData");
    return {};
}

int32_t XiaKeExtension::SeriesStrength(const RoleTraitSP& /*trait*/, std::string_view /*series*/) {
    NotBuilt("XiaKeExtension.SeriesStrength");
    return {};
}

// Reports an outcome as a bool, which both AddTrait forms do not. The answer is false, so a caller
// that reacts to success will skip that step.
bool XiaKeExtension::GainTrait(RoleSP& /*role*/, std::string_view /*key*/,
                               RoleTraitPermission /*permission*/) {
    NotBuilt("XiaKeExtension.GainTrait");
    return {};
}

void XiaKeExtension::AddTrait(RoleSP& /*role*/, const Shared<RoleTraitSP>& /*trait*/) {
    NotBuilt("XiaKeExtension.AddTrait");
}

void XiaKeExtension::AddTrait(RoleSP& /*role*/, std::string_view /*key*/,
                              RoleTraitPermission /*permission*/) {
    NotBuilt("XiaKeExtension.AddTrait");
}

void XiaKeExtension::RemoveTrait(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.RemoveTrait");
}

// The list arrives by const reference, so the argument can be the very object that GetRoleTraits
// returned. A body that erases from a role's list while walking this argument has to allow for the
// two being the same.
void XiaKeExtension::RemoveTraits(RoleSP& /*role*/, const Traits& /*traits*/) {
    NotBuilt("XiaKeExtension.RemoveTraits");
}

Shared<RoleTraitSP> XiaKeExtension::RevealTrait(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.RevealTrait");
    return {};
}

Shared<WuXueSP> XiaKeExtension::GetWuXue(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.GetWuXue");
    return {};
}

// Searches by type and state instead of by key, and returns a single handle, so the signature has
// no room for several matches.
Shared<WuXueSP> XiaKeExtension::GetWuXue(const RoleSP& /*role*/, WuXueType /*type*/, WuXueSPState /*state*/) {
    NotBuilt("XiaKeExtension.GetWuXue");
    return {};
}

bool XiaKeExtension::HasWuXue(const RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.HasWuXue");
    return {};
}

// Takes a shared handle where the neighbouring functions take a RoleSP reference. A caller holding
// only a plain reference cannot call this directly, and a handle, unlike a reference, may be
// empty.
bool XiaKeExtension::CanLearnWuXue(const Shared<RoleSP>& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.CanLearnWuXue");
    return {};
}

bool XiaKeExtension::GainWuXue(RoleSP& /*role*/, std::string_view /*key*/, WuXueSPState /*state*/,
                               int32_t /*exp*/) {
    NotBuilt("XiaKeExtension.GainWuXue");
    return {};
}

Shared<WuXueSP> XiaKeExtension::AddWuXue(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.AddWuXue");
    return {};
}

// The three ways of giving a role an art answer differently: GainWuXue with a bool, AddWuXue with
// a handle to the record, and this one with a Practice value. Swapping one for another means
// changing how the caller reads the result.
Practice XiaKeExtension::LearnWuXue(RoleSP& /*role*/, std::string_view /*key*/, int32_t /*exp*/) {
    NotBuilt("XiaKeExtension.LearnWuXue");
    return {};
}

void XiaKeExtension::RefreshWuXuePractice(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.RefreshWuXuePractice");
}

std::string XiaKeExtension::GetLearningWuXue(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetLearningWuXue");
    return {};
}

void XiaKeExtension::SetLearningWuXue(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.SetLearningWuXue");
}

int32_t XiaKeExtension::ChangeLearningWuXueExp(RoleSP& /*role*/, int32_t /*exp*/) {
    NotBuilt("XiaKeExtension.ChangeLearningWuXueExp");
    return {};
}

void XiaKeExtension::RefreshLearningWuXue(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.RefreshLearningWuXue");
}

void XiaKeExtension::SetEquipWuXueState(RoleSP& /*role*/, std::string_view /*key*/, WuXueSPState /*state*/) {
    NotBuilt("XiaKeExtension.SetEquipWuXueState");
}

// Accepts the record itself, while the other overload accepts its key. Both pass the same text to
// NotBuilt and leave the art's state alone.
void XiaKeExtension::SetEquipWuXueState(RoleSP& /*role*/, const Shared<WuXueSP>& /*art*/,
                                        WuXueSPState /*state*/) {
    NotBuilt("XiaKeExtension.SetEquipWuXueState");
}

void XiaKeExtension::ResetWuXueIdle(RoleSP& /*role*/, WuXueSPState /*state*/) {
    NotBuilt("XiaKeExtension.ResetWuXueIdle");
}

void XiaKeExtension::RefreshFirstEquipWueXueFeatureLv(RoleSP& /*role*/, WuXueType /*type*/) {
    NotBuilt("XiaKeExtension.RefreshFirstEquipWueXueFeatureLv");
}

const std::vector<Row<WuXueAoYiTable>>& XiaKeExtension::WuXueAoYis(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.WuXueAoYis");
    // Here stripping const and the reference leaves a std::vector of rows, which starts empty.
    // Loops over the result run zero times, but calling front() or indexing element 0 would be
    // undefined.
    static std::remove_cvref_t<const std::vector<Row<WuXueAoYiTable>>&> none;
    return none;
}

bool XiaKeExtension::HasAoYi(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.HasAoYi");
    return {};
}

std::vector<std::string> XiaKeExtension::GetCurrentUseAoYiKeys(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetCurrentUseAoYiKeys");
    return {};
}

std::vector<std::string> XiaKeExtension::GetCurrentUseConfigAoYiKeys(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetCurrentUseConfigAoYiKeys");
    return {};
}

// The count is a size_t, which is unsigned. With the 0 returned here, subtracting 1 wraps to the
// largest size_t value instead of giving -1, so compare before subtracting.
size_t XiaKeExtension::GetCurrentUseAoYiCount(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.GetCurrentUseAoYiCount");
    return {};
}

bool XiaKeExtension::IsActiveUseAoYi(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.IsActiveUseAoYi");
    return {};
}

// Activating a key leaves no trace for the related queries: IsActiveUseAoYi still answers false
// for it and GetCurrentUseAoYiKeys still returns an empty list.
void XiaKeExtension::ActiveUseAoYiKeys(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.ActiveUseAoYiKeys");
}

void XiaKeExtension::CancelUseAoYiKeys(RoleSP& /*role*/, std::string_view /*key*/) {
    NotBuilt("XiaKeExtension.CancelUseAoYiKeys");
}

void XiaKeExtension::RefreshWuXueAoYi(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.RefreshWuXueAoYi");
}

// Reports its own text, distinct from that of RefreshWuXueAoYi. The shorter method name is
// contained in this one, so searching for the bare name finds both functions.
void XiaKeExtension::FirstRefreshWuXueAoYi(RoleSP& /*role*/) {
    NotBuilt("XiaKeExtension.FirstRefreshWuXueAoYi");
}

}  // namespace Vellmoor
