// The failures that the library names.
#pragma once
#include <stdexcept>

// A family of failures with one base, so that a handler can catch a single kind or, through
// OrrelException, the whole family. The kinds add no data and inherit the constructor. Inner may
// be null and must be checked before it is thrown again.
struct OrrelException : std::runtime_error {
  explicit OrrelException(const std::string& message = {}, std::exception_ptr inner = {})
      : std::runtime_error(message), Inner(std::move(inner)) {}
  std::exception_ptr Inner;  // what caused it, if anything did
};
struct ClosedLoopException : OrrelException {
  using OrrelException::OrrelException;
};
struct NotLoadedException : OrrelException {
  using OrrelException::OrrelException;
};
struct UnsupportedOperationException : OrrelException {
  using OrrelException::OrrelException;
};
struct UnsupportedTypeException : OrrelException {
  using OrrelException::OrrelException;
};
struct UnsupportedValueException : OrrelException {
  using OrrelException::OrrelException;
};
