#include "Scripts/Common/UI/PagerSpaceListView.h"

using namespace Engine;

COMPONENT(PagerSpaceListView)
FIELDS_IN(PagerSpaceItem, Component, _button, _image)
FIELDS_IN(PagerSpaceListView, Component, _pagerSpace, _pagerIconTemplate, _pagerOnSprite, _pagerOffSprite)

void PagerSpaceItem::Setup(int index) {
  _button->OnlyOnClick(this, [this, index] { OnSelect(index); });
}
void PagerSpaceItem::SetSpriteAndColor(Picture sprite, Color color) {
  _image->sprite = std::move(sprite);
  _image->color = color;
}

void PagerSpaceListView::Init(int createCount) {
  _pagerIconTemplate->object()->SetActive(false);
  if (createCount < 2) return;
  for (int index = 0; index < createCount; ++index) {
    auto dot = _pagerIconTemplate->object()->Clone(_pagerSpace)->Get<PagerSpaceItem>();
    dot->object()->name = Format("PagerDot{0}", index + 1);
    dot->object()->SetActive(true);
    dot->Setup(index);
    dot->SetSpriteAndColor(_pagerOffSprite, PAGER_OFF_COLOR);
    dot->OnSelect.Add(this, [this](int selected) { OnSelectIndex(selected); });
    _pagerList.push_back(dot);
  }
}
void PagerSpaceListView::SetPagerItem(int index) {
  for (int i = 0; auto& dot : _pagerList) {
    const bool isOn = i++ == index;
    dot->SetSpriteAndColor(isOn ? _pagerOnSprite : _pagerOffSprite, isOn ? PAGER_ON_COLOR : PAGER_OFF_COLOR);
  }
}
void PagerSpaceListView::Clear() {
  for (auto& dot : std::exchange(_pagerList, {})) dot->object()->Destroy();
}
