// The enemies of one venue of the tour, as the player has left them. They keep their HP and SP between
// battles; a boss keeps the damage that she has taken.
#pragma once
#include "Sample/Server/Tour.h"

namespace Sample::Tour {
class Enemies {
 public:
  static constexpr int FULL_HP = 10000;
  // Of a venue, healed if it is time for that.
  Enemies(Call& call, int x, int y);
  explicit Enemies(Call& call) : Enemies(call, int(call.Number("x")), int(call.Number("y"))) {}

  const int x, y;
  const Row& Object() const;  // MstLegionObject
  int Count() const { return Object().Get("battle_count").Or(1); }
  ConstLegion::BattleType TypeOf(int index) const;
  bool IsDefeated(int index) const { return Kept(index).Get("is_defeated").Or(false); }
  int Defeated(std::optional<ConstLegion::BattleType> ofType = {}) const;

  Team TeamOf(int index) const;
  Call::List UnitsOf(int index) const;  // as the records of a battle, the fallen ones too
  int64_t FullScore() const;
  int64_t Damage() const;   // that the boss has taken from everybody
  Call::List Log() const;   // LegionBossLog, the latest first
  void CountRound() const;  // of the community, once until the final boss gives her encore
  void Send() const;

  Row& Kept(int index) const;                // "is_defeated", and "hp_N" and "sp_N" by position
  Call::List& List(const char* name) const;  // "used" idols, and the player's own "log"

 private:
  Row& Kept() const;
  void Heal() const;

  Call& _call;
};
}  // namespace Sample::Tour
