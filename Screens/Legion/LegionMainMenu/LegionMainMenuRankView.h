// The player's class, and what it allows.
#pragma once
#include "Engine/Engine.h"

struct MstLegionClass;

class LegionMainMenuRankView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const MstLegionClass& current, const MstLegionClass* next, int userOccupiedCellCount);
  // Kept apart from Set because the badge follows its own watched flag, not the class data.
  void SetClassMissionBadgeActive(bool isActive) { _objClassMissionBadge->SetActive(isActive); }
  // Handed out so that the window can bind it: after the class window, the unit slots are
  // refreshed too, and this view does not know them.
  Engine::Ptr<Engine::Button> RankUpButton() const { return _buttonRankUp; }

 private:
  Engine::Ptr<Engine::Label> _textRankName, _textOccupyCurrentCount, _textOccupyMaxCount, _textSlotCount,
      _textWeaponMaxLevel;
  Engine::Ptr<Engine::Image> _imageRankIcon;
  Engine::Ptr<Engine::Button> _buttonRankUp, _buttonNextClass;
  Engine::Ptr<Engine::SceneObject> _objClassMissionBadge, _objTextRankUpWarningMessage;
};
