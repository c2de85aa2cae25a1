/*
 * Draws a unit as a list icon. The Set methods take an owned unit, its id, bare values or a unit
 * with a skin; all but the last pass through SetupUI, which reads everything from _userUnit, so
 * that must be filled first. An id that is not found ends in ShowBlank. Level and total power
 * share one label, so the later call wins. Rank drives the frame, the plus mark, the stars and
 * their effect together.
 */
#include "Scripts/Common/Icon/UnitListIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Const/IconConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using AppConstData::Unit::Camp;
using AppConstData::Unit::Rank;

COMPONENT(UnitListIcon)
FIELDS_IN(UnitListIcon, CollectionIcon, TextOther, RankStarEffect, _imgRankPlus, _imgCamp,
          _imgSamePartyIndicator, _imgOnGrowthSyncIndicator, _imgOffGrowthSyncIndicator,
          _imgBgMaxRankIndicator, _imgBgMaxLevelIndicator, _spriteStar, _imgsMythStar, _txtUnitLevel,
          _textOtherPartyIndicator, _objIconSample, _unitLevelDefaultTextColor, _unitLevelSyncTextColor,
          _isShowUnitMaxLevel)

static constexpr int HIGHEST_GRADE_WITH_LEVEL_MARK = 2;

Ptr<UnitListIcon> UnitListIcon::Template() {
  // The cache is asked only while Common exists; if it has no template, the one under Address
  // serves.
  auto loaded =
      Common::HasInstance() ? Common::Inst()->AssetCache->Icons.GetTemplate<UnitListIcon>() : nullptr;
  return loaded ? loaded : Templates::Get(Address)->Get<UnitListIcon>();
}
Ptr<UnitListIcon> UnitListIcon::Create(Ptr<SceneObject> parent, float scale) {
  return CreateIcon<UnitListIcon>(parent, scale);
}

// ---------------------------------------------------------------- whom it shows
void UnitListIcon::Set(std::shared_ptr<::UserUnit> userUnit) {
  if (!userUnit) return SetBlank();
  // The parameter is moved from here, so the lines below read the member.
  _userUnit = std::move(userUnit);
  _isUnitSample = _userUnit->IsSample();
  _unitId = _userUnit->unit_id;
  _userUnitId = _userUnit->user_unit_id;
  _userUnitRefId = _userUnit->UserUnitRefId();
  _userUnitRefType = _userUnit->UserUnitRefType;
  SetupUI();
}
void UnitListIcon::Set(int64_t userUnitId) {
  // Set before the lookup, so the ids stay as asked for even when the unit is not found and the
  // icon goes blank.
  _userUnitId = _userUnitRefId = userUnitId;
  _userUnitRefType = 0;
  _isUnitSample = false;
  _userUnit = UserData::Inst().USER_UNIT_LIST.Find(userUnitId);
  if (!_userUnit) return ShowBlank();
  _unitId = _userUnit->unit_id;
  SetupUI();
}
// The unnamed bool and int have no effect on the icon.
void UnitListIcon::Set(int unitID, int rank, int level, bool, int, bool isSample, int isExEqu, int exEquLevel,
                       int interiorSkillLevel) {
  _userUnitId = _userUnitRefId = _userUnitRefType = 0;
  _unitId = unitID;
  _isUnitSample = isSample;
  // A unit made up from the values lets SetupUI read it just like an owned one. Its ids stay 0
  // above, as it has no entry in the player's list.
  auto unit = std::make_shared<::UserUnit>();
  unit->unit_id = unitID;
  unit->rank = rank;
  unit->level = level;
  unit->exclusive_equ_level = exEquLevel;
  unit->is_exclusive_equip = isExEqu;
  unit->interior_skill_level_ = interiorSkillLevel;
  _userUnit = unit;
  if (MasterData::Inst().MASTER_UNIT_LIST.Find(unitID)) return SetupUI();
  ShowBlank();  // nothing is known of her but her picture
  // ShowBlank has set the id to 0 and cleared the picture, so both have to be set after it.
  _unitId = unitID;
  SetCharaIllust(unitID);
  SetMythStarSprite(interiorSkillLevel);
}
void UnitListIcon::Set(int unitID, int skinID) {
  _isUnitSample = false;
  // Holds nothing but the unit id, so the level label and the marks are hidden below instead of
  // being filled from it.
  _userUnit = std::make_shared<::UserUnit>();
  _userUnit->unit_id = _unitId = unitID;
  _commonPart->ResetUI();
  for (auto& part : {_imgSamePartyIndicator, _imgOnGrowthSyncIndicator, _imgBgMaxRankIndicator})
    Show(part, false);
  _txtUnitLevel->object()->SetActive(false);
  SetCharaIllust(unitID, skinID);
  SetCampIcon(_userUnit->CampId());
}
void UnitListIcon::SetupUI() {
  _objIconSample->SetActive(_isUnitSample);
  Show(_imgOnGrowthSyncIndicator, false);
  _commonPart->ResetUI();
  Show(_imgBgMaxRankIndicator, false);
  SetRankStageFrame(_userUnit->ReferenceRank());
  SetMythStarSprite(_userUnit->interior_skill_level());
  ShowLevelText();
  SetCharaIllust(_unitId);
  SetCampIcon(_userUnit->CampId());
  // Comes after the max rank mark was hidden above, because it asks whether that mark is active.
  if (_isShowUnitMaxLevel) ShowMaxLevelBackground();
}
void UnitListIcon::ShowBlank() {
  _unitId = 0;
  SetPicture({});  // also drops one that still loads
  _imageIcon->SetEnabled(false);
  for (auto& part : {_imgCamp, _imgOnGrowthSyncIndicator, _imgBgMaxRankIndicator, _imgBgMaxLevelIndicator,
                     _imgSamePartyIndicator})
    Show(part, false);
  _objIconSample->SetActive(false);
  _txtUnitLevel->text = "";
  _txtUnitLevel->object()->SetActive(false);
  _commonPart->ResetUI();
  SetPlusIndicator(false);
  SetRankStageFrame(0);
}
void UnitListIcon::ShowMaxLevelBackground() {
  using namespace AppConstData::Unit;
  // Grade leads to the best rank, and that rank to its highest level. If either is not in its
  // table, level is null and the mark stays off.
  auto* best = MaxRank_Grade.Find(_userUnit->Grade());
  auto* level = best ? MaxLevel_RankDict.Find(*best) : nullptr;
  bool isOwn = Common::HasInstance() && _userUnit->user_id == Common::Inst()->AccountManager->CurrentUserID();
  // Only the player's own units get the mark, up to grade 2 and with a level equal to the limit.
  // One level below it shows nothing.
  SetMaxLevelIndicatorActive(isOwn && _userUnit->Grade() <= HIGHEST_GRADE_WITH_LEVEL_MARK && level &&
                             _userUnit->ReferenceLevel() == *level &&
                             !_imgBgMaxRankIndicator->object()->active());
}
void UnitListIcon::RegisterOnClickAction(Action action) {
  // Dropped so that an action stored earlier does not remain beside the one bound to the button
  // below.
  _onClick = {};
  _button->OnlyOnClick(this, [action = std::move(action)] {
    // An empty action is allowed and makes a tap do nothing.
    if (action) action();
  });
}

// ---------------------------------------------------------------- texts
std::string UnitListIcon::GetUnitLevelText(int level) { return Format("Lv<size=28>{0}</size>", level); }
void UnitListIcon::ShowLevelText(int unitLevel) {
  _txtUnitLevel->object()->SetActive(true);
  // A negative level asks for the unit's own, or 0 without a unit. A level of 0 passed in is taken
  // as it is; either way 0 empties the label.
  if (unitLevel < 0) unitLevel = _userUnit ? _userUnit->ReferenceLevel() : 0;
  if (unitLevel < 1) {
    _txtUnitLevel->text = "";
    return;
  }
  _txtUnitLevel->text = GetUnitLevelText(unitLevel);
  ApplyUnitLevelTextColor();
  // Has to follow the new text, as the fit depends on it.
  Fit(_txtUnitLevel);
}
void UnitListIcon::ShowUnitTotalPowerText(int64_t totalPower) {
  // Negative asks for the calculated power here too, but a result of 0 is still written, unlike a
  // level of 0.
  if (totalPower < 0) totalPower = _userUnit ? UnitStatusCalcUtil::GetTotalPower(*_userUnit) : 0;
  _txtUnitLevel->object()->SetActive(true);
  ApplyUnitLevelTextColor();
  _txtUnitLevel->text = VantorTextFormat::ToRoundedStatusText(totalPower);
  Fit(_txtUnitLevel);
}
void UnitListIcon::ApplyUnitLevelTextColor() {
  // The base of a growth sync gets the sync colour just like the units that are synced.
  ApplyUnitLevelTextColor(_userUnit && (_userUnit->IsInLevelSync() || _userUnit->IsGrowthSyncBase()));
}
void UnitListIcon::ApplyUnitLevelTextColor(bool applyLevelSync) {
  (applyLevelSync ? _unitLevelSyncTextColor : _unitLevelDefaultTextColor).Apply(_txtUnitLevel);
}

// ---------------------------------------------------------------- rank, camp, picture
void UnitListIcon::SetRankStageFrame(int unitRank) {
  SetRankPlateAndFrame(unitRank);
  SetRankPlusIcon(unitRank);
  SetMythStarView(Rank(unitRank));
}
void UnitListIcon::SetRankPlateAndFrame(int unitRank) {
  // Ranks outside the range take the nearest frame: -1 gives that of 0. The plus mark and the
  // stars get the rank unclamped.
  SetFrameImageFromRank(IconConst::GetUnitFrameIndex(std::clamp(unitRank, 0, int(Rank::MYTH_TIER_5))));
}
void UnitListIcon::SetRankPlusIcon(int unitRank) {
  Show(_imgRankPlus, AppConstData::Unit::IsPlusRank(Rank(unitRank)));
}
void UnitListIcon::SetMythStarView(Rank rank) {
  // MYTH itself gives 0 stars, a rank two values above it gives 2 and shows the first two images.
  // A lower rank gives a negative number and hides them all.
  int stars = int(rank) - int(Rank::MYTH);
  for (int i = 0; i < int(_imgsMythStar.size()); ++i) Show(_imgsMythStar[size_t(i)], i < stars);
  // The effect already plays at MYTH, where no star is shown yet; only lower ranks stop it.
  if (stars < 0)
    RankStarEffect.StopEffect();
  else
    RankStarEffect.PlayEffect(token());
}
void UnitListIcon::HideMythStarView() {
  // Hides the star images only; a running effect goes on.
  for (auto& star : _imgsMythStar) Show(star, false);
}
void UnitListIcon::SetMythStarSprite(int index) {
  // With no sprites the upper bound of the clamp would be -1, below its lower bound.
  if (_spriteStar.empty()) return;
  // With 3 sprites an index of 7 takes the last and -1 the first.
  const auto& sprite = _spriteStar[size_t(std::clamp(index, 0, int(_spriteStar.size()) - 1))];
  for (auto& star : _imgsMythStar) star->sprite = sprite;
}
void UnitListIcon::SetCampIcon(Camp label) {
  auto sprite = Common::HasInstance() ? Common::Inst()->AssetCache->Camp.GetSpriteCircle(label) : Picture();
  // Without a sprite the image turns transparent, since it is switched on below in either case and
  // would otherwise show as a plain white patch.
  _imgCamp->color = {255, 255, 255, uint8_t(sprite ? 255 : 0)};
  _imgCamp->sprite = sprite;
  Show(_imgCamp, true);
}
void UnitListIcon::SetCharaIllust(int unitId, int) {
  // Without Common there is no loader, so the picture stays as it is.
  if (!Common::HasInstance()) return;
  _imageIcon->color = {};
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imageIcon, unitId);
}

// ---------------------------------------------------------------- marks
void UnitListIcon::SetPlusIndicator(bool isActive) {
  _commonPart->ShowPlusIcon(isActive);
  // Stops the animation on each call, so one that is wanted has to be started afterwards.
  _commonPart->PlayPlusIconAnim(false);
}
void UnitListIcon::SetOtherPartyIndicatorActive(int partyNumber) {
  // Switches the label's parent, so that what surrounds the number goes with it. Zero or less
  // means no other party.
  _textOtherPartyIndicator->object()->parent()->SetActive(partyNumber > 0);
  _textOtherPartyIndicator->text = partyNumber > 0 ? std::to_string(partyNumber) : "";
}
