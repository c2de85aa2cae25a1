/*
 * Two ways to place an element: one takes the parent's sides crosswise in every late update, the
 * other is anchored to the device's safe area once, at the start.
 */
#include "Libraries/Orrel/Utils/UiPlacements.h"

#include "Engine/Device/Device.h"

using namespace Engine;

COMPONENT(UiFitParentWithReplaceXY)
COMPONENT(SafeAreaScreen)

void UiFitParentWithReplaceXY::OnLateUpdate() {
  auto element = Get<Element>(), parent = element->parent();
  if (!parent) return;
  element->SetAnchors(0.5f, 0.5f, 0.5f, 0.5f);
  element->pivot = {0.5f, 0.5f};
  element->position = {};
  element->size = {parent->height(), parent->width()};
}
void SafeAreaScreen::OnStart() {
  auto area = Device::safeArea.value();
  auto w = float(World::current->screenWidth), h = float(World::current->screenHeight);
  auto element = Get<Element>();
  // Pixels become shares of the screen: a y of 120 and a height of 2160 on 2400 give 0.05 and
  // 0.95.
  element->SetAnchors(area.x / w, area.y / h, (area.x + area.w) / w, (area.y + area.h) / h);
  element->SetOffsets({}, {});
}
