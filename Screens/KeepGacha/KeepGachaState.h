// What the server has told of the keep gacha: its period, the draws left, the pending result and the kept
// idols.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

struct MstKeepGacha {
  int keep_gacha_id = 0, lot_id = 0, unit_exp_id = 0;
  std::string name;
  Engine::DateTime open, close;
  FIELDS(keep_gacha_id, name, lot_id, unit_exp_id, open, close)
};
struct MstKeepGachaRecover {  // a part of the day with its own draws; the dates do not count
  int id = 0;
  Engine::DateTime period_from, period_to;
  FIELDS(id, period_from, period_to)
};
struct MstKeepGachaUnitExp {  // what one more of a kept idol gives her
  int unit_exp_id = 0, unit_id = 0, exp = 0;
  FIELDS(unit_exp_id, unit_id, exp)
};
struct UserKeepGachaStatus {
  int64_t user_id = 0;
  int keep_gacha_id = 0, draw_count = 0, total_count = 0;
  Engine::DateTime last_draw_time, last_recover_time;
  FIELDS(user_id, keep_gacha_id, draw_count, total_count, last_draw_time, last_recover_time)
};
struct UserKeepGachaUnit {
  int64_t user_id = 0;
  int slot_id = 0, unit_id = 0, exp = 0;
  FIELDS(user_id, slot_id, unit_id, exp)
};

// The five idols of the last draw, counted from 1.
class UserKeepGachaResult {
 public:
  static constexpr int UNIT_COUNT = 5;
  explicit UserKeepGachaResult(APIResult record = {}) : _record(std::move(record)) {}
  int GetUnitID(int index) const { return _record[Engine::Format("unit_id_{0}", index)].Or(0); }
  int GetExp(int index) const { return _record[Engine::Format("exp_{0}", index)].Or(0); }  // below 0: merged
  bool ExistsResult() const { return GetSameUnitCount(0) < UNIT_COUNT; }
  bool IsCompound(int index, int unitID) const { return unitID != 0 && CountBefore(index, unitID) > 0; }
  int GetSameUnitCount(int unitID) const { return CountBefore(UNIT_COUNT + 1, unitID); }

 private:
  int CountBefore(int index, int unitID) const;
  APIResult _record;
};

struct KeepGachaState {
  static constexpr int MAX_UNIT_EXP = 1000, KEEP_MAX = 3, DRAW_COUNT_DEFAULT = 5;
  MstKeepGacha Gacha;
  std::vector<MstKeepGachaRecover> RecoverList;
  std::vector<MstKeepGachaUnitExp> UnitExpList;
  UserKeepGachaStatus Status;
  UserKeepGachaResult Result;
  std::vector<UserKeepGachaUnit> UnitList;
  int MaxDrawCount = DRAW_COUNT_DEFAULT;

  void Read(const APIResult& reply);  // what it lacks of period and status stays
  int DrawsLeft() const { return std::max(MaxDrawCount - Status.draw_count, 0); }
  Engine::DateTime GetResetTime(Engine::DateTime now) const;
  UserKeepGachaUnit Kept(int slotID) const;  // nobody in an empty slot
  bool IsMerged(int resultIndex) const;
  int GetAddExp(int slotID) const;  // what the pending result gives that slot
};
