// Changes a small figure's skins when her motions say so.
#pragma once
#include "Screens/Unit/SDCharacter/ISkeletonEventReceiver.h"
#include "Screens/Unit/SDCharacter/SDSkinSet.h"
#include "Scripts/AssetCatalog/SDEventSettings.h"

// Receives a small figure's animation events and keeps what a change of skin needs: the skin set,
// the events by name, the skeleton and a callback to update the view.
class SDSkinEventAction : public Engine::Component, public ISkeletonEventReceiver {
 public:
  Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                           Engine::Token cancellation) override;
  void OnEventReceived(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) override;

 private:
  SDSkinSet _skins;
  // Not owned, so the view must outlive its use here.
  Engine::FigureView* _skeleton = nullptr;
  std::map<std::string, SDSkinEvent> _skinEvents;
  std::function<void()> _viewUpdateAction;
};
