#include "Scripts/Common/Window/MusicDescriptionWindow.h"

#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/Icon/MusicIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(MusicDescriptionWindow)
REGISTER GiftDetail(GiftData::GiftType::MUSIC,
                    [](const GiftData& gift, bool) { ShowWindow<MusicDescriptionWindow>(gift.ID); });
FIELDS_IN(MusicDescriptionWindow, VantorWindow, _textName, _rootMusicIcon, _textSubTitle, _textDescription,
          _textRoute)

void MusicDescriptionWindow::Init(int musicId) {
  MusicIcon::Create(_rootMusicIcon, 1)->Init(musicId);
  auto* music = MasterData::Inst().MASTER_MUSIC_LIST.Find(&MstMusic::music_id, musicId);
  if (!music) {
    Log::Write(LogType::ERROR, Format("Music ID {0} not found in MASTER_MUSIC_LIST.", musicId));
    return;
  }
  _textName->text = music->title;
  _textSubTitle->text = music->sub_title;
  _textDescription->text =
      WithLineBreaks(music->detail) + "\n作詞：" + music->lyricist + "\n作曲：" + music->composer;
  _textRoute->text = music->route;
}
