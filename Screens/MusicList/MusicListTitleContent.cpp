#include "Screens/MusicList/MusicListTitleContent.h"

#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(MusicListTitleContent)
FIELDS_IN(MusicListTitleContent, Component, _rootIdle, _rootPlaying, _rootSelected, _rootNew, _rootHomeMusic,
          _lockedIcon, _txtTitle, _btnSelect)

void MusicListTitleContent::Init(const MstMusic& music, bool isLocked, Action<> onSelect) {
  _musicId = music.music_id;
  object()->name = Format("Music{0}", _musicId);
  _mainTitle = music.title;
  _subTitle = music.sub_title;
  _lockedIcon->object()->SetActive(isLocked);
  _btnSelect->OnlyOnClick(this, [onSelect] { onSelect(); });
  SetNewView(false);
  UpdateView(false, false, false);
}
void MusicListTitleContent::UpdateView(bool isPlaying, bool isSelected, bool isHomeMusic) {
  _rootPlaying->SetActive(isPlaying);
  _rootIdle->SetActive(!isPlaying && !_lockedIcon->object()->active());
  _rootSelected->SetActive(isSelected);
  _rootHomeMusic->SetActive(isHomeMusic);
  const char* deco = isSelected ? DECO_SUB_TITLE_SELECTED : DECO_SUB_TITLE_NORMAL;
  _txtTitle->text = _subTitle.empty() ? _mainTitle : _mainTitle + "\n" + deco + _subTitle;
  _txtTitle->color = isSelected ? ConstUIColor::STRING_SELECTED : ConstUIColor::STRING_BLACK;
  _lockedIcon->color = isSelected ? ConstUIColor::ICON_SELECTED : ConstUIColor::ICON_NORMAL;
  if (isSelected) SetNewView(false);
}
