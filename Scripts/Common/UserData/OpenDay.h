// The day of the server on which the player last opened something. Dots that come once a day go by it.
#pragma once
#include <string>

namespace OpenDay {
bool IsToday(const std::string& key);
void SetToday(std::string key);
}  // namespace OpenDay
