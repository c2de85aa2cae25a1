// Offers three catalysts, of which the player takes one.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CatalystUI;

class CatalystSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int SHOW_CATALYST_UI = 3;
  struct WindowParam {
    std::array<int, SHOW_CATALYST_UI> LotteryCatalystArray{};
    std::function<void(int catalystId)> OnSelectCatalyst;  // not when the window is just closed
  };
  void Init(WindowParam param);
  void SetActivateButton(int index);  // -1: none

 protected:
  void Decide();

 private:
  std::vector<Engine::Ptr<CatalystUI>> _catalysts;
  Engine::Ptr<Engine::Button> _onSelectButton;
  float _selectScaleValue = 1;
  WindowParam _param;
  int _selectIndex = -1;
};
