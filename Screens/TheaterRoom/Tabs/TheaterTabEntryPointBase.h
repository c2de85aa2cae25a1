// Base of the tabs of the theater room: set up by the room, it waits for choices and plays episodes. All that
// a tab waits for ends with it.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Libraries/Orrel/Utils/MultiFlagsValue.h"
#include "Screens/TheaterRoom/Request/IRequestsFromTheaterRoom.h"

class TheaterRoomSharedSceneComponents;

class TheaterTabEntryPointBase : public Engine::Component, public IConstructibleFromScene {
 public:
  static constexpr const char *TITLE = "シアタールーム", *HELP_PAGE = "Story";
  static Engine::Task<> LeaveRoom();

  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) final;
  Engine::Task<> SetUp(Engine::Ptr<TheaterRoomSharedSceneComponents> sceneComponents,
                       SceneParametersPtr cachedParameters);
  void OnBackButton();
  bool IsStopped() const { return _isStopped; }  // by a dropped request; `SetUp` begins anew

 protected:
  enum PlayFlag : uint32_t { PLAY_ADV_SELECT_EPISODE = 1, PLAY_ADV_TRUST_EPISODE = 2 };
  using Choice = std::optional<size_t>;  // none: the player goes back

  virtual void OnConstruct() {}
  virtual Engine::Task<> OnSetUp() = 0;
  Engine::Task<> Run(Engine::Task<> flow);  // what `OnSetUp` begins
  int TakeParameter(const char* key);       // an order that acts once
  void SetBackButtonEvent(Engine::Action<> action) { _onBack = std::move(action); }  // none leaves the room
  Engine::Completion<Choice> AskForChoice();  // the back button answers it, unless a list does first

  Engine::Task<> PlayEpisode(EpisodeInGeneric episode);
  bool IsPlayingADV() const { return !_isPlayingADVFlag.AllCleared(); }
  void SetPlayADVFlag(bool isPlay, PlayFlag key);
  // Gives what the end of the story must call.
  Engine::Task<std::function<void()>> TakeTurnToPlay(PlayFlag key);

  Engine::Ptr<TheaterRoomSharedSceneComponents> SceneComponents;
  Engine::Ptr<::ScreenChanger> ScreenChanger;
  SceneParametersPtr CachedParams;  // the room's own
  std::shared_ptr<IRequestsFromTheaterRoom> RequestCaller;

 private:
  Engine::Task<> PlayEpisodeNormal(int episodeId);
  Engine::Task<> PlayEpisodeNovel(int episodeId);
  Engine::Task<> FinishReading(int episodeId);
  static void SetHeader();

  Engine::Action<> _onBack;
  bool _isStopped = false;
  MultiFlagsValue _isPlayingADVFlag;
};
