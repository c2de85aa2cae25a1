// Receives mail, books what it has brought and presents it, and tells what did not fit. Each gives the
// reply, which holds the mail box as it is now. The token ends only the presentation.
#pragma once
#include "Scripts/Common/Network/NetManager.h"

struct MailRewards {
  static Engine::Task<APIResult> Receive(int64_t userMailId, Engine::Token token);
  static Engine::Task<APIResult> ReceiveAll(Engine::Token token);
};
