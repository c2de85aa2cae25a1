#include "Screens/TheaterRoom/Tabs/TheaterGalgeTabEntryPoint.h"

#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

REGISTER ScreenTemplate<TheaterGalgeTabEntryPoint>(ScreenName::TheaterRoom_Galge);
