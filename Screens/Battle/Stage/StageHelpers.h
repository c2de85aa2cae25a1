// Small parts of the stage: the vignette's owner, backgrounds to choose from, pictures that face the camera.
#pragma once
#include "Screens/Battle/Stage/LiveStageObj.h"
#include "Screens/Battle/Stage/StageData.h"

class LivePostProcessManager : public Engine::Component {
 public:
  FIELDS(PinchVignette)
  Engine::Ptr<LiveStageObjPostProcess> PinchVignette;
};

class StageBgManager : public Engine::Component {
 public:
  FIELDS(_spriteRenderers)
  void Init(std::vector<BgEffectData::StageBgImage> list) { _bgImageList = std::move(list); }
  void ChangeBg(int index);  // the place in the list
  void SetSprite(const Engine::Picture& sprite);

 private:
  std::vector<Engine::Ptr<Engine::SpriteRenderer>> _spriteRenderers;
  std::vector<BgEffectData::StageBgImage> _bgImageList;
};

class BattleBillboard : public Engine::Component {
 public:
  FIELDS(_isCullBack)

 protected:
  void OnUpdate() override;

 private:
  bool _isCullBack = false, _isOutputNullMessage = false;
};
