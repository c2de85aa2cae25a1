// Base of a manager of which there is one: a second is an error.
#pragma once
#include "Engine/Engine.h"

template <class T>
class BaseManager : public Engine::Component {
 public:
  static Engine::Ptr<T> Inst() { return _inst; }

 protected:
  void OnCreate() override {
    if (_inst) throw std::logic_error(std::string(Engine::TypeName<T>()) + "が重複起動されました。");
    _inst = static_cast<T*>(this);
  }

 private:
  static inline Engine::Ptr<T> _inst;
};
