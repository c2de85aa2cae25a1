// Holds what changes the whole picture of the stage.
#pragma once
#include "Screens/Battle/Stage/Objects/LiveStageObjPostProcess.h"

class LivePostProcessManager : public Engine::Component {
 public:
  FIELDS(PinchVignette)
  Engine::Ptr<LiveStageObjPostProcess> PinchVignette;
};
