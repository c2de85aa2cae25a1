/*
 * Shows the topics as pages, may lead to a linked screen, and reports which ones were read.
 * `Create` drives it all: it waits for the window, sends the report if one is due, and tells its
 * caller whether the scene was changed. Topics and pages share their indices, which `OnPageSet`
 * and `SendReadTopic` rely on.
 */
#include "Screens/Home/Topic/TopicWindow.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(TopicWindow)
FIELDS_IN(TopicWindow, TopicPagesWindow, _btnTransContent, _txtTransContent, _objReadOn, _isLoadTemplate)

Showing<bool> TopicWindow::Create(std::vector<MstTopic> topics) {
  auto window = co_await ShowWindow<TopicWindow>(topics);
  if (!window) co_return false;
  // Without `_isLoadTemplate`, a window left before every page was seen, for instance through a
  // link, reports nothing.
  if (window->_isLoadTemplate || window->HasDisplayedAll()) window->SendReadTopic();
  co_return window->_isChangedTransitionScene;
}
Task<> TopicWindow::Init(std::vector<MstTopic> topics) {
  _mstTopicList = std::move(topics);
  std::vector<Page> pages;
  // Sprites are awaited one by one, which keeps the pages in topic order; the window shows nothing
  // until the last has been handled.
  for (auto& topic : _mstTopicList)
    pages.push_back({co_await TryLoadSprite(topic.image_path, token()), topic.term});
  ShowPages(std::move(pages));
}
void TopicWindow::OnPageSet(int index) {
  auto& topic = _mstTopicList[size_t(index)];
  _btnTransContent->object()->SetActive(!topic.scene_name.empty());
  // The handler refers to the topic inside `_mstTopicList`, so that list must stay unchanged while
  // the window is open.
  _btnTransContent->OnlyOnClick(this, [this, &topic] { FollowLink(topic); });
  _txtTransContent->text = topic.button_name;
  // The close button appears once every page has been seen; with a single topic that is at once.
  _btnClose->object()->SetActive(HasDisplayedAll());
  _objReadOn->SetActive(!HasDisplayedAll());
}

int TopicWindow::GetContentId(const std::string& sceneName, const SceneParameters& parameters) {
  const int contentId = TransitionSceneChanger::GetContentId(sceneName);
  int eventId = 0;
  // Only an event page without a content id of its own goes further, and only if its parameters
  // name an event; otherwise the id found so far is returned.
  if (contentId != 0 || sceneName != "EventTop" || !parameters.TryGetValue("DefaultEventId", eventId))
    return contentId;
  auto* event = MasterData::Inst().MASTER_EVENT_TOP_LIST.Find(&MstEventTop::event_id, eventId);
  // Events of this type are subject to the release of event scenarios; other or unknown events
  // give 0.
  const bool isChronicle = event && event->event_type == int(EventTopConst::EventType::DungeonScenario);
  return isChronicle ? int(AppConstData::ContentRelease::ContentID::CONTENT_ID_EVENT_SCENARIO) : 0;
}
void TopicWindow::FollowLink(const MstTopic& topic) {
  _btnTransContent->clicked.Clear();
  auto parameters = TransitionSceneChanger::CreateSceneParameters(topic.scene_param);
  // If the content is not admitted, the window stays open and no link is followed.
  if (!ContentLock::Admit(GetContentId(topic.scene_name, parameters))) return;
  const auto way = TransitionSceneChanger::FollowLink(topic.scene_name, parameters);
  // Stored before closing, because `Create` reads it afterwards. Only a real change of scene
  // counts.
  _isChangedTransitionScene = way == TransitionSceneChanger::ReturnType::SCENE;
  Close();
}

// Only a report: the window does not wait for it.
void TopicWindow::SendReadTopic() const {
  std::vector<int> ids;
  // Page numbers become topic ids: pages 0 and 2 with ids 41 and 57 are sent as "41,57".
  for (int page : ShownPages()) ids.push_back(_mstTopicList[size_t(page)].topic_id);
  if (!ids.empty())
    Server::Change("Home", "setReadTopicData", {{"readTopicIdList", Join(",", ids)}}, {.quiet = true})
        .Forget();
}
