// The shop's page of recurring packs: daily, weekly and monthly ones, those of the guest idols, and gems.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/GiftPack/Page/GiftPackCardPage.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Const/GiftPackConst.h"

class Countdown;
class GiftPackSubTabs;

class GiftPackNormalManager : public GiftPackCardPage {
 public:
  HAS_FIELDS
  using SubTab = GiftPackConst::NormalMenuEnum;
  // The daily packs have two places in the row: the second one when hand-picked packs stand before them.
  static SubTab Resolve(SubTab wanted, bool hasPremium);
  static bool IsListed(const MstGiftPack& pack, SubTab subTab);

  void Preselect(int subMenu) override { _nowIndex = SubTab(subMenu); }
  void Init() override;

 protected:
  void OnUpdate() override;

 private:
  APIResult Data() const;
  void ShowSubTabs(const std::vector<MstGiftPack>& packs, bool hasPremium);
  void ShowPacks(std::vector<MstGiftPack> packs);
  void ShowCountdown();
  void ShowReset();
  SceneParameters Place() const;

  Engine::Ptr<GiftPackSubTabs> _subTabs;
  Engine::Ptr<Countdown> _countdown;
  Engine::Ptr<Engine::SceneObject> rootPremium, goMonthlyTimeLimit;
  Engine::Ptr<Engine::Button> premiumResetButton;
  Engine::Ptr<Engine::Label> textResetCount;
  Engine::Color defaultLimitColor{255, 130, 40}, timeLimitColor{255, 75, 120};

  SubTab _nowIndex = SubTab::INDEX_DAILY_PREMIUM;
  Engine::DateTime _monthlyLeftTime;
};
