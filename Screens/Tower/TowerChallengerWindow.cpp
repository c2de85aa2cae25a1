#include "Screens/Tower/TowerChallengerWindow.h"

#include "Screens/Tower/TowerChallengerInfo.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(TowerChallengerWindow)
FIELDS_IN(TowerChallengerWindow, VantorWindow, _challengerInfoTemplate, _verticalList, _buttonClose, _spacing)

void TowerChallengerWindow::Init(std::vector<UserTowerChallenger> neighborList) {
  _neighborList = std::move(neighborList);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  auto row = _challengerInfoTemplate->Get<Element>();
  _verticalList->Init(row->object(), row->size, _spacing, 1);
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> view, int index) {
    view->Get<TowerChallengerInfo>()->Init(_neighborList[index]);
  });
  _verticalList->SetItemCount(int(_neighborList.size()));
}
