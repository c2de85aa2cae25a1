#include "Engine/Draw/Picture.h"

#include <SDL_image.h>

#include <cstring>
#include <limits>
#include <list>
#include <map>
#include <mutex>

#include "Engine/Device/Background.h"
#include "Engine/Device/RealFiles.h"
#include "Engine/Draw/Art.h"
#include "Engine/Draw/ComingPicture.h"
#include "Engine/Draw/Simd.h"
#include "Engine/Draw/Threads.h"
#include "Engine/Ui/Interface.h"

namespace Engine {
// The memory of pixels. What the system hands out fresh costs more than painting on it does, and so does
// giving it back: large blocks that are no longer needed wait for the next one who asks, and beyond a limit
// one goes with each frame.
namespace {
struct Block {
  uint32_t* data = nullptr;
  size_t count = 0;
};
class SpareBlocks {
 public:
  Block Take(size_t count) {
    std::lock_guard hold(_mutex);
    auto waste = [count](const Block& block) {
      return block.count < count ? std::numeric_limits<size_t>::max() : block.count - count;
    };
    auto block = std::ranges::min_element(_blocks, {}, waste);
    if (block == _blocks.end() || waste(*block) > count / 2) return {};
    _count -= block->count;
    const Block taken = *block;
    _blocks.erase(block);
    return taken;
  }
  bool Keep(const Block& block) {
    std::lock_guard hold(_mutex);
    if (block.count < LEAST || _count > 2 * MOST) return false;
    _count += block.count;
    _blocks.push_back(block);
    return true;
  }
  void Shrink() {  // by the one that has waited longest
    Block oldest;
    {
      std::lock_guard hold(_mutex);
      if (_count <= MOST) return;
      oldest = _blocks.front();
      _blocks.erase(_blocks.begin());
      _count -= oldest.count;
    }
    std::free(oldest.data);
  }

 private:
  static constexpr size_t LEAST = 64 << 10, MOST = 4 << 20;  // pixels of one, and of all together
  std::mutex _mutex;
  std::vector<Block> _blocks;
  size_t _count = 0;
};
SpareBlocks& Spare() {
  static auto& spare = *new SpareBlocks;  // pictures may outlive everything else
  return spare;
}
REGISTER OnStage(Stage::DRAW, [] { Spare().Shrink(); });

class PixelMemory {
 public:
  PixelMemory(size_t count) : _block(Spare().Take(count)) {
    if (_block.data)
      std::fill_n(_block.data, count, 0u);
    else
      _block = {static_cast<uint32_t*>(std::calloc(count, sizeof(uint32_t))), count};
    if (!_block.data) throw std::bad_alloc();
  }
  ~PixelMemory() {
    if (!Spare().Keep(_block)) std::free(_block.data);
  }
  PixelMemory(const PixelMemory&) = delete;
  PixelMemory& operator=(const PixelMemory&) = delete;
  uint32_t* get() const { return _block.data; }

 private:
  Block _block;
};
}  // namespace

struct Picture::Pixels {
  PixelMemory data;
  int width, height, pitch, version = 0;
  std::string address;
  std::vector<Picture> smaller;               // of the whole, each half the size of the one before
  int smallerVersion = -1, smallerCount = 0;  // how many of them show the present version
  int solidVersion = -1;
  bool solid = false;
};

// One more texel on the right and below than is shown, because smooth reading touches its neighbours.
Picture::Picture(int width, int height) : _width(std::max(1, width)), _height(std::max(1, height)) {
  _pitch = (_width + 4) / 4 * 4;
  const size_t count = size_t(_pitch) * (_height + 1) + 4;
  _pixels = std::make_shared<Pixels>(count, _width, _height, _pitch);
  _at = _pixels->data.get();
}
static uint32_t Premultiplied(uint32_t c) {
  uint32_t a = c >> 24;
  if (a == 255) return c;
  auto part = [a](uint32_t v) { return (v * a + 127) / 255; };
  return a << 24 | part(c >> 16 & 255) << 16 | part(c >> 8 & 255) << 8 | part(c & 255);
}
Picture::Picture(SDL_Surface* surface) : Picture(surface->w, surface->h) {
  SDL_Surface* s = SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_ARGB8888, 0);
  for (int y = 0; y < _height; ++y) {
    auto* from =
        reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(s->pixels) + size_t(y) * s->pitch);
    std::transform(from, from + _width, Row(y), Premultiplied);
  }
  SDL_FreeSurface(s);
}
const std::string& Picture::address() const {
  static const std::string none;
  return _pixels ? _pixels->address : none;
}
void Picture::SetAddress(std::string address) {
  if (_pixels) _pixels->address = std::move(address);
}
Picture Picture::Part(int x, int y, int width, int height) const {
  Picture part = *this;
  x = std::clamp(x, 0, std::max(0, _width - 1));
  y = std::clamp(y, 0, std::max(0, _height - 1));
  part._width = std::clamp(width, 1, _width - x);
  part._height = std::clamp(height, 1, _height - y);
  part._at += size_t(y) * _pitch + x;
  part.border = {};
  return part;
}
Picture Picture::Copy() const {
  if (!_pixels) return {};
  Picture copy(_width, _height);
  constexpr int ROWS = 64;  // on all cores: fresh memory costs much more than copying
  Parallel((_height + ROWS - 1) / ROWS, [&](int job) {
    for (int y = job * ROWS; y < std::min(_height, (job + 1) * ROWS); ++y)
      std::memcpy(copy.Row(y), Row(y), size_t(_width) * 4);
  });
  copy.border = border;
  return copy;
}
void Picture::Clear(uint32_t color) {
  for (int y = 0; y < _height; ++y) std::fill_n(Row(y), _width, color);
}
void Picture::Touch() {
  if (_pixels) ++_pixels->version;
}
int Picture::version() const { return _pixels ? _pixels->version : 0; }

bool Picture::solid() const {
  if (!_pixels || _width != _pixels->width || _height != _pixels->height) return false;
  auto& p = *_pixels;
  if (std::exchange(p.solidVersion, p.version) == p.version) return p.solid;
  for (int y = _height / 16; y < _height * 15 / 16; ++y)
    for (int x = _width / 16; x < _width * 15 / 16; ++x)
      if (At(x, y) >> 24 != 255) return p.solid = false;
  return p.solid = true;
}

// Each pixel becomes the mean of four.
static void Halve(const Picture& from, Picture& half) {
  const __m128i zero = _mm_setzero_si128(), two = _mm_set1_epi16(2);
  auto pairs = [](const uint32_t* row) {  // the even ones of eight pixels, then the odd ones
    const __m128 first = _mm_loadu_ps(reinterpret_cast<const float*>(row)),
                 second = _mm_loadu_ps(reinterpret_cast<const float*>(row + 4));
    return std::pair(_mm_castps_si128(_mm_shuffle_ps(first, second, 0x88)),
                     _mm_castps_si128(_mm_shuffle_ps(first, second, 0xdd)));
  };
  for (int y = 0; y < half.height(); ++y) {
    const uint32_t *a = from.Row(2 * y), *b = from.Row(std::min(2 * y + 1, from.height() - 1));
    uint32_t* to = half.Row(y);
    int x = 0;
    for (; 2 * x + 8 <= from.width(); x += 4) {
      const auto [a0, a1] = pairs(a + 2 * x);
      const auto [b0, b1] = pairs(b + 2 * x);
      auto mean = [&](auto unpack) {
        const __m128i sum = _mm_add_epi16(_mm_add_epi16(unpack(a0, zero), unpack(a1, zero)),
                                          _mm_add_epi16(unpack(b0, zero), unpack(b1, zero)));
        return _mm_srli_epi16(_mm_add_epi16(sum, two), 2);
      };
      const __m128i low = mean([](__m128i v, __m128i z) { return _mm_unpacklo_epi8(v, z); }),
                    high = mean([](__m128i v, __m128i z) { return _mm_unpackhi_epi8(v, z); });
      _mm_storeu_si128(reinterpret_cast<__m128i*>(to + x), _mm_packus_epi16(low, high));
    }
    for (; x < half.width(); ++x) {
      const int i = 2 * x, j = std::min(i + 1, from.width() - 1);
      uint32_t even = 0, odd = 0;  // two channels side by side
      for (uint32_t c : {a[i], a[j], b[i], b[j]}) even += c & 0xff00ff, odd += c >> 8 & 0xff00ff;
      to[x] = ((even + 0x20002) >> 2 & 0xff00ff) | ((odd + 0x20002) >> 2 & 0xff00ff) << 8;
    }
  }
}
Picture Picture::Smaller(int level) const {
  if (!_pixels || level <= 0) return *this;
  auto& p = *_pixels;
  if (std::exchange(p.smallerVersion, p.version) != p.version) p.smallerCount = 0;
  Picture whole;
  whole._pixels = std::shared_ptr<Pixels>(std::shared_ptr<Pixels>(), &p);  // only to read; does not keep it
  whole._at = p.data.get();
  whole._width = p.width;
  whole._height = p.height;
  whole._pitch = p.pitch;
  for (int& count = p.smallerCount; count < level; ++count) {
    const Picture& last = count ? p.smaller[size_t(count) - 1] : whole;
    if (last.width() < 4 || last.height() < 4) break;
    Picture half = count < int(p.smaller.size()) ? std::move(p.smaller[size_t(count)]) : Picture();
    if (!half || half.used()) half = Picture((last.width() + 1) / 2, (last.height() + 1) / 2);
    Halve(last, half);
    p.smaller.resize(std::max(p.smaller.size(), size_t(count) + 1));
    p.smaller[size_t(count)] = std::move(half);
  }
  if (!p.smallerCount) return *this;
  const int used = std::min(level, p.smallerCount);
  auto offset = _at - p.data.get();
  return p.smaller[size_t(used) - 1].Part(int(offset % _pitch) >> used, int(offset / _pitch) >> used,
                                          std::max(1, _width >> used), std::max(1, _height >> used));
}

// ---------------------------------------------------------------- the store
std::vector<std::string> Pictures::folders;
size_t Pictures::limit = 8 << 20;

namespace {
struct Kept {
  std::string key;
  Picture picture;
};
struct Store {
  std::list<Kept> all;  // the one asked for last in front
  std::map<std::string_view, std::list<Kept>::iterator> byKey;
  size_t newBytes = 0;  // since it was last tidied
};
Store store;
// With its smaller copies, which take a third more.
size_t Bytes(const Picture& p) { return size_t(p.pitch()) * p.height() * 4 * 4 / 3; }

// Of those that nobody shows, the ones asked for last stay.
void DropUnused() {
  size_t unused = 0;
  for (auto it = store.all.begin(); it != store.all.end();) {
    if (!it->picture.used() && (unused += Bytes(it->picture)) > Pictures::limit) {
      store.byKey.erase(it->key);
      it = store.all.erase(it);
    } else {
      ++it;
    }
  }
}
REGISTER OnSweep(DropUnused);
}  // namespace

// The size that a PNG or JPEG file claims to have; none for anything else.
static std::pair<int64_t, int64_t> ClaimedSize(SDL_RWops* file) {
  constexpr uint64_t PNG = 0x89504e470d0a1a0a;
  if (SDL_ReadBE64(file) == PNG) {
    SDL_RWseek(file, 8, RW_SEEK_CUR);  // length and name of the first block
    const int64_t width = SDL_ReadBE32(file), height = SDL_ReadBE32(file);
    return {width, height};
  }
  SDL_RWseek(file, 2, RW_SEEK_SET);
  while (SDL_ReadU8(file) == 0xff) {
    int kind = 0xff;
    while (kind == 0xff) kind = SDL_ReadU8(file);
    const int length = SDL_ReadBE16(file);
    const bool isFrame = kind >= 0xc0 && kind <= 0xcf && kind != 0xc4 && kind != 0xc8 && kind != 0xcc;
    SDL_RWseek(file, isFrame ? 1 : length - 2, RW_SEEK_CUR);
    if (!isFrame) continue;
    const int64_t height = SDL_ReadBE16(file), width = SDL_ReadBE16(file);
    return {width, height};
  }
  return {};
}
// A few bytes may claim a size that fills the memory: what is larger than any page could show is not decoded.
static Picture Decoded(SDL_RWops* file) {
  constexpr int64_t MOST_PIXELS = 4096 * 4096;
  if (!file) return {};
  const auto [width, height] = ClaimedSize(file);
  SDL_RWseek(file, 0, RW_SEEK_SET);
  const bool fits = width > 0 && height > 0 && width <= MOST_PIXELS / height;
  SDL_Surface* s = fits ? IMG_Load_RW(file, 0) : nullptr;
  SDL_RWclose(file);
  if (!s) return {};
  Picture p(s);
  SDL_FreeSurface(s);
  return p;
}
Picture Pictures::FromFile(const std::string& path) { return Decoded(SDL_RWFromFile(path.c_str(), "rb")); }
Picture Pictures::FromBytes(std::string_view bytes) {
  return Decoded(SDL_RWFromConstMem(bytes.data(), int(bytes.size())));
}
static SDL_Surface* Straight(const Picture& p) {
  SDL_Surface* s = SDL_CreateRGBSurfaceWithFormat(0, p.width(), p.height(), 32, SDL_PIXELFORMAT_ARGB8888);
  for (int y = 0; y < p.height(); ++y) {
    auto* to = reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(s->pixels) + size_t(y) * s->pitch);
    std::transform(p.Row(y), p.Row(y) + p.width(), to, [](uint32_t c) {
      uint32_t a = c >> 24;
      if (a == 255 || a == 0) return a ? c : 0;
      auto part = [a](uint32_t v) { return std::min(255u, (v * 255 + a / 2) / a); };
      return a << 24 | part(c >> 16 & 255) << 16 | part(c >> 8 & 255) << 8 | part(c & 255);
    });
  }
  return s;
}
bool Pictures::Save(const Picture& picture, const std::string& path) {
  SDL_Surface* s = Straight(picture);
  bool ok = IMG_SavePNG(s, path.c_str()) == 0;
  SDL_FreeSurface(s);
  return ok;
}
std::string Pictures::ToPng(const Picture& picture) {
  SDL_Surface* s = Straight(picture);
  std::string bytes(size_t(s->pitch) * s->h + 65536 + size_t(s->h) * 16,
                    '\0');  // a PNG is hardly larger than its pixels
  SDL_RWops* out = SDL_RWFromMem(bytes.data(), int(bytes.size()));
  bool ok = IMG_SavePNG_RW(s, out, 0) == 0;
  bytes.resize(ok ? size_t(SDL_RWtell(out)) : 0);
  bytes.shrink_to_fit();
  SDL_RWclose(out);
  SDL_FreeSurface(s);
  return bytes;
}

static std::string FindPicture(std::string_view address) {
  return FindRealFile(Pictures::folders, address, {"", ".png", ".jpg"});
}
static Picture Make(std::string_view address, Size wanted) {
  if (const std::string file = FindPicture(address); !file.empty()) {
    if (auto p = Pictures::FromFile(file)) return p;
    TellDamage(file + " is no readable PNG or JPEG of at most 16 million pixels");
  }
  return PaintArt(address, wanted);
}
// What is larger than the screen is shown smaller, and its smaller copies would hold up that frame.
static Picture MakeToShow(std::string_view address, Size wanted) {
  constexpr int LEVEL = 2;
  Picture made = Make(address, wanted);
  if (made.width() > int(Interface::WIDTH) || made.height() > int(Interface::HEIGHT))
    std::ignore = made.Smaller(LEVEL);
  return made;
}
static std::string KeyOf(std::string_view address, Size wanted) {
  std::string key(address);
  if (wanted.w > 0) key += "@" + std::to_string(int(wanted.w)) + "x" + std::to_string(int(wanted.h));
  return key;
}
Picture Pictures::Find(const std::string& key) {
  auto it = store.byKey.find(key);
  if (it == store.byKey.end()) return {};
  store.all.splice(store.all.begin(), store.all, it->second);
  return it->second->picture;
}
Picture Pictures::Keep(const std::string& key, const Picture& made) {
  if (auto known = Find(key)) return known;  // somebody else needed it at once
  store.all.push_front({key, made});
  store.byKey[store.all.front().key] = store.all.begin();
  store.newBytes += Bytes(made);
  if (store.newBytes > Pictures::limit / 8) {  // not for each one: it looks at them all
    store.newBytes = 0;
    DropUnused();
  }
  return made;
}
static Picture KeepLoaded(const std::string& key, std::string_view address, Picture made) {
  if (made.address().empty()) made.SetAddress(std::string(address));
  if (Log::written && FindPicture(address).empty())
    TellStandIn(std::string(address), std::to_string(made.width()) + "x" + std::to_string(made.height()));
  return Pictures::Keep(key, made);
}
Picture LoadPicture(std::string_view address, Size wanted) {
  std::string key = KeyOf(address, wanted);
  if (auto known = Pictures::Find(key)) return known;
  return KeepLoaded(key, address, Make(address, wanted));
}
Task<Picture> LoadPictureAsync(std::string address, Size wanted) {
  std::string key = KeyOf(address, wanted);
  if (auto known = Pictures::Find(key)) co_return known;
  const ComingPicture coming;
  auto made = co_await Background([address, wanted] { return MakeToShow(address, wanted); });
  co_return KeepLoaded(key, address, made);
}

Picture Fitted(const Picture& whole, Vector2 room) {
  const float width = std::min(room.x, room.y * whole.aspect()),
              height = std::min(room.y, room.x / whole.aspect());
  if (!whole || width < 1 || height < 1 || height >= float(whole.height())) return whole;
  Picture fitted(int(std::lround(width)), int(std::lround(height)));
  Lay(fitted, whole, {0, 0, width, height});
  fitted.SetAddress(whole.address());
  return fitted;
}

void Lay(Picture& target, const Picture& picture, Rect at, Color color, Rect clip) {
  Painter painter;
  painter.clip = clip;
  painter.Show(picture, at, color);
  painter.PaintOn(target, {0, 0, float(target.width()), float(target.height())});
  target.Touch();
}
}  // namespace Engine
