// Generated effects and voices, so that every sound address is answered.
#pragma once
#include <string>

#include "Engine/Sound/Synth.h"

namespace Engine::Synth {
// The effect whose words fit the name best.
SoundClip Effect(std::string name);
// Friendly syllables: length, vowels and melody follow the text, the voice belongs to the speaker.
SoundClip Speak(uint64_t speaker, std::string_view text);
}  // namespace Engine::Synth
