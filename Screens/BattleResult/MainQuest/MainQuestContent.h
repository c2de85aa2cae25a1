// What the main quest adds to the result screens: the stage, the player's experience, the rewards, and the
// ways on.
#pragma once
#include "Engine/Engine.h"

class BattleResultPlayerExpView;

class MainQuestContentBase : public Engine::Component {
 public:
  static constexpr auto MESSAGE_ABORT =
      "連続ライブを中断すると、ライブの進行状況が\nリセットされ最初からの挑戦となります。\n中断しますか？";
  template <class T>
  static Engine::Ptr<T> Create(Engine::Ptr<Engine::SceneObject> parent) {
    auto content = Engine::SceneObject::Create("MainQuestContent", parent)->Add<T>();
    content->Build();
    return content;
  }
  virtual void Setup(int sceneID, Engine::Value apiResult);  // sceneID: of the screen that shows this
  std::function<void()> OnBattle, OnBattleWithoutPartyEdit;  // the next battle; set by the caller after Setup
  bool IsBackgroundLive() const;
  virtual void Build();

  Engine::Ptr<Engine::Button> BtnHome, BtnNext;
  Engine::Ptr<Engine::Toggle> ChkBoxSkipPartyEdit, ChkBoxSkipStory;

 protected:
  virtual bool IsWin() const = 0;
  // At once, or after a question when leaving would end a series of battles.
  Engine::Task<> TryBackWithAbortConfirmAsync(std::function<void()> onYes);
  Engine::Ptr<Engine::SceneObject> _row;  // between the stage and the buttons

 private:
  void SetHomeText(const std::string& text);
  void GoHome();
  Engine::Task<> LoadAdv(int clearEpisodeID);
  Engine::Task<> CloseWithReloadAtHome(int sceneID);
  Engine::Ptr<Engine::Label> _textStage;
  Engine::Ptr<BattleResultPlayerExpView> _battleResultPlayerExpView;
};

class MainQuestWinContent : public MainQuestContentBase {
 public:
  static constexpr float WAIT_SECONDS_TO_START_NEW_UNIT_SEQUENCE = 2;
  void Setup(int sceneID, Engine::Value apiResult) override;
  void Build() override;

 protected:
  bool IsWin() const override { return true; }

 private:
  void SetupRewards(const Engine::Value& apiResult);
  void SetupNextBattle(const Engine::Value& apiResult);
  Engine::Ptr<Engine::SceneObject> _rootReward;
};

class MainQuestLoseContent : public MainQuestContentBase {
 public:
  void Setup(int sceneID, Engine::Value apiResult) override;

 protected:
  bool IsWin() const override { return false; }
};
