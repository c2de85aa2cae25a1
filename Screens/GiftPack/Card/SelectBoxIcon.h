// A line of a pack from which the player picks one reward. It shows the choice and remembers it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

struct GiftData;
class GiftIcon;

class SelectBoxIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static Engine::Ptr<SelectBoxIcon> Create(Engine::Ptr<Engine::SceneObject> parent);
  // None, and the player is told, unless something is chosen in each.
  static std::optional<MstGiftPackGiftSet::SelectDict> ChoicesOrComplain(
      const std::vector<Engine::Ptr<SelectBoxIcon>>& boxes);

  void Init(const MstGiftPackGiftSet& row, float iconScale);
  void InitReward(const MstGiftPackGiftSet& row, Engine::Action<> onSelect,
                  float iconScale);  // the caller does the choosing
  void SetRewardGiftIcon(const MstGiftPackGiftSet& row) { ShowChosen(row.ToGiftData()); }
  void SetActivateBadge(bool isActive) { _imgBadge->SetActive(isActive); }
  std::pair<int, int> SelectId() const {
    return _selectId;
  }  // of the line and of its choice; zeros without one

 private:
  void OnSelect(int rowId, int selectId);
  void ShowChosen(const GiftData& gift);

  Engine::Ptr<Engine::Button> _buttonPlus, _buttonExchange;
  Engine::Ptr<Engine::SceneObject> _imgBadge, _unitSilhouetteIcon;
  Engine::Ptr<Engine::Element> _body;
  Engine::Ptr<GiftIcon> _giftIcon;

  std::pair<int, int> _selectId;
};
