// The rivals on a cell, with what earlier tries have left of them, and the way into the live.
#pragma once
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PanelValueView;
class UnitListIconAddHpAndSpBar;

// Works from a copy of its parameters, as Prepare and the later click both need them after Init
// has returned.
class DungeonEnemyInfoWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    std::string Header, Description;
    Engine::Action<> OnClick;
    // ExistsPath decides whether the start button can be pressed; IsSampleDungeon hides the
    // gauges.
    bool ExistsPath = false, IsSampleDungeon = false;
    int DungeonId = 0, EnemyGroupId = 0;
    // Empty when nothing is saved for this group; the enemies then show full health.
    std::optional<UserDungeonEnemyTmp> UserDungeonUnitGroup;
    std::string BgAsset;
    // Sent to the server along with the dungeon and group ids.
    int lotId = 0;
  };
  void Init(WindowParam param);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetGauges();
  void SetButton();

  Engine::Ptr<Engine::Label> _textHeader, _textEnemy, _textCatalyst, _textStart;
  // One per place in the group, in the order of the reply's rows and of hp_1 to hp_5.
  std::vector<Engine::Ptr<UnitListIconAddHpAndSpBar>> _enemyIcons;
  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<PanelValueView> _powerPanel;
  Engine::Ptr<Engine::Button> _buttonStart;
  WindowParam _param;
};
