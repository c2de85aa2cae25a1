// The level of one idol while the player raises it: steps are paid here at once, and the server is told the
// result.
#pragma once
#include "Engine/Engine.h"

struct MstUnitExp;
struct UserUnit;

class UnitLevelUpManager {
 public:
  using Ref = std::shared_ptr<UnitLevelUpManager>;
  struct NeedItem {
    int64_t gold = 0, exp = 0, essence = 0;
  };
  UnitLevelUpManager(int64_t userUnitRefId, int userUnitRefType) { Init(userUnitRefId, userUnitRefType); }
  void Init(int64_t userUnitRefId, int userUnitRefType);
  void Init() { Init(_userUnitRefId, _userUnitRefType); }  // whatever happened elsewhere counts

  void Dispose();  // tells nobody any more; a request under way still ends

  int TempLevel() const { return _tempLevel; }
  int64_t TempGoldAmount() const { return _temp.gold; }
  int64_t TempExpAmount() const { return _temp.exp; }
  int64_t TempEssenceAmount() const { return _temp.essence; }
  Engine::Event<int> OnLevelUp;
  Engine::Event<> OnInit;  // after a reply, or after a request that was given up

  bool LevelUp();
  bool CanLevelUp() const { return CanLevelUp(_tempLevel, _temp); }
  bool CanLevelUp(int currentLevel, const NeedItem& owned) const;
  bool IsReachMaxLevelInNowRank() const { return _tempLevel >= MaxLevel(); }
  bool IsReachLevelDifferenceLimitFromRefLevel() const;
  int GetRefLevel() const;
  bool IsMaterialMissing(std::vector<int>* missingMaterialIds = nullptr) const;
  const MstUnitExp* GetNeedItemToLevelUp() const;
  int GetReachableLevelByUsingCurrentItems() const;
  static NeedItem GetNeedItemToBulkLevelUp(int fromLevel, int toLevel);
  bool IsEnoughItemToBulkLevelUp(int toLevel) const;
  bool CanReflect() const;

  // They outlive the screen: what the player has seen is what the server gets to know.
  static Engine::Task<> ReflectLevelUpToServer(Ref manager);
  static Engine::Task<> SendLevelUpUnitRequest(int64_t userUnitId, int64_t toLevel);

 private:
  int MaxLevel() const;
  int64_t _userUnitRefId = 0;
  int _userUnitRefType = 0, _currentUnitLevel = 0, _tempLevel = 0;
  std::shared_ptr<UserUnit> _currentUserUnit;
  NeedItem _current, _temp;  // what the player has
};
