// The four labels' gachas: changes to one that is open, or opens one for a price, and counts down to the end
// of the one on show.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GachaCampChangeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int currentCampId, Engine::Action<int> onChangedCamp, Engine::Action<> onChangedDate);

 private:
  struct CampView {
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::Image> logo;
    Engine::Ptr<Engine::Label> name;
    Engine::Ptr<Engine::SceneObject> shown, open, closed;
    FIELDS(button, logo, name, shown, open, closed)
  };
  void ShowCamps();
  void OnClickCamp(int campIndex);
  void OnSelectCamp(int campIndex);
  void ShowConfirmationDialog(int campIndex);
  Engine::Task<> SetGachaCampOpen(int campIndex);
  Engine::Task<> CountDown();

  std::vector<CampView> _camps;
  Engine::Ptr<Engine::Button> _helpButton, _buttonClose;
  Engine::Ptr<Engine::Label> _textLimitTime;
  int _lastCampIndex = 0, _todayPageID = 0;
  Engine::Action<int> _onChangedCamp;
  Engine::Action<> _onChangedDate;
};
