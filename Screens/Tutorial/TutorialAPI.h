// The requests of the first tutorial.
#pragma once
#include "Engine/Core/Task.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"

class TutorialAPI {
 public:
  // A step that cannot go on without its reply leads to the title when the player gives the request up; from
  // there the tutorial goes on where the server says.
  static Engine::Task<APIResult> Load(std::string operation, NetManager::Parameters parameters = {},
                                      Engine::Token token = {});
  // Others go on with an empty reply.
  static Engine::Task<APIResult> TryLoad(std::string operation, NetManager::Parameters parameters = {},
                                         Engine::Token token = {});
  static int NextProgress();  // after the present step
};
