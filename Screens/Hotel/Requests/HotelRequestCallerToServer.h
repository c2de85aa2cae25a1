// The requests of the dorm that carry more than numbers: pictures of rooms, and all that the screen begins
// with.
#pragma once
#include "Scripts/Common/Network/Server.h"

class HotelRequestCallerToServer {
 public:
  static Engine::Task<APIResult> Upload(std::string operation, Server::Parameters post,
                                        Engine::Picture picture);
  static Engine::Task<> LoadData();
};
