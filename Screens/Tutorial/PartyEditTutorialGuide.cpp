#include "Screens/Tutorial/PartyEditTutorialGuide.h"

#include "Screens/PartyEdit/PartySelectedUnitParts.h"

using namespace Engine;

COMPONENT(PartyEditTutorialGuide)
FIELDS_IN(PartyEditTutorialGuide, Component, _rootSlots, _rootCovers, _cover, _hand)

static void LayOver(SceneObject& upper, const SceneObject& lower) {
  const Element& covered = *lower.Get<Element>();
  Element& rect = *upper.Get<Element>();
  rect.pivot = covered.pivot;
  rect.size = covered.RectSize();
  rect.SetWorldPosition(covered.worldPosition());
}

void PartyEditTutorialGuide::OnStart() {
  constexpr float STROKE_SECONDS = 1.1f;
  const float rest = _hand->position.x;
  Animate(this, rest, rest + PartySelectedUnitParts::SpanImage, STROKE_SECONDS,
          [this](float x) { _hand->position.x = x; })
      .SetEase(Ease::IN_OUT_CUBIC)
      .SetRepeat(-1);
}

Task<> PartyEditTutorialGuide::AwaitChange(Ptr<SceneObject> rootPlayerUnitParts, int from, int to) {
  const auto slots = rootPlayerUnitParts->GetAll<PartySelectedUnitParts>();
  for (int i = 0; i < int(slots.size()); ++i)
    if (i != from) Cover(*slots[i], i != to);

  Finally putBack([slotRoot = rootPlayerUnitParts, parent = rootPlayerUnitParts->parent()] {
    if (slotRoot && parent) slotRoot->SetParent(parent, false);
  });
  LayOver(*_rootSlots, *rootPlayerUnitParts->parent());
  rootPlayerUnitParts->SetParent(_rootSlots, false);
  auto hasChanged = [target = slots.at(from), unit = slots.at(from)->UnitID()] {
    return target->UnitID() != unit && !target->IsDragging();
  };
  co_await Until(hasChanged, token());
}

void PartyEditTutorialGuide::Cover(const PartySelectedUnitParts& slot, bool isDimmed) {
  auto cover = _cover->Clone(_rootCovers);
  cover->SetActive(true);
  if (!isDimmed) cover->Get<Image>()->color.a = 0;
  LayOver(*cover, *slot.object());
}
