// Pixels that many may show: loaded by address, generated, or painted at run time.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "Engine/Draw/Paint.h"

struct SDL_Surface;
namespace Engine {
template <class T>
class Task;
// How far the parts that must not be stretched reach in from each side.
struct Border {
  int left = 0, top = 0, right = 0, bottom = 0;
  bool operator==(const Border&) const = default;
};

// A handle; copies show the same pixels. Colours are premultiplied ARGB (0xAARRGGBB): a pixel with colour but
// no alpha adds light.
class Picture {
 public:
  Picture() = default;                     // none
  Picture(int width, int height);          // clear, to be painted on: a render target
  explicit Picture(SDL_Surface* surface);  // copies it, with straight colours made premultiplied

  explicit operator bool() const { return _pixels != nullptr; }
  int width() const { return _width; }
  int height() const { return _height; }
  float aspect() const { return _height ? float(_width) / float(_height) : 1; }
  const std::string& address() const;  // empty for one made at run time
  void SetAddress(std::string address);
  bool used() const { return _pixels.use_count() > 1; }  // by other handles
  bool solid() const;  // opaque but for a thin margin: what lies behind it need not be painted
  Border border;       // for stretching like a frame; zero stretches it whole

  Picture Part(int x, int y, int width, int height) const;  // shows the same pixels
  Picture Smaller(int level) const;  // half the size for each level, for drawing it small without shimmer
  Picture Copy() const;              // pixels of its own

  uint32_t* Row(int y) { return _at + size_t(y) * _pitch; }
  const uint32_t* Row(int y) const { return _at + size_t(y) * _pitch; }
  int pitch() const { return _pitch; }  // from row to row, in pixels
  uint32_t At(int x, int y) const { return Row(y)[x]; }
  void Clear(uint32_t color = 0);
  // Call it after painting: whoever keeps something made of the pixels compares version() and makes it anew.
  void Touch();
  int version() const;
  const void* id() const { return _pixels.get(); }  // the same for all handles of the same pixels
  bool operator==(const Picture& o) const {
    return _at == o._at && _width == o._width && _height == o._height;
  }

 private:
  friend class Pictures;
  struct Pixels;
  std::shared_ptr<Pixels> _pixels;
  uint32_t* _at = nullptr;
  int _width = 0, _height = 0, _pitch = 0;
};

// The picture at an address: a file if one covers it, else generated art. `name[part]` is one sprite of a
// sheet. The size is a wish for generated art and tells its proportions, too; none gives the natural size. It
// never fails: an unknown address gives a soft tile with the symbol that its words suggest.
Picture LoadPicture(std::string_view address, Size wanted = {});

// The same, read or painted on another thread: some generated art takes a tenth of a second.
Task<Picture> LoadPictureAsync(std::string address, Size wanted = {});

// The store behind LoadPicture.
class Pictures {
 public:
  static std::vector<std::string> folders;           // searched for ADDRESS.png and .jpg, the first one wins
  static Picture FromFile(const std::string& path);  // none if it cannot be read
  static Picture FromBytes(std::string_view bytes);  // PNG or JPEG; none if it cannot be read
  static std::string ToPng(const Picture& picture);
  static bool Save(const Picture& picture, const std::string& path);  // as PNG
  static size_t limit;                                                // bytes that unused pictures may keep
  // One made of others, kept and dropped like those loaded.
  static Picture Find(const std::string& key);  // none if it was never kept, or dropped
  static Picture Keep(const std::string& key, const Picture& picture);
};

// As large as it is shown in the room, if that is smaller: for pages that keep many.
Picture Fitted(const Picture& whole, Vector2 room);

// Lays a picture over another, stretched to `at` and multiplied by `color`; only inside `clip`.
void Lay(Picture& target, const Picture& picture, Rect at, Color color = {}, Rect clip = {0, 0, 1e9f, 1e9f});
}  // namespace Engine
