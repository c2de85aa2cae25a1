// The page whose rarest prize is the idol that the player has chosen, a few times a month.
#pragma once
#include "Screens/Gacha/Page/GachaPageWithTarget.h"

class GachaPortrait;

class GachaPageSelect : public GachaPageWithTarget {
 public:
  HAS_FIELDS
  static std::string ResetTimeText(Engine::DateTime now);
  Engine::Task<> Init(Engine::Ptr<GachaSceneManager> gachaSceneManager, int pageID) override;
  void UpdateUI() override;

 protected:
  std::vector<int> Candidates() const override { return _selectableUnitIdList; }
  int StoredUnitId() const override;
  void SetUnitSelect() override;
  void OnClickDrawGacha(MstGacha gacha) override;
  std::string RemainingCountText() const override;

 private:
  Engine::Task<> LoadData();
  std::shared_ptr<UserSelectGacha> UserRecord() const;
  int64_t RemainingAcquireCount() const;
  static void AskForExtendRewardMission();

  Engine::Ptr<Engine::Label> _txtNumAcquireRemainUnit, _txtResetTime;
  Engine::Ptr<Engine::Button> _buttonToExtendRewardMission;
  Engine::Ptr<Engine::Image> _imageCampBg;
  std::vector<std::string> _spriteCampBg;  // by the index of the label
  Engine::Ptr<GachaPortrait> _unitVisualView;
  std::vector<int> _selectableUnitIdList;
  int _limitCount = 0;
};
