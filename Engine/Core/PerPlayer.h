// A process-wide value that belongs to the player: the next player finds the first value again.
#pragma once
#include "Engine/Core/Errors.h"

namespace Engine {

class PerPlayerBase {
 public:
  PerPlayerBase() : _next(std::exchange(first, this)) {}
  PerPlayerBase(const PerPlayerBase&) = delete;
  static void ResetAll() {
    for (auto* value = first; value; value = value->_next) value->Reset();
  }

 protected:
  ~PerPlayerBase() = default;

 private:
  virtual void Reset() = 0;
  static inline constinit PerPlayerBase* first = nullptr;
  PerPlayerBase* _next;
};
inline const OnNewPlayer resetValuesOfPlayer{&PerPlayerBase::ResetAll};

// `static inline PerPlayer<bool> IsBadgeOn;` Never a local variable or a field: it must live as long as the
// program.
template <class T>
class PerPlayer final : public PerPlayerBase {
 public:
  PerPlayer() = default;
  explicit PerPlayer(T first) : _first(std::move(first)), _value(_first) {}
  PerPlayer& operator=(T value) {
    _value = std::move(value);
    return *this;
  }
  operator const T&() const { return _value; }
  T& operator*() { return _value; }
  T* operator->() { return &_value; }

 private:
  void Reset() override { _value = _first; }
  T _first{}, _value{_first};
};
}  // namespace Engine
