// What the player has chosen to feed to an accessory or to dismantle, and what that is worth and costs. It is
// built from the player's data by `Init` and does not follow later changes.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterial.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Scripts/Common/GiftData.h"

struct UserUnitEquipment;

class EquipmentReinforceMaterialManager {
 public:
  using Material = EquipmentReinforceMaterial;

  void Init(int64_t baseUserEquipmentId, bool addExpItem);
  const std::vector<Material>& MaterialList() const { return _materials; }
  const Material* Find(int groupId) const;
  Engine::Event<> OnValueChanged;

  int64_t AddExpSum() const;
  int64_t NeedGoldSumAmount() const;
  int64_t GetAcquirableExperienceByUsingAllMaterials(bool canAutoSelectLegendaryEquipment) const;
  int ReachedLevel() const;  // of the base accessory, with what is chosen
  bool UsesLegendary() const;
  UserEquipmentManager::Ids UsedEquipmentIds() const;
  UserEquipmentManager::ExpMaterialList UsedItems() const;

  // Each tells whether it has changed anything. The last piece may lead beyond the highest level.
  bool AddMaterialToUseList(int groupId) { return Step(groupId, 1); }
  bool AddMaterialToUseListWithLimit(int groupId) { return ExpToMax() > 0 && Step(groupId, 1); }
  bool RemoveMaterialFromUseList(int groupId) { return Step(groupId, -1); }

  void BulkSelect(int64_t needExp, bool canAutoSelectLegendaryEquipment);  // until that much is chosen
  void BulkSelectToNextLevel();                                            // if there is gold for it
  void BulkSelectEquipmentByRank(int minRank, int maxRank);
  void BulkSelectEquipmentByRankWithLimit(int minRank, int maxRank);
  void BulkUnselectEquipmentByRank(int minRank, int maxRank);
  void ResetUseAmount();

  static int GetEquipmentLevelByExp(int rank, int64_t exp);
  static std::vector<GiftData> GetMaterialFromExp(int64_t exp);  // the items that dismantling gives

 private:
  void AddEquipment(const UserUnitEquipment& accessory);
  bool Step(int groupId, int by);
  int64_t ExpToMax() const;
  std::vector<Material*> Band(int minRank, int maxRank);
  static void Cover(const std::vector<Material*>& materials, int64_t exp);

  std::vector<Material> _materials;
  int _baseRank = 0;
  int64_t _baseExp = 0;
};
