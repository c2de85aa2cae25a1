#include "Screens/StoryDetail/ChapterSelectButton.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstArea.h"

using namespace Engine;

FIELDS_IN(ChapterSelectButton, Component, _button, _objNormal, _objSelected, _objSuccess, _imgUnit,
          _textChapterNum, _textChapterName)

void ChapterSelectButton::Init(const MstArea& area, bool isCleared) {
  _areaId = area.area_id;
  _textChapterNum->text = std::to_string(area.area_id);
  _textChapterName->text = area.area_name;
  _objSuccess->SetActive(isCleared);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imgUnit, area.unit_id, token());
}
void ChapterSelectButton::SetUI(bool isSelected) {
  _objSelected->SetActive(isSelected);
  _objNormal->SetActive(!isSelected);
}
