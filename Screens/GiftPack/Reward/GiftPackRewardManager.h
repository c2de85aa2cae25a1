// The shop's page of reward passes, one tab for each. The shop sends its requests.
#pragma once
#include "Screens/GiftPack/GiftPackPage.h"

class GiftPackRewardBoard;
class GiftPackSubTabs;
class MstGiftPack;

class GiftPackRewardManager : public GiftPackPage {
 public:
  HAS_FIELDS
  void Preselect(int rewardPointType) override { _wishedPointType = rewardPointType; }
  void Init() override;

 private:
  void ShowPass(int giftPackId);
  void SwitchScreen(const MstGiftPack& pass);
  void OnClickPrice(const MstGiftPack& pass);
  void OnClickReceiveAll(const MstGiftPack& pass);
  void OpenRewardSelect(const MstGiftPack& pass);
  void PurchaseConfirm(const MstGiftPack& pass);
  Engine::Action<> With(void (GiftPackRewardManager::*step)(const MstGiftPack&), const MstGiftPack& pass);

  Engine::Ptr<GiftPackSubTabs> _subTabs;
  Engine::Ptr<GiftPackRewardBoard> _board;
  std::vector<std::string> _pointTypeIcons;  // addresses, from type 1 on

  std::optional<int> _wishedPointType;  // of the pass to begin with
  int _shownPassId = 0, _currentRewardPointType = 0;
};
