// The camp for which the player cheers: its leader, the points of both, its rank, and the next reward.
#pragma once
#include "Scripts/Common/Network/APIResult.h"

class RewardListView;

class EventCheeringCampRankView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int rank);  // nothing shows below 1

 private:
  Engine::Ptr<Engine::Image> _imageRank;
  Engine::Ptr<Engine::Label> _textRank;
};

class EventCheeringMainContent : public Engine::Component {
 public:
  static constexpr const char* PATH_TEMPLATE_CHARA_NAME_PLATES =
      "ScreenPrefab/EventTop/EventCheering/Prefab/EventCheeringCharaNamePlate{0:D2}.prefab";
  HAS_FIELDS
  void Show(int campId, const APIResult& reply, bool isPlayFade);
  void UpdatePoints(const APIResult& eventCheering);
  void SetLeaderSocialBtnRoot(bool isOnEventOpen);

 private:
  void UpdateSelectedCampView(int campId);
  Engine::Task<> ShowNamePlate(int campId);

  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Button> _btnLeaderSocial;
  Engine::Ptr<Engine::SceneObject> _rootLeaderSocialOnEventOpen, _rootLeaderSocialOnEventExtensionTime;
  Engine::Ptr<Engine::SceneObject> _rootCharaNamePlate;
  Engine::Ptr<Engine::Image> _imageBg, _imageLeader, _imageChrs, _imageCampLogo, _sliderUserPoint;
  std::vector<Engine::Ptr<Engine::Image>> _campPlates;
  Engine::Ptr<Engine::Label> _textLeaderName, _textHashtag, _textMyPoints, _textTotalPoints;
  Engine::Ptr<Engine::Label> _textPointsSoFar, _textUserPoint;
  Engine::Ptr<Engine::SceneObject> _markReceivable;
  Engine::Ptr<EventCheeringCampRankView> _campRankView;
  Engine::Ptr<RewardListView> _rootUserPointMissionReward;
  Engine::Tween _fade;
};
