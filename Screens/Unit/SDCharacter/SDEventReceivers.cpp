#include "Screens/Unit/SDCharacter/SDEventReceivers.h"

#include "Engine/Data/Text.h"
#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

using namespace Engine;
COMPONENT(SDSkinEventAction)
COMPONENT(SDFlipEventAction)
COMPONENT(SDDefaultSkinApplier)

static Task<> Done() { co_return; }

template <class E>
static std::map<std::string, E> ByName(const std::vector<E>& events) {
  std::map<std::string, E> out;
  for (auto& e : events)
    if (!out.emplace(e.EventName, e).second)
      throw std::invalid_argument("the event stands twice: " + e.EventName);
  return out;
}

void SDSkinSet::Set(const std::string& category, const std::string& skin) {
  for (auto& [name, worn] : _nowSkinNames)
    if (name == category) {
      worn = skin;
      return;
    }
  _nowSkinNames.emplace_back(category, skin);
}
void SDSkinSet::Apply(FigureView& skeleton) const {
  if (!skeleton.figure) return;
  auto known = skeleton.figure->model->Skins();
  std::vector<std::string> worn;
  for (auto& [category, skin] : _nowSkinNames)
    if (std::ranges::find(known, skin) != known.end())
      worn.push_back(skin);
    else
      Log::Write(LogType::ERROR, "スキン:" + skin + "が存在しません。");
  skeleton.figure->Wear(worn);
}

Task<> SDSkinEventAction::Construct(FigureView& skeleton, std::function<void()> viewUpdateAction, Token) {
  _skeleton = &skeleton;
  _viewUpdateAction = std::move(viewUpdateAction);
  _skinEvents = ByName(PreloadedSDTemplateCache::Settings().SkinEvents);
  return Done();
}
void SDSkinEventAction::OnEventReceived(const SDTrackEntry&, const SDAnimationEvent& event) {
  auto found = _skinEvents.find(event.name);
  if (found == _skinEvents.end()) return;
  const SDSkinEvent& e = found->second;
  _skins.Set(e.SkinCategory, IsReverse && !e.ReverseSkinName.empty() ? e.ReverseSkinName : e.SkinName);
  _skins.Apply(*_skeleton);
  if (_viewUpdateAction) _viewUpdateAction();
}

Task<> SDFlipEventAction::Construct(FigureView&, std::function<void()>, Token) {
  _isLookNowRight.Set(false);
  _flipEvents = ByName(PreloadedSDTemplateCache::Settings().FlipEvents);
  return Done();
}
void SDFlipEventAction::OnEventReceived(const SDTrackEntry&, const SDAnimationEvent& event) {
  if (auto found = _flipEvents.find(event.name); found != _flipEvents.end())
    _isLookNowRight.Set(found->second.Active);
}

Task<> SDDefaultSkinApplier::Construct(FigureView& skeleton, std::function<void()> viewUpdateAction, Token) {
  SDSkinSet skins;
  for (auto& s : _defaultSkinSettings) skins.Set(s._part, s._applySkinName);
  skins.Apply(skeleton);
  if (viewUpdateAction) viewUpdateAction();
  return Done();
}
