// The jukebox: all music of the game by tabs, what there is to know about a piece, and the choice of the one
// that plays at home.
#pragma once
#include "Screens/MusicList/MusicCatalog.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class MusicListTitleContent;
class MusicPlayerView;
class ToggleTab;

class MusicListSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  using MusicType = MusicCatalog::MusicType;

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnDestroy() override;

 private:
  Engine::Task<> InitData();
  void InitBtns();
  void SetupMenu();
  void SelectTab(int index);
  void UpdateListContent();
  void UpdateBadges();
  void UpdateRows();
  void UpdateView();
  Engine::Task<> ShowDuration(int musicId);
  Engine::Task<> Select(int musicId);
  Engine::Task<> MarkAsSeen(int musicId);
  Engine::Task<> OnClickBtnHomeBgm();
  Engine::Task<> Reload();
  Engine::Task<> Return();

  Engine::Ptr<MusicPlayerView> _player;
  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _badges;  // by type
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::SceneObject> _rootMusicList, _rootEmptyList, _rootSelectedMusicInfo,
      _rootHasntMusicInfo;
  Engine::Ptr<Engine::Label> _txtSelectedMusicTitle, _txtSelectedMusicDetail, _txtSelectedMusicLyricsist,
      _txtSelectedMusicComposer, _txtSelectedMusicDuration, _txtMusicRoute;
  Engine::Ptr<Engine::Button> _btnHomeBgm, _btnSystem, _btnReturn;

  std::vector<Engine::Ptr<MusicListTitleContent>> _showListContent;
  MusicType _shownType = MusicType::ALL;
  int _homeMusicId = 0, _selectedMusicId = 0;
  Engine::CancelSource _duration;
};
