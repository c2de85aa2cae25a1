/*
 * Opens a reward box: a tap walks to its front, a request claims the reward, and the gifts are
 * shown before the unit rejoices. Whether a box is open is read from the model's received rewards
 * by dungeon and DetailID, not from the cell's state. The box's cell becomes passable after the
 * joy motion, and the clear window follows if no rewards are left.
 */
#include "Screens/Dungeon/Object/DungeonTreasureObj.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/Map/DungeonUnitModelController.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Window/DungeonClearWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

static constexpr float BAG_FADE_TIME = 0.2f;

bool DungeonTreasureObj::IsBagItem(const GiftData& gift) {
  using enum AppConstData::Item::ItemId;
  const bool isCurrency = gift.ID == FREE_GEM || gift.ID == PARTY_EXP || gift.ID == GOLD;
  // The currency ids count only for type ITEM; a gift of another type with the same number as GOLD
  // still goes to the bag.
  return gift.Type != GiftData::GiftType::ITEM || !isCurrency;
}
bool DungeonTreasureObj::IsOpened() const {
  return Manager().Model.IsReceived(Manager().Model.DungeonID, DetailID());
}
void DungeonTreasureObj::OnInit() {
  SetPass(IsOpened());
  if (!IsOpened()) CreateLook();
}
void DungeonTreasureObj::OnClick() {
  if (IsOpened()) return DungeonObjectBase::OnClick();
  // The frame appears only if there is a way; otherwise the tap shows nothing.
  if (WalkToFront({this, &DungeonTreasureObj::ReceiveReward})) ShowGroundFrame();
}

Task<> DungeonTreasureObj::ReceiveReward() {
  const auto hold = Manager().HoldInput();
  auto& model = Manager().Model;
  const APIResult reply = co_await Manager().Request("receiveReward", {{"number", DetailID()}});
  // Filled with this box's own numbers first, so there is a usable entry even if the reply has no
  // record.
  UserDungeonReward opened{.dungeon_id = model.DungeonID, .number = DetailID()};
  if (const auto record = reply["UserDungeonReward"]; !record.IsNil()) record.Into(opened);
  // Must come before the check for rewards left, or the last box would still count as unopened.
  model.AddRewardData(opened);
  if (model.MstDungeon.IsScenario()) DungeonScenarioAPI::Inst().GetResult(reply);

  const auto gifts = model.GetGiftsOfBox(model.DungeonID, DetailID());
  const bool isOpenBag = std::ranges::any_of(gifts, IsBagItem);
  // Not awaited, so the bag fades in while the gifts are already being shown.
  if (isOpenBag) FadeAlpha(this, Manager().CanvasGroupBag(), 1, BAG_FADE_TIME);
  co_await ShowGifts(gifts);
  _look->SetActive(false);
  co_await Rejoice();
  // Opened only now, so the cell stays blocked while the gifts and the joy motion are on.
  SetPass(true);
  if (isOpenBag) FadeAlpha(this, Manager().CanvasGroupBag(), 0, BAG_FADE_TIME);
  co_await CelebrateIfAllReceived();
  co_await LoadAdvSub();
}
Task<> DungeonTreasureObj::ShowGifts(std::vector<GiftData> gifts) {
  // No window is opened for a box without gifts.
  if (gifts.empty()) co_return;
  co_await ShowRewards({.added = std::move(gifts)}).With(token());
}
Task<> DungeonTreasureObj::Rejoice() {
  constexpr float PAUSE = 0.2f, JOY_TIME = 0.5f;
  co_await Seconds(PAUSE, token());
  PlayerUnit().ModelController->PlayMotion(DungeonUnitModelController::ANIM_JOY, true);
  // Together with the pause, this holds the sequence for 0.7 seconds.
  co_await Seconds(JOY_TIME, token());
}
Task<> DungeonTreasureObj::CelebrateIfAllReceived() {
  auto& model = Manager().Model;
  // Rewards of this dungeon alone decide; others do not matter.
  if (model.HasLeftRewards(model.DungeonID)) co_return;
  co_await DungeonClearWindow::Create(model.MstDungeon, model).With(token());
}
