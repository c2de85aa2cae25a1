// The whole text of an article.
#pragma once
#include "Screens/News/MstNews.h"
#include "Scripts/Common/Window/VantorWindow.h"

class TextTagObjectGenerator;
class NewsDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstNews& news);

 private:
  Engine::Ptr<Engine::ScrollView> scrollContents;
  Engine::Ptr<Engine::Label> txtDateTime;
  Engine::Ptr<Engine::Button> btnClose;
  Engine::Ptr<TextTagObjectGenerator> textTagObjectGenerator;
};
