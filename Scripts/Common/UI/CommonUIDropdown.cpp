#include "Scripts/Common/UI/CommonUIDropdown.h"

using namespace Engine;

COMPONENT(CommonUIDropdown)

void CommonUIDropdown::OnClick(const Pointer& p) {
  Dropdown::OnClick(p);
  onClick();
}
