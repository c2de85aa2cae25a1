// Event arguments that name assets, and the places in the scene that effects refer to.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventParameters.h"
#include "Libraries/Orrel/EventTimeline/ParticleParam.h"

// A declaration is enough here, as the timeline is only taken by reference; the .cpp includes the
// full class.
class EventTimeline;
class EffectBehaviour;

// Names an asset by GUID and FileID together. Two references are equal when both agree, whatever
// Asset holds.
struct AssetReferenceParam {
  std::string GUID;
  int64_t FileID = 0;
  FIELDS(GUID, FileID)
  bool operator==(const AssetReferenceParam& o) const { return GUID == o.GUID && FileID == o.FileID; }
  // Left out of FIELDS and of the comparison, so it is no part of the reference's identity.
  std::any Asset;
};
// A clip as plain data. Clip() builds a new engine clip from it at each call, turning every
// track's curve into an engine curve.
struct AnimationClipAsset {
  struct Track {
    std::string path, property;
    CurveParam curve;
    FIELDS(path, property, curve)
  };
  std::string name;
  float length = 1;
  bool loop = false;
  std::vector<Track> tracks;
  FIELDS(name, length, loop, tracks)
  Engine::AnimationClip Clip() const;
};
struct AnimationParam {  // clips played one after the other
  // The order is the playing order, and Init fills Clips place by place from it.
  std::vector<AssetReferenceParam> AssetRefs;
  FIELDS(AssetRefs)
  std::vector<std::shared_ptr<Engine::AnimationClip>> Clips;
  // Starts from an empty list, so it can be called again after AssetRefs has changed.
  void Init(const EventTimeline& timeline);
  // The clip at that position, and the place in it.
  std::pair<std::shared_ptr<Engine::AnimationClip>, float> GetPlayClip(float playPosition) const;
};
struct EffectParam {
  AssetReferenceParam AssetRef;
  bool EnableParticleParam = false;
  ::ParticleParam ParticleParam;
  FIELDS(AssetRef, EnableParticleParam, ParticleParam)
  Engine::Ptr<EffectBehaviour> Effect;
};
// AnimationBlendBehaviour can start a state by its name or by its hash; LayerNo goes with either.
struct AnimatorControllerParam {
  std::string StateName;
  int StateHash = 0, LayerNo = 0;
  FIELDS(StateName, StateHash, LayerNo)
};
struct VoiceParam {
  AssetReferenceParam AssetRef;
  int Volume = 0;
  FIELDS(AssetRef, Volume)
};
// Has the reference and volume of a voice and adds only whether it loops.
struct SEParam : VoiceParam {
  bool Loop = false;
  FIELDS_OF(VoiceParam, Loop)
};
struct SpriteParam {  // sprites and textures are all pictures
  AssetReferenceParam AssetRef;
  FIELDS(AssetRef)
  Engine::Picture Sprite;
  void Init(const EventTimeline& timeline);
};

// The order matters: EventUtil compares ids as ranges and calculates track and target numbers from
// them. Anchor2D likewise goes row by row from the top left, because SetAnchor2D divides its value
// by 3.
ENUM(RefPositionID, ACTOR, ORIGIN, CAMERA, ACTOR2, ACTOR3, ACTOR4, ENEMY01, ENEMY02, ENEMY03, ENEMY04,
     ENEMY05)
ENUM(Anchor2D, ORIGINAL, TOP_LEFT, TOP_CENTER, TOP_RIGHT, MIDDLE_LEFT, MIDDLE_CENTER, MIDDLE_RIGHT,
     BOTTOM_LEFT, BOTTOM_CENTER, BOTTOM_RIGHT)

struct EventUtil {
  static bool ExistsRefPosition(const EventTimeline& timeline, RefPositionID posID);
  static Engine::Vector3 GetRefPosition(const EventTimeline& timeline, RefPositionID posID,
                                        Engine::Vector3 offset);
  static Engine::Quaternion GetRefRotation(const EventTimeline& timeline, RefPositionID posID);
  // Empty for ORIGIN and for a place nobody fills; GetRefPosition and GetRefRotation have their
  // own answers for these.
  static Engine::Ptr<Engine::SceneObject> GetRefTransform(const EventTimeline& timeline, RefPositionID posID);
  static Engine::Vector3 LerpAngles(Engine::Vector3 from, Engine::Vector3 to,
                                    float t);  // the shorter way round
  static void SetAnchor2D(Engine::Element& element, Anchor2D anchor);
};
