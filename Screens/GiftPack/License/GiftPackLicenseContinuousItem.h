// One effect of the continuous passes.
#pragma once
#include "Engine/Engine.h"

// A row that can be filled again: Init sets both labels and the cover anew on each call.
class GiftPackLicenseContinuousItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::string numStr, std::string detailStr, bool isActive);

 private:
  Engine::Ptr<Engine::Label> _textNumber, _textDetail;
  Engine::Ptr<Engine::SceneObject> _grayOut;
};
