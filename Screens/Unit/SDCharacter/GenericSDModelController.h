// Holds a small figure: makes her from the preloaded template and hands the events of her motions to the
// receivers.
#pragma once
#include "Screens/Unit/SDCharacter/SDModelBase.h"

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
  std::vector<Engine::EventBase::Id> _receiveEventDisposer;
  Engine::Ptr<SDModelBase> _connected;
};

class GenericSDModel3DController : public GenericSDModelController {
 public:
  static constexpr const char* GenericAddress = "Screen/CommonSkeleton/GenericUnitSD.template";
  Engine::Ptr<SDModel3D> SDModel() const { return _sdModel; }
  Engine::Task<> SetUp(SkeletonDataAsset skeletonDataAsset, int danceType);

 private:
  Engine::Ptr<SDModel3D> _sdModel;
};

class GenericSDModelUiController : public GenericSDModelController {
 public:
  static constexpr const char* GenericAddress = "Screen/CommonSkeleton/GenericUnitSDUi.template";
  Engine::Ptr<SDModelUi> SDModel() const { return _sdModel; }
  template <class Model>
  Engine::Task<> SetUp(SkeletonDataAsset skeletonDataAsset, int danceType) {
    return SetUp(NewModel(typeid(Model)), std::move(skeletonDataAsset), danceType);
  }

 private:
  Engine::Ptr<SDModelUi> NewModel(const std::type_info& type);
  Engine::Task<> SetUp(Engine::Ptr<SDModelUi> model, SkeletonDataAsset skeletonDataAsset, int danceType);
  Engine::Ptr<SDModelUi> _sdModel;
};
