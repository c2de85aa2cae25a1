#include "Screens/Galge/Window/GalgeCatalystWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"

COMPONENT(GalgeCatalystWindow)

void GalgeCatalystWindow::Create(const std::vector<UserGalgeCatalyst>& userGalgeCatalysts) {
  std::vector<int> ids;
  for (auto& held : userGalgeCatalysts)
    if (held.amount > 0) ids.push_back(held.catalyst_id);
  ShowWindow<GalgeCatalystWindow>(ids);
}
