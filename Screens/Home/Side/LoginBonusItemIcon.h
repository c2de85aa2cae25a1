// One day of a sheet of login bonuses.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

// The class below has a member of the same name, so its code must write this type as `::ItemIcon`.
class ItemIcon;

class LoginBonusItemIcon : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<::ItemIcon> ItemIcon;
  // Call this before using `ItemIcon`, which is set here.
  void Init();
  void SetDayText(int day) { _textDay->text = Engine::Format("{0}日目", day); }
  Engine::Ptr<Engine::Label> TextDay() const { return _textDay; }

  // The flags are not stored separately: each getter reads whether the scene object itself is
  // active.
  bool IsSelect() const { return _imgSelect->active(); }
  void SetSelect(bool isOn) { _imgSelect->SetActive(isOn); }
  bool BadgeActive() const { return _imgBadge->active(); }
  void SetBadgeActive(bool isOn) { _imgBadge->SetActive(isOn); }
  bool TextActive() const { return _receivedText->active(); }
  void SetTextActive(bool isOn) { _receivedText->SetActive(isOn); }

 private:
  Engine::Ptr<Engine::SceneObject> _itemIconRoot, _imgSelect, _imgBadge, _receivedText;
  Engine::Ptr<Engine::Label> _textDay;
};
