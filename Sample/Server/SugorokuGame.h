// A player's fan meeting, for the length of one operation. The rules of a roll stand in SugorokuRolls.cpp.
#pragma once
#include "Engine/Data/Json.h"
#include "Sample/Server/Operation.h"
#include "Screens/Sugoroku/SugorokuRecords.h"

namespace Sample {
struct Rival;

// A kind of space, with what a stop there brings.
struct SpaceKind : MstSugorokuSpaceType {
  int item_id = 0, amount = 0;
  FIELDS_OF(MstSugorokuSpaceType, item_id, amount)
  static const std::vector<SpaceKind>& All();
  static const SpaceKind& Of(Sugoroku::SpaceType type);
};

struct SugorokuState {
  using Spaces = std::vector<UserSugorokuMap>;
  using Gifts = std::vector<UserSugorokuVisitorReward>;
  UserSugoroku player;
  Spaces home, away;
  std::vector<UserSugorokuSpaceLevel> levels;
  std::vector<UserSugorokuMarketGoods> goods;
  std::vector<UserSugorokuVisitLog> log;  // the latest first
  Gifts kept, left_by_visitors;
  SugorokuQuiz quiz;  // that waits for its answer
  int right_answer = 0, quiz_prize = 0;
  int64_t host_id = 0;  // the rival who is being visited
  bool has_free_roll = false;
  Engine::DateTime day;
  Engine::Map<std::string, int> counts;  // of all that has happened, by name
  FIELDS(player, home, away, levels, goods, log, kept, left_by_visitors, quiz, right_answer, quiz_prize,
         host_id, has_free_roll, day, counts)
};

// Reads the state when it is made, and stores it when it goes.
class SugorokuGame : public SugorokuState {
 public:
  using SpaceType = Sugoroku::SpaceType;
  explicit SugorokuGame(Call& call);
  ~SugorokuGame();
  SugorokuGame(const SugorokuGame&) = delete;
  Call& call;

  Spaces& Map() { return player.IsOnOwnMap() ? home : away; }
  UserSugorokuMap& Here() { return Map().at(player.space_id - 1); }
  bool IsCaptured() { return player.IsOnOtherUserMap() && !player.camouflaged && Here().IsGuarded(); }
  const MstSugorokuMapLevelStatus& Status() const;
  std::vector<UserSugorokuSpaceLevel> LevelsHere() const;
  int LevelOf(SpaceType type) const;
  UserSugorokuSpaceLevel* OwnLevel(SpaceType type);
  // The next row of a table whose rows take turns.
  const Engine::Value& NextOf(const std::string& table);

  void MoveIn();  // to the own map of the player's level, on its start
  void Refill();
  bool PlaceGuard();
  void Leave(int mapId, const Rival* host = nullptr);
  void ComeHome();                        // with what was kept
  void Earn(int itemId, int64_t amount);  // at home at once; elsewhere it is kept
  static void Break(Spaces& map, SpaceType type, const Engine::Value& breaker);

  void Roll();
  void AnswerQuiz(int answerId);
  Content::List Achievements() const;

  void Send();  // the player, the map and all that changes with them
  template <class Record>
  static Engine::Value ToValue(const Record& record) {
    return Engine::Json::Read(Engine::ToJson(record));
  }
  template <class Record>
  static Engine::Value ToValue(const std::vector<Record>& records) {
    Content::List rows;
    for (auto& record : records) rows.push_back(ToValue(record));
    return rows;
  }

 private:
  void Begin();
  void BeginDay();
  void ReceiveVisitor(double hoursAgo);
};

int SugorokuLevelOf(const Rival& rival);
void SendSugorokuMark(Call& call);  // for the home screen
}  // namespace Sample
