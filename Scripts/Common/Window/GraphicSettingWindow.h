// Lets the player choose how much the pictures may cost, once before the first start.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/RenderingConst.h"

class GraphicSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<Engine::Button> buttonStart);  // pressed again when the choice is made

 private:
  void UpdateToggleState(int quality);
  void ApplySetting();
  Engine::Ptr<Engine::Button> _buttonHigh, _buttonBlance, _buttonLow;
  Engine::Ptr<Engine::Image> _imageHigh, _imageBalance, _imageLow;
  Engine::Ptr<Engine::Button> _buttonSelect;
  int _selectedQuality = RenderingConst::Quality::HIGH;
};
