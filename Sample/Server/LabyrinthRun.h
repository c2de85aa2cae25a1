// One player's way through the labyrinth of a season: three floors of ten columns, and the rules of each
// cell. It is read from the player when it is made; `Finish` stores it and tells the client.
#pragma once
#include "Engine/Core/Fields.h"
#include "Sample/Server/Team.h"
#include "Scripts/Const/LabyrinthConst.h"

namespace Sample {
class LabyrinthRun {
 public:
  using Row = Call::Map;
  using EventType = LabyrinthConst::EventType;
  static constexpr auto PARTIES = "labyrinth_parties";
  static constexpr int SEASON_DAYS = 2, DISCOUNT_SHELF = 1, DISCOUNT = 30;

  struct Cell {
    int difficulty = 1, floor = 1, id = 0, type = 0, open = LabyrinthConst::CellStatus::UNEXECUTED;
    std::vector<int> hp = std::vector<int>(5, LabyrinthConst::FULL_HP);  // of its opponents
    std::string rewards;                                                 // as the client reads them
    FIELDS(difficulty, floor, id, type, open, hp, rewards)
    int Group() const { return floor * 1000 + id; }
    bool Is(EventType kind) const { return type == int(kind); }
    bool HasBattle() const;
    Team Idols() const;  // who waits on it, to sing or to be hired
    std::vector<int> Catalysts() const;
    std::vector<int> Next() const;
  };
  struct Idol {
    int64_t own = 0, trial = 0;  // the player's id of her, or that of her trial; a hired one has neither
    int unit = 0, level = 0, hp = LabyrinthConst::FULL_HP, sp = 0;
    FIELDS(own, trial, unit, level, hp, sp)
    bool IsHired() const { return !own && !trial; }
  };
  struct Goods {
    int shop = 0, shelf = 0, line = 0, bought = 0, read = 0;
    FIELDS(shop, shelf, line, bought, read)
    const Row& Line() const;
    int64_t Price() const;
  };
  struct State {
    int64_t backgroundSince = 0;  // in seconds; 0: it does not run
    int floor = 0, cell = 0, fruits = 0, backgroundMode = 0;
    std::vector<Cell> cells;
    std::vector<Idol> idols;
    std::vector<int> catalysts;
    std::vector<Goods> goods;
    FIELDS(backgroundSince, floor, cell, fruits, backgroundMode, cells, idols, catalysts, goods)
  };

  explicit LabyrinthRun(Call& call);
  static bool IsUnderWay(Call& call);
  void ReturnToLive();  // one that was begun in time counts, also when the recording time is over
  void Finish();
  void SendTables();

  Cell* Find(int id);
  Cell& Here() { return *Find(state.cell); }
  bool Waits(EventType kind) {
    return Here().Is(kind) && Here().open == LabyrinthConst::CellStatus::UNEXECUTED;
  }
  bool IsCleared();
  // Each is false when the rules forbid it now.
  bool Enter(int id);
  bool Hire(int position);
  bool TakeCatalyst(int catalystId);
  bool TakeBossReward();
  bool Warp(int difficulty);
  void Heal();
  void Revive();
  void Win();
  void SettleBattle();  // without the client
  bool StepAlone(LabyrinthConst::AutoProgressMode mode);
  // Progress in the background. Its steps are made when somebody asks what has become of it.
  void GoOnAlone(LabyrinthConst::AutoProgressMode mode);
  int BackgroundLeft() const;  // in seconds
  void CatchUp();

  Row Party();
  Idol* InSlot(int slot);  // from 1; none when it is empty or she is down
  Team PlayerTeam();
  Engine::Value::List HeldCatalysts() const;
  Row HelperRow(size_t index) const;

  State state;
  Call::List gifts, hired;  // of this request
  bool isAnyDown = false;
  bool isNew = false;  // begun by this request

 private:
  void BeginFloor(int difficulty);
  void SkipTo(int floor, int cellId);
  Row IdolRow(size_t index) const;
  void SendCells(Row& user);
  void Pay(Call::List rewards, const char* key);

  Call& _call;
  bool _isOver = false;
};
}  // namespace Sample
