// The errors that code means to raise; each says in its class what kind of misuse or bad input it was.
#pragma once

#include <stdexcept>
#include <string>

namespace Vellmoor {

class Error : public std::runtime_error {
  public:
    using std::runtime_error::runtime_error;
};

// A reference was used after its object had gone, or before it had one.
class EmptyReferenceError : public Error {
  public:
    explicit EmptyReferenceError(const std::string& whose) : Error("空引用: " + whose) {}
};

// An index, key or count outside of what is there.
class IndexError : public Error {
  public:
    using Error::Error;
};

// A value of another kind than the one asked for.
class CastError : public Error {
  public:
    using Error::Error;
};

// Text or bytes that cannot be read as what they should be.
class FormatError : public Error {
  public:
    using Error::Error;
};

}  // namespace Vellmoor
