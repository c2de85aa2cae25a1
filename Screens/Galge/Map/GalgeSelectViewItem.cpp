/*
 * Draws one position of the map and reports a click on it. Init places the item and starts loading
 * its map picture, then UpdateView sets what depends on the day. Idols load in the background,
 * each in her own slot, and a slot is loaded again only when its idol changes. The pointed state
 * changes motions and scale together, and every UpdateView clears it.
 */
#include "Screens/Galge/Map/GalgeSelectViewItem.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/SimpleUiFadeSkeletonView.h"

using namespace Engine;
using SDUnitMotionFileNameConst::CommonMotionMode;

COMPONENT(GalgeSelectViewItem)
FIELDS_IN(GalgeSelectViewItem, Component, _selectButton, _mapTipButton, _skeletonViews, _mapTipImage,
          _balloonImage, _eventRoot, _spIcon, _promiseIcon, _lightObj, _rewardBattleUI, _grayOutImage,
          _areaName, _eventName, _balloonTypeList, _canvasGroup, _selectUICanvas, _fadeInTime, _fadeOutTime,
          _skeletonSize, _mapGrayOutColor, _scaleAnimController)

static constexpr int UI_REWARD_BATTLE_SORTING_ORDER = 12, UI_DEFAULT_SORTING_ORDER = 11;
static constexpr Color UI_MAP_OFF_COLOR{205, 205, 195};

static std::string MotionOf(int unitId, CommonMotionMode mode) {
  constexpr int COMMON = 0;
  return SDUnitMotionFileNameConst::GetMotionNameByUnitId(COMMON, int(mode), unitId);
}

void GalgeSelectViewItem::Init(const GalgeSelectViewItemData& data) {
  object()->name = Format("Position{0}", data.PosId);
  Get<Element>()->position = data.CreatePos;
  _areaName->text = data.AreaName;
  // Scenery has no name, so it gets no marker button.
  _selectButton->object()->SetActive(!data.AreaName.empty());
  // Both positions have the same origin, and the picture is placed relative to the item. An item
  // at (100, 50) with its picture at (130, 40) gives the offset (30, -10).
  SetMapTipAsset(data.MapTipPath, data.CreateMapTipPos - data.CreatePos).Forget();
  for (auto& slot : _skeletonViews) slot->Construct({}, _skeletonSize);
  // The marker and the picture behave as one button. The position is copied because data does not
  // outlast this call.
  for (auto& button : {_selectButton, _mapTipButton})
    button->OnlyOnClick(this, [this, posId = data.PosId] { OnSelectPosId(posId); });
}
// The address is taken by value, as the task can still be waiting after the caller's string has
// gone.
Task<> GalgeSelectViewItem::SetMapTipAsset(std::string address, Vector2 offset) {
  _mapTipImage->element()->position = offset;
  _mapTipImage->sprite = co_await TryLoadSprite(std::move(address), token());
  // The size comes from the sprite, so this has to follow the load.
  _mapTipImage->SetNativeSize();
}

void GalgeSelectViewItem::UpdateView(const GalgeSelectViewItemData& data) {
  // Done before the buttons change, since a position that was pointed at may no longer be one that
  // can be chosen.
  SetPointedAt(false);
  // On the day of the live only the position that holds it stays visible; on other days all do.
  SetActiveCanvas(!data.IsRewardBattleEvent || data.IsShowLightArea);
  _selectButton->interactable = _mapTipButton->interactable = data.IsView;
  _grayOutImage->SetActive(!data.IsView);
  // Scenery has its fixed tint, a position that can be chosen the default colour, and the rest the
  // grey of the template.
  _mapTipImage->color = data.AreaName.empty() ? UI_MAP_OFF_COLOR : data.IsView ? Color{} : _mapGrayOutColor;
  _lightObj->SetActive(data.IsShowLightArea);
  // Lifts the marker of the live, at 12, above the others at 11.
  _selectUICanvas->sortingOrder =
      data.IsShowLightArea ? UI_REWARD_BATTLE_SORTING_ORDER : UI_DEFAULT_SORTING_ORDER;
  _eventRoot->SetActive(data.IsView);
  // The balloon, icons, name and idols below are left as they were when there is nothing to choose
  // here.
  if (!data.IsView) return;

  SetBalloonImage(data.BalloonType);
  _spIcon->SetActive(data.IsShowSpIcon);
  _promiseIcon->SetActive(data.IsShowPromiseIcon);
  _rewardBattleUI->SetActive(data.IsShowLightArea);
  _eventName->text = data.EventName;
  // The order must match _skeletonViews, which needs at least three slots, as at() throws beyond
  // its end.
  for (size_t slot = 0; int unitId : {data.SubSkeletonUnitId1, data.SubSkeletonUnitId2, data.ShowUnitId})
    SetSkeletonView(unitId, *_skeletonViews.at(slot++));
}
void GalgeSelectViewItem::SetBalloonImage(GalgeConst::EventType type) {
  const auto balloon = std::ranges::find(_balloonTypeList, type, &GalgeBalloonIconData::EventType);
  // A type without an entry in the list hides the balloon instead of keeping the last picture.
  _balloonImage->object()->SetActive(balloon != _balloonTypeList.end());
  if (balloon != _balloonTypeList.end()) _balloonImage->sprite = balloon->EventIcon;
}
void GalgeSelectViewItem::SetSkeletonView(int unitId, SimpleUiFadeSkeletonView& slot) {
  const bool exists = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  slot.object()->SetActive(exists);
  // An idol who is already in the slot goes on with her motion undisturbed.
  if (exists && slot.UnitId() != unitId) ShowWaiting(unitId, Ptr<SimpleUiFadeSkeletonView>(&slot)).Forget();
}
// Each is somewhere else in her motion: else all would blink at once.
Task<> GalgeSelectViewItem::ShowWaiting(int unitId, Ptr<SimpleUiFadeSkeletonView> slot) {
  constexpr int CHARACTERS = 100, PHASES = 7;
  constexpr float PHASE = .37f;
  co_await slot->Show(unitId, MotionOf(unitId, CommonMotionMode::WAIT)).With(token());
  // Hundreds of the id choose one of seven phases. Id 1203 gives 12, then 12 % 7 = 5, and so a
  // start 1.85 into the motion. Ids that differ only in the last two digits share a phase.
  if (auto model = slot->SDModel()) model->ManualUpdate(PHASE * float(unitId / CHARACTERS % PHASES));
}
void GalgeSelectViewItem::SetActiveCanvas(bool isShown) {
  // Touches follow at once, without waiting for the fade.
  _canvasGroup->blocksTouches = isShown;
  // An earlier fade would otherwise go on changing the same alpha against the new one.
  _fade.Kill();
  _fade = FadeAlpha(this, _canvasGroup, isShown ? 1 : 0, isShown ? _fadeInTime : _fadeOutTime);
}

void GalgeSelectViewItem::SetPointedAt(bool isPointedAt) {
  // Stores the new state and stops if it is the old one, so repeated calls do not restart the
  // motions.
  if (std::exchange(_isPointedAt, isPointedAt) == isPointedAt) return;
  for (auto& slot : _skeletonViews)
    if (const int unitId = slot->UnitId())
      slot->ChangeFirstAndLoopMotion(
          MotionOf(unitId, CommonMotionMode::WAIT),
          MotionOf(unitId, isPointedAt ? CommonMotionMode::HAPPY : CommonMotionMode::WAIT));
  const auto tip = _mapTipImage->element();
  if (isPointedAt)
    _scaleAnimController.DoScaleOut(tip, tip);
  else
    _scaleAnimController.DoScaleIn(tip, tip);
}
