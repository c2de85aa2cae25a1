// An idol who comments on the result.
#pragma once
#include "Engine/Engine.h"

class BattleResultUnitPuppet : public Engine::Component {
 public:
  static Engine::Ptr<BattleResultUnitPuppet> Create(Engine::Ptr<Engine::SceneObject> parent);
  // Who speaks and what stands in the reply; otherwise the favourite idol is there and says nothing.
  void Open(const Engine::Value& apiResult);
  void Open(int unitId, const std::string& expression, const std::string& serif);
  void SetSerifText(const std::string& serif);

 private:
  Engine::Ptr<Engine::Image> _imageUnit;
  Engine::Ptr<Engine::SceneObject> _serifRoot;
  Engine::Ptr<Engine::Label> _textSerif;
};
