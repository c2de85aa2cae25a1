#include "Screens/Unit/LevelUp/UnitLevelUpFlow.h"

#include "Screens/Home/ItemMissingWindow.h"
#include "Screens/Unit/LevelUp/UnitBulkLevelUpConfirmWindow.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskWindow.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;
using AppConstData::Tutorial::Progress;

enum NewUnitAnswer { TO_LEVEL_SYNC, LEVEL_UP };

void UnitLevelUpFlow::Construct(std::shared_ptr<UserUnit> userUnit, UnitLevelUpManager::Ref levelUpManager,
                                float continueLevelUpInterval, float initialContinueLevelUpInterval,
                                Action onLevelUpAction) {
  _userUnit = std::move(userUnit);
  _levelUpManager = std::move(levelUpManager);
  _continueLevelUpInterval = continueLevelUpInterval;
  _initialContinueLevelUpInterval = initialContinueLevelUpInterval;
  _onLevelUpAction = std::move(onLevelUpAction);
}

bool UnitLevelUpFlow::IsTutorialStep() {
  return Progress(UserData::Inst().TutorialProgress()) == Progress::ReinforceUnit;
}
void UnitLevelUpFlow::LevelUpInTutorial() {
  if (!TryLevelUp()) return;
  _excutedLevelUpOnTutorial = true;
  PlayLevelUpVoice();
}

Task<> UnitLevelUpFlow::TryLevelUpFlow(Token press) {
  if (_excutedLevelUpOnTutorial && UserData::Inst().TutorialProgress() <= int(Progress::Equip)) co_return;
  if (!CheckCanLevelUpWithReasonWindow()) co_return;
  if (IsTutorialStep()) co_return LevelUpInTutorial();
  // However the hold ends, the server hears of it.
  Finally reflect(
      [manager = _levelUpManager] { UnitLevelUpManager::ReflectLevelUpToServer(manager).Forget(); });
  if (co_await AskLevelUpNewUnitWhenOverLevelSyncBaseCapacity(token()) == RETURN_CODE_CAN_LEVEL_UP_SUCCESS)
    co_await ContinueLevelUp(press);
}

bool UnitLevelUpFlow::CheckCanLevelUpWithReasonWindow() {
  if (_userUnit->IsInLevelSync() || _userUnit->IsGrowthSyncBase() ||
      _levelUpManager->IsReachLevelDifferenceLimitFromRefLevel())
    return false;
  if (_levelUpManager->IsReachMaxLevelInNowRank() && !_userUnit->IsMaxRank()) {
    AskYesNo({.Title = "Lvアップできません",
              .Message = "このアイドルはすでに現在のLv上限に達しています。\n"
                         "ランクアップすることでLv上限を上げることができます",
              .YesButtonText = "レッスンルームへ"})
        .IfYes([unit = _userUnit] { UnitNavigation::GotoLessonRoom(unit).Forget(); });
    return false;
  }
  std::vector<int> missing;
  if (!_levelUpManager->IsMaterialMissing(&missing)) return true;
  ShowWindow<ItemMissingWindow>(missing, [manager = _levelUpManager] { manager->Init(); });
  return false;
}

// A new idol need not be raised at all: the others can lend her their level.
Task<int> UnitLevelUpFlow::AskLevelUpNewUnitWhenOverLevelSyncBaseCapacity(Token cancel) {
  if (_levelUpManager->TempLevel() > 1 || !ContentLock::IsOpen(CONTENT_ID_LEVEL_SYNC))
    co_return RETURN_CODE_CAN_LEVEL_UP_SUCCESS;
  auto& user = UserData::Inst();
  for (auto id : user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST)
    if (auto unit = id ? user.USER_UNIT_LIST.Find(id) : nullptr; unit && unit->level < 2)
      co_return RETURN_CODE_CAN_LEVEL_UP_SUCCESS;
  const std::vector<AskWindow::ButtonParameter> choices{
      {"広報室へ", {}, {}}, {"OK", {}, {}}, {"キャンセル", {}, {}}};
  auto window =
      co_await ShowWindow<AskWindow>(
          "確認",
          "広報室の機能を使うことで、このアイドルのLvを選抜メンバーのLvにシンクロさせることができます\n"
          "本当にレベルアップさせてもよいですか？",
          choices, true, true, true)
          .With(cancel);
  const int answer = window ? co_await window->WhenAnyButtonPushed() : -1;
  if (answer == TO_LEVEL_SYNC) co_await UnitNavigation::GotoLevelSync();
  if (answer != LEVEL_UP) co_return RETURN_CODE_CAN_LEVEL_UP_FAILED;
  TryLevelUp();
  co_return RETURN_CODE_CAN_LEVEL_UP_CONFIRM_SUCCESS;
}

Task<> UnitLevelUpFlow::ContinueLevelUp(Token cancel) {
  for (float wait = _initialContinueLevelUpInterval; !cancel.cancelled(); wait = _continueLevelUpInterval) {
    if (!TryLevelUp()) {
      CheckCanLevelUpWithReasonWindow();
      co_return;
    }
    co_await Seconds(wait, cancel);
  }
}
bool UnitLevelUpFlow::TryLevelUp() {
  if (!_levelUpManager->LevelUp()) return false;
  SoundManager::Inst()->PlayCommonSE("se_sys_idol_lvup");
  _onLevelUpAction();
  return true;
}
void UnitLevelUpFlow::PlayLevelUpVoice() {
  const int unitId = _userUnit->unit_id;
  UtilSystemVoice::PlayIfNotPlayingSameVoiceId(Format(UtilSystemVoice::LEVEL_UP, unitId), token(), unitId);
}

Task<> UnitLevelUpFlow::BulkLevelUpFlow(Token cancel) {
  const int from = _levelUpManager->TempLevel(), to = _levelUpManager->GetReachableLevelByUsingCurrentItems();
  auto window = co_await ShowWindow<UnitBulkLevelUpConfirmWindow>.Opened(
      from, to, _levelUpManager->TempGoldAmount(), _levelUpManager->TempExpAmount(),
      _levelUpManager->TempEssenceAmount());
  if (!window || !co_await window->WhenAnswered(cancel)) co_return;
  SoundManager::Inst()->PlayCommonSE("se_sys_idol_lvup");
  PlayLevelUpVoice();
  {
    Finally close([window, manager = _levelUpManager] {  // also when the request was given up
      manager->Init();
      if (window) window->Close();
    });
    co_await UnitLevelUpManager::SendLevelUpUnitRequest(_userUnit->user_unit_id, to);
  }
  cancel.Check();
  _onLevelUpAction();
}
