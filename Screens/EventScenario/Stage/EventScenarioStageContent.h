// The row of a chronicle stage. Its start plays the story before it and leads to its lives.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstEventScenario.h"

class EventScenarioStageContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstEventScenarioStage& stage);

 private:
  Engine::Task<> OnClickQuest();
  Engine::Task<> PlayStory(std::string script);

  Engine::Ptr<Engine::Label> _textStage, _textUntilOpen;
  Engine::Ptr<Engine::Button> _buttonBattle;
  Engine::Ptr<Engine::Image> _storyMark;
  Engine::Ptr<Engine::SceneObject> _textCleared, _rootRewards;

  MstEventScenarioStage _stage;
};
