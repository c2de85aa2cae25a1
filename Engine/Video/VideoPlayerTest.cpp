/*
 * Plays a small encoded movie from a local web server, then a generated one, and checks events,
 * pictures and requests. MakeMovie returns the file's bytes, which the server gives for one path
 * while it answers others with 404. The events are gathered in one string, so that their order and
 * number can be compared at once. Time passes only through World::Step and StepUntil.
 */
#include "Engine/Device/Files.h"
#include "Engine/Device/WebServer.h"
#include "Engine/StepUntil.h"
#include "Engine/Ui/Graphic.h"
#include "Engine/Video/VideoPlayer.h"
extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
}

using namespace Engine;

// 30 frames of growing brightness in a second.
static std::string MakeMovie() {
  std::string path = DataFolder() + "made.avi";
  AVFormatContext* format = nullptr;
  avformat_alloc_output_context2(&format, nullptr, "avi", path.c_str());
  const AVCodec* kind = avcodec_find_encoder(AV_CODEC_ID_MPEG4);
  AVCodecContext* codec = avcodec_alloc_context3(kind);
  codec->width = codec->height = 64;
  codec->time_base = {1, 30};
  codec->pix_fmt = AV_PIX_FMT_YUV420P;
  codec->bit_rate = 400'000;
  avcodec_open2(codec, kind, nullptr);
  AVStream* stream = avformat_new_stream(format, kind);
  avcodec_parameters_from_context(stream->codecpar, codec);
  // Only a wish: avformat_write_header may choose another time base, so the packets are converted
  // below.
  stream->time_base = codec->time_base;
  avio_open(&format->pb, path.c_str(), AVIO_FLAG_WRITE);
  EXPECT_GE(avformat_write_header(format, nullptr), 0);
  AVFrame* frame = av_frame_alloc();
  frame->width = frame->height = 64;
  frame->format = codec->pix_fmt;
  av_frame_get_buffer(frame, 0);
  AVPacket* packet = av_packet_alloc();
  // One round more than there are frames. The last sends nullptr, which makes the encoder give out
  // the packets it still holds.
  for (int i = 0; i <= 30; ++i) {
    // The encoder may still refer to the buffer of the frame before. This makes a copy in that
    // case, so the memset cannot change a picture already sent.
    av_frame_make_writable(frame);
    // Plane 0 is brightness and goes from 16 in frame 0 to 16 + 29 * 7 = 219 in frame 29. The two
    // colour planes have half the height and stay at 128, which is grey.
    for (int plane = 0; plane < 3; ++plane)
      memset(frame->data[plane], plane ? 128 : 16 + i * 7,
             size_t(frame->linesize[plane]) * (plane ? 32 : 64));
    frame->pts = i;
    avcodec_send_frame(codec, i < 30 ? frame : nullptr);
    while (avcodec_receive_packet(codec, packet) >= 0) {
      av_packet_rescale_ts(packet, codec->time_base, stream->time_base);
      av_interleaved_write_frame(format, packet);
    }
  }
  av_write_trailer(format);
  avio_closep(&format->pb);
  avcodec_free_context(&codec);
  avformat_free_context(format);
  av_frame_free(&frame);
  av_packet_free(&packet);
  return ReadFile(path);
}

TEST(Video, PlaysFromTheWebAndStandsInForMissingMovies) {
  World world;
  std::string movie = MakeMovie();
  std::atomic<int> asked = 0;
  WebServer server([&](const WebServer::Request& r) {
    ++asked;
    return r.path == "/a.mp4" ? WebServer::Reply{.body = movie} : WebServer::Reply{.status = 404};
  });
  auto player = SceneObject::Create("movie")->Add<VideoPlayer>();
  std::string told;
  player->prepared.Add(player, [&] { told += "prepared "; });
  player->ended.Add(player, [&] { told += "ended "; });
  player->failed.Add(player, [&](std::string) { told += "failed "; });
  auto until = [&](const std::string& wanted) {
    EXPECT_TRUE(StepUntil([&] { return told.contains(wanted); })) << told;
  };
  auto plays = [&](int seconds) {
    for (int i = 0; i < 60 * seconds; ++i) world.Step(1 / 60.f);
  };
  // The lowest byte of one pixel is enough, since the pictures are grey and even; -1 means no
  // picture yet.
  auto light = [&] { return player->picture() ? int(player->picture().At(30, 30) & 255) : -1; };
  player->url = server.url() + "a.mp4";
  player->Prepare();
  until("prepared");
  EXPECT_EQ(player->frameCount(), 30);
  EXPECT_LT(light(), 20);
  player->Play();
  // Twice the movie's length, so it must end, and the string shows that it did so just once.
  plays(2);
  EXPECT_EQ(told, "prepared ended ");
  EXPECT_TRUE(StepUntil([&] {  // the last frames may still be on their way
    player->SetTime(player->length());
    return light() > 200;
  }));
  EXPECT_FALSE(player->IsPlaying());
  told.clear();
  player->Prepare();  // from the device
  until("prepared");
  // The count has not grown: the second Prepare found the kept file and did not ask the server.
  EXPECT_EQ(asked, 1);

  told.clear();
  player->url = server.url() + "none.mp4";
  player->loop = true;
  player->screen = player->object()->Add<RawImage>();
  player->Play();
  until("prepared");
  const Picture first = player->screen->texture;
  plays(1);
  EXPECT_FALSE(player->screen->texture == first);
  plays(10);
  EXPECT_EQ(told, "prepared ended ");
  EXPECT_TRUE(player->IsPlaying());
  EXPECT_GT(player->picture().width(), 1000);
  told.clear();
  // Static, so it holds for all players and is set back at the end for later tests.
  VideoPlayer::standIns = false;
  player->Prepare();
  until("failed");
  VideoPlayer::standIns = true;
}

TEST(Video, PlaysAtOnceWhenThereIsNothingToWaitFor) {
  World world;
  auto player = SceneObject::Create("movie")->Add<VideoPlayer>();
  player->ownerPaintsStandIn = true;
  player->url = "missing.mp4";
  player->Play();
  // No step of the world is needed: a local path without a file needs no download, and without a
  // movie there is no first frame to wait for.
  EXPECT_TRUE(player->IsPlaying());
}
