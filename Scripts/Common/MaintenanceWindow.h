// The server's notice that the game rests. The player stays here until the program is started again.
#pragma once
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Window/VantorWindow.h"

class MaintenanceWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const NetManager::ResultInfo& info);
  void Close() override {}

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textAnnounceBody, _textTime;
  Engine::Ptr<Engine::Button> _buttonOfficialSite;
};
