// The supporters of a project that has been achieved.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class GuildFundHistoryMemberInvestedWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int fundId);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<CachedVerticalList> _memberList;
  int _fundId = 0;
};
