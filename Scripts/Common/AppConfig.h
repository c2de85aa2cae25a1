// How much is loaded at a time.
#pragma once

struct AppConfig {
  struct QueueLoadingSettings {
    int BattleMaxRunners = 3, SoundManagerVoiceMaxRunners = 5;
  };
  struct PlatformSettings {
    QueueLoadingSettings QueueLoading;
  };
  PlatformSettings Editor, WebGL, Android;
  const PlatformSettings& CurrentPlatform() const { return Android; }
};
