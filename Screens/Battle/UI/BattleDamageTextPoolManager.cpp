/*
 * Puts short-lived texts over the units' panels and keeps those of one unit from covering each
 * other. MakeDamageText chooses the words, clears out old texts of that unit, copies the model for
 * the type and asks FreePlace for a gap. The list kept for each panel is what FreePlace searches,
 * so each new text must be added to it.
 */
#include "Screens/Battle/UI/BattleDamageTextPoolManager.h"

#include "Screens/Battle/UI/BattleDamageTextUI.h"
#include "Screens/Battle/UI/Colored.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"

using namespace Engine;

COMPONENT(BattleDamageTextPoolManager)
FIELDS_IN(BattleDamageTextPoolManager, Component, _playerTexts, _enemyTexts, _damageTextPool, _decoFontSize,
          _isUnitDamageColorControl, _isRoundDamageText, _colorMan, _colorOku, _colorCho, _colorKei, _offset,
          _range, _columnDistance)

std::string BattleDamageTextPoolManager::ToRoundedDamageText(int64_t damage) const {
  constexpr int64_t LARGEST_PLAIN = 100000;
  constexpr double STEP = 10000;
  if (damage <= LARGEST_PLAIN) return std::to_string(damage);
  const std::pair<const char*, Color> units[] = {
      {"万", _colorMan}, {"億", _colorOku}, {"兆", _colorCho}, {"京", _colorKei}};
  double value = double(damage);
  // Each turn divides by 10,000 and stops at the first value of at most 10,000. 123,456 becomes
  // 12.3万, 100,000,000 is still 10000.0万, and 250,000,000 goes on to 2.5億. The largest int64_t
  // ends at 922.3京, so the loop finds a unit for each number that gets here.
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
  // The word for a critical hit stands on a line of its own above the number, in its own size.
  if (type == DamageTextType::CRITICAL)
    words = Format("<size={0}>{1}</size>\n", _decoFontSize, TextCritical) + words;

  constexpr size_t READABLE = 6;  // at once
  Texts& shown = _damageTextDic[unit.get()];
  // With six in the list the oldest is destroyed first. Entries whose text is gone are then
  // dropped, so the loops below can follow each pointer.
  if (shown.size() >= READABLE && shown.front()) shown.front()->object()->Destroy();
  std::erase_if(shown, [](auto& older) { return !older; });
  // Each newer text darkens the older ones again, so they fade step by step.
  if (_isUnitDamageColorControl)
    for (auto& older : shown) older->ShiftColor();

  // The type is the index, so each list needs a model for every type in use; `at` throws when one
  // is missing.
  auto& origin = (unit->IsPlayer() ? _playerTexts : _enemyTexts).at(size_t(type));
  auto text = origin->object()->Clone(_damageTextPool)->Get<BattleDamageTextUI>();
  auto& random = Random::Shared();
  const Vector2 spread{random.Range(-_range.x, _range.x), random.Range(-_range.y, _range.y)};
  text->SetText(std::move(words));
  // The text must be set before it is measured. Each text may be shifted up or down by `_range.y`,
  // so two neighbours can come closer by twice that: with 10, the place is made 20 higher.
  text->Place = FreePlace(shown, text->Size() + Vector2{0, 2 * _range.y});
  // A place starts at its left edge and counts downwards, hence the half width and the minus.
  text->SetPosition(unit->DamageMarker->worldPosition() + _offset + spread +
                    Vector2{text->Place.x + text->Place.w / 2, -text->Place.y});
  shown.push_back(text);
}
// On the lower edge of the unit's own panel, in two columns: further off they would seem to mean a neighbour.
Rect BattleDamageTextPoolManager::FreePlace(const Texts& shown, Vector2 size) const {
  // A gap can begin at the top or right below a text that is shown. Sorted, these rows give the
  // highest free place, the first column before the second.
  std::vector<float> rows{0};
  for (auto& older : shown) rows.push_back(older->Place.y + older->Place.h);
  std::ranges::sort(rows);
  for (float row : rows)
    for (float column : {0.f, _columnDistance}) {
      const Rect place{column - size.x / 2, row, size.x, size.y};
      if (std::ranges::all_of(shown, [&](auto& older) { return older->Place.Common(place).empty(); }))
        return place;
    }
  return {};  // never: below the lowest there is room
}
