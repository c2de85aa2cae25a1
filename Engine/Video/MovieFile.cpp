#include "Engine/Video/MovieFile.h"

#include "Engine/Device/Files.h"
#include "Engine/Sound/Sound.h"
extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libswscale/swscale.h>
}
namespace Engine {
namespace {
constexpr size_t AHEAD = 6;  // frames
constexpr int WIDEST = 1280;

struct Stream {  // what the decoder needs while a movie is open
  AVFormatContext* format = nullptr;
  AVCodecContext* codec = nullptr;
  SwsContext* scale = nullptr;
  AVFrame* frame = av_frame_alloc();
  AVPacket* packet = av_packet_alloc();
  int number = -1;
  explicit Stream(const std::string& path) {
    try {
      Need(avformat_open_input(&format, path.c_str(), nullptr, nullptr), path);
      Need(avformat_find_stream_info(format, nullptr), path);
      const AVCodec* kind = nullptr;
      Need(number = av_find_best_stream(format, AVMEDIA_TYPE_VIDEO, -1, -1, &kind, 0), path);
      codec = avcodec_alloc_context3(kind);
      codec->thread_count = 2;
      Need(avcodec_parameters_to_context(codec, format->streams[number]->codecpar), path);
      Need(avcodec_open2(codec, kind, nullptr), path);
    } catch (...) {
      Close();
      throw;
    }
  }
  ~Stream() { Close(); }
  Stream(const Stream&) = delete;
  void Close() {
    sws_freeContext(scale);
    avcodec_free_context(&codec);
    avformat_close_input(&format);
    av_frame_free(&frame);
    av_packet_free(&packet);
  }
  static void Need(int result, const std::string& path) {
    if (result >= 0) return;
    char why[AV_ERROR_MAX_STRING_SIZE] = {};
    av_strerror(result, why, sizeof why);
    throw std::runtime_error("cannot play " + path + ": " + why);
  }
  AVStream* stream() const { return format->streams[number]; }
  bool Next() {  // false at the end
    for (;;) {
      int got = avcodec_receive_frame(codec, frame);
      if (got >= 0) return true;
      if (got != AVERROR(EAGAIN)) return false;
      int read;
      while ((read = av_read_frame(format, packet)) >= 0 && packet->stream_index != number)
        av_packet_unref(packet);
      avcodec_send_packet(codec, read >= 0 ? packet : nullptr);
      av_packet_unref(packet);
    }
  }
  double Time() const { return double(frame->best_effort_timestamp) * av_q2d(stream()->time_base); }
  Picture ToPicture() {
    int width = std::min(WIDEST, frame->width), height = std::max(1, frame->height * width / frame->width);
    scale = sws_getCachedContext(scale, frame->width, frame->height, AVPixelFormat(frame->format), width,
                                 height, AV_PIX_FMT_BGRA, SWS_BILINEAR, nullptr, nullptr, nullptr);
    Picture picture(width, height);
    uint8_t* rows[] = {reinterpret_cast<uint8_t*>(picture.Row(0)), nullptr, nullptr, nullptr};
    int pitch[] = {picture.pitch() * 4, 0, 0, 0};
    sws_scale(scale, frame->data, frame->linesize, 0, frame->height, rows, pitch);
    return picture;
  }
  void Seek(double seconds) {
    av_seek_frame(format, number, int64_t(seconds / av_q2d(stream()->time_base)), AVSEEK_FLAG_BACKWARD);
    avcodec_flush_buffers(codec);
  }
};
}  // namespace

MovieFile::MovieFile(const std::string& path) : _path(path) {
  {
    Stream s(path);
    length = double(s.format->duration) / AV_TIME_BASE;
    if (auto rate = s.stream()->avg_frame_rate; rate.num && rate.den) frameRate = av_q2d(rate);
  }
  try {
    sound = DecodeSound(ReadFile(path), path);
  } catch (const SoundError&) {  // a silent movie
  }
  _thread = std::jthread([this](std::stop_token stop) { Decode(stop); });
}
MovieFile::MovieFile(Picture still) : length(10), _still(std::move(still)) {}
MovieFile::~MovieFile() = default;

void MovieFile::Decode(std::stop_token stop) try {
  Stream s(_path);
  while (!stop.stop_requested()) {
    double from = -1;
    {
      std::unique_lock hold(_mutex);
      _more.wait(hold, stop, [&] { return _seek >= 0 || (!_atEnd && _frames.size() < AHEAD); });
      if (stop.stop_requested()) return;
      from = std::exchange(_seek, -1);
      if (from >= 0) {
        _frames.clear();
        _atEnd = false;
      }
    }
    if (from >= 0) s.Seek(from);
    bool more = s.Next();
    while (more && s.Time() + 0.5 / frameRate < from)
      more = s.Next();  // a jump lands on the key frame before
    Picture picture = more ? s.ToPicture() : Picture();
    std::lock_guard hold(_mutex);
    if (_seek >= 0) continue;
    if (more)
      _frames.push_back({s.Time(), std::move(picture)});
    else
      _atEnd = true;
  }
} catch (const std::exception&) {  // the file has been deleted: what is decoded is still shown
  std::lock_guard hold(_mutex);
  _atEnd = true;
}

Picture MovieFile::At(double time) {
  if (_still) {
    const double turn = time / length * 6.28318530718, nearer = .06 * (1 - std::cos(turn)) / 2;
    const int width = int(_still.width() * (1 - nearer)), height = int(_still.height() * (1 - nearer));
    return _still.Part(int((1 + std::sin(turn)) / 2 * (_still.width() - width)),
                       (_still.height() - height) / 4, width, height);
  }
  std::lock_guard hold(_mutex);
  if (time < _shown - 1e-6 || time > _shown + 2) {
    _seek = time;
    _frames.clear();
  }
  _shown = time;
  double late = time + 0.5 / frameRate;
  while (_frames.size() > 1 && _frames[1].time <= late) _frames.pop_front();
  _more.notify_all();
  return _frames.empty() ? Picture() : _frames[0].picture;
}
}  // namespace Engine
