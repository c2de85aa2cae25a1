// Shows the toasts of cleared missions over any screen, one after the other, whichever reply has brought
// them.
#pragma once
#include <deque>

#include "Screens/Home/Notice/ClearMissionMessage.h"

class APIResult;

class GlobalClearMissionMessageFactory : public Engine::Component {
 public:
  void OnReply(const APIResult& reply);

 protected:
  void OnCreate() override;

 private:
  Engine::Task<> CreateMissionMessage();
  std::deque<ClearMissionMessageData> _waiting;  // the first one is being shown
};
