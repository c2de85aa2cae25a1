// Battles without the game around them: one of each kind of display.
#include "Sample/Page.h"
#include "Sample/WatchedBattle.h"

REGISTER Page("battle", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::FANS); });
REGISTER Page("boss", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::BOSS); });
REGISTER Page("arena", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::RIVALS); });
REGISTER Page("tutorial", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::TUTORIAL); });
