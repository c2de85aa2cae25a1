#include "Screens/Battle/UI/BattleDamageTextPoolManager.h"

#include "Screens/Battle/UI/BattleDamageTextUI.h"
#include "Screens/Battle/UI/Colored.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"

using namespace Engine;

COMPONENT(BattleDamageTextPoolManager)
FIELDS_IN(BattleDamageTextPoolManager, Component, _playerTexts, _enemyTexts, _damageTextPool, _decoFontSize,
          _isUnitDamageColorControl, _isRoundDamageText, _colorMan, _colorOku, _colorCho, _colorKei, _offset,
          _range, _placeDistance)

std::string BattleDamageTextPoolManager::ToRoundedDamageText(int64_t damage) const {
  constexpr int64_t LARGEST_PLAIN = 100000;
  constexpr double STEP = 10000;
  if (damage <= LARGEST_PLAIN) return std::to_string(damage);
  const std::pair<const char*, Color> units[] = {
      {"万", _colorMan}, {"億", _colorOku}, {"兆", _colorCho}, {"京", _colorKei}};
  double value = double(damage);
  for (auto& [unit, color] : units)
    if ((value /= STEP) <= STEP) return Format("{0:0.0}", value) + Colored(unit, color);
  return std::to_string(damage);
}

void BattleDamageTextPoolManager::MakeDamageText(int64_t damage, Ptr<BattleUnitUI> unit, DamageTextType type,
                                                 const char* damageText) {
  if (!unit) return;
  std::string words = damageText           ? damageText
                      : _isRoundDamageText ? ToRoundedDamageText(damage)
                                           : std::to_string(damage);
  if (type == DamageTextType::CRITICAL)
    words = Format("<size={0}>{1}</size>\n", _decoFontSize, TextCritical) + words;

  auto& [shown, nextPlace] = _damageTextDic[unit.get()];
  std::erase_if(shown, [](auto& older) { return !older; });
  if (shown.empty()) nextPlace = 0;
  if (_isUnitDamageColorControl)
    for (auto& older : shown) older->ShiftColor();

  auto& origin = (unit->IsPlayer() ? _playerTexts : _enemyTexts).at(size_t(type));
  auto text = shown.emplace_back(origin->object()->Clone(_damageTextPool)->Get<BattleDamageTextUI>());
  auto& random = Random::Shared();
  const Vector2 spread{random.Range(-_range.x, _range.x), random.Range(-_range.y, _range.y)};
  // On the lower edge of the unit's own panel: further off they would seem to mean a neighbour. More than two
  // at once stand above the others, or hang below them, where the stage leaves room.
  constexpr int PLACES = 4;
  const float way = unit->IsPlayer() ? 1 : -1;
  const Vector2 place{_offset.x + _placeDistance.x * float(nextPlace % 2),
                      way * (_offset.y + _placeDistance.y * float(nextPlace / 2))};
  nextPlace = (nextPlace + 1) % PLACES;
  text->SetDamage(std::move(words), unit->DamageMarker->worldPosition() + place + spread);
}
