// The lesson room: a frame round the tabs of rank-ups, posters and skill lessons, and the keeper of their
// dots.
#pragma once
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class UnitRankUpTabMenuSwitcher;

class UnitRankUpSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  enum class Mode { RankUp, UnitDiary, JobBuff, GloryBuff };
  static constexpr const char* PARAM_KEY_MODE = "unitRankUpMode";

  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  SceneParameters& Parameters() const { return *_parameters; }
  void UpdateTabBadge();

  // These need no open lesson room.
  static void UpdateUnitRankUpBadgeActive();
  static void UpdateUnitDiaryBadgeActive();

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnDestroy() override;

 private:
  void LockUnlessReleased(Mode tab, int contentId);
  Engine::Task<> OnClickButton_Return();

  Engine::Ptr<UnitRankUpTabMenuSwitcher> _navigationTab;
  Engine::Ptr<Engine::Button> _btn_return;
  SceneParametersPtr _parameters;
};
