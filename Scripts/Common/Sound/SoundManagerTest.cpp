#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Sound/Recording.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/SoundService/SongOnlySoundService.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"

using namespace Engine;
using SE = SoundData::SE;

namespace {
// Clips whose every sample tells its place: 12 s for "bgm_99..", 1 s for everything else.
std::string Ramp(std::string address) {
  if (address.find("broken") != address.npos) return "no sound";
  int length = address.find("/BGM/") != address.npos || address.find("/Song/") != address.npos ? 12 : 1;
  SoundClip clip{1, std::vector<int16_t>(size_t(length * SOUND_RATE))};
  for (size_t i = 0; i < clip.pcm.size(); ++i)
    clip.pcm[i] = int16_t(1000 + i / 48);  // a step each millisecond
  return EncodeSound(clip);
}
REGISTER MadeContent("Sound/BGM/bgm_99", Ramp);
REGISTER MadeContent("Sound/Song/song_99", Ramp);
REGISTER MadeContent("Sound/SE/test_", Ramp);
REGISTER MadeContent("Sound/Voice/voice_c99", Ramp);
REGISTER MadeContent("Sound/Voice/voice_c0099", Ramp);
REGISTER MadeContent("Sound/Setting/MusicLoopPoint.asset", [](std::string) -> std::string {
  return R"({"DataList":[{"MusicId":901,"StartTime":2,"EndTime":7},{"MusicId":903,"StartTime":1,"EndTime":1}]})";
});

struct Sound : testing::Test {
  World world;
  Ptr<SoundManager> sound;
  Ptr<AssetCatalogManager> catalog;
  double frame = 1 / 64.;  // exact in samples
  Sound() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    CachingBundle::Reset();
    auto common = SceneObject::Create("Common");
    catalog = common->Add<AssetCatalogManager>();
    catalog->Initialize().Forget();
    sound = common->Add<SoundManager>();
    Step(2);
    sound->Init();
    MstMusic rows[4];
    for (int i = 0; i < 4; ++i) rows[i].music_id = 901 + i, rows[i].bgm_id = 9901 + i;
    rows[3].bgm_id = 1;
    MasterData::Inst().MASTER_MUSIC_LIST = {rows[0], rows[1], rows[2], rows[3]};
  }
  ~Sound() override {
    CachingBundle::Reset();
    Settings::Clear();
    OnReset::Run();
  }
  void Step(int frames = 1) {
    while (frames-- > 0) world.Step(float(frame));
  }
  void Wait(double seconds) { Step(int(std::lround(seconds / frame))); }
  // What is heard now, as the place in the clip; 0 for silence.
  int Heard() {
    float out[2] = {};
    float loudest = 0;
    Mixer::Main().Mix(out, 1);
    loudest = out[0] / (float(sound->VolumeBGM()) / 100);
    return loudest * 32768 < 900 ? 0 : int(std::lround(loudest * 32768)) - 1000;
  }
};
}  // namespace

TEST_F(Sound, MusicLoopsExactlyAndTheLatestCallWins) {
  sound->SetVolumeBGM(100);
  sound->PlayBGM(901);
  Wait(0.25);
  EXPECT_TRUE(sound->IsPlayingBGM());
  EXPECT_EQ(sound->CurrentBGMMusicID(), 901);
  EXPECT_NEAR(sound->TotalLengthBGM(), 12, 1e-3);
  EXPECT_NEAR(Heard(), sound->PlayTimeBGM() * 1000, 1);
  Wait(5);
  sound->PauseBGM();  // with the jump at 7 s reserved
  double at = sound->PlayTimeBGM();
  EXPECT_GT(at, 5);
  Wait(3);
  EXPECT_EQ(sound->PlayTimeBGM(), at);
  EXPECT_EQ(Heard(), 0);
  sound->UnPauseBGM();
  Wait(3);
  EXPECT_NEAR(sound->PlayTimeBGM(), at + 3 - 5, 1e-3);  // from 7 s back to 2 s
  EXPECT_NEAR(Heard(), sound->PlayTimeBGM() * 1000, 1);
  for (int i = 0; i < 3; ++i) Wait(5);
  EXPECT_NEAR(Heard(), sound->PlayTimeBGM() * 1000, 1);

  // A seek with the jump reserved goes there and forgets the jump.
  while (sound->PlayTimeBGM() < 5.5) Step();
  sound->SeekPlayingBGM(3);
  Wait(0.5);
  EXPECT_NEAR(sound->PlayTimeBGM(), 3.5, 1e-3);
  EXPECT_NEAR(Heard(), 3500, 1);

  // Stopped and asked for again while it fades: it stays. Then two others at once: the last one plays.
  sound->StopBGM(0.5f);
  Wait(0.25);
  sound->PlayBGM(901);
  Wait(1);
  EXPECT_NEAR(sound->PlayTimeBGM(), 4.75, 1e-3);
  sound->PlayBGM(902);
  Step(3);
  sound->PlayBGM(903);
  sound->PlayBGM(902);
  Wait(1);
  EXPECT_EQ(sound->CurrentBGMMusicID(), 902);
  EXPECT_NEAR(Heard(), sound->PlayTimeBGM() * 1000, 1);
  sound->PlayBGM(903);
  sound->StopBGM(0);
  Wait(1);
  EXPECT_FALSE(sound->IsPlayingBGM());
  EXPECT_EQ(sound->CurrentBGMMusicID(), 0);
  EXPECT_EQ(Heard(), 0);
}

// Whatever the change to another piece has come to: it fades, loads, gets ready or plays.
TEST_F(Sound, MusicComesBackFromAnyMomentOfAChange) {
  sound->PreloadBGM(902).Forget();
  for (int frames = 0; frames < 20; ++frames) {
    sound->PlayBGM(901);
    Wait(1);
    sound->PlayBGM(902);
    Step(frames);
    sound->PlayBGM(901);
    Wait(1);
    EXPECT_TRUE(sound->IsPlayingBGM()) << "after " << frames << " frames";
    EXPECT_EQ(sound->CurrentBGMMusicID(), 901);
  }
}

// A live cleans up when the screen after it has begun already.
TEST_F(Sound, CleaningLeavesTheMusicThatIsJustBeginning) {
  sound->PreloadBGM(902).Forget();
  for (int frames = 0; frames < 17; ++frames) {
    sound->PlayBGM(901);
    Wait(1);
    sound->PlayBGM(902);
    Step(frames);
    sound->Clean();
    Wait(1);
    EXPECT_TRUE(sound->IsPlayingBGM()) << "after " << frames << " frames";
    EXPECT_EQ(sound->CurrentBGMMusicID(), 902);
  }
  sound->PlayBGM(902);  // the next screen asks for what plays already: it goes on, past its end, too
  sound->Clean();
  Wait(13);
  EXPECT_TRUE(sound->IsPlayingBGM());
  sound->Clean();
  Wait(1);
  EXPECT_FALSE(sound->IsPlayingBGM());
}

TEST_F(Sound, MusicWithoutALoopRecordLoopsWhole) {
  sound->PlayBGM(902, 1, 0);
  Wait(13);
  EXPECT_TRUE(sound->IsPlayingBGM());
  EXPECT_LT(sound->PlayTimeBGM(), 2);
  sound->SetLoopBGM(902, false);
  Wait(12);
  EXPECT_FALSE(sound->IsPlayingBGM());
  sound->PlayBGM(902);
  Wait(0.5);
  EXPECT_TRUE(sound->IsPlayingBGM());
  // Another piece comes and goes in the cache while this one plays.
  auto preload = sound->PreloadBGM(901);
  Step(3);
  sound->UnloadBGMCache(901);
  sound->UnloadBGMCache(77);
  EXPECT_TRUE(sound->IsPlayingBGM());
}

TEST_F(Sound, SongsStartTwoSecondsLaterToTheSample) {
  auto load = sound->LoadSong(9901);
  Step(3);
  std::shared_ptr<ISoundMusicHandle> song;
  [](Task<std::shared_ptr<ISoundMusicHandle>> t,
     auto* to) -> Task<> { *to = co_await t; }(std::move(load), &song).Forget();
  ASSERT_TRUE(song);
  song->Play(0);
  EXPECT_DOUBLE_EQ(song->StartDspClock(), sound->getDspClock() + 2);
  Wait(3);
  EXPECT_NEAR(song->PlayTime(), 1, 1e-9);
  song->Play(2.5);
  Wait(1);
  EXPECT_NEAR(song->PlayTime(), 1.5, 1e-9);

  // A fade that was asked for before the next song does not touch it.
  sound->StopSong(1);
  Wait(0.5);
  auto next = sound->LoadSong(9902);
  Step(3);
  [](Task<std::shared_ptr<ISoundMusicHandle>> t,
     auto* to) -> Task<> { *to = co_await t; }(std::move(next), &song).Forget();
  song->Play(2);
  Wait(2);
  EXPECT_TRUE(song->IsPlaying());
  sound->StopSong(0.25f);  // nor does it keep the next one from being faded out
  Wait(0.5);
  EXPECT_FALSE(song->IsPlaying());
}

TEST_F(Sound, EffectsShareTheirChannels) {
  auto preload = sound->PreloadSE("test_a");
  Step(3);
  for (int volume = 0; volume <= 100; ++volume) {
    sound->SetVolumeSE(volume);
    EXPECT_EQ(sound->VolumeSE(), volume);
  }
  sound->SetVolumeSE(150);
  EXPECT_EQ(sound->VolumeSE(), 100);

  AudioGroup hits(SoundData::Category::SE_BATTLE_HIT_DAMAGE, AudioGroup::ChannelPriorityType::START_TIME, 6,
                  4, 0.7f);
  hits.SetVolume(1);
  auto clip = DecodeSound(Ramp("x"), "x");
  std::vector<std::shared_ptr<AudioSourceChannel>> played;
  for (int i = 0; i < 4; ++i) {
    played.push_back(hits.GetPlayableChannel());
    played.back()->Play(clip);
    Step(2);
  }
  EXPECT_FLOAT_EQ(played[0]->Source->volume(), 0.7f);
  EXPECT_FLOAT_EQ(played[1]->Source->volume(), 1);
  hits.GetPlayableChannel()->Play(clip);
  EXPECT_FLOAT_EQ(played[0]->Source->volume(), 0.49f);
  hits.GetPlayableChannel()->Play(clip);
  Step();
  EXPECT_EQ(hits.GetPlayableChannel(), played[0]);  // all are busy: the one that has played longest
  for (auto& c : hits.Channels) c->Play(clip, 1, true);
  EXPECT_FALSE(hits.GetPlayableChannel());
}

TEST_F(Sound, AStopEndsWhatIsStillLoadingAndNothingLater) {
  sound->SetVolumeBGM(100);
  sound->SetVolumeSE(100);
  sound->PlaySE("test_loop", SE::Type::NONE, 1, true);
  sound->StopSE("test_loop");
  Wait(0.5);
  EXPECT_EQ(Heard(), 0);
  sound->PlaySE("test_loop", SE::Type::NONE, 1, true);
  Wait(0.25);
  EXPECT_GT(Heard(), 0);
  sound->StopSE();
  sound->PlaySE("test_one");  // later than the stop
  Wait(0.25);
  EXPECT_GT(Heard(), 0);
  Wait(1);
  EXPECT_EQ(Heard(), 0);

  world.focusChanged(false);
  sound->PlaySE("test_one");
  Wait(0.25);
  EXPECT_EQ(Heard(), 0);
  sound->SetMuteUnFocused(false);
  world.focusChanged(true);
  Wait(0.25);
  EXPECT_GT(Heard(), 0);
  sound->PlaySE("test_broken");
  Step(3);
  EXPECT_EQ(Errors::Take().size(), 1u);
}

TEST_F(Sound, VoicesReplaceTheirOwnAndCountReferences) {
  VantorSoundService service(sound);
  service.Init();
  auto preload = [&](const std::string& address) {
    auto t = service.PreloadVoice(address);
    for (int i = 0; i < 4; ++i) {
      service.UpdateProc();
      Step();
    }
    EXPECT_TRUE(t.done());
  };
  const std::string a = "Sound/Voice/voice_c99_a.ogg", b = "Sound/Voice/voice_c99_b.ogg",
                    bad = "Sound/Voice/voice_c99_broken.ogg";
  auto first = service.PreloadVoice(a), second = service.PreloadVoice(a);
  preload(b);
  EXPECT_EQ(service.VoiceRefCount(a), 2);
  std::string told;
  auto tell = [&](std::string name) {
    return [&, name](bool played) { told += name + (played ? "+ " : "- "); };
  };
  service.PlayVoice(1, a, 0, tell("a"));
  auto source = service.GetAudioSourceVoice(1, a);
  service.PlayVoice(1, b, 0, tell("b"));
  EXPECT_EQ(service.GetAudioSourceVoice(1, b), source);
  EXPECT_EQ(service.VoiceRefCount(a), 1);
  Wait(1.1);
  EXPECT_EQ(told, "b+ ");
  preload(bad);
  EXPECT_EQ(service.VoiceRefCount(bad), 0);
  service.PlayVoice(1, bad, 0, tell("bad"));
  EXPECT_EQ(told, "b+ bad- ");
  service.UnloadVoiceCache(a);
  EXPECT_EQ(service.VoiceRefCount(a), -1);
  auto waiting = service.PreloadVoice(a);
  service.OnSceneChange();
  EXPECT_TRUE(waiting.done());  // nobody waits for ever
}

TEST_F(Sound, SystemVoicesAreGuardedOnlyWhileTheySpeak) {
  std::string told;
  CancelSource screen;
  auto level = [&](Token token) {
    UtilSystemVoice::PlayIfNotPlayingSameVoiceId(UtilSystemVoice::LEVEL_UP, token, 9901, 0,
                                                 [&](bool played) { told += played ? '+' : '-'; });
  };
  level(screen.token());
  Wait(0.5);
  level(screen.token());
  Wait(1);
  EXPECT_EQ(told, "+");
  level(screen.token());
  screen.Cancel();  // before it was loaded
  Wait(0.1);
  level({});
  Wait(0.3);
  UtilSystemVoice::PlayVoice("voice_c99_other");  // replaces the guarded one, which then never reports
  Wait(0.3);
  level({});
  Wait(1.5);
  EXPECT_EQ(told, "++");
}

TEST_F(Sound, EveryVolumeReadsBackAndMusicSetsSongsToo) {
  for (int volume = -5; volume <= 105; ++volume) {
    sound->SetVolumeBGM(volume);
    EXPECT_EQ(sound->VolumeBGM(), std::clamp(volume, 0, 100));
    EXPECT_EQ(sound->VolumeSong(), sound->VolumeBGM());
  }
}

TEST_F(Sound, TheServiceForSongsPlaysNothingElse) {
  SongOnlySoundService service(sound);
  service.Init();
  service.SetVolumeBGM(100);
  service.PlayBGM(901);
  service.PlaySE("test_one");
  service.PlayVoice(1, "Sound/Voice/voice_c99.ogg", 0, [](bool) { ADD_FAILURE(); });
  auto song = service.LoadSong(9901);
  Wait(0.25);
  EXPECT_EQ(Heard(), 0);
  EXPECT_TRUE(song.done());
}
