// Base of plain objects that exist once and are kept by their exact type. A class hands its type up:
// `Clock() : Singleton(typeid(Clock)) {}`.
// Offered: nothing here uses it.
#pragma once
#include <map>
#include <mutex>
#include <stdexcept>
#include <typeindex>

class Singleton {
 public:
  template <class T>
  static T& Instance() {  // made at the first call; T may have a private constructor and this class as friend
    std::lock_guard lock(_lockObject);
    auto it = _singletonInstances.find(typeid(T));
    return static_cast<T&>(it == _singletonInstances.end() ? *new T : *it->second);
  }
  Singleton(const Singleton&) = delete;

 protected:
  explicit Singleton(std::type_index type) : _type(type) {
    if (!_singletonInstances.emplace(type, this).second) throw std::logic_error("already created instance");
  }
  virtual ~Singleton() { _singletonInstances.erase(_type); }

 private:
  static inline std::recursive_mutex _lockObject;  // one may ask for another while it is made
  static inline std::map<std::type_index, Singleton*> _singletonInstances;
  std::type_index _type;
};
