// A movie on the stage. It sounds at the volume of the effects.
// Offered: nothing here uses it.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceImage.h"

class ScriptResourceMovie : public BaseScriptResourceImage {
 public:
  void Setup(ScriptResourceType type, const std::string& name,
             Engine::Ptr<ScriptResourceManager> manager) override;
  void AddMovie(const std::string& url, bool isLoop);
  bool IsPrepared() const { return _videoPlayer->IsPrepared(); }
  void Play();
  void Stop();             // and parks it off stage
  bool IsPlaying() const;  // of one that loops: until its first round has ended

  float Volume() const { return _volume; }
  void SetVolume(float volume);
  bool IsMute() const { return _isMute; }
  void SetMute(bool isMute);

 protected:
  void OnLateUpdate() override { _screen->sprite = _videoPlayer->picture(); }

 private:
  Engine::Ptr<Engine::SpriteRenderer> _screen;
  Engine::Ptr<Engine::VideoPlayer> _videoPlayer;
  int _loopCnt = 0;
  float _volume = 1;
  bool _isMute = false;
};
