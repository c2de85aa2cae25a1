// A button with a click sound of its own choice and events for a long press.
#pragma once
#include "Engine/Engine.h"

class CustomButton : public Engine::Button {
 public:
  HAS_FIELDS
  static constexpr float LONG_TAP_TIME = 0.5f;
  ENUM_IN_CLASS(ButtonSE, None, COMMON_OK, COMMON_CANCEL, COMMON_TAP, OPEN_WINDOW, OPEN_WINDOW_XS,
                COMMON_OPEN_WINDOW_CAUTION, COMMON_CLOSE_WINDOW, COMMON_OPEN_FILTEER, COMMON_CLOSE_FILTER,
                COMMON_RETURN_BUTTON, COMMON_BUTTON)
  bool IsMousePush = false;
  ButtonSE SelectButtonSE = ButtonSE::None;
  std::string Se;  // the name of a sound; goes before the choice above
  Engine::Event<> OnLongTapStart, OnLongTap, OnLongTapEnd;  // once, then every frame, then on release
  std::string Sound() const;                                // empty: none

 protected:
  void OnCreate() override;
  void OnPress(const Engine::Pointer& p) override;
  void OnRelease(const Engine::Pointer& p) override;
  void OnDisable() override;
  void OnUpdate() override;

 private:
  void EndLongTap();
  bool _isLongTap = false, _isInvoked = false;
  float _longTapTime = 0;
};
