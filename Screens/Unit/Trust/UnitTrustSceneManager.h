// The trust tab of the idol screen: every character with her trust and her idols, by label.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Unit/Trust/UnitTrustModel.h"

class CachedVerticalList;
class UnitFilterManager;

class UnitTrustSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "UnitDetail";
  void Construct(Engine::Ptr<ScreenInstance>, SceneParametersPtr) override { Init().Forget(); }

 private:
  Engine::Task<> Init();
  void SetScroll();

  Engine::Ptr<UnitFilterManager> _unitFilterManager;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  std::shared_ptr<UnitTrustModel> _model = std::make_shared<UnitTrustModel>();
};
