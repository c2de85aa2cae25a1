#include "Screens/KeepGacha/KeepGachaKeepUnitIcon.h"

#include "Screens/KeepGacha/KeepGachaIdolIcon.h"
#include "Screens/KeepGacha/KeepGachaState.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

COMPONENT(KeepGachaKeepUnitIcon)
FIELDS_IN(KeepGachaKeepUnitIcon, Component, _imageEmpty, _objArrow, _buttonIcon, _rootCharaIcon, _imageGauge,
          _textExp, _textExpUp, _particleGauge, _durationExpAnim)

void KeepGachaKeepUnitIcon::Init(int unitID, int exp) {
  _growth.Kill();
  _unitID = unitID;
  _exp = exp;
  ResultIndex = 0;
  _rootCharaIcon->Show(unitID);
  _imageEmpty->SetActive(unitID == 0);
  _imageGauge->object()->parent()->SetActive(unitID != 0);
  ShowExp(float(exp));
}
void KeepGachaKeepUnitIcon::ShowExp(float exp) {
  _imageGauge->fillAmount = exp / KeepGachaState::MAX_UNIT_EXP;
  _textExp->text = _unitID ? Format("{0}/{1}", int(exp), KeepGachaState::MAX_UNIT_EXP) : "";
}
void KeepGachaKeepUnitIcon::SetExpUpText(int upExp) {
  _textExpUp->object()->SetActive(upExp >= 1);
  _textExpUp->text = Format("EXP+{0}", upExp);
}
void KeepGachaKeepUnitIcon::PlayExpAnimation(int nextExp) {
  SetExpUpText(nextExp - _exp);
  if (nextExp <= _exp) return;
  _growth = Animate(this, float(_exp), float(nextExp), _durationExpAnim, [this](float exp) { ShowExp(exp); });
  _growth.SetEase(Ease::OUT_QUINT);
  _particleGauge->Play();
}
