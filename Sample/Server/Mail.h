// How other features write to the player's mail box.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendMail(Call& call, const std::string& title, const std::string& message, Call::List items);
int WaitingMails(Call& call);
}  // namespace Sample
