#include "Engine/Device/Files.h"
#include "Engine/Sound/Recording.h"
#include "Engine/Sound/Sound.h"
#include "Engine/Testing.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Sample/Server/ContentPack.h"

using namespace Engine;

// The loop points of a generated piece would cut a real one, or leave it silent.
TEST(RealMusic, HasNoLoopPoints) {
  const auto live = [] { return MadeContent::Find("Song/song_000010/song_000010_150_evtl.asset"); };
  const auto music = [] { return Sample::ContentPack::Make("Sound/Setting/MusicLoopPoint.asset"); };
  const std::string generatedLive = live(), generatedMusic = music();
  AddSoundFolder(DataFolder() + "art");
  WriteFile(DataFolder() + "art/Sound/Song/song_0010.ogg", EncodeSound({1, std::vector<int16_t>(4800)}));
  constexpr auto WHOLE = R"(\"LoopEndTime\":0,)", FIRST_PIECE = R"("MusicId":1,)";
  EXPECT_FALSE(generatedLive.contains(WHOLE));
  EXPECT_TRUE(live().contains(WHOLE)) << live().substr(0, 2000);
  EXPECT_TRUE(generatedMusic.contains(FIRST_PIECE)) << generatedMusic.substr(0, 200);
  EXPECT_FALSE(music().contains(FIRST_PIECE));
}
