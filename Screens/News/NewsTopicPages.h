// The topics tab of the news: their pictures in an endless row.
#pragma once
#include "Scripts/Common/MasterData/MstTopic.h"

class PagerSpaceListView;
class ScrollBannerUI;
class TopicView;
class NewsTopicPages : public Engine::Component {
 public:
  HAS_FIELDS
  void Load(const std::vector<MstTopic>& topics);  // their pictures, ahead of `Show`
  void Show(std::vector<MstTopic> topics);         // only the first call builds the pages

 private:
  Engine::Task<> Build(std::vector<MstTopic> topics);

  Engine::Ptr<ScrollBannerUI> scrollBannerUI;
  Engine::Ptr<TopicView> topicTemplate;
  Engine::Ptr<PagerSpaceListView> pager;
  Engine::Ptr<Engine::Button> btnLeftArrow, btnRightArrow;
  bool _isBuilt = false;
};
