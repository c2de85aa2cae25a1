/*
 * Builds scene paths, cuts centred sprites, works out scroll positions and animation times, sets
 * the clock of effects, turns a field path into a sort key and fades a label's text. The functions
 * keep no state between calls; they work on what they are handed. Both sprite makers end in
 * CreateClippedSprite, whose rectangles count from the lower left. KeyAt serves the sorting
 * templates in the header, which call it for both sides of a comparison.
 */
#include "Libraries/Orrel/Utils/ExtensionMethods.h"

#include "Engine/Draw/Particles.h"
#include "Engine/Motion/Animator.h"
#include "Engine/Ui/ScrollView.h"

using namespace Engine;

// With C below B below A: object C and root A give "B/C", or "A/B/C" with includeRootName. An
// object that is itself the root gives just its own name, whatever the flag.
std::string ExtensionMethods::GetHierarchyPath(Object object, Object root, bool includeRootName,
                                               std::string_view separator) {
  std::string path = object->name;
  if (object == root) return path;
  auto above = object->parent();
  // Ends either at the root or at null past the top; the next line uses that difference, so the
  // root's name is added only if the root was really met.
  for (; above && above != root; above = above->parent()) path = above->name + std::string(separator) + path;
  return above && includeRootName ? above->name + std::string(separator) + path : path;
}

// Padding shifts the clip, it does not shrink it: a 40 wide clip in a 100 wide texture starts at
// 30, and with paddingH 10 at 40.
Rect ExtensionMethods::ClipRectMiddleCenter(const Picture& texture, int width, int height, int paddingH,
                                            int paddingV) {
  return {float(paddingH + (texture.width() - width) / 2), float(paddingV + (texture.height() - height) / 2),
          float(width), float(height)};
}
// The list is width, height, then optional horizontal and vertical padding. With fewer than two
// numbers, at() throws.
Rect ExtensionMethods::ClipRectMiddleCenter(const Picture& texture, const std::vector<int>& clip) {
  return ClipRectMiddleCenter(texture, clip.at(0), clip.at(1), clip.size() > 2 ? clip[2] : 0,
                              clip.size() > 3 ? clip[3] : 0);
}
Picture ExtensionMethods::CreateNativeSizeSprite(const Picture& texture, Border border) {
  return CreateClippedSprite(texture, {0, 0, float(texture.width()), float(texture.height())}, border);
}
Picture ExtensionMethods::CreateClippedSprite(const Picture& texture, Rect clip, Border border) {
  // The clip counts from the bottom and Part from the top, so y is turned over: height 100, clip y
  // 10 and h 30 give 60.
  int fromTop = texture.height() - int(clip.y) - int(clip.h);
  auto sprite = texture.Part(int(clip.x), fromTop, int(clip.w), int(clip.h));
  sprite.border = border;
  return sprite;
}

// With content 1000 high in a view of 200, room is 800. An item 100 high at y -450 has its upper
// edge at 400, so the result is 1 - 400/800 = 0.5.
float ExtensionMethods::GetVerticalPositionOnItem(ScrollView& scrollView, Element& item) {
  float room = scrollView.content->height() - scrollView.Get<Element>()->height();
  // Content that fits the view cannot scroll; this also keeps the division below from a zero or
  // negative room.
  if (room <= 0) return 1;
  return 1 - std::clamp((std::abs(item.position.y) - item.height() * .5f) / room, 0.f, 1.f);
}

// While a transition runs there is a next state and it wins; otherwise the current state is used.
static Animator::Now Entered(const Animator& animator, int layerIndex) {
  auto next = animator.Next(layerIndex);
  return next ? next : animator.Current(layerIndex);
}
float ExtensionMethods::GetNormalizedTime(const Animator& animator, int layerIndex) {
  return Entered(animator, layerIndex).normalized;
}
float ExtensionMethods::GetFixedTime(const Animator& animator, int layerIndex) {
  auto state = Entered(animator, layerIndex);
  return state.normalized * state.length;
}
void ExtensionMethods::SetEffectUpdateModeInChildren(Object object, bool isUnscaledTime) {
  for (auto& animator : object->GetAll<Animator>(true)) animator->unscaled = isUnscaledTime;
  for (auto& particles : object->GetAll<ParticleSystem>(true)) particles->unscaled = isUnscaledTime;
}
void ExtensionMethods::SetEffectTimeScaleInChildren(Object object, float timeScale) {
  for (auto& animator : object->GetAll<Animator>(true)) animator->speed = timeScale;
  for (auto& particles : object->GetAll<ParticleSystem>(true))
    particles->settings.simulationSpeed = timeScale;
}

// Numbers fill the first half and leave the text empty, so 9 sorts before 10; as text it would
// come after. Other values get 0 and their text, so "abc" sorts after the number 0 and before 1.
std::pair<double, std::string> ExtensionMethods::KeyAt(const Fields& fields,
                                                       const std::string& propertyPath) {
  std::string json;
  fields.Write(json);
  Value value = Json::Read(json);
  // The child becomes a Value of its own before the assignment replaces the parent it was taken
  // from.
  for (auto& name : Split(propertyPath, ".")) value = Value(value[name]);
  return value.IsNumber() ? std::pair(value.To<double>(), std::string()) : std::pair(0., value.ToText());
}

// The fading edge is as wide as the text, hence the factor 2. At percent 0.5 with 10 characters,
// the first has factor 1, the sixth 0.5 and the last 0.1.
void RichTextExtension::SetFadeFromLeft(Label& text, float percent) {
  int count = text.CharacterCount();
  // Starts from the label's own colour at each call, so repeated calls do not multiply the fade;
  // colours set per character before are lost.
  text.characterColors.assign(count, text.color);
  for (int i = 0; i < count; ++i) {
    float factor = std::clamp(2 * percent - float(i) / float(count), 0.f, 1.f);
    auto& alpha = text.characterColors[i].a;
    alpha = uint8_t(float(alpha) * factor);
  }
}
