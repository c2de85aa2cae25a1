// The frames and the sound of one movie. A thread of its own decodes ahead.
#pragma once
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "Engine/Draw/Picture.h"
#include "Engine/Sound/Mixer.h"

namespace Engine {
class MovieFile {
 public:
  explicit MovieFile(const std::string& path);  // reads the file; a std::runtime_error says what is wrong
  explicit MovieFile(Picture still);  // a generated movie: the view begins with all of the picture, goes a
                                      // little nearer and comes back
  ~MovieFile();
  MovieFile(const MovieFile&) = delete;

  double length = 0, frameRate = 30;
  ClipRef sound;  // none for a silent movie
  // The frame to be seen at this time; none while it is not decoded yet. Time may jump.
  Picture At(double time);

 private:
  struct Frame {
    double time;
    Picture picture;
  };
  void Decode(std::stop_token stop);
  std::string _path;
  Picture _still;
  std::mutex _mutex;
  std::condition_variable_any _more;
  std::deque<Frame> _frames;
  double _seek = -1, _shown = 0;
  bool _atEnd = false;
  std::jthread _thread;
};
}  // namespace Engine
