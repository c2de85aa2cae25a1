// The player's interiors of one sub-category, below a tab for each sub-category of the chosen category.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstHotel.h"

class HotelEditState;
class HotelInteriorListContent;
class ToggleTab;
class ToggleTabContent;

class HotelInteriorListView : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<HotelEditState> edit);
  void ShowCategory(HotelInteriorCategory category);  // with its first sub-category
  void Refresh();
  // Ends only with a choice for which the room has space.
  Engine::Task<MstHotelInterior> AwaitSelectPutInterior(Engine::Token token);

 private:
  Engine::Ptr<ToggleTab> _subCategoryView;
  Engine::Ptr<ToggleTabContent> _tabOrigin;
  Engine::Ptr<Engine::ScrollView> _scrollView;
  Engine::Ptr<HotelInteriorListContent> _contentOrigin;
  Engine::Ptr<Engine::SceneObject> _rootEmpty;

  Engine::Ptr<HotelEditState> _edit;
  std::vector<Engine::Ptr<ToggleTabContent>> _tabInstances;
  std::vector<Engine::Ptr<HotelInteriorListContent>> _contentInstances;
  std::vector<int> _subCategoryIds;  // of the tabs on show
  Engine::Event<MstHotelInterior> _putChosen;
};
