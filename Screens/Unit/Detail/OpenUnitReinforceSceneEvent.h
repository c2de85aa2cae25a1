// Sits on an idol's icon in a list: a tap opens her own screen, from which the player can step through that
// list.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"

class UnitListIcon;

class OpenUnitReinforceSceneEvent : public Engine::Component {
 public:
  void Set(Engine::Ptr<UnitListIcon> icon, SceneParametersPtr parameters);
  static Engine::Task<> Open(SceneParameters parameters, int64_t userUnitRefId, int userUnitRefType);
};
