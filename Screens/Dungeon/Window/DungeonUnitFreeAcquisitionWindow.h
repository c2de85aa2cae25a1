// The idols who offer their help on a cell; the player picks one.
#pragma once
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LabyrinthUnitFreeAcquisitionIcon;

class DungeonUnitFreeAcquisitionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    std::string Header, Message;
    int DungeonId = 0;
    UserDungeonPoint Cell;
    bool IsAvailable = false;         // the cell can be reached
    Engine::Action<int> OnResultYes;  // with the index of the chosen one
  };
  void Init(const WindowParam& param);

 private:
  static constexpr int NOBODY = -1;
  void SelectUnit(int index);

  Engine::Ptr<Engine::Label> TxtHeader, TxtMessage, _yesButtonText;
  std::vector<Engine::Ptr<LabyrinthUnitFreeAcquisitionIcon>> _charaIcons;
  Engine::Ptr<Engine::Button> _yesButton;
  bool _isAvailable = false;
  int selectUnitPositionId = NOBODY;
};
