// The way to a gacha whose draws can be repeated until one is kept, with how many are left.
#pragma once
#include "Engine/Engine.h"

class GlobalKeepGachaView : public Engine::Component {
 public:
  HAS_FIELDS
  void Initialize();
  void SetKeepGachaView(int openKeepGachaID, int keepGachaCount);

 private:
  Engine::Ptr<Engine::Label> _txtKeepGachaCount;
  Engine::Ptr<Engine::Button> _btnKeepGacha;
};
