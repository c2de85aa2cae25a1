// The pieces of a series' still that single memories reveal, laid over its silhouette.
#pragma once
#include "Engine/Engine.h"

class MemorySeriesSecretView : public Engine::Component {
 public:
  struct MemoryImageData {
    FIELDS(_memoryId, _objMemoryImage)
    int _memoryId = 0;
    Engine::Ptr<Engine::SceneObject> _objMemoryImage;
  };
  FIELDS(_memoryImageDataList)
  using Object = Engine::Ptr<Engine::SceneObject>;
  static Engine::Task<Object> CreateSeriesView(int seriesId, Object parent,
                                               Engine::Token token);  // what is owned
  static Engine::Task<Object> CreateMemoryView(int seriesId, std::vector<int> memoryIdList, Object parent,
                                               Engine::Token token);
  static Engine::Task<Engine::Ptr<MemorySeriesSecretView>> LoadTemplate(int seriesId, Object parent,
                                                                        Engine::Token token);
  void SetSeriesView(int seriesId);
  void SetMemoryView(int seriesId, const std::vector<int>& memoryIdList);

 private:
  // Without an authored overlay each memory reveals a slice.
  static Engine::Task<Engine::Ptr<MemorySeriesSecretView>> Slices(int seriesId, Object parent,
                                                                  Engine::Token token);
  std::vector<MemoryImageData> _memoryImageDataList;
};
