// Base of services that live as a component and exist once: `Common::Inst()`.
#pragma once
#include "Engine/Engine.h"

template <class T>
class SceneSingleton : public Engine::Component {
 public:
  // The registered one, else the first active one in the loaded scenes; none is logged.
  static Engine::Ptr<T> Inst() {
    if (!_instance && Engine::World::current) _instance = Engine::World::current->First<T>();
    if (!_instance)
      Engine::Log::Write(Engine::LogType::ERROR, std::string(Engine::TypeName<T>()) + " is nothing");
    return _instance;
  }
  static Engine::Ptr<T> Instance() { return Inst(); }
  static bool HasInstance() { return bool(_instance); }  // never searches

 protected:
  void OnCreate() override { CheckInstance(); }
  void OnDestroy() override {
    if (_instance.raw() == this) _instance = nullptr;
  }
  bool CheckInstance() {  // a second one removes its component
    if (Inst() == Engine::Ptr<T>(static_cast<T*>(this))) return true;
    Destroy();
    return false;
  }

 private:
  static inline Engine::Ptr<T> _instance;
};
