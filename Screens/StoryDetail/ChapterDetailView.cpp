#include "Screens/StoryDetail/ChapterDetailView.h"

#include "Engine/Draw/ColorText.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/SceneTemplates/ColorTools.h"

using namespace Engine;

FIELDS_IN(ChapterDetailThumbnail, Component, _imgBg, _imgTapeArray)
FIELDS_IN(ChapterDetailView, Component, ThumbnailAfterClear, CanvasGroupThumbnailAfterClear,
          ClearedCommentBalloon, ImgSuccess, TxtDescription, TxtClearedComment, Mask, _txt_chapterNo,
          _txt_chapterName, _thumbnailBeforeClear, _textRewardPerMinutes)

Task<> ChapterDetailThumbnail::Init(std::string address, std::string tapeColor) {
  for (auto& tape : _imgTapeArray) tape->color = ParseColor(tapeColor).value_or(tape->color);
  _imgBg->sprite = co_await TryLoadSprite(address, token());
}

Task<> ChapterDetailView::ShowLeftSide(MstArea area) {
  _txt_chapterNo->text = std::to_string(area.area_id);
  _txt_chapterName->text = area.area_name;
  if (auto* stage = MasterData::Inst().MASTER_AREA_STAGE_LIST.Find(&MstAreaStage::area_id, area.area_id))
    for (size_t i = 0; int64_t perMinute : stage->GetAutoRewardList())
      _textRewardPerMinutes[i++]->text = Format("+{0}/m", perMinute);
  co_await _thumbnailBeforeClear->Init(area.bg_path_before_clear, area.tape_color_before_clear);
}
