// A service that is looked up when it is first needed, so that its user may be made before the boot.
#pragma once

#include "util/container/container.h"
#include "util/container/lazy.h"

namespace Vellmoor {

template <class Service>
class LazyResolve : public Lazy<Shared<Service>> {
  public:
    LazyResolve() : Lazy<Shared<Service>>([] { return Container::Resolve<Service>(); }) {}
};

}  // namespace Vellmoor
