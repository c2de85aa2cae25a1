// The messenger.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
int UnreadTalkCount(Call& call);
}
