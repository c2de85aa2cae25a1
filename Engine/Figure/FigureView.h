// Figures in a scene: FigureRenderer for cameras, FigureGraphic for the interface.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Figure/FigurePainter.h"
#include "Engine/Figure/FigureStore.h"
#include "Engine/Ui/Graphic.h"

namespace Engine {
enum class UpdateTiming { MANUAL, UPDATE, FIXED_UPDATE, LATE_UPDATE };

// What both have in common: who moves, when and how she looks.
class FigureView {
 public:
  virtual ~FigureView() = default;
  std::shared_ptr<Figure> figure;
  UpdateTiming timing = UpdateTiming::UPDATE;
  float timeScale = 1;
  float scaleX = 1;          // -1 shows her mirrored
  Vector2 followMove{1, 1};  // how much hair and skirt notice that the object moves; 0 not at all
  FigureLook look;

  void SetFigure(const FigureRef& asset);
  void Advance(float seconds);  // 0 shows what has changed now
  // A bone's place, seen from the object's own.
  Vector2 BonePoint(std::string_view bone) const;

 protected:
  int _version = 0;  // counts what was to be painted anew
  void Moved(Vector3 to, float unit);

 private:
  std::optional<Vector3> _place;
};

// Stands in space at her object's place; a unit of the figure is a hundredth of one there.
class FigureRenderer final : public Renderer, public FigureView {
 public:
  HAS_FIELDS
  static constexpr float UNIT = .01f;
  float mirror = 0;  // how strongly the floor reflects her
  Picture shadow;    // lies below her feet
  void Prepare(const Projection& view) override;
  void Draw(DrawList& list, const Camera& camera) override;
  void DrawLight(DrawList& list, const Camera& camera) override;

 protected:
  void OnUpdate() override;
  void OnFixedUpdate() override;
  void OnLateUpdate() override;

 private:
  FigurePainter _painter;
  bool _isBeforeLight = false;
};

// Stands with her feet on the pivot of her rectangle.
class FigureGraphic : public Graphic, public FigureView {
 public:
  HAS_FIELDS
  float unit = 1;  // pixels for a unit of the figure
  Vector2 offset;  // right and up
  void Paint(Painter& painter, Size size) override;
  Rect Reach(Size size) const override;

 protected:
  bool Changed() override;
  void OnUpdate() override;
  void OnFixedUpdate() override;
  void OnLateUpdate() override;

 private:
  FigurePainter _painter;
  int _seenVersion = -1;
  float _seenUnit = 0;
  Vector2 _seenOffset;
};
}  // namespace Engine
