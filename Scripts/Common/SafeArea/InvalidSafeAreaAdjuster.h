// For a part below a SafeAreaAdjuster that goes on to the edge of the screen, e.g. a bar's background.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class InvalidSafeAreaAdjuster : public Engine::Component {
 public:
  struct SafeAreaDisabled {
    FIELDS(IsMaxXCorrection, IsMinXCorrection, IsMaxYCorrection, IsMinYCorrection)
    bool IsMaxXCorrection = false, IsMinXCorrection = false, IsMaxYCorrection = false,
         IsMinYCorrection = false;
  };
  FIELDS(_safeAreaDisabled)
  void Init();

 protected:
  void OnStart() override;

 private:
  SafeAreaDisabled _safeAreaDisabled;
  Engine::Vector2 _added, _subtracted;  // what the last adjustment has put on
};
