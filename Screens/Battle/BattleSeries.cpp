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
  fade->Out(FadeController::DefaultFadeTime, true, true).Forget();
  Finally uncover([fade] {
    if (fade) fade->In().Forget();
  });
  if (auto changer = ScreenChanger::Current(); leaving && changer) changer->Remove(int(*leaving), true);
  if (auto launcher = BattleLauncher::Inst()) co_await launcher->DoForegroundAsync();
}
Task<> BattleSeries::OpenResultOnArrival(Token token) {
  if (!IsBackgroundLive()) co_return;
  auto isSettled = [] {
    auto changer = ScreenChanger::Current();
    return !(changer && changer->IsChangingScene()) && !Common::Inst()->NetManager->IsNetworkConnecting();
  };
  co_await Until(isSettled, token);
  co_await BattleLauncher::Inst()->TryOpenResultAsBackground().With(token);
}

SceneParameters BattleSeries::Describe(StageMode stageMode, int areaId, int stageId, int battleIndex) {
  return {{"stage_mode", int(stageMode)},
          {"area_id", areaId},
          {"stage_id", stageId},
          {"battle_index", battleIndex},
          {"party_edit_mode", int(BattleConst::PartyEditMode::PREPARE_BATTLE)},
          {"ReservedBackgroundStageMode", IsBackgroundLive(stageMode) ? stageMode : StageMode::NONE}};
}

Task<bool> BattleSeries::StartWithoutPartyEdit(SceneParameters parameters,
                                               BattleRequest::OnError onApiError) {
  using PlayMode = BattleLauncher::PlayMode;
  auto launcher = BattleLauncher::Inst();
  launcher->IsTouchGuard(true);
  Finally release([launcher] {
    if (launcher) launcher->IsTouchGuard(false);
  });
  const int stageMode = parameters.GetValue<int>("stage_mode");
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(StageMode(stageMode));
  request.StageAreaId = parameters.GetValue<int>("area_id");
  request.StageId = parameters.GetValue<int>("stage_id");
  request.BattleIndex = parameters.GetValue<int>("battle_index");
  parameters.TryGetValue("winProc", start->ResultEvent.WinProc);
  parameters.TryGetValue("loseProc", start->ResultEvent.LoseProc);
  const bool isReserved = parameters.GetValue<int>("ReservedBackgroundStageMode") == stageMode;
  co_return co_await launcher->OpenAsync(
      start, {.Mode = isReserved ? PlayMode::BACKGROUND : PlayMode::DEFAULT, .OnApiError = onApiError});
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
