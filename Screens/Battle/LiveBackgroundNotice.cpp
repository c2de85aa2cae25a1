#include "Screens/Battle/LiveBackgroundNotice.h"

#include "Screens/Battle/BattleLauncher.h"

void LiveBackgroundNotice::OnCreate() {
  if (auto launcher = BattleLauncher::Inst())
    launcher->AddBackgroundNotice(Engine::Ptr<LiveBackgroundNotice>(this));
}
void LiveBackgroundNotice::OnUpdate() {
  using enum StageConst::StageProcess;
  State state = State::NONE;
  auto launcher = BattleLauncher::Inst();
  if (launcher && launcher->IsRunningAsBackground() && BattleManager::HasInst()) {
    auto battle = launcher->CurrentBattleManager();
    auto process = battle->Process();
    auto& progress = battle->StartParams->Response.UserBattle;
    const bool isWin = process == FINISH_WIN_LINE || process == FINISH_WIN;
    if (process == PLAYING)
      state = State::PLAYING;
    else if (isWin && progress.BattleIndex < progress.BattleCount - 1)
      state = State::NEXT;
    else if (isWin || process == FINISH_LOSE_LINE || process == FINISH_LOSE)
      state = State::FINISH;
    else
      state = _state;
  }
  if (state != _state) {
    _state = state;
    OnStateChanged();
  }
  if (state == State::NONE) object()->SetActive(false);
}
