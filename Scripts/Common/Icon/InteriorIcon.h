// A piece of furniture of the dorm.
#pragma once
#include "Scripts/Common/Icon/CollectionIcon.h"

class InteriorIcon : public CollectionIcon {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Common/Icon/InteriorIcon.template";
  static constexpr int NORMAL_RANK_INDEX = 3, RARE_RANK_INDEX = 4;
  static Engine::Ptr<InteriorIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);

  void SetMstInterior(int interiorID);  // a tap tells of it
  void ShowFrame(bool isShow);
  void SetAmount(int amount);  // below 1: none
  void RemoveOnClickEvents() {
    _onClick = {};
    _button->clicked.Clear();
  }
  int InteriorId() const { return _interiorId; }

 private:
  Engine::Ptr<Engine::Label> _textAmount;
  int _interiorId = 0;
};
