// An idol before and after a change of her rank or level: icons, rank words and her main figures side by
// side.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Unit/UnitRarityView.h"

struct UserUnit;

class RankChangeView : public Engine::Component {
 public:
  HAS_FIELDS
  struct Stage {
    int rank = 0, level = 0, interiorSkillLevel = 0, potentialLevel = 0;
  };
  enum class Change { RISE, FALL };  // which of the two is coloured
  void Show(const UserUnit& unit, Stage after, Change change);

 private:
  struct Side {
    FIELDS(icon, rarity)
    Engine::Ptr<UnitListIcon> icon;
    Engine::Ptr<UnitRarityView> rarity;
    void Show(int unitId, Stage stage) const;
  };
  struct Figure {
    FIELDS(title, before, after)
    Engine::Ptr<Engine::Label> title, before, after;
    void Show(int64_t from, int64_t to, Change change, Engine::Color changed, Engine::Color unchanged) const;
  };
  Side _before, _after;
  Figure _power, _maxLevel, _hp, _atk, _def;
};
