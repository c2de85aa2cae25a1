// Pages through the operator's notices, one at a time, and hands out their presents.
#pragma once
#include "Scripts/Common/MasterData/MstNotice.h"
#include "Scripts/Common/MasterData/Table.h"

class NoticeViewItem;
class PagerSpaceListView;

class NoticeScreenManager : public Engine::Component {
 public:
  HAS_FIELDS
  struct NoticeScreenData {
    Table<MstNotice> MstNoticeList;
    Engine::Action<Table<MstNotice>> OnReceivedReward;
  };
  void UpdateView(NoticeScreenData data);
  void SetScreen(int index);  // beyond either end it goes on at the other

 private:
  void ShowPresent();
  Engine::Task<> GetItemReward(int noticeId);

  Engine::Ptr<PagerSpaceListView> _pagerView;
  Engine::Ptr<NoticeViewItem> _noticeView;
  Engine::Ptr<Engine::Label> _txtDescription;
  Engine::Ptr<Engine::SceneObject> _emptyViewObj;
  Engine::Ptr<Engine::Button> _btnLeftArrow, _btnRightArrow;
  NoticeScreenData _data;
  int _index = 0;
};
