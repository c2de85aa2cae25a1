#include "Screens/Dungeon/EventTop/DungeonEventBannerController.h"

#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

using namespace Engine;

COMPONENT(DungeonEventBannerController)
FIELDS_IN(DungeonEventBannerController, Component, _imgBanner, _textName, _btnBanner, _objAttention,
          _imageButtonOn)

Task<> DungeonEventBannerController::Set(MstDungeon mstDungeon, bool isShowBadge, Action<int> onClickAction) {
  _dungeonId = mstDungeon.dungeon_id;
  _textName->text = mstDungeon.name;
  _objAttention->SetActive(isShowBadge);
  _imgBanner->sprite = co_await DungeonResourceLoader::LoadDungeonBanner(_dungeonId, token());
  _btnBanner->OnlyOnClick(this, [this, onClickAction] { onClickAction(_dungeonId); });
}
