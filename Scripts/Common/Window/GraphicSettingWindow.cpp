#include "Scripts/Common/Window/GraphicSettingWindow.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/RenderingConst.h"

using namespace Engine;

COMPONENT(GraphicSettingWindow)
FIELDS_IN(GraphicSettingWindow, VantorWindow, _buttonHigh, _buttonBlance, _buttonLow, _imageHigh,
          _imageBalance, _imageLow, _buttonSelect)

void GraphicSettingWindow::Init(Ptr<Button> buttonStart) {
  UpdateToggleState(30);
  _buttonHigh->clicked.Add(this, [this] { UpdateToggleState(30); });
  _buttonBlance->clicked.Add(this, [this] { UpdateToggleState(20); });
  _buttonLow->clicked.Add(this, [this] { UpdateToggleState(10); });
  _buttonSelect->clicked.Add(this, [this, buttonStart] {
    ApplySetting();
    Close();
    if (buttonStart) buttonStart->Press();
  });
}
void GraphicSettingWindow::UpdateToggleState(int quality) {
  _selectedQuality = quality;
  auto show = [&](Button& button, Image& mark, int of) {
    auto face = quality == of ? Make::Face::PINK : Make::Face::WHITE;
    mark.object()->SetActive(quality == of);
    button.Get<Image>()->look = Make::FaceOf(face);
    for (auto& label : button.object()->GetAll<Label>()) label->color = Make::InkOn(face);
  };
  show(*_buttonHigh, *_imageHigh, 30);
  show(*_buttonBlance, *_imageBalance, 20);
  show(*_buttonLow, *_imageLow, 10);
}
void GraphicSettingWindow::ApplySetting() {
  auto hub = Common::Inst();
  auto* data = hub->AppData();
  if (!data) return;
  data->ImageQuality = data->PerfomanceQuality = _selectedQuality;
  data->BattleMobCapacity = data->BattleUIEffect = std::min(_selectedQuality, 20);
  hub->AppFPS.SetMode(AppFPS::GetFPSModeFromQuality(data->PerfomanceQuality));
  hub->SaveAppData();
}
