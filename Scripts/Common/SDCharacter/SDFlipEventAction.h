// Turns a small figure round when her motions say so.
#pragma once
#include "Scripts/AssetCatalog/SDEventSettings.h"
#include "Scripts/Common/SDCharacter/IReadSDLookDirection.h"
#include "Scripts/Common/SDCharacter/ISkeletonEventReceiver.h"

// Keeps the look direction as a reactive value, which motion events set. The holder finds both
// interfaces by dynamic casts, sends events in through one and listens for changes through the
// other.
class SDFlipEventAction : public Engine::Component,
                          public ISkeletonEventReceiver,
                          public IReadSDLookDirection {
 public:
  Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                           Engine::Token cancellation) override;
  void OnEventReceived(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) override;
  bool IsLookNowRight() const override { return _isLookNowRight.value(); }
  Engine::Event<bool>& OnLookChanged() override { return _isLookNowRight.changed; }

 private:
  // Empty until Construct has run, so earlier events turn nothing.
  std::map<std::string, SDFlipEvent> _flipEvents;
  // Takes the Active flag of the flip event: true means right.
  Engine::Reactive<bool> _isLookNowRight;
};
