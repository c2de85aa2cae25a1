// The shop's page of stage-progress packs: one tab for each pack, and a row for each of its steps.
#pragma once
#include "Screens/GiftPack/GiftPackPage.h"
#include "Scripts/Common/UI/ViewPool.h"

class GiftIcon;
class GiftPackLessonItemManager;
class GiftPackPurchaseButton;
struct GiftPackStageProgress;
class GiftPackSubTabs;
class MstGiftPack;

class GiftPackStageProgressManager : public GiftPackPage {
 public:
  HAS_FIELDS
  void Preselect(int giftPackId) override { _showGiftPackId = giftPackId; }
  // Reads _showGiftPackId to choose the pack, so a Preselect shows only if it comes before this
  // call.
  void Init() override;

 private:
  // Keeps no reference to the progress, which may be a temporary.
  void SetUI(const GiftPackStageProgress& progress);
  void ShowSteps(const GiftPackStageProgress& progress);
  void Buy(const MstGiftPack& pack);
  void AskToBuy(const MstGiftPack& pack);

  Engine::Ptr<GiftPackSubTabs> _subTabs;
  Engine::Ptr<Engine::Label> txtName, txtExplain, textRewardSum;
  Engine::Ptr<Engine::SceneObject> _storyPicture, _towerPicture;
  Engine::Ptr<GiftIcon> giftIconVip;
  Engine::Ptr<GiftPackPurchaseButton> btnPurchase;
  Engine::Ptr<Engine::Button> btnAllReceive, btnInfo;
  Engine::Ptr<GiftPackLessonItemManager> _rowTemplate;

  // -1 matches no tab by intent, so that Init takes the first pack unless one was preselected.
  int _showGiftPackId = -1;
  // Copies of _rowTemplate, hidden and handed out again at each filling.
  ViewPool<GiftPackLessonItemManager> _rows;
};
