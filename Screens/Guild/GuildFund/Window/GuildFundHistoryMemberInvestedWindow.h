// The supporters of a project that has been achieved.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class GuildFundHistoryMemberInvestedWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int fundId);

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  Engine::Ptr<CachedVerticalList> _memberList;
  int _fundId = 0;
};
