// What a program does about its own stored files when something is wrong with them.
#pragma once
#include <optional>
#include <string>

namespace Engine {
// Claims the data folder for this program until it ends: two of them would undo what the other has stored.
// False when another one has it.
bool ClaimDataFolder();
bool HasRoom();  // whether the disk of the data folder takes more than a few small files

// What cannot be used is moved out of the way and kept under the name that is given back.
std::string SetAside(const std::string& path);
// For files that the program can make anew: one that cannot be read is set aside, reported, and as good as
// none.
std::optional<std::string> ReadOwnFile(const std::string& path);
}  // namespace Engine
