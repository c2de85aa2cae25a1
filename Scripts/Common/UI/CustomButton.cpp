/*
 * Sets up a button's long press and push effect when it is created, and works out the name of its
 * click sound.
 */
#include "Scripts/Common/UI/CustomButton.h"

#include "Scripts/Common/UI/MousePush.h"

using namespace Engine;

COMPONENT(CustomButton)
FIELDS_IN(CustomButton, ButtonOrrel, IsMousePush, SelectButtonSE, Se)

void CustomButton::OnCreate() {
  _useLongTap = true;
  _longTapDuration = LONG_TAP_TIME;
  // A MousePush that the object already has is kept, not doubled.
  if (IsMousePush) object()->GetOrAdd<MousePush>();
}
std::string CustomButton::Sound() const {
  if (!Se.empty()) return Se;
  switch (SelectButtonSE) {
    case ButtonSE::COMMON_OK:
      return "se_sys_button_go";
    case ButtonSE::COMMON_CANCEL:
    case ButtonSE::COMMON_RETURN_BUTTON:
      return "se_sys_button_back";
    case ButtonSE::COMMON_TAP:
    case ButtonSE::COMMON_BUTTON:
      return "se_sys_button_go_light";
    case ButtonSE::OPEN_WINDOW:
    case ButtonSE::OPEN_WINDOW_XS:
    case ButtonSE::COMMON_OPEN_WINDOW_CAUTION:
      return "se_sys_window_open";
    case ButtonSE::COMMON_CLOSE_WINDOW:
      return "se_sys_window_close";
    // None, COMMON_OPEN_FILTEER and COMMON_CLOSE_FILTER end here, so they need a name in Se to be
    // heard.
    default:
      return "";
  }
}
