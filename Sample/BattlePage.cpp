// Battles without the game around them: one of each kind of display.
#include "Sample/Page.h"
#include "Sample/WatchedBattle.h"

static const Page battle("battle", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::FANS); });
static const Page boss("boss", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::BOSS); });
static const Page arena("arena", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::RIVALS); });
static const Page tutorial("tutorial", [] { Sample::WatchedBattle::Open(Sample::WatchedBattle::TUTORIAL); });
