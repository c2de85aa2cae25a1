#include "Screens/Battle/Window/BattleStatsWindow.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Window/BattleStatsPanel.h"
#include "Screens/Battle/Window/SongCardLoading.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/UI/PagerSpaceListView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using BattleConst::StageMode;

COMPONENT(BattleStatsWindow)
FIELDS_IN(BattleStatsWindow, VantorWindow, _panelLeft, _panelRight, _buttonReplay, _textReplay, _buttonLeft,
          _buttonRight, _buttonClose, _pager)

void BattleStatsWindow::Create(std::vector<BattleStatsParam> records, bool isClear, BattleResultProcs procs) {
  if (records.empty()) return;
  ShowWindow<BattleStatsWindow>(records, isClear, procs);
}
bool BattleStatsWindow::IsLeftWinByHistory(int64_t leftUserId, bool isWin) {
  return (leftUserId == UserData::Inst().USER_STATUS->user_id) == isWin;
}

void BattleStatsWindow::Init(std::vector<BattleStatsParam> records, bool isClear, BattleResultProcs procs) {
  _records = std::move(records);
  _isClear = isClear;
  _procs = std::move(procs);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonReplay->OnlyOnClick(this, [this] {
    BattleRelatedStatsCacher::BattleStatsParams = _records;  // the replay's result shows them again
    return PlayReplay(_records[size_t(_pagerPageIndex)], _procs);
  });
  SetupPager();
  ShowPage(0);
}

void BattleStatsWindow::SetupPager() {
  const int count = int(_records.size());
  for (auto& part : {_buttonLeft->object(), _buttonRight->object(), _pager->object()})
    part->SetActive(count > 1);
  _pager->Clear();
  _pager->Init(count);
  _pager->OnSelectIndex.Add(this, &BattleStatsWindow::ShowPage);
  _buttonLeft->OnlyOnClick(this, [=, this] { ShowPage((_pagerPageIndex + count - 1) % count); });
  _buttonRight->OnlyOnClick(this, [=, this] { ShowPage((_pagerPageIndex + 1) % count); });
}
void BattleStatsWindow::ShowPage(int index) {
  _pagerPageIndex = index;
  _pager->SetPagerItem(index);
  SetBattleStats(_records.at(size_t(index)));
}

void BattleStatsWindow::SetBattleStats(const BattleStatsParam& record) {
  for (bool isLeft : {true, false}) {
    auto& panel = isLeft ? _panelLeft : _panelRight;
    auto& units = isLeft ? record.LeftStatusList : record.RightStatusList;
    int unitId = isLeft ? record.LeftFavoriteUnitID : record.RightFavoriteUnitID;
    if (unitId == 0 && !units.empty()) unitId = units.front().UnitId;
    panel->Init(BattleConst::GetBattleStatsResultType(StageMode(record.StageMode), isLeft == _isClear),
                unitId, isLeft ? record.LeftName : record.RightName, isLeft);
    panel->SetUnits(units, record.GetMVP(isLeft));
  }
  _buttonReplay->interactable = record.UserReplayId != 0;
  _textReplay->text = _buttonReplay->interactable ? "リプレイ" : "リプレイなし";
}

std::shared_ptr<BattleStartParams> BattleStatsWindow::ReplayOf(const BattleStatsParam& record,
                                                               const BattleResultProcs& procs) {
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(StageMode(record.StageMode));
  request.StageAreaId = record.StageAreaId;
  request.StageId = record.StageId;
  request.BattleIndex = record.BattleIndex;
  request.UserReplayUserId = record.UserReplayUserId;
  request.UserReplayId = record.UserReplayId;
  if (PartyEditSceneManager::IsStageModeSelectPvpEnemy(request.StageMode())) {
    request.PvpEnemyUserName = record.RightName;
    request.PvpEnemyUserFavoriteUnitID = record.RightFavoriteUnitID;
  }
  start->ResultEvent.WinProc = procs.win;
  start->ResultEvent.LoseProc = procs.lose;
  return start;
}

Task<> BattleStatsWindow::PlayReplay(BattleStatsParam record, BattleResultProcs procs) {
  if (!co_await LabyrinthAPI::MayStartBattle(Common::Inst()->token())) co_return;
  auto start = ReplayOf(record, procs);
  auto card = std::make_shared<SongCardLoading>();
  TouchGuardScope guard;  // the launcher's questions lie above it
  BattleLauncher::OpenOptions options;
  options.StartingEvent = [start, card] { return card->Show(start->Response.Stage.Song.SongId); };
  const bool isOpened = co_await BattleLauncher::Inst()->OpenAsync(start, std::move(options));
  co_await card->Hide(isOpened);
}
