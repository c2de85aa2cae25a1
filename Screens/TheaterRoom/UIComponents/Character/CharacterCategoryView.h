// All characters who have episodes, by label, with a filter that begins at "all" each time.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeCategories.h"

class CharacterCategoryCampItem;
class UnitFilterManager;

class CharacterCategoryView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "TheaterCharacterTop";
  void Init(const std::vector<EpisodeCategoryInCharacter>& categoryList, Engine::Action<int> onClickCategory);

 private:
  void ShowScrollByCamp();

  Engine::Ptr<CharacterCategoryCampItem> _scrollItem;
  Engine::Ptr<UnitFilterManager> _unitFilterManager;
  Engine::Ptr<Engine::SceneObject> _objEmpty;
  std::vector<Engine::Ptr<CharacterCategoryCampItem>> _scrollItemList;
};
