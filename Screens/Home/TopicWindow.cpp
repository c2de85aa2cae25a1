#include "Screens/Home/TopicWindow.h"

#include "Engine/Data/Text.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Home/HomeWindowLook.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

COMPONENT(TopicWindow)
FIELDS_IN(TopicWindow, VantorWindow, _imageTopic, _textTerm, _txtPagerCount, _btnLeft, _btnRight,
          _btnTransContent, _txtTransContent, _btnClose)

static const MadeTemplate look("Window/TopicWindow.template", TopicWindow::Build);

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
  _textTerm->object()->parent()->SetActive(!topic.term.empty());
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
  auto way =
      Link().TransitionScene(top->Scene, topic.scene_name, Link::CreateSceneParameters(topic.scene_param));
  if (way == Link::ReturnType::NOT_CONTENT_RELEASE) return;  // the player was told why
  _isChangedTransitionScene = way == Link::ReturnType::SCENE;
  Close();
}

void TopicWindow::Build(Ptr<SceneObject> root) {
  using namespace HomeWindowLook;
  auto w = root->Add<TopicWindow>();
  auto panel = Panel(root, {1160, 900}, "トピックス");
  w->_imageTopic = Card("Topic", panel, {60, 126}, {1040, 585});
  w->_imageTopic->radius = 24;
  auto term = Make::Box("Term", w->_imageTopic->object(), BoxStyle::Flat({70, 58, 95, 215}, 22));
  Put(term->element(), {20, 20}, {220, 44});
  w->_textTerm = Write("Text", term->object(), {0, 0}, {220, 44},
                       {.size = 24, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  w->_txtPagerCount = Write("PagerCount", panel, {60, 718}, {1040, 40},
                            {.size = 26, .weight = Weight::BOLD, .align = Align::CENTRE});
  auto arrow = [&](const char* name, const char* symbol, float side) {
    auto button = Make::Round(name, panel, symbol, 88);
    button->Get<Element>()->SetAnchors(side, .5f, side, .5f);
    button->Get<Element>()->position = {0, 30};
    return button;
  };
  w->_btnLeft = arrow("ButtonLeft", "chevron_left", 0);
  w->_btnRight = arrow("ButtonRight", "chevron_right", 1);
  w->_btnClose = FootButton("ButtonClose", panel, -190, "閉じる", Make::Face::WHITE);
  w->_btnTransContent = FootButton("ButtonTransContent", panel, 190, "くわしく", Make::Face::PINK);
  w->_txtTransContent = w->_btnTransContent->object()->GetInChildren<Label>(true);
}
