// The field: a board of the modes in which idols compete and explore.
#pragma once
#include "Screens/Field/FieldAPIModel.h"
#include "Screens/Home/ContentReleaseLockImageSet.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/ConstPictures.h"

class AutoProgressBackgroundNotice;
class FieldContent;
class FieldEventDungeonBanner;

class FieldSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  struct Target {
    int contentId;
    ScreenName screen;
  };
  static Target TargetOf(const FieldContent& content);
  void DecisionCloseContents(FieldContent& content);
  Engine::Task<> ShowUnlocked();
  Engine::Task<> GoTo(Target target);

  Engine::Ptr<Engine::SceneObject> _touchGuard;
  std::vector<Engine::Ptr<FieldContent>> _fieldContentList;
  std::vector<EventRewardUpConst::EventRewardObjData> _eventRewardUpObjDataList;
  Engine::Ptr<AutoProgressBackgroundNotice> _labyrinthAutoProgressNotice;
  Engine::Ptr<FieldEventDungeonBanner> _eventDungeonBanner;
  FieldAPIModel _model;
  std::vector<std::unique_ptr<ContentReleaseLockImageSet>> _lockImageSets;
};
