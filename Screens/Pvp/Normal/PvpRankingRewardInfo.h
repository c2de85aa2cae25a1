// A band of ranks and its reward.
#pragma once
#include "Scripts/Common/MasterData/MstPvp.h"

class PvpRankingRewardInfo : public Engine::Component {
 public:
  HAS_FIELDS
  // `rankingLower` 0: the band has no end.
  void Init(const MstPvpReward& reward, int rankingUpper, int rankingLower, bool isCurrent);

 private:
  Engine::Ptr<Engine::Image> _imgBg, _imgItem;
  Engine::Ptr<Engine::Label> _txtRange, _txtAmount;
  Engine::Color _bgFocusColor;
};
