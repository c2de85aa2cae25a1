// A trial live with one idol, from her detail screen: the server puts the battle together around her.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"

struct BattleTrialAdapter {
  // Where the unit screens keep the way back.
  static constexpr auto KEY_BACK_SCENE_FROM_BATTLE = "backSceneIdFromBattle",
                        KEY_BACK_SCENE_FROM_DETAIL = "backSceneIdFromDetail";
  // Returns at once; the battle opens later.
  static void Open(SceneParametersPtr hostSceneParameters, int64_t unitID, Engine::Token token);
};
