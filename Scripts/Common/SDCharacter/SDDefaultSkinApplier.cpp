/*
 * Gathers the part and skin pairs into one set, applies it to the skeleton in one go, and then
 * asks for a redraw if there is a callback.
 */
#include "Scripts/Common/SDCharacter/SDDefaultSkinApplier.h"

#include "Scripts/Common/SDCharacter/SDSkinSet.h"

using namespace Engine;

COMPONENT(SDDefaultSkinApplier)

Task<> SDDefaultSkinApplier::Construct(FigureView& skeleton, std::function<void()> viewUpdateAction, Token) {
  SDSkinSet skins;
  for (auto& s : _defaultSkinSettings) skins.Set(s._part, s._applySkinName);
  skins.Apply(skeleton);
  if (viewUpdateAction) viewUpdateAction();
  return Done();
}
