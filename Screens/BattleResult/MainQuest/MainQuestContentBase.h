// What the main quest adds to both result screens: the stage, the player's experience, and the ways on.
#pragma once
#include "Engine/Engine.h"

class BattleResultPlayerExpView;
class CheckBoxButton;

class MainQuestContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  template <class Content>
  static Engine::Ptr<Content> Create(Engine::Ptr<Engine::SceneObject> parent) {
    return Engine::Templates::Create<Content>(Engine::TypeName<Content>(), parent);
  }

  virtual void Setup(int sceneID, Engine::Value apiResult);  // sceneID: of the screen that shows this
  std::function<void()> OnBattle, OnBattleWithoutPartyEdit;  // the next battle; set by the caller after Setup

  Engine::Ptr<Engine::Button> BtnHome, BtnNext;
  Engine::Ptr<CheckBoxButton> ChkBoxSkipPartyEdit, ChkBoxSkipStory;  // a template may leave the second out

 protected:
  virtual bool IsWinContent() const { return false; }

 private:
  void SetupStoryButtons(int sceneID, int clearEpisodeID);
  void SetupBattleButtons(int sceneID);
  Engine::Task<> Leave(int sceneID, bool isBackgroundLive);
  static Engine::Task<> LoadAdv(int clearEpisodeID);
  Engine::Task<> CloseWithReloadAtHome(int sceneID);

  Engine::Ptr<Engine::Label> _textStage, _textHome;
  Engine::Ptr<BattleResultPlayerExpView> _battleResultPlayerExpView;
};
