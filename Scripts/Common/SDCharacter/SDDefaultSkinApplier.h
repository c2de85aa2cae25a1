// Dresses a small figure in the skins that her template names.
#pragma once
#include "Scripts/Common/SDCharacter/ISkeletonEventReceiver.h"

// Does its work once, in Construct, when the holder connects a model. Motion events do not change
// these skins.
class SDDefaultSkinApplier : public Engine::Component, public ISkeletonEventReceiver {
 public:
  struct DefaultSkinSetting {
    std::string _part, _applySkinName;
    FIELDS(_part, _applySkinName)
  };
  FIELDS(_defaultSkinSettings)
  std::vector<DefaultSkinSetting> _defaultSkinSettings;
  // Finishes before it returns, so it has no use for the cancellation token.
  Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                           Engine::Token cancellation) override;
  void OnEventReceived(const SDTrackEntry&, const SDAnimationEvent&) override {}
};
