// The back key: closes the window on top, else goes back to the screen below, and at home asks whether to
// leave.
#pragma once
#include "Engine/Engine.h"

// A screen whose own button does more than go back: the key presses that one.
class IBackKeyScreen {
 public:
  virtual void OnBackKey() = 0;

 protected:
  ~IBackKeyScreen() = default;
};

class BackKeyAcceptor : public Engine::Component {
 public:
  static constexpr float BACK_TIME_SPAN = 0.2f;  // real seconds between two presses
  static bool BackKeyEnabled() { return _holders == 0; }
  static void SetEnabled(bool isEnabled) { _holders += isEnabled ? -1 : 1; }  // by a `BackKeyOffScope`
  void InputAccept();

 protected:
  void OnCreate() override;

 private:
  static void CloseWindow(Engine::Ptr<Engine::SceneObject> window);
  bool ProcessInEachScene();
  void AskToQuit();
  static inline int _holders = 0;
  double _nextPress = World().now[int(Engine::Clock::REAL)] + BACK_TIME_SPAN;
  static Engine::World& World() { return *Engine::World::current; }
};

// While one of these lives, the back key does nothing.
class BackKeyOffScope {
 public:
  BackKeyOffScope() { BackKeyAcceptor::SetEnabled(false); }
  ~BackKeyOffScope() { BackKeyAcceptor::SetEnabled(true); }
  BackKeyOffScope(const BackKeyOffScope&) = delete;
};
