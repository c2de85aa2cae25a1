// After a draw: the drawn idol beside the kept ones. She takes the place of one of them, or is let go.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"

class CommonUIButton;
class PreregisterDrawControls;
class PreregisterKeepUnitIcon;
class PreregisterSceneManager;

class PreregisterResultContainer : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<PreregisterSceneManager> parent);
  void UpdateUI();
  Engine::Task<> PlayLevelUpAnimation(UserPreregisterGachaUnit before);  // on the card of her slot

 private:
  void Select(int changeIndex);
  void CreateConfirmWindow(Engine::Action<> onClickYes);
  Engine::Task<> Confirm();
  Engine::Task<> DrawAgain();
  Engine::Task<> Finish();

  Engine::Ptr<PreregisterKeepUnitIcon> _currentGachaResultIcon;
  std::vector<Engine::Ptr<PreregisterKeepUnitIcon>> _keepGachaKeepUnitIconArray;
  std::vector<Engine::Ptr<CommonUIButton>> _buttonChangeArray;
  Engine::Ptr<Engine::SceneObject> _noteDuplicate, _noteChoice;
  Engine::Ptr<PreregisterDrawControls> _drawControls;
  Engine::Ptr<Engine::Button> _buttonYes;

  Engine::Ptr<PreregisterSceneManager> _parentSceneManager;
  int _changeIndex = 0;  // the slot that she is to take; 0: none
};
