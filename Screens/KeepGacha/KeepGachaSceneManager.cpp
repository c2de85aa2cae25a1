#include "Screens/KeepGacha/KeepGachaSceneManager.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/KeepGacha/KeepGachaKeepUnitIcon.h"
#include "Screens/KeepGacha/KeepGachaLineupWindow.h"
#include "Screens/KeepGacha/KeepGachaResultIcon.h"
#include "Screens/KeepGacha/KeepGachaResultManager.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

FIELDS_IN(KeepGachaSceneManager, BaseLoadWaitScreen, _buttonInfo, _buttonCancel, _buttonReturn, _buttonGacha,
          _buttonConfirm, _buttonLineup, _toggleMovieSkip, _textOpenTime, _textDrawCount, _textResetTime,
          _objTextGroupGachaCount, _keepGachaKeepUnitIconArray, _keepGachaResultIconArray, _selectUnitIcon,
          _keepGachaResultManager, _timeIconFade, _fadeSense)
REGISTER ScreenTemplate<KeepGachaSceneManager>(ScreenName::KeepGacha);

namespace {
constexpr int UNIT_COUNT = UserKeepGachaResult::UNIT_COUNT, KEEP_MAX = KeepGachaState::KEEP_MAX;

// The screen has a scene of its own.
class KeepGachaSceneHost : public ScreenHostBase {
  void OnCreate() override {
    constexpr const char* FIRST_SCREEN = "KeepGacha:First";
    Common::Inst()->SceneChanger->SetParam(FIRST_SCREEN, ScreenName::KeepGacha);
    Construct(FIRST_SCREEN, {});
  }
};
REGISTER Scenes::Entry("KeepGacha", [] { SceneObject::Create("KeepGachaScene")->Add<KeepGachaSceneHost>(); });

std::string SkipKey() {
  return Format("KEY_KEEP_GACHA_RESULT_ANIM_SKIP_{0}", UserData::Inst().USER_STATUS->user_id);
}
Task<> GoBack() { return ScreenFlows::GoBack(ScreenName::Home); }
}  // namespace

Task<> KeepGachaSceneManager::Init(SceneParametersPtr) {
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  _state.Read(co_await Server::Ask("KeepGacha", "index", {}, token()));
  BindControls();
  _textOpenTime->text =
      Format("開催期間 {0:yyyy/MM/dd} ～ {1:yyyy/MM/dd}", _state.Gacha.open, _state.Gacha.close);
  ShowState();
  SoundManager::Inst()->PlayHomeBGM();
}
void KeepGachaSceneManager::BindControls() {
  _toggleMovieSkip->SetSilently(Prefs::Load<bool>(SkipKey()));
  _toggleMovieSkip->changed.Add(this, [](bool isOn) {
    SoundManager::Inst()->PlayButtonSE();
    Prefs::Save(SkipKey(), isOn);
  });
  _buttonInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("KeepGacha"); });
  _buttonLineup->OnlyOnClick(this, [this] { KeepGachaLineupWindow::Create(_state.Status.keep_gacha_id); });
  _buttonReturn->OnlyOnClick(this, GoBack);
  _buttonGacha->OnlyOnClick(this, &KeepGachaSceneManager::OnClickDrawGacha);
  _buttonConfirm->OnlyOnClick(this, &KeepGachaSceneManager::OnClickConfirm);
  _buttonCancel->OnlyOnClick(this, &KeepGachaSceneManager::ShowState);
  for (int index = 1; index <= UNIT_COUNT; ++index)
    ResultIcon(index).SetOnClickEvent([this, index] { OnClickResultIcon(index); });
  for (int slot = 1; slot <= KEEP_MAX; ++slot)
    KeepIcon(slot).SetOnClickEvent([this, slot] { OnClickKeepUnitIcon(slot); });
}

// ---------------------------------------------------------------- what is shown
void KeepGachaSceneManager::ShowState() {
  UpdateStatusUIView();
  UpdateResultIconView();
  UpdateKeepIconView(true);
}
void KeepGachaSceneManager::UpdateStatusUIView() {
  const int left = _state.DrawsLeft();
  const DateTime reset = _state.GetResetTime(ServerTimeKeeper::Inst().Now());
  _textDrawCount->text = Format("あと{0}回", left);
  _objTextGroupGachaCount->SetActive(left > 0);
  _textResetTime->text = left == 0 && reset < _state.Gacha.close ? Format("{0:HH:mm}\nに回復", reset) : "";
  _buttonGacha->interactable = left > 0;
  _buttonGacha->object()->SetActive(!_state.Result.ExistsResult());
  _buttonConfirm->object()->SetActive(_state.Result.ExistsResult());
  Common::Inst()->GlobalMenu()->KeepGachaView->SetKeepGachaView(_state.Status.keep_gacha_id, left);
}
void KeepGachaSceneManager::UpdateResultIconView() {
  for (int index = 1; index <= UNIT_COUNT; ++index)
    ResultIcon(index).Init(_state.Result.GetUnitID(index), _state.IsMerged(index));
}
void KeepGachaSceneManager::UpdateKeepIconView(bool showExpUpText) {
  for (int slot = 1; slot <= KEEP_MAX; ++slot) {
    KeepIcon(slot).Init(_state.Kept(slot).unit_id, _state.Kept(slot).exp);
    if (showExpUpText) KeepIcon(slot).SetExpUpText(_state.GetAddExp(slot));
  }
  Select(0);
  _buttonCancel->interactable = false;
}

// ---------------------------------------------------------------- choosing whom to keep
void KeepGachaSceneManager::Select(int resultIndex) {
  _selectResultIconIndex = resultIndex;
  _selectUnitIcon->Init(_state.Result.GetUnitID(resultIndex), _state.Result.GetExp(resultIndex));
  for (int index = 1; index <= UNIT_COUNT; ++index)
    ResultIcon(index).SetActiveSelectFrame(index == resultIndex);
  for (auto& icon : _keepGachaKeepUnitIconArray) icon->SetActiveArrow(resultIndex != 0);
}
bool KeepGachaSceneManager::IsDeplicateKeepUnit(int unitID) const {
  return std::ranges::any_of(_keepGachaKeepUnitIconArray,
                             [unitID](auto& icon) { return icon->UnitID() == unitID; });
}
void KeepGachaSceneManager::OnClickResultIcon(int index) {
  if (_isLoad || IsDeplicateKeepUnit(_state.Result.GetUnitID(index))) return;
  Select(index);
  SoundManager::Inst()->PlayButtonSE();
}
void KeepGachaSceneManager::OnClickKeepUnitIcon(int slot) {
  const int index = _selectResultIconIndex;
  if (index == 0) return;
  auto& icon = KeepIcon(slot);
  if (icon.ResultIndex) ResultIcon(icon.ResultIndex).SetSlotIndex(0);
  icon.Init(_state.Result.GetUnitID(index), _state.Result.GetExp(index));
  icon.SetExpUpText(0);
  icon.ResultIndex = index;
  ResultIcon(index).SetSlotIndex(slot);
  Select(0);
  SoundManager::Inst()->PlayButtonSE();
  _buttonCancel->interactable = true;
}

// ---------------------------------------------------------------- requests
Task<APIResult> KeepGachaSceneManager::Request(std::string operation, Value::Map parameters) {
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go");
  parameters["keep_gacha_id"] = _state.Status.keep_gacha_id;
  auto reply =
      co_await Server::Change("KeepGacha", std::move(operation), std::move(parameters)).With(token());
  _state.Read(reply);
  co_return reply;
}
Task<> KeepGachaSceneManager::OnClickConfirm() {
  if (std::exchange(_isLoad, true)) co_return;
  Finally done([this] { _isLoad = false; });
  Select(0);
  Value::Map placements;
  for (int slot = 1; slot <= KEEP_MAX; ++slot)
    if (const int index = KeepIcon(slot).ResultIndex) placements[Format("result_index_{0}", slot)] = index;
  co_await Request("confirm", std::move(placements));
  ShowState();
}
Task<> KeepGachaSceneManager::OnClickDrawGacha() {
  if (std::exchange(_isLoad, true)) co_return;
  Finally done([this] { _isLoad = false; });
  const auto statusBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  const auto reply = co_await Request("drawGacha");
  if (!_toggleMovieSkip->isOn()) co_await _keepGachaResultManager->PlayResultAnimation();
  const TouchGuardScope guard;  // who leaves now would miss what is received
  UpdateStatusUIView();
  co_await RevealResults();
  const auto receivedSlots = reply["ReceiveSlotIDList"].Rows<int>();
  co_await PlayExpAnimations(receivedSlots);
  UpdateKeepIconView(false);
  for (int slot = 1; slot <= KEEP_MAX; ++slot)
    if (std::ranges::count(receivedSlots, slot)) KeepIcon(slot).SetExpUpText(0);
  if (!reply.ContainsKey("ReceiveData")) co_return;
  auto gifts = GrantedBy(reply["ReceiveData"], statusBefore);
  ShowRewards(gifts);
}
Task<> KeepGachaSceneManager::RevealResults() {
  UpdateResultIconView();
  for (auto& icon : _keepGachaResultIconArray) icon->FadeIcon(0, 0, 1);
  for (auto& icon : _keepGachaResultIconArray) {
    icon->FadeIcon(_timeIconFade, 0, 1);
    co_await Seconds(_fadeSense, token());
  }
}
Task<> KeepGachaSceneManager::PlayExpAnimations(std::vector<int> receivedSlots) {
  float duration = 0;
  for (int slot = 1; slot <= KEEP_MAX; ++slot) {
    const bool isReceived = std::ranges::count(receivedSlots, slot);
    if (!isReceived && _state.Kept(slot).unit_id == 0) continue;
    KeepIcon(slot).PlayExpAnimation(isReceived ? KeepGachaState::MAX_UNIT_EXP : _state.Kept(slot).exp);
    duration = KeepIcon(slot).DurationExpAnim();
  }
  co_await Seconds(duration, token());
}
