// The icon of one effect definition, with the number of its active effects. It hides itself without any.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicUISettings.h"

class BaseBasicEffect;
class BattleUnit;

class BattleBuffUIBuffIconItem : public Engine::Component {
 public:
  HAS_FIELDS
  virtual void Init(const BaseBasicEffect& basicEffect);
  void Add(const BaseBasicEffect& basicEffect);
  void Remove(const BaseBasicEffect& basicEffect);
  int Count() const { return int(_basicEffectList.size()); }
  const std::vector<const BaseBasicEffect*>& BasicEffectList() const { return _basicEffectList; }
  const BasicUISettings& UISettings() const { return _uiSettings; }  // with the address of the picture shown

 private:
  void ShowCount();

  Engine::Ptr<Engine::Image> _imgIcon, _imgUnitIcon;
  Engine::Ptr<Engine::SceneObject> _objUnitIcon;
  Engine::Ptr<Engine::Label> _txtCount;
  BasicUISettings _uiSettings;
  std::vector<const BaseBasicEffect*> _basicEffectList;
};
