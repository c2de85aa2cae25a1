// The window of the program: shows the interface's screen and feeds its input.
#pragma once
#include <string>

#include "Engine/Draw/Picture.h"

struct SDL_Window;
struct SDL_Renderer;
struct SDL_Texture;
namespace Engine {
class Display {
 public:
  explicit Display(const std::string& title);
  static bool IsThere();  // whether a person can see a window here
  ~Display();
  Display(const Display&) = delete;
  void SetIcon(Picture icon);
  void Poll();  // what the player did; ends the world when the window is closed
  void Show();  // draws and shows what changed

 private:
  void PointOutField();
  SDL_Window* _window = nullptr;
  SDL_Renderer* _renderer = nullptr;
  SDL_Texture* _texture = nullptr;
  bool _isStale = true;              // the window shows something older than the texture
  const void* _typedInto = nullptr;  // the field that the input method knows of
  Rect _field;                       // where the player was typing last
};
}  // namespace Engine
