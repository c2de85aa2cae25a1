#include "Screens/BattleResult/MainQuest/MainQuestLoseContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/BattleResult/ResultShortcuts.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/ContentLock.h"

using namespace Engine;
namespace ContentID = AppConstData::ContentRelease::ContentID;

COMPONENT(MainQuestLoseContent)
FIELDS_IN(MainQuestLoseContent, MainQuestContentBase, _buttonGacha, _buttonIdol, _buttonReinforce,
          _buttonShop, _rootDisableReinforce, _rootDisableShop)

void MainQuestLoseContent::Setup(int sceneID, Value apiResult) {
  MainQuestContentBase::Setup(sceneID, apiResult);
  ResultShortcuts{.Gacha = _buttonGacha,
                  .Idol = _buttonIdol,
                  .Reinforce = _buttonReinforce,
                  .Shop = _buttonShop,
                  .AsksToAbort = true}
      .Init();
  LockUnlessReleased(_buttonReinforce, _rootDisableReinforce, ContentID::CONTENT_ID_UNIT_RANK_UP);
  LockUnlessReleased(_buttonShop, _rootDisableShop, ContentID::CONTENT_ID_SHOP);
}

void MainQuestLoseContent::LockUnlessReleased(Ptr<Button> button, Ptr<SceneObject> lock, int contentId) {
  lock->SetActive(!ContentLock::IsOpen(contentId));
  if (lock->active()) button->OnlyOnClick(this, [contentId] { ContentLock::Explain(contentId); });
}
