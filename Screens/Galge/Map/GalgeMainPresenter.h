// The screen of a memorial story's map. The list of stories opens it with "galge_id"; a battle's result opens
// it again, with "BattleResultData" beside that.
#pragma once
#include "Screens/Galge/Map/GalgeMainModel.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

// Declares the screen that joins a story's model to the views that draw it. It holds the model and
// the API handler by value, and the map, the stamina and day display, the day band and the won
// catalyst by pointer. Steps that have to wait are Tasks, while the Show methods return at once.
class GalgeMainView;
class GalgeProgressAnim;
class GalgeProgressView;
class ReceivedCatalystUI;

class GalgeMainPresenter : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override;

 private:
  Engine::Task<> Uncover();
  Engine::Task<> ShowWonCatalyst(int catalystId);
  void SubscribeToModel();
  void SubscribeToView();

  void ShowDay();
  void ShowStamina();
  // Takes the same optional event that GalgeMainView::OnOpenEventWindow sends, where none stands
  // for a closed window.
  void PreviewStamina(const std::optional<GalgeEventData>& event);
  Engine::Task<> PlayProgressChangedAnim();
  Engine::Task<> PlayProgressCurrentAnim();
  Engine::Task<> PlayADV(int playAdvId);
  static void PlayBGM();

  Engine::Task<> BeginEvent(int posId);
  Engine::Task<> ReadyBattle(int posId);
  Engine::Task<> Reset();
  Engine::Task<> EndPlayThrough();
  Engine::Task<> Leave();

  Engine::Ptr<GalgeMainView> _galgeMainView;
  Engine::Ptr<GalgeProgressView> _galgeProgressView;
  Engine::Ptr<GalgeProgressAnim> _galgeProgressAnim;
  Engine::Ptr<ReceivedCatalystUI> _receivedCatalystUI;
  Engine::Ptr<GalgeMapAssetDataTable> _mapDataTable;
  Engine::Ptr<Engine::Animator> _loadingObjAnim;
  Engine::Ptr<Engine::SceneObject> _loadingWhiteBg;
  float _loadingShowWaitTime = 1;

  GalgeMainModel _model;
  // Built with this screen's own token, which the base class must already provide when the members
  // are initialised.
  GalgeAPIHandler _handler{token()};
  int _galgeId = 0;
  std::optional<GalgeBattleResultData> _battleResult;
};
