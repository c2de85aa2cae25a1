// Holds a small figure and hands the events of her motions to the receivers of her template.
#pragma once
#include "Scripts/Common/SDCharacter/ISkeletonEventReceiver.h"
#include "Scripts/Common/SDCharacter/SDModelBase.h"

class GenericSDModelController : public Engine::Component {
 public:
  FIELDS(_sdModelParent)
  void ApplyEvent(const SDTrackEntry& trackEntry, const SDAnimationEvent& event);
  void SetReverse(bool isReverse);

 protected:
  Engine::Task<> Connect(Engine::Ptr<SDModelBase> model);
  Engine::Ptr<Engine::SceneObject> ModelParent() const { return _sdModelParent ? _sdModelParent : object(); }

 private:
  Engine::Ptr<Engine::SceneObject> _sdModelParent;
  std::vector<std::pair<Engine::Ptr<Engine::Component>, ISkeletonEventReceiver*>> _eventReceivers;
  Engine::Ptr<SDModelBase> _connected;  // only her events are heard
};
