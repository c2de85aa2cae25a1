// One piece of music that plays on the audio output clock, exact to the sample.
#pragma once
#include "Engine/Core/Task.h"

class ISoundMusicHandle {
 public:
  virtual ~ISoundMusicHandle() = default;
  virtual bool IsPlaying() const = 0;
  virtual double StartDspClock() const = 0;  // when the piece's beginning was played, or would have been
  virtual double PlayTime() = 0;             // place in the piece, in seconds
  virtual double Length() const = 0;
  virtual void Dispose() = 0;
  virtual void Seek(double time) = 0;
  virtual Engine::Task<> Prepare() = 0;
  // Starts 2 s after the caller began to count; it has spent deltaTime of them. With more than 2 the
  // beginning is skipped.
  virtual void Play(double deltaTime = 0) = 0;
  virtual void Pause() = 0;
  virtual void PauseResume() = 0;
  virtual void Stop() = 0;
  virtual void ReserveLoop(double startTime, double endTime) = 0;  // at endTime it goes on from startTime
};
