// The effects that a unit carries: one item for each definition, with a count when it is active more than
// once.
#pragma once
#include "Engine/Engine.h"

class BaseBasicEffect;
class BaseBasicSettings;
class BattleBuffUIBuffIconItem;
class BattleBuffUIBuffLine;

class BattleBuffUI : public Engine::Component {
 public:
  HAS_FIELDS
  using Item = Engine::Ptr<BattleBuffUIBuffIconItem>;
  Engine::Event<Item> OnClickItem;

  void Init();
  void Clean();
  void UpStack(const BaseBasicEffect& basicEffect);
  void DownStack(const BaseBasicEffect& basicEffect);  // nothing for one that was never raised
  void CopyTo(BattleBuffUI& buffUI) const;             // which shows them with its own items

 private:
  Engine::Ptr<BattleBuffUIBuffLine> _buffLine;
  Engine::Ptr<BattleBuffUI> _linkBuffUI;  // may be left out; it is told everything, too
  Engine::Map<const BaseBasicSettings*, Item> _activeDic;
};
