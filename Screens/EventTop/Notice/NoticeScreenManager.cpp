/*
 * Shows one notice of a list at a time and claims its present. Pager and arrows both go through
 * SetScreen, which stores _index and redraws picture, text and present from it. A claim runs
 * through GetItemReward, which stores the reply, shows what was granted and then passes the list
 * to OnReceivedReward.
 */
#include "Screens/EventTop/Notice/NoticeScreenManager.h"

#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/Notice/NoticeViewItem.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/PagerSpaceListView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(NoticeScreenManager)
FIELDS_IN(NoticeScreenManager, Component, _pagerView, _noticeView, _txtDescription, _emptyViewObj,
          _btnLeftArrow, _btnRightArrow)

void NoticeScreenManager::UpdateView(NoticeScreenData data) {
  _data = std::move(data);
  const int count = int(_data.MstNoticeList.size());
  _pagerView->Clear();
  _pagerView->Init(count);
  // UpdateView can run more than once, and without the clearing each selection would call
  // SetScreen once for every earlier run.
  _pagerView->OnSelectIndex.Clear();
  _pagerView->OnSelectIndex.Add(this, &NoticeScreenManager::SetScreen);
  _noticeView->object()->SetActive(count > 0);
  _txtDescription->object()->parent()->SetActive(count > 0);
  _emptyViewObj->SetActive(count == 0);
  // The index outlives the update, so the player stays on the same page. If the new list is too
  // short for it, SetScreen goes to the first.
  if (count > 0) SetScreen(_index);

  _btnLeftArrow->object()->SetActive(count > 1);
  _btnRightArrow->object()->SetActive(count > 1);
  _btnLeftArrow->OnlyOnClick(this, [this] { SetScreen(_index - 1); });
  _btnRightArrow->OnlyOnClick(this, [this] { SetScreen(_index + 1); });
}
void NoticeScreenManager::SetScreen(int index) {
  const int count = int(_data.MstNoticeList.size());
  // With 3 notices, 3 becomes 0 and -1 becomes 2. The list must not be empty, which is why
  // UpdateView calls this only for a count above 0.
  _index = index >= count ? 0 : index < 0 ? count - 1 : index;
  const MstNotice& notice = _data.MstNoticeList[size_t(_index)];
  _pagerView->SetPagerItem(_index);
  _noticeView->ShowPicture(notice);
  _txtDescription->text = notice.description;
  ShowPresent();
}
void NoticeScreenManager::ShowPresent() {
  const MstNotice& notice = _data.MstNoticeList[size_t(_index)];
  const bool isReceived = UserData::Inst().USER_NOTICE_RECEIVE_LIST.Find(&UserNoticeReceive::notice_id,
                                                                         notice.notice_id) != nullptr;
  // The id is captured by value, so the claim stays with this notice even if the player pages on.
  _noticeView->SetItemIcon(notice, isReceived,
                           {this, [this, id = notice.notice_id] { return GetItemReward(id); }});
}

Task<> NoticeScreenManager::GetItemReward(int noticeId) {
  // A tap marks the icon as received at once, so after a failed claim it has to be drawn again
  // from the player's data. It draws the page shown by then, which may be another one.
  Finally showTruth([this] {
    if (!destroyed() && !_data.MstNoticeList.empty()) ShowPresent();
  });
  const APIResult reply =
      co_await Server::Change("EventTop", "receiveNoticeReward", {{"notice_id", noticeId}});
  // The reply is stored before the token is checked, so its data is kept even if the screen has
  // closed during the wait.
  MasterData::Inst().UpdateData(reply);
  token().Check();
  EventGrant{reply, GrantedBy(reply["GiftList"])}.OpenWindows();
  Common::Inst()->GlobalMenu()->ResourcesView->UpdateGlobalResourceView();
  _data.OnReceivedReward(_data.MstNoticeList);
}
