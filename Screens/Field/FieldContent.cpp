#include "Screens/Field/FieldContent.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/SmoothOutline.h"
#include "Screens/Home/ContentReleaseLockImageSet.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(FieldContent)
FIELDS_IN(FieldContent, Component, _contentEnum, _btnContent, _scaleTrf, _outline, _textPlayerName,
          _textPower, _textReleaseCondition, _badge, _objRankingTopRoot, _objCloseRoot, _rankingPanelImage,
          _imageLock, _imageGrayoutList, _scaleAnimController)

static constexpr Color RANKING_PANEL_BLANK_COLOR{65, 65, 75};

void FieldContent::OnCreate() { _outline->SetEnabled(false); }
void FieldContent::OnEnter(const Pointer&) {
  _outline->SetEnabled(true);
  _scaleAnimController.DoScaleOut(_scaleTrf, _scaleTrf);
}
void FieldContent::OnExit(const Pointer&) {
  _outline->SetEnabled(false);
  _scaleAnimController.DoScaleIn(_scaleTrf, _scaleTrf);
}

void FieldContent::SetReleaseCondition(int contentId) {
  auto* content = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(contentId);
  _objCloseRoot->SetActive(true);
  _textReleaseCondition->text = content ? content->trigger_string : "coming soon...";
}
std::unique_ptr<ContentReleaseLockImageSet> FieldContent::CreateLockImageSet() const {
  return std::make_unique<ContentReleaseLockImageSet>(_objCloseRoot, _imageGrayoutList, _imageLock,
                                                      _textReleaseCondition);
}

void FieldContent::SetRankingUI(int unitId, std::string name, int64_t totalPower) {
  _textPlayerName->text = std::move(name);
  _textPower->text = VantorTextFormat::ToRoundedStatusText(totalPower);
  _objRankingTopRoot->SetActive(true);
  SetRankingUIPanel(unitId);
}
void FieldContent::SetRankingUIPanel(int unitId) {
  if (unitId == NO_UNIT)
    _rankingPanelImage->color = RANKING_PANEL_BLANK_COLOR;
  else
    LoadRankingPanel(unitId).Forget();
}
Task<> FieldContent::LoadRankingPanel(int unitId) {
  _rankingPanelImage->color = Color::Clear();
  Picture picture;
  try {
    picture = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(
        Format("FieldPanelImage/unit_field_panel_{0:D6}.png", unitId), token());
  } catch (const std::exception&) {  // not every idol has a panel
  }
  _rankingPanelImage->sprite = picture;
  _rankingPanelImage->color = picture ? Color{255, 255, 255} : RANKING_PANEL_BLANK_COLOR;
}
