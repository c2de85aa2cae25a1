#include "Screens/Territory/TerritorySceneManager.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Territory/TerritoryContentManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(TerritorySceneManager, BaseLoadWaitScreen, _contentManager, _eventRewardUpObjDataList)
REGISTER ScreenTemplate<TerritorySceneManager>(ScreenName::Territory);

Task<> TerritorySceneManager::Init(SceneParametersPtr parameters) {
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  SoundManager::Inst()->PlayHomeBGM();
  const int tutorialContentID = parameters->Take<int>(AppConstData::ContentRelease::KEY_TUTORIAL);
  co_await _model.LoadData(tutorialContentID, token());
  _contentManager->Initialize(&_model, tutorialContentID);
  for (auto& icon : _eventRewardUpObjDataList) icon.ShowFor(_model.MstEventRewardUpList);
  Common::Inst()->GlobalMenu()->SlideInOverHub(ScreenName::Territory, "Territory");
  co_await BattleSeries::OpenResultOnArrival(token());
}
void TerritorySceneManager::OnDestroy() {
  if (auto hub = Common::Inst(); hub && hub->GlobalFooter()) hub->GlobalFooter()->UpdateTerritoryBadge();
}
