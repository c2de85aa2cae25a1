// A button that tells how long it is held, and can grow while it is.
#pragma once
#include "Engine/Ui/Button.h"

class ButtonOrrel : public Engine::Button {
 public:
  HAS_FIELDS
  // The start comes in the first frame of a press: buttons that repeat their action rely on it. A button that
  // is hidden or switched off while it is held has been released. The click comes in any case.
  Engine::Event<> OnLongTapStart, OnLongTap, OnLongTapEnd;

 protected:
  void OnStart() override;
  void OnUpdate() override;
  void OnPress(const Engine::Pointer& pointer) override;
  void OnRelease(const Engine::Pointer& pointer) override;
  void OnClick(const Engine::Pointer& pointer) override;
  void OnDisable() override;
  bool _useLongTap = false;
  float _longTapDuration = 0;  // seconds until the start

 private:
  void BeginLongTap();
  void EndPress();
  bool _usePressedScale = false, _isLongTap = false, _isLongTapInvoked = false;
  float _longTapTime = 0;
  Engine::Vector2 _pressedScale{1.1f, 1.1f};
  std::optional<Engine::Vector2> _defaultScale;  // while it is scaled
};
