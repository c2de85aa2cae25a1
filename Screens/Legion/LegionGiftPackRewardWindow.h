// The reward pass of the tour: a level for each class that is reached. Its premium track is not for sale.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackRewardView;

class LegionGiftPackRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<GiftPackRewardView> _rewardView;
  Engine::Ptr<Engine::Label> _textTitle, _textRank;
};
