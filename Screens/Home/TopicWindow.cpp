#include "Screens/Home/TopicWindow.h"

#include "Engine/Data/Text.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

COMPONENT(TopicWindow)
FIELDS_IN(TopicWindow, VantorWindow, _textTitle, _imageTopic, _textTerm, _txtPagerCount, _btnLeft, _btnRight,
          _btnTransContent, _txtTransContent, _btnClose)

void TopicWindow::Create(std::vector<MstTopic> topics, OnClosed onClose) {
  Common::Inst()->WindowManager->Open<TopicWindow>(
      LayerName::MAIN, WindowName::TOPIC, [topics](Ptr<TopicWindow> w) { w->InitWindow(topics); },
      [onClose](Ptr<TopicWindow> w) -> Task<> {
        std::vector<std::string> ids;
        for (int id : w->_readTopicIDList) ids.push_back(std::to_string(id));
        // Only a report: nobody waits for it.
        if (w->HasDisplayedAllTopic())
          Common::Inst()->NetManager->Load("Home", "setReadTopicData", {{"readTopicIdList", Join(",", ids)}});
        onClose(w->_isChangedTransitionScene);
        co_return;
      });
}
void TopicWindow::InitWindow(std::vector<MstTopic> topics) {
  _mstTopicList = std::move(topics);
  _textTitle->text = "トピックス";
  _btnRight->OnlyOnClick(this, [this] { SetPageEvent(_nowIndex + 1); });
  _btnLeft->OnlyOnClick(this, [this] { SetPageEvent(_nowIndex - 1); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnTransContent->OnlyOnClick(this, [this] { GoToLink(_mstTopicList[size_t(_nowIndex)]); });
  SetPageEvent(0);
}
void TopicWindow::SetPageEvent(int index) {
  if (index < 0 || index >= int(_mstTopicList.size())) return;
  _nowIndex = index;
  auto& topic = _mstTopicList[size_t(index)];
  _imageTopic->address = topic.image_path;
  _textTerm->text = topic.term;
  _txtPagerCount->text = Format("{0} / {1}", index + 1, int(_mstTopicList.size()));
  _btnTransContent->object()->SetActive(!topic.scene_name.empty());
  _txtTransContent->text = topic.button_name;
  _btnLeft->interactable = index > 0;
  _btnRight->interactable = index + 1 < int(_mstTopicList.size());
  if (std::ranges::find(_readTopicIDList, topic.topic_id) == _readTopicIDList.end())
    _readTopicIDList.push_back(topic.topic_id);
  _btnClose->object()->SetActive(HasDisplayedAllTopic());
}
void TopicWindow::GoToLink(const MstTopic& topic) {
  auto changer = ScreenChanger::Current();
  auto* top = changer ? changer->CurrentTopScene() : nullptr;
  if (!top) return;
  using Link = TransitionSceneChanger;
  auto way = Link().TransitionScene(top->Scene, topic.scene_name, Link::CreateSceneParameters(topic.scene_param));
  if (way == Link::ReturnType::NOT_CONTENT_RELEASE) return;  // the player was told why
  _isChangedTransitionScene = way == Link::ReturnType::SCENE;
  Close();
}
