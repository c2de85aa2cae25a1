// A run of the program that a play script drives. The script may begin with
//   #page NAME          a single piece in place of the game
//   #set SETTING VALUE  changes a setting; without one the player knows the game already
//   #before SCRIPT      an earlier run on the same stored files
// and has, beside the commands of the engine, of `Meter` and of `BundleTrials`:
//   clock 2031-04-30 23:59:50  sets the time of the world; scripts begin on a Wednesday at noon
//   difficulty WORDS    makes the world harder, as the setting SAMPLE_DIFFICULTY does
//   fault NAME [COUNT]  breaks the next operations of the server, or all until the next call
//   page NAME           a single piece over the running game
//   screen NAME:KEY=VALUE,...  goes to a screen as a link does, also before a button leads there
//   venue X,Y           goes to a venue of the tour's map, and opens its menu
//   wander SEED STEPS [faults]  plays at random, see `Wander`; if asked, the server fails now and then
//   walk SCREEN ...     visits screens over and over, see `Walk`
//   kill                ends the program as the system would, with no time to store anything
#pragma once
#include "Sample/BundleTrials.h"
#include "Sample/Meter.h"

namespace Sample {
class GameServer;

class ScriptedRun {
 public:
  explicit ScriptedRun(std::string file);  // does what the head says
  const std::string& PageName() const { return _page; }
  bool Run(Engine::World& world, GameServer* server, bool isFast);  // false when a command has failed

 private:
  std::string _file, _page;
  BundleTrials _bundles;
  Meter _meter;
};

bool ReportErrors();  // to the terminal; whether there were any
}  // namespace Sample
