#include "Scripts/Common/Window/GraphicSettingWindow.h"

#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/RenderingConst.h"

using namespace Engine;
namespace Quality = RenderingConst::Quality;

COMPONENT(GraphicSettingWindow)
FIELDS_IN(GraphicSettingWindow, VantorWindow, _buttonHigh, _buttonBlance, _buttonLow, _imageHigh,
          _imageBalance, _imageLow, _buttonSelect)

void GraphicSettingWindow::Init(Ptr<Button> buttonStart) {
  UpdateToggleState(Quality::HIGH);
  _buttonHigh->clicked.Add(this, [this] { UpdateToggleState(Quality::HIGH); });
  _buttonBlance->clicked.Add(this, [this] { UpdateToggleState(Quality::MIDDLE); });
  _buttonLow->clicked.Add(this, [this] { UpdateToggleState(Quality::LOW); });
  _buttonSelect->clicked.Add(this, [this, buttonStart] {
    ApplySetting();
    Close();
    if (buttonStart) buttonStart->Press();
  });
}
void GraphicSettingWindow::UpdateToggleState(int quality) {
  _selectedQuality = quality;
  _imageHigh->object()->SetActive(quality == Quality::HIGH);
  _imageBalance->object()->SetActive(quality == Quality::MIDDLE);
  _imageLow->object()->SetActive(quality == Quality::LOW);
}
void GraphicSettingWindow::ApplySetting() {
  auto hub = Common::Inst();
  auto* data = hub->AppData();
  if (!data) return;
  data->ImageQuality = data->PerfomanceQuality = _selectedQuality;
  data->BattleMobCapacity = data->BattleUIEffect = std::min(_selectedQuality, Quality::MIDDLE);
  hub->AppFPS.SetMode(AppFPS::GetFPSModeFromQuality(data->PerfomanceQuality));
  hub->SaveAppData();
}
