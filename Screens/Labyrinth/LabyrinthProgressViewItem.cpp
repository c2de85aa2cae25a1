/*
 * Fills one clip with the colour and icon it is given, and sets the current one to its own height
 * with its marks shown.
 */
#include "Screens/Labyrinth/LabyrinthProgressViewItem.h"

using namespace Engine;

FIELDS_IN(LabyrinthProgressViewItem, Component, Group, _root, _bgImage, _vignetteImage, _currentMarks,
          _currentUpPos)

void LabyrinthProgressViewItem::SetView(const LabyrinthProgressViewData& data) {
  _bgImage->color = data.BgColor;
  SetIcon(data.VignetteSprite);
}
void LabyrinthProgressViewItem::SetCurrentPosActive() {
  _root->position.y = _currentUpPos;
  _currentMarks->SetActive(true);
}
