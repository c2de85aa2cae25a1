/*
 * Shows one accessory and the actions allowed on it. The openers enter by Init for a worn
 * accessory, by ShowByUserEquipment for a given record, or by the two SetupView methods for master
 * data; each path ends in Show, which fills the views and calls ShowCampBonus and ShowControls.
 * The permissions must be stored before Show, because these two read them to decide on the
 * buttons. After a reinforcement, rank-up or camp change, OnChanged looks the accessory up again
 * by its id and then tells the opener.
 */
#include "Screens/Equipment/EquipmentDetailWindow.h"

#include "Screens/Equipment/EquipEquipmentWindow.h"
#include "Screens/Equipment/RankUp/EquipmentChangeCampBonusWindow.h"
#include "Screens/Equipment/RankUp/EquipmentRankUpWindow.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforceWindow.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Screens/Market/EquipCheckCondition.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/Unit/UnitRarityView.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using AppConstData::Unit::Camp;
using EquipmentConst::Rank;

COMPONENT(EquipmentDetailWindow)
REGISTER GiftDetail(GiftData::GiftType::EQUIP, [](const GiftData& gift, bool) {
  // An unknown id opens no window. The order of the details is turned round here: DetailID2 is the
  // level and DetailID1 the camp.
  if (auto* equipment = MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(gift.ID))
    ShowWindow<EquipmentDetailWindow, &EquipmentDetailWindow::SetupViewBuyConfirmEquipmentData>(
        *equipment, gift.DetailID2, gift.DetailID1);
});
FIELDS_IN(EquipmentDetailWindow, VantorWindow, _textName, _textTotalPower, _textEquipType, _textCampBonus,
          _equipmentIcon, _rarityView, _imageEquipType, _imageCampBonus, _statusParamView, _buttonRankUp,
          _buttonChangeCampBonus, _buttonTakeOff, _buttonChange, _buttonReinforce, _buttonCanEquip,
          _badgeRankUp, _badgeChangeCampBonus, _badgeReinforce)

static constexpr float RANK_WORD_SCALE = .45f;

// The handlers read the ids when they are clicked, so they can be wired before an opener has set
// them. The button for possible wearers is wired elsewhere, as it depends on the equipment shown.
void EquipmentDetailWindow::OnCreate() {
  _buttonTakeOff->OnlyOnClick(this, [this] { return TakeOffEquipmentEvent(); });
  _buttonChange->OnlyOnClick(this, [this] { OpenChangeEquipmentWindow(); });
  _buttonReinforce->OnlyOnClick(this, [this] { OpenReinforceEquipment(); });
  _buttonRankUp->OnlyOnClick(this, [this] { OpenEquipmentRankUpWindow(); });
  _buttonChangeCampBonus->OnlyOnClick(this, [this] { OpenChangeCampBonusWindow(); });
}

void EquipmentDetailWindow::SetupViewByMstData(int equipmentId, int level, int camp) {
  // Builds a temporary record from master values, so the same views serve for things that the
  // player does not own. With false for the bag no action is permitted, and there is no opener to
  // refresh.
  ShowByUserEquipment({.equipment_id = equipmentId, .level = level, .camp = camp}, false, {});
}

void EquipmentDetailWindow::SetupViewBuyConfirmEquipmentData(const MstEquipment& equipment, int level,
                                                             int campId) {
  const EquipCheckCondition wearers(equipment);
  // The button is hidden if no unit could wear it. The handler takes a copy of the condition,
  // because the local one ends with this method.
  _buttonCanEquip->object()->SetActive(!wearers.GetUnitList().empty());
  _buttonCanEquip->OnlyOnClick(this, [wearers] { wearers.OpenUnitListWindow(); });
  SetupViewByMstData(equipment.equipment_id, level, campId);
}

void EquipmentDetailWindow::Init(int64_t userUnitId, int64_t userEquipmentId, int positionIndex,
                                 Permissions permissions) {
  _userUnitId = userUnitId;
  _userEquipmentId = userEquipmentId;
  _positionIndex = positionIndex;
  _permissions = permissions;
  ShowWorn();
}
void EquipmentDetailWindow::ShowWorn() {
  // Looks the record up anew, so that a level, rank or camp changed in the meantime is shown. If
  // the id is no longer in the list, the views stay as they are.
  if (auto accessory = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(_userEquipmentId)) Show(*accessory);
}

void EquipmentDetailWindow::ShowByUserEquipment(const UserUnitEquipment& unitEquipment, bool bag,
                                                Action<> refreshParentViewEvent) {
  // Replaces the whole set: the permissions not named here go back to false, even if Init had
  // granted them.
  _permissions = {.canReinforce = bag};
  _refreshParentViewEvent = std::move(refreshParentViewEvent);
  Show(unitEquipment);
}

// ---------------------------------------------------------------- views
void EquipmentDetailWindow::Show(const UserUnitEquipment& accessory) {
  const MstEquipment* master = accessory.MstEquipment();
  // Without master data nothing is touched, not even the stored id.
  if (!master) return;
  // Has to come before ShowControls, which asks by this id whether a rank-up is possible. The
  // reinforce, rank-up and camp windows are opened with it too.
  _userEquipmentId = accessory.user_equipment_id;
  _equipmentIcon->Set(accessory.equipment_id, 1, accessory.level, accessory.Tier(), accessory.camp);
  _equipmentIcon->SetButtonEnabled(false);
  _textName->text = master->name;
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(accessory.TotalPower());
  // The rarity view's task is not awaited; the views below are filled without waiting for it.
  _rarityView
      ->Show(EquipmentConst::ConvertEquipmentRankToRankWordIndex(master->rank),
             UnitRarityView::FrameType::LEFT, false, RANK_WORD_SCALE)
      .Forget();

  _imageEquipType->sprite = Common::Inst()->AssetCache->EquipType.GetSprite(master->equip_type);
  if (auto* type = MasterData::Inst().MASTER_UNIT_EQUIP_TYPE_DICT.Find(master->equip_type))
    _textEquipType->text = type->name;
  _statusParamView->SetStatusParamItems(accessory.Status());
  ShowCampBonus(accessory);
  ShowControls(accessory);
}

bool EquipmentDetailWindow::CheckUseChangeCampBonus(int equipmentRank, int equipmentCampBonus) const {
  // The camp can be changed from rank LEGEND upwards, if the accessory has a camp and that camp is
  // not PASCUE. The opener's permission is needed as well.
  return _permissions.canChangeCampBonus && equipmentRank >= int(Rank::LEGEND) &&
         EquipmentConst::IsCamp(equipmentCampBonus) && equipmentCampBonus != int(Camp::PASCUE);
}

void EquipmentDetailWindow::ShowCampBonus(const UserUnitEquipment& accessory) {
  const bool hasCamp = EquipmentConst::IsCamp(accessory.camp);
  _imageCampBonus->object()->SetActive(hasCamp);
  if (hasCamp) _imageCampBonus->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(accessory.camp);
  // The random camp is tested first, so it gets its own word whatever IsCamp says of it. Otherwise
  // the text names the camp, or says that there is none.
  if (accessory.camp == int(Camp::RANDOM_CAMP_ID))
    _textCampBonus->text = "ランダム";
  else
    _textCampBonus->text = hasCamp ? Format("{0}性能30%UP", MstCamp::GetCampName(accessory.camp)) : "なし";

  _buttonChangeCampBonus->object()->SetActive(CheckUseChangeCampBonus(accessory.Rank(), accessory.camp));
  // The badge needs at least one hammer in stock and an accessory for which IsCampBonus is false.
  // It does not look at the permissions, unlike the button.
  _badgeChangeCampBonus->SetActive(
      !accessory.IsCampBonus() &&
      UserItemManager::GetAmount(AppConstData::Item::ItemId::ALTER_HAMMER, true) > 0);
}

void EquipmentDetailWindow::ShowControls(const UserUnitEquipment& accessory) {
  const Rank rank = Rank(accessory.Rank());
  // Exactly these two ranks offer the rank-up, whereas the camp button also accepts higher ones.
  _buttonRankUp->object()->SetActive(_permissions.canRankUp &&
                                     (rank == Rank::LEGEND || rank == Rank::LEGEND_T1));
  _badgeRankUp->SetActive(UserEquipmentManager::CanRankUpLegendaryEquipment(_userEquipmentId));
  _buttonTakeOff->object()->SetActive(_permissions.canTakeOff);
  _buttonChange->object()->SetActive(_permissions.canEquip);
  // An accessory with a single level has nothing to gain. At the highest level, say 3 of 3, the
  // button remains but its badge goes out.
  _buttonReinforce->object()->SetActive(_permissions.canReinforce && accessory.MaxLevel() > 1);
  _badgeReinforce->SetActive(accessory.level < accessory.MaxLevel());
}

// ---------------------------------------------------------------- actions
void EquipmentDetailWindow::OnChanged() {
  // The window's own views come first, so they are up to date when the opener's action runs.
  ShowWorn();
  _refreshParentViewEvent();
}

Task<> EquipmentDetailWindow::TakeOffEquipmentEvent() {
  // The slot to clear is taken from the accessory's own record and not from _positionIndex. If the
  // accessory is gone, no sound is played and no request is sent.
  auto accessory = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(_userEquipmentId);
  if (!accessory) co_return;
  SoundManager::Inst()->PlayButtonSE();
  co_await UserEquipmentManager::SendTakeOffEquipmentRequest(_userUnitId, accessory->position_index)
      .With(token());
  // Reached after the request has finished; the windows beneath, which may still show the
  // accessory as worn, are closed with this one.
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
}

void EquipmentDetailWindow::OpenChangeEquipmentWindow() {
  ShowWindow<EquipEquipmentWindow>(_userUnitId, _positionIndex);
}

void EquipmentDetailWindow::OpenReinforceEquipment() {
  SoundManager::Inst()->PlayButtonSE();
  // Passes two actions: OnChanged, which redraws this window and then calls the opener's action,
  // and the opener's action by itself.
  ShowWindow<EquipmentReinforceWindow>(_userEquipmentId, Action<>(this, &EquipmentDetailWindow::OnChanged),
                                       _refreshParentViewEvent);
}

void EquipmentDetailWindow::OpenEquipmentRankUpWindow() {
  // The icon is redrawn before the effect starts, so the effect plays over the new state.
  const Action<> onRankUp(this, [this] {
    OnChanged();
    _equipmentIcon->ReinforceEffect.PlayEffect(token());
  });
  ShowWindow<EquipmentRankUpWindow>(_userEquipmentId, onRankUp);
}

void EquipmentDetailWindow::OpenChangeCampBonusWindow() {
  ShowWindow<EquipmentChangeCampBonusWindow>(_userEquipmentId,
                                             Action<>(this, &EquipmentDetailWindow::OnChanged));
}
