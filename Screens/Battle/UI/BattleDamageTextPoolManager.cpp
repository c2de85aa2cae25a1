#include "Screens/Battle/UI/BattleDamageTextPoolManager.h"

#include "Engine/Data/Format.h"
#include "Engine/Data/Random.h"
#include "Engine/Ui/Make.h"

using namespace Engine;

std::string BattleDamageTextPoolManager::ToRoundedDamageText(int64_t damage) {
  if (damage <= 100000) return std::to_string(damage);
  constexpr const char* kUnits[] = {"", "万", "億", "兆", "京"};
  double value = double(damage);
  size_t unit = 0;
  do value /= 10000, ++unit;
  while (value > 10000);
  return unit < std::size(kUnits) ? Format("{0:0.0}", value) + kUnits[unit] : std::to_string(damage);
}

namespace {
class BattleDamageTextUI : public Component {  // rises and fades
 public:
  static constexpr float LIFE = 1.2f;
  float time = 0, from = 0;

 protected:
  void OnUpdate() override {
    time += World::current->delta;
    if (time >= LIFE) return object()->Destroy();
    auto element = Get<Element>();
    const float t = time / LIFE, pop = t < .12f ? 1.5f - t / .12f * .5f : 1;
    element->scale = {pop, pop};
    element->position.y = from + 70 * t;
    Get<CanvasGroup>()->alpha = std::min(1.f, (1 - t) * 2.5f);
  }
};
}  // namespace

void BattleDamageTextPoolManager::MakeDamageText(int64_t damage, Vector2 at, DamageTextType type,
                                                 const char* text) {
  struct Look {
    float size;
    Color color, outline;
  };
  static constexpr Look kLooks[] = {
      {40, {255, 255, 255}, {90, 60, 130}},  {50, {255, 215, 80}, {190, 40, 60}},
      {40, {170, 255, 170}, {30, 110, 70}},  {30, {215, 230, 255}, {60, 80, 140}},
      {32, {200, 245, 255}, {40, 100, 150}}, {30, {255, 200, 120}, {130, 60, 40}},
      {36, {255, 110, 110}, {80, 10, 40}}};
  auto& look = kLooks[int(type)];
  std::string shown = text ? text : ToRoundedDamageText(damage);
  if (type == DamageTextType::CRITICAL) shown = "<size=24>" + std::string(TextCritical) + "</size>\n" + shown;
  auto label = Make::Text("Damage", object(), shown,
                          {.size = look.size,
                           .weight = Weight::EXTRA,
                           .color = look.color,
                           .align = Align::CENTRE,
                           .lineSpacing = 1,
                           .outline = 5,
                           .outlineColor = look.outline});
  label->raycastTarget = false;
  auto element = label->element();
  element->SetSize({320, 100});
  auto& random = Random::Shared();
  element->SetWorldPosition({at.x + random.Range(-25.f, 25.f), at.y + random.Range(-10.f, 10.f)});
  label->object()->Add<CanvasGroup>();
  label->object()->Add<BattleDamageTextUI>()->from = element->position.y;
}
