// The pre-registration campaign: a scene that the setting FIRST_SCENE puts in the place of launch and title,
// and that is never left. The player draws idols every day, keeps three, and collects what their lessons
// earn.
#pragma once
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Screens/Preregister/Data/PreregisterData.h"
#include "Scripts/Common/Network/NetManager.h"

class CurrencyView;
class GlobalPanelTitleView;
class GlobalReceiveAnimationCanvas;
class HomeLessonWindowView;
class PreregisterBaseInfoContainer;
class PreregisterDrawControls;
class PreregisterKeepUnitIcon;
class PreregisterLoadingView;
class PreregisterResultContainer;
class PreregisterTopUnit;

class PreregisterSceneManager : public SceneSingleton<PreregisterSceneManager> {
 public:
  HAS_FIELDS
  Engine::Event<Engine::TimeSpan> OnElapsedAutoRewardTime;  // every second

  const PreregisterData& Data() const { return _data; }
  bool IsPlayGacha() const { return _isPlayGacha; }  // from the request to the end of its presentation
  Engine::Ptr<GlobalPanelTitleView> PanelTitleView() const { return _panelTitleView; }
  Engine::Task<> Request(std::string operation, NetManager::Parameters parameters = {});  // merges the reply
  void Restart();  // from the login on: what the title is to the game

  void UpdateContainer();
  // Keeps the idol quiet behind a window; what it gives is for the window's end.
  [[nodiscard]] Engine::Action<> SuspendUnitTouch();
  void OpenUnitDetail(int64_t unitId) { OpenUnitDetailContainer(int(unitId), false).Forget(); }
  Engine::Task<> OnClickDrawGacha();
  Engine::Task<> OnClickMoveX();

 protected:
  void OnStart() override { Restart(); }

 private:
  // ---- start (PreregisterStartUp.cpp)
  Engine::Task<> StartUp(Engine::Token run);
  Engine::Task<> Enter(Engine::Token run);
  Engine::Task<> InitApp(Engine::Token run);
  Engine::Task<> AskForSound(Engine::Token run);
  Engine::Task<> LoadIndex();
  void OnPreregisterDefaultErrorHandler(NetManager::ResultInfo result);

  // ---- top screen
  void BindControls();
  void UpdateTopContainer();
  void UpdateResourceView();
  void SetActiveUnitTouchEvent(bool isOn);
  void SetSoundMute(bool isMute);
  void OpenHelpWindow();
  Engine::Task<> OpenLineUpWindow();
  Engine::Task<> OpenUnitDetailContainer(int unitId, bool isArrow);
  template <class T>
  Engine::Task<Engine::Ptr<T>> CreateBeside();

  // ---- draws
  Engine::Task<> PresentDraw(PreregisterData::Unit drawn);
  Engine::Task<> ReplayLevelUps(std::vector<PreregisterData::Unit> before);
  Engine::Task<> OnClickKeepUnitIcon(int keepID);
  Engine::Task<> MoveX();

  // ---- auto lesson (PreregisterAutoLesson.cpp)
  void OpenVuvirTicketReceiveWindow();
  void OpenAutoBattleWindowOnStart();
  void OpenAutoBattleWindow();
  void ShowLessonWindow(bool isReceive);
  Engine::Task<> UpdateTime(Engine::Token cancel);

  Engine::Ptr<PreregisterLoadingView> _firstLoadingView;
  Engine::Ptr<Engine::SceneObject> _imageBg, _topContainer, _txtGachaClose, _iconSoundOn, _iconSoundOff;
  Engine::Ptr<PreregisterBaseInfoContainer> _baseInfoContainer;
  Engine::Ptr<PreregisterTopUnit> _topUnitContainer;
  Engine::Ptr<PreregisterResultContainer> _resultContainer;
  Engine::Ptr<PreregisterDrawControls> _drawControls;
  std::vector<Engine::Ptr<PreregisterKeepUnitIcon>> _keepGachaKeepUnitIconArray;
  Engine::Ptr<HomeLessonWindowView> _lessonRoomView;
  Engine::Ptr<GlobalPanelTitleView> _panelTitleView;
  Engine::Ptr<GlobalReceiveAnimationCanvas> _receiveAnimationCanvas;
  std::vector<Engine::Ptr<CurrencyView>> _resourceViews;  // of the header's items
  Engine::Ptr<Engine::Button> _buttonLineup, _buttonSound, _buttonHelp;

  PreregisterData _data;
  Engine::CancelSource _run;  // from one start to the next
  Engine::CancelSource _updateTimeCancellation;
  bool _isSoundAsked = false, _isPlayGacha = false, _isOpenLineUpWindow = false;
};
