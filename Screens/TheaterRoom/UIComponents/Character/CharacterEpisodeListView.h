// The episodes that trust with a character opens.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"

class CachedVerticalList;

class CharacterEpisodeListView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<EpisodeInCharacter> episodeList, Engine::Action<EpisodeInGeneric> onClick);

 private:
  void OnShowItem(Engine::Ptr<Engine::Element> item, int index);

  Engine::Ptr<Engine::SceneObject> _objItem, _objEmpty;
  Engine::Ptr<CachedVerticalList> _verticalList;
  std::vector<EpisodeInCharacter> _episodeList;
  Engine::Action<EpisodeInGeneric> _onClickEpisode;
};
