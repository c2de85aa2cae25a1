// A timeline that a script has loaded; its controller plays it.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTimelineController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResource.h"

class ScriptResourceTimeline : public BaseScriptResource {
 public:
  using AssetRef = std::shared_ptr<ScriptTimelineAsset>;
  void AddTimeline(const std::string& url) {
    Load<AssetRef>(url, [this](AssetRef asset) { _timelineAsset = std::move(asset); });
  }
  const AssetRef& Asset() const { return _timelineAsset; }
  void Clear() override {
    BaseScriptResource::Clear();
    _timelineAsset = nullptr;
  }

 protected:
  Engine::Ptr<ScriptStageEffectController> AddController() override {
    return object()->Add<ScriptTimelineController>();
  }

 private:
  AssetRef _timelineAsset;
};
