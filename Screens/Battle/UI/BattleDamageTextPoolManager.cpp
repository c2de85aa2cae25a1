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

  auto& origin = (unit->IsPlayer() ? _playerTexts : _enemyTexts).at(size_t(type));
  auto text = origin->object()->Clone(_damageTextPool)->Get<BattleDamageTextUI>();
  auto& random = Random::Shared();
  const Vector2 spread{random.Range(-_range.x, _range.x), random.Range(-_range.y, _range.y)};
  // Towards the stage, where they cover no panel and where they move, too.
  const float way = unit->IsPlayer() ? 1 : -1;
  const Vector2 place = _offset + NextPlace(*unit);
  text->SetDamage(std::move(words),
                  unit->DamageMarker->worldPosition() + Vector2{place.x, way * place.y} + spread);
  if (_isUnitDamageColorControl) DarkenOlder(*unit, text);
}

Vector2 BattleDamageTextPoolManager::NextPlace(const BattleUnitUI& unit) {
  // The farther ones first: the nearer ones move after them.
  constexpr Vector2 PLACES[] = {{.5f, .5f}, {-.5f, .5f}, {.5f, -.5f}, {-.5f, -.5f}};
  int& next = _nextPlace[&unit];
  const Vector2 place = PLACES[std::exchange(next, (next + 1) % int(std::size(PLACES)))];
  return {place.x * _placeDistance.x, place.y * _placeDistance.y};
}

void BattleDamageTextPoolManager::DarkenOlder(const BattleUnitUI& unit, Ptr<BattleDamageTextUI> text) {
  auto& texts = _damageTextDic[&unit];
  std::erase_if(texts, [](auto& older) { return !older; });
  for (auto& older : texts) older->ShiftColor();
  texts.push_back(text);
}
