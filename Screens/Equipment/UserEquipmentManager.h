// Asks the server to change what idols wear, and knows when something better could be worn.
#pragma once
#include "Engine/Engine.h"

class UserEquipmentManager {
 public:
  // Each ends once the reply is merged, and as cancelled when the request was dropped.
  static Engine::Task<> SendBulkEquipRequest(int64_t userUnitId, Engine::Token cancel = {});
  static Engine::Task<> SendTakeOffAllEquipmentsRequest(int64_t userUnitId, Engine::Token cancel = {});

  static bool CanBetterEquipEquipment(int64_t userUnitId, int positionIndex);
  static bool CanRankUpLegendaryEquipment(int64_t userEquipmentId);
};
