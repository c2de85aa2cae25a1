// Celebrates the player's place in a ranking, with the favourite idol on stage.
#pragma once
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CongratulationRankWindow : public VantorWindow, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  static constexpr float SQUARE_SPAWN_DURATION = 1.5f;
  static bool ShouldShowWindow(const std::string& prefsKey);  // not when it was switched off for today
  static Engine::Task<Engine::Ptr<CongratulationRankWindow>> CreateAsync(int rank, std::string prefsKey);
  void Close() override;
  void Build(const std::string&) override;

 private:
  using VantorWindow::Init;
  Engine::Task<> Init(int rank, std::string prefsKey);
  void ShowRank(int rank);
  Engine::Task<> SpawnSquares();

  Engine::Ptr<Engine::CanvasGroup> _canvasGroupContents;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<CheckBoxButton> _checkBoxButton;
  Engine::Ptr<Engine::SceneObject> _spawnSquareRoot, _spawnRankRoot;
  Engine::Ptr<Engine::Image> _plateSprite, _figure;
  float _rankEffectWaitTime = .5f;
  std::string _prefsKey;
};
