// The requests of the level sync, and the reader of its block in replies. The server owns every rule.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Const/UserConst.h"

class APIResult;

class LevelSyncAPI {
 public:
  using BaseIds = std::array<int64_t, LevelSyncConst::BASE_UNIT_COUNT>;
  static constexpr int CONTENT_ID = AppConstData::ContentRelease::ContentID::CONTENT_ID_LEVEL_SYNC;

  static int MaxSlotCountDefault() { return _maxSlotCountDefault; }
  static int MaxSlotCountReinforceUnlock() { return _maxSlotCountDefault + LevelSyncConst::BASE_UNIT_COUNT; }
  static bool IsDisplayBadge() { return _isDisplayBadge; }
  static void SetDisplayBadge(bool isBadge);

  static Engine::Task<> Index(int tutorialContentID);
  static Engine::Task<> GetLevelSyncStatus();
  static Engine::Task<> GetBaseUserUnitIdList();
  static Engine::Task<> GetSlotUnlockMaterial();
  static Engine::Task<> AcquireSlot(bool lifeShortage);  // short of drops: gems pay
  static Engine::Task<> SetUnitToSlot(int slotId, int64_t userUnitId, int tutorialContentID);
  static Engine::Task<> UnsetUnitFromSlot(int slotId, bool isTakeOffEquipment);
  static Engine::Task<> FinishCooltimeUsingGem(int slotId);
  static Engine::Task<> UpdateLevelLimit();
  static Engine::Task<> SortEmptySlot();
  static Engine::Task<> SortSlot(AppConstData::LevelSync::SortType sortType);
  static Engine::Task<> Reinforce(int level, int step);
  static Engine::Task<> TutorialEnd();

  static void UpdateLevelSyncResult(const APIResult& apiResult);
  static BaseIds AdjustBaseUserUnitIdArray(const std::vector<int64_t>& beforeArray);  // empty places in front

 private:
  static inline Engine::PerPlayer<int> _maxSlotCountDefault;
  static inline Engine::PerPlayer<bool> _isDisplayBadge;
};
