#include "Screens/TheaterRoom/Tabs/TheaterGalgeTabEntryPoint.h"

#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

static const ScreenTemplate<TheaterGalgeTabEntryPoint> galgeTab(ScreenName::TheaterRoom_Galge);
