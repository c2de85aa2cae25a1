// Compressed recordings.
#pragma once
#include <string>

#include "Engine/Sound/Mixer.h"

namespace Engine {
std::string EncodeSound(const SoundClip& clip);  // lossless
// The file of the sound folders that covers an address; empty when the sound is generated.
std::string FindRecording(const std::string& address);
}  // namespace Engine
