// Shows one of the backgrounds of a stage.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Screens/Battle/Stage/StageData.h"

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
