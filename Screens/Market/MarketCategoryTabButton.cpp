#include "Screens/Market/MarketCategoryTabButton.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(MarketCategoryTabButton)
FIELDS_IN(MarketCategoryTabButton, Component, _icon, _textName, _textLock, _selected, _lockPanel)

void MarketCategoryTabButton::Init(Ptr<Toggle> toggle, bool isOpen, int iconItemId, std::string lockText) {
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_icon, iconItemId);
  toggle->SetEnabled(isOpen);
  _lockPanel->SetActive(!isOpen);
  _textLock->text = std::move(lockText);
}

void MarketCategoryTabButton::SwitchedActivate(bool isActive) {
  _selected->SetActive(isActive);
  _textName->color = isActive ? ConstUIColor::STRING_TAB_FOCUS : ConstUIColor::STRING_TAB_WHITE;
}
