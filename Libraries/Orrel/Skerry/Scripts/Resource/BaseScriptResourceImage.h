// A resource on the stage that is drawn in one colour and at one sorting order: pictures and puppets.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"

class BaseScriptResourceImage : public BaseScriptResourcePlaced {
 public:
  using Tint = Engine::Tint;
  void Clear() override;

  int StageSort() const { return _stageSort; }
  virtual void SetStageSort(int order);
  void Focus() { SetStageSort(FOCUS_SORT_ORDER); }
  Tint Color() const { return _color; }
  void SetColor(Tint color);

 protected:
  Engine::Ptr<ScriptStageEffectController> AddController() override;
  void OnLoadedAll() override { Refresh(); }
  virtual Tint DrawnColor() const { return _color; }
  void Refresh();  // gives colour and order to the renderers
  static Engine::Ptr<Engine::SpriteRenderer> AddSprite(Engine::Ptr<Engine::SceneObject> part,
                                                       Engine::Picture picture);

  Engine::PtrList<Engine::Renderer> _rendererList;

 private:
  Tint _color;
  int _stageSort = 0;
};
