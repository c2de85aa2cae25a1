/*
 * Shows one reward of a draw and plays its entrance. Init decides what is seen and leaves it
 * transparent, Play reveals it, and PlayIconAnimationWithEffect then turns an idol into her
 * crystal. The animation reports its end and asks for its sound through OnAnimationCall.
 */
#include "Screens/Gacha/Effect/GachaResultIcon.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserGacha.h"

using namespace Engine;

COMPONENT(GachaResultIcon)
FIELDS_IN(GachaResultIcon, Component, _canvasGroup, _rootAnimator, _iconWithEffectAnimator, _textName,
          _textCrystal, _rootBeforeIcon, _rootAfterIcon, _rootIconEffBack, _rootNewIndicator)

void GachaResultIcon::Init(const UserGachaResult& result, float iconScale) {
  using enum GiftData::GiftType;
  GiftData shown(GiftData::GiftType(result.gift_type), result.gift_id, result.amount, result.detail_id_1,
                 result.detail_id_2);
  const int crystal = result.rank_up_item_id;
  _isIconWithEffect = UtilRankUp::IsUnitRankUpItem(crystal);
  // False for an idol who becomes a crystal, although `shown` is of type UNIT below. She therefore
  // gets the glow at her back, but neither the new mark nor the detail window.
  _isUnit = !_isIconWithEffect && shown.Type == UNIT;
  if (_isIconWithEffect) {
    // The idol and her rank are read back from the crystal's id, so the name and `_isHighRare`
    // below are hers and not the crystal's.
    shown = {UNIT, UtilRankUp::ItemUnitId(crystal), result.amount, UtilRankUp::ItemUnitRank(crystal), 1};
    _textCrystal->text = Format("想いの結晶 ×{0}", result.amount);
    GiftIcon::Create(_rootAfterIcon)->Init({ITEM, crystal, result.amount}, iconScale);
  }
  auto icon = GiftIcon::Create(_rootBeforeIcon);
  icon->Init(shown, iconScale);
  if (_isUnit) icon->SetOnClickEvent([shown] { UnitDetailWindow::Create(shown.ID, shown.DetailID1, 1); });
  auto* idol = shown.Type == UNIT ? MasterData::Inst().MASTER_UNIT_LIST.Find(shown.ID) : nullptr;
  _textName->text = idol ? idol->name : GiftData::GetGiftName(shown.Type, shown.ID);
  _isHighRare = shown.Type == UNIT && shown.DetailID1 >= int(AppConstData::Unit::Rank::ELITE);
  _rootIconEffBack->SetActive(shown.Type == UNIT);
  _rootNewIndicator->SetActive(_isUnit);
  // Transparent rather than inactive; Play makes it visible.
  _canvasGroup->alpha = 0;
}
void GachaResultIcon::Play() {
  _canvasGroup->alpha = 1;
  _rootAnimator->Play(_isHighRare ? "HighRare" : "Normal");
  _rootAnimator->Step(0);
}
void GachaResultIcon::PlayIconAnimationWithEffect() {
  if (_isIconWithEffect) _iconWithEffectAnimator->Play("eff_ui_gacha_change_item");
}
void GachaResultIcon::OnAnimationCall(std::string_view name, const Value&) {
  if (name == "OnFinishRootAnimation") _isFinishedRootAnimation = true;
  // Rewards other than idols and crystals made from them appear without a sound.
  if (name == "PlaySE" && (_isUnit || _isIconWithEffect))
    SoundManager::Inst()->PlaySE(_isHighRare ? "se_gacha_result_2" : "se_gacha_result_1");
}
