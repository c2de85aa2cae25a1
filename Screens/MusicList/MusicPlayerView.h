// The turntable of the music list. It plays one piece after the other, shows how far each is, and stops when
// the period of listening is over.
#pragma once
#include "Engine/Engine.h"
#include "Screens/MusicList/MusicCatalog.h"

class MusicPlayerView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float ROTATE_DISC_TIME = 16;  // seconds for one turn
  Engine::Event<> OnMusicChanged, OnPeriodOver;

  // The pieces that follow come from the tab of that type. One that sounds already goes on.
  void PlayMusic(int musicId, MusicCatalog::MusicType type);
  int PlayingMusicId() const { return _playingMusicId; }  // 0: none

 protected:
  void OnCreate() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  Engine::Task<> PlayFrom(int musicId, Engine::Token token);
  Engine::Task<> StartPlaying(int musicId, Engine::Token token);
  bool CheckIsMusicOpened(int musicId);
  void SetPlaying(int musicId);
  void SetPreparing(bool isPreparing);
  void SetPaused(bool isPaused);
  void SetRepeat(bool isRepeat);
  Engine::Task<> Restart();
  void ResetProgress();
  void UpdateProgress();

  Engine::Ptr<Engine::Element> _rootDisc;
  Engine::Ptr<Engine::Label> _txtState, _txtPlayingMusicTitle, _txtMusicProgress, _repeatIcon;
  Engine::Ptr<Engine::Image> _imgMusicProgress;
  Engine::Ptr<Engine::Button> _btnRestart, _btnPause, _btnUnPause, _btnRepeat;
  Engine::Ptr<Engine::SceneObject> _objRepeatOn;

  MusicCatalog::MusicType _musicType{};
  int _playingMusicId = 0, _shownSecond = -1;
  bool _isRepeat = false, _isPaused = false, _isPreparingPlayMusic = true;
  Engine::CancelSource _playback;
};
