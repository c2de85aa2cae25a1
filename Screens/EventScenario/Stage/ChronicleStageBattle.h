// The lives of a chronicle stage: one after another with the same opponents as its window shows.
#pragma once
#include "Scripts/Common/MasterData/MstEventScenario.h"

namespace Engine {
template <class T>
class Task;
}

namespace ChronicleStageBattle {
Engine::Task<bool> Open(
    const MstEventScenarioStage& stage);  // the party screen; false when it could not open
}
