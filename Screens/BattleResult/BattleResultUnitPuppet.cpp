#include "Screens/BattleResult/BattleResultUnitPuppet.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

Ptr<BattleResultUnitPuppet> BattleResultUnitPuppet::Create(Ptr<SceneObject> parent) {
  auto root = Make::Node("UnitPuppet", parent);
  root->Fill();
  auto view = root->object()->Add<BattleResultUnitPuppet>();
  view->_imageUnit = Make::Box("ImageUnit", root->object(), {});
  view->_imageUnit->preserveAspect = true;
  view->_imageUnit->element()->Fill();
  auto balloon = Make::Line("Serif", root->object(), Direction::COLUMN, 0, Sides::Of(36, 24));
  balloon->object()->Add<Image>()->look = Make::CardLook();
  balloon->Get<Element>()->SetAnchors(0, 0, 1, 0);
  balloon->Get<Element>()->SetOffsets({0, 20}, {0, 170});
  view->_serifRoot = balloon->object();
  view->_textSerif =
      Make::Text("TextSerif", balloon->object(), "", {.size = 30, .color = Palette::INK, .wrap = true});
  return view;
}
void BattleResultUnitPuppet::Open(const Value& apiResult) {
  const int unitId = int(apiResult["result_unit_id"].Or(int64_t(0)));
  if (unitId < 1) return Open(UserData::Inst().USER_STATUS->favorite_unit_id, "normal", "");
  auto& voice = apiResult["result_unit_voice"];
  Open(unitId, voice["expression"].ToText(), voice["serif"].ToText());
}
void BattleResultUnitPuppet::Open(int unitId, const std::string&, const std::string& serif) {
  SetSerifText(serif);
  _imageUnit->address = "unit_full/unit_full_" + std::to_string(unitId);
  Animate(this, 0.f, 1.f, .15f, [this](float a) { _imageUnit->color.a = uint8_t(a * 255); }).SetDelay(.05f);
}
void BattleResultUnitPuppet::SetSerifText(const std::string& serif) {
  _serifRoot->SetActive(!serif.empty());
  _textSerif->text = serif;
}
