// One place of the home screen as a card: an idol in the colours of her label, anybody, nobody, or a lock.
#pragma once
#include "Engine/Engine.h"

class HomeUnitSettingPart : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<>& OnClickUnitIllustButton() const { return _switchUnitIllustButton->clicked; }
  int UnitId() const { return _unitId; }
  void UpdateUnitId(int unitId);  // not while it is locked
  void SetLock(bool isLock);      // a locked place is empty

 private:
  void Show();

  Engine::Ptr<Engine::Image> _bgImage, _unitVisualView;
  std::vector<Engine::Ptr<Engine::Image>> _subImages;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::Button> _switchUnitIllustButton, _lockObjButton;
  Engine::Ptr<Engine::SceneObject> _randomUIObj, _noneShowObj;
  int _unitId = 0;
  bool _isLock = false;
};
