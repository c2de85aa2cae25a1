// One article in the list of news.
#pragma once
#include "Screens/News/MstNews.h"

class NewsPanel : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstNews& news, bool isUnread, Engine::Action<> onClick);

 private:
  Engine::Task<> WaitLoadSprite(MstNews news);

  Engine::Ptr<Engine::SceneObject> badgeObj;
  Engine::Ptr<Engine::Image> imgBanner;
  Engine::Ptr<Engine::Label> txtDateTime, txtCategory, txtSummary;
  Engine::Ptr<Engine::Button> button;
  std::vector<Engine::Ptr<Engine::Image>> imgDecorations;
  std::vector<Engine::Color> colorCategoryList;
};
