// A sound service for a host that needs concert songs and nothing else.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"

class SongOnlySoundService final : public VantorSoundService {
 public:
  using VantorSoundService::VantorSoundService;
  void Init() override { InitSong(); }
  void UpdateProc() override {}
  void Abort() override {}
  void OnSceneChange() override {}
  Engine::Task<> PreloadBGM(int, std::string = "") override { co_return; }
  Engine::Task<> PreloadSE(std::string, bool = false) override { co_return; }
  Engine::Task<> PreloadVoice(std::string, bool = false) override { co_return; }
  void PlayBGM(int, float = 1, float = 0.25f, bool = true) override {}
  void StopBGM(float = 0.25f) override {}
  void PauseBGM() override {}
  void UnPauseBGM() override {}
  void PlaySE(const std::string&, SE::Type = SE::Type::NONE, float = 1, bool = false) override {}
  void StopSEAll(SE::Type = SE::Type::NONE) override {}
  void PlayVoice(int64_t, const std::string&, int = 0, std::function<void(bool)> = {}) override {}
  void StopVoice(float) override {}
};
