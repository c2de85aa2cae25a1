#include "Screens/EventTop/EventTopSelectButton.h"

#include "Screens/Global/GlobalBadgeUtil.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

FIELDS_IN(EventTopSelectButton, Component, _btnSelectContent, _objBadge, _objSelected, _imgBanner)

void EventTopSelectButton::SetupNoticeButton(const Table<MstNotice>& notices, Action<> onSelect) {
  ReloadNoticeBadge(notices);
  _btnSelectContent->OnlyOnClick(this, [onSelect] { onSelect(); });
}
void EventTopSelectButton::SetupEventButton(const UserEventStatus& status, Action<> onSelect) {
  _eventId = status.event_id;
  object()->name = Format("EventTab{0}", _eventId);
  SetBadge(status.IsStatusOpenOnOrFirstTimeThatDay());
  _btnSelectContent->OnlyOnClick(this, [onSelect] { onSelect(); });
  ImageAttach::Load(_imgBanner, ImageAttach::Hide::COLOR, Format(BUTTON_BANNER_FILE_PASS, _eventId));
}
void EventTopSelectButton::ReloadItem() {
  if (auto status = UserEventStatus::GetStatus(_eventId))
    SetBadge(status->IsStatusOpenOnOrFirstTimeThatDay());
}
void EventTopSelectButton::ReloadNoticeBadge(const Table<MstNotice>& notices) {
  SetBadge(std::ranges::any_of(notices, GlobalBadgeUtil::HasPresentWaiting));
}
