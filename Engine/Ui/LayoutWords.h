// What the automatic layout reads from files. For its sources only.
#pragma once
#include <map>
#include <set>

#include "Engine/Draw/Text.h"
#include "Engine/Ui/AutoLayout.h"

namespace Engine::Layout {
using Words = std::vector<std::string>;
bool In(std::string_view word, std::string_view set);  // set: words with blanks between
bool Any(const Words& words, std::string_view set);
Words Split(std::string_view name);  // _btnToLevelSync: btn to level sync
Words Stem(const Words& all);        // ... without the words for types: to level sync
Caption Look(Words words, bool value = false);
}  // namespace Engine::Layout
