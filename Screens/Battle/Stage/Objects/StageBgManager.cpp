/*
 * Puts one sprite on all its renderers, chosen by place in the list; a place outside the list
 * changes nothing.
 */
#include "Screens/Battle/Stage/Objects/StageBgManager.h"

using namespace Engine;
COMPONENT(StageBgManager)

void StageBgManager::ChangeBg(int index) {
  if (index >= 0 && index < int(_bgImageList.size())) SetSprite(_bgImageList[size_t(index)].Sprite);
}
void StageBgManager::SetSprite(const Picture& sprite) {
  for (auto& r : _spriteRenderers)
    if (r) r->sprite = sprite;
}
