/*
 * Hands the object's figure renderers to the base class before its Init runs; the class's own Init
 * does nothing.
 */
#include "Screens/Battle/Stage/Objects/LiveStageObjSkeleton.h"

#include "Engine/Figure/FigureView.h"

using namespace Engine;
COMPONENT(LiveStageObjSkeleton)

void LiveStageObjSkeleton::OnInitLiveStage() {
  for (auto& f : object()->GetAll<FigureRenderer>(true))
    AddRenderer(f, ColorControlMode::SET_PROPERTY_WITH_LIGHT_INTENSITY);
  BaseLiveStageObj::Init();
}
