#include "Engine/Sound/Sound.h"

#include <algorithm>
#include <filesystem>
#include <mutex>

#include "Engine/Data/Format.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/RealFiles.h"
#include "Engine/Sound/Effects.h"
#include "Engine/Sound/Recording.h"
#include "Engine/Sound/Song.h"
#include "Engine/Sound/Tables.h"
namespace Engine {
namespace {
std::mutex mutex;
std::vector<std::string> folders;

struct Address {
  std::string kind;  // song, bgm, voice; anything else is an effect
  std::string name;  // without folders and ending
  int number = 0;
  explicit Address(const std::string& address) {
    name = address.substr(address.rfind('/') + 1);
    name = name.substr(0, name.find('.'));
    for (const char* k : {"song", "bgm", "voice"})
      if (name.starts_with(k)) kind = k;
    size_t digits = name.find_first_of("0123456789");
    if (digits != name.npos) number = std::stoi(name.substr(digits, 9));
  }
  bool music() const { return kind == "song" || kind == "bgm"; }
};

// Pieces of music take half a second to make. The last ones played are kept; everything here may be deleted.
class Made {
 public:
  static ClipRef Find(const std::string& file) {
    if (!FileExists(file)) return {};
    try {
      auto clip = DecodeSound(ReadFile(file), file);
      std::error_code ignored;
      std::filesystem::last_write_time(file, std::filesystem::file_time_type::clock::now(), ignored);
      return clip;
    } catch (const std::exception&) {  // damaged: it is made anew
      return {};
    }
  }
  static void Keep(const SoundClip& clip, const std::string& file) {
    try {
      WriteFile(file, EncodeSound(clip));
      Forget(file.substr(0, file.rfind('/')));
    } catch (const std::exception&) {  // no room: it is made again the next time
    }
  }

 private:
  static void Forget(const std::string& folder) {
    constexpr size_t KEPT = 24;
    std::vector<std::pair<std::filesystem::file_time_type, std::string>> files;
    for (auto& f : std::filesystem::directory_iterator(folder))
      files.emplace_back(f.last_write_time(), f.path().string());
    std::ranges::sort(files, std::greater{});
    for (size_t i = KEPT; i < files.size(); ++i) RemoveFile(files[i].second);
  }
};

std::string SpokenText(const std::string& name) {  // no text known: a short made-up line, the same each time
  std::string text;
  for (Random dice{Synth::Seed(name)}; text.size() < 15 || dice.Range(0, 6);)
    text += std::string("\xe3\x81") + char(0x82 + 2 * dice.Range(0, 30));
  return text;
}

SoundClip Silence(const Address& a, const SoundHints& hints) {
  double seconds = .3;
  if (a.music()) seconds = FindGeneratedMusic(a.name, hints.bpm)->length;
  if (a.kind == "voice")
    seconds = .04 * double((hints.text.empty() ? SpokenText(a.name) : hints.text).size());
  return {1, std::vector<int16_t>(size_t(seconds * SOUND_RATE))};
}
SoundClip Generate(const Address& a, const SoundHints& hints) {
  if (a.music()) return Synth::Compose(a.kind, a.number, hints.bpm).Play(a.kind == "song" ? -14 : -16);
  if (a.kind == "voice")
    return Synth::Speak(hints.speaker ? hints.speaker : uint64_t(a.number),
                        hints.text.empty() ? SpokenText(a.name) : hints.text);
  return Synth::Effect(a.name);
}
}  // namespace

void AddSoundFolder(std::string folder) {
  std::lock_guard hold(mutex);
  if (std::ranges::find(folders, folder) == folders.end()) folders.push_back(std::move(folder));
}

std::string FindRecording(const std::string& address) {
  std::vector<std::string> all;
  {
    std::lock_guard hold(mutex);
    all = folders;
  }
  return FindRealFile(all, address, {"", ".ogg", ".wav"});
}

static ClipRef MakeSound(const std::string& address, const SoundHints& hints) {
  Address a(address);
  if (Synth::isSilent) return std::make_shared<SoundClip>(Silence(a, hints));
  if (!a.music()) return std::make_shared<SoundClip>(Generate(a, hints));
  std::string file = DataFolder() + "sound/" + a.kind + std::to_string(a.number) + "-" +
                     std::to_string(hints.bpm) + "-" + Synth::TablesMark() + ".flac";
  if (auto clip = Made::Find(file)) return clip;
  auto clip = std::make_shared<SoundClip>(Generate(a, hints));
  Made::Keep(*clip, file);
  return clip;
}
ClipRef LoadSoundNow(const std::string& address, const SoundHints& hints) {
  const std::string file = FindRecording(address);
  return file.empty() ? MakeSound(address, hints) : DecodeSound(ReadFile(file), file);
}
Task<ClipRef> LoadSound(std::string address, SoundHints hints, Token token) {
  auto clip = co_await Background(
      [address, hints = std::move(hints)] {
        try {
          return LoadSoundNow(address, hints);
        } catch (const std::exception& error) {
          TellDamage(error.what());
          return MakeSound(address, hints);
        }
      },
      std::move(token));
  if (Log::written && FindRecording(address).empty())
    TellStandIn(address, Format("{0:0.0} s", clip->Seconds()));
  co_return clip;
}
std::optional<GeneratedMusic> FindGeneratedMusic(const std::string& address, int bpm) {
  Address a(address);
  if (!a.music()) return {};
  auto song = Synth::Compose(a.kind, a.number, bpm);
  return GeneratedMusic{song.LoopStart(), song.LoopEnd(), double(song.bars * song.bar) / SOUND_RATE,
                        song.bpm};
}
}  // namespace Engine
