// One piece of music in the list.
#pragma once
#include "Engine/Engine.h"

struct MstMusic;

class MusicListTitleContent : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char *DECO_SUB_TITLE_NORMAL = "<size=26><color=#6e647dbf>",
                              *DECO_SUB_TITLE_SELECTED = "<size=26><color=#287d7dbf>";
  void Init(const MstMusic& music, bool isLocked, Engine::Action<> onSelect);
  void UpdateView(bool isPlaying, bool isSelected, bool isHomeMusic);
  void SetNewView(bool isNew) { _rootNew->SetActive(isNew); }
  int MusicId() const { return _musicId; }

 private:
  Engine::Ptr<Engine::SceneObject> _rootIdle, _rootPlaying, _rootSelected, _rootNew, _rootHomeMusic;
  Engine::Ptr<Engine::Label> _lockedIcon, _txtTitle;
  Engine::Ptr<Engine::Button> _btnSelect;
  std::string _mainTitle, _subTitle;
  int _musicId = 0;
};
