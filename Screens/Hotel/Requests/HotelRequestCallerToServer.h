// The requests of the dorm screen. Each holds the touch guard while it runs and merges its reply; one that is
// dropped ends its caller as cancelled, and so does a fired token, after the merge.
#pragma once
#include "Scripts/Common/Network/NetManager.h"

class HotelRequestCallerToServer {
 public:
  static Engine::Task<APIResult> Request(std::string operation, NetManager::Parameters post = {},
                                         Engine::Token cancel = {});  // merges the player's data only
  static Engine::Task<APIResult> Upload(std::string operation, NetManager::Parameters post,
                                        Engine::Picture picture);  // merges nothing
  static Engine::Task<> LoadData(Engine::Token cancel);
  static Engine::Task<> SaveRoomLayout(NetManager::Parameters postData, Engine::Token cancel);
};
