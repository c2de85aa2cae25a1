// The battle's scene: its camera, and the two flights that take the camera from the song for a while.
#pragma once
#include "Engine/Motion/Tween.h"
#include "Screens/Battle/Data/StageConst.h"
#include "Screens/Battle/Stage/Battle3dMaskPvP.h"
#include "Screens/Battle/Stage/BattleStageDirector.h"
#include "Screens/Battle/Stage/StageDarkOut.h"

class BattleUnit2D;

class Battle3DManager : public Engine::Component {
 public:
  FIELDS(StageDirector, Camera, MaskDarkOut, MaskPvP, _spotUnitCameraWorkPositionOffset,
         _spotUnitCameraWorkEulerAngles, _battleFinishCameraWorkCenterPosition,
         _battleFinishCameraWorkCenterEulerAngles)
  Engine::Ptr<BattleStageDirector> StageDirector;
  Engine::Ptr<Engine::Camera> Camera;
  Engine::Ptr<StageDarkOut> MaskDarkOut;
  Engine::Ptr<Battle3dMaskPvP> MaskPvP;  // only between two teams of idols

  static Engine::Ptr<Battle3DManager> Make();  // the scene, as it is before a stage is loaded
  void Init(StageConst::StageFieldType fieldType);

  // A flight to an idol: the camera stays with her for a while and goes back to the song. -1: it stays.
  void SetSpotCameraWork(Engine::Ptr<BattleUnit2D> unit, float fov, float lerpDuration, float afterDuration);
  void SetSpotCameraWork(Engine::Vector3 pos, Engine::Vector3 eulerAngles, float fov, float lerpDuration,
                         float afterDuration);
  void SetFinishCameraWork(float duration);
  static Engine::Vector3 ClampEulerAngles(Engine::Vector3 angles);

 private:
  using Goal = std::function<std::optional<Engine::Vector3>()>;
  void Fly(Goal goal, Engine::Vector3 eulerAngles, float fov, float lerpDuration, float afterDuration,
           bool isKept);
  void SetCameraControl(bool isOn);
  Engine::Vector3 _spotUnitCameraWorkPositionOffset{0, 4, -15}, _spotUnitCameraWorkEulerAngles{5, 0, 0},
      _battleFinishCameraWorkCenterPosition{0, 4, 10}, _battleFinishCameraWorkCenterEulerAngles{5, 0, 0};
  Engine::Tween _work;
};
