// A button with a click sound of its own choice and events for a long press.
#pragma once
#include "Libraries/Orrel/Utils/ButtonOrrel.h"

class CustomButton : public ButtonOrrel {
 public:
  HAS_FIELDS
  static constexpr float LONG_TAP_TIME = 0.5f;
  ENUM_IN_CLASS(ButtonSE, None, COMMON_OK, COMMON_CANCEL, COMMON_TAP, OPEN_WINDOW, OPEN_WINDOW_XS,
                COMMON_OPEN_WINDOW_CAUTION, COMMON_CLOSE_WINDOW, COMMON_OPEN_FILTEER, COMMON_CLOSE_FILTER,
                COMMON_RETURN_BUTTON, COMMON_BUTTON)
  bool IsMousePush = false;
  ButtonSE SelectButtonSE = ButtonSE::None;
  std::string Se;             // the name of a sound; goes before the choice above
  std::string Sound() const;  // empty: none

 protected:
  void OnCreate() override;
};
