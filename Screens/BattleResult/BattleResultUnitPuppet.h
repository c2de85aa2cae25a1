// An idol who comments on the result, as a moving portrait with a balloon.
#pragma once
#include "Engine/Engine.h"

class PuppetImage;

class BattleResultUnitPuppet : public Engine::Component {
 public:
  HAS_FIELDS
  // Who speaks and what stands in the reply; otherwise the favourite idol is there and says nothing.
  void Open(const APIResult& apiResult);
  void Open(int unitId, const std::string& expression, const std::string& serif);
  void SetSerifText(const std::string& serif);
  Engine::Task<> LoadPuppet(int unitID, std::string expression);

 protected:
  void OnDestroy() override;

 private:
  Engine::Ptr<PuppetImage> _imageUnit;
  Engine::Ptr<Engine::SceneObject> _serifRoot;
  Engine::Ptr<Engine::Label> _textSerif;
  float _cameraSize = .5f;  // half the height that is seen, in the measure of the puppets
};
