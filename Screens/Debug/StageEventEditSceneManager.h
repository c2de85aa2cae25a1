// Puts up a stage on which nobody fights, for an editor of the songs' timelines to play on.
#pragma once
#include "Libraries/Orrel/Framework/BaseUIBehaviour.h"
#include "Screens/Battle/Data/StageConst.h"

class BattleStageDirector;
class BattleStartParams;
class BattleUIManager;
class EventTimeline;
class ExSkillCutInPlayTestor;

class StageEventEditSceneManager : public BaseUIBehaviour {
 public:
  HAS_FIELDS
  bool IsInited = false;
  Engine::Action<> OnReload, OnRequestOpenEditorMenu;
  int SongBpm() const { return _songBpm; }
  Engine::Ptr<BattleStageDirector> StageDirector() const;

  // ---- for the editor. A timeline named "song_000123_150_evtl" brings that song at that tempo.
  void OnEventTimelineRefresh(std::shared_ptr<EventTimeline> evtl, const std::string& name);
  void OnEventTimelinePlayingModeChanged(bool isEnter);
  float GetDspClockDeltaTime();

 protected:
  void OnCreate() override;
  void OnButton(std::string name) override;
  void OnToggle(std::string name, bool isOn, bool isInit) override;

 private:
  Engine::Task<> Launch();
  Engine::Task<> Init();
  Engine::Task<> ReloadStage();
  std::shared_ptr<BattleStartParams> CreateStartParams() const;

  int _fieldBgBattleId = 0, _songId = 10, _songBpm = 170;
  StageConst::StageFieldType _fieldType = StageConst::StageFieldType::IDOL_VS_FAN;
  std::vector<int> _playerUnitIdList, _enemyUnitIdList;  // by slot; 0 leaves one empty
  Engine::Ptr<ExSkillCutInPlayTestor> _cutInTestor;
  Engine::Ptr<BattleUIManager> _battleUi;
  bool _isOpenBattleUi = false;
};
