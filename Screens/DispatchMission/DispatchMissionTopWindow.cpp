#include "Screens/DispatchMission/DispatchMissionTopWindow.h"

#include "Screens/DispatchMission/DispatchMissionItem.h"
#include "Screens/DispatchMission/DispatchMissionUpdateButton.h"
#include "Screens/DispatchMission/DispatchMissionWhiteBoardView.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/DayChangeNotice.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using AppConstData::DispatchMission::MAX_MISSIONS_COUNT;
using AppConstData::Item::ItemId;

COMPONENT(DispatchMissionTopWindow)
FIELDS_IN(DispatchMissionTopWindow, VantorWindow, _buttonInfo, _buttonAllAcquire, _buttonUpdate,
          _dispatchMissionWhiteBoardView, _dispatchItemAmount, _dispatchesUpdateItemAmountView, _prefabItem,
          _trfSoloContent, _notExistIndicator, _objRewardUp)

static std::string IdsOf(const DispatchMissionAutoController::Units& units) {
  std::vector<int64_t> ids;
  for (auto& unit : units) ids.push_back(unit->user_unit_id);
  return Join(",", ids);
}
static void ShowBadge(const APIResult& reply) {
  constexpr const char* KEY = "IsDispatchMissionBadgeActive";
  if (!reply.ContainsKey(KEY)) return;
  const bool isActive = UserData::Inst().IsDispatchMissionBadgeActive = reply[KEY].Or(0) != 0;
  if (auto menu = Common::Inst()->GlobalMenu())
    menu->ButtonGroupView->SetDispatchMissionBadgeActive(isActive);
}

Task<> DispatchMissionTopWindow::Reopen() {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  ShowWindow<DispatchMissionTopWindow>();
}
Task<> DispatchMissionTopWindow::Prepare(Token) {
  _buttonInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("DispatchMission"); });
  _buttonAllAcquire->OnlyOnClick(this, [this] { return Collect("receiveRewardAll"); });
  _buttonUpdate->Init({this, &DispatchMissionTopWindow::ConfirmUpdate});
  co_await Send("index");
  CreateItem();
  if (auto footer = Common::Inst()->GlobalFooter()) footer->UpdateFieldBadge();
  CheckCrossOverDay().Forget();
}
Task<> DispatchMissionTopWindow::CheckCrossOverDay() {
  co_await DayChangeNotice::Await(token());
  Reopen().Forget();
}
Task<APIResult> DispatchMissionTopWindow::Send(std::string operation, Value::Map parameters) {
  const APIResult reply =
      co_await Server::Change("DispatchMission", std::move(operation), std::move(parameters));
  ShowBadge(reply);
  token().Check();
  _lineup = DispatchMissionLineup::Of(reply);
  SetupUI();
  co_return reply;
}

// ---------------------------------------------------------------- what is shown
void DispatchMissionTopWindow::SetupUI() {
  using AppConstData::ContentRelease::ContentID::CONTENT_ID_AUTO_DISPATCH_MISSION;
  _notExistIndicator->SetActive(_lineup.slots.empty());
  if (!_lineup.status) return;
  ShowCollectable();
  CurrencyViewExtensions::SetupByItem(_dispatchItemAmount, int(DispatchMissionLineup::TICKET));
  CurrencyViewExtensions::SetupByItem(_dispatchesUpdateItemAmountView,
                                      ItemId::DISPATCH_MISSION_UPDATE_ITEM_ID);
  _buttonUpdate->SetUpdateCost(_lineup.status->update_count);
  _objRewardUp->SetActive(_lineup.isRewardUp);
  _dispatchMissionWhiteBoardView->Init(
      _lineup.status->high_rarity == 1, ContentLock::IsOpen(CONTENT_ID_AUTO_DISPATCH_MISSION),
      _lineup.status->auto_dispatch > 0, {this, &DispatchMissionTopWindow::SetAutoDispatch});
}
void DispatchMissionTopWindow::CreateItem() {
  _trfSoloContent->DestroyChildren();
  _dispatchMissionItemList.clear();
  for (auto& job : _lineup.ShownJobs())
    _dispatchMissionItemList.emplace_back(CopyView(_prefabItem, _trfSoloContent))->Init(job, this);
  if (IsOpened()) TellOfHiddenJobs();  // else the notice would lie below this window
}
void DispatchMissionTopWindow::TellOfHiddenJobs() {
  if (_lineup.jobs.empty())
    Tell("更新する営業先がありません");
  else if (_lineup.jobs.size() > MAX_MISSIONS_COUNT)
    Tell(Format("一度に表示される営業先は合計{0}件までです", MAX_MISSIONS_COUNT));
}
// The rows keep their places.
void DispatchMissionTopWindow::ShowSent(const std::vector<int>& dispatchIndexes) {
  for (auto& row : _dispatchMissionItemList) {
    row->SetUI();
    if (std::ranges::count(dispatchIndexes, row->DispatchIndex()) > 0) row->PlayEffect();
  }
}

// ---------------------------------------------------------------- one job
Task<> DispatchMissionTopWindow::Dispatch(int dispatchIndex, DispatchMissionAutoController::Units units) {
  const APIResult reply =
      co_await Send("dispatch", {{"dispatch_index", dispatchIndex}, {"user_unit_id_csv", IdsOf(units)}});
  const bool isSent = reply["IsDispatch"].Or(false);
  if (!isSent) Tell("受付時間を過ぎたため、営業できませんでした");
  ShowSent(isSent ? std::vector{dispatchIndex} : std::vector<int>());
}
Task<> DispatchMissionTopWindow::ReceiveReward(int dispatchIndex) {
  return Collect("receiveReward", {{"dispatch_index", dispatchIndex}});
}
Task<> DispatchMissionTopWindow::FinishImmediately(int dispatchIndex) {
  return Collect("finishImmediately", {{"dispatch_index", dispatchIndex}});
}
Task<> DispatchMissionTopWindow::Collect(std::string operation, Value::Map parameters) {
  const APIResult reply = co_await Send(std::move(operation), std::move(parameters));
  auto gifts = GrantedBy(reply);
  ShowRewards(gifts);
  CreateItem();
}

// ---------------------------------------------------------------- the lineup
void DispatchMissionTopWindow::ConfirmUpdate() {
  const Action<> update(this, &DispatchMissionTopWindow::UpdateDispatchMission);
  if (!_lineup.HasWaitingHighRank()) return update();
  AskYesNo({.Title = "確認", .Message = "高ランクの営業が残っています\n更新してもよろしいですか？"})
      .IfYes(update);
}
Task<> DispatchMissionTopWindow::UpdateDispatchMission() {
  co_await Send("updateDispatchMission");
  CreateItem();
  if (_lineup.status && _lineup.status->auto_dispatch) co_await DispatchAll();
}
Task<> DispatchMissionTopWindow::DispatchAll() {
  auto results = DispatchMissionAutoController::GetDispatchMissionAutoData(_lineup.jobs, _lineup, true);
  std::erase_if(results, [](auto& result) { return !result.IsDispatchMission; });
  if (results.empty()) co_return;
  Value::Map parameters;
  std::vector<int> sent;
  for (auto& result : results) {
    if (result.SelectedUserUnitList.empty() ||
        std::ssize(sent) >= DispatchMissionLineup::AffordableJobCount())
      continue;
    parameters[Format("dispatch_index_{0}", int(sent.size()))] = result.dispatchIndex;
    parameters[Format("user_unit_id_csv_{0}", int(sent.size()))] = IdsOf(result.SelectedUserUnitList);
    sent.push_back(result.dispatchIndex);
  }
  co_await Send("dispatchAll", std::move(parameters));
  ShowSent(sent);
  if (_lineup.HasWaitingAutoJob() && DispatchMissionLineup::AffordableJobCount() > 0)
    Tell("確認", "条件を満たしていないため\n自動営業を行いませんでした");
}
Task<> DispatchMissionTopWindow::SetAutoDispatch() {
  _dispatchMissionWhiteBoardView->SwitchCheckBtnInteractable(false);
  Finally showWhatHolds([this] {  // a dropped request flips the switch back
    if (destroyed()) return;
    _dispatchMissionWhiteBoardView->SwitchCheckBtnInteractable(true);
    SetupUI();
  });
  co_await Send("switchAutoDispatch",
                {{"isAuto", _lineup.status->auto_dispatch}});  // as it was: the server flips it
}
