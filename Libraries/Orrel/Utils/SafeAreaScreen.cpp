/*
 * Sets the anchors once at the start, as fractions of the interface's size; with zero offsets the
 * element fills exactly that area.
 */
#include "Libraries/Orrel/Utils/SafeAreaScreen.h"

#include "Engine/Device/Device.h"

using namespace Engine;

COMPONENT(SafeAreaScreen)

void SafeAreaScreen::OnStart() {
  auto area = Device::safeArea.value();
  constexpr float w = Interface::WIDTH, h = Interface::HEIGHT;
  auto element = Get<Element>();
  element->SetAnchors(area.x / w, area.y / h, (area.x + area.w) / w, (area.y + area.h) / h);
  element->SetOffsets({}, {});
}
