// The territory: a little town of the facilities in which idols grow, shop and live.
#pragma once
#include "Screens/Territory/TerritoryAPIModel.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Const/ConstPictures.h"

class TerritoryContentManager;

class TerritorySceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnDestroy() override;

 private:
  Engine::Ptr<TerritoryContentManager> _contentManager;
  std::vector<EventRewardUpConst::EventRewardObjData> _eventRewardUpObjDataList;
  TerritoryAPIModel _model;
};
