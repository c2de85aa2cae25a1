// The tab of one road: its label's mark, the next stage, and what keeps it closed.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton;
struct UserTower;

class TowerCampSelectItem : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<> OnClick;
  void Init(const UserTower& userTower);
  void SetSelectedView(bool isSelect);

 private:
  void SetDayLockText(const UserTower& userTower);
  void SetContentLockText(const UserTower& userTower);

  Engine::Ptr<CommonUIButton> _selectButton, _notSelectButton;
  Engine::Ptr<Engine::Image> _selectButtonIconImage, _notSelectButtonIconImage;
  Engine::Ptr<Engine::SceneObject> _dayLockObject, _contentLockObject;
  Engine::Ptr<Engine::Label> _dayLockText, _contentLockText;
};
