#include "Screens/EventTop/EventTopSceneManager.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/EventTop/EventLimitTimer.h"
#include "Screens/EventTop/EventTopSelectButton.h"
#include "Screens/EventTop/Notice/NoticeScreenManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

FIELDS_IN(EventTopSceneManager, BaseLoadWaitScreen, _btnBack, _scrollRectEventTopSelectButton,
          _objEventTopSelectButton, _objNoticeSelectButton, _objEventTopContentsList, _imgContentsBg,
          _noticeScreen, _canvasGroup, _commonEventLimitTimer)
REGISTER ScreenTemplate<EventTopSceneManager>(ScreenName::EventTop);

static const MstEventTop* FindEvent(int eventId) {
  return MasterData::Inst().MASTER_EVENT_TOP_LIST.Find(eventId);
}

void EventTopSceneManager::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  _hostScene = hostScene;
  _params = parameters;
  BaseLoadWaitScreen::Construct(hostScene, std::move(parameters));
}
Task<> EventTopSceneManager::Init(SceneParametersPtr parameters) {
  _btnBack->OnlyOnClick(this, &EventTopSceneManager::GoBack);
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutWithFooter();
  Common::Inst()->ShowPanelTitleView("開催イベント一覧", HeaderColorMode::HOME);
  menu->ResourcesView->object()->SetActive(true);
  menu->ResourcesView->EnableAllView(false);
  menu->ResourcesView->EnableView(true, AppConstData::Item::ItemId::FREE_GEM);

  co_await UpdateView(parameters->GetValue<int>(EventTopConst::SceneParamKey));
  SoundManager::Inst()->PlayHomeBGM();
  Common::Inst()->RefreshCameraList();
}
Task<> EventTopSceneManager::GoBack() { return ScreenFlows::GoBack(ScreenName::Home); }
std::array<Ptr<SceneObject>, 2> EventTopSceneManager::GetTouchableUI() const {
  return {_scrollRectEventTopSelectButton->object(), _btnBack->object()};
}

Task<> EventTopSceneManager::UpdateView(int eventId) {
  if (_currentEventId != NOTHING_SHOWN && eventId == _currentEventId && !_isEmpty) co_return;
  _canvasGroup->blocksTouches = false;
  Finally release([this] {
    if (_canvasGroup) _canvasGroup->blocksTouches = true;
  });
  const APIResult reply = co_await RequestIndex(eventId);
  _aryIgnoreContent = reply["AryIgnoreContent"].Rows<int>();
  if (_tabs.empty()) {
    BuildTabs();
  } else {
    RemoveEndedTabs();
    if (!FindTab(eventId)) co_return TellEnded(eventId);
  }
  _currentEventId = reply["ApplyEventId"].Or(NOTICE_EVENT_ID);
  _isEmpty = false;
  MarkCurrentTab();
  HidePages();
  if (_currentEventId == NOTICE_EVENT_ID)
    LoadNotice(reply["NoticeBg"].Or(""));
  else if (auto* event = FindEvent(_currentEventId))
    co_await LoadContentsTemplate(*event, reply);
}
Task<APIResult> EventTopSceneManager::RequestIndex(int eventId) {
  NetManager::Parameters post{{"event_id", eventId}};
  if (_currentEventId == NOTHING_SHOWN) post["is_first"] = 1;
  const APIResult reply = co_await Server::Change("EventTop", "index", post);
  MasterData::Inst().UpdateData(reply);
  token().Check();
  co_return reply;
}

// ---------------------------------------------------------------- tabs
bool EventTopSceneManager::IsNowEvent(const UserEventStatus& status, const MstEventTop& mstEventTop) {
  return !status.IsStatsClose() && mstEventTop.IsNow();
}
bool EventTopSceneManager::IsIgnored(const MstEventTop& event) const {
  return std::ranges::count(_aryIgnoreContent, event.event_type) > 0;
}
void EventTopSceneManager::BuildTabs() {
  _tabs = {_objNoticeSelectButton};
  _objNoticeSelectButton->SetupNoticeButton(MasterData::Inst().MASTER_NOTICE_LIST,
                                            {this, [this] { return UpdateView(NOTICE_EVENT_ID); }});

  auto statuses = UserData::Inst().USER_EVENT_STATUS_LIST.Records();
  std::erase_if(statuses, [this](auto& status) {
    auto* event = FindEvent(status->event_id);
    return !event || IsIgnored(*event) || !IsNowEvent(*status, *event);
  });
  SortBy(statuses, Descending{[](auto& status) { return FindEvent(status->event_id)->priority; }});
  for (auto& status : statuses) {
    auto tab = _tabs.emplace_back(CopyView(_objEventTopSelectButton));
    const bool isShare = FindEvent(status->event_id)->event_type == int(EventTopConst::EventType::UnitShare);
    auto select = [this, tab, isShare] {
      if (isShare) tab->SetBadge(false);
      return UpdateView(tab->EventID());
    };
    tab->SetupEventButton(*status, {this, select});
  }
}
void EventTopSceneManager::RemoveEndedTabs() {
  for (auto& tab : _tabs) {
    if (tab->EventID() == NOTICE_EVENT_ID) continue;
    auto* event = FindEvent(tab->EventID());
    auto status = UserEventStatus::GetStatus(tab->EventID());
    const bool stays = event && (IsIgnored(*event) || (status && IsNowEvent(*status, *event)));
    if (!stays) tab->object()->Destroy();
  }
  std::erase_if(_tabs, [](auto& tab) { return !tab; });
}
Ptr<EventTopSelectButton> EventTopSceneManager::FindTab(int eventId) const {
  auto found = std::ranges::find(_tabs, eventId, [](auto& tab) { return tab->EventID(); });
  return found == _tabs.end() ? nullptr : *found;
}
void EventTopSceneManager::MarkCurrentTab() {
  auto current = FindTab(_currentEventId);
  if (!current) current = _objNoticeSelectButton;
  for (auto& tab : _tabs) tab->ShowButtonImage(tab == current);
  _scrollRectEventTopSelectButton->Get<Element>()->LayOut();
  _scrollRectEventTopSelectButton->Show(current->Get<Element>());
}
// The page that was shown stays, unless its own event has ended as well.
void EventTopSceneManager::TellEnded(int eventId) {
  auto* event = FindEvent(eventId);
  const std::string name = event ? Replace(event->name, "\\n", "") : "";
  Tell(name + "イベントは終了しました").Then([me = Ptr(this)] {
    if (me && !me->FindTab(me->_currentEventId)) me->UpdateView(NOTICE_EVENT_ID).Forget();
  });
}
void EventTopSceneManager::ReloadEventTopButton() {
  for (auto& tab : _tabs)
    if (tab->EventID() != NOTICE_EVENT_ID) tab->ReloadItem();
  Common::Inst()->GlobalMenu()->ResourcesView->UpdateGlobalResourceView();
}
void EventTopSceneManager::UpdateNoticeButtonByBadge(const Table<MstNotice>& notices) {
  _objNoticeSelectButton->ReloadNoticeBadge(notices);
}

// ---------------------------------------------------------------- pages
Ptr<EventContentsBase> EventTopSceneManager::CurrentPage() const {
  const auto page = _eventContentDic.find(_currentEventId);
  return page == _eventContentDic.end() ? nullptr : page->second->Get<EventContentsBase>();
}
void EventTopSceneManager::HidePages() {
  _commonEventLimitTimer->ResetTextTitle();
  _commonEventLimitTimer->Dispose();
  for (auto& [eventId, page] : _eventContentDic) page->SetActive(false);
  _noticeScreen->object()->SetActive(false);
}
void EventTopSceneManager::LoadNotice(const std::string& bgPath) {
  _params->SetValue(EventTopConst::SceneParamKey, NOTICE_EVENT_ID);
  LoadEventTopBackGroundImage(bgPath);
  _noticeScreen->object()->SetActive(true);
  _noticeScreen->UpdateView(
      {MasterData::Inst().MASTER_NOTICE_LIST, {this, &EventTopSceneManager::UpdateNoticeButtonByBadge}});
}
Task<> EventTopSceneManager::LoadContentsTemplate(MstEventTop mstEventTop, APIResult reply) {
  LoadEventTopBackGroundImage(mstEventTop.bg_path);
  const bool isNew = !_eventContentDic.contains(mstEventTop.event_id);
  if (isNew) {
    auto created = co_await CreatePage(mstEventTop.event_type);
    if (!created) co_return;
    _eventContentDic[mstEventTop.event_id] = created;
  }
  auto page = _eventContentDic[mstEventTop.event_id]->Get<EventContentsBase>();
  if (!page) co_return;

  const Completion<> setUp(this);
  *_parentData = {Ptr(this), mstEventTop, reply, [setUp] { setUp.Set(); }};
  page->object()->SetActive(true);
  if (isNew) AppearWhole(page->object()).Forget();
  page->SetEventContentsParentData(_parentData);
  page->Init();
  if (isNew) co_await setUp;
}
Task<Ptr<SceneObject>> EventTopSceneManager::CreatePage(int eventType) {
  auto load =
      AssetCatalogManager::Inst()->LoadAsset<Ptr<SceneObject>>(EventContentsBase::AddressOf(eventType));
  try {
    auto origin = co_await load.AsTask(token(), true);
    co_return origin->Clone(_objEventTopContentsList);
  } catch (const std::exception&) {  // the catalog has reported it; the page area stays empty
    co_return nullptr;
  }
}
void EventTopSceneManager::LoadEventTopBackGroundImage(std::string address) {
  if (!address.empty()) ImageAttach::Load(_imgContentsBg, ImageAttach::Hide::NONE, std::move(address));
}
