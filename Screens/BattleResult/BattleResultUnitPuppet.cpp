#include "Screens/BattleResult/BattleResultUnitPuppet.h"

#include "Scripts/AssetCatalog/Loader/UnitPuppetLoader.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(BattleResultUnitPuppet)
FIELDS_IN(BattleResultUnitPuppet, Component, _imageUnit, _serifRoot, _textSerif, _cameraSize)

namespace {
constexpr float MODEL_SCALE = 1.6f;
constexpr Vector3 MODEL_OFFSET{0, -.32f, 1};
constexpr float EXPRESSION_TIME = .1f, FADE_DELAY = .05f, FADE_TIME = .15f;
}  // namespace

void BattleResultUnitPuppet::Open(const APIResult& apiResult) {
  const int unitId = apiResult["result_unit_id"].Or(0);
  if (unitId < 1) return Open(UserData::Inst().USER_STATUS->favorite_unit_id, "normal", "");
  const auto voice = apiResult["result_unit_voice"];
  Open(unitId, voice["expression"].Or(""), voice["serif"].Or(""));
}
void BattleResultUnitPuppet::Open(int unitId, const std::string& expression, const std::string& serif) {
  LoadPuppet(unitId, expression).Forget();
  SetSerifText(serif);
}
void BattleResultUnitPuppet::SetSerifText(const std::string& serif) {
  _serifRoot->SetActive(!serif.empty());
  _textSerif->text = serif;
}

Task<> BattleResultUnitPuppet::LoadPuppet(int unitID, std::string expression) {
  auto puppet = co_await UnitPuppetLoader().LoadPuppetAsync(unitID, token());
  if (!puppet) co_return;
  _imageUnit->object()->SetActive(true);
  _imageUnit->SetScale(MODEL_SCALE);
  _imageUnit->SetModelPositionOffset(MODEL_OFFSET.x, MODEL_OFFSET.y, MODEL_OFFSET.z);
  _imageUnit->SetCameraSize(_cameraSize);
  _imageUnit->Show(puppet);
  _imageUnit->Controllers.front()->SetExpression(expression, EXPRESSION_TIME);
  auto image = _imageUnit->GetRawImage();
  image->color = Color::Clear();
  co_await Seconds(FADE_DELAY, token());
  Animate(this, Color::Clear(), Color{}, FADE_TIME, [image](Color color) { image->color = color; });
}
void BattleResultUnitPuppet::OnDestroy() {
  if (_imageUnit) _imageUnit->Cleanup();
}
