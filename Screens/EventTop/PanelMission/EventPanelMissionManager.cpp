#include "Screens/EventTop/PanelMission/EventPanelMissionManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Badge/Badge.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Screens/EventTop/PanelMission/EventPanelMissionBingoItem.h"
#include "Screens/EventTop/PanelMission/EventPanelMissionClearWindow.h"
#include "Screens/EventTop/PanelMission/EventPanelMissionExchangeListWindow.h"
#include "Screens/EventTop/PanelMission/EventPanelMissionPanelItem.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using ItemId = AppConstData::Item::ItemId;
namespace Panels = EventTopConst::PanelMisson;
using PanelStatus = EventPanelMissionAPI::PanelStatus;

COMPONENT(EventPanelMissionManager)
FIELDS_IN(EventPanelMissionManager, EventContentsBase, _mainVisual, _panelCompBG, _buttonItemExchange,
          _buttonShop, _buttonChallenge, _badgeButtonItemExchange, _missionPanelArea, _giftIcon,
          _textChallengeDate, _textExplainUp, _textExplainDown, _missionPanelItemList, _bingoItemList,
          _effectPanel, _effectRow, _effectColumn)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::PanelMission),
                         "EventPanelMissionManager");

static constexpr const char *TITLE_PATH = "EventScreen/PanelMission/panel_{0}/event_bingo_title01.png",
                            *COMPLETE_PATH =
                                "EventScreen/PanelMission/panel_{0}/event_bingo_01_complete01.png";
static constexpr float COMPLETE_REWARD_ICON_RATIO = .75f, PLAY_PANEL_EFFECT_TIME = 1,
                       PLAY_BINGO_EFFECT_TIME = 3;
static constexpr int SHOP_CATEGORY = 101;

void EventPanelMissionManager::OnCreate() {
  _buttonShop->OnlyOnClick(this, &EventPanelMissionManager::OnMoveShopNormal);
  _buttonItemExchange->OnlyOnClick(this, [this] {
    ShowWindow<EventPanelMissionExchangeListWindow>(_eventAPI, {this, &EventPanelMissionManager::UpdateUI});
  });
}
void EventPanelMissionManager::Init() {
  _eventAPI = std::make_shared<EventPanelMissionAPI>(EventId());
  _eventAPI->SetAPIResult(ParentData->APIResult);
  ShowTimeUntilClose("残り時間");
  _textChallengeDate->text = EventTimeText::MonthAndDay(_eventAPI->Info().challenge_limit_time);
  ShowHelp("EventPanelMission");
  ShowCounters({ItemId::FREE_GEM, ItemId::GOLD});
  AddCounter(_eventAPI->Info().use_item_id, {this, &EventPanelMissionManager::OnMoveShopNormal});
  ShowPicture(_mainVisual, TITLE_PATH);
  UpdateUI();
  EndInitialize();
}

void EventPanelMissionManager::UpdateUI() {
  ShowCompletionReward();
  _badgeButtonItemExchange->SetActive(_eventAPI->IsExchangeableItem());
  SetupUIPanel();
  SetupUILines();
  UpdateCounter(_eventAPI->Info().use_item_id);
  ReloadEventTopButton();
}
void EventPanelMissionManager::ShowCompletionReward() {
  const auto rewards = _eventAPI->RewardsOf(Panels::PANEL_TYPE_COMP);
  if (rewards.empty()) return _giftIcon->InactiveAll();
  _giftIcon->Init(rewards.front(), COMPLETE_REWARD_ICON_RATIO);
  _giftIcon->ShowGrayoutView(_eventAPI->IsPanelCompleted());
}
void EventPanelMissionManager::SetupUIPanel() {
  const bool isCompleted = _eventAPI->IsPanelCompleted();
  _buttonChallenge->interactable = false;
  _panelCompBG->object()->SetActive(isCompleted);
  if (isCompleted) {
    ShowPicture(_panelCompBG, COMPLETE_PATH);
    Explain("すべてのパネルをオープンしました！");
  } else {
    Explain(_eventAPI->Info().IsEndChallenge() ? "挑戦期間が終了しました"
                                               : "パネルを選択してミッションを確認しよう！");
  }
  for (int id = Panels::PANEL_TYPE_NORMAL; auto& panel : _missionPanelItemList) {
    auto* mission = isCompleted ? nullptr : _eventAPI->FindMission(id);
    if (mission && id != _openingMissionId)
      panel->Init(*_eventAPI, *mission, {this, [this, id] { OnPanelSelect(id); }});
    panel->object()->SetActive(mission != nullptr);
    ++id;
  }
}
void EventPanelMissionManager::SetupUILines() {
  for (int id = Panels::PANEL_TYPE_VERTICAL_LINE; auto& box : _bingoItemList) {
    box->Init(_eventAPI->StatusOf(id), {this, [this, id] { return OnBingoSelect(id); }});
    ++id;
  }
}
void EventPanelMissionManager::Explain(const std::string& text) {
  auto lines = Split(text, "\n");
  lines.resize(2);
  _textExplainUp->text = lines[0];
  _textExplainDown->text = lines[1];
}

void EventPanelMissionManager::OnPanelSelect(int missionId) {
  auto* mission = _eventAPI->FindMission(missionId);
  if (_openingMissionId != 0 || !mission) return;
  const PanelStatus status = _eventAPI->StatusOf(missionId);
  for (int id = Panels::PANEL_TYPE_NORMAL; auto& panel : _missionPanelItemList)
    panel->SetSelect(id++ == missionId && status == PanelStatus::Default);
  Explain(mission->detail);
  _buttonChallenge->interactable = status == PanelStatus::Default && !_eventAPI->Info().IsEndChallenge();
  _buttonChallenge->OnlyOnClick(this, [this, link = mission->scene_transition] { TransitionTo(link); });
  if (status == PanelStatus::Badge) ReceivePanel(missionId).Forget();
}
Task<> EventPanelMissionManager::OnBingoSelect(int missionId) {
  const PanelStatus status = _eventAPI->StatusOf(missionId);
  if (status == PanelStatus::Default)
    AcquirableRewardWindowSwitcher::Create(_eventAPI->RewardsOf(missionId), "獲得できる報酬", false);
  if (status != PanelStatus::Badge) co_return;
  co_await ReceiveReward(missionId);
  UpdateUI();
}
// Ends when the player has closed the last window.
Task<EventGrant> EventPanelMissionManager::ReceiveReward(int missionId) {
  const auto grant = co_await EventRequest::Claim("EventPanelMission", "receivePanelMissionReward",
                                                  {{"event_id", EventId()}, {"mission_id", missionId}})
                         .With(token());
  _eventAPI->SetAPIResult(grant.reply);
  co_await grant.Present().With(token());
  co_return grant;
}

// ---------------------------------------------------------------- opening a panel
Task<> EventPanelMissionManager::ReceivePanel(int missionId) {
  _openingMissionId = missionId;
  Finally refresh([this] {
    _openingMissionId = 0;
    if (!destroyed()) UpdateUI();
  });
  const EventGrant grant = co_await ReceiveReward(missionId);
  const bool isSheetFull =
      grant.reply.ContainsKey("CompAddGift") && _eventAPI->FindMission(Panels::PANEL_TYPE_COMP);
  std::optional<TouchGuardScope> guard;
  if (isSheetFull) guard.emplace();  // who leaves now would miss what the sheet gives
  co_await OpenPanel(_missionPanelItemList.at(size_t(missionId - Panels::PANEL_TYPE_NORMAL)));
  co_await BingoEffect(
      grant.reply.GetNestResult("EventPanelMission").GetArrayValue<int>("BingoMissionIdList"));
  if (isSheetFull) ShowWindow<EventPanelMissionClearWindow>(_eventAPI->RewardsOf(Panels::PANEL_TYPE_COMP));
}
Task<> EventPanelMissionManager::OpenPanel(Ptr<EventPanelMissionPanelItem> panel) {
  panel->SetBadge(false);
  auto light = PlayEffect(_effectPanel, panel);
  co_await panel->Spin();
  panel->SetPanelOpen(true);
  co_await Seconds(PLAY_PANEL_EFFECT_TIME, token());
  light->Destroy();
}
Task<> EventPanelMissionManager::BingoEffect(std::vector<int> lineMissionIds) {
  std::erase_if(lineMissionIds, [](int id) {
    return id < Panels::PANEL_TYPE_VERTICAL_LINE || id >= Panels::PANEL_TYPE_COMP;
  });
  for (int id : lineMissionIds)
    PlayEffect(id < Panels::PANEL_TYPE_HORIZONTAL_LINE ? _effectRow : _effectColumn,
               _missionPanelItemList.at(size_t(MiddlePanelOf(id))))
        ->Destroy(PLAY_BINGO_EFFECT_TIME);
  if (!lineMissionIds.empty()) co_await Seconds(PLAY_BINGO_EFFECT_TIME, token());
}
int EventPanelMissionManager::MiddlePanelOf(int lineMissionId) {
  const bool isRow = lineMissionId < Panels::PANEL_TYPE_HORIZONTAL_LINE;
  const int row = isRow ? lineMissionId - Panels::PANEL_TYPE_VERTICAL_LINE : Panels::PANEL_NUM_VERTICAL / 2;
  const int column =
      isRow ? Panels::PANEL_NUM_HORIZONTAL / 2 : lineMissionId - Panels::PANEL_TYPE_HORIZONTAL_LINE;
  return row * Panels::PANEL_NUM_HORIZONTAL + column;
}
Ptr<SceneObject> EventPanelMissionManager::PlayEffect(Ptr<SceneObject> origin,
                                                      Ptr<EventPanelMissionPanelItem> over) {
  auto effect = origin->Clone(_missionPanelArea);
  effect->SetActive(true);
  effect->Get<Element>()->SetWorldPosition(over->Get<Element>()->worldPosition());
  return effect;
}

// ---------------------------------------------------------------- ways out
void EventPanelMissionManager::TransitionTo(const std::string& link) {
  EventLinks::Follow(link, SceneParameters{{EventTopConst::SceneParamKey, EventId()}},
                     Action<>(this, &EventPanelMissionManager::RefreshMissionStatus));
}
Task<> EventPanelMissionManager::RefreshMissionStatus() {
  const APIResult reply =
      co_await Server::Change("EventPanelMission", "reloadStatus", {{"event_id", EventId()}}).With(token());
  _eventAPI->SetAPIResult(reply);
  UpdateUI();
}
void EventPanelMissionManager::OnMoveShopNormal() {
  EventLinks::Open(ScreenName::GiftPack,
                   {{GiftPackConst::SelectMenuKey, int(GiftPackConst::MenuEnum::INDEX_EVENT)},
                    {GiftPackConst::SelectSubMenuEventKey, SHOP_CATEGORY},
                    {EventTopConst::SceneParamKey, EventId()}});
}
