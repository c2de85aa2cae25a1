// The operator's announcements by kind, and the topics. It tells the server what was read when it closes.
#pragma once
#include "Screens/News/NewsList.h"
#include "Scripts/Common/MasterData/MstTopic.h"
#include "Scripts/Common/Window/VantorWindow.h"

class NewsPanel;
class NewsTopicPages;
class ToggleTab;
class NewsWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onClose = {});  // which runs after the report

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnOpenCompleted() override;
  Engine::Task<> OnWindowClosed(Engine::Token) override;

 private:
  Engine::Task<> LoadData(Engine::Token token);
  void ChangeNewsType(NewsConst::NewsType type);
  void SetTabBadges();
  void ReadNews(int newsId);
  Engine::Task<> SendReadNews();

  Engine::Ptr<NewsPanel> newsPanelTemplate;
  Engine::Ptr<NewsTopicPages> objTopic;
  Engine::Ptr<Engine::ScrollView> objNewsList;
  Engine::Ptr<Engine::Button> btnOfficialInfo, btnClose;
  Engine::Ptr<Engine::SceneObject> objNoNewsText;
  Engine::Ptr<ToggleTab> pageTab;
  std::vector<Engine::Ptr<Engine::SceneObject>> pageBadges;
  Engine::Action<> _onClose;
  NewsList _news;
  std::vector<MstTopic> mstTopicList;
};
