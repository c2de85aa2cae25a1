#include "Screens/Tutorial/FirstTutorialContentBase.h"

#include "Screens/BattleResult/BattleResultBase.h"
#include "Screens/Tutorial/TutorialScreens.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(FirstTutorialContentBase, Component, _btnNext)

void FirstTutorialContentBase::Setup(int sceneID, const APIResult&) {
  if (auto result = TutorialScreens::Find<BattleResultBase>(ScreenName(sceneID)))
    result->ButtonStats()->object()->SetActive(false);
  _btnNext->OnlyOnClick(this, &FirstTutorialContentBase::GoOn);
}

Task<> FirstTutorialContentBase::GoOn() {
  _btnNext->clicked.Clear();  // one press is enough
  SoundManager::Inst()->PlayButtonSE();
  co_await ScreenFlows::Open(ScreenName::FirstTutorial);
}
