// The series of memories, all of them or those with one character.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Scripts/Common/UI/ViewPool.h"

class CharacterFilter;
class EpisodeMemoryCategoryItem;

class EpisodeMemoryCategorySelector : public Engine::Component {
 public:
  HAS_FIELDS
  void SetActive(bool isActive) { object()->SetActive(isActive); }
  // `onSelect` gets the place in this list, whatever the filter hides.
  void Prepare(std::vector<EpisodeCategoryInMemory> categoryDataList, Engine::Action<size_t> onSelect);

 private:
  void SetScroll();

  Engine::Ptr<EpisodeMemoryCategoryItem> _templateScrollItem;
  Engine::Ptr<Engine::SceneObject> _objEmpty;
  Engine::Ptr<CharacterFilter> _characterSelector;
  std::vector<EpisodeCategoryInMemory> _originalCategoryDataList;
  ViewPool<EpisodeMemoryCategoryItem> _items;
  Engine::Action<size_t> _onSelect;
};
