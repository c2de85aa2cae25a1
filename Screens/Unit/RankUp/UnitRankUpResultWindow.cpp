#include "Screens/Unit/RankUp/UnitRankUpResultWindow.h"

#include "Screens/Unit/RankUp/UnitRankUpLogoEffect.h"
#include "Screens/Unit/RankUp/UnitRankUpPuppetView.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;

COMPONENT(UnitRankUpResultWindow)
FIELDS_IN(UnitRankUpResultWindow, VantorWindow, _canvasGroup, _textBackCanvasGroup, _baseUnitVisualView,
          _textTotalPower, _textStatusList, _btn_close, _effectRoot, _squareTemplate, _bgRankUpEffect,
          _logoEffect, _scalingSize, _textBackFadeTime, _spawnDuration, _squareLifeTime, _closeWaitTime)

static constexpr int SQUARE_COUNT = 4;

Task<> UnitRankUpResultWindow::Init(int64_t refId, int refType, int rank) {
  _effectRoot->scale = {};
  _btn_close->interactable = false;
  _btn_close->OnlyOnClick(this, [this] { Close(); });
  auto unit = UserData::Inst().GetUserUnitContainSample(refId, refType);
  if (unit) {
    ShowStatus(*unit);
    ShowPuppetModel(unit->unit_id);
  }
  SpawnSquare().Forget();
  co_await Until([this] { return IsOpened(); }, token());

  const bool isTop = unit && UtilRankUp::IsTopRankOfGrade(unit->Grade(), rank);
  SoundManager::Inst()->PlayCommonSE(isTop ? "se_sys_unit_evolution_2" : "se_sys_unit_evolution_1");
  co_await AppearObjects();
  _bgRankUpEffect->SetActive(true);
  _logoEffect->object()->SetActive(true);
  _logoEffect->Init(rank).Forget();

  co_await Seconds(_closeWaitTime, token());
  Animate(this, 0.f, 1.f, _textBackFadeTime, [this](float alpha) {
    _textBackCanvasGroup->alpha = alpha;
  }).SetEase(Ease::IN_CUBIC);
  _btn_close->interactable = true;
}
void UnitRankUpResultWindow::ShowPuppetModel(int unitId) { _baseUnitVisualView->Show(unitId); }
void UnitRankUpResultWindow::ShowStatus(const UserUnit& unit) {
  const Status status = UnitStatusCalcUtil::GetTotalStatus(unit);
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(status.TotalPower());
  for (size_t i = 0; int64_t value : {status.hp, status.atk, status.def})
    _textStatusList.at(i++)->text = VantorTextFormat::ToRoundedStatusText(value);
}
Task<> UnitRankUpResultWindow::SpawnSquare() {
  for (int i = 0; i < SQUARE_COUNT; ++i) {
    if (i > 0) co_await Seconds(_spawnDuration, token());
    auto square = CopyView(_squareTemplate);
    AnimatePart(square.get(), _squareLifeTime, [square](float t) {
      square->scale = {t, t};
      square->Get<CanvasGroup>()->alpha = 1 - t;
    }).OnComplete([square] { square->object()->Destroy(); });
  }
}
Task<> UnitRankUpResultWindow::AppearObjects() {
  auto appear = AnimatePart(this, _scalingSize, [this](float t) {
    _effectRoot->scale = {t, t};
    _canvasGroup->alpha = t;
  });
  co_await appear.SetEase(Ease::IN_CUBIC).With(token());
}
