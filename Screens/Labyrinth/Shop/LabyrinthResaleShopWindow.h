// The shop that can be opened anywhere on the floor. Closing it tells the server that its goods were seen.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LabyrinthShopPage;
class ToggleTab;

class LabyrinthResaleShopWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create();

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<LabyrinthShopPage> _resaleShopPage, _unitMemoryPage;
  std::vector<Engine::Ptr<Engine::SceneObject>> _tabShopBadges;
  Engine::Ptr<Engine::Image> _unitImage;
};
