// Changes a small figure's skins when her motions say so.
#pragma once
#include "Scripts/AssetCatalog/SDEventSettings.h"
#include "Scripts/Common/SDCharacter/ISkeletonEventReceiver.h"
#include "Scripts/Common/SDCharacter/SDSkinSet.h"

// Construct must come before the first event that is a skin event, as it sets the view and fills
// the table. Events with other names are ignored.
class SDSkinEventAction : public Engine::Component, public ISkeletonEventReceiver {
 public:
  Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                           Engine::Token cancellation) override;
  void OnEventReceived(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) override;

 private:
  // Keeps the choices of earlier events, so changing one category leaves the others dressed.
  SDSkinSet _skins;
  Engine::FigureView* _skeleton = nullptr;
  std::map<std::string, SDSkinEvent> _skinEvents;
  std::function<void()> _viewUpdateAction;
};
