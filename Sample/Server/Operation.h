// How a feature brings its share of the sample server: one function for each operation.
//
//   OPERATION(MainQuest, startBattle) {
//     auto* stage = Content::Find("MstAreaStage", "stage_id", call.Number("stage_id"));
//     if (!stage) return call.Refuse();
//     call.reply["seed"] = call.Random(1 << 30);
//     call.Player("UserAreaStage").EditMap()["stage_id"] = call.Number("stage_id");
//     call.Send("UserAreaStage");
//   }
#pragma once
#include "Engine/Core/Enum.h"
#include "Engine/Data/DateTime.h"
#include "Sample/Server/Content.h"

enum class ResultCode;

namespace Sample {
// The reply of an operation that has ended with an error: its code, and what the player reads.
Engine::Value::Map Refusal(ResultCode code, std::string body = "", std::string title = "エラー",
                           int dialog = 1);

struct Call {
  using List = Engine::Value::List;
  using Map = Engine::Value::Map;

  Map parameters;  // as the client sent them: texts
  Map reply;
  Map& account;  // kept for all servers together
  Map& player;   // kept: the tables of this player, named as the client's player data names them
  Engine::DateTime now;

  int64_t Number(std::string_view name) const { return parameters.Get(name).Or(int64_t(0)); }
  // How many of something: 0 for so many that their price could not be told.
  int64_t Count(std::string_view name) const { return parameters.Get(name).Or(0); }
  std::string Text(std::string_view name) const { return parameters.Get(name).ToText(); }
  std::vector<int64_t> Numbers(std::string_view name) const;  // "1,2,3"

  // A table of this player, made empty if there is none; change it with EditList and EditMap.
  Engine::Value& Player(const std::string& table) { return player[table]; }
  // The row of a player's table whose field has this value; none without one.
  Map* Find(const std::string& table, std::string_view field, const Engine::Value& value);
  // Adds to a list of the player what it does not hold yet.
  bool Note(const std::string& list, const Engine::Value& entry);
  // Tells the client the present content of these tables. Items that change are told without it.
  void Send(std::initializer_list<const char*> tables);
  void Send(const char* table) { Send({table}); }
  void SendMaster(const char* table);

  int64_t Amount(int itemId);            // of an item that the player holds
  bool Pay(int itemId, int64_t amount);  // false when there is not enough
  void Give(int itemId, int64_t amount);
  // For rows of this player, never given twice. Ids are wide, so that whoever cuts one is found out; the
  // small ones are for the few fields of 32 bits.
  int64_t NewId() { return 3'000'000'000 + NewSmallId(); }
  int NewSmallId();
  int Random(int below);
  std::string Time(double secondsFromNow = 0) const;  // as the client reads it

  // The operation ends with an error. What it has changed is not kept.
  void Refuse(std::string why = "");
  void Fail(ResultCode code, std::string why = "", std::string title = "エラー", int dialog = 1);
};

struct Operation {
  using Function = void (*)(Call&);
  Operation(const char* controller, const char* name, Function f);
  static Function Find(const std::string& controller, const std::string& name);
};
#define OPERATION(Controller, Name)                                                                       \
  static void Controller##_##Name(Sample::Call& call);                                                    \
  static const Sample::Operation operation##Controller##_##Name(#Controller, #Name, Controller##_##Name); \
  static void Controller##_##Name([[maybe_unused]] Sample::Call& call)
}  // namespace Sample
