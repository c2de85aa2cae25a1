// A particle effect that is drawn in the interface.
#pragma once

class ICanvasParticle {
 public:
  virtual void Play() = 0;
  virtual void Stop() = 0;  // no new ones; those that live go on

 protected:
  ~ICanvasParticle() = default;
};
