// The board game's own achievements, with their rewards.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuSceneManager;

class SugorokuAchievementParts : public Engine::Component {
 public:
  FIELDS(_textCondition, _textCount, _textCountMax, _imageProgressBar, _textReceive, _buttonReceive,
         _rootReward)
  void Init(const MstSugorokuAchievement& step, Engine::Action<> onReceive);

 private:
  Engine::Ptr<Engine::Label> _textCondition, _textCount, _textCountMax, _textReceive;
  Engine::Ptr<Engine::Image> _imageProgressBar;
  Engine::Ptr<Engine::Button> _buttonReceive;
  Engine::Ptr<Engine::SceneObject> _rootReward;
};

class SugorokuAchievementWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<SugorokuSceneManager> manager) { _manager = manager; }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void CreateParts(const APIResult& reply);
  Engine::Task<> Receive(int seriesId, int receiveId);

  Engine::Ptr<SugorokuAchievementParts> _templateAchievementParts;
  Engine::Ptr<Engine::SceneObject> _rootAchievement;
  Engine::Ptr<SugorokuSceneManager> _manager;
};
