#include "Screens/Gacha/Page/GachaPortrait.h"

#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Puppet/PuppetImage.h"

using namespace Engine;

COMPONENT(GachaPortrait)
FIELDS_IN(GachaPortrait, Component, _puppet, _modelScale, _modelPositionOffset)

Task<> GachaPortrait::Show(int unitId) {
  if (std::exchange(_unitId, unitId) == unitId) co_return;
  auto blueprint =
      co_await Common::Inst()->AssetLoader->UnitPuppet.LoadPuppetAsync(unitId, _latest.Renew(token()));
  _puppet->Cleanup();
  _puppet->SetScale(_modelScale);
  _puppet->SetModelPositionOffset(_modelPositionOffset.x, _modelPositionOffset.y, 0);
  _puppet->Show(blueprint, 1, unitId);
  for (auto& controller : _puppet->Controllers) controller->StartAutoEyeBlink();
}
void GachaPortrait::SetExpression(const std::string& expression) {
  for (auto& controller : _puppet->Controllers) controller->SetExpression(expression, .15f);
}
