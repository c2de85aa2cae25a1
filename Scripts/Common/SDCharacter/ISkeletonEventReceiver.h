// A component of a small figure's template that answers the events of her motions.
#pragma once
#include "Engine/Figure/FigureView.h"
#include "Scripts/Common/SDCharacter/SDAnimationControl.h"

class ISkeletonEventReceiver {
 public:
  bool IsReverse = false;  // she is shown mirrored, so mirrored skins apply
  virtual Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                                   Engine::Token cancellation) = 0;
  virtual void OnEventReceived(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) = 0;

 protected:
  ~ISkeletonEventReceiver() = default;
};
