// A speech balloon that scripts place anywhere on the stage. It stays until it is hidden.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptAlign.h"

class ScriptFukidashiController : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(ScriptAlign alignPoints) { _alignPoints = std::move(alignPoints); }
  void Show(const std::string& message);
  void Hide() { _panelFukidashi->object()->SetActive(false); }
  void SetSize(float width, float height);  // times the size that it came with

  std::string Align;
  Engine::Vector3 StagePosition() const;
  void SetStagePosition(Engine::Vector3 position) {
    _panelFukidashi->SetLocalPosition({position.x, position.y});
  }
  Engine::Vector3 AlignPosition() const { return StagePosition() - _alignPoints.GetPosition(Align); }
  void SetAlignPosition(Engine::Vector3 position) {
    SetStagePosition(position + _alignPoints.GetPosition(Align));
  }

 private:
  Engine::Ptr<Engine::Element> _panelFukidashi;
  Engine::Ptr<Engine::Label> _textMessage;
  std::optional<Engine::Vector2> _size;
  ScriptAlign _alignPoints;
};
