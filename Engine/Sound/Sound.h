// A sound for every address: a real file where there is one, else a generated stand-in.
#pragma once
#include "Engine/Core/Task.h"
#include "Engine/Sound/Mixer.h"

namespace Engine {
struct SoundHints {      // what the game's tables know of the address
  int bpm = 0;           // songs and music: the beat wins over the piece's own
  std::string text;      // voices: the spoken line
  uint64_t speaker = 0;  // voices: who speaks, the character's id
};

struct SoundError : std::runtime_error {
  using runtime_error::runtime_error;
};

// Made or read on another thread. Songs and music are kept in the data folder and are quick the next time.
// A real file that cannot be read is told of, and its stand-in sounds.
Task<ClipRef> LoadSound(std::string address, SoundHints hints = {}, Token token = {});
// The same at once. Fails with a SoundError for a real file that cannot be read, never for a missing one.
ClipRef LoadSoundNow(const std::string& address, const SoundHints& hints = {});
// A recording of any usual kind, given as the bytes of its file.
ClipRef DecodeSound(std::string_view file, const std::string& name);

// Folders that are searched for ADDRESS.ogg or .wav, the first one first.
void AddSoundFolder(std::string folder);

// A generated piece of music: where it loops and how long it is, in seconds. None for addresses that are no
// music.
struct GeneratedMusic {
  double loopStart = 0, loopEnd = 0, length = 0;
  int bpm = 0;
};
std::optional<GeneratedMusic> FindGeneratedMusic(const std::string& address, int bpm = 0);
}  // namespace Engine
