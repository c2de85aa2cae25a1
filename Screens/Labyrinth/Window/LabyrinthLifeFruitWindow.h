// Spends a life fruit on all idols. The weakest stand first.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;
class LabyrinthUnitListPage;

class LabyrinthLifeFruitWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Task<> UseLifeFruit();

  Engine::Ptr<LabyrinthUnitListPage> _page;
  Engine::Ptr<CurrencyView> _amountView;
  Engine::Ptr<Engine::Button> _yesButton;
  std::vector<int64_t> _labyUserUnitId;
};
