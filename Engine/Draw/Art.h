// Generated pictures: what an address shows until somebody draws it.
#pragma once
#include "Engine/Draw/Picture.h"

namespace Engine {
Picture PaintArt(std::string_view address, Size wanted);
}  // namespace Engine
