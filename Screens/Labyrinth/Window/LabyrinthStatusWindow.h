// How the idols are: all of them, or those in rented costumes.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LabyrinthUnitListPage;
class ToggleTab;

class LabyrinthStatusWindow : public VantorWindow {
 public:
  HAS_FIELDS
  enum class PageIndex { UNIT_LIST, BUFF };

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void ShowPage(PageIndex page);

  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<LabyrinthUnitListPage> _page;
};
