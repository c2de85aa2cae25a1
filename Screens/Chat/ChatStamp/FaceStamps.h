// The small faces inside messages. On the wire each is a character of its own; labels draw it with a sign of
// the symbol font, which is one character, too.
#pragma once
#include <string>
#include <vector>

namespace FaceStamps {
const std::vector<std::string>& All();  // as they are sent
std::string ToSigns(std::string message);
std::string ToColouredSigns(std::string message);  // with tags
std::string FromSigns(std::string typed);
}  // namespace FaceStamps
