/*
 * Looks up each event of a motion by name and, if it is a skin event, changes one category and
 * dresses the figure again.
 */
#include "Scripts/Common/SDCharacter/SDSkinEventAction.h"

#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"
#include "Scripts/Common/SDCharacter/SDEventsByName.h"

using namespace Engine;

COMPONENT(SDSkinEventAction)

Task<> SDSkinEventAction::Construct(FigureView& skeleton, std::function<void()> viewUpdateAction, Token) {
  // Kept as a bare pointer, so the view must outlive this component's events.
  _skeleton = &skeleton;
  _viewUpdateAction = std::move(viewUpdateAction);
  _skinEvents = SDEventsByName(PreloadedSDTemplateCache::Settings().SkinEvents);
  return Done();
}
void SDSkinEventAction::OnEventReceived(const SDTrackEntry&, const SDAnimationEvent& event) {
  auto found = _skinEvents.find(event.name);
  if (found == _skinEvents.end()) return;
  const SDSkinEvent& e = found->second;
  // The reverse skin is optional: when it is empty, a reversed figure wears the normal one.
  _skins.Set(e.SkinCategory, IsReverse && !e.ReverseSkinName.empty() ? e.ReverseSkinName : e.SkinName);
  _skins.Apply(*_skeleton);
  if (_viewUpdateAction) _viewUpdateAction();
}
