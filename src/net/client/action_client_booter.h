// Prepares the framework for its clients, in two steps of the program's start.
#pragma once

namespace Vellmoor::ActionClientBooter {

void IceBind();   // messages by name, and two handlers with which a server can try out its calls
void ColdBind();  // the framework's own actions

}  // namespace Vellmoor::ActionClientBooter
