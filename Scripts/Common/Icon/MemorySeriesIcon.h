// The still of a series of memories. Until enough of them are owned it is a grey silhouette.
#pragma once
#include "Engine/Engine.h"

// The pieces of the still that single memories reveal.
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

class MemorySeriesIconL : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> Btn() const { return _btnStill; }
  void Init(int seriesId);
  // As it was when these were owned, e.g. before a reveal.
  Engine::Task<> InitByMemoryIdList(int seriesId, std::vector<int> beforeOpenMemoryIdList);
  Engine::Task<> ShowStillView(int seriesId);
  Engine::Task<> ShowSecretView(int seriesId);
  void ShowComplete(bool isShow) { _objComplete->SetActive(isShow); }
  void ResetView();
  void Build(const std::string&) override;

 private:
  using Load = std::function<Engine::Task<Engine::Ptr<Engine::SceneObject>>(Engine::Token)>;
  Engine::Task<> Show(int seriesId, int stillType, Load overlay);
  Engine::Ptr<Engine::Image> _imgStill;
  Engine::Ptr<Engine::Button> _btnStill;
  Engine::Ptr<Engine::SceneObject> _objRootSecretView, _objComplete, _objSecretView;
  Engine::CancelSource _latest;
};

class MemorySeriesIconS : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  void Init(int seriesId);
  void ResetView();
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Image> _imgStill;
  Engine::Ptr<Engine::SceneObject> _objComplete;
};
