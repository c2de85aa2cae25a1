/*
 * Shows the backgrounds as a scrolling list and hands the chosen one to the caller. `Init` stores
 * both tables and the starting id before it sets up the list, because `OnShowItem` reads them for
 * each card. A tap on an owned card goes through `Select`, which changes `_selectedBgId` and
 * refreshes the list, so the marks always follow from that one id. The caller hears of the choice
 * only when OK is pressed.
 */
#include "Screens/Home/Setting/HomeBgSettingWindow.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(HomeBgSettingWindow)
FIELDS_IN(HomeBgViewItem, Component, Btn, _bgImage, _titleText, _detailText, _lockObject, _selectObjects)
FIELDS_IN(HomeBgSettingWindow, VantorWindow, _viewItem, _verticalList, _okBtn, _cancelBtn, _spacing,
          _columnCount)

void HomeBgViewItem::SetViewData(const MstHomeBg& bg, bool isLock, bool isSelect) {
  // `exchange` stores the new id and returns the old one, so a refresh with the same background
  // skips the image load and only updates texts and marks.
  if (std::exchange(_bgId, bg.home_bg_id) != bg.home_bg_id)
    ImageAttach::Load(_bgImage, ImageAttach::Hide::COMPONENT, bg.bg_name);
  _titleText->text = bg.bg_title;
  _detailText->text = WithLineBreaks(bg.detail);
  _lockObject->SetActive(isLock);
  for (auto& mark : _selectObjects) mark->SetActive(isSelect);
}

void HomeBgSettingWindow::Init(int bgId, Table<MstHomeBg> backgrounds, Table<UserHomeBg> owned,
                               OnSelect onSelect) {
  _mstHomeBgList = std::move(backgrounds);
  _userHomeBgList = std::move(owned);
  _selectedBgId = bgId;
  // An id that is not in the table leaves OK disabled until a card is chosen.
  _okBtn->interactable = Selected() != nullptr;
  _okBtn->OnlyOnClick(this, [this, onSelect] {
    SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
    if (auto* bg = Selected()) onSelect(*bg);
    Close();
  });
  _cancelBtn->OnlyOnClick(this, [this] { Close(); });
  _verticalList->Init(_viewItem->object(), _viewItem->Get<Element>()->size, _spacing, _columnCount);
  _verticalList->IsPlayingAnimation = true;
  // The handler is added before the item count is set, so that it is there when cards are filled.
  _verticalList->OnShowItem.Add(this, &HomeBgSettingWindow::OnShowItem);
  _verticalList->SetItemCount(int(_mstHomeBgList.size()));
}
void HomeBgSettingWindow::OnShowItem(Ptr<Element> view, int index) {
  auto item = view->Get<HomeBgViewItem>();
  auto& bg = _mstHomeBgList[size_t(index)];
  // A background is locked when the owned table has no row with its id.
  const bool isLock = !_userHomeBgList.Find(&UserHomeBg::home_bg_id, bg.home_bg_id);
  item->SetViewData(bg, isLock, bg.home_bg_id == _selectedBgId);
  item->Btn->OnlyOnClick(
      this, [this, isLock, bgId = bg.home_bg_id] { isLock ? void(Tell("未解放の背景です")) : Select(bgId); });
}
// Tapping the selected card clears the choice: with 7 selected, 7 again gives 0 and disables OK,
// while 3 gives 3.
void HomeBgSettingWindow::Select(int bgId) {
  _selectedBgId = bgId == _selectedBgId ? 0 : bgId;
  _okBtn->interactable = _selectedBgId != 0;
  _verticalList->UpdateItemList();
}
