// Something that a script has given a name and loads assets for. Loads that were added together are handed
// over together, and held until the resource is cleared.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Utils/ResourceAdapter.h"

class ScriptResourceManager;
class ScriptStageEffectController;

ENUM(ScriptResourceType, CHARA, BG, SE, BGM, VOICE, PUPPET, PARTICLE, CANVAS_PARTICLE, TIMELINE)

class BaseScriptResource : public Engine::Component {
 public:
  static constexpr const char* LAYER_NAME = "ADV";  // only the story's camera sees it
  static constexpr int FOCUS_SORT_ORDER = 100;

  virtual void Setup(ScriptResourceType type, const std::string& name,
                     Engine::Ptr<ScriptResourceManager> manager);
  virtual void Clear();
  ScriptResourceType Type() const { return _type; }
  const std::string& Name() const { return _name; }
  Engine::Ptr<ScriptStageEffectController> Controller() const { return _controller; }

  bool IsLoaded() const { return _requestList.empty(); }
  virtual bool IsReady() const { return IsLoaded(); }  // a script that waits for loads may go on
  void CompleteLoads();                                // once all that are pending are done

 protected:
  void OnDestroy() override;
  virtual Engine::Ptr<ScriptStageEffectController> AddController() = 0;
  virtual void OnLoadedAll() {}
  void AddRequestData(ResourceAdapter::Request request, std::function<void()> onLoaded);
  // A load that fails is logged and left out.
  template <class T>
  void Load(const std::string& url, std::function<void(T)> onLoaded,
            ResourceAdapter::Method method = ResourceAdapter::Method::DEFAULT) {
    auto request = ResourceAdapter::LoadAsync<T>(url, method);
    AddRequestData(request, [request, url, onLoaded = std::move(onLoaded)] {
      if (T asset = request->template GetData<T>())
        onLoaded(std::move(asset));
      else
        Engine::Errors::Report("[Orrel.Skerry]Resource not loaded. url:" + url);
    });
  }

  Engine::Ptr<ScriptResourceManager> _manager;

 private:
  struct BaseRequestData {
    ResourceAdapter::Request Request;
    std::function<void()> OnLoaded;
  };
  void ReleaseAssets();

  ScriptResourceType _type{};
  std::string _name;
  Engine::Ptr<ScriptStageEffectController> _controller;
  std::vector<BaseRequestData> _requestList;
  std::vector<ResourceAdapter::Request> _disposableList;
};
