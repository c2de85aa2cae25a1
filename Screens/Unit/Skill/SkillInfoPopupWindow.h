// Explains an idol's skills: a tap on another icon changes the body.
#pragma once
#include "Screens/Unit/Skill/SkillInfoPopupView.h"
#include "Screens/Unit/Skill/UnitSkillView.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SkillInfoPopupWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowData {
    const ::MstUnit* MstUnit = nullptr;
    int UnitRank = 1, UnitLevel = 1, UnitInteriorSkillLevel = 0;
    int FirstSelectIndex = -1;
    UnitSkill::SlotPtr SkillSlot;
  };
  void Init(WindowData windowData);

 private:
  Engine::Ptr<UnitSkillView> _unitSkillView;
  Engine::Ptr<SkillInfoPopupView> _skillInfoPopupView;
  Engine::Ptr<Engine::Button> _buttonClose;
};
