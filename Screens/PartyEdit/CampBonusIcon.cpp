#include "Screens/PartyEdit/CampBonusIcon.h"

#include "Engine/Ui/Make.h"

using namespace Engine;
using Camp = PartyEditSceneUtil::Camp;

FIELDS_IN(CampBonusIcon, Component, bonusParts, button)

Ptr<CampBonusIcon> CampBonusIcon::Build(Ptr<SceneObject> parent, std::string name) {
  auto box = Make::Box(std::move(name), parent,
                       {.top = {72, 52, 120, 230},
                        .bottom = {44, 28, 84, 230},
                        .radius = 18,
                        .border = 3,
                        .line = {255, 255, 255, 120}},
                       {92, 64});
  auto icon = box->object()->Add<CampBonusIcon>();
  icon->button = box->object()->Add<Button>();
  for (int i = 0; i < 5; ++i) {
    auto light = Make::Box("Light" + std::to_string(i), box->object(), {}, {20, 20});
    light->raycastTarget = false;
    light->element()->position = i < 3 ? Vector2{float(i - 1) * 24, 12} : Vector2{float(i * 2 - 7) * 12, -12};
    icon->bonusParts.push_back(light);
    icon->Show(i, PartType::None);
  }
  return icon;
}
void CampBonusIcon::Show(int index, PartType type) {
  if (index < 0 || index >= int(bonusParts.size())) return;
  static constexpr Color colors[][2] = {{{255, 255, 255, 40}, {255, 255, 255, 40}},
                                        {{255, 236, 130}, {255, 168, 40}},
                                        {{186, 255, 236}, {40, 200, 180}},
                                        {{255, 190, 226}, {255, 84, 160}}};
  auto& [top, bottom] = colors[int(type)];
  bonusParts[size_t(index)]->look = {.top = top, .bottom = bottom, .radius = 10};
}
void CampBonusIcon::SetCampAndMemberCount(PartyEditSceneUtil::CampAndCount first,
                                          PartyEditSceneUtil::CampAndCount second) {
  for (int i = 0; i < 5; ++i) Show(i, PartType::None);
  for (int i = 0; i < first.second; ++i)
    Show(i, first.first == Camp::KELDRA ? PartType::Keldra : PartType::First);
  // The second group has the lower row for itself, as far as the first one leaves it.
  const int from = first.second ? std::max(first.second, 3) : 0;
  for (int i = 0; i < second.second; ++i)
    Show(from + i, second.first == Camp::KELDRA ? PartType::Keldra : PartType::Second);
}
void CampBonusIcon::SetByFixed(int first, int second) {
  SetCampAndMemberCount({Camp::VESTRAL, first}, {Camp::GANNOT, second});
}
