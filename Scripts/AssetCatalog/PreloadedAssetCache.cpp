#include "Scripts/AssetCatalog/PreloadedAssetCache.h"

using namespace Engine;

static Task<> Count(Task<> task, std::shared_ptr<int> done, int all, std::function<void(float)> progress) {
  co_await task;
  ++*done;
  if (progress) progress(float(*done) / float(all));
}
Task<> PreloadedAssetCache::Preload(Token token, std::function<void(float)> progress) {
  Clear();
  std::vector<Task<>> all;
  all.push_back(Icons.Preload(token));
  all.push_back(Camp.Preload(token));
  all.push_back(EquipType.Preload(token));
  all.push_back(Job.Preload(token));
  all.push_back(Role.Preload(token));
  all.push_back(RankFrame.Preload(token));
  all.push_back(SDTemplate.Preload(token));
  auto done = std::make_shared<int>(0);
  int count = int(all.size());
  for (auto& task : all) task = Count(std::move(task), done, count, progress);
  return WhenAll(std::move(all));
}
void PreloadedAssetCache::Clear() {
  Icons.Clear();
  Camp.Clear();
  EquipType.Clear();
  Job.Clear();
  Role.Clear();
  RankFrame.Clear();
  SDTemplate.Clear();
}
