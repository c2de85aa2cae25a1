#include "Screens/Preregister/PreregisterTopUnit.h"

#include "Engine/Ui/Input.h"
#include "Screens/Preregister/PreregisterUnitPuppetView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(PreregisterTopUnit)
FIELDS_IN(PreregisterTopUnit, Component, _puppetView, _canvasSerif, _textSerif, _textName, _btnArrowRight,
          _btnArrowLeft)

void PreregisterTopUnit::Init(std::vector<MstUnitSerif> lines) {
  _mstSerifList = std::move(lines);
  _currentSerif = nullptr;
  _btnArrowRight->OnlyOnClick(this, [this] { Step(1); });
  _btnArrowLeft->OnlyOnClick(this, [this] { Step(-1); });
  _isTouchUnit = true;
}

// ---------------------------------------------------------------- who is shown
void PreregisterTopUnit::RefreshUnitList(std::vector<int> unitIds) {
  _showUnitIdList = std::move(unitIds);
  if (_currentShowUnitIndex >= std::ssize(_showUnitIdList)) _currentShowUnitIndex = 0;
  ShowPuppet();
}
void PreregisterTopUnit::Step(int direction) {
  const int count = int(_showUnitIdList.size());
  if (count < 2) return;
  _currentShowUnitIndex = (_currentShowUnitIndex + direction + count) % count;
  ShowPuppet();
}
void PreregisterTopUnit::ShowPuppet() {
  if (_showUnitIdList.empty()) return HidePuppet();
  _currentUnitId = _showUnitIdList[_currentShowUnitIndex];
  _puppetView->ShowWithAdjustHeight(_currentUnitId);
  StopVoice();
  _canvasSerif->object()->SetActive(false);
  StartShowUnitCountdown(_currentUseCts.Renew(token())).Forget();
  PlayAloneVoice(_playAloneVoiceCts.Renew(token())).Forget();
}
void PreregisterTopUnit::HidePuppet() {
  _puppetView->Hide();
  _currentUseCts.Cancel();
}
Task<> PreregisterTopUnit::StartShowUnitCountdown(Token cancel) {
  co_await Seconds(SHOW_UNIT_COUNTDOWN_SECONDS, Clock::REAL, cancel);
  co_await Until([this] { return !_isPlayingVoice; }, cancel);
  Step(1);
}

// ---------------------------------------------------------------- what she says
void PreregisterTopUnit::SetTouchEventActive(bool isActive) {
  _isTouchUnit = isActive;
  if (isActive) return;
  StopVoice();
  _canvasSerif->object()->SetActive(false);
}
void PreregisterTopUnit::OnUpdate() {
  if (!_isTouchUnit || _isLockVoice || !Input::Down()) return;
  const int serifType = _puppetView->GetSerifType();
  if (serifType == PreregisterUnitPuppetView::SERIF_TYPE_NONE) return;
  _playAloneVoiceCts.Cancel();
  PlayVoice(serifType).Forget();
  LockPlayVoice().Forget();
}
Task<> PreregisterTopUnit::PlayAloneVoice(Token cancel) {
  co_await Seconds(PLAY_ALONE_VOICE_SECONDS, cancel);
  co_await PlayVoice(PreregisterUnitPuppetView::SERIF_TYPE_ALONE);
}
Task<> PreregisterTopUnit::LockPlayVoice() {
  _isLockVoice = true;
  co_await Seconds(PLAY_VOICE_LOCK_SECONDS, token());
  _isLockVoice = false;
}

// Never the same line twice in a row.
const MstUnitSerif* PreregisterTopUnit::GetSerifRandom(int serifType) {
  std::vector<const MstUnitSerif*> lines;
  for (auto& line : _mstSerifList)
    if (line.unit_id == _currentUnitId && line.serif_type == serifType && &line != _currentSerif)
      lines.push_back(&line);
  return _currentSerif = lines.empty() ? nullptr : lines[Random::Shared().Range(0, int(lines.size()))];
}
Task<> PreregisterTopUnit::PlayVoice(int serifType) {
  if (_isLoadingVoice || !GetSerifRandom(serifType)) co_return;
  const MstUnitSerif line = *_currentSerif;
  auto sound = SoundManager::Inst();
  _isLoadingVoice = true;
  Finally loaded([this] { _isLoadingVoice = false; });
  co_await sound->PreloadVoice(line.VoiceFilePath()).With(token());
  if (line.unit_id != _currentUnitId || !_isTouchUnit) co_return;

  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(line.unit_id);
  _textName->text = unit ? unit->name : "";
  _textSerif->text = line.serif;
  _serifTweener.Kill();
  _canvasSerif->alpha = 1;
  _canvasSerif->object()->SetActive(true);
  _puppetView->SetExpression(line.expression);
  _isPlayingVoice = true;
  sound->StopVoice();
  sound->PlayVoice(line.unit_id, line.VoiceFilePath(), 0, Action<bool>(this, [this](bool) {
                     if (_isPlayingVoice) StopVoice();
                   }));
}
void PreregisterTopUnit::StopVoice() {
  _isPlayingVoice = false;
  SoundManager::Inst()->StopVoice();
  _puppetView->SetExpression(DEFAULT_UNIT_EXPRESSION);
  _serifTweener.Kill();
  _canvasSerif->alpha = 1;
  _serifTweener = Animate(this, 1.f, 0.f, SERIF_FADE_DURATION_SECONDS,
                          [this](float alpha) { _canvasSerif->alpha = alpha; })
                      .SetEase(Ease::LINEAR)
                      .SetDelay(SERIF_FADE_DELAY_SECONDS);
}
