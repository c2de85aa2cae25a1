// The battles that the members have fought on a stage.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class GuildHuntLogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int stageId);

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  Engine::Ptr<CachedVerticalList> _logList;
  int _stageId = 0;
};
