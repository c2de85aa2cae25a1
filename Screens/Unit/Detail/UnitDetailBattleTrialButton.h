// The button of a trial concert with one idol. Trials are not offered yet: it stays hidden unless a screen
// asks for it, and then says so.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"

class UnitDetailBattleTrialButton : public Engine::Component {
 public:
  HAS_FIELDS
  // Each notes in the host's parameters how the player gets back from the concert.
  void InitButton(int unitId, int hostScreenId, SceneParameters& hostParameters);
  void InitButton(SceneParameters& hostParameters, int hostScreenId, int64_t userUnitRefId,
                  int userUnitRefType);
  void GoToTrialScene(SceneParametersPtr hostParameters, int unitId);

 protected:
  void OnCreate() override { _startBattleButton->object()->SetActive(_isInitialized); }

 private:
  void Offer();
  Engine::Ptr<Engine::Button> _startBattleButton;
  bool _isInitialized = false;
};
