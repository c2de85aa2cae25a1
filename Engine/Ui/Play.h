// Plays the game from a script, without a person and without a display.
#pragma once
#include <map>

#include "Engine/Ui/Interface.h"

namespace Engine {
struct PlayError : std::runtime_error {
  using runtime_error::runtime_error;
};
// One command a line; # begins a comment. Names are those of objects, "Parent/Child", or texts that are
// shown; one with blanks before a further word stands in quotes.
//   wait NAME       until it is shown, at rest and touchable; fails after 10 seconds of game time
//   gone NAME       until it is not shown any more
//   tap NAME        waits for it and taps it with the real hit test; scrolls to it first
//   until NAME TAPPED  taps TAPPED, whenever it can be reached, until NAME can be; at most 2 minutes. TAPPED
//                   may be either of two: ONE|OTHER
//   tap 960,540     at a place of the picture, from the top left: for what is no interface object
//   hold NAME 0.8   presses it for so many seconds
//   drag NAME X Y   by so many pixels, right and up
//   scroll NAME N   turns the wheel over it, up or down for -N
//   type NAME TEXT  taps it and types
//   back            the back key
//   include FILE    the commands of another script, seen from this one
//   repeat N        the commands up to a line "again", so many times
//   frames N, seconds N, shot FILE.png, tree, quit
Task<> Play(std::string file);
// Further commands of the program: each gets the rest of its line.
inline std::map<std::string, std::function<void(const std::string&)>> playCommands;
inline std::map<std::string, std::function<Task<>(std::string)>> playFlows;  // ... and those that take time
inline std::function<void(const std::string& file)> shotTaken;  // while it can still be looked at
std::string Tree(bool hidden = true);  // all objects with their texts and places on the screen
}  // namespace Engine
