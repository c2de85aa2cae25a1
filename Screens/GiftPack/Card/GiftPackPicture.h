// The picture of a pack; it fades in when it has loaded.
#pragma once
#include "Engine/Engine.h"

class GiftPackPicture : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Show(int imageId);

 private:
  Engine::Ptr<Engine::Image> _image;

  Engine::CancelSource _loading;
};
