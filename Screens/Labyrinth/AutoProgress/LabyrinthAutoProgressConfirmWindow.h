// Before automatic progress: which cells it prefers, below which HP it rests, and who sings.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/LabyrinthConst.h"

class ToggleTab;

struct LabyrinthAutoProgressConfigData {
  LabyrinthConst::AutoProgressMode AutoProgressMode{};
  int StaminaHealValue = 0;  // of 10000
};

class LabyrinthAutoProgressConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int FIRST_SELECT_MODE = 1;
  void Init(Engine::Action<LabyrinthAutoProgressConfigData> onExecuteProcess);

 private:
  void OnExecute();
  void PlayAutoProgress();
  Engine::Task<> OnEditParty();

  Engine::Ptr<Engine::Button> _executeButton, _editPartyButton;
  Engine::Ptr<Engine::Slider> _healSlider;
  Engine::Ptr<Engine::Label> _healValueText;
  Engine::Ptr<ToggleTab> _modeTabs;
  Engine::Action<LabyrinthAutoProgressConfigData> _onExecuteProcess;
};
