#include "Screens/Catalyst/CatalystListWindow.h"

#include "Screens/Catalyst/CatalystViewItem.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(CatalystListWindow, VantorWindow, _itemTemplate, _objNotExistIndicator)

void CatalystListWindow::Init(const std::vector<int>& catalystIds) {
  std::vector<std::pair<int, int>> order;  // the negative rank, and the id
  for (int id : catalystIds) {
    auto* catalyst = MasterData::Inst().MASTER_CATALYST_LIST.Find(id);
    order.emplace_back(catalyst ? -int(catalyst->catalyst_rank) : 1, id);
  }
  std::ranges::sort(order);
  _objNotExistIndicator->SetActive(order.empty());
  for (auto [rank, catalystId] : order) {
    CopyView(_itemTemplate)->Set(catalystId, false).Forget();
  }
}
