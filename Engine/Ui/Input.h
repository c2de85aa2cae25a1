// The pointer, touches, keys and typed text of this frame. The window, the play script and tests feed it.
#pragma once
#include "Engine/Core/Event.h"
#include "Engine/Data/Vector.h"

namespace Engine {
class SceneObject;
enum class TouchPhase { BEGAN, MOVED, STATIONARY, ENDED, CANCELLED };
struct TouchPoint {
  int finger = 0;
  TouchPhase phase = TouchPhase::BEGAN;
  Vector2 position, delta;  // from the bottom left of 1920 x 1080
};
enum class KeyCode {
  ESCAPE,
  ENTER,
  BACKSPACE,
  DELETE,
  LEFT,
  RIGHT,
  UP,
  DOWN,
  HOME,
  END,
  TAB,
  SPACE,
  SHIFT,
  CONTROL,
  ALT,
  A,
  C,
  V,
  X,
  Z,
  F1,
  F2,
  F3,
  F4,
  F5,
  F6,
  F7,
  F8,
  F9,
  F10,
  F11,
  F12,
  COUNT
};

class Input {
 public:
  // Polled by game code: what holds in this frame.
  static Vector2 position();         // of the mouse or the first touch
  static bool Down(int button = 0);  // went down in this frame: 0 left or first touch, 1 right, 2 middle
  static bool Held(int button = 0);
  static bool Up(int button = 0);
  static Vector2 wheel();
  static const std::vector<TouchPoint>& touches();
  static bool KeyDown(KeyCode key);  // went down in this frame; ESCAPE is the back key, too
  static bool KeyHeld(KeyCode key);
  static Event<>& back();  // the back key was pressed

  // Fed from outside; what comes in between two frames holds in the next one.
  static void Move(Vector2 position);
  static void Press(int button = 0), Release(int button = 0);
  static void Wheel(Vector2 turns);
  static void Touch(int finger, TouchPhase phase, Vector2 position);
  static void PressKey(KeyCode key), ReleaseKey(KeyCode key);
  static void Type(std::string text);     // from the keyboard or an input method
  static void Compose(std::string text);  // what the input method has not finished yet
  static void BeginTyping();              // a key that no input method takes: what follows is new

  static void CancelClick(Ptr<SceneObject> object);  // the press that is under way there will be no click
  static void NextFrame();                           // takes over what came in
  static const std::string& composed();
  // For the field that is typed into; each text is handed out once.
  static std::string TakeTyped(), TakeComposed();
  static void Reset();
};
}  // namespace Engine
