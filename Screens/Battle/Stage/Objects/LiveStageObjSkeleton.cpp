#include "Screens/Battle/Stage/Objects/LiveStageObjSkeleton.h"

#include "Engine/Figure/FigureView.h"

using namespace Engine;
COMPONENT(LiveStageObjSkeleton)

void LiveStageObjSkeleton::OnInitLiveStage() {
  for (auto& f : object()->GetAll<FigureRenderer>(true)) _rendererList.push_back(f);
  BaseLiveStageObj::Init();
}
