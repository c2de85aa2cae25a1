#include "Scripts/Common/Window/CongratulationRankWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UI/SimpleUiFadeSkeletonView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/DayMark.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(CongratulationRankWindow)
FIELDS_IN(CongratulationRankWindow, VantorWindow, _canvasGroupContents, _skeletonRoot, _buttonClose,
          _checkBoxButton, _congratulations, _skeletonView, _effectBg, _effectSquare, _spawnSquareRoot,
          _plates, _rankEffects, _textRank, _rankEffectWaitTime, _skeletonScaleValue)

bool CongratulationRankWindow::ShouldShowWindow(const std::string& prefsKey) {
  return !DayMark::IsToday(prefsKey);
}

void CongratulationRankWindow::Close() {
  if (!IsCloseCalled() && _checkBoxButton->IsOn()) DayMark::Set(_prefsKey);
  VantorWindow::Close();
}

Task<> CongratulationRankWindow::Init(int rank, std::string prefsKey) {
  _prefsKey = std::move(prefsKey);
  _checkBoxButton->Initialize(false);
  SetCongratulationEvent();
  co_await ShowFigure();
  _congratulations->Play();
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  _effectBg->SetActive(true);
  co_await Until([this] { return IsOpened(); }, token());
  SpawnSquares().Forget();
  ShowRank(rank).Forget();
}
Task<> CongratulationRankWindow::ShowFigure() {
  using namespace SDUnitMotionFileNameConst;
  _skeletonRoot->alpha = 0;
  _skeletonView->Construct({}, _skeletonScaleValue);
  co_await _skeletonView->Show(UserData::Inst().USER_STATUS->favorite_unit_id,
                               GetMotionName(CommonMotionMode::HAPPY, HAPPY_DANCE_TYPE));
  _skeletonRoot->alpha = 1;
}
void CongratulationRankWindow::SetCongratulationEvent() {
  _canvasGroupContents->alpha = 0;
  _buttonClose->interactable = false;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _congratulations->FadeUpdateEvent.Add(this, [this](float alpha) { _canvasGroupContents->alpha = alpha; });
  _congratulations->FadeEndEvent.Add(this, [this] { _canvasGroupContents->alpha = 1; });
  _congratulations->AnimationEndEvent.Add(this, [this] { _buttonClose->interactable = true; });
}
Task<> CongratulationRankWindow::SpawnSquares() {
  for (int i = 0; i < SQUARE_COUNT; ++i) {
    if (i > 0) co_await Seconds(SQUARE_SPAWN_DURATION, token());
    _effectSquare->Clone(_spawnSquareRoot)->SetActive(true);
  }
}
Task<> CongratulationRankWindow::ShowRank(int rank) {
  const auto place = size_t(rank >= 1 && rank <= MEDAL_COUNT ? rank - 1 : MEDAL_COUNT);
  _plates[place]->SetActive(true);
  co_await Seconds(_rankEffectWaitTime, Clock::UNSCALED, token());
  _textRank->text = Format("<size=100><color=#ffe68c>{0}</color><size=44>位<size=72>入賞", rank);
  _rankEffects[place]->SetActive(true);
}
