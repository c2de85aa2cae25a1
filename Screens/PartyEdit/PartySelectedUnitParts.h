// A slot of a team on the party screen. The player's idols are drawn to another slot, or tapped to leave the
// team. What becomes of it is up to the screen.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/RichTextOffset.h"

class ButtonSelectFollow;

class PartySelectedUnitParts : public Engine::Component,
                               public Engine::PressHandler,
                               public Engine::ClickHandler,
                               public Engine::DragHandler {
 public:
  HAS_FIELDS
  static constexpr float SpanImage = 184;  // between two neighbours
  static constexpr const char *BASE_SPRITE_PATH = "Screen/PartyEdit/Texture/ui_partyedit01.png",
                              *BG_PLAYER_PATH = "[partyedit_chr_plate01]",
                              *BG_ENEMY_PATH = "[partyedit_chr_plate02]",
                              *BG_RANK_PATH = "[partyedit_chr_rarity_plate{0:00}]";
  using OnSlot = std::function<void(int slotId)>;
  struct View {
    bool isPlayer = true;
    int index = 0;  // the slot's id, 1 to 5
    int unitID = 0, level = 0, rank = 0;
    std::function<void()> onCancel;
    OnSlot onChangeTo, onDrag;
  };
  void Init(View view);
  int UnitID() const { return _view.unitID; }
  bool IsDragging() const { return _isDragging; }
  Engine::Ptr<ButtonSelectFollow> FollowButton() const { return _buttonSelectFollow; }
  int ConvertXToIndex() const;  // the slot that it points at while it is drawn; 0: none but its own
  static int ConvertXToIndex(float x, int index);

 protected:
  void OnPress(const Engine::Pointer&) override {}
  void OnClick(const Engine::Pointer&) override;
  void OnBeginDrag(const Engine::Pointer& p) override;
  void OnDrag(const Engine::Pointer& p) override;
  void OnEndDrag(const Engine::Pointer& p) override;
  void OnDisable() override { Rest(); }

 private:
  bool IsMovable() const { return _view.isPlayer && _view.unitID != 0; }
  void ShowUnit(int shownUnitId);
  void ShowPlate();
  void Rest();

  View _view;
  bool _isDragging = false;
  Engine::Ptr<Engine::Image> _imageBG, _imageRank, _imageCamp, _imageUnit;
  Engine::Ptr<Engine::SceneObject> _rootUnit, _objPlus;
  Engine::Ptr<Engine::Label> _textLevel, _textName;
  Engine::Ptr<ButtonSelectFollow> _buttonSelectFollow;
  RichTextOffset _teamColorBlue, _teamColorRed;
};
