/*
 * Draws the states shared by map objects. Greying out is a tween over one stored value that tints
 * the listed images, while being unreachable works at once through alpha and the images' grey
 * flag, so the two do not overwrite each other.
 */
#include "Screens/Labyrinth/Object/LabyrinthObjectBase.h"

#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;

FIELDS_IN(LabyrinthObjectBase, Component, _alreadyObject, _mainObject, _grayOutObjects, _grayOutColor,
          _unreachableAlpha)

void LabyrinthObjectBase::SetGrayOutFlag(bool isGrayOut) {
  // The call is virtual, so a derived class's version runs here too.
  if (isGrayOut) ShowObjectByAlreadyPosition(false);
  // Without this, an older fade would go on writing the same value against the new one.
  _grayOutFade.Kill();
  // It starts from the present greyness: a fade reversed at 0.4 runs back from 0.4 without a jump.
  _grayOutFade = Animate(this, _grayness, isGrayOut ? 1.f : 0.f, LabyrinthConst::GRAY_OUT_FADE_TIME,
                         [this](float grayness) {
                           _grayness = grayness;
                           for (auto& image : _grayOutObjects)
                             image->color = Between(Color(), _grayOutColor, grayness);
                         });
}
void LabyrinthObjectBase::ShowObjectByAlreadyPosition(bool isShow) { _alreadyObject->SetActive(isShow); }
void LabyrinthObjectBase::ShowUnreachable(bool isShow) {
  _mainObject->alpha = isShow ? _unreachableAlpha : 1;
  for (auto& image : _grayOutObjects) image->grey = isShow;
}
