// All idols of the player by label and character, with a filter beside them.
#pragma once
#include "Engine/Engine.h"

class CachedVerticalList;
class UnitFilterManager;
class UnitListIcon;
class OwnedIdolGrid : public Engine::Component {
 public:
  HAS_FIELDS
  using Icon = Engine::Ptr<UnitListIcon>;
  // Every opening begins with all of them. `dress` gets each icon once it shows its idol.
  void Init(const std::string& filterKey, Engine::Action<Icon> dress);
  void DressAgain();

 private:
  void SetUnitIconScrollView();

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<UnitFilterManager> _unitFilterManager;
  Engine::Ptr<Engine::SceneObject> _objNone;
  float _iconScale = 1;
  Engine::Action<Icon> _dress;
};
