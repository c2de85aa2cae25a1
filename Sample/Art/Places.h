// Places of the idols' world that stand behind them, in a drawing 1920 wide and 1080 high.
#pragma once
#include "Sample/Art/Brushes.h"

namespace Places {
void Street(Engine::Sketch& p, Brushes::Chance& r, bool isOpen);  // of small shops; closed, it sleeps
void Seaside(Engine::Sketch& p, Brushes::Chance& r);
void Forest(Engine::Sketch& p, Brushes::Chance& r);
void Passersby(Engine::Sketch& p, Brushes::Chance& r);  // who have stopped to listen
// The word by which an address asks for the place that a title names; "scene" when it names none.
std::string NamedIn(std::string_view title);
}  // namespace Places
