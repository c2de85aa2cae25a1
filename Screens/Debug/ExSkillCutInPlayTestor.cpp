/*
 * Plays the cut-in of a typed unit id in one of two ways: over the screen through the cut-in
 * player, or on the battle's monitor. `Construct` must run first, as it readies the loaders and
 * wires the buttons. Both ways then read the id, load the clip and stop with a warning if either
 * step fails.
 */
#include "Screens/Debug/ExSkillCutInPlayTestor.h"

#include "Libraries/Orrel/Utils/LogUtil.h"
#include "Screens/Battle/Stage/BattleMonitor.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInPlayer.h"

using namespace Engine;

COMPONENT(ExSkillCutInPlayTestor)
FIELDS_IN(ExSkillCutInPlayTestor, Component, _unitIdInput, _playOverlayButton, _playMonitorButton)

static constexpr auto MESSAGE_NOT_LOADED = "カットインファイルのロードに失敗しました。";

void ExSkillCutInPlayTestor::Construct(Ptr<ExSkillCutInPlayer> cutInPlayer,
                                       Ptr<BattleMonitor> battleMonitor) {
  _overlayCutInLoader.Init(Ptr<Component>(this));
  _monitorCutInLoader.Init(Ptr<Component>(this));
  _cutInPlayer = cutInPlayer;
  _battleMonitor = battleMonitor;
  _playOverlayButton->OnlyOnClick(this, &ExSkillCutInPlayTestor::PlayOverlayCutIn);
  _playMonitorButton->OnlyOnClick(this, &ExSkillCutInPlayTestor::PlayMonitorCutIn);
}
std::optional<int> ExSkillCutInPlayTestor::InputUnitId() const {
  // Only the form of the number is checked here; whether a clip exists for it shows when the load
  // returns.
  if (int id = 0; Value(_unitIdInput->text()).Convert(id) == Conversion::OK) return id;
  LogUtil::LogWarning("入力したユニットIDが既定の形ではありません。");
  return {};
}
Task<> ExSkillCutInPlayTestor::PlayOverlayCutIn() {
  const auto unitId = InputUnitId();
  if (!unitId) co_return;
  const auto clip = co_await _overlayCutInLoader.GetAssetAsync(*unitId).With(token());
  if (!clip) co_return LogUtil::LogWarning(MESSAGE_NOT_LOADED);
  // Tested after the load and before the player's token is read. The playback takes its token from
  // both this component and the player.
  if (_cutInPlayer)
    co_await _cutInPlayer->Play(nullptr, clip, true, 1, true, _overlay.Renew(token(), _cutInPlayer->token()));
}
Task<> ExSkillCutInPlayTestor::PlayMonitorCutIn() {
  const auto unitId = InputUnitId();
  if (!unitId) co_return;
  const auto clip =
      co_await _monitorCutInLoader.GetAssetAsync("exskill_cutin", *unitId, "monitor").With(token());
  if (!clip) co_return LogUtil::LogWarning(MESSAGE_NOT_LOADED);
  // The monitor is handed the clip without being awaited, so this task does not last as long as
  // the cut-in.
  if (_battleMonitor) _battleMonitor->ExSkillDirection(clip);
}
