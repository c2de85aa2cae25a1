#include "Engine/Sound/Recording.h"

#include <algorithm>
#include <array>
#include <cstring>

#include "Engine/Sound/Sound.h"
extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libavutil/channel_layout.h>
#include <libavutil/opt.h>
#include <libswresample/swresample.h>
}
namespace Engine {
namespace {
struct Free {
  void operator()(AVFormatContext* c) const { avformat_close_input(&c); }
  void operator()(AVCodecContext* c) const { avcodec_free_context(&c); }
  void operator()(SwrContext* c) const { swr_free(&c); }
  void operator()(AVFrame* f) const { av_frame_free(&f); }
  void operator()(AVPacket* p) const { av_packet_free(&p); }
};
template <class T>
using Owned = std::unique_ptr<T, Free>;

void Need(int result, const std::string& name, const char* doing) {
  if (result >= 0) return;
  char why[AV_ERROR_MAX_STRING_SIZE] = {};
  av_strerror(result, why, sizeof why);
  throw SoundError("cannot " + std::string(doing) + " " + name + ": " + why);
}

struct Memory {  // a file in memory, for reading and for writing
  std::string data;
  size_t at = 0;
  AVIOContext* io;
  Memory(std::string d, bool write) : data(std::move(d)) {
    io = avio_alloc_context(static_cast<unsigned char*>(av_malloc(65536)), 65536, write, this, Read, Write,
                            Seek);
  }
  ~Memory() {
    av_freep(&io->buffer);
    avio_context_free(&io);
  }
  Memory(const Memory&) = delete;
  static int Read(void* self, uint8_t* to, int size) {
    auto& m = *static_cast<Memory*>(self);
    size_t n = std::min(size_t(size), m.data.size() - std::min(m.at, m.data.size()));
    if (n == 0) return AVERROR_EOF;
    std::memcpy(to, m.data.data() + m.at, n);
    m.at += n;
    return int(n);
  }
  static int Write(void* self, uint8_t* from, int size) {
    auto& m = *static_cast<Memory*>(self);
    m.data.resize(std::max(m.data.size(), m.at + size_t(size)));
    std::memcpy(m.data.data() + m.at, from, size_t(size));
    m.at += size_t(size);
    return size;
  }
  static int64_t Seek(void* self, int64_t to, int from) {
    auto& m = *static_cast<Memory*>(self);
    if (from & AVSEEK_SIZE) return int64_t(m.data.size());
    int64_t base = from == SEEK_CUR ? int64_t(m.at) : from == SEEK_END ? int64_t(m.data.size()) : 0;
    if (base + to < 0) return AVERROR(EINVAL);
    m.at = size_t(base + to);
    return int64_t(m.at);
  }
};
}  // namespace

ClipRef DecodeSound(std::string_view file, const std::string& name) {
  av_log_set_level(AV_LOG_QUIET);
  Memory memory(std::string(file), false);
  AVFormatContext* opened = avformat_alloc_context();
  opened->pb = memory.io;
  Need(avformat_open_input(&opened, nullptr, nullptr, nullptr), name, "read");
  Owned<AVFormatContext> format(opened);
  Need(avformat_find_stream_info(opened, nullptr), name, "read");
  const AVCodec* codec = nullptr;
  int stream = av_find_best_stream(opened, AVMEDIA_TYPE_AUDIO, -1, -1, &codec, 0);
  Need(stream, name, "find sound in");
  Owned<AVCodecContext> decoder(avcodec_alloc_context3(codec));
  Need(avcodec_parameters_to_context(decoder.get(), opened->streams[stream]->codecpar), name, "read");
  Need(avcodec_open2(decoder.get(), codec, nullptr), name, "decode");

  constexpr int64_t LONGEST = 3600 * int64_t(SOUND_RATE);  // 700 MB
  auto clip = std::make_shared<SoundClip>();
  Owned<SwrContext> convert;
  auto pour = [&](const AVFrame* frame) {
    int room = swr_get_out_samples(convert.get(), frame ? frame->nb_samples : 0);
    size_t had = clip->pcm.size(), width = size_t(clip->channels);
    clip->pcm.resize(had + size_t(std::max(room, 0)) * width);
    auto* out = reinterpret_cast<uint8_t*>(clip->pcm.data() + had);
    int got = swr_convert(convert.get(), &out, room,
                          frame ? const_cast<const uint8_t**>(frame->extended_data) : nullptr,
                          frame ? frame->nb_samples : 0);
    Need(got, name, "convert");
    clip->pcm.resize(had + size_t(got) * width);
  };
  std::array<int, 3> form{};
  auto take = [&](const AVFrame* frame) {
    const std::array now{frame->format, frame->sample_rate, frame->ch_layout.nb_channels};
    if (std::exchange(form, now) == now) return;
    if (convert)  // it changes in the middle of the file
      pour(nullptr);
    else
      clip->channels = frame->ch_layout.nb_channels == 1 ? 1 : 2;
    AVChannelLayout to, from = frame->ch_layout;
    av_channel_layout_default(&to, clip->channels);
    SwrContext* made = nullptr;
    Need(swr_alloc_set_opts2(&made, &to, AV_SAMPLE_FMT_S16, SOUND_RATE, &from, AVSampleFormat(frame->format),
                             frame->sample_rate, 0, nullptr),
         name, "convert");
    convert.reset(made);
    Need(swr_init(made), name, "convert");
  };
  Owned<AVPacket> packet(av_packet_alloc());
  Owned<AVFrame> frame(av_frame_alloc());
  for (bool more = true; more;) {
    int read = av_read_frame(opened, packet.get());
    more = read >= 0;
    if (!more && read != AVERROR_EOF) Need(read, name, "read");
    if (more && packet->stream_index != stream) {
      av_packet_unref(packet.get());
      continue;
    }
    Need(avcodec_send_packet(decoder.get(), more ? packet.get() : nullptr), name, "decode");
    av_packet_unref(packet.get());
    while (avcodec_receive_frame(decoder.get(), frame.get()) >= 0) {
      take(frame.get());
      pour(frame.get());
      if (clip->Frames() > LONGEST) throw SoundError(name + " is longer than an hour");
    }
  }
  if (!convert) throw SoundError("no sound in " + name);
  pour(nullptr);
  return clip;
}

std::string EncodeSound(const SoundClip& clip) {
  const std::string name = "a recording";
  av_log_set_level(AV_LOG_QUIET);
  Memory memory({}, true);
  AVFormatContext* made = nullptr;
  Need(avformat_alloc_output_context2(&made, nullptr, "flac", nullptr), name, "write");
  std::unique_ptr<AVFormatContext, void (*)(AVFormatContext*)> format(made, avformat_free_context);
  made->pb = memory.io;
  const AVCodec* codec = avcodec_find_encoder(AV_CODEC_ID_FLAC);
  if (!codec) throw SoundError("this machine cannot encode recordings");
  Owned<AVCodecContext> encoder(avcodec_alloc_context3(codec));
  encoder->sample_rate = SOUND_RATE;
  encoder->sample_fmt = AV_SAMPLE_FMT_S16;
  encoder->compression_level = 1;
  av_channel_layout_default(&encoder->ch_layout, clip.channels);
  Need(avcodec_open2(encoder.get(), codec, nullptr), name, "encode");
  AVStream* stream = avformat_new_stream(made, codec);
  Need(avcodec_parameters_from_context(stream->codecpar, encoder.get()), name, "write");
  Need(avformat_write_header(made, nullptr), name, "write");

  Owned<AVPacket> packet(av_packet_alloc());
  Owned<AVFrame> frame(av_frame_alloc());
  auto drain = [&] {
    while (avcodec_receive_packet(encoder.get(), packet.get()) >= 0)
      Need(av_interleaved_write_frame(made, packet.get()), name, "write");
  };
  for (int64_t at = 0; at < clip.Frames(); at += frame->nb_samples) {
    av_frame_unref(frame.get());
    frame->nb_samples = int(std::min<int64_t>(encoder->frame_size, clip.Frames() - at));
    frame->format = AV_SAMPLE_FMT_S16;
    frame->sample_rate = SOUND_RATE;
    frame->pts = at;
    av_channel_layout_copy(&frame->ch_layout, &encoder->ch_layout);
    Need(av_frame_get_buffer(frame.get(), 0), name, "encode");
    std::memcpy(frame->data[0], clip.pcm.data() + at * clip.channels,
                size_t(frame->nb_samples) * size_t(clip.channels) * 2);
    Need(avcodec_send_frame(encoder.get(), frame.get()), name, "encode");
    drain();
  }
  Need(avcodec_send_frame(encoder.get(), nullptr), name, "encode");
  drain();
  Need(av_write_trailer(made), name, "write");
  avio_flush(memory.io);
  return std::move(memory.data);
}
}  // namespace Engine
