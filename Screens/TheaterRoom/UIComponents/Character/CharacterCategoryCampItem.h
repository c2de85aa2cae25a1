// The characters of one label, beside its logo.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeCategories.h"

class CharacterCategoryIcon;

class CharacterCategoryCampItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const std::vector<EpisodeCategoryInCharacter>& dataList, Engine::Action<int> onClick);
  int CampId() const { return _campId; }

 private:
  Engine::Ptr<CharacterCategoryIcon> _charaIcon;
  Engine::Ptr<Engine::Image> _imgCampLogo;
  Engine::Ptr<Engine::SceneObject> _imgCompanyLogo;
  int _campId = 0;
};
