#include "Screens/Tutorial/MainStoryTutorialAdvObjectReference.h"

#include "Screens/Home/HomeMainQuestButton.h"
#include "Screens/Tutorial/TutorialScreens.h"

AdvObjectReferenceBase::Lookup MainStoryTutorialAdvObjectReference::GetReference(int) {
  const std::string quest = "Host/Home(Clone)/HomeScreen/Container/Live/ButtonQuest";
  auto button = [] { return TutorialScreens::Find<HomeMainQuestButton>(ScreenName::Home); };
  Table table;
  table.Add(quest, button, &HomeMainQuestButton::ButtonQuest);
  table.Add(quest + "/ImageStart", button, &HomeMainQuestButton::ImageStart);
  table.Add(quest + "/Progress", button, &HomeMainQuestButton::ObjProgress);
  table.Add(quest + "/Progress/Area", button, &HomeMainQuestButton::ObjArea);
  table.Add(quest + "/Progress/Area/AreaText", button, &HomeMainQuestButton::ObjAreaText);
  table.Add(quest + "/Progress/Area/AreaValue", button, &HomeMainQuestButton::ObjAreaValue);
  table.Add(quest + "/Progress/Area/Line", button, &HomeMainQuestButton::ObjLine);
  return table;
}
