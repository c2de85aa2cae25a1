// Real files cover generated pictures, figures and sounds. Who makes them is told of each thing once.
#pragma once
#include <initializer_list>
#include <string>
#include <vector>

namespace Engine {
// The first FOLDER/ADDRESS that is there, with one of the endings; empty when the address is generated.
std::string FindRealFile(const std::vector<std::string>& folders, std::string_view address,
                         std::initializer_list<const char*> endings);
// On the terminal, from any thread: why a file is not used.
void TellDamage(const std::string& why);
// In the log: what is generated, so that a file named like the address would take its place.
void TellStandIn(const std::string& address, const std::string& size);
}  // namespace Engine
