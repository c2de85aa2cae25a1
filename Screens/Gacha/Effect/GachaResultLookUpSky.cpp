/*
 * Sets up the falling stones, which all get the same picture, rare or normal.
 */
#include "Screens/Gacha/Effect/GachaResultLookUpSky.h"

using namespace Engine;

COMPONENT(GachaResultLookUpSky)
FIELDS_IN(GachaResultLookUpSky, Component, _animatorLookUpSky, _objGachaStone, _spriteStone)

void GachaResultLookUpSky::Init(int gachaType, bool rare) {
  // Type 1 shows one stone and type 5 shows five; any other type, such as 2, shows as many as
  // there are.
  const size_t count = gachaType == GACHA_TYPE_ONE    ? 1
                       : gachaType == GACHA_TYPE_KEEP ? 5
                                                      : _objGachaStone.size();
  for (size_t i = 0; i < _objGachaStone.size(); ++i) {
    _objGachaStone[i]->address = _spriteStone[rare ? STONE_TYPE_RARE : STONE_TYPE_NORMAL];
    _objGachaStone[i]->object()->SetActive(i < count);
  }
}
