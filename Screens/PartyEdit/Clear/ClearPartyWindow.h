// The parties with which other players have cleared a stage. Whoever opens it has fetched them.
#pragma once
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ClearPartyItem;

class ClearPartyWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct ClearRecord {
    std::string Name;
    int64_t UserId = 0;
    int BattleIndex = 0;
    int64_t TotalPower = 0;
    int FavoriteUnitId = 0, FavoriteFrameId = 0;
    std::string StatsJson;  // one battle, or a list of them

    template <class Record>  // of a stage or of the tower: their fields have the same names
    static ClearRecord From(const Record& r) {
      return {r.name,      r.user_id, r.battle_index, r.total_power, r.favorite_unit_id, r.favorite_frame_id,
              r.stats_json};
    }
  };
  // `winProc` shows the result of a battle that is watched again.
  static void Create(std::vector<ClearRecord> records, BattleStartParams::ResultProc winProc);

 private:
  using VantorWindow::Init;
  void Init(const std::vector<ClearRecord>& records, const BattleStartParams::ResultProc& winProc);

  Engine::Ptr<Engine::SceneObject> _trfRootItem, _objClearPartyNon;
  Engine::Ptr<Engine::Button> _buttonClose;
};
