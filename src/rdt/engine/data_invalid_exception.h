// What came from the other end can't be read as what it should be.
#pragma once

#include "base/errors.h"

namespace Vellmoor {

class DataInvalidException : public Error {
  public:
    using Error::Error;
};

}  // namespace Vellmoor
