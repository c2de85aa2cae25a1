/*
 * Switches the parts to one variant by its index.
 */
#include "Screens/Dungeon/Gimmick/DungeonGimmickChangeObject.h"

using namespace Engine;

void DungeonGimmickChangeObject::Change(int index) {
  for (auto& part : _valueListList) {
    // A list too short for the index leaves that property as it was; a negative index becomes huge
    // and changes nothing.
    if (size_t(index) < part._color.size()) part._root->color = part._color[index];
    if (size_t(index) < part._sprite.size()) part._root->sprite = part._sprite[index];
  }
}
