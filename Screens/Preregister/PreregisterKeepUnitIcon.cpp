#include "Screens/Preregister/PreregisterKeepUnitIcon.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ContentClickListener.h"

using namespace Engine;

COMPONENT(PreregisterKeepUnitIcon)
FIELDS_IN(PreregisterKeepUnitIcon, Component, _buttonIcon, _emptyContainer, _unitContainer,
          _keepSelectUnitContainer, _gachaResultContainer, _unitLevelContainer, _unitIcon, _txtUnitName,
          _txtDressName, _txtCurrentLevel, _txtMaxLevel, _imageExpGauge, _canvasGroupTextExpUp,
          _durationExpAnim)

void PreregisterKeepUnitIcon::OnCreate() {
  const Action<> click(this, [this] {
    if (_onClickIcon) _onClickIcon();
  });
  _buttonIcon->OnlyOnClick(this, click);
  auto picture = _unitIcon->Btn()->object()->GetOrAdd<ContentClickListener>();
  picture->OnPointerUpAction = click;
  picture->LongPressAction = [this] {
    if (_openUnitDetail) _openUnitDetail(_keepUnit.unit_id);
  };
}

void PreregisterKeepUnitIcon::Init(const UserPreregisterGachaUnit* keepUnit, IconType iconType,
                                   int maxLevel) {
  if (!keepUnit) iconType = ICON_TYPE_EMPTY;
  _animation.Renew(token());
  _canvasGroupTextExpUp->alpha = 0;
  _emptyContainer->SetActive(iconType == ICON_TYPE_EMPTY);
  _unitContainer->SetActive(iconType != ICON_TYPE_EMPTY);
  _keepSelectUnitContainer->SetActive(iconType == ICON_TYPE_KEEP_SELECT);
  _gachaResultContainer->SetActive(iconType == ICON_TYPE_GACHA_RESULT);
  _unitLevelContainer->SetActive(iconType != ICON_TYPE_GACHA_RESULT);
  if (!keepUnit) return;

  _keepUnit = *keepUnit;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(_keepUnit.unit_id);
  _unitIcon->Set(_keepUnit.unit_id, _keepUnit.rank, 0);
  _txtUnitName->text = unit ? unit->name : "";
  _txtDressName->text = unit ? unit->dress_name : "";
  _txtMaxLevel->text = Format("/ {0}", maxLevel);
  ShowLevel(_keepUnit.level, _keepUnit.ExpRatio());
}
void PreregisterKeepUnitIcon::ShowLevel(int level, float ratio) {
  _txtCurrentLevel->text = std::to_string(level);
  _imageExpGauge->fillAmount = ratio;
}

Task<> PreregisterKeepUnitIcon::PlayLevelUpAnimation(UserPreregisterGachaUnit before) {
  const int gained = std::max(0, _keepUnit.level - before.level);
  const float step = _durationExpAnim / float(gained + 1);
  ShowLevel(before.level, before.ExpRatio());
  for (int level = before.level + 1; level <= _keepUnit.level; ++level) {
    co_await FillGauge(1, step, Ease::LINEAR).With(_animation.token());
    ShowLevel(level, 0);
  }
  FillGauge(_keepUnit.ExpRatio(), step, Ease::OUT_QUINT).SetToken(_animation.token());
  if (gained > 0) PlayUpText();
}
Tween PreregisterKeepUnitIcon::FillGauge(float ratio, float seconds, Ease ease) {
  return Animate(this, _imageExpGauge->fillAmount, ratio, seconds,
                 [this](float amount) { _imageExpGauge->fillAmount = amount; })
      .SetEase(ease);
}
void PreregisterKeepUnitIcon::PlayUpText() {
  constexpr float RISE_SECONDS = .5f, FADE_SECONDS = .2f, FIRST_ALPHA = .4f, FIRST_Y = -150, LAST_Y = -90;
  auto text = _canvasGroupTextExpUp;
  auto rise = AnimatePart(this, RISE_SECONDS, [text](float part) {
    text->alpha = std::lerp(FIRST_ALPHA, 1.f, part);
    text->Get<Element>()->position.y = std::lerp(FIRST_Y, LAST_Y, part);
  });
  auto fade = Animate(this, 1.f, 0.f, FADE_SECONDS, [text](float alpha) { text->alpha = alpha; });
  Sequence(this)
      .Append(rise.SetEase(Ease::OUT_QUINT))
      .Append(fade.SetEase(Ease::LINEAR))
      .SetToken(_animation.token());
}
