// Tells what a team of one label earns, and which of it the tapped team has.
#pragma once
#include "Screens/PartyEdit/PartyEditSceneUtil.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PartyBonusDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int KELDRA_BONUS_COUNT = 5;
  static void Create(PartyEditSceneUtil::PartyBonusShowType type);
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 private:
  using VantorWindow::Init;
  void Init(PartyEditSceneUtil::PartyBonusShowType type);
  std::vector<Engine::Ptr<Engine::Image>> _rows, _keldraRows;
  std::vector<Engine::Ptr<Engine::Label>> _texts, _keldraTexts;
  Engine::Ptr<Engine::Button> _btnClose;
};
