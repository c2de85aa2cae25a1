// Buttons of which one is selected and shows its sheet.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton;

class BattleMenuTabGroupUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();  // the first is selected
  void OnButton(Engine::Ptr<CommonUIButton> button);

 private:
  std::vector<Engine::Ptr<CommonUIButton>> _tabButtons;
  std::vector<Engine::Ptr<Engine::SceneObject>> _tabSheets;  // in the same order
};
