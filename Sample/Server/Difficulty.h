// What makes the sample world harder for the client, each alone or several together:
//   slow=2   every answer of the server takes so many seconds of game time
//   odd      lists come as maps, empty ones as nil or as the other kind, and records have fields that nobody
//            knows: the player must not see a difference
//   gaps     now and then one record of a reply is missing, nil or empty: nothing may hang or crash
//   spoilt   now and then a value is of a kind that nobody expects: it may cost that value, never the screen
//   crowded  the player owns as much as can be, has mail, friends and chats without end, and meets players of
//            long names and huge powers
//   hostile  other players write tags, control characters and words without end
#pragma once
#include <atomic>

#include "Engine/Data/Random.h"
#include "Sample/Server/Operation.h"

namespace Sample {
struct Difficulty {
  double slow = 0;
  bool odd = false, gaps = false, spoilt = false, crowded = false, hostile = false;

  static Difficulty Parse(const std::string& words);  // "slow=2 odd"; "none"
};

// Changes replies on their way to the client.
class Twister {
 public:
  explicit Twister(Difficulty difficulty) : _difficulty(difficulty) {}
  void Twist(const std::string& controller, Engine::Value::Map& reply);
  static bool HasCaused(const std::string& error);  // the client has met what is wrong and says so

 private:
  void MakeOdd(Engine::Value& value);
  void LeaveGap(Engine::Value::Map& reply);
  void Spoil(Engine::Value& value);
  void Rewrite(Engine::Value& value);

  static inline std::atomic<bool> _hasDoneWrong = false;  // set on the server's threads
  Difficulty _difficulty;
  Engine::Random _random{1};
};

// Fills the pockets, the mail box and the lists of people of a player, once.
void Crowd(Call& call);
}  // namespace Sample
