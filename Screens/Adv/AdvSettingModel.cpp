#include "Screens/Adv/AdvSettingModel.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Adv/CustomScriptEngineADV.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"

AdvSettingModel::AdvSettingModel(Engine::Ptr<CustomScriptEngineADV> engine) : _engine(engine) {
  LoadAppData();
}

void AdvSettingModel::SetBgmVolume(int volume) {
  SoundManager::Inst()->SetVolumeBGM(_bgmVolume = volume);
  SyncEngine();
}
void AdvSettingModel::SetSeVolume(int volume) {
  SoundManager::Inst()->SetVolumeSE(_seVolume = volume);
  SyncEngine();
}
void AdvSettingModel::SetVoiceVolume(int volume) {
  SoundManager::Inst()->SetVolumeVoice(_voiceVolume = volume);
  SyncEngine();
}
void AdvSettingModel::SyncEngine() {
  if (_engine) _engine->SyncSoundVolume();
}

void AdvSettingModel::LoadAppData() { Take(*Common::Inst()->AppData()); }
void AdvSettingModel::Reset() { Take(AppData()); }
void AdvSettingModel::Take(const AppData& settings) {
  SetBgmVolume(settings.VolumeBGM);
  SetSeVolume(settings.VolumeSE);
  SetVoiceVolume(settings.VolumeVoice);
  TextAutoSpeed = settings.AdvAutoSpeed;
  TextAutoDelay = settings.AdvAutoDelay;
}

void AdvSettingModel::Apply() {
  AppData& settings = *Common::Inst()->AppData();
  settings.VolumeBGM = _bgmVolume;
  settings.VolumeSE = _seVolume;
  settings.VolumeVoice = _voiceVolume;
  settings.AdvAutoSpeed = TextAutoSpeed;
  settings.AdvAutoDelay = TextAutoDelay;
  if (_engine) AdvManager::ApplyAdvOptions(*_engine, TextAutoSpeed, TextAutoDelay);
}
void AdvSettingModel::SaveAppData() { Common::Inst()->SaveAppData(); }
