// An entry of the control menu. Each kind says what a tap opens, and where it differs from the rest: which
// content must be released, whether it is shown, and when its dot lights.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/ContentLock.h"

class BaseControlMenuButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  void SetButtonEvent();
  void CheckShowBadge() { _badgeObj->SetActive(HasBadge() && ContentLock::IsOpen(ContentId())); }

 protected:
  virtual void OnClick() = 0;
  virtual int ContentId() const { return ContentLock::NONE; }
  virtual bool IsShown() const { return true; }
  virtual bool HasBadge() const { return false; }
  // For the end of a window that may have changed these answers.
  Engine::Action<> Refresh() { return {this, &BaseControlMenuButton::Init}; }

  Engine::Ptr<Engine::SceneObject> _badgeObj;

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _imageGrayout;  // with its padlock; none where nothing is ever locked
};
