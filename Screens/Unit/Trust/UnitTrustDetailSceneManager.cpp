#include "Screens/Unit/Trust/UnitTrustDetailSceneManager.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/TheaterRoom/EpisodeTrustDetailWindow.h"
#include "Screens/TheaterRoom/TrustGaugeView.h"
#include "Screens/Unit/Trust/UnitTrustDetailConditionIcon.h"
#include "Screens/Unit/Trust/UnitTrustStatusParamView.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using AppConstData::ContentRelease::ContentID::CONTENT_ID_THEATER_ROOM;

FIELDS_IN(UnitTrustDetailSceneManager, BaseLoadWaitScreen, _background, _imageUnit, _textUnitName,
          _textTrustLevel, _textCurrentTrustLevel, _textNextTrustLevel, _trustGaugeView, _btnTrustLevelInfo,
          _btnGoToTheaterRoom, _btnBack, _maskGoToTheaterRoom, _badgeGoToTheaterRoom, _rootTrustStatus,
          _rootNotExistTrust, _rootTrustLevelUpCondition, _currentStatusView, _nextStatusView,
          _conditionIconTemplate, _textTrustPointJoinUnit, _textTrustPointRankUpUnit,
          _textTrustPointHasMemory, _rootTrustPointUnitIcon, _rootTrustPointMemory)
REGISTER ScreenTemplate<UnitTrustDetailSceneManager>(ScreenName::UnitTrustDetail);

Task<> UnitTrustDetailSceneManager::Init(SceneParametersPtr parameters) {
  UnitNavigation::ClearFrame("UnitTrustDetail");
  SetPanelTitleView("信頼度詳細", HeaderColorMode::UNIT);
  co_await OnSetUp(parameters->GetValue<int>("CharacterId"));
  SetButtons();
}
// The stories begin once the screen can be seen.
void UnitTrustDetailSceneManager::OnLoaded() {
  if (_rootTrustStatus->active()) TakeWaitingLevels().Forget();
}

Task<> UnitTrustDetailSceneManager::OnSetUp(int charaId) {
  if (charaId < 1) co_return;
  auto category =
      co_await Server::Ask("UnitTrust", "getCharacterCategoryId", {{"character_id", charaId}}, token());
  _categoryId = category["categoryId"].Or(0);
  if (_categoryId == 0) co_return;
  co_await GetCharacterData();
  auto* first = MasterData::Inst().MASTER_UNIT_LIST.Find(&MstUnit::character_id, _characterId);
  if (!first) co_return;
  ShowCharacter(*first);
  _imageUnit->sprite =
      co_await OrWithout(Common::Inst()->AssetLoader->UnitIllust.LoadIllustAsync(first->unit_id, token()));
}
Task<> UnitTrustDetailSceneManager::GetCharacterData() {
  auto reply =
      co_await Server::Ask("UnitTrust", "getCharacterAllData", {{"category_id", _categoryId}}, token());
  _characterData = reply.Map();
  _characterId = _characterData["CharacterId"].Or(0);
  _trustDisplayData = TrustDisplayData(_characterData);
}
Task<> UnitTrustDetailSceneManager::TakeWaitingLevels() {
  auto hub = Common::Inst();
  for (bool isNext = false; _trustDisplayData.CanLevelUp(); isNext = true) {
    SoundManager::Inst()->StopVoice();
    Completion<> story(this);
    hub->AdvManager->PlayAdvOverlay(
        _trustDisplayData.TrustLevelUpAdvScript, true, [story] { story.Set(); }, isNext);
    co_await Server::Change("UnitTrust", "updateTrustLevel", {{"character_id", _characterId}}).With(token());
    co_await GetCharacterData();
    co_await story;
    ShowTrustStatus();
  }
}

void UnitTrustDetailSceneManager::ShowCharacter(const MstUnit& first) {
  _background->address = UnitVisualView::BackgroundOf(first.camp_id);
  _textUnitName->text = first.name;
  const bool isGuest = first.camp_id == int(AppConstData::Unit::Camp::PASCUE);
  _rootNotExistTrust->SetActive(isGuest);
  _rootTrustStatus->SetActive(!isGuest);
  _rootTrustLevelUpCondition->SetActive(!isGuest);
  if (isGuest) return;
  CreateConditionIcons();
  ShowTrustStatus();
}
void UnitTrustDetailSceneManager::CreateConditionIcons() {
  auto& master = MasterData::Inst();
  for (auto& unit : master.MASTER_UNIT_LIST.All(&MstUnit::character_id, _characterId)) {
    if (!unit.IsReleaseAndNotEnemy()) continue;
    auto icon = CopyView(_conditionIconTemplate, _rootTrustPointUnitIcon);
    icon->SetForUserUnit(unit);
    if (auto owned = UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, unit.unit_id))
      _userUnitIcons[owned->user_unit_id] = icon;
  }
  for (auto& memory : master.MASTER_MEMORY_LIST.All(&MstMemory::character_id, _characterId)) {
    if (!memory.IsOpen()) continue;
    auto icon = CopyView(_conditionIconTemplate, _rootTrustPointMemory);
    icon->SetForMemory(memory.memory_id);
    if (MemoryDataModel().HasMemory(memory.memory_id)) _userMemoryIcons[memory.memory_id] = icon;
  }
}
void UnitTrustDetailSceneManager::ShowTrustStatus() {
  auto& trust = _trustDisplayData;
  const int level = trust.UserCharacter.trust_level;
  _trustGaugeView->SetGauge(&trust.UserCharacter, &trust.MstEpisodeTrustLevelNext);
  _textTrustLevel->text = _textCurrentTrustLevel->text = std::to_string(level);
  _textNextTrustLevel->text = trust.MstEpisodeTrustLevelNext.IsVaild() ? std::to_string(level + 1) : "-";
  const Status bonus = trust.MstEpisodeTrustBuff.ToStatus();
  _currentStatusView->SetStatusParamItems(bonus, bonus);
  _nextStatusView->SetStatusParamItems(bonus, trust.MstEpisodeNextTrustBuff.ToStatus());
  ShowConditions();
}
void UnitTrustDetailSceneManager::ShowConditions() {
  const auto condition = _characterData["TrustLevelUpCondition"];
  auto pointsFor = [&](const char* deed) { return Format("+{0}", condition["basic_point"][deed].Or(0)); };
  _textTrustPointJoinUnit->text = pointsFor("add_unit");
  _textTrustPointRankUpUnit->text = pointsFor("rank_up_unit");
  _textTrustPointHasMemory->text = pointsFor("get_memory");
  auto showPoints = [](const Icons& icons, const APIResult& given) {
    for (auto& [id, icon] : icons)
      if (const auto points = given[std::to_string(id)]; !points.IsNil())
        icon->SetText(points["current_point"].Or(0), points["max_point"].Or(0));
  };
  showPoints(_userUnitIcons, condition["user_unit_point"]);
  showPoints(_userMemoryIcons, condition["user_memory_point"]);
  _badgeGoToTheaterRoom->SetActive(ContentLock::IsOpen(CONTENT_ID_THEATER_ROOM) &&
                                   _characterData["IsExistNotReadTrustEpisode"].Or(false));
}

void UnitTrustDetailSceneManager::SetButtons() {
  _btnBack->OnlyOnClick(
      this, [] { return UnitNavigation::ReturnToUnitScreen(UnitSceneContentVariety::UnitTrust); });
  _maskGoToTheaterRoom->SetActive(!ContentLock::IsOpen(CONTENT_ID_THEATER_ROOM));
  _btnGoToTheaterRoom->interactable = _characterId != 0;
  _btnGoToTheaterRoom->OnlyOnClick(this, [this] { return UnitNavigation::GotoEpisodes(_characterId); });
  _btnTrustLevelInfo->interactable = _rootTrustStatus->active();
  _btnTrustLevelInfo->OnlyOnClick(this, [this] {
    ShowWindow<EpisodeTrustDetailWindow>(_trustDisplayData.MstEpisodeTrustContentList,
                                         _trustDisplayData.UserCharacter);
  });
}
