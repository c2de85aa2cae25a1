// Points a tutorial at the game's live interface: it dims the screen, shows copies of its targets above the
// dimmer, keeps touches away from all else, and counts the clicks on the one that the player is to press.
#pragma once
#include "Engine/Engine.h"

class ScriptTutorialPointer : public Engine::Component {
 public:
  HAS_FIELDS
  using Object = Engine::Ptr<Engine::SceneObject>;
  static constexpr const char* TutorialArrowPath = "Screen/Adv/TutorialArrowAnim.template";
  Engine::Event<> OnClicked;  // as often as was asked for

  Object HighlightTarget(Object target);  // gives its copy
  void CreateTutorialArrow(Object root, float offsetX, float angle) {
    AddArrow(root, offsetX, angle).Forget();
  }
  void HideHighlight();

  void WaitForButton(Engine::Ptr<Engine::Button> button, int clickCount);
  void WaitForToggle(Engine::Ptr<Engine::Toggle> toggle);  // until it is switched on
  bool HasButtonTarget() const { return bool(_waitClickTargetButton); }
  bool HasToggleTarget() const { return bool(_waitClickTargetToggle); }
  bool WasTargetClicked() const { return _needClickCount > 0 && _currentClickCount >= _needClickCount; }
  void ResetWaitTarget();  // dimmer and blocked areas stay as they are

  void BlockClicks();
  void UnblockClicks() { SetBlockedEdges({}); }
  void BlockClicksOutsideOfTargetRect(const Engine::Element& target);

 private:
  Engine::Task<> AddArrow(Object root, float offsetX, float angle);
  void ClearHighlightedObject();
  Engine::Task<> HideDimmer(Engine::Token latest);
  void OnClickClearWaitFlag();
  void SetBlockedEdges(Engine::Sides edges);

  Object _panelCircleFade;
  Engine::CancelSource _hiding;
  std::array<Engine::Ptr<Engine::Element>, 4> _blockPanels;  // top, bottom, left, right
  Engine::PtrList<Engine::SceneObject> _highlightedObjectList;
  Engine::Ptr<Engine::Button> _waitClickTargetButton;
  Engine::Ptr<Engine::Toggle> _waitClickTargetToggle;
  Engine::EventBase::Id _listener;
  Engine::PtrList<Engine::Button> _lockedButtons;  // beside the toggle
  int _currentClickCount = 0, _needClickCount = 0;
};
