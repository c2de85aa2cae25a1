// The page on which the chosen idol is certain after a number of draws. Tickets pay for them, and gems for a
// few each day.
#pragma once
#include "Screens/Gacha/Page/GachaPageWithTarget.h"

class GiftPackListContentManager;
class MstGiftPack;
class GachaVideoPlayer;
class UnitSkillView;

class GachaPageChoice : public GachaPageWithTarget {
 public:
  HAS_FIELDS
  Engine::Task<> Init(Engine::Ptr<GachaSceneManager> gachaSceneManager, int pageID) override;
  void UpdateUI() override;

 protected:
  std::vector<int> Candidates() const override;
  int StoredUnitId() const override { return UserRecord().selected_unit_id; }
  void SetUnitSelect() override;
  bool MayUseMainItem(const MstGacha& gacha) const override {
    return GetRemainingMainItemDrawCount() >= gacha.amount;
  }
  bool ShowsGems() const override { return false; }
  void OnStartGachaSequence() override;
  void OnEndGachaSequence() override;

 private:
  Engine::Value::Map ShopParameters() const;
  Engine::Task<> OpenTicketShop();
  Engine::Task<> BuyTickets(MstGiftPack pack, Engine::Map<int, int> choices,
                            Engine::Ptr<GiftPackListContentManager> list);
  bool IsStandard() const;  // else it is limited in time, and has tickets of its own
  Engine::Task<> LoadData();
  void ShowPreviewItems(const APIResult& reply);
  void ShowTarget(int unitId);
  void ShowSkills(int unitId);
  void OnChosen(int unitId);
  UserGachaChoice UserRecord() const;
  const MstGachaChoiceGuaranteed* FindCandidate(int unitId) const;
  int GetGuaranteedCount(const MstGachaChoiceGuaranteed& candidate) const;
  int GetRemainingMainItemDrawCount() const;

  Engine::Ptr<Engine::Button> _buttonShop;
  Engine::Ptr<Engine::SceneObject> _lockRootObjButtonShop, _rootViewItems;
  Engine::Ptr<Engine::Label> _txtGuaranteedCountdown, _txtDetailRemainingMainItemDraw,
      _txtNumRemainingMainItemDraw, _txtResetTime;
  Engine::Ptr<GachaVideoPlayer> _videoPlayer;
  Engine::Ptr<UnitSkillView> _unitSkillView;
  std::vector<Engine::Ptr<Engine::SceneObject>> _standardObjects, _limitedObjects;
  int _viewItemCount = 0;  // how many there is room for, beside the gems
  float _viewItemScale = 1;

  std::vector<MstGachaChoiceGuaranteed> _selectableGachaChoiceGuaranteedList;
  MstGachaChoice _mstGachaChoice;
};
