// Holds a small figure on a canvas, made from the preloaded template.
#pragma once
#include "Scripts/Common/SDCharacter/GenericSDModelController.h"
#include "Scripts/Common/SDCharacter/SDModelFadeUi.h"

class GenericSDModelUiController : public GenericSDModelController {
 public:
  static constexpr const char* GenericAddress = "Screen/CommonSkeleton/GenericUnitSDUi.template";
  Engine::Ptr<SDModelUi> SDModel() const { return _sdModel; }
  // The type argument only picks which model is made. The private overload does the rest, and
  // SDModel() gives the result back as SDModelUi whatever was asked for.
  template <class Model>
  Engine::Task<> SetUp(SkeletonDataAsset skeletonDataAsset, int danceType) {
    return SetUp(NewModel(typeid(Model)), std::move(skeletonDataAsset), danceType);
  }

 private:
  Engine::Ptr<SDModelUi> NewModel(const std::type_info& type);
  Engine::Task<> SetUp(Engine::Ptr<SDModelUi> model, SkeletonDataAsset skeletonDataAsset, int danceType);
  // Set when the private SetUp runs, before the model is initialized.
  Engine::Ptr<SDModelUi> _sdModel;
};
