// A player's way through one dungeon, as the sample server keeps it.
#pragma once
#include "Engine/Engine.h"
#include "Sample/Server/Operation.h"
#include "Sample/Server/Team.h"

namespace Sample {
class DungeonRun {
 public:
  using Row = Engine::Value::Map;
  using List = Engine::Value::List;
  static constexpr int FULL_HP = 10000;
  static constexpr auto OWN = "ref_user_unit_id", ON_TRIAL = "sample_unit_event_id";

  DungeonRun(Call& call, int dungeonId);  // throws when there is no such dungeon
  explicit DungeonRun(Call& call) : DungeonRun(call, int(call.Number("dungeon_id"))) {}
  int Id() const { return _id; }
  Row& Kept() const { return _call.Player("dungeons").EditMap()[std::to_string(_id)].EditMap(); }
  bool IsInProgress() const { return Kept().Get("is_progress").Or(0); }
  bool Admit() const;  // fails the request about a map whose time is over
  void Begin();
  Row Summary() const;

  List Cells() const;                          // as the map describes them
  Engine::Value CalledCell() const;            // the one at the request's x and y; nil without one
  Row At(Row more = {}) const;                 // a record about that cell
  Row* FindAt(const std::string& list) const;  // the one of a kept list
  void SetCellState(int state);
  // A list of the run goes by the name under which it is sent.
  List& Edit(const std::string& list) const { return Kept()[list].EditList(); }
  void Send(std::initializer_list<const char*> lists) const;

  // Who may go: the player's idols, or those whom a trial dungeon presents.
  List Idols() const;
  // The record of an idol, by the id that parties know her by. It is made at need; `source` is its field that
  // names her, unless she is a helper.
  Row& Member(int64_t refId, const char* source = OWN);
  static Team EnemiesOf(int groupId);

 private:
  Call& _call;
  int _id;
};
void SendDungeons(Call& call, int category);    // with the player's way through them and their boxes
void ForgetDungeon(Call& call, int dungeonId);  // the way and the boxes, when it begins anew
bool HasOpenedAllBoxes(Call& call, const Engine::Value& dungeonId);
void SendPromotionMark(Call& call);  // whether one of them still has a box to open
}  // namespace Sample
