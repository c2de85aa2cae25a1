// The episodes that trust with a character opens.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"

class CachedVerticalList;

class CharacterEpisodeListView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<EpisodeInCharacter> episodeList, Engine::Action<EpisodeInGeneric> onClick);

 private:
  Engine::Ptr<Engine::SceneObject> _objItem, _objEmpty;
  Engine::Ptr<CachedVerticalList> _verticalList;
};
