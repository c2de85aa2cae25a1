#include "Screens/Unit/Reset/UnitResetAPI.h"

#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

static constexpr const char* RESET_CONTROLLER = "UnitReset";

Task<> UnitResetAPI::SendGetDataRequest() { return Server::Change(RESET_CONTROLLER, "index"); }

Task<UnitResetAPI::Terms> UnitResetAPI::GetTerms(Mode mode, int64_t userUnitId, Token cancel) {
  if (!IsUpdatedUnitStatus && _termsOf == std::pair(mode, userUnitId)) co_return _terms;
  const char* operation = mode == Mode::LevelReset ? "getLevelResetReturnGifts" : "getRankResetReturnGifts";
  const APIResult reply =
      co_await Server::Ask(RESET_CONTROLLER, operation, {{"user_unit_id", userUnitId}}, cancel);
  const APIResult consume = reply["ConsumeItem"];
  _terms = {reply["UnitReset"].Rows<GiftData>(), consume["item_id"].Or(0), consume["amount"].Or(int64_t(0))};
  _termsOf = {mode, userUnitId};
  IsUpdatedUnitStatus = false;
  co_return _terms;
}
Task<> UnitResetAPI::SendResetRequest(Mode mode, int64_t userUnitId) {
  const bool isLevel = mode == Mode::LevelReset;
  const APIResult reply = co_await Server::Change(
      RESET_CONTROLLER, isLevel ? "unitLevelReset" : "unitRankReset", {{"user_unit_id", userUnitId}});
  if (isLevel) LevelSyncAPI::UpdateLevelSyncResult(reply);
}
