/*
 * Each update works out a mode from the state of the battle, and when it differs from the last one
 * shows the face of that name. Without a listed battle in the background the badge hides itself.
 */
#include "Screens/Battle/LiveBackgroundNotice.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/UI/ShowByName.h"

using namespace Engine;

COMPONENT(LiveBackgroundNotice)
FIELDS_IN(LiveBackgroundNotice, Component, StageModeList, _faces)

void LiveBackgroundNotice::OnCreate() {
  if (auto launcher = BattleLauncher::Inst()) launcher->AddBackgroundNotice(Ptr<LiveBackgroundNotice>(this));
}

LiveBackgroundNotice::Mode LiveBackgroundNotice::ModeOfBattle() const {
  auto launcher = BattleLauncher::Inst();
  if (!launcher || !launcher->IsRunningAsBackground() || !BattleManager::HasInst()) return Mode::NONE;
  auto battle = BattleManager::Inst();
  if (!std::ranges::count(StageModeList, battle->StageStatus().Data.StageMode)) return Mode::NONE;
  auto& series = battle->StartParams->Response.UserBattle;
  switch (battle->Process()) {
    using enum StageConst::StageProcess;
    // BOOT falls through to PLAYING.
    case BOOT:  // it waits for its turn
    case START:
    case PLAYING:
      return Mode::PLAYING;
    case FINISH_WIN_LINE:
    case FINISH_WIN:
      // With a BattleCount of 3, the indexes 0 and 1 give NEXT and 2 gives FINISH.
      return series.BattleIndex < series.BattleCount - 1 ? Mode::NEXT : Mode::FINISH;
    case FINISH_LOSE_LINE:
    case FINISH_LOSE:
      return Mode::FINISH;
    default:
      // Other stages of the battle keep the badge as it is.
      return _mode;
  }
}
void LiveBackgroundNotice::OnUpdate() {
  const Mode mode = ModeOfBattle();
  if (std::exchange(_mode, mode) != mode) ShowByName(_faces, mode);
  if (mode == Mode::NONE) object()->SetActive(false);
}
