#include "Screens/BattleResult/MainQuest/MainQuestWinContent.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Reward/ReceiveRewardManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(MainQuestWinContent)
FIELDS_IN(MainQuestWinContent, MainQuestContentBase, _rootReward, _textEmptyOnReplay)

static const MstAreaStage* StageOf(int area, int stage) {
  return MasterData::Inst().MASTER_AREA_STAGE_LIST.Find(&MstAreaStage::area_id, area, &MstAreaStage::stage_id,
                                                        stage);
}
static std::optional<GiftData> PartyExp() {
  auto battle = BattleManager::Inst();
  if (!battle) return {};
  auto* stage = StageOf(battle->StartParams->Request->StageAreaId, battle->StartParams->Request->StageId);
  if (!stage) return {};
  return GiftData(GiftData::GiftType::ITEM, AppConstData::Item::ItemId::PARTY_EXP, stage->party_exp);
}

void MainQuestWinContent::Setup(int sceneID, Value apiResult) {
  MainQuestContentBase::Setup(sceneID, apiResult);
  if (BattleSeries::IsReplay())
    SetupReplay();
  else
    SetupRewards(apiResult["GiftList"]);
  SetupNextBattle(apiResult);
  if (!_newUnits.empty()) PresentNewUnits().Forget();
}

void MainQuestWinContent::SetupReplay() {
  _textEmptyOnReplay->object()->SetActive(true);
  const int64_t owner = BattleManager::Inst()->StartParams->Request->UserReplayUserId;
  if (owner != UserData::Inst().USER_STATUS->user_id) BtnNext->object()->SetActive(false);
}

void MainQuestWinContent::SetupRewards(const APIResult& giftList) {
  std::vector<GiftData> gifts;
  if (auto exp = PartyExp()) gifts.push_back(*exp);
  for (auto* key : {"addGift", "sendGift"})
    for (auto& record : giftList[key].Rows()) gifts.emplace_back(record);
  for (auto& gift : gifts) {
    auto icon = GiftIcon::Create(_rootReward);
    icon->Init(gift, IconSize::RESULT);
    if (gift.Type != GiftData::GiftType::UNIT || std::ranges::count(_newUnits, gift.ID, &GiftData::ID))
      continue;
    _newUnits.push_back(gift);
    _newUnitIcons.emplace_back(gift.ID, icon);
  }
}

// Offered while the quest goes on by itself: no new episode, no content that has just been released.
void MainQuestWinContent::SetupNextBattle(const APIResult& apiResult) {
  auto& user = UserData::Inst();
  auto* next = StageOf(user.USER_AREA_STAGE->area_id, user.USER_AREA_STAGE->stage_id);
  const bool isReleasing = std::ranges::any_of(user.USER_CONTENT_RELEASE_LIST, [](auto& release) {
    return release->progress < release->progress_end;
  });
  if (!next || isReleasing || apiResult["clear_episode_id"].Or(0) > 0) {
    BtnNext->object()->SetActive(false);
    ChkBoxSkipPartyEdit->object()->SetActive(false);
    return;
  }
  auto battle = BattleManager::Inst();
  const int battleCount =
      battle && battle->FinishParams ? battle->FinishParams->Response.UserBattle.BattleCount : 1;
  if (apiResult["prev_episode_id"].Or(0) >= 1 || next->GetEnemyGroupCount() != battleCount) {
    ChkBoxSkipPartyEdit->SetCheckOn(false);
    ChkBoxSkipPartyEdit->object()->SetActive(false);
  }
}

Task<> MainQuestWinContent::PresentNewUnits() {
  {
    TouchGuardScope guard;  // the presentations themselves wait for taps
    co_await Seconds(WAIT_SECONDS_TO_START_NEW_UNIT_SEQUENCE, token());
  }
  co_await ReceiveRewardManager::PlayNewUnitSequences(_newUnits).With(token());
  for (auto& [unitId, icon] : _newUnitIcons)
    icon->SetOnClickEvent([unitId] {
      for (auto& unit : UserData::Inst().USER_UNIT_LIST)
        if (unit->unit_id == unitId) return UnitDetailWindow::Create(unit);
    });
}
