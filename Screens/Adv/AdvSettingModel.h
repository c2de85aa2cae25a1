// The volumes and the pace of stories while the player is choosing them. Volumes are heard at once; nothing
// is kept before `Apply`.
#pragma once
#include "Engine/Core/Object.h"

class AppData;
class CustomScriptEngineADV;

class AdvSettingModel {
 public:
  explicit AdvSettingModel(Engine::Ptr<CustomScriptEngineADV> engine);  // may be none
  int BgmVolume() const { return _bgmVolume; }
  int SeVolume() const { return _seVolume; }
  int VoiceVolume() const { return _voiceVolume; }
  void SetBgmVolume(int volume);
  void SetSeVolume(int volume);
  void SetVoiceVolume(int volume);
  int TextAutoSpeed = 0, TextAutoDelay = 0;

  void LoadAppData();
  void Reset();  // to those of a new device
  void Apply();
  static void SaveAppData();

 private:
  void Take(const AppData& settings);
  void SyncEngine();

  Engine::Ptr<CustomScriptEngineADV> _engine;
  int _bgmVolume = 0, _seVolume = 0, _voiceVolume = 0;
};
