/*
 * Sets up a tab with its page and click, and swaps its two looks, of which exactly one is on.
 */
#include "Screens/Gacha/GachaBanner.h"

using namespace Engine;

COMPONENT(GachaBanner)
FIELDS_IN(GachaBanner, Component, _button, _imageBanner, _textCaption, _objLock, _objOn, _objOff)

void GachaBanner::Init(int pageID, std::function<void()> onClick) {
  PageID = pageID;
  object()->name = Format("Banner{0}", pageID);
  object()->SetActive(true);
  _button->OnlyOnClick(this, std::move(onClick));
}
void GachaBanner::UpdateSelectedUI(bool selected) {
  _objOn->SetActive(selected);
  _objOff->SetActive(!selected);
}
