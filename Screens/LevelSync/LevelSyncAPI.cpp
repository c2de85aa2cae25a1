#include "Screens/LevelSync/LevelSyncAPI.h"

#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstLevelSync.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;

static Task<APIResult> Send(std::string operation, Value::Map parameters = {}) {
  return Server::Change("LevelSync", std::move(operation), std::move(parameters));
}
static Task<> ReadBlock(std::string operation) {
  LevelSyncAPI::UpdateLevelSyncResult(co_await Server::Change("LevelSync", operation));
}

void LevelSyncAPI::SetDisplayBadge(bool isBadge) {
  _isDisplayBadge = isBadge && UserContentRelease::IsContentRelease(CONTENT_ID);
}

Task<> LevelSyncAPI::Index(int tutorialContentID) {
  UpdateLevelSyncResult(co_await Send(tutorialContentID == CONTENT_ID ? "tutorialLevelSync" : "index"));
}
Task<> LevelSyncAPI::GetLevelSyncStatus() { return Send("getLevelSyncStatus"); }
Task<> LevelSyncAPI::GetBaseUserUnitIdList() { return ReadBlock("getBaseUserUnitIdList"); }
Task<> LevelSyncAPI::GetSlotUnlockMaterial() { return ReadBlock("getSlotUnlockMaterial"); }
Task<> LevelSyncAPI::AcquireSlot(bool lifeShortage) {
  return Send("acquireSlot", {{"life_shortage", lifeShortage}});
}
Task<> LevelSyncAPI::SetUnitToSlot(int slotId, int64_t userUnitId, int tutorialContentID) {
  return Send(tutorialContentID == CONTENT_ID ? "setUnitToSlotTutorial" : "setUnitToSlot",
              {{"slot_id", slotId}, {"user_unit_id", userUnitId}});
}
Task<> LevelSyncAPI::UnsetUnitFromSlot(int slotId, bool isTakeOffEquipment) {
  return Send("unsetUnitFromSlot", {{"slot_id", slotId}, {"is_takeoff", isTakeOffEquipment}});
}
Task<> LevelSyncAPI::FinishCooltimeUsingGem(int slotId) {
  return Send("finishCooltimeUsingGem", {{"slot_id", slotId}});
}
Task<> LevelSyncAPI::UpdateLevelLimit() { return Send("updateLevelLimit"); }
Task<> LevelSyncAPI::SortEmptySlot() { return Send("sortEmptySlot"); }
Task<> LevelSyncAPI::SortSlot(AppConstData::LevelSync::SortType sortType) {
  return Send("sortSlot", {{"sort_type", int(sortType)}});
}
Task<> LevelSyncAPI::Reinforce(int level, int step) {
  UpdateLevelSyncResult(co_await Send("reinforce", {{"level", level}, {"step", step}}));
}
Task<> LevelSyncAPI::TutorialEnd() { return Send("tutorialLevelSyncEnd"); }

void LevelSyncAPI::UpdateLevelSyncResult(const APIResult& apiResult) {
  auto& user = UserData::Inst();
  auto& master = MasterData::Inst();
  const APIResult block = apiResult.GetNestResult("Result").GetNestResult("LevelSync");
  for (auto& [key, value] : block) {
    if (key == "MaxSlotCountDefault")
      _maxSlotCountDefault = value.Or(0);
    else if (key == "baseUserUnitIdList")
      user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST = AdjustBaseUserUnitIdArray(block.GetArrayValue<int64_t>(key));
    else if (key == "referenceLevel")
      user.LEVEL_SYNC_REFERENCE_LEVEL = value.Or(0);
    else if (key == "ReinforceMaterialData")
      master.Replace(master.MASTER_LEVEL_SYNC_REINFORCE, Table<MstLevelSyncReinforceMaterial>(value));
    else if (key == "SlotUnlockMaterialData")
      master.MASTER_LEVEL_SYNC_SLOT_UNLOCK = UserData::GetObj<MstLevelSyncSlotUnlockMaterial>(value);
    else if (key == "userUnitLevelSync")
      user.USER_UNIT_LEVEL_SYNC_LIST = RecordList<UserUnitLevelSync>(value);
  }
}
LevelSyncAPI::BaseIds LevelSyncAPI::AdjustBaseUserUnitIdArray(const std::vector<int64_t>& beforeArray) {
  BaseIds ids{};
  const size_t count = std::min(beforeArray.size(), ids.size());
  std::copy_n(beforeArray.begin(), count, ids.end() - count);
  return ids;
}
