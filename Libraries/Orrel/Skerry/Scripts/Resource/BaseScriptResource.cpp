#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResource.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"

using namespace Engine;

void BaseScriptResource::Setup(ScriptResourceType type, const std::string& name,
                               Ptr<ScriptResourceManager> manager) {
  _type = type;
  _name = name;
  _manager = manager;
  object()->name += "_" + name;
  _controller = AddController();
  _controller->Setup(this);
}

void BaseScriptResource::Clear() {
  ReleaseAssets();
  _controller->Clear();
}
void BaseScriptResource::OnDestroy() { ReleaseAssets(); }
void BaseScriptResource::ReleaseAssets() {
  _requestList.clear();
  for (auto& request : std::exchange(_disposableList, {})) request->Dispose();
}

void BaseScriptResource::AddRequestData(ResourceAdapter::Request request, std::function<void()> onLoaded) {
  _disposableList.push_back(request);
  _requestList.push_back({std::move(request), std::move(onLoaded)});
  if (_manager) _manager->IsLoadedAll = false;
}

void BaseScriptResource::CompleteLoads() {
  if (IsLoaded() || !std::ranges::all_of(_requestList, [](auto& data) { return data.Request->IsDone(); }))
    return;
  for (auto& data : std::exchange(_requestList, {})) data.OnLoaded();
  object()->SetLayer(Layers::Number(LAYER_NAME));
  OnLoadedAll();
}
