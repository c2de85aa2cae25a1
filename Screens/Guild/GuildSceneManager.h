// The home of the player's own group. It also carries out every change to the group, so that a change goes on
// when the window that asked for it has closed.
#pragma once
#include "Screens/Guild/GuildEmblems.h"
#include "Screens/Guild/GuildRules.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class GuildBackScreenController;
class GuildNewsController;
class GuildSceneNavigator;
class GuildUnitManager;

class GuildSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static Engine::Ptr<GuildSceneManager> Inst() { return _inst; }  // none while it is not open
  const GuildRules::Levels& Levels() const { return _levels; }
  const GuildEmblems& Emblems() const { return _emblems; }

  // Each tells the player of a refusal. What has changed is announced by `GuildAPI::UpdateEvent`.
  Engine::Task<> UpdateGuildData(Guild wanted);
  Engine::Task<> Resign(Engine::Action<> onLeave);
  Engine::Task<> AnswerRequest(int64_t userId, bool isAccepted);
  Engine::Task<> Expulsion(int64_t userId, Engine::Action<> onReload);
  Engine::Task<> AppointmentLeader(int64_t userId);
  Engine::Task<> AppointmentSubLeader(int64_t userId);
  Engine::Task<> ReleaseSubLeader(int64_t userId);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override { Welcome().Forget(); }
  void OnDestroy() override;

 private:
  void SetUpFrame();
  void ShowReply(const APIResult& reply);
  void SetGuildInfoUI();
  void SaveMessage(std::string message);
  Engine::Task<> Welcome();
  void ShowLevelUpStaging();
  Engine::Task<> GoBack();
  Engine::Task<> ChangeRole(std::string operation, int64_t userId, std::string title);

  Engine::Ptr<Engine::Button> _buttonReturn;
  std::vector<Engine::Ptr<Engine::Button>> _buttonsDetail;
  Engine::Ptr<Engine::Label> _textId, _textName, _textLevel, _textActivity;
  Engine::Ptr<Engine::Image> _imageEmblem, _levelGauge;
  Engine::Ptr<GuildBackScreenController> _backScreen;
  Engine::Ptr<GuildUnitManager> _unitManager;
  Engine::Ptr<GuildNewsController> _news;
  Engine::Ptr<GuildSceneNavigator> _navigator;

  static inline Engine::Ptr<GuildSceneManager> _inst;
  GuildRules::Levels _levels;
  GuildEmblems _emblems;
  std::string _tutorialADV;
};
