/*
 * Draws the positions of the map and turns the event of a position into a window or a scene.
 * InitSelectViewList has to run before UpdateSelectViewList has an effect, because updates reach
 * only the items stored in _viewItems. PlayEvent chooses by status and type what to open, and the
 * player's answer leaves through an event that carries the position. The view never changes the
 * story's state itself. It also tells when the confirm and enemy windows open and close.
 */
#include "Screens/Galge/Map/GalgeMainView.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Catalyst/CatalystSelectWindow.h"
#include "Screens/Galge/Battle/GalgeEnemyInfoWindow.h"
#include "Screens/Galge/Map/GalgeSelectViewItem.h"
#include "Screens/Galge/Window/GalgeEventConfirmWindow.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using namespace GalgeConst;

COMPONENT(GalgeMainView)
FIELDS_IN(GalgeMainView, Component, _btnReturn, _catalystConfirmButton, _unitConfirmButton, _resetButton,
          _imgBg, _viewItemRoot, _grayOutImage, _viewItem)

void GalgeMainView::InitSelectViewList(const Positions& positions) {
  for (auto& position : positions) {
    auto item = CopyView(_viewItem, _viewItemRoot);
    item->Init(position);
    // The item reports its own position, and the view passes it on as its own event, so listeners
    // need not know the items.
    item->OnSelectPosId.Add(this, [this](int posId) { OnClickButtonPosView(posId); });
    _viewItems.Set(position.PosId, item);
  }
  // An item's Init sets only what stays the same every day, so the state of the current day is
  // filled in here.
  UpdateSelectViewList(positions);
}
void GalgeMainView::UpdateSelectViewList(const Positions& positions) {
  for (auto& position : positions)
    if (auto* item = _viewItems.Find(position.PosId)) (*item)->UpdateView(position);
  // One position with the live is enough to darken the map. An empty list turns the darkening off.
  _grayOutImage->SetActive(std::ranges::any_of(positions, &GalgeSelectViewItemData::IsShowLightArea));
}

// ---------------------------------------------------------------- events
void GalgeMainView::PlayEvent(const GalgeEventData& data) {
  // The status is looked at first, then the type. A STAMINA_HEAL event at NONE asks for
  // confirmation, and the same event at READY_ADV plays its scene.
  const EventType type = data.GalgeEventType;
  const bool isBattle = IsNormalBattle(type) || type == EventType::REWARD_BATTLE;
  switch (data.GalgeEventStatus) {
    case EventStatus::NONE:
      if (type == EventType::STAMINA_HEAL)
        ShowEventConfirmWindow(data, Message::STAMINA_HEAL_ACTION, Format(data.Description, data.DetailId1));
      else if (type == EventType::GET_UNIT)
        ShowEventConfirmWindow(data, Message::HELPERT_ACTION, Format(data.Description, data.DetailId1));
      else if (type == EventType::GET_CATALYST)
        ShowEventConfirmWindow(data, Message::GET_CATALYST_ACTION, data.Description);
      // A battle still at NONE goes on to the next case, so it opens the same enemy window as one
      // at READY_BATTLE.
      [[fallthrough]];
    case EventStatus::READY_BATTLE:  // the player has backed out of the party screen, or left the live
      if (isBattle) ShowEnemyInfoWindow(data);
      break;
    case EventStatus::READY_ADV:
      if (type == EventType::STAMINA_HEAL || type == EventType::GET_UNIT) PlayScene(data);
      break;
    case EventStatus::WAIT_SELECT_CATALYST:
      // The first lottery key decides whether there is a choice to offer; without it no window
      // opens.
      if (data.OptionDatas.Contains("LotteryCatalystId1")) ShowCatalystSelectWindow(data);
      break;
    default:
      break;
  }
}
// The event is captured by reference and the position by value, so the event must outlive the
// returned action. The callers here pass members of this view.
Action<> GalgeMainView::Telling(Event<int>& event, int posId) {
  return {this, [&event, posId] { event(posId); }};
}
// The data is moved into the action, which may run long after the caller's reference has gone. An
// empty optional makes the action that reports a closed window.
Action<> GalgeMainView::TellingOfWindow(std::optional<GalgeEventData> data) {
  return {this, [this, data = std::move(data)] { OnOpenEventWindow(data); }};
}
void GalgeMainView::ShowEventConfirmWindow(const GalgeEventData& data, const char* decision,
                                           std::string message) {
  const GalgeEventConfirmWindow::WindowParam param{.IsAvailable = data.IsAvailable,
                                                   .BgPath = data.WindowBgPath,
                                                   .OnDecide = Telling(OnDecideWindowEvent, data.PosId),
                                                   .TxtMessage = std::move(message),
                                                   .TxtHeader = data.Name,
                                                   .TxtDecide = decision};
  // Sent before the window is shown, whereas the enemy window sends the same through
  // OnInitCompleted.
  OnOpenEventWindow(data);
  ShowWindow<GalgeEventConfirmWindow>(param).Then(TellingOfWindow({}));
}
void GalgeMainView::ShowEnemyInfoWindow(const GalgeEventData& data) {
  const GalgeEnemyInfoWindow::WindowParam param{
      .OnInitCompleted = TellingOfWindow(data),
      .OnBattle = Telling(OnReadyBattleEvent, data.PosId),
      .IsAvailable = data.IsAvailable,
      .GalgeId = data.GalgeEventId,
      .Progress = data.Progress,
      .PosId = data.PosId,
      .IsRewardBattle = data.GalgeEventType == EventType::REWARD_BATTLE,
      .BgPath = data.WindowBgPath,
      .WindowHeaderText = data.Name,
      .EnemyDescriptionText = data.Description};
  ShowWindow<GalgeEnemyInfoWindow>(param).Then(TellingOfWindow({}));
}
void GalgeMainView::ShowCatalystSelectWindow(const GalgeEventData& data) {
  CatalystSelectWindow::WindowParam param;
  // The loop writes into the array through a reference and counts the keys from 1. The third entry
  // reads LotteryCatalystId3, and a missing key gives 0.
  for (int number = 1; int& catalystId : param.LotteryCatalystArray)
    catalystId = data.OptionDatas.Get(Format("LotteryCatalystId{0}", number++)).Or(0);
  // Copies the position, since data is only a reference. The catalyst goes first in the event and
  // the position second.
  param.OnSelectCatalyst = Action<int>(
      this, [this, posId = data.PosId](int catalystId) { OnSelectCatalystEvent(catalystId, posId); });
  ShowWindow<CatalystSelectWindow>(std::move(param));
}
void GalgeMainView::PlayScene(const GalgeEventData& data) {
  // Only the scene of GET_UNIT silences the map's music first; the one of STAMINA_HEAL starts
  // without this.
  if (data.GalgeEventType == EventType::GET_UNIT) SoundManager::Inst()->StopBGM();
  Common::Inst()->AdvManager->PlayAdvOverlay(data.OptionDatas.Get("ADVScript").ToText(), true,
                                             Telling(OnPlayADVEvent, data.PosId));
}
