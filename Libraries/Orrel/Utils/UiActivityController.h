// Dims the screen and catches every touch, but for the elements that it lifts above itself: tutorials point
// at what the player may use. It stands on an object with a canvas and an image, hidden while it is closed.
#pragma once
#include "Engine/Ui/Button.h"
#include "Engine/Ui/Canvas.h"

class UiActivityController : public Engine::Component {
 public:
  HAS_FIELDS
  using Element = Engine::Ptr<Engine::Element>;
  using Buttons = std::vector<Engine::Ptr<Engine::Button>>;

  Engine::Ptr<Engine::Image> Image() const { return _image; }
  // Without a colour it takes the image's own.
  Engine::Task<> OpenAsync(float fadeDuration, Engine::Action<> onStart = {},
                           Engine::Color fadeColor = {0, 0, 0, 0});
  Engine::Task<> CloseAsync(float fadeDuration, Engine::Action<> onEnd = {});  // hides itself after `onEnd`
  Engine::Task<> FadeImageAsync(Engine::Color start, Engine::Color end, float duration);

  // The element needs a canvas of its own. One that is hidden is lifted when it is shown. The arrow, if any,
  // stands at the element, moved by the offset and turned by the angle.
  void SetFocusUi(Element element, int deltaSortingOrder = 0, Engine::Ptr<Engine::SceneObject> arrow = {},
                  Engine::Vector2 arrowOffset = {}, float arrowAngle = 0);
  void ClearFocusUi(Element element);
  void ClearFocusUiAll();

  static void SetLockButton(Engine::Ptr<Engine::Button> button, bool isLock, bool isDarkOut);
  // The first click on any of these buttons calls back, once.
  void SetClickChecker(Buttons buttons, Engine::Action<> callback);
  void ClearClickChecker();

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  struct FocusUiInfo {
    Element element;
    Engine::Ptr<Engine::Canvas> canvas;
    bool overrideSorting;
    int sortingOrder, deltaSortingOrder;
    Engine::Ptr<Engine::SceneObject> arrow;
    bool isDone = false;
  };
  void Lift(FocusUiInfo& info);
  void OnClickChecker();

  Engine::Ptr<Engine::Canvas> _rootCanvas, _canvas;
  Engine::Ptr<Engine::Image> _image;
  int _shiftSortingOrder = 5, _focusSortingOrder = 5;
  Engine::Color _orgColor, _clearColor, _fadeColor;
  std::vector<FocusUiInfo> _focused;
  std::vector<std::pair<Engine::Ptr<Engine::Button>, Engine::EventBase::Id>> _clickCheckerList;
  Engine::Action<> _onClickCheckerFunc;
};
