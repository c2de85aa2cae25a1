// The campaign's topics: downloaded pictures, page by page.
#pragma once
#include "Screens/Home/Topic/TopicPagesWindow.h"
#include "Screens/Preregister/Data/PreregisterRecords.h"

class PreregisterTopicWindow : public TopicPagesWindow {
 public:
  Engine::Task<> Init(std::vector<MstPreregisterTopic> topics);
};
