// Somebody who works at the fan meeting, standing on a space.
#pragma once
#include "Engine/Engine.h"

class SugorokuImageHuman : public Engine::Component {
 public:
  FIELDS(_image)
  enum Type { TypeMarketClerk = 1, TypeSecurityGuard };
  Engine::Task<> LoadImage(Type type);

 private:
  Engine::Ptr<Engine::Image> _image;
};
