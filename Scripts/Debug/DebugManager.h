// The hooks of a development build in the hub, and the form of a problem report.
#pragma once
#include "Engine/Engine.h"

struct DebugManager {
  static void Create(Engine::Ptr<Engine::SceneObject> /*parent*/) {}  // at the start; nothing is needed there
  static std::string GetReportInfo();                                 // in development builds only
};
