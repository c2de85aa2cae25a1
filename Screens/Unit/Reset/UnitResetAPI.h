// The requests that reset an idol. The roster and the detail screen share one, so that what a reset would
// give back is asked for only once while the idol stays as she is.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

class UnitResetAPI : public Engine::Object {
 public:
  enum class Mode { LevelReset, RankReset };
  struct Terms {
    std::vector<GiftData> returned;
    int costItemId = 0;
    int64_t cost = 0;  // below 1: free
  };
  bool IsUpdatedUnitStatus = false;  // the terms have to be asked for again

  static Engine::Task<> SendGetDataRequest();
  Engine::Task<Terms> GetTerms(Mode mode, int64_t userUnitId, Engine::Token cancel);
  static Engine::Task<> SendResetRequest(Mode mode, int64_t userUnitId);

 private:
  Terms _terms;
  std::optional<std::pair<Mode, int64_t>> _termsOf;
};
