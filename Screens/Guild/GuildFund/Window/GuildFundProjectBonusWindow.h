// The tiers of the project bonus, beside the members whose purchases count for it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GuildFundBonusParts;
struct GuildFundData;
class CachedVerticalList;

class GuildFundProjectBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Create(Engine::Token token);

 private:
  using VantorWindow::Init;
  void Init(const GuildFundData& data);

  Engine::Ptr<Engine::ScrollView> _scrollBonus;
  Engine::Ptr<GuildFundBonusParts> _bonusTemplate;
  Engine::Ptr<CachedVerticalList> _purchaseList;
  float _scrollOffsetYSize = 12;
};
