#include "net/actions/built_in_actions.h"

#include "base/errors.h"
#include "log/kt_log_manager.h"
#include "net/actions/action_factory.h"
#include "net/actions/row_action.h"
#include "net/wire/net_reader.h"
#include "net/wire/net_writer.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("Action");

std::string ShortName(const Text& fullName) {
    return fullName.substr(fullName.rfind('.') + 1);
}

}  // namespace

void RegisterBuiltInActions() {
    ActionFactory::RegisterOverrideAction<Action3>(3);
    ActionFactory::RegisterOverrideAction<Action44>(44);
    ActionFactory::RegisterOverrideAction<Action45>(45);
    for (int32_t id : {5, 6}) {
        ActionFactory::RegisterOverrideAction(id, [id] {
            return MakeShared<RowAction>(ActionRow{id, {{"msg"}}, {{"msg"}}});
        });
    }
    ActionFactory::RegisterOverrideAction<Action7>(7);
    ActionFactory::RegisterOverrideAction<Action9>(9);
}

std::string Action3::ContextString() const {
    const auto& param = Request.param;
    return StringExt::f("{0} {1}({2})", ShortName(param.Get<Text>("output")), param.Get<Text>("method"),
                        ShortName(param.Get<Text>("input")));
}

void Action3::SendParameter(NetWriter& writer, const ActionParam& param) {
    for (auto* key : {"method", "input", "output"}) writer.writeString(key, param.Get<Text>(key));
    auto object = param.Get<Shared<RpcMessage>>("object");
    if (object) writer.WriteBytes(MessageToBytes(*object));
}

ActionResult Action3::DecodePackage(NetReader& reader) {
    Shared<RpcMessage> returned;
    auto type = Request.param.Get<Text>("output");
    if (auto bytes = reader.TryReadBytes()) {
        try {
            returned = MessageFromBytes(type, *bytes);
        } catch (...) {
            logger->Error(std::current_exception(), "Action3 执行错误，无法反序列化 {0}", {type});
        }
    }
    return {{"ret", returned}};
}

ActionResult Action7::DecodePackage(NetReader& reader) {
    auto refuse = [](std::string_view why, std::initializer_list<Value> args = {}) {
        logger->Error(why, args);
        return ActionResult();
    };
    auto isSys = reader.TryGetInt();
    if (!isSys) return refuse("Action7 执行错误，数据中没有 IsSys");
    Sys = *isSys != 0;
    auto type = reader.TryReadString();
    if (!type) return refuse("Action7 执行错误，数据中没有 Type");
    auto bytes = reader.TryReadBytes();
    if (!bytes) return refuse("Action7 执行错误，数据中没有 Buffer");

    try {
        TheObject = MessageFromBytes(*type, *bytes);
    } catch (...) {
        logger->Error(std::current_exception(), "Action7 执行错误，无法反序列化 {0}", {*type});
        return {};
    }
    if (!TheObject) return refuse("Action7 执行错误，找不到类型 {0}", {*type});
    return {{"ret", TheObject}};
}

void Action9::SendParameter(NetWriter& writer, const ActionParam& param) {
    auto object = param.Get<Shared<RpcMessage>>("object");
    try {
        auto bytes = MessageToBytes(*object);
        writer.writeString("type", MessageName(*object));
        writer.WriteBytes(std::move(bytes));
    } catch (...) {
        logger->Error(std::current_exception(), "Action9无法发送。[{0}]序列化错误。",
                      {object ? MessageName(*object) : ""});
    }
}

void Action44::SendParameter(NetWriter& writer, const ActionParam& param) {
    for (const auto& [name, value] : param) {
        if (!value.IsMissing()) writer.writeString(name, value.ToText());
    }
}

void Action45::SendParameter(NetWriter& writer, const ActionParam&) {
    writer.writeString("strkey", "");
}

ActionResult Action45::DecodePackage(NetReader& reader) {
    for (int i = 0; i < 2; ++i) {
        if (!reader.readString().empty()) throw FormatError("Action45: 应该是空的字符串");
    }
    return {};
}

}  // namespace Vellmoor
