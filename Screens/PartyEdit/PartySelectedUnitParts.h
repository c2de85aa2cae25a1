// A slot of a team on the party screen. The player's idols dance on theirs: they are drawn to another slot,
// or tapped to leave the team. What becomes of it is up to the screen.
#pragma once
#include "Engine/Engine.h"

class SimpleUiSkeletonView;

class PartySelectedUnitParts : public Engine::Component,
                               public Engine::PressHandler,
                               public Engine::ClickHandler,
                               public Engine::DragHandler {
 public:
  HAS_FIELDS
  static constexpr float SpanImage = 184;  // between two neighbours
  using OnSlot = std::function<void(int slotId)>;
  struct View {
    int index = 0;  // the slot's id, 1 to 5
    int unitID = 0, level = 0, rank = 0;
    std::function<void()> onCancel;
    OnSlot onChangeTo, onDrag;
  };
  void Init(View view);
  int UnitID() const { return _view.unitID; }
  bool IsDragging() const { return _isDragging; }
  int ConvertXToIndex() const;  // the slot that it points at while it is drawn; 0: none but its own
  static int ConvertXToIndex(float x, int index);

  // A holder below `parent`, and the plate in it.
  static Engine::Ptr<PartySelectedUnitParts> Build(Engine::Ptr<Engine::SceneObject> parent, int index,
                                                   bool isPlayer);

 protected:
  void OnPress(const Engine::Pointer&) override {}
  void OnClick(const Engine::Pointer&) override;
  void OnBeginDrag(const Engine::Pointer& p) override;
  void OnDrag(const Engine::Pointer& p) override;
  void OnEndDrag(const Engine::Pointer& p) override;
  void OnDisable() override;

 private:
  bool IsMovable() const { return _isPlayer && _view.unitID && _view.onChangeTo; }
  void ShowFigure();
  View _view;
  bool _isPlayer = true, _isDragging = false;
  Engine::Ptr<Engine::Image> _imageBG, _imageRank, _imageCamp;
  Engine::Ptr<Engine::SceneObject> _empty, _badge;
  Engine::Ptr<Engine::Label> _textLevel, _textName;
  Engine::Ptr<SimpleUiSkeletonView> _figure;
};
