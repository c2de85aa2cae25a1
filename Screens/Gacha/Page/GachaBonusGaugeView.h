// The gauge that every draw fills, lap after lap, with the reward of the present lap and the tickets won by
// it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

struct MstGachaBonus;

class GachaBonusGaugeView : public Engine::Component {
 public:
  HAS_FIELDS
  // What draws have brought is kept until the gauge fills with it.
  void AddCachedGachaCount(int gachaCount) { _cachedGachaCount += gachaCount; }
  void AddGaugeBonusReward(int itemID, int64_t amount);
  void UpdateBonusGauge(bool withAnimation);

 private:
  void ShowStoredState();
  void ShowCount(float count, int max);
  void ShowLapReward(int rewardId);
  void ShowTickets();
  Engine::Task<> PlayFill();
  Engine::Task<> FillTo(int count, int max, float seconds);

  Engine::Ptr<Engine::SceneObject> _rootIcon, _rewardRandomGachaRewardIconRoot;
  Engine::Ptr<Engine::Button> _rewardInfoButton;
  Engine::Ptr<Engine::Label> _textGauge;
  Engine::Ptr<Engine::Image> _imageGauge;
  int _lastGachaGaugeLap = 1, _lastGachaGaugeAmount = 0, _cachedGachaCount = 0;
  std::vector<GiftData> _cachedGachaGaugeBonusRewardList;
};
