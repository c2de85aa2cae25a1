// The screen of a dungeon's map. It owns the run, its map, unit, camera and stories, and decides when the
// player may touch them.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Dungeon/DungeonModel.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"

class DungeonCameraController;
class DungeonMap;
class DungeonMapSceneView;
class DungeonMapStories;
class DungeonMapTouch;
class DungeonPlayerUnit;
class DungeonResourceLoader;
class DungeonUIAnimationController;

class DungeonMapManager : public BaseLoadWaitScreen, public IBackKeyScreen {
 public:
  HAS_FIELDS
  using InputHold = std::shared_ptr<const void>;

  DungeonModel Model;
  Engine::Ptr<DungeonMap> Map;
  Engine::Ptr<DungeonPlayerUnit> PlayerUnit;
  Engine::Ptr<DungeonCameraController> CameraController;
  Engine::Ptr<DungeonMapStories> Stories;
  Engine::Ptr<DungeonResourceLoader> ResourceLoader;
  bool PlayTorchUsedGimmickAdv = true;  // only the first torch of a dungeon tells its story

  [[nodiscard]] InputHold HoldInput() const {
    return _holders;
  }  // the map takes no taps as long as one lives
  bool IsGimmickWait() const { return _holders.use_count() > 1; }
  bool CanTouchProcess() const;
  bool IsOverInterface(Engine::Vector2 pointer) const;
  void ShowGroundFrame(Engine::Ptr<Engine::SceneObject> parent);
  Engine::Task<> CameraToPlayer(std::string message, float duration);  // once the message is read
  Engine::Ptr<Engine::CanvasGroup> CanvasGroupBag() const;

  // An operation on this run. It is sent after the unit's last move is saved, and holds the input.
  Engine::Task<APIResult> Request(std::string operation, Engine::Value::Map parameters = {});
  Engine::Task<> CellChangeState();

  Engine::Task<> GotoPrevScene();
  void OnBackKey() override;

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void SetSubscribe();
  Engine::Task<bool> LoadData();  // whether the story of the start is due
  Engine::Task<> BuildMap();
  void HandleWin(SceneParameters& parameters);
  void SetTitleAndHelp();
  void SetupButtons();
  void SetupChronicle();
  void OpenChallengeWindow();
  Engine::Task<> CloseDungeon();

  Engine::Ptr<DungeonMapSceneView> _dungeonMapSceneView;
  Engine::Ptr<DungeonUIAnimationController> _uiAnimationController;
  Engine::Ptr<DungeonMapTouch> _touch;
  Engine::Ptr<Engine::Image> _imageBG;  // catches the touches that are meant for the map
  Engine::Ptr<Engine::CanvasGroup> _spGroundFrame;
  float _groundFadeToTime = 0.1f, _groundFadeEndTime = 0.1f;

  InputHold _holders = std::make_shared<char>();
  Engine::Tween _seqFrameAnimation;
  bool _hasFinishedLoad = false;
};
