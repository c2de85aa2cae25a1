#include "Engine/Ui/Display.h"

#include <SDL.h>

#include "Engine/Device/Device.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/InputField.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/Screen.h"

namespace Engine {
bool Display::IsThere() {
  if (std::getenv("SDL_VIDEODRIVER")) return true;  // somebody has chosen one
  if (SDL_InitSubSystem(SDL_INIT_VIDEO)) return false;
  const std::string driver = SDL_GetCurrentVideoDriver();
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  return driver != "offscreen" && driver != "dummy";
}
Display::Display(const std::string& title) {
  SDL_SetHint(SDL_HINT_APP_NAME, title.c_str());          // for lists of what makes sound
  SDL_setenv("SDL_VIDEO_X11_WMCLASS", title.c_str(), 0);  // for lists of running programs, on Wayland, too
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // else texts are cut after ten Japanese characters
  if (SDL_InitSubSystem(SDL_INIT_VIDEO))
    throw std::runtime_error(std::string("no display: ") + SDL_GetError());
  int w = int(Interface::WIDTH), h = int(Interface::HEIGHT);
  SDL_Rect room{0, 0, w, h};
  SDL_GetDisplayUsableBounds(0, &room);
  float k = std::min({1.f, float(room.w) * .95f / float(w), float(room.h) * .92f / float(h)});
  _window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(float(w) * k),
                             int(float(h) * k), SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (_window) _renderer = SDL_CreateRenderer(_window, -1, SDL_RENDERER_PRESENTVSYNC);
  if (!_renderer) throw std::runtime_error(std::string("no window: ") + SDL_GetError());
  SDL_RenderSetLogicalSize(_renderer, w, h);  // bars at the sides keep the proportions
  _texture = SDL_CreateTexture(_renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STREAMING, w, h);
  SDL_SetWindowMinimumSize(_window, w / 4, h / 4);
  SDL_StopTextInput();  // until there is a field to type into
  Device::headless = false;
}
Display::~Display() {
  Device::headless = true;
  if (_texture) SDL_DestroyTexture(_texture);
  if (_renderer) SDL_DestroyRenderer(_renderer);
  if (_window) SDL_DestroyWindow(_window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}
void Display::SetIcon(Picture icon) {
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon.Row(0), icon.width(), icon.height(), 32,
                                                            icon.pitch() * 4, SDL_PIXELFORMAT_ARGB8888);
  SDL_SetWindowIcon(_window, surface);
  SDL_FreeSurface(surface);
}

static KeyCode CodeOf(SDL_Keycode key) {
  static constexpr std::pair<SDL_Keycode, KeyCode> keys[] = {{SDLK_ESCAPE, KeyCode::ESCAPE},
                                                             {SDLK_AC_BACK, KeyCode::ESCAPE},
                                                             {SDLK_RETURN, KeyCode::ENTER},
                                                             {SDLK_KP_ENTER, KeyCode::ENTER},
                                                             {SDLK_BACKSPACE, KeyCode::BACKSPACE},
                                                             {SDLK_DELETE, KeyCode::DELETE},
                                                             {SDLK_LEFT, KeyCode::LEFT},
                                                             {SDLK_RIGHT, KeyCode::RIGHT},
                                                             {SDLK_UP, KeyCode::UP},
                                                             {SDLK_DOWN, KeyCode::DOWN},
                                                             {SDLK_HOME, KeyCode::HOME},
                                                             {SDLK_END, KeyCode::END},
                                                             {SDLK_TAB, KeyCode::TAB},
                                                             {SDLK_SPACE, KeyCode::SPACE},
                                                             {SDLK_LSHIFT, KeyCode::SHIFT},
                                                             {SDLK_RSHIFT, KeyCode::SHIFT},
                                                             {SDLK_LCTRL, KeyCode::CONTROL},
                                                             {SDLK_RCTRL, KeyCode::CONTROL},
                                                             {SDLK_LALT, KeyCode::ALT},
                                                             {SDLK_a, KeyCode::A},
                                                             {SDLK_c, KeyCode::C},
                                                             {SDLK_v, KeyCode::V},
                                                             {SDLK_x, KeyCode::X},
                                                             {SDLK_z, KeyCode::Z}};
  for (auto& [from, to] : keys)
    if (from == key) return to;
  if (key >= SDLK_F1 && key <= SDLK_F12) return KeyCode(int(KeyCode::F1) + int(key - SDLK_F1));
  return KeyCode::COUNT;
}
void Display::Poll() {
  constexpr float w = Interface::WIDTH, h = Interface::HEIGHT;
  for (SDL_Event e; SDL_PollEvent(&e);) switch (e.type) {
      case SDL_QUIT:
        World::current->quit = true;
        break;
      case SDL_WINDOWEVENT:
        if (e.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
          Screen::width = e.window.data1, Screen::height = e.window.data2;
          _field = {};  // the input method has to be told again where it is
        }
        _isStale = true;
        if (e.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) World::current->focusChanged(true);
        if (e.window.event == SDL_WINDOWEVENT_FOCUS_LOST) {
          for (int button : {-1, -2, -3})  // another window may hear that it goes up
            Input::Touch(button, TouchPhase::CANCELLED, {});
          World::current->focusChanged(false);
        }
        if (e.window.event == SDL_WINDOWEVENT_MINIMIZED) World::current->paused(true);
        if (e.window.event == SDL_WINDOWEVENT_RESTORED) World::current->paused(false);
        break;
      case SDL_MOUSEMOTION:
        Input::Move({float(e.motion.x), h - float(e.motion.y)});
        break;
      case SDL_MOUSEBUTTONDOWN:
      case SDL_MOUSEBUTTONUP: {
        int button = e.button.button == SDL_BUTTON_LEFT ? 0 : e.button.button == SDL_BUTTON_RIGHT ? 1 : 2;
        if (e.button.button > SDL_BUTTON_RIGHT) break;
        Input::Move({float(e.button.x), h - float(e.button.y)});
        e.type == SDL_MOUSEBUTTONDOWN ? Input::Press(button) : Input::Release(button);
        break;
      }
      case SDL_MOUSEWHEEL:
        Input::Wheel({e.wheel.preciseX, e.wheel.preciseY});
        break;
      case SDL_FINGERDOWN:
      case SDL_FINGERMOTION:
      case SDL_FINGERUP:
        Input::Touch(int(e.tfinger.fingerId & 0xffff),
                     e.type == SDL_FINGERDOWN ? TouchPhase::BEGAN
                     : e.type == SDL_FINGERUP ? TouchPhase::ENDED
                                              : TouchPhase::MOVED,
                     {e.tfinger.x * w, (1 - e.tfinger.y) * h});
        break;
      case SDL_KEYDOWN:
      case SDL_KEYUP: {
        // Between two fields nothing is typed: what was taken out of the first may still come into the next.
        if (e.type == SDL_KEYDOWN && InputField::current()) Input::BeginTyping();
        auto key = CodeOf(e.key.keysym.sym);
        if (key == KeyCode::COUNT) break;
        if (e.type == SDL_KEYUP) {
          Input::ReleaseKey(key);
          break;
        }
        if (e.key.repeat) Input::ReleaseKey(key);  // a held key types on
        if (!e.key.repeat || InputField::current()) Input::PressKey(key);
        if (key == KeyCode::V && (e.key.keysym.mod & KMOD_CTRL))
          if (char* text = SDL_GetClipboardText()) {
            Input::Type(text);
            SDL_free(text);
          }
        break;
      }
      case SDL_TEXTINPUT:
        Input::Compose("");
        Input::Type(e.text.text);
        break;
      case SDL_TEXTEDITING:
        Input::Compose(e.edit.text);
        break;
      case SDL_TEXTEDITING_EXT:
        Input::Compose(e.editExt.text);
        SDL_free(e.editExt.text);
        break;
      default:
        break;
    }
}
// An input method takes the keys only while a field is typed into. There it shows what the letters may
// become.
void Display::PointOutField() {
  const auto field = InputField::current();
  if (std::exchange(_typedInto, field.get()) != field.get()) {
    SDL_StopTextInput();  // forgets what it was composing
    if (field) SDL_StartTextInput();
  }
  const Rect now = field ? field->Get<Element>()->OnScreen() : _field;
  if (std::exchange(_field, now) == now) return;
  SDL_Rect at;
  SDL_RenderLogicalToWindow(_renderer, now.x, now.y, &at.x, &at.y);
  SDL_RenderLogicalToWindow(_renderer, now.x + now.w, now.y + now.h, &at.w, &at.h);
  at.w -= at.x, at.h -= at.y;
  SDL_SetTextInputRect(&at);
}
void Display::Show() {
  if (SDL_GetWindowFlags(_window) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED)) return;
  Interface::Draw();
  PointOutField();
  if (Rect r = Interface::redrawn(); !r.empty()) {
    Picture& screen = Interface::screen();
    SDL_Rect part{int(r.x), int(r.y), int(std::ceil(r.w)), int(std::ceil(r.h))};
    part.w = std::min(part.w, screen.width() - part.x);
    part.h = std::min(part.h, screen.height() - part.y);
    SDL_UpdateTexture(_texture, &part, screen.Row(part.y) + part.x, screen.pitch() * 4);
    _isStale = true;
  }
  if (!std::exchange(_isStale, false)) return;
  SDL_SetRenderDrawColor(_renderer, 0, 0, 0, 255);
  SDL_RenderClear(_renderer);
  SDL_RenderCopy(_renderer, _texture, nullptr, nullptr);
  SDL_RenderPresent(_renderer);
}
}  // namespace Engine
