// What the memorial story adds to both result screens: the battle's name, the player's experience, and the
// way back into the story, which takes the outcome along.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Galge/Data/GalgeBattleData.h"

class BattleResultPlayerExpView;

class GalgeResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  virtual void Setup(const APIResult& apiResult, const GalgeBattleReadyData& battleReadyData);

 protected:
  GalgeBattleResultData _outcome;

 private:
  Engine::Task<> ReturnToStory(int galgeId);

  Engine::Ptr<Engine::Label> _textStage;
  Engine::Ptr<BattleResultPlayerExpView> _battleResultPlayerExpView;
  Engine::Ptr<Engine::Button> BtnHome;
};
