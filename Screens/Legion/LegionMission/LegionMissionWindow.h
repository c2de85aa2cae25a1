// The goals that the community has for the season. Each one that is reached adds lots to the trade shop.
#pragma once
#include "Screens/Legion/LegionMission/LegionMissionItem.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class LegionMissionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> CreateAsync(Engine::Token token,
                                    Engine::Action<> onChallenge);  // asks for them first
  // The reply's lists belong together by position.
  static std::vector<LegionMissionItem::Mission> MissionsOf(const APIResult& reply);

 private:
  using VantorWindow::Init;
  void Init(const APIResult& reply, Engine::Action<> onChallenge);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionMissionItem> _itemTemplate;
  Engine::Ptr<Engine::Button> _btnShopTrade, _btnProbability, _btnInfo;
  std::vector<LegionMissionItem::Mission> _missions;
};
