// The small icons of the effects that a unit carries: one for each kind of effect, with a count when there
// are several.
#pragma once
#include "Engine/Engine.h"

class BattleUnit;

class BattleBuffUI : public Engine::Component {
 public:
  static constexpr float INTERVAL = 3;  // seconds for each page
  static Engine::Ptr<BattleBuffUI> Make(Engine::Ptr<Engine::SceneObject> parent, int itemsPerPage);
  void Refresh(const BattleUnit& unit);

 protected:
  void OnUpdate() override;

 private:
  struct Icon {
    std::string address;
    int count;
  };
  void ShowPage();
  std::vector<Icon> _icons;
  std::vector<Engine::Ptr<Engine::Label>> _items;
  int _page = 0;
  float _timeLeft = INTERVAL;
};

// What holds a unit back, above its head: one sign for each kind of control.
class BattleCcUI : public Engine::Component {
 public:
  static Engine::Ptr<BattleCcUI> Make(Engine::Ptr<Engine::SceneObject> parent);
  void Refresh(const BattleUnit& unit);

 private:
  Engine::Ptr<Engine::Label> _text;
};
