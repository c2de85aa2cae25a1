// Keeps a native window at the proportions of the game, where the platform lets a program hook its sizing.
// This one does not: the picture gets bars at its sides instead.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"
#include "Scripts/Utils/WinNative.h"

class ScreenAspectRatioFixedController : public Engine::Component {
 public:
  static constexpr float FixedAspectRatio = 16.f / 9;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  WinNative::Handle _windowHandle = nullptr, _hookInstance = nullptr;
};
