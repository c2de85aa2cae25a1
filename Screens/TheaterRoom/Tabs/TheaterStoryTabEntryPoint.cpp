#include "Screens/TheaterRoom/Tabs/TheaterStoryTabEntryPoint.h"

#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

FIELDS_IN(TheaterStoryTabEntryPoint, Component, _toStoryDetailButton)

REGISTER ScreenTemplate<TheaterStoryTabEntryPoint>(ScreenName::TheaterRoom_Story);

Task<> TheaterStoryTabEntryPoint::OnSetUp() {
  _toStoryDetailButton->OnlyOnClick(this, [] { return ScreenFlows::Open(ScreenName::StoryDetail); });
  return TheaterListTabEntryPoint::OnSetUp();
}
