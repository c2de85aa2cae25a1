// Presents the boss of a chronicle event, and leads to its ranking and to the battle.
#pragma once
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventChronicleManager;
class GuildBossSkillIcon;
struct MstEventChronicleBoss;

class EventChronicleBossWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<EventChronicleManager> manager, Engine::Action<> onPartyEdit);

 private:
  void ShowBoss(const MstEventChronicleBoss& boss);
  void CreateSkillIcons(int unitId);
  void Challenge(const Engine::Action<>& onPartyEdit);
  Engine::Task<> OpenEventChronicleBossRankingWindow();

  Engine::Ptr<Engine::Image> _imageBoss, _imageCamp;
  Engine::Ptr<Engine::Label> _textName, _textDescription, _textChallengesLeft, _textChallengesMax;
  Engine::Ptr<Engine::SceneObject> _rootChallengeCount;
  Engine::Ptr<GuildBossSkillIcon> _skillIconTemplate;
  Engine::Ptr<Engine::Button> _buttonRanking, _buttonPartyEdit;

  Engine::Ptr<EventChronicleManager> _manager;
};
