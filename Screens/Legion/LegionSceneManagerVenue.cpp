// What the buttons of a venue's menu do.
#include "Screens/Chat/ChatAPI.h"
#include "Screens/Chat/Data/LegionSharedCellChat.h"
#include "Screens/Legion/LegionBattle/LegionEnemies.h"
#include "Screens/Legion/LegionDiscardCellWindow.h"
#include "Screens/Legion/LegionEnemyDetailWindow.h"
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"
#include "Screens/Legion/LegionMap/LegionMapMenuView.h"
#include "Screens/Legion/LegionMap/LegionTileMapManager.h"
#include "Screens/Legion/LegionSceneManager.h"
#include "Screens/Legion/LegionUnitPlacementWindow.h"
#include "Screens/Legion/LegionUnitSlotWindow.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace ConstLegion;

void LegionSceneManager::WireVenueMenu() {
  HandleAlone(_cellMenuController->OnAttack, &LegionSceneManager::Attack);
  HandleAlone(_cellMenuController->OnConfirm, &LegionSceneManager::Confirm);
  HandleAlone(_cellMenuController->OnChangeCamp, &LegionSceneManager::ChangeCamp);
  HandleAlone(_cellMenuController->OnShare, &LegionSceneManager::Share);
  HandleAlone(_cellMenuController->OnDiscard, &LegionSceneManager::Discard);
  HandleAlone(_cellMenuController->OnPlaceUnit, &LegionSceneManager::ShowUnitPlacementWindowIfNeed);
  _mapDetailView->Slot.OnClick().Add(this, [] { ShowWindow<LegionUnitSlotWindow>(); });
  _battleController->OnOccupyCell.Add(this, &LegionSceneManager::OnOccupyCell);
  _battleController->OnBackCloseSceneEvent.Add(this, [] { RestoreFrame(false); });
}

// ---------------------------------------------------------------- lives
Task<> LegionSceneManager::Attack(LegionCell* venue) {
  if (!_store->TutorialData.IsInTutorialProgress() && !_store->IsNextToTerritory(*venue))
    co_return void(Tell(TEXT_ADJACENT_NOT_CELL));
  auto* object = _store->FindObject(*venue);
  if (!object) co_return;
  if (venue->isBoss && venue->isBossDefeat())
    co_return void(Tell(object->IsFinalBoss() ? TEXT_FINAL_BOSS_DEFEATED : TEXT_GATE_BOSS_DEFEATED));
  if (venue->isBoss) {
    co_await OpenBossScreen(venue, false);
    co_return _cellMenuController->Hide();
  }
  if (std::ssize(_store->GetOwnVenues()) >= _store->UserLegionStatus->GetOccupancyMax())
    co_return void(Tell(TEXT_REACH_OCCUPANCY_LIMIT));
  co_await RefreshVenue(venue);
  if (venue->isLocked()) co_return void(Tell(TEXT_ANOTHER_PLAYER_IS_IN_BATTLE));
  if (!co_await LegionEnemyDetailWindow::AskForBattle(venue).With(token())) co_return;
  _cellMenuController->Hide();
  if (_store->UserLegionSlotDictByUserUnitId.empty())
    co_await OfferUnitSlots();
  else if (auto* enemy = LegionEnemies::Find(LegionEnemies::NextIndexAt(*venue)))
    co_await _battleController->ToNormalBattle(venue, *enemy, token());
}
Task<> LegionSceneManager::OfferUnitSlots() {
  if (co_await AskYesNo({.Title = "ツアー参加アイドル未設定",
                         .Message =
                             "<color=#FF0000>ツアー参加アイドルが設定されていないため、\n"
                             "ライブを行うことができません</color>\n\nツアー参加アイドルの設定をしますか？"})
          .With(token()))
    ShowWindow<LegionUnitSlotWindow>();
}
Task<> LegionSceneManager::Confirm(LegionCell* venue) {
  if (venue->isBoss) co_return co_await OpenBossScreen(venue, true);
  co_await RefreshVenue(venue);
  LegionEnemyDetailWindow::CreateWithNoBattle(venue);
}
// A dropped request closes the menu and ends the caller.
Task<> LegionSceneManager::RefreshVenue(LegionCell* venue) {
  if (co_await UnlessDropped(_store->GetUserMapStatus(venue), token())) co_return;
  _cellMenuController->Hide();
  throw Cancelled();
}
Task<> LegionSceneManager::OpenBossScreen(LegionCell* venue, bool isCheckOnly) {
  _store->SetCurrentCell(venue);
  return ScreenFlows::Open(ScreenName::LegionBoss, {{SCENE_PARAM_BOSS_CHECK_ONLY, isCheckOnly}},
                           ScreenFlows::How::Added);
}
Task<> LegionSceneManager::ShowUnitPlacementWindowIfNeed(LegionCell* venue) {
  auto* object = _store->FindObject(*venue);
  if (!object || !object->can_place_unit) co_return;
  if (co_await LegionUnitPlacementWindow::Station(venue).With(token())) _mapManager->UpdateStateProcess();
}

// ---------------------------------------------------------------- the others
Task<> LegionSceneManager::ChangeCamp(LegionCell* venue) {
  co_await _store->ChangeCampPosition(venue).With(token());
  _mapManager->UpdateStateProcess();
  _mapManager->CreateCellOccupancyEffect(venue->x, venue->y);
}
Task<> LegionSceneManager::Share(LegionCell* venue) {
  auto* object = _store->FindObject(*venue);
  const LegionSharedCellChat shared{{object ? object->name : "", venue->x, venue->y}};
  if (!co_await AskYesNo({.Title = "会場のシェア", .Message = "チャットに会場をシェアしますか？"})
           .With(token()))
    co_return;
  const ChatAPI::Post post{.kind = ConstChat::LegionChatShareCell,
                           .chatId = AppConstData::Chat::Type::LEGION,
                           .mentionJson = shared.ToJson(),
                           .checkRoom = false};
  if (co_await ChatAPI::Inst().PostChatRoutine(post, token())) Tell("シェアしました");
}
Task<> LegionSceneManager::Discard(LegionCell* venue) {
  if (venue->isCamp()) co_return void(Tell("ツアーバスを停めているため撤収できません"));
  if (co_await LegionDiscardCellWindow::Ask(venue).With(token()))
    co_await _store->ForcedDiscardCell(venue).With(token());
  _mapManager->UpdateStateProcess();
  _cellMenuController->Hide();
}
