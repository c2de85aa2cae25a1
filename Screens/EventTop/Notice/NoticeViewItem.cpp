/*
 * Draws a notice's picture and, while its present is on offer, the icon for it. A tap marks the
 * icon as received and then runs the callback, so a caller whose claim fails must call SetItemIcon
 * again.
 */
#include "Screens/EventTop/Notice/NoticeViewItem.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

FIELDS_IN(NoticeViewItem, Component, _noticeBg, _objPresent, _itemIcon)

std::string NoticeViewItem::AddressOf(const MstNotice& notice) { return notice.image_path + ".png"; }
void NoticeViewItem::ShowPicture(const MstNotice& notice) {
  ImageAttach::Load(_noticeBg, ImageAttach::Hide::IF_NONE, AddressOf(notice));
}
void NoticeViewItem::SetItemIcon(const MstNotice& notice, bool isReceived, Action<> onIconSelect) {
  // An item_id below 1 stands for a notice without a present.
  const bool isOffered =
      notice.item_id >= 1 && ServerTimeKeeper::Inst().IsCheckOpen(notice.open_time, notice.close_time);
  _objPresent->SetActive(isOffered);
  if (!isOffered) return;
  _itemIcon->Init(notice.item_id, notice.amount, [this, onIconSelect] {
    // Comes before the callback so that the button is already off while the request runs.
    ShowReceived(true);
    onIconSelect();
  });
  ShowReceived(isReceived);
}
void NoticeViewItem::ShowReceived(bool isReceived) {
  _itemIcon->SetButtonEnabled(!isReceived);
  _itemIcon->SetSelectIndicatorActive(isReceived);
  _itemIcon->SetBadge(!isReceived);
}
