#include "Screens/TheaterRoom/Tabs/TheaterStoryTabEntryPoint.h"

#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

FIELDS_IN(TheaterStoryTabEntryPoint, Component, _toStoryDetailButton)

REGISTER ScreenTemplate<TheaterStoryTabEntryPoint>(ScreenName::TheaterRoom_Story);

Task<> TheaterStoryTabEntryPoint::OnSetUp() {
  _toStoryDetailButton->OnlyOnClick(this, [] { return GlobalFooter::OpenStacked(ScreenName::StoryDetail); });
  return TheaterListTabEntryPoint::OnSetUp();
}
