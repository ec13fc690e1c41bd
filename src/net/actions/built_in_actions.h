// The actions that the framework brings along for objects, calls and tests.
#pragma once

#include "net/actions/game_action.h"
#include "net/actions/rpc_message.h"

namespace Vellmoor {

// Makes them known to the ActionFactory, in place of any that the application has under their numbers.
void RegisterBuiltInActions();

// A typed call to the server; CallEx() fills its parameters.
class Action3 : public GameAction {
  public:
    Action3() : GameAction(3) {}
    std::string ContextString() const override;

  protected:
    void SendParameter(NetWriter& writer, const ActionParam& param) override;
    ActionResult DecodePackage(NetReader& reader) override;
};

// An object that the server sends unasked. Empty when its class is unknown or its bytes are broken.
class Action7 : public GameAction {
  public:
    Action7() : GameAction(7) {}

    bool Sys = false;  // for the client itself, not for the application
    Shared<RpcMessage> TheObject;

  protected:
    void SendParameter(NetWriter&, const ActionParam&) override {}
    ActionResult DecodePackage(NetReader& reader) override;
};

// The parameter "object", one way to the server.
class Action9 : public GameAction {
  public:
    Action9() : GameAction(9) {}

  protected:
    void SendParameter(NetWriter& writer, const ActionParam& param) override;
    ActionResult DecodePackage(NetReader&) override { return {}; }
};

// Whatever parameters it is given, as texts.
class Action44 : public GameAction {
  public:
    Action44() : GameAction(44) {}

  protected:
    void SendParameter(NetWriter& writer, const ActionParam& param) override;
    ActionResult DecodePackage(NetReader&) override { return {}; }
};

// An empty text there, and two back.
class Action45 : public GameAction {
  public:
    Action45() : GameAction(45) {}

  protected:
    void SendParameter(NetWriter& writer, const ActionParam& param) override;
    ActionResult DecodePackage(NetReader& reader) override;
};

}  // namespace Vellmoor
