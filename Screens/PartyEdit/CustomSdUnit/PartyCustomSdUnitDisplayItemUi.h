// One idol of the team as the small figure that she will be on stage. She changes with a short animation; of
// the looks that are chosen meanwhile only the last one follows.
#pragma once
#include "Engine/Engine.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitMap.h"

class PartyCustomSdUnitDisplayItemUi : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> Button() const { return _button; }
  void Set(const PartyCustomSdUnitMap::PartyCustomSdUnitData& data);  // an empty slot shows nothing
  void SetDress(int sdUnitId) { LoadSdUnitAsync(sdUnitId).Forget(); }
  void SetFocus(bool isOn);

 private:
  Engine::Task<> LoadSdUnitAsync(int sdUnitId);
  Engine::Task<> ChangeSdUnitAsync(Engine::Picture sprite);

  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imgSdUnit, _imgSdUnitPrev;
  Engine::Ptr<Engine::Label> _txtUnitName;
  Engine::Ptr<Engine::SceneObject> _objFocus;
  Engine::Ptr<Engine::Animator> _animator;
  int _sdUnitId = 0;
  Engine::Picture _reservedSprite;
  bool _isChanging = false;
};
