// Lets the player tick the songs that may be played in a battle. The server keeps the choice.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/BattleConst.h"

class CheckBoxButton;
struct MstMusic;

class PartyEditSongSelectorSongItemUi : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstMusic& song);
  int SongId() const { return _songId; }
  bool IsSelected() const;
  void SetSelected(bool isSelected);

 private:
  Engine::Ptr<CheckBoxButton> _checkBox;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imgBg;
  Engine::Ptr<Engine::Label> _txtTitle;
  Engine::Color _defaultColor, _selectedColor;
  int _songId = 0;
};

class PartyEditSongSelectorWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char *SHARED_PREFS_KEY = "live_song_list",
                              *MESSAGE_NO_SONG =
                                  "楽曲を1曲以上選択する必要があります\nすべての楽曲を一括選択しますか？";
  static bool CanSongSelect(BattleConst::StageMode stageMode, int stageAreaId, int stageId);
  static Engine::Task<bool> OpenAsync();  // whether a choice was confirmed

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  bool IsOffered(const MstMusic& music) const;
  void LoadLiveSongList();
  void SelectAll();
  void Confirm();

  Engine::Ptr<PartyEditSongSelectorSongItemUi> _orgItem;
  Engine::Ptr<Engine::SceneObject> _content;
  Engine::Ptr<Engine::Button> _btnYes, _btnNo, _btnHelp;
  int _defaultSongMusicId = 1;  // every player has it
  std::vector<Engine::Ptr<PartyEditSongSelectorSongItemUi>> _itemList;
  bool _isConfirmed = false;
};
