// The goals that the community has for the season. Each one that is reached adds lots to the trade shop.
#pragma once
#include "Screens/Legion/LegionMission/LegionMissionItem.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class LegionMissionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onChallenge);
  // The reply's lists belong together by position.
  static std::vector<LegionMissionItem::Mission> MissionsOf(const APIResult& reply);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionMissionItem> _itemTemplate;
  Engine::Ptr<Engine::Button> _btnShopTrade, _btnProbability, _btnInfo;
  std::vector<LegionMissionItem::Mission> _missions;
  Engine::Action<> _onChallenge;
};
