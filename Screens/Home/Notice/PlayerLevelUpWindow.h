// Tells the player of a higher level, and what it brings. The gifts fly to their places when it closes.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;

class PlayerLevelUpWindow : public StagedWindow {
 public:
  HAS_FIELDS
  void Init(int prevLv, int currentLv, const std::vector<GiftData>& giftList);
  // Ends when the player has closed it; at once when there was no level-up.
  static Engine::Task<> ShowFromSceneParam(Engine::Token token);
  static bool IsInSceneParam();  // the scene before has told of one
  // The reply to a live may tell of a level: the home screen then announces it, together with those of lives
  // before.
  static void SetSceneParam(const APIResult& reply);

  Engine::Ptr<Engine::Button> ButtonClose() const { return _buttonClose; }
  void Close() override;

 protected:
  void OnOpenCompleted() override;
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<Engine::Label> _beforeLevel, _currentLevel;
  Engine::Ptr<Engine::SceneObject> _rootIconParent;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Button> _buttonClose;
  std::vector<Engine::Ptr<Engine::Element>> _rectIconList;  // of all gifts but the gems
  int64_t _gemCount = 0;
};
