// Banners of the topics.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MstTopic.h"

class TopicLoader {
 public:
  // All of them in order, or none.
  Engine::Task<std::vector<Engine::Picture>> LoadTopics(
      std::vector<MstTopic> mstTopicList, Engine::Token token = {},
      std::function<void(std::vector<Engine::Picture>)> callBack = {}) const;
};
