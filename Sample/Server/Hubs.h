// What the reply of the home screen tells the frame around it.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendFrameMarks(Call& call);
}
