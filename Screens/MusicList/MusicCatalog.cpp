#include "Screens/MusicList/MusicCatalog.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserMusic.h"

const MstMusic* MusicCatalog::Find(int musicId) { return MasterData::Inst().MASTER_MUSIC_LIST.Find(musicId); }
bool MusicCatalog::IsPlayable(const MstMusic& music) {
  return music.is_default == 1 || UserData::Inst().USER_MUSIC_LIST.Contains(music.music_id);
}
bool MusicCatalog::IsNew(int musicId) {
  auto owned = UserData::Inst().USER_MUSIC_LIST.Find(musicId);
  return owned && owned->is_new == 1;
}
bool MusicCatalog::HasNew(MusicType type) {
  return std::ranges::any_of(UserData::Inst().USER_MUSIC_LIST, [type](auto& owned) {
    auto* music = owned->is_new == 1 ? Find(owned->music_id) : nullptr;
    if (!music) return false;
    return (type != MusicType::BGM && music->song_id > 0) || (type != MusicType::SONG && music->bgm_id > 0);
  });
}

std::vector<const MstMusic*> MusicCatalog::GetMstMusicList(MusicType type) {
  std::vector<const MstMusic*> list;
  for (auto& music : MasterData::Inst().MASTER_MUSIC_LIST) {
    const MusicType own = music.song_id >= 1 ? MusicType::SONG : MusicType::BGM;
    if (music.show_list > 0 && (type == MusicType::ALL || type == own)) list.push_back(&music);
  }
  return list;
}
int MusicCatalog::NextMusicId(MusicType type, int musicId) {
  auto list = GetMstMusicList(type);
  std::erase_if(list, [](auto* music) { return !IsPlayable(*music); });
  if (list.empty()) return musicId;
  auto next = std::ranges::find(list, musicId, &MstMusic::music_id);
  if (next != list.end()) ++next;
  return (next == list.end() ? list.front() : *next)->music_id;
}
