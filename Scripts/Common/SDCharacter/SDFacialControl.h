// The face of a small figure: its upper and its lower half play on tracks of their own.
#pragma once
#include "Scripts/Common/SDCharacter/SDTrackSwitchControl.h"

class SDFacialControl {
 public:
  static constexpr int FacialUpTrack = 2, FacialLowTrack = 3;
  explicit SDFacialControl(const std::shared_ptr<Engine::Figure>& animationState)
      : FacialUpTrackControl(animationState, FacialUpTrack),
        FacialLowTrackControl(animationState, FacialLowTrack) {
    for (auto* track : {&FacialUpTrackControl, &FacialLowTrackControl})
      track->OnEventReceived.Add(nullptr, [this](const SDTrackEntry& entry, const SDAnimationEvent& event) {
        OnEventReceived(entry, event);
      });
  }
  SDFacialControl(const SDFacialControl&) = delete;

  SDTrackSwitchControl FacialUpTrackControl, FacialLowTrackControl;
  SDEventStream OnEventReceived;  // of both
};
