#include "Engine/Ui/Make.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/BattleResult/MainQuest/MainQuestContent.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

static const MstAreaStage* StageOf(int area, int stage) {
  return MasterData::Inst().MASTER_AREA_STAGE_LIST.Find(&MstAreaStage::area_id, area, &MstAreaStage::stage_id, stage);
}

void MainQuestWinContent::Build() {
  MainQuestContentBase::Build();
  _rootReward = _row;
}
void MainQuestWinContent::Setup(int sceneID, Value apiResult) {
  MainQuestContentBase::Setup(sceneID, apiResult);
  auto battle = BattleManager::Inst();
  if (battle && battle->IsReplay()) {
    if (battle->StartParams->Request->UserReplayUserId != UserData::Inst().USER_STATUS->user_id)
      BtnNext->object()->SetActive(false);
    Make::Text("TextEmptyOnReplay", _rootReward, "リプレイでは報酬を獲得できません", {.size = 28, .color = Palette::INK});
  } else
    SetupRewards(apiResult);
  SetupNextBattle(apiResult);
}

void MainQuestWinContent::SetupRewards(const Value& apiResult) {
  auto gifts = GiftData::SetGiftDataAddAndSendList(apiResult["GiftList"], "addGift", "sendGift");
  if (auto battle = BattleManager::Inst()) {
    auto& request = *battle->StartParams->Request;
    if (auto* stage = StageOf(request.StageAreaId, request.StageId))
      gifts.added.insert(gifts.added.begin(), GiftData(GiftData::GiftType::ITEM, 2040001, stage->party_exp));
  }
  for (auto* list : {&gifts.added, &gifts.sent})
    for (auto& gift : *list) GiftIcon::Create(_rootReward)->Init(gift, 0.8182f);
}

// Offered while the story goes on by itself: no new episode, no content that has just been released.
void MainQuestWinContent::SetupNextBattle(const Value& apiResult) {
  auto& user = UserData::Inst();
  auto* next = StageOf(user.USER_AREA_STAGE->area_id, user.USER_AREA_STAGE->stage_id);
  bool isOffered = next && apiResult["clear_episode_id"].Or(0) <= 0;
  for (auto& release : user.USER_CONTENT_RELEASE_LIST)
    if (release->progress < release->progress_end) isOffered = false;
  if (!isOffered) {
    BtnNext->object()->SetActive(false);
    ChkBoxSkipPartyEdit->object()->SetActive(false);
    return;
  }
  auto battle = BattleManager::Inst();
  const int battleCount = battle && battle->FinishParams ? battle->FinishParams->Response.UserBattle.BattleCount : 1;
  if (apiResult["prev_episode_id"].Or(0) >= 1 || next->GetEnemyGroupCount() != battleCount) {
    ChkBoxSkipPartyEdit->SetSilently(false);
    ChkBoxSkipPartyEdit->object()->SetActive(false);
  }
}
