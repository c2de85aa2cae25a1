// The premium shop. It holds the catalogue, shows one page for each of its tabs, and sends every purchase and
// claim of those pages; each reply renews the catalogue and the page on show.
#pragma once
#include "Screens/GiftPack/GiftPackCatalog.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Const/GiftPackConst.h"

class APIResult;
class GiftPackContent;
class GiftPackHeaderView;
class GiftPackPage;
class TabMenuButton;

class GiftPackSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  using Menu = GiftPackConst::MenuEnum;
  using Choices = MstGiftPackGiftSet::SelectDict;
  enum class EmptyNotice { NONE, DEFAULT, NORMAL };

  const GiftPackCatalog& Catalog() const { return _catalog; }
  Engine::Ptr<GiftPackContent> CreateScrollContent(const MstGiftPack& mstGiftPack,
                                                   Engine::Ptr<Engine::SceneObject> parent);
  Engine::Action<Choices> PurchaseOf(const MstGiftPack& mstGiftPack);
  void SwitchNotExistPack(EmptyNotice notice);
  Engine::Task<> Reopen(SceneParameters parameters, ScreenFlows::How how = ScreenFlows::How::Replacing);

  // A continuous pass brings nothing to present.
  Engine::Task<> RequestPurchase(MstGiftPack giftPack, Choices selectIdDic = {}, bool isContinuous = false);
  Engine::Task<> ResetPremiumDailyPack() { return Refresh("resetDailyCount"); }
  Engine::Task<> UpdateGiftPackDataByPassingLimitTime();
  Engine::Task<> AddRewardPack(int giftPackId, int level, int selectSubMenuKey);
  Engine::Task<> GetAllGiftRoutine(int giftPackId, int selectSubMenuKey, Engine::Action<> accept);
  Engine::Task<> SelectReward(int giftPackId, int selectId);
  Engine::Task<> GetGiftPackStageProgress(int giftPackId, int stageProgressId);
  Engine::Task<> GetGiftPackStageProgressAll(int giftPackId, std::vector<int> stageProgressIdList);
  Engine::Task<> GetGiftMonthlyLicense(int giftPackId);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Ptr<GiftPackPage> PageOf(Menu menu) const;
  void ConnectParts();
  void ReadParameters();
  void RefreshApiResult(const APIResult& result);
  void SetTabButtons();
  void SwitchScreen(Menu menu);
  void OpenRoulette();

  Engine::Task<> Refresh(std::string operation);
  Engine::Task<> Claim(std::string operation, Engine::Value::Map parameters);
  Engine::Task<> AddGiftRewardRoutine(std::string operation, Engine::Value::Map parameters,
                                      int selectSubMenuKey, Engine::Action<> accept);
  void ShowReward(const GiftData::AddAndSend& gifts);
  Engine::Task<> OfferToReadStory(int eventId, int selectSubMenuKey);

  std::vector<Engine::Ptr<TabMenuButton>> _tabButtons;  // by tab, as are the pages
  std::vector<Engine::Ptr<Engine::SceneObject>> _pageRoots;
  Engine::Ptr<GiftPackHeaderView> _header;
  Engine::Ptr<Engine::SceneObject> _notExistDefault, _notExistNormal;
  Engine::Ptr<Engine::Button> _buttonReturn;

  SceneParametersPtr _parameters;
  GiftPackCatalog _catalog;
  Menu _menu{};
};
