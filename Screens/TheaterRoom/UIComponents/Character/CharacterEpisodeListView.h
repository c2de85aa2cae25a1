// The episodes that trust with a character opens.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"

class CachedVerticalList;
class CheckBoxButton;
class EpisodePanel;

class CharacterEpisodeListView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<EpisodeInCharacter> episodeList, Engine::Action<EpisodeInGeneric> onClick);

 private:
  void Connect();
  void SetScroll();
  void OnShowItem(EpisodePanel& panel, const EpisodeInCharacter& episode);

  Engine::Ptr<Engine::SceneObject> _objItem, _objEmpty;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<CheckBoxButton> _selectR18Button;
  std::vector<EpisodeInCharacter> _episodeList;
  Engine::Action<EpisodeInGeneric> _onClickEpisode;
};
