// The supporters of the running project, beside the log of their investments.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class GuildFundMemberInvestedWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create();

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  Engine::Ptr<CachedVerticalList> _memberList, _logList;
};
