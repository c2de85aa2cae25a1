// The idol of the top screen. She speaks when she is touched or left alone, and makes way for the next one
// after a while or at an arrow.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstUnit.h"

class PreregisterUnitPuppetView;

class PreregisterTopUnit : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float SHOW_UNIT_COUNTDOWN_SECONDS = 30, PLAY_ALONE_VOICE_SECONDS = 5,
                         PLAY_VOICE_LOCK_SECONDS = 1, SERIF_FADE_DURATION_SECONDS = .2f,
                         SERIF_FADE_DELAY_SECONDS = 1;
  static constexpr const char* DEFAULT_UNIT_EXPRESSION = "happy";

  void Init(std::vector<MstUnitSerif> lines);
  void RefreshUnitList(std::vector<int> unitIds);  // she who stands at the same place of the list is shown
  void ShowPuppet();
  void HidePuppet();
  void SetTouchEventActive(bool isActive);
  int CurrentUnitId() const { return _currentUnitId; }

 protected:
  void OnUpdate() override;

 private:
  void Step(int direction);
  Engine::Task<> StartShowUnitCountdown(Engine::Token cancel);
  Engine::Task<> PlayAloneVoice(Engine::Token cancel);
  Engine::Task<> LockPlayVoice();
  Engine::Task<> PlayVoice(int serifType);
  const MstUnitSerif* GetSerifRandom(int serifType);
  void StopVoice();

  Engine::Ptr<PreregisterUnitPuppetView> _puppetView;
  Engine::Ptr<Engine::CanvasGroup> _canvasSerif;
  Engine::Ptr<Engine::Label> _textSerif, _textName;
  Engine::Ptr<Engine::Button> _btnArrowRight, _btnArrowLeft;

  std::vector<int> _showUnitIdList;
  int _currentShowUnitIndex = 0, _currentUnitId = 0;
  std::vector<MstUnitSerif> _mstSerifList;
  const MstUnitSerif* _currentSerif = nullptr;  // the one spoken last
  bool _isTouchUnit = true, _isLoadingVoice = false, _isLockVoice = false, _isPlayingVoice = false;
  Engine::Tween _serifTweener;
  Engine::CancelSource _currentUseCts, _playAloneVoiceCts;
};
