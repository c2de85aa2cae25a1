// Cameras look at the renderers of the scene and paint what they see, on the screen below the interface or on
// a picture of their own.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Draw/Space.h"

namespace Engine {
class Camera;

// Base of what cameras see.
class Renderer : public Component {
 public:
  FIELDS(color, sortingLayer, sortingOrder)
  Renderer();
  ~Renderer() override;
  Color color;
  int sortingLayer = 0, sortingOrder = 0;  // what covers what; else the nearer covers the farther
  std::string lightMode;                   // not empty: only the passes draw it that ask for this
  // Runs before Draw, for many at once on all cores: work that touches only this renderer.
  virtual void Prepare(const Projection&) {}
  virtual void Draw(DrawList& list, const Camera& camera) = 0;
  // What it adds to the light that lies over the frame, drawn small. Things that hide light draw themselves
  // black.
  virtual void DrawLight(DrawList&, const Camera&) {}
  int Order() const;  // for the list
  Tint ColorTint() const {
    return {float(color.r) / 255, float(color.g) / 255, float(color.b) / 255, float(color.a) / 255};
  }
};

class SpriteRenderer : public Renderer {
 public:
  FIELDS_OF(Renderer, sprite, flipX, flipY, pixelsPerUnit, pivot, upright)
  Picture sprite;
  bool flipX = false, flipY = false;
  float pixelsPerUnit = 100;
  Vector2 pivot{.5f, .5f};
  bool upright = false;  // faces the camera instead of lying in its object's plane
  float mirror = 0;      // how strongly the floor below its object's place reflects it
  void Draw(DrawList& list, const Camera& camera) override;
};

struct Ray {
  Vector3 origin, direction;
  Vector3 At(float way) const { return origin + direction * way; }
};

class Camera : public Component {
 public:
  FIELDS(orthographic, orthographicSize, fieldOfView, depth, cullingMask, background, clears, viewport)
  Camera();
  ~Camera() override;
  bool orthographic = false;
  float orthographicSize = 5;  // half the height that it sees
  float fieldOfView = 60;
  float depth = 0;             // later ones paint over earlier ones
  uint32_t cullingMask = ~0u;  // bit per layer; all of them means all but those that belong to other cameras
  static inline uint32_t ownLayers = 0;  // seen only by cameras that name them
  Color background{0, 0, 0, 255};
  bool clears = true;              // else it paints over what is there
  Rect viewport{0, 0, 1, 1};       // the part of the target, from the bottom left
  Picture targetTexture;           // none: the screen
  std::optional<Finishing> grade;  // light and a last pass over what it painted

  int pixelWidth() const;
  int pixelHeight() const;
  float aspect() const { return float(pixelWidth()) / float(std::max(1, pixelHeight())); }
  Projection View() const;
  // Screen points go from the bottom left in pixels; z is the distance from the camera.
  Vector3 WorldToScreenPoint(Vector3 world) const;
  Vector3 ScreenToWorldPoint(Vector3 screen) const;
  Vector3 WorldToViewportPoint(Vector3 world) const;  // 0 to 1
  Vector3 ViewportToWorldPoint(Vector3 point) const;
  Ray ScreenPointToRay(Vector2 screen) const;
  void Render(float seen = 1);  // now; only that share of the width, from the left, is looked at
  void DrawModes(Picture& target, const std::vector<std::string>& lightModes);  // for passes
  bool Sees(const Renderer& renderer) const;
  bool SeesAnything() const;

  static std::vector<Ptr<Camera>> All();  // that are enabled, by depth
  static Ptr<Camera> Main();              // the first that paints on the screen

 private:
  Picture _light;
};

class Cameras {
 public:
  // Paints for all of them; the interface does it before it draws. Gives what lies below the interface, or
  // none. The interface hides all but a share of its width, from the left.
  static const Picture& Draw(float seen = 1);
  static inline float renderScale = 1;  // below 1 the screen's scene is painted smaller, and stretched
  static void Prepare();                // takes the memory that a scene will need
  static Picture Capture();             // the screen as it was painted last, with the interface; it stays so
};
}  // namespace Engine
