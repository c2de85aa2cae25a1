// Base of the stores that live as long as a dorm screen. The newest of a kind is the one that everybody
// reads; an older one that goes away leaves it alone. Without a dorm screen there is none.
#pragma once
#include <stdexcept>

template <class Store>
class HotelStore {
 public:
  static Store* Find() { return static_cast<Store*>(_inst); }
  static Store* Inst() { return _inst ? Find() : throw std::logic_error("no dorm is open"); }
  HotelStore(const HotelStore&) = delete;

 protected:
  HotelStore() { _inst = this; }
  ~HotelStore() {
    if (_inst == this) _inst = nullptr;
  }

 private:
  static inline HotelStore* _inst = nullptr;
};
