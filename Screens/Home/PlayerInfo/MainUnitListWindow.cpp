#include "Screens/Home/PlayerInfo/MainUnitListWindow.h"

#include "Screens/Home/PlayerInfo/OwnedIdolGrid.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

COMPONENT(MainUnitListWindow)
FIELDS_IN(MainUnitListWindow, VantorWindow, _grid, _buttonConfirm, _buttonClose, _selectedUserUnitIconList)

void MainUnitListWindow::Init(std::vector<int64_t> selectedUserUnitIDList, Action<> onConfirm) {
  _selectedUserUnitIDList = std::move(selectedUserUnitIDList);
  _buttonConfirm->OnlyOnClick(this, [this, onConfirm] { return Save(onConfirm); });
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  DrawSlots();
  _grid->Init(FILTER_KEY, {this, [this](Ptr<UnitListIcon> icon) {
                             icon->SetSelectIndicatorActive(
                                 std::ranges::count(_selectedUserUnitIDList, icon->UserUnitId()) > 0);
                             icon->SetOnClickEvent([this, id = icon->UserUnitId()] { Toggle(id); });
                           }});
}
void MainUnitListWindow::DrawSlots() {
  for (size_t slot = 0; slot < _selectedUserUnitIconList.size(); ++slot) {
    const int64_t id = slot < _selectedUserUnitIDList.size() ? _selectedUserUnitIDList[slot] : 0;
    _selectedUserUnitIconList[slot]->Set(id);
    _selectedUserUnitIconList[slot]->SetOnClickEvent([this, id] {
      if (id != 0) Toggle(id);
    });
  }
}
void MainUnitListWindow::Toggle(int64_t userUnitId) {
  const bool wasChosen = std::erase(_selectedUserUnitIDList, userUnitId) > 0;
  if (!wasChosen) {
    if (_selectedUserUnitIDList.size() >= _selectedUserUnitIconList.size()) return;
    _selectedUserUnitIDList.push_back(userUnitId);
  }
  DrawSlots();
  _grid->DressAgain();
}
Task<> MainUnitListWindow::Save(Action<> onConfirm) {
  auto ids = _selectedUserUnitIDList;
  ids.resize(_selectedUserUnitIconList.size());
  NetManager::Parameters parameters;
  for (int slot = 0; slot < int(ids.size()); ++slot)
    parameters[Format("user_unit_id_{0}", slot + 1)] = ids[slot];
  co_await Server::Change("Home", "setMainUnitID", parameters).With(token());
  onConfirm();
  Close();
}
