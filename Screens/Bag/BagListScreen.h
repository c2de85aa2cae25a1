// The bag: every item, crystal and charm of the player, and the accessories that nobody wears.
#pragma once
#include "Screens/Bag/BagDataInfo.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class ToggleTab;

class BagListScreen : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* TEMPLATE = "BagWindow";

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnOpenCompleted() override;

 private:
  void ReloadTab();
  void ShowTab(bool isAnimated);
  Engine::Task<> ShowFirstTutorial();

  Engine::Ptr<ToggleTab> toggleTab;
  Engine::Ptr<CachedVerticalList> verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<Engine::SceneObject> _emptyList;
  std::vector<Engine::Ptr<Engine::SceneObject>> _tabBadges;
  Engine::Ptr<Engine::Button> buttonTutorial, btnOpenAutoDisassembleSetting;

  std::vector<BagDataInfo> _filteredList;
};
