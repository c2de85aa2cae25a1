#include "Screens/Battle/UI/BattleBossUI.h"

#include "Engine/Ui/Make.h"
#include "Screens/Battle/Simulation/BattleStageStatus.h"

using namespace Engine;

static constexpr Color kGaugeColors[] = {{255, 200, 60}, {255, 130, 50}, {240, 60, 80}, {190, 70, 230}};
static constexpr Make::TextLook kWhite{.size = 30,
                                       .weight = Weight::EXTRA,
                                       .color = Palette::WHITE,
                                       .outline = 4,
                                       .outlineColor = Palette::DEEP};

// Moves a fifth of the way, and the last bit at once.
static int64_t Follow(int64_t shown, int64_t real) {
  return real - shown > 4 ? shown + (real - shown) / 5 : real;
}

Ptr<BattleBossStatusUI> BattleBossStatusUI::Make(Ptr<SceneObject> parent) {
  auto root = Make::Line("BossStatus", parent, Direction::ROW, 14);
  auto e = root->Get<Element>();
  e->SetAnchors(.5f, .5f, .5f, .5f);
  e->SetSize({900, 76});
  e->position = {0, 62};
  auto ui = root->object()->Add<BattleBossStatusUI>();
  ui->_imgBossIcon = Make::Box("BossIcon", root->object(), {}, {76, 76});
  ui->_imgBossIcon->radius = 16;
  ui->_imgBossIcon->element()->wish = {76, 76};
  auto body = Make::Line("Body", root->object(), Direction::COLUMN, 2);
  body->Get<Element>()->grow = 1;
  auto head = Make::Line("Head", body->object(), Direction::ROW, 12);
  ui->_txtStep = Make::Text("Step", head->object(), "", kWhite);
  ui->_txtScore = Make::Text("Score", head->object(), "", kWhite);
  ui->_txtScore->align = Align::RIGHT;
  ui->_txtScore->element()->grow = 1;
  ui->_txtMaxScore = Make::Text("MaxScore", head->object(), "", kWhite);
  auto back = Make::Gauge("Gauge", body->object(), kGaugeColors[0], 22);
  ui->_imgGaugePrev = back;
  // The next step's gauge grows over the last one's colour.
  auto front = Make::Box("GaugeFront", back->object()->parent(),
                         {.top = {255, 255, 255}, .bottom = {225, 225, 225}, .radius = 9});
  front->element()->Fill(2, 2, 2, 2);
  front->type = ImageType::FILLED;
  ui->_imgGauge = front;
  for (auto& image : {ui->_imgGaugePrev, ui->_imgGauge, ui->_imgBossIcon}) image->raycastTarget = false;
  return ui;
}

void BattleBossStatusUI::Init(const BattleStageStatus& stage, int bossUnitId) {
  auto has = [](auto& status) { return status && !status->StatusList.empty(); };
  if (has(stage.ScoreStatus))
    _status = stage.ScoreStatus.get(), _kind = SCORE;
  else if (has(stage.BossBerserkStatus))
    _status = stage.BossBerserkStatus.get(), _kind = BERSERK;
  else if (has(stage.MaxScoreBossBerserkStatus))
    _status = stage.MaxScoreBossBerserkStatus.get(), _kind = MAX_SCORE_BERSERK;
  object()->SetActive(_status);
  if (!_status) return;
  _imgBossIcon->object()->SetActive(_kind != SCORE && bossUnitId);
  _imgBossIcon->address = "unit_icon/unit_icon_" + std::to_string(bossUnitId);
  _imgGauge->fillAmount = 0;
  _imgGauge->color = _imgGaugePrev->color = {0, 0, 0, 0};
  if (_kind == MAX_SCORE_BERSERK)
    _txtMaxScore->text = "/ " + std::to_string(_status->StatusList.back().MaxScore);
  OnUpdate();
}

void BattleBossStatusUI::OnUpdate() {
  if (!_status) return;
  if (_flash > 0) {
    _flash = std::max(_flash - World::current->unscaledDelta * 3, 0.f);
    const float size = 1 + .25f * _flash;
    _txtStep->element()->scale = {size, size};
  }
  if (_followScore == _status->Score) return;
  _followScore = Follow(_followScore, _status->Score);
  if (_followScore >= _status->LastMinScore && _followMaxScore < _status->LastMaxScore) EnterStep();
  _txtScore->text = std::to_string(_followScore);
  const double space =
      _kind == MAX_SCORE_BERSERK && _status->SpaceScore >= 1 ? double(_status->SpaceScore) : 0;
  const double length = space + double(_followMaxScore - _followMinScore);
  if (length > 0)
    _imgGauge->fillAmount =
        float(std::clamp((double(_followScore - _followMinScore) + space) / length, 0., 1.));
}
void BattleBossStatusUI::EnterStep() {
  _followMinScore = _status->LastMinScore;
  _followMaxScore = _status->LastMaxScore;
  if (_kind == MAX_SCORE_BERSERK) _followScore = std::max(_followScore, _followMinScore);
  _gaugeColorsIndex = (_gaugeColorsIndex + 1) % int(std::size(kGaugeColors));
  _imgGaugePrev->color = _imgGauge->color;
  _imgGauge->color = kGaugeColors[_gaugeColorsIndex];
  _txtStep->text = (_kind == SCORE ? "REWARD " : "BERSERK ") + std::to_string(_status->ScoreStep);
  _flash = 1;
}

Ptr<BattleBossFeverUI> BattleBossFeverUI::Make(Ptr<SceneObject> parent) {
  auto root = Make::Node("Fever", parent, {330, 60});  // below the clock: the middle is the idols'
  root->SetAnchors(0, 1, 0, 1);
  root->pivot = {0, 1};
  root->position = {30, -96};
  auto ui = root->object()->Add<BattleBossFeverUI>();
  ui->_imgFeverGauge = Make::Gauge("FeverGauge", root->object(), {255, 150, 60}, 18);
  auto gauge = ui->_imgFeverGauge->object()->parent()->Get<Element>();
  gauge->SetAnchors(0, 0, 1, 0);
  gauge->SetOffsets({0, 0}, {0, 18});
  ui->_text = Make::Text("Text", root->object(), "FEVER", kWhite);
  ui->_text->align = Align::CENTRE;
  ui->_text->element()->SetAnchors(0, 0, 1, 1);
  ui->_text->element()->SetOffsets({0, 18}, {0, 0});
  ui->_text->raycastTarget = ui->_imgFeverGauge->raycastTarget = false;
  return ui;
}
void BattleBossFeverUI::SetOn(bool isOn) {
  if (isOn == _isOn) return;
  _isOn = isOn;
  SetRank(isOn ? FeverRank::FEVER : FeverRank::DOWN);
  _followFeverRatio = isOn ? 1 : 0;
}
void BattleBossFeverUI::SetRank(FeverRank rank) {
  if (rank == _rank) return;
  _rank = rank;
  constexpr Color kColors[] = {
      {255, 255, 255}, {255, 245, 190}, {255, 225, 120}, {255, 190, 80}, {255, 224, 96}};
  _text->color = kColors[int(rank)];
  _text->text = rank == FeverRank::FEVER ? "FEVER!!" : "FEVER";
}
void BattleBossFeverUI::OnUpdate() {
  if (!_stageStatus) return;
  const float ratio = _stageStatus->FeverRatio();
  if (_isOn) {
    _imgFeverGauge->fillAmount = ratio;
    return;
  }
  SetRank(ratio < .1f   ? FeverRank::DOWN
          : ratio < .3f ? FeverRank::LOW
          : ratio < .6f ? FeverRank::MIDDLE
                        : FeverRank::HIGH);
  const float rest = ratio - _followFeverRatio;
  _followFeverRatio = rest >= .001f ? _followFeverRatio + rest / 5 : ratio;
  _imgFeverGauge->fillAmount = std::clamp(_followFeverRatio, 0.f, 1.f);
}
