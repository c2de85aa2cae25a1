#include "Screens/MusicList/MusicListSceneManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/MusicList/MusicListTitleContent.h"
#include "Screens/MusicList/MusicPlayerView.h"
#include "Screens/SystemMenu/SystemMenuWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/MusicNewTitleListWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

FIELDS_IN(MusicListSceneManager, BaseLoadWaitScreen, _player, _toggleTab, _badges, _scrollRect,
          _rootMusicList, _rootEmptyList, _rootSelectedMusicInfo, _rootHasntMusicInfo, _txtSelectedMusicTitle,
          _txtSelectedMusicDetail, _txtSelectedMusicLyricsist, _txtSelectedMusicComposer,
          _txtSelectedMusicDuration, _txtMusicRoute, _btnHomeBgm, _btnSystem, _btnReturn)
REGISTER ScreenTemplate<MusicListSceneManager>(ScreenName::MusicList);

// ---------------------------------------------------------------- coming and going
Task<> MusicListSceneManager::Init(SceneParametersPtr) {
  co_await InitData();
  _selectedMusicId = _homeMusicId;
  InitBtns();
  _toggleTab->OnChangeTab = [this](int index) { SelectTab(index); };
  SelectTab(int(_shownType));
  SetupMenu();
  SoundManager::Inst()->SetMuteUnFocused(false);
  _player->OnMusicChanged.Add(this, [this] { UpdateRows(); });
  _player->OnPeriodOver.Add(
      this, [this] { Tell("曲の視聴期限が過ぎました").Then(this, &MusicListSceneManager::Reload); });
  _player->PlayMusic(_homeMusicId, MusicType::ALL);
}
Task<> MusicListSceneManager::InitData() {
  const auto reply = co_await Server::Change("MusicList", "index").With(token());
  MasterData::Inst().UpdateData(reply);
  _homeMusicId = reply["home_music_id"].Or(0);
  if (const auto titles = reply["new_music_titles"].As<Table<MusicNewTitleData>>(); !titles.empty())
    ShowWindow<MusicNewTitleListWindow>({titles.begin(), titles.end()});
}
void MusicListSceneManager::InitBtns() {
  _btnHomeBgm->OnlyOnClick(this, [this] { return OnClickBtnHomeBgm(); });
  _btnReturn->OnlyOnClick(this, [this] { return Return(); });
  _btnSystem->OnlyOnClick(this, [] { ShowWindow<SystemMenuWindow>(); });
}
void MusicListSceneManager::SetupMenu() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutWithFooter();
  menu->SetHelpButton([] { ShowWindow<InfoWindow>("MusicList"); });
  SetPanelTitleView("ミュージック", HeaderColorMode::HOME);
}
Task<> MusicListSceneManager::Reload() {
  TouchGuardScope guard;
  _selectedMusicId = 0;
  co_await UnlessDropped(InitData(), token());
  UpdateListContent();
}
Task<> MusicListSceneManager::Return() { return ScreenFlows::GoBack(ScreenName::Home); }
void MusicListSceneManager::OnDestroy() {
  if (SoundManager::HasInstance()) SoundManager::Inst()->SetMuteUnFocused(true);
}

// ---------------------------------------------------------------- the list
void MusicListSceneManager::SelectTab(int index) {
  _shownType = MusicType(index);
  UpdateListContent();
  _scrollRect->SetVerticalNormalizedPosition(1);
}
void MusicListSceneManager::UpdateListContent() {
  _rootMusicList->DestroyChildren();
  _showListContent.clear();
  auto list = MusicCatalog::GetMstMusicList(_shownType);
  SortBy(list, Descending{&MstMusic::priority});
  for (auto* music : list) {
    auto row = Templates::Create<MusicListTitleContent>("MusicListTitleContent", _rootMusicList);
    row->object()->name = Format("Music{0}", music->music_id);
    row->Init(*music, !MusicCatalog::IsPlayable(*music),
              {this, [this, id = music->music_id] { return Select(id); }});
    _showListContent.push_back(row);
  }
  _rootEmptyList->SetActive(list.empty());
  UpdateView();
}
void MusicListSceneManager::UpdateBadges() {
  for (int type = 0; auto& badge : _badges) badge->SetActive(MusicCatalog::HasNew(MusicType(type++)));
}
void MusicListSceneManager::UpdateRows() {
  for (auto& row : _showListContent) {
    const int id = row->MusicId();
    row->SetNewView(MusicCatalog::IsNew(id));
    row->UpdateView(id == _player->PlayingMusicId(), id == _selectedMusicId, id == _homeMusicId);
  }
}

// ---------------------------------------------------------------- the selected piece
Task<> MusicListSceneManager::Select(int musicId) {
  if (musicId == _selectedMusicId) co_return;
  if (MusicCatalog::IsNew(musicId)) co_await UnlessDropped(MarkAsSeen(musicId), token());
  _selectedMusicId = musicId;
  auto* music = MusicCatalog::Find(musicId);
  if (music && MusicCatalog::IsPlayable(*music) && musicId != _player->PlayingMusicId())
    _player->PlayMusic(musicId, _shownType);
  UpdateView();
}
Task<> MusicListSceneManager::MarkAsSeen(int musicId) {
  co_await Server::Change("MusicList", "updateUserMusicIsNew", {{"music_id", musicId}}).With(token());
}
void MusicListSceneManager::UpdateView() {
  auto* music = MusicCatalog::Find(_selectedMusicId);
  const bool hasMusic = music && MusicCatalog::IsPlayable(*music);
  _txtSelectedMusicTitle->text = music ? music->title : "";
  _rootSelectedMusicInfo->SetActive(hasMusic);
  _rootHasntMusicInfo->SetActive(music && !hasMusic);
  _txtSelectedMusicDuration->text = "";
  if (music) {
    _txtSelectedMusicDetail->text = WithLineBreaks(music->detail);
    _txtSelectedMusicLyricsist->text = music->lyricist.empty() ? "" : "作詞：" + music->lyricist;
    _txtSelectedMusicComposer->text = music->composer.empty() ? "" : "作曲：" + music->composer;
    _txtMusicRoute->text = WithLineBreaks(music->route);
    ShowDuration(music->music_id).Forget();
  }
  _btnHomeBgm->interactable = hasMusic && _selectedMusicId != _homeMusicId;
  UpdateRows();
  UpdateBadges();
}
Task<> MusicListSceneManager::ShowDuration(int musicId) {
  auto sound = SoundManager::Inst();
  _txtSelectedMusicDuration->text = TimeSpanExtensions::ToClockString({});
  co_await sound->PreloadBGM(musicId).With(_duration.Renew(token()));
  _txtSelectedMusicDuration->text =
      TimeSpanExtensions::ToClockString(TimeSpan::FromSeconds(int(sound->GetBGMLength(musicId))));
}
Task<> MusicListSceneManager::OnClickBtnHomeBgm() {
  const auto reply =
      co_await Server::Change("MusicList", "updateHomeMusic", {{"music_id", _selectedMusicId}}).With(token());
  _homeMusicId = reply["UserHomeSetting"]["music_id"].Or(_homeMusicId);
  SoundManager::Inst()->HomeBgmMusicId = _homeMusicId;
  UpdateView();
  Tell("ホームBGMを変更しました");
}
