/*
 * Spends shields and hit charges as damage arrives. Effects enter a list sorted by number through
 * Add, and OnDamage works from the lowest number up and ends what is used up through Kill. The
 * lists hold plain pointers, so an entry must be removed before its effect is destroyed.
 */
#include "Screens/Battle/StateEffect/BasicEffectCountManagers.h"

#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"

void BasicEffectShieldManager::UpdateTotal() {
  LastTotalShieldHp = 0;
  for (auto& shield : _shieldDic) LastTotalShieldHp += shield.ShieldHp;
}

void BasicEffectShieldManager::Add(int shieldNumber, BaseBasicEffect& effect,
                                   StateEffectConst::BuffAttackType attackType, int64_t shieldHp) {
  auto at = std::ranges::find_if(_shieldDic, [&](auto& s) { return s.ShieldNumber > shieldNumber; });
  _shieldDic.insert(at, {shieldNumber, &effect, attackType, shieldHp});
  UpdateTotal();
}

void BasicEffectShieldManager::Remove(int shieldNumber) {
  std::erase_if(_shieldDic, [&](auto& s) { return s.ShieldNumber == shieldNumber; });
  UpdateTotal();
}

std::map<int, int64_t> BasicEffectShieldManager::OnDamage(int64_t& damage, UnitConst::AttackType attackType) {
  std::map<int, int64_t> taken;
  std::vector<BaseBasicEffect*> emptied;  // ending a shield changes the list
  for (auto& shield : _shieldDic) {
    if (!(int(shield.AttackType) & int(attackType)))
      continue;  // the bits of both are those of the two attacks
    int64_t part = std::min(shield.ShieldHp, damage);
    taken[shield.ShieldNumber] = part;
    // Compared before the subtraction. Shields of 100 and 50 against 120 damage take 100 and 20,
    // leaving 30. Against exactly 100 the first is emptied and the second is still recorded, with
    // 0.
    bool isLeft = shield.ShieldHp > damage;
    shield.ShieldHp -= part;
    damage -= part;
    if (isLeft) break;
    emptied.push_back(shield.Effect);
  }
  for (auto* effect : emptied) effect->Kill(false);
  UpdateTotal();
  return taken;
}

int64_t BasicEffectShieldManager::GetShieldHp(GlobalSefID globalSefID) const {
  int64_t sum = 0;
  // One state effect can own several shields, so they are summed.
  for (auto& shield : _shieldDic)
    if (shield.Effect->Parent->GlobalSefID == globalSefID) sum += shield.ShieldHp;
  return sum;
}

void BasicEffectCountManager::Add(int number, BaseBasicEffect& effect, int count) {
  auto at = std::ranges::find_if(_dic, [&](auto& e) { return e.Number > number; });
  _dic.insert(at, {number, &effect, count});
}
void BasicEffectCountManager::Remove(int number) {
  std::erase_if(_dic, [&](auto& e) { return e.Number == number; });
}
int BasicEffectCountManager::OnDamage() {
  if (_dic.empty()) return 0;
  auto& entry = _dic.front();
  // Copied first, because Kill may remove the entry that the reference points to.
  int number = entry.Number;
  if (--entry.Count == 0) entry.Effect->Kill(false);
  return number;
}
