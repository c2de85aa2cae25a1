/*
 * Connects the controls of the settings to the sound manager and to AppData. Init fills the tabs
 * first and then binds sliders, radio buttons and the two account-wide buttons. Graphic settings
 * are stored and saved with each pick, while volumes go only to the sound manager and reach
 * AppData when the panel is destroyed.
 */
#include "Screens/SystemMenu/SettingsPanel.h"

#include "Screens/Download/BulkDownloadController.h"
#include "Screens/SystemMenu/AccountDeleteWindow.h"
#include "Screens/SystemMenu/GraphicOption.h"
#include "Screens/SystemMenu/SoundEditSlider.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SettingsPanel)
FIELDS_IN(SettingsPanel, Component, _toggleTab, _panels, _sliderVolumeBGM, _sliderVolumeSE,
          _sliderVolumeVoice, _graphicOptions, _performanceOptions, _battleMobOptions, _battleUiEffectOptions,
          _btnBulkDownload, _btnAccountDelete)

void SettingsPanel::Init(int index) {
  _toggleTab->SetContents(_panels);
  _toggleTab->SetTabSelect(index);
  SetUpVolumes();
  SetUpGraphics();
  _btnBulkDownload->object()->SetActive(Common::Inst()->UserInitialized);
  _btnBulkDownload->OnlyOnClick(this, [] { BulkDownloadController::Show(); });
  _btnAccountDelete->OnlyOnClick(this, [] { ShowWindow<AccountDeleteWindow>(); });
}
void SettingsPanel::SetUpVolumes() {
  auto sound = SoundManager::Inst();
  _sliderVolumeBGM->SetupView(sound->VolumeBGM(), {sound, &SoundManager::SetVolumeBGM});
  _sliderVolumeSE->SetupView(sound->VolumeSE(), {sound, &SoundManager::SetVolumeSE});
  _sliderVolumeVoice->SetupView(sound->VolumeVoice(), {sound, &SoundManager::SetVolumeVoice});
}

// Marks the stored value, then ties later picks to the same member of AppData. The battle options
// pass no apply, so theirs are only stored.
static void Bind(GraphicOption& option, int AppData::* setting, Action<int> apply = {}) {
  auto hub = Common::Inst();
  option.SetActiveQuality(hub->AppData()->*setting);
  option.InitRadioButtons({hub, [hub, setting, apply](int value) {
                             // Stored before apply runs, since the one for the image quality
                             // ignores its argument and works from AppData.
                             hub->AppData()->*setting = value;
                             apply(value);
                             hub->SaveAppData();
                           }});
}
void SettingsPanel::SetUpGraphics() {
  auto hub = Common::Inst();
  // Without AppData there is nothing to bind, and the options stay as they are.
  if (!hub->AppData()) return;
  Bind(*_graphicOptions, &AppData::ImageQuality,
       {hub, [hub](int) { hub->AppData()->ApplyRenderingSettingsFromImageQuality(); }});
  Bind(*_performanceOptions, &AppData::PerfomanceQuality,
       {hub, [hub](int quality) { hub->AppFPS.SetMode(AppFPS::GetFPSModeFromQuality(quality)); }});
  Bind(*_battleMobOptions, &AppData::BattleMobCapacity);
  Bind(*_battleUiEffectOptions, &AppData::BattleUIEffect);
}

// There are no settings any more once the account has been deleted.
void SettingsPanel::OnDestroy() {
  auto hub = Common::Inst();
  auto sound = SoundManager::Inst();
  // The managers may be gone before the panel when the client shuts down.
  if (!hub || !sound || !hub->AppData()) return;
  // Dragging a slider changes only the sound manager, so one save here covers all three volumes.
  hub->AppData()->VolumeBGM = sound->VolumeBGM();
  hub->AppData()->VolumeSE = sound->VolumeSE();
  hub->AppData()->VolumeVoice = sound->VolumeVoice();
  hub->SaveAppData();
}
