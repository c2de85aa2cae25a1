// The hub of all events: a tab for each running one and for the notices, and beside them the page of the
// chosen one. A page is made when its event is first chosen, and kept.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/MstNotice.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/UserData/UserEvent.h"

class EventLimitTimer;
class EventTopSelectButton;
class NoticeScreenManager;
class ScreenInstance;

class EventTopSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static constexpr int NOTICE_EVENT_ID = 0;

  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  Engine::Task<> UpdateView(int eventId);
  static bool IsNowEvent(const UserEventStatus& status, const MstEventTop& mstEventTop);
  void ReloadEventTopButton();  // the badges of the events, and the counters of the header
  void UpdateNoticeButtonByBadge(const Table<MstNotice>& notices);
  void LeaveEmpty() { _isEmpty = true; }  // for a page whose own request was dropped: its tab loads it again

  Engine::Ptr<EventContentsBase> CurrentPage() const;  // none while the notices show
  Engine::Ptr<EventLimitTimer> LimitTimer() const { return _commonEventLimitTimer; }
  Engine::Ptr<Engine::ScrollView> ScrollRectEventTopSelectButton() const {
    return _scrollRectEventTopSelectButton;
  }
  std::array<Engine::Ptr<Engine::SceneObject>, 2> GetTouchableUI() const;
  const SceneParametersPtr& Params() const { return _params; }
  Engine::Ptr<ScreenInstance> HostScene() const { return _hostScene; }

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  static constexpr int NOTHING_SHOWN = -1;

  Engine::Task<APIResult> RequestIndex(int eventId);
  bool IsIgnored(const MstEventTop& event) const;
  void BuildTabs();
  void RemoveEndedTabs();
  Engine::Ptr<EventTopSelectButton> FindTab(int eventId) const;
  void MarkCurrentTab();
  void TellEnded(int eventId);
  void HidePages();
  void LoadNotice(const std::string& bgPath);
  Engine::Task<> LoadContentsTemplate(MstEventTop mstEventTop, APIResult reply);
  Engine::Task<Engine::Ptr<Engine::SceneObject>> CreatePage(int eventType);
  void LoadEventTopBackGroundImage(std::string address);
  Engine::Task<> GoBack();

  Engine::Ptr<Engine::Button> _btnBack;
  Engine::Ptr<Engine::ScrollView> _scrollRectEventTopSelectButton;
  Engine::Ptr<EventTopSelectButton> _objEventTopSelectButton, _objNoticeSelectButton;
  Engine::Ptr<Engine::SceneObject> _objEventTopContentsList;
  Engine::Ptr<Engine::Image> _imgContentsBg;
  Engine::Ptr<NoticeScreenManager> _noticeScreen;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<EventLimitTimer> _commonEventLimitTimer;

  SceneParametersPtr _params;
  Engine::Ptr<ScreenInstance> _hostScene;
  int _currentEventId = NOTHING_SHOWN;
  bool _isEmpty = false;
  std::vector<int> _aryIgnoreContent;
  std::vector<Engine::Ptr<EventTopSelectButton>> _tabs;
  std::map<int, Engine::Ptr<Engine::SceneObject>> _eventContentDic;
  std::shared_ptr<EventContentsParentData> _parentData = std::make_shared<EventContentsParentData>();
};
