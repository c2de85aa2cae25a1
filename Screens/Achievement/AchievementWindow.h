// Long-running goals in three categories, and the rewards for the points that they give.
#pragma once
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstMission.h"
#include "Scripts/Common/Window/VantorWindow.h"

class AchievementItem;
class ToggleTab;
class AchievementWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Missions = std::vector<MstAchievementMission>;
  void Init(Engine::Action<> onBadgeChanged);  // told after every reply
  // What can be claimed, what is in progress, what is finished.
  static Missions InListOrder(Missions missions);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnUpdate() override;

 private:
  Engine::Task<APIResult> Request(std::string operation, NetManager::Parameters parameters = {});
  void LoadPoint(const APIResult& point);
  void ShowCategory();
  void PlayBox();
  Engine::Task<> Claim(MstAchievementMission mission);
  Engine::Task<> OnClickReward();

  Engine::Ptr<AchievementItem> _templateItem;
  Engine::Ptr<Engine::ScrollView> _scroll;
  Engine::Ptr<Engine::Image> _imageAcheivementPointGauge;
  Engine::Ptr<Engine::Button> _buttonAchievementPointReward, _btnClose, _btnInfo;
  Engine::Ptr<Engine::Label> _textAchievementPoint;
  Engine::Ptr<Engine::SceneObject> _objNone;
  Engine::Ptr<Engine::Animator> _animatorBox;
  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _imageBadgeAchievementList;
  Missions _missions;
  GiftData _nextGift;
  float _targetAchievementPointFillAmount = 0;
  bool _enableGetReward = false;
  Engine::Action<> _onBadgeChanged;
};
