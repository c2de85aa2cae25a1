// One series of memories: its still, its memories and its bonus. Pieces that the player has not seen on the
// still yet are revealed here.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class MemoryIconRow;
class MemorySeriesIconL;
class MemorySeriesStatusView;
class SwitchViewByMemorySeriesId;
class UnitMemoryDetailSeriesIconForAnime;
struct MstMemorySeries;

class UnitMemoryDetailSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override;

 private:
  void SetCommonUI();
  Engine::Task<> SetUI(int seriesId);
  void ShowSeries(const MstMemorySeries& series);
  void ShowBonus(const MstMemorySeries& series);
  Engine::Task<> SwitchSeries(int seriesId);
  Engine::Task<> PlayAnimeProc();
  Engine::Task<> PlayAnime();
  Engine::Task<> Back();

  Engine::Ptr<Engine::Button> _btnBack, _btnToTheaterRoom;
  Engine::Ptr<Engine::SceneObject> _objTheaterRoomLock, _objTheaterRoomBadge, _objNotOpen;
  Engine::Ptr<Engine::Label> _textSeriesName, _textOpenStillReason, _textOpenStatusReason;
  Engine::Ptr<MemorySeriesIconL> _memorySeriesIcon;
  Engine::Ptr<MemoryIconRow> _memoryIconView;
  Engine::Ptr<MemorySeriesStatusView> _memorySeriesStatusView;
  Engine::Ptr<SwitchViewByMemorySeriesId> _switchView;
  Engine::Ptr<UnitMemoryDetailSeriesIconForAnime> _templateAnime;

  SceneParametersPtr _parameters;
  int _seriesId = 0;  // the one on show
};
