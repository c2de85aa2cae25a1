#include "Screens/Adv/ScriptEmotionController.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"

using namespace Engine;

namespace {
struct Sign {
  const char *type, *symbol;
  Color color;
};
constexpr Sign SIGNS[] = {{"heart", "favorite", {255, 90, 140}},
                          {"note", "music_note", {255, 150, 50}},
                          {"surprise", "priority_high", {255, 120, 60}},
                          {"question", "question_mark", {90, 150, 255}},
                          {"sweat", "water_drop", {90, 190, 255}},
                          {"sparkle", "auto_awesome", {255, 200, 60}},
                          {"flower", "local_florist", {255, 130, 180}},
                          {"sleep", "bedtime", {130, 120, 220}},
                          {"angry", "local_fire_department", {240, 80, 60}}};
}  // namespace

Ptr<SceneObject> ScriptEmotionController::Invoke(const std::string& name, const std::string& type, int,
                                                 Ptr<SceneObject> parent, Vector3 at, Vector3 scale) {
  if (auto* old = _active.Find(name); old && *old) (*old)->Destroy();
  auto sign = std::ranges::find_if(SIGNS, [&](auto& s) { return type == s.type; });
  if (sign == std::end(SIGNS) || !parent) return {};
  const float size = std::abs(scale.x);
  auto place = Make::Node(name, parent, {size * 1.3f, size * 1.3f});
  place->position = {at.x, at.y};
  auto balloon = place->object()->Add<Image>();
  balloon->raycastTarget = false;
  balloon->look = {
      .top = {255, 255, 255}, .bottom = {255, 244, 250}, .radius = size * .65f, .shadow = 10, .drop = 3};
  auto icon = Make::Icon("Icon", place->object(), sign->symbol, size * .85f, sign->color);
  icon->raycastTarget = false;
  icon->Get<Element>()->Fill();
  icon->align = Align::CENTRE;
  Animate(place.get(), .2f, 1.f, .35f, [place](float s) {
    if (place) place->scale = {s, s};
  }).SetEase(Ease::OUT_BACK);
  Animate(place.get(), at.y, at.y + size * .12f, .7f,
          [place](float y) {
            if (place) place->position.y = y;
          })
      .SetRepeat(-1, Repeat::BACK_AND_FORTH)
      .SetEase(Ease::IN_OUT_SINE);
  _active.Set(name, place->object());
  return place->object();
}
void ScriptEmotionController::Clear() {
  for (auto& [name, sign] : _active)
    if (sign) sign->Destroy();
  _active.clear();
}
