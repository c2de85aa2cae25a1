#include "Scripts/AssetCatalog/Loader/TopicLoader.h"

using namespace Engine;

static Task<std::vector<Picture>> LoadInTurn(std::vector<MstTopic> topics, Token token,
                                             std::function<void(std::vector<Picture>)> callBack) {
  std::vector<Picture> all;
  for (auto& topic : topics) all.push_back(co_await LoadSprite(topic.image_path, token));
  if (callBack) callBack(all);
  co_return all;
}
Task<std::vector<Picture>> TopicLoader::LoadTopics(std::vector<MstTopic> mstTopicList, Token token,
                                                   std::function<void(std::vector<Picture>)> callBack) const {
  return LoadInTurn(std::move(mstTopicList), std::move(token), std::move(callBack));
}
