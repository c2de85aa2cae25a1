// Asks the server to change accessories and costumes, and knows which of those changes are on offer.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

struct MstExclusiveEquipmentReinforceMaterial;
struct MstLegendaryEquipmentRankUpMaterial;
struct UserUnit;
struct UserUnitEquipment;

class UserEquipmentManager {
 public:
  struct ExpMaterial {
    int item_id = 0;
    int64_t amount = 0;
  };
  using ExpMaterialList = std::vector<ExpMaterial>;
  using Ids = std::vector<int64_t>;

  // Each ends once the reply is merged.
  static Engine::Task<> EquipEquipment(int64_t userUnitId, int positionIndex, int64_t userEquipmentId);
  static Engine::Task<> SendTakeOffEquipmentRequest(int64_t userUnitId, int positionIndex);
  static Engine::Task<> SendExchangeEquipmentRequest(int64_t userEquipmentId1, int64_t userEquipmentId2);
  static Engine::Task<> SendBulkEquipRequest(int64_t userUnitId);
  static Engine::Task<> SendTakeOffAllEquipmentsRequest(int64_t userUnitId);
  static Engine::Task<> DungeonBulkEquip(int64_t unitId, int position, int groupId);
  static Engine::Task<> AcquireEquipmentExp(int64_t baseUserEquipmentId, const Ids& materials,
                                            const ExpMaterialList& items);
  static Engine::Task<APIResult> DisassembleEquipment(const Ids& materials);

  // These send nothing and give false when their rule below says no.
  static Engine::Task<bool> RankUpLegendaryEquipment(int64_t userEquipmentId);
  static Engine::Task<bool> SelectLegendaryEquipmentBonusCampAtRandom(int64_t userEquipmentId);
  static Engine::Task<bool> DetermineLegendaryEquipmentBonusCamp(int64_t userEquipmentId, bool isOverwrite);
  static Engine::Task<bool> SendEquipExclusiveEquipmentRequest(int64_t userUnitId);
  static Engine::Task<bool> SendLevelUpExclusiveEquipmentRequest(int64_t userUnitId);

  static bool CanBetterEquipEquipment(int64_t userUnitId, int positionIndex);
  static bool CanRankUpLegendaryEquipment(int64_t userEquipmentId);
  static bool CanSelectLegendaryEquipmentBonusCampAtRandom(int64_t userEquipmentId);
  static bool CanDetermineLegendaryEquipmentBonusCamp(int64_t userEquipmentId) {
    return PendingCamp(userEquipmentId).has_value();
  }
  static bool CanEquipExclusiveEquipment(int64_t userUnitId);
  static bool CanLevelUpExclusiveEquipment(int64_t userUnitId);

  static int GetCount_SameEquipmentAndLevelInNotEquipedEquipmentList(const UserUnitEquipment& equipment);
  // Drawn, and neither taken nor discarded yet.
  static std::optional<int> PendingCamp(int64_t userEquipmentId);
  // The cost of the next step; none where there is no such step.
  static const MstLegendaryEquipmentRankUpMaterial* RankUpMaterial(const UserUnitEquipment& equipment);
  static const MstExclusiveEquipmentReinforceMaterial* CostumeMaterial(const UserUnit& unit, int level);
  static std::string Serialize(const ExpMaterialList& items);
};
