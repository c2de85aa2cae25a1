// What other features do with the chat.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendChatMarks(Call& call);       // with the home screen's reply
void Chatter(Call& call, int posts);  // the rivals write so many more to the world
}  // namespace Sample
