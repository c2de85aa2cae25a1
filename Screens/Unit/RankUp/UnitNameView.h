// An idol's dress, name and rank, as the windows of the lesson room head her with.
#pragma once
#include "Engine/Engine.h"

class UnitRarityView;
struct MstUnit;

class UnitNameView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MstUnit& unit, int rank, int interiorSkillLevel);
  void Hide() { object()->SetActive(false); }

 private:
  Engine::Ptr<UnitRarityView> _rarityView;
  Engine::Ptr<Engine::Label> _textDressName, _textMainName;
};
