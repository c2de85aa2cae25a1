#include "Screens/LevelSync/LevelSyncAPI.h"

#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstLevelSync.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;

static constexpr auto CONTROLLER = "LevelSync";
static Task<> ReadBlock(std::string operation) {
  LevelSyncAPI::UpdateLevelSyncResult(co_await Server::Ask(CONTROLLER, operation));
}

void LevelSyncAPI::SetDisplayBadge(bool isBadge) {
  _isDisplayBadge = isBadge && ContentLock::IsOpen(CONTENT_ID);
}

Task<> LevelSyncAPI::Index(int tutorialContentID) {
  UpdateLevelSyncResult(
      co_await Server::Change(CONTROLLER, tutorialContentID == CONTENT_ID ? "tutorialLevelSync" : "index"));
}
Task<> LevelSyncAPI::GetLevelSyncStatus() { return Server::Change(CONTROLLER, "getLevelSyncStatus"); }
Task<> LevelSyncAPI::GetBaseUserUnitIdList() { return ReadBlock("getBaseUserUnitIdList"); }
Task<> LevelSyncAPI::GetSlotUnlockMaterial() { return ReadBlock("getSlotUnlockMaterial"); }
Task<> LevelSyncAPI::AcquireSlot(bool lifeShortage) {
  return Server::Change(CONTROLLER, "acquireSlot", {{"life_shortage", lifeShortage}});
}
Task<> LevelSyncAPI::SetUnitToSlot(int slotId, int64_t userUnitId, int tutorialContentID) {
  return Server::Change(CONTROLLER,
                        tutorialContentID == CONTENT_ID ? "setUnitToSlotTutorial" : "setUnitToSlot",
                        {{"slot_id", slotId}, {"user_unit_id", userUnitId}});
}
Task<> LevelSyncAPI::UnsetUnitFromSlot(int slotId, bool isTakeOffEquipment) {
  return Server::Change(CONTROLLER, "unsetUnitFromSlot",
                        {{"slot_id", slotId}, {"is_takeoff", isTakeOffEquipment}});
}
Task<> LevelSyncAPI::FinishCooltimeUsingGem(int slotId) {
  return Server::Change(CONTROLLER, "finishCooltimeUsingGem", {{"slot_id", slotId}});
}
Task<> LevelSyncAPI::UpdateLevelLimit() { return Server::Change(CONTROLLER, "updateLevelLimit"); }
Task<> LevelSyncAPI::SortEmptySlot() { return Server::Change(CONTROLLER, "sortEmptySlot"); }
Task<> LevelSyncAPI::SortSlot(AppConstData::LevelSync::SortType sortType) {
  return Server::Change(CONTROLLER, "sortSlot", {{"sort_type", int(sortType)}});
}
Task<> LevelSyncAPI::Reinforce(int level, int step) {
  UpdateLevelSyncResult(co_await Server::Change(CONTROLLER, "reinforce", {{"level", level}, {"step", step}}));
}
Task<> LevelSyncAPI::TutorialEnd() { return Server::Change(CONTROLLER, "tutorialLevelSyncEnd"); }

void LevelSyncAPI::UpdateLevelSyncResult(const APIResult& apiResult) {
  auto& user = UserData::Inst();
  auto& master = MasterData::Inst();
  ReadReply(apiResult["Result"]["LevelSync"],
            {{"MaxSlotCountDefault", *_maxSlotCountDefault},
             {"baseUserUnitIdList",
              [&](const APIResult& ids) {
                user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST = AdjustBaseUserUnitIdArray(ids.Rows<int64_t>());
              }},
             {"referenceLevel", user.LEVEL_SYNC_REFERENCE_LEVEL},
             {"ReinforceMaterialData", MasterData::Into(master.MASTER_LEVEL_SYNC_REINFORCE)},
             {"SlotUnlockMaterialData", master.MASTER_LEVEL_SYNC_SLOT_UNLOCK},
             {"userUnitLevelSync", user.USER_UNIT_LEVEL_SYNC_LIST}});
}
LevelSyncAPI::BaseIds LevelSyncAPI::AdjustBaseUserUnitIdArray(const std::vector<int64_t>& beforeArray) {
  BaseIds ids{};
  const size_t count = std::min(beforeArray.size(), ids.size());
  std::copy_n(beforeArray.begin(), count, ids.end() - count);
  return ids;
}
