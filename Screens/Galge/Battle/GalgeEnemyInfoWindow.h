// What awaits at a position with a battle: the rivals, their power, and what there is to win.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

// A window that is described by one WindowParam and filled when it is prepared. Init only stores
// the description; Prepare reads it together with the server's reply, and the button's handler
// reads it again later, which is why it is kept as a member.
class APIResult;
class GalgePickUpRewards;
class UnitListIcon;

class GalgeEnemyInfoWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    // The first is called at the end of Prepare, the second after a press of the button has closed
    // the window.
    Engine::Action<> OnInitCompleted, OnBattle;
    bool IsAvailable = false;  // the stamina suffices
    int GalgeId = 0, Progress = 0, PosId = 0;
    bool IsRewardBattle = false;
    std::string BgPath, WindowHeaderText, EnemyDescriptionText;
  };
  void Init(WindowParam param) { _param = std::move(param); }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetView(const APIResult& reply);
  void SetRewardView(const APIResult& reply);
  void SetButton();

  Engine::Ptr<Engine::Label> _headerText, _txtEnemyDescription, _txtCatalystDescription, _totalPowerText,
      _processButtonText, _grayOutText;
  // Their number is the limit of how many enemies can be shown.
  std::vector<Engine::Ptr<UnitListIcon>> _charaIcons;
  Engine::Ptr<Engine::Image> _bgImage;
  Engine::Ptr<GalgePickUpRewards> _pickUpRewards;
  Engine::Ptr<Engine::Button> _processButton;
  Engine::Ptr<Engine::SceneObject> _grayOutObj;
  WindowParam _param;
};
