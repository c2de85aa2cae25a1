// What the demo battle adds to a result screen: a way on that leads back into the tutorial.
#pragma once
#include "Engine/Engine.h"

class APIResult;

class FirstTutorialContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> BtnNext() const { return _btnNext; }
  virtual void Setup(int sceneID, const APIResult& apiResult);  // the id is that of the result screen

 private:
  Engine::Task<> GoOn();

  Engine::Ptr<Engine::Button> _btnNext;
};
