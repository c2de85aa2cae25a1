#include "Screens/Unit/Trust/UnitTrustScrollContent.h"

#include "Screens/TheaterRoom/TrustGaugeView.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitTrustScrollContent)
FIELDS_IN(UnitTrustScrollContent, Component, _canvasGroup, _imgChara, _imgBg, _imgCamp, _textCharaName,
          _textTrustLevel, _trustGaugeView, _btnTrustDetail, _objTrustBadge, _rootUnitIcons, _iconTemplate)

void UnitTrustScrollContent::Init(std::shared_ptr<const UnitTrustModel> model, int charaId) {
  _unitTrustModel = std::move(model);
  auto* first = MasterData::Inst().MASTER_UNIT_LIST.Find(&MstUnit::character_id, charaId);
  _canvasGroup->alpha = first ? 1 : 0;
  if (!first) return;

  Common::Inst()->AssetLoader->UnitIllust.AttachCard(_imgChara, first->unit_id);
  ImageAttach::Load(_imgBg, ImageAttach::Hide::NONE, Format(CAMP_BG_PATH, first->camp_id));
  _imgCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(first->camp_id);
  _textCharaName->text = first->name;
  SetUnitListIcons(charaId);
  _textTrustLevel->text = std::to_string(_trustGaugeView->ShowCharacter(charaId));
  _objTrustBadge->SetActive(UnitBadgeUtil::CanTrustLevelUp(charaId));
  _btnTrustDetail->OnlyOnClick(
      this, [charaId] { return ScreenFlows::Open(ScreenName::UnitTrustDetail, {{"CharacterId", charaId}}); });
}
void UnitTrustScrollContent::SetUnitListIcons(int charaId) {
  _icons.HideAll();
  int count = 0;
  for (auto* unit : _unitTrustModel->SortedList()) {
    if (unit->character_id != charaId) continue;
    auto icon = _icons.Next(_iconTemplate);
    icon->Set(unit->unit_id, int(AppConstData::Unit::MaxRank_Grade.GetOrDefault(unit->grade, {})), 0);
    icon->SetBgGrayOut(!UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, unit->unit_id));
    icon->SetOnClickEvent([this, unitId = unit->unit_id] { OnClickUnitIcon(unitId).Forget(); });
    ++count;
  }
  FitIcons(count);
}
// Three of full size stand beside the button. More of them are smaller, in the lines that leave them largest.
void UnitTrustScrollContent::FitIcons(int count) {
  constexpr float WIDTH = 408;
  const Vector2 icon = _rootUnitIcons->cellSize, gap = _rootUnitIcons->spacing;
  float largest = 0;
  for (int lines = 1; lines <= count; ++lines) {
    const int columns = (count + lines - 1) / lines;
    const float scale = std::min(
        {1.f, WIDTH / (columns * (icon.x + gap.x) - gap.x), icon.y / (lines * (icon.y + gap.y) - gap.y)});
    if (scale <= largest) continue;
    largest = scale;
    _rootUnitIcons->columns = columns;
  }
  _rootUnitIcons->Get<Element>()->scale = {largest, largest};
}
Task<> UnitTrustScrollContent::OnClickUnitIcon(int unitId) {
  std::vector<int> unitIds;
  for (auto* unit : _unitTrustModel->SortedList()) unitIds.push_back(unit->unit_id);
  SceneParameters parameters{{"unitId", unitId}};
  parameters.SetValue("unitIdList", std::move(unitIds));
  return ScreenFlows::Open(ScreenName::UnitBookDetail, std::move(parameters));
}
