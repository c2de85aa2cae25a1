// `client --battles N` plays N battles between random parties of the sample idols, as fast as they go, and
// prints how they ended: a look at balance and speed.
#pragma once

namespace Sample {
int PlayBattles(int count);
}
