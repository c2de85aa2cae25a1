/*
 * Derives a mirrored figure's skin name from the side its name ends in: "ArmFL" gives "ArmFR".
 */
#include "Scripts/AssetCatalog/SDEventSettings.h"

using namespace Engine;

// Without such an ending, ReverseSkinName stays as it was.
void SDSkinEvent::Init() {
  for (auto [end, other] : {std::pair{"FL", "FR"}, {"BL", "BR"}, {"FR", "FL"}, {"BR", "BL"}})
    if (SkinName.ends_with(end)) {
      ReverseSkinName = Replace(SkinName, end, other);
      return;
    }
}
