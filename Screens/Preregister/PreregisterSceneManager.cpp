#include "Screens/Preregister/PreregisterSceneManager.h"

#include "Engine/Device/Device.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Preregister/PreregisterBaseInfoContainer.h"
#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterDrawControls.h"
#include "Screens/Preregister/PreregisterGachaEffect.h"
#include "Screens/Preregister/PreregisterKeepUnitIcon.h"
#include "Screens/Preregister/PreregisterLoadingView.h"
#include "Screens/Preregister/PreregisterResultContainer.h"
#include "Screens/Preregister/PreregisterTopUnit.h"
#include "Screens/Preregister/PreregisterUnitDetail.h"
#include "Screens/Preregister/Window/PreregisterProbabilityWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace PreregisterConst;

COMPONENT(PreregisterSceneManager)
FIELDS_IN(PreregisterSceneManager, Component, _firstLoadingView, _imageBg, _topContainer, _txtGachaClose,
          _iconSoundOn, _iconSoundOff, _baseInfoContainer, _topUnitContainer, _resultContainer, _drawControls,
          _keepGachaKeepUnitIconArray, _lessonRoomView, _panelTitleView, _receiveAnimationCanvas,
          _resourceViews, _buttonLineup, _buttonSound, _buttonHelp)

Task<> PreregisterSceneManager::Request(std::string operation, NetManager::Parameters parameters) {
  _data.UpdateData(
      co_await Server::Change(CONTROLLER, std::move(operation), std::move(parameters)).With(_run.token()));
  UpdateResourceView();
}
template <class T>
Task<Ptr<T>> PreregisterSceneManager::CreateBeside() {
  auto blueprint = co_await Common::Inst()->AssetCatalog->LoadAssetAsync<Ptr<SceneObject>>(
      Format(TEMPLATE_ADDRESS, std::string(TypeName<T>())), _run.token());
  auto copy = blueprint->Clone(object()->parent());
  copy->SetActive(true);
  co_return copy->template Get<T>();
}

// ---------------------------------------------------------------- the top screen
void PreregisterSceneManager::BindControls() {
  for (size_t i = 0; int itemId : HEADER_ITEM_IDS)
    CurrencyViewExtensions::SetItemIcon(_resourceViews[i++], itemId)->SetViewEvent([this, itemId] {
      ItemDescriptionWindow::Create(itemId, UserItemManager::GetAmount(itemId, true), 0, false,
                                    SuspendUnitTouch());
    });
  _buttonSound->OnlyOnClick(this, [this] { SetSoundMute(!Prefs::Load<bool>(KEY_PREREGISTER_SOUND_MUTE)); });
  _buttonHelp->OnlyOnClick(this, &PreregisterSceneManager::OpenHelpWindow);
  _buttonLineup->OnlyOnClick(this, &PreregisterSceneManager::OpenLineUpWindow);
  _lessonRoomView->SetButtonEvent([this] { OpenAutoBattleWindow(); });
  _drawControls->Init(this, [this] {
    _drawControls->SaveSkip();
    OnClickDrawGacha().Forget();
  });
  for (int keepID = 1; auto& card : _keepGachaKeepUnitIconArray) {
    card->SetOnClickEvent([this, keepID] { OnClickKeepUnitIcon(keepID).Forget(); });
    card->SetOpenUnitDetailEvent([this](int64_t unitId) { OpenUnitDetail(unitId); });
    ++keepID;
  }
}
void PreregisterSceneManager::UpdateContainer() {
  const bool isTop = _data.IsEnd() || !_data.IsResult();
  _topContainer->SetActive(isTop);
  _resultContainer->object()->SetActive(!isTop);
  if (isTop) return UpdateTopContainer();
  _resultContainer->UpdateUI();
  _topUnitContainer->HidePuppet();
  SetActiveUnitTouchEvent(false);
}
void PreregisterSceneManager::UpdateTopContainer() {
  _panelTitleView->Hide().Forget();
  _baseInfoContainer->UpdateContainer(_data);
  _drawControls->Show(_data.GachaStatus);
  _drawControls->object()->SetActive(!_data.IsEnd());
  _txtGachaClose->SetActive(_data.IsEnd());

  std::vector<int> unitIds;
  if (auto& units = MasterData::Inst().MASTER_UNIT_LIST; !units.empty())
    unitIds.push_back(units[Random::Shared().Range(0, int(units.size()))].unit_id);
  for (int keepID = 1; auto& card : _keepGachaKeepUnitIconArray) {
    using enum PreregisterKeepUnitIcon::IconType;
    auto* unit = _data.Held(keepID);
    card->Init(unit, keepID++ == 1 ? ICON_TYPE_KEEP_SELECT : ICON_TYPE_KEEP_UNSELECT,
               _data.GetMaxUnitLevel());
    if (unit) unitIds.push_back(unit->unit_id);
  }
  _topUnitContainer->RefreshUnitList(std::move(unitIds));
  SetActiveUnitTouchEvent(true);
}
void PreregisterSceneManager::UpdateResourceView() {
  for (size_t i = 0; int itemId : HEADER_ITEM_IDS)
    CurrencyViewExtensions::SetItemAmount(_resourceViews[i++], itemId);
}

void PreregisterSceneManager::SetActiveUnitTouchEvent(bool isOn) {
  if (!isOn || (!_data.IsResult() && !_isOpenLineUpWindow)) _topUnitContainer->SetTouchEventActive(isOn);
}
Action<> PreregisterSceneManager::SuspendUnitTouch() {
  SetActiveUnitTouchEvent(false);
  return {this, [this] { SetActiveUnitTouchEvent(true); }};
}
void PreregisterSceneManager::SetSoundMute(bool isMute) {
  constexpr int VOLUME_BGM = 20, VOLUME_OTHERS = 50;
  _iconSoundOn->SetActive(!isMute);
  _iconSoundOff->SetActive(isMute);
  auto sound = SoundManager::Inst();
  sound->SetVolumeBGM(isMute ? 0 : VOLUME_BGM);
  sound->SetVolumeSE(isMute ? 0 : VOLUME_OTHERS);
  sound->SetVolumeVoice(isMute ? 0 : VOLUME_OTHERS);
  Prefs::Save(KEY_PREREGISTER_SOUND_MUTE, isMute);
}

void PreregisterSceneManager::OpenHelpWindow() {
  ShowWindow<InfoWindow, &InfoWindow::SetPostInfo>(CONTROLLER, "getInfo", {}).Then(SuspendUnitTouch());
}
Task<> PreregisterSceneManager::OpenLineUpWindow() {
  co_await Request("getGachaRatio");
  _isOpenLineUpWindow = true;
  ShowWindow<PreregisterProbabilityWindow>(
      _data.MstGachaLotList,
      {this, [this](int64_t unitId) { return OpenUnitDetailContainer(int(unitId), true); }})
      .Then(this, [this, resume = SuspendUnitTouch()] {
        _isOpenLineUpWindow = false;
        resume();
      });
}
Task<> PreregisterSceneManager::OpenUnitDetailContainer(int unitId, bool isArrow) {
  const auto resume = SuspendUnitTouch();
  auto detail = co_await CreateBeside<PreregisterUnitDetail>();
  detail->Init(_data.MstCharacterList, unitId, isArrow, {this, [this, resume] {
                                                           resume();
                                                           if (_topContainer->active())
                                                             _topUnitContainer->ShowPuppet();
                                                         }});
  if (!detail) co_return;  // it closes at once for an idol without a profile
  co_await AppearWhole(detail->object());
  if (detail) _topUnitContainer->HidePuppet();
}

// ---------------------------------------------------------------- draws
Task<> PreregisterSceneManager::OnClickDrawGacha() {
  if (std::exchange(_isPlayGacha, true)) co_return;
  Finally done([this] { _isPlayGacha = false; });
  SoundManager::Inst()->PlayOKButtonSE();
  const bool isSkip = Prefs::Load<bool>(KEY_KEEP_GACHA_RESULT_ANIM_SKIP);
  auto before = _data.UserPreregisterGachaUnitList;
  _data.UserPreregisterLevelUpRewardList.clear();
  // After a dropped draw the result view may still show an idol who is decided on.
  if (!co_await UnlessDropped(Request("drawGacha", {{"skip_perform", isSkip}}), _run.token()))
    co_return UpdateContainer();

  if (auto* drawn = _data.Drawn(); drawn && !isSkip)
    co_await PresentDraw(*drawn);
  else
    UpdateContainer();
  co_await ReplayLevelUps(std::move(before));
  if (auto& rewards = _data.UserPreregisterLevelUpRewardList; !rewards.empty())
    ShowRewards({.added = rewards}, {.Title = "事前登録レベルアップ報酬"});
}
Task<> PreregisterSceneManager::PresentDraw(PreregisterData::Unit drawn) {
  auto effect = co_await CreateBeside<PreregisterGachaEffect>();
  Finally remove([effect] {
    if (effect) effect->object()->Destroy();
  });
  SetActiveUnitTouchEvent(false);
  const Action<bool> setView(this, [this](bool isShow) {
    for (auto& view : {_topContainer, _resultContainer->object(), _imageBg}) view->SetActive(isShow);
    isShow ? UpdateContainer() : _topUnitContainer->HidePuppet();
  });
  co_await effect->Play(drawn, setView).With(_run.token());
}
Task<> PreregisterSceneManager::ReplayLevelUps(std::vector<PreregisterData::Unit> before) {
  SortBy(before, &PreregisterData::Unit::keep_number);
  for (auto& old : before) {
    auto* now = _data.Held(old.keep_number);
    if (!now || old.keep_number > PreregisterData::KEEP_MAX || old.level >= now->level) continue;
    co_await _resultContainer
        ->PlayLevelUpAnimation(_data.WithExp(*now, now->exp - PreregisterData::UNIT_ADD_EXP))
        .With(_run.token());
  }
}

Task<> PreregisterSceneManager::OnClickKeepUnitIcon(int keepID) {
  if (_data.IsEnd() || keepID == 1 || !_data.Held(keepID)) co_return;
  const auto resume = SuspendUnitTouch();
  const bool isYes =
      co_await AskYesNo({.Title = "獲得アイドル変更",
                         .Message = "リリース後に受け取ることができる\nアイドルを変更します\n\n"
                                    "<color=#ff4b78>※キャンペーン期間中は何度でも変更できます</color>"})
          .With(_run.token());
  resume();
  if (!isYes) co_return;
  co_await Request("setSendKeepUnit", {{"keep_num", keepID}});
  UpdateContainer();
}

// ---------------------------------------------------------------- more draws for a post
Task<> PreregisterSceneManager::OnClickMoveX() {
  if (_data.IsEnd() || _isPlayGacha) co_return;
  SoundManager::Inst()->PlayOKButtonSE();
  const auto resume = SuspendUnitTouch();
  const bool isYes = co_await AskYesNo({.Title = "Xへ遷移",
                                        .Message = "「HALCYON ROSTER」についてXでポストすると\n"
                                                   "ガチャ回数が回復し、残りガチャ回数の上限が増加します",
                                        .YesButtonText = "回復する",
                                        .NoButtonText = "閉じる"})
                         .With(_run.token());
  resume();
  if (!isYes) co_return;
  Device::OpenPage(Settings::Text("PREREGISTER_POST_PAGE"));
  co_await MoveX();
}
Task<> PreregisterSceneManager::MoveX() {
  constexpr float THANKS_DELAY_SECONDS = 1;
  if (_data.IsEnd() || _isPlayGacha) co_return;
  const int maxBefore = _data.GachaStatus.gacha_max_today;
  co_await Request("moveX");
  co_await Seconds(THANKS_DELAY_SECONDS, _run.token());
  UpdateContainer();
  const std::string outcome =
      _data.GachaStatus.gacha_max_today > maxBefore
          ? "ガチャ回数が回復し\n最大回数上限が増加しました\n※ガチャ回数の上限は20回です"
          : "ガチャ回数が回復しました";
  Tell("ガチャ回数 全回復", "Xへのポスト、誠にありがとうございます！\n\n" + outcome).Then(SuspendUnitTouch());
}
