// Two bars of tabs: the categories of interiors, and the sub-categories of the chosen one.
#pragma once
#include "Engine/Engine.h"

class ToggleTab;

class InteriorCategoryTabs : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Action<int> onSelectSubCategory);  // tells of the very first at once
  void OfferAgain();                                   // the chosen sub-category, after a dropped request

 private:
  void ShowCategory(int categoryId);

  Engine::Ptr<ToggleTab> _categoryTab, _subCategoryTab;
  Engine::Ptr<Engine::Toggle> _subTabOrigin;
  Engine::Action<int> _onSelectSubCategory;
};
