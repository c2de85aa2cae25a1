// Celebrates an idol's new rank on the whole screen. It can be closed once the show is over.
#pragma once
#include "Scripts/Common/Window/StagedWindow.h"

class UnitRankUpLogoEffect;
class UnitRankUpPuppetView;
struct UserUnit;

class UnitRankUpResultWindow : public StagedWindow {
 public:
  HAS_FIELDS
  Engine::Task<> Init(int64_t rankUpUserUnitRefId, int rankUpUserUnitRefType, int rank);
  void ShowPuppetModel(int unitId);

 protected:
  Engine::Ptr<Engine::Button> CloseButton() const override { return _btn_close; }

 private:
  void ShowStatus(const UserUnit& unit);
  Engine::Task<> SpawnSquare();
  Engine::Task<> AppearObjects();

  Engine::Ptr<Engine::CanvasGroup> _canvasGroup, _textBackCanvasGroup;
  Engine::Ptr<UnitRankUpPuppetView> _baseUnitVisualView;
  Engine::Ptr<Engine::Label> _textTotalPower;
  std::vector<Engine::Ptr<Engine::Label>> _textStatusList;  // HP, attack, defence
  Engine::Ptr<Engine::Button> _btn_close;
  Engine::Ptr<Engine::Element> _effectRoot, _squareTemplate;
  Engine::Ptr<Engine::SceneObject> _bgRankUpEffect;
  Engine::Ptr<UnitRankUpLogoEffect> _logoEffect;
  float _scalingSize = 0, _textBackFadeTime = 0, _spawnDuration = 0, _squareLifeTime = 0,
        _closeWaitTime = 0;  // seconds
};
