// Compressed recordings.
#pragma once
#include <string>

#include "Engine/Sound/Mixer.h"

namespace Engine {
std::string EncodeSound(const SoundClip& clip);  // lossless
}  // namespace Engine
