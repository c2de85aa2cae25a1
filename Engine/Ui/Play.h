// Plays a script of taps on the running game: wait NAME, tap NAME, shot FILE.png, tree, quit.
#pragma once
#include "Engine/Ui/Canvas.h"

namespace Engine {
struct PlayError : std::runtime_error {
  using runtime_error::runtime_error;
};
Task<> Play(std::string file, std::function<void(std::string)> shot);
std::string Tree();
}  // namespace Engine
