#include "Screens/Battle/BattleSeries.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Request/BattleFinishParams.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;
using BattleConst::StageMode;

bool BattleSeries::IsBackgroundLive() {
  auto launcher = BattleLauncher::Inst();
  return launcher && launcher->IsRunningAsBackground();
}
bool BattleSeries::IsBackgroundLive(StageMode stageMode) {
  return IsBackgroundLive() &&
         BattleLauncher::Inst()->CurrentBattleManager()->StartParams->Request->StageMode() == stageMode;
}
bool BattleSeries::IsReplay() { return BattleManager::HasInst() && BattleManager::Inst()->IsReplay(); }
Task<bool> BattleSeries::TryForeground(StageMode stageMode) {
  auto launcher = BattleLauncher::Inst();
  if (!launcher || !launcher->CanForeground(stageMode)) co_return false;
  co_await BackToLive();
  co_return true;
}
Task<> BattleSeries::BackToLive(std::optional<ScreenName> leaving) {
  auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::COLOR);
  fade->SetColor(Palette::WHITE);
  Finally uncover([fade] {
    if (fade) fade->In().Forget();
  });
  co_await fade->Out(FadeController::DefaultFadeTime, true, true);  // else black shows below it
  if (auto changer = ScreenChanger::Current(); leaving && changer) changer->Remove(int(*leaving), true);
  if (auto launcher = BattleLauncher::Inst()) co_await launcher->DoForegroundAsync();
}
Task<> BattleSeries::OpenResultOnArrival(Token token) {
  if (!IsBackgroundLive()) co_return;
  auto isSettled = [] {
    auto changer = ScreenChanger::Current();
    auto hub = Common::Inst();
    return !(changer && changer->IsChangingScene()) && !hub->NetManager->IsNetworkConnecting() &&
           !hub->IsTapGuardEnabled() &&
           hub->WindowManager->GetOpenWindowCount(LayerName::OVERLAY) == 0;  // an error that still closes
  };
  co_await Until(isSettled, token);
  co_await BattleLauncher::Inst()->TryOpenResultAsBackground().With(token);
}

BattleOrder BattleSeries::Describe(StageMode stageMode, int areaId, int stageId, int battleIndex) {
  return {.mode = stageMode,
          .area = areaId,
          .stage = stageId,
          .index = battleIndex,
          .isOfSeries = true,
          .followsInBackground = IsBackgroundLive(stageMode)};
}

Task<bool> BattleSeries::StartWithoutPartyEdit(BattleOrder order) {
  using PlayMode = BattleLauncher::PlayMode;
  auto launcher = BattleLauncher::Inst();
  launcher->IsTouchGuard(true);
  Finally release([launcher] {
    if (launcher) launcher->IsTouchGuard(false);
  });
  co_return co_await launcher->OpenAsync(
      order.ToStartParams(), {.Mode = order.followsInBackground ? PlayMode::BACKGROUND : PlayMode::DEFAULT,
                              .OnApiError = order.onStartError});
}

Task<> BattleSeries::GoOn(Task<bool> next, std::function<void()> back) {
  bool isOpened = false;
  Finally leave([&, isWatched = !IsBackgroundLive()] {
    if (!isOpened && isWatched && ScreenChanger::Current()) back();
  });
  isOpened = co_await std::move(next);
}
void BattleSeries::TryBackWithAbortConfirm(Action<> onYes) {
  auto battle = BattleManager::Inst();
  if (!battle || !battle->FinishParams || battle->StageStatus().IsWin()) return onYes();
  auto& series = battle->FinishParams->Response.UserBattle;
  if (series.BattleCount < 2 || series.BattleIndex <= 0) return onYes();
  AskYesNo({.Title = "確認",
            .Message =
                Format("現在の進行状況{0}/{1}\n\n", series.BattleIndex, series.BattleCount) + MESSAGE_ABORT})
      .IfYes(onYes);
}
