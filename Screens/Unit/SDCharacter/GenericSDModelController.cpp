#include "Screens/Unit/SDCharacter/GenericSDModelController.h"

#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

using namespace Engine;
COMPONENT(GenericSDModel3DController)
COMPONENT(GenericSDModelUiController)

Task<> GenericSDModelController::Connect(Ptr<SDModelBase> model) {
  if (_connected) {
    for (auto& id : _receiveEventDisposer) _connected->AnimationControl->OnEventReceived.Remove(id);
    _receiveEventDisposer.clear();
  }
  _connected = model;
  _eventReceivers.clear();
  Ptr<Component> look;
  IReadSDLookDirection* direction = nullptr;
  for (auto& c : object()->GetAll<Component>()) {
    if (auto* r = dynamic_cast<ISkeletonEventReceiver*>(c.get())) _eventReceivers.emplace_back(c, r);
    if (auto* d = dynamic_cast<IReadSDLookDirection*>(c.get()); d && !direction) look = c, direction = d;
  }
  std::vector<Task<>> construct;
  auto m = model;
  auto redraw = [m] {
    if (m) m->ManualUpdate(0);
  };
  for (auto& [owner, r] : _eventReceivers)
    construct.push_back(r->Construct(model->Skeleton(), redraw, token()));
  co_await WhenAll(std::move(construct));
  auto apply = [this](const SDTrackEntry& entry, const SDAnimationEvent& event) { ApplyEvent(entry, event); };
  _receiveEventDisposer.push_back(model->AnimationControl->OnEventReceived.Add(this, apply));
  _receiveEventDisposer.push_back(
      model->FacialControl->FacialUpTrackControl.OnEventReceived.Add(this, apply));
  _receiveEventDisposer.push_back(
      model->FacialControl->FacialLowTrackControl.OnEventReceived.Add(this, apply));
  if (direction)
    direction->OnLookChanged().Add(m,
                                   [m](bool right) { m->FlipFlagResolver.SetFlipFromAnimationEvent(right); });
}
void GenericSDModelController::ApplyEvent(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) {
  for (size_t i = 0; i < _eventReceivers.size(); ++i)
    if (_eventReceivers[i].first) _eventReceivers[i].second->OnEventReceived(trackEntry, event);
}
void GenericSDModelController::SetReverse(bool isReverse) {
  for (auto& [owner, r] : _eventReceivers)
    if (owner) r->IsReverse = isReverse;
}

Task<> GenericSDModel3DController::SetUp(SkeletonDataAsset asset, int danceType) {
  _sdModel = PreloadedSDTemplateCache::New<SDModel3D>(ModelParent());
  _sdModel->Initialize(asset, danceType);
  co_await Connect(_sdModel);
}
Ptr<SDModelUi> GenericSDModelUiController::NewModel(const std::type_info& type) {
  if (type == typeid(SDModelFadeUi)) return PreloadedSDTemplateCache::New<SDModelFadeUi>(ModelParent());
  return PreloadedSDTemplateCache::New<SDModelUi>(ModelParent());
}
Task<> GenericSDModelUiController::SetUp(Ptr<SDModelUi> model, SkeletonDataAsset asset, int danceType) {
  _sdModel = model;
  _sdModel->Initialize(asset, danceType);
  co_await Connect(_sdModel);
}
