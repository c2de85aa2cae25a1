// A facility's level, and the offer to raise it once its experience suffices.
#pragma once
#include "Screens/Sugoroku/SugorokuData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuSpace;

class SugorokuSpaceLevelUpWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Whether the player wants it raised.
  static Engine::Task<bool> Create(Sugoroku::SpaceType spaceType, SugorokuData::Shared data,
                                   Engine::Token flow);
  void Init(Sugoroku::SpaceType spaceType, const SugorokuData::Shared& data);

 private:
  Engine::Ptr<SugorokuSpace> _preview;
  Engine::Ptr<Engine::Label> _textName, _textDetail, _textExp;
  Engine::Ptr<Engine::Image> _imageExp;
  Engine::Ptr<Engine::SceneObject> _rootLevelUpConfirm;
  Engine::Ptr<Engine::Button> _buttonLevelUp;
  bool _isLevelUp = false;
};
