// One side of the party screen: five plates, their total power and the lights of their bonus.
#pragma once
#include "Screens/PartyEdit/PartySelectedUnitParts.h"

class CampBonusIcon;

class PartyEditSideView : public Engine::Component {
 public:
  HAS_FIELDS
  PartySelectedUnitParts& Plate(int slotIndex) const { return *_unitParts.at(size_t(slotIndex)); }
  Engine::Ptr<Engine::SceneObject> RootUnitParts() const { return _rootUnitParts; }
  Engine::Ptr<Engine::Label> TextTotalPower() const { return _textTotalPower; }

  void ShowTotals(int64_t totalPower);  // a negative power is a secret; the bonus is that of the plates
  // Who would make room for the drawn plate stands where that came from; -1: nobody.
  void ShowDragPreview(int drawnIndex, int targetIndex);
  void RestPlates();

 private:
  Engine::Ptr<Engine::SceneObject> _rootUnitParts;
  std::vector<Engine::Ptr<PartySelectedUnitParts>> _unitParts;
  Engine::Ptr<Engine::Label> _textTotalPower;
  Engine::Ptr<CampBonusIcon> _campBonusIcon;
};
