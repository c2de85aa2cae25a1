// The projects that the group has achieved, the latest first.
#pragma once
#include "Screens/Guild/GuildFund/Data/GuildFundData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class GuildFundHistoryWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(const GuildFundData& data);

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  Engine::Ptr<CachedVerticalList> _historyList;
  GuildFundData _data;
};
