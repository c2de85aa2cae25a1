/*
 * Centres its element on the parent in every late update and swaps the sides: a parent of 1080 by
 * 1920 gives 1920 by 1080. Without a parent it changes nothing.
 */
#include "Libraries/Orrel/Utils/UiFitParentWithReplaceXY.h"

using namespace Engine;

COMPONENT(UiFitParentWithReplaceXY)

void UiFitParentWithReplaceXY::OnLateUpdate() {
  auto element = Get<Element>(), parent = element->parent();
  if (!parent) return;
  element->SetAnchors(0.5f, 0.5f, 0.5f, 0.5f);
  element->pivot = {0.5f, 0.5f};
  element->position = {};
  element->size = {parent->height(), parent->width()};
}
