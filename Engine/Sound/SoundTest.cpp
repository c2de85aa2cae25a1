#include <chrono>
#include <filesystem>
#include <fstream>

#include "Engine/Device/Files.h"
#include "Engine/Sound/Recording.h"
#include "Engine/Sound/Sound.h"
#include "Engine/Sound/Synth.h"

using namespace Engine;

namespace {
struct MixerTest : testing::Test {
  Mixer mixer;
  std::vector<float> out;
  // Every sample differs: a slip by one shows.
  std::shared_ptr<SoundClip> noise = std::make_shared<SoundClip>();
  Random dice{7};
  MixerTest() {
    noise->pcm.resize(2 * 5 * SOUND_RATE);
    for (int16_t& s : noise->pcm) s = int16_t(dice.Range(0, 20000) - 10000);
  }
  void Pull(int frames) {
    out.resize(out.size() + 2 * size_t(frames));
    mixer.Mix(out.data() + out.size() - 2 * size_t(frames), frames);
  }
  bool Same(int64_t at, int64_t place, int64_t count) const {
    for (int64_t i = 0; i < 2 * count; ++i)
      if (std::fabs(out[size_t(2 * at + i)] - float(noise->pcm[size_t(2 * place + i)]) / 32768) > 1e-6f)
        return false;
    return true;
  }
};
}  // namespace

TEST_F(MixerTest, PlannedStartsAndEndsAreExactToTheSample) {
  SoundSource a(mixer);
  a.SetClip(noise);
  a.PlayAt(1000. / SOUND_RATE);
  a.EndAt(1700. / SOUND_RATE);
  Pull(512);
  EXPECT_TRUE(a.IsPlaying());  // it waits for its start
  Pull(2048);
  EXPECT_EQ(out[1999], 0);
  EXPECT_TRUE(Same(1000, 0, 700));
  EXPECT_EQ(out[3400], 0);
  EXPECT_FALSE(a.IsPlaying());
  a.PlayAt(2000. / SOUND_RATE);  // too late: what was missed is skipped
  Pull(512);
  EXPECT_TRUE(Same(2560, 560, 512));
  a.Stop();
  Pull(4928);
  a.SetPlace(5 * SOUND_RATE - 100);
  a.SetLoop(true);
  a.PlayAt(mixer.Clock());
  Pull(512);
  EXPECT_TRUE(Same(8100, 0, 412));  // the whole clip loops without a gap
}

TEST_F(MixerTest, PauseMovesPlannedStartsAndEnds) {
  SoundSource a(mixer), b(mixer);
  a.SetClip(noise);
  b.SetClip(noise);
  a.PlayAt(0);
  a.EndAt(3000. / SOUND_RATE);
  b.SetPlace(500);
  b.PlayAt(3000. / SOUND_RATE);
  Pull(1000);
  a.Pause();
  b.Pause();
  Pull(7777);
  EXPECT_FALSE(a.IsPlaying());
  a.Resume();
  b.Resume();
  Pull(9000);
  EXPECT_TRUE(Same(7777 + 6000, 3500, 2000));  // the edges of the pause are smoothed before that
}

TEST_F(MixerTest, NothingClicks) {
  auto tone = std::make_shared<SoundClip>();
  tone->channels = 1;
  for (int i = 0; i < 4 * SOUND_RATE; ++i)
    tone->pcm.push_back(int16_t(20000 * std::sin(i * 6.2831853 * 110 / SOUND_RATE)));
  SoundSource a(mixer);
  a.SetClip(tone);
  a.Play();
  for (int i = 0; i < 200; ++i) {
    if (i >= 20 && i <= 50) a.SetVolume(1 - float(i - 20) / 30);  // a fade stepped once a frame
    if (i == 60) a.SetVolume(1);
    if (i == 90) a.SetPlace(12345);
    if (i == 110) a.Pause();
    if (i == 120) a.Resume();
    if (i == 150) a.Stop(), a.Play();
    if (i == 170) a.Stop();
    Pull(800);
    if (i == 140) {
      float recent[256], power = 0;
      a.Recent(recent);
      for (float r : recent) power += r * r / 256;
      EXPECT_GT(std::sqrt(power), .3f);
    }
  }
  float step = 0;
  for (size_t i = 2; i < out.size(); i += 2) step = std::max(step, std::fabs(out[i] - out[i - 2]));
  EXPECT_LT(step, .02f);  // the tone itself has .0088
}

TEST(LoadSound, EveryAddressAnswersAndFilesCoverTheGenerated) {
  auto voice = LoadSoundNow("unit/123/voice_001", {.text = "おはようございます！", .speaker = 4});
  EXPECT_NEAR(voice->Seconds(), 1.3, .4);
  EXPECT_GT(LoadSoundNow("se_sys_button_go")->Frames(), 1000);
  EXPECT_GT(LoadSoundNow("never heard of")->Frames(), 1000);

  auto loop = FindGeneratedMusic("bgm_0010");
  ASSERT_TRUE(loop);
  auto music = LoadSoundNow("sound/bgm_0010");
  auto again = LoadSoundNow("sound/bgm_0010");  // from the disk
  EXPECT_NE(music, again);
  EXPECT_EQ(music->pcm, again->pcm);
  // The samples before both loop points are the same, so the jump is not heard.
  auto end = [&](double seconds) {
    return music->pcm.begin() + 2 * int64_t(std::ceil(seconds * SOUND_RATE));
  };
  EXPECT_TRUE(std::equal(end(loop->loopStart) - 4800, end(loop->loopStart), end(loop->loopEnd) - 4800));

  std::string folder = DataFolder() + "files/";
  SoundClip real{1, std::vector<int16_t>(4800, 1000)};
  WriteFile(folder + "se/se_x.wav", EncodeSound(real));
  AddSoundFolder(folder);
  EXPECT_EQ(LoadSoundNow("se/se_x")->pcm, real.pcm);
  // Two recordings in one file: the second has another number of channels.
  const SoundClip both{2, std::vector<int16_t>(2 * 48000, 1000)};
  const auto joined =
      DecodeSound(EncodeSound(both) + EncodeSound({1, std::vector<int16_t>(48000, 1000)}), "");
  EXPECT_EQ(joined->channels, 2);
  EXPECT_EQ(joined->Frames(), 2 * 48000);
  EXPECT_TRUE(std::ranges::all_of(joined->pcm, [](int s) { return std::abs(s - 1000) < 400; }));
  WriteFile(folder + "se/broken.ogg", "OggS but no more");
  EXPECT_THROW(LoadSoundNow("se/broken"), SoundError);
}
