/*
 * Turns the arguments of timeline events into things that can be used: asset references into clips
 * and pictures, place ids into objects, positions and rotations. The Init methods fetch the assets
 * from the timeline and must run before the results are read. Places are looked up anew at each
 * call, so they follow the actors, targets and camera of the moment.
 */
#include "Libraries/Orrel/EventTimeline/AssetParam.h"

#include "Libraries/Orrel/EventTimeline/EventTimeline.h"

using namespace Engine;

AnimationClip AnimationClipAsset::Clip() const {
  AnimationClip clip;
  clip.name = name;
  clip.length = length;
  clip.loop = loop;
  for (auto& t : tracks) clip.tracks.push_back({t.path, t.property, t.curve.ToAnimationCurve()});
  return clip;
}
void AnimationParam::Init(const EventTimeline& timeline) {
  Clips.clear();
  for (auto& ref : AssetRefs) Clips.push_back(timeline.GetAsset<std::shared_ptr<AnimationClip>>(ref));
}
// With clips of 2 and 3 seconds, position 2.5 gives the second clip at 0.5, and exactly 2 gives it
// at 0. The last clip takes all that remains, so its place can lie beyond its length. A missing
// clip counts as 0 long.
std::pair<std::shared_ptr<AnimationClip>, float> AnimationParam::GetPlayClip(float position) const {
  if (Clips.empty()) return {nullptr, 0};
  for (size_t i = 0; i + 1 < Clips.size(); ++i) {
    float length = Clips[i] ? Clips[i]->length : 0;
    if (position < length) return {Clips[i], position};
    position -= length;
  }
  return {Clips.back(), position};
}
void SpriteParam::Init(const EventTimeline& timeline) { Sprite = timeline.GetAsset<Picture>(AssetRef); }

// ---------------------------------------------------------------- places
bool EventUtil::ExistsRefPosition(const EventTimeline& t, RefPositionID id) {
  // These three count as present without a lookup; ORIGIN has no object even when it is valid.
  if (id >= RefPositionID::ACTOR && id <= RefPositionID::CAMERA) return true;
  return bool(GetRefTransform(t, id));
}
Ptr<SceneObject> EventUtil::GetRefTransform(const EventTimeline& t, RefPositionID id) {
  switch (id) {
    case RefPositionID::ACTOR:
      return t.MainActor();
    case RefPositionID::ORIGIN:
      return {};
    case RefPositionID::CAMERA:
      return t.MainCamera ? t.MainCamera->object() : Ptr<SceneObject>();
    case RefPositionID::ACTOR2:
    case RefPositionID::ACTOR3:
    case RefPositionID::ACTOR4:
      // Counted from 0, ACTOR2 is 3 and so asks for track 2; below, ENEMY01 is 6 and asks for
      // target 0.
      return t.GetActorFromTrackNo(int(id) - 1);
    default:
      return id >= RefPositionID::ENEMY01 && id <= RefPositionID::ENEMY05 ? t.GetTarget(int(id) - 6)
                                                                          : Ptr<SceneObject>();
  }
}
Vector3 EventUtil::GetRefPosition(const EventTimeline& t, RefPositionID id, Vector3 offset) {
  if (id == RefPositionID::ORIGIN) return t.AnimCameraRoot ? t.AnimCameraRoot->ToWorld(offset) : offset;
  auto o = GetRefTransform(t, id);
  if (!o) return offset;
  // The camera's offset is added along the world's axes and does not turn with it; for other
  // objects the offset is in their own space.
  return id == RefPositionID::CAMERA ? o->worldPosition() + offset : o->ToWorld(offset);
}
Quaternion EventUtil::GetRefRotation(const EventTimeline& t, RefPositionID id) {
  auto o = id == RefPositionID::ORIGIN ? t.AnimCameraRoot : GetRefTransform(t, id);
  return o ? o->worldRotation() : Quaternion{};
}
Vector3 EventUtil::LerpAngles(Vector3 from, Vector3 to, float t) {
  t = std::clamp(t, 0.f, 1.f);
  auto lerp = [t](float a, float b) {
    // The difference is brought into 0 to 360, and above 180 the way back is taken. From 350 to 10
    // it is 20, so halfway gives 360: the result is not wrapped.
    float d = b - a;
    d = std::min(d - 360 * std::floor(d / 360), 360.f);
    return a + (d > 180 ? d - 360 : d) * t;
  };
  return {lerp(from.x, to.x), lerp(from.y, to.y), lerp(from.z, to.z)};
}
void EventUtil::SetAnchor2D(Element& e, Anchor2D anchor) {
  // MIDDLE_RIGHT is 6, so at is 5: column 2 gives x = 1 and row 1 gives y = 0.5. ORIGINAL becomes
  // -1 and leaves the anchors as they are.
  int at = int(anchor) - 1;
  if (at < 0 || at > 8) return;
  Vector2 p{float(at % 3) / 2, 1 - float(at / 3) / 2};
  e.SetAnchors(p, p);
}
