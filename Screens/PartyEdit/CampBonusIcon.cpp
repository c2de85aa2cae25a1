/*
 * Lights two rows of lamps from the member counts of two groups. SetCampAndMemberCount resets the
 * whole set to None and then has Fill paint index ranges that run on from the upper row into the
 * lower; the part looks up its colour by type. SetByFixed takes the same path with two set camps.
 */
#include "Screens/PartyEdit/CampBonusIcon.h"

using namespace Engine;
using Camp = PartyEditSceneUtil::Camp;
using PartType = CampBonusIconParts::PartType;

FIELDS_IN(CampBonusIconParts, Component, _image, _colors)
FIELDS_IN(CampBonusIcon, Component, _bonusPartsTop, _bonusPartsUnder, _button)

void CampBonusIconParts::Set(PartType type) {
  // A type with no entry in the colour list leaves the light as it was.
  if (size_t(type) < _colors.size()) _image->color = _colors[size_t(type)];
}

// The lights are counted through the upper row, then the lower one.
void CampBonusIcon::Fill(int from, int count, PartType type) {
  int index = 0;
  for (auto* row : {&_bonusPartsTop, &_bonusPartsUnder})
    for (auto& light : *row) {
      if (index >= from && index < from + count) light->Set(type);
      ++index;
    }
}
void CampBonusIcon::SetCampAndMemberCount(PartyEditSceneUtil::CampAndCount first,
                                          PartyEditSceneUtil::CampAndCount second) {
  const auto [firstCamp, firstCount] = first;
  const auto [secondCamp, secondCount] = second;
  const int topCount = int(_bonusPartsTop.size());
  Fill(0, topCount + int(_bonusPartsUnder.size()), PartType::None);
  // Without a first group, the second starts at the first light and takes the First colour.
  if (firstCount == 0)
    return Fill(0, secondCount, secondCamp == Camp::KELDRA ? PartType::Keldra : PartType::First);
  Fill(0, firstCount, firstCamp == Camp::KELDRA ? PartType::Keldra : PartType::First);
  // With three upper lights, counts 2 and 2 paint lights 0-1 and 3-4; counts 4 and 1 paint 0-3 and
  // 4.
  if (firstCamp == Camp::KELDRA && secondCamp == Camp::KELDRA) return;
  // The second group has the lower row for itself, as far as the first one leaves it.
  Fill(std::max(firstCount, topCount), secondCount,
       secondCamp == Camp::KELDRA ? PartType::Keldra : PartType::Second);
}
void CampBonusIcon::SetByFixed(int firstMemberCount, int secondMemberCount) {
  SetCampAndMemberCount({Camp::VESTRAL, firstMemberCount}, {Camp::GANNOT, secondMemberCount});
}
