// The buttons that put on the best accessories at once, and take all of them off.
#pragma once
#include "Scripts/Common/UI/CommonUIButton.h"

class UnitBulkEquipButtonView : public Engine::Component {
 public:
  HAS_FIELDS
  void Initialize();  // the buttons do nothing any more
  void SetEquipButtonBadgeActive(bool isActive) { _equipButtonBadge->SetActive(isActive); }
  Engine::Ptr<CommonUIButton> EquipButton() const { return _equipButton; }
  Engine::Ptr<CommonUIButton> ReleaseButton() const { return _releaseButton; }

 private:
  Engine::Ptr<CommonUIButton> _equipButton, _releaseButton;
  Engine::Ptr<Engine::SceneObject> _equipButtonBadge;
};
