#include "Screens/Tower/TowerChallengerWindow.h"

#include "Screens/Tower/TowerChallengerInfo.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(TowerChallengerWindow)
FIELDS_IN(TowerChallengerWindow, VantorWindow, _challengerInfoTemplate, _verticalList, _buttonClose, _spacing)

void TowerChallengerWindow::Init(std::vector<UserTowerChallenger> neighborList) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  auto row = _challengerInfoTemplate->Get<Element>();
  _verticalList->Init(row->object(), row->size, _spacing, 1);
  _verticalList->Show<TowerChallengerInfo>(std::move(neighborList));
}
