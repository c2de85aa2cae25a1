#include "Screens/Galge/Top/GalgeTopView.h"

#include "Screens/Galge/Top/GalgeTopItemView.h"
#include "Scripts/Utils/ScrollRectExtensions.h"

using namespace Engine;

COMPONENT(GalgeTopView)
FIELDS_IN(GalgeTopView, Component, _itemTemplate, _buttonReturn, _buttonTheaterRoom, _imageBg, _scrollView)

void GalgeTopView::CreateGalgeSelectItems(const std::vector<GalgeTopItemViewData>& viewDatas,
                                          int selectIndex) {
  if (viewDatas.empty()) return;
  while (_items.size() < viewDatas.size()) {
    auto item = _itemTemplate->object()->Clone(_itemTemplate->object()->parent())->Get<GalgeTopItemView>();
    item->OnClick.Add(this, [this](int galgeId) { OnClickItem(galgeId); });
    _items.push_back(item);
  }
  for (size_t i = 0; i < _items.size(); ++i) {
    _items[i]->object()->SetActive(i < viewDatas.size());
    if (i < viewDatas.size()) _items[i]->SetUI(viewDatas[i]);
  }
  ScrollRectExtensions::ForceRebuildLayoutImmediateHorizontal(_scrollView);
  ScrollRectExtensions::ScrollItemToCenterX(_scrollView, _items.at(selectIndex)->Get<Element>());
}
