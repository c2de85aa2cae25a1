#include "Scripts/Common/Window/CloseWindowButton.h"

#include "Scripts/Common/Window/AbstractWindow.h"

using namespace Engine;

COMPONENT(CloseWindowButton)
COMPONENT(TapToClose)

void CloseWindowButton::OnStart() {
  auto button = Get<Button>();
  auto window = object()->GetInParents<AbstractWindow>();
  if (button && window) button->clicked.Add(window, [window] { window->Close(); });
}
void TapToClose::OnStart() {
  auto panel = object()->parent();
  panel->Add<Button>()->pressedScale = 1;
  panel->Add<CloseWindowButton>();
}
