/*
 * Connect gathers the receivers among the components of this object, lets them construct
 * themselves on the model's skeleton, and then subscribes to its body and face events. ApplyEvent
 * passes each event on to the receivers.
 */
#include "Scripts/Common/SDCharacter/GenericSDModelController.h"

#include "Scripts/Common/SDCharacter/IReadSDLookDirection.h"

using namespace Engine;

Task<> GenericSDModelController::Connect(Ptr<SDModelBase> model) {
  _connected = model;
  _eventReceivers.clear();
  IReadSDLookDirection* direction = nullptr;
  for (auto& c : object()->GetAll<Component>()) {
    if (auto* r = dynamic_cast<ISkeletonEventReceiver*>(c.get())) _eventReceivers.emplace_back(c, r);
    if (auto* d = dynamic_cast<IReadSDLookDirection*>(c.get()); d && !direction) direction = d;
  }
  std::vector<Task<>> construct;
  auto redraw = [model] {
    if (model) model->ManualUpdate(0);
  };
  for (auto& [owner, r] : _eventReceivers)
    construct.push_back(r->Construct(model->Skeleton(), redraw, token()));
  co_await WhenAll(std::move(construct));
  for (auto* events : {&model->AnimationControl->OnEventReceived, &model->FacialControl->OnEventReceived})
    events->Add(this, [this, model](const SDTrackEntry& entry, const SDAnimationEvent& event) {
      // The handlers on a former model stay after a second Connect, so its events are dropped
      // here.
      if (model == _connected) ApplyEvent(entry, event);
    });
  // Subscribed after the receivers are constructed, so a direction that is reset in Construct does
  // not flip this model.
  if (direction)
    direction->OnLookChanged().Add(
        model, [model](bool right) { model->FlipFlagResolver.SetFlipFromAnimationEvent(right); });
}
void GenericSDModelController::ApplyEvent(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) {
  // Goes by index and checks the owner first, as the raw interface pointer is only good while its
  // component lives.
  for (size_t i = 0; i < _eventReceivers.size(); ++i)
    if (_eventReceivers[i].first) _eventReceivers[i].second->OnEventReceived(trackEntry, event);
}
void GenericSDModelController::SetReverse(bool isReverse) {
  for (auto& [owner, r] : _eventReceivers)
    if (owner) r->IsReverse = isReverse;
}
