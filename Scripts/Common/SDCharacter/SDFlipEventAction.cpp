/*
 * Looks up each event by name in the flip settings and sets the look direction from the entry;
 * other names are ignored. The settings must be loaded before Construct.
 */
#include "Scripts/Common/SDCharacter/SDFlipEventAction.h"

#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"
#include "Scripts/Common/SDCharacter/SDEventsByName.h"

using namespace Engine;

COMPONENT(SDFlipEventAction)

Task<> SDFlipEventAction::Construct(FigureView&, std::function<void()>, Token) {
  _isLookNowRight.Set(false);
  // Throws if two entries share an event name.
  _flipEvents = SDEventsByName(PreloadedSDTemplateCache::Settings().FlipEvents);
  return Done();
}
void SDFlipEventAction::OnEventReceived(const SDTrackEntry&, const SDAnimationEvent& event) {
  if (auto found = _flipEvents.find(event.name); found != _flipEvents.end())
    _isLookNowRight.Set(found->second.Active);
}
