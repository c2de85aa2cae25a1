#include "Screens/PartyEdit/SongSelector/PartyEditSongSelectorWindow.h"

#include "Screens/Help/InfoWindow.h"
#include "Screens/MusicList/MusicCatalog.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/NumberList.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using BattleConst::StageMode;
using SongItem = PartyEditSongSelectorSongItemUi;

COMPONENT(PartyEditSongSelectorWindow)
FIELDS_IN(PartyEditSongSelectorSongItemUi, Component, _checkBox, _button, _imgBg, _txtTitle, _defaultColor,
          _selectedColor)
FIELDS_IN(PartyEditSongSelectorWindow, VantorWindow, _orgItem, _content, _btnYes, _btnNo, _btnHelp,
          _defaultSongMusicId)

// ---------------------------------------------------------------- one song
void SongItem::Init(const MstMusic& song) {
  _songId = song.song_id;
  _txtTitle->text = song.title;
  _button->OnlyOnClick(this, [this] { SetSelected(!IsSelected()); });
  _checkBox->OnChangeMode().Watch(
      this, [this](bool isOn) { _imgBg->color = isOn ? _selectedColor : _defaultColor; });
  SetSelected(false);
}
bool SongItem::IsSelected() const { return _checkBox->IsOn(); }
void SongItem::SetSelected(bool isSelected) { _checkBox->Initialize(isSelected); }

// ---------------------------------------------------------------- the window
bool PartyEditSongSelectorWindow::CanSongSelect(StageMode stageMode, int stageAreaId, int stageId) {
  auto& stagesByMode = MasterData::Inst().MASTER_STAGE_INDEX_DICT;
  auto* stages = stagesByMode.Find(stageMode);
  if (!stages) stages = stagesByMode.Find(StageMode::NONE);
  if (!stages) return true;
  // The stage's own record holds over that of its area, and that over the one of the whole mode.
  for (auto [area, stage] : {std::pair(stageAreaId, stageId), {stageAreaId, 0}, {0, 0}})
    for (auto& record : *stages)
      if (record.stage_area_id == area && record.stage_id == stage)
        return record.song_id == MstStageIndex::SONG_ID_SONG_SELECTOR;
  return true;
}
Task<bool> PartyEditSongSelectorWindow::OpenAsync() {
  auto window = co_await ShowWindow<PartyEditSongSelectorWindow>();
  co_return window && window->_isConfirmed;
}

Task<> PartyEditSongSelectorWindow::Prepare(Token) {
  for (auto& music : MasterData::Inst().MASTER_MUSIC_LIST) {
    if (!IsOffered(music)) continue;
    auto item = _itemList.emplace_back(_orgItem->object()->Clone(_content)->Get<SongItem>());
    item->Init(music);
    item->object()->SetActive(true);
  }
  LoadLiveSongList();
  _btnYes->OnlyOnClick(this, [this] { Confirm(); });
  _btnNo->OnlyOnClick(this, [this] { Close(); });
  _btnHelp->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("PartyEditSongSelect"); });
  co_return;
}
bool PartyEditSongSelectorWindow::IsOffered(const MstMusic& music) const {
  const bool isOwned = music.music_id == _defaultSongMusicId || MusicCatalog::IsPlayable(music);
  return isOwned && music.song_id != 0 && MasterData::Inst().MASTER_SONG_LIST.Contains(music.song_id);
}
void PartyEditSongSelectorWindow::LoadLiveSongList() {
  auto songIds = NumbersOf(Common::Inst()->SharedPrefs->Get(SHARED_PREFS_KEY, ""));
  std::erase(songIds, 0);
  if (songIds.empty()) return SelectAll();
  for (auto& item : _itemList) item->SetSelected(std::ranges::count(songIds, item->SongId()) > 0);
}
void PartyEditSongSelectorWindow::SelectAll() {
  for (auto& item : _itemList) item->SetSelected(true);
}
void PartyEditSongSelectorWindow::Confirm() {
  std::vector<int> songIds;
  for (auto& item : _itemList)
    if (item->IsSelected()) songIds.push_back(item->SongId());
  if (songIds.empty()) {
    return AskYesNo({.Title = "確認", .Message = MESSAGE_NO_SONG}, LayerName::OVERLAY)
        .IfYes(this, &PartyEditSongSelectorWindow::SelectAll);
  }
  Common::Inst()->SharedPrefs->Set(SHARED_PREFS_KEY, Join(",", songIds));
  _isConfirmed = true;
  Close();
}
